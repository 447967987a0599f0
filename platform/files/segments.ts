/** The names in a path. Fails for one that could lead out of the app's documents. */
export function segmentsOf(path: string) {
  const segments = path.split('/');
  if (!segments.every(name => /^[\w-][\w.-]*$/.test(name)))
    throw new Error('Not a path inside the documents');
  return segments;
}
