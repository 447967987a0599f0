/** Phones wait for a fix without end, and a browser does not count the time that its own prompt is open. */
export function withDeadline<Fix>(fix: Promise<Fix>, milliseconds: number) {
  return new Promise<Fix>((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error('Location request timed out')), milliseconds);
    void fix.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}
