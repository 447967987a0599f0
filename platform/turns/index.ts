/** Gives a function that runs each job after the one before has ended, however that ended. */
export function takeTurns() {
  let last: Promise<unknown> = Promise.resolve();
  return <Result>(job: () => Promise<Result>) => {
    const result = last.then(job);
    last = result.catch(() => {});
    return result;
  };
}
