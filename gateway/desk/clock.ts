/** The company's time. It runs on by itself from wherever a test sets it. */
export function createClock() {
  let offset = 0;
  return {
    now: () => Date.now() + offset,
    set(time: string | number) {
      offset = new Date(time).getTime() - Date.now();
    },
    advance(milliseconds: number) {
      offset += milliseconds;
    },
  };
}

export type Clock = ReturnType<typeof createClock>;
