// Lists on phones render ahead by themselves.
export {};
