/** The clock reader of a US time zone, by the zone's short name. */
export const readers = {
  AST: 'HBX.YMK.RDR.AST',
  ADT: 'HBX.YMK.RDR.AST',
  CST: 'HBX.YMK.RDR.CST',
  CDT: 'HBX.YMK.RDR.CST',
  EST: 'HBX.YMK.RDR.EST',
  EDT: 'HBX.YMK.RDR.EST',
  HST: 'HBX.YMK.RDR.HST',
  HDT: 'HBX.YMK.RDR.HST',
  MST: 'HBX.YMK.RDR.MST',
  MDT: 'HBX.YMK.RDR.MST',
  PST: 'HBX.YMK.RDR.PST',
  PDT: 'HBX.YMK.RDR.PST',
  AKST: 'HBX.YMK.RDR.KST',
  AKDT: 'HBX.YMK.RDR.KST',
} as const;
