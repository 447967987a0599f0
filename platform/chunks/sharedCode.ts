/** On a phone all code is there from the start. */
export async function loadSharedCodeFor(_id: number, _part?: string) {}
