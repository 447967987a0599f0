declare const __loadBundleAsync: (path: string) => Promise<void>;

/** Written into the page by scripts/lib/sharedCode.ts. The development server writes none. */
interface SharedCode {
  readonly scripts: string;
  readonly hashes: readonly string[];
  /** For each chunk, by its file's name or else its number, the places in `hashes` of the files that it needs. */
  readonly chunks: Readonly<Record<string, readonly number[]>>;
}

let sharedCode: SharedCode | null | undefined;

/** Loads a chunk side by side with what it shares with others. One without a file lies in the shared code itself. */
export async function loadSharedCodeFor(id: number, file?: string) {
  sharedCode ??= JSON.parse(document.getElementById('shared-code')?.textContent ?? 'null');
  if (!sharedCode) return;
  const { scripts, hashes, chunks } = sharedCode;
  const places = [...(chunks[file?.split('/').pop() ?? ''] ?? []), ...(chunks[id] ?? [])];
  const shared = places.map(at => `${scripts}/shared-${hashes[at]}.js`);
  await Promise.all([file, ...shared].map(each => each && __loadBundleAsync(each)));
}
