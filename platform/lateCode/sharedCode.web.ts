declare const __loadBundleAsync: (path: string) => Promise<void>;

/** Written into the page by scripts/lib/sharedCode.ts. The development server writes none. */
interface SharedCode {
  /** The file with all that late parts have in common. */
  readonly whole: string;
  /** For a part that needs little of it, a file with just that; for one that needs nothing, null. */
  readonly excerpts: Readonly<Record<string, string | null>>;
}

/** Loads a part side by side with what it shares with other parts. One without a file lies in the shared code itself. */
export async function loadSharedCodeFor(part = '') {
  const note = document.getElementById('shared-code')?.textContent;
  if (!note) return;
  const { whole, excerpts }: SharedCode = JSON.parse(note);
  const files = [part, part in excerpts ? excerpts[part] : whole];
  await Promise.all(files.map(file => file && __loadBundleAsync(file)));
}
