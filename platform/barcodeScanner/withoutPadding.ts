/** Some scanners and decoders hand over a UPC-A as an EAN-13, with a zero in front. */
export const withoutPadding = (code: string) => (/^0\d{12}$/.test(code) ? code.slice(1) : code);
