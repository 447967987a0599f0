declare const __loadBundleAsync: (path: string) => Promise<void>;

/**
 * What several late parts have in common is one file, which the export takes out of the start
 * (scripts/lib/sharedCode.ts). It comes side by side with the first part that needs it.
 */
export async function loadSharedCodeFor(chunk: string | undefined) {
  const { src, notNeededBy = '' } = document.getElementById('shared-code')?.dataset ?? {};
  if (!src || (chunk && notNeededBy.includes(chunk))) return;
  await Promise.all([__loadBundleAsync(src), chunk && __loadBundleAsync(chunk)]);
}
