/** Whoever has just punched waits no longer for the books to tell what became of it. */
export const BOOKS_WAIT_MS = 5000;

/** Goes on when the work has ended, or after this time. */
export async function waitAtMost(milliseconds: number, work: Promise<unknown>) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const patience = new Promise(resolve => {
    timer = setTimeout(resolve, milliseconds);
  });
  await Promise.race([work, patience]);
  clearTimeout(timer);
}
