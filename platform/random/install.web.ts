/** Every browser brings its own strong source. */
export function installRandomValues() {}
