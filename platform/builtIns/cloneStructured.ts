const isPlain = (value: unknown): value is object =>
  ['[object Object]', '[object Array]'].includes(Object.prototype.toString.call(value));

/**
 * `structuredClone` for what the halves of the PDF library send each other: records, lists, maps, sets, binary data.
 * Its pictures are shared, as they never change.
 */
export function cloneStructured<Value>(value: Value, options?: StructuredSerializeOptions): Value {
  // What is handed over needs no copy.
  const copies = new Map<unknown, unknown>(options?.transfer?.map(item => [item, item]));

  function copy<Part>(original: Part): Part;
  function copy(original: unknown) {
    if (copies.has(original)) return copies.get(original);
    // Before it is filled: what it holds may lead back to it.
    function begin<Copy>(made: Copy) {
      copies.set(original, made);
      return made;
    }

    if (original instanceof ArrayBuffer) return begin(original.slice(0));
    if (ArrayBuffer.isView(original)) {
      const { buffer, byteOffset, byteLength, length = byteLength } = original as Uint8Array;
      return begin(Reflect.construct(original.constructor, [copy(buffer), byteOffset, length]));
    }
    if (original instanceof Map) {
      const made = begin(new Map());
      for (const [key, item] of original) made.set(copy(key), copy(item));
      return made;
    }
    if (original instanceof Set) {
      const made = begin(new Set());
      for (const item of original) made.add(copy(item));
      return made;
    }
    if (!isPlain(original)) return original;
    const made = begin(Array.isArray(original) ? new Array(original.length) : {});
    for (const [key, item] of Object.entries(original)) Reflect.set(made, key, copy(item));
    return made;
  }
  return copy(value);
}
