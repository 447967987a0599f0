// Lists on phones draw ahead by themselves.
export {};
