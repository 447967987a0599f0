import type { Associate } from '../state/types';

/** The service writes names in capitals: "MARY-ANN" becomes "Mary ann", and "O'NEIL" "Oneil". */
function inNameCase(name: unknown) {
  const words = String(name ?? '')
    .normalize('NFD')
    .replace(/[\u0300-\u036f'’]/g, '')
    .replace(/([a-z])([A-Z])/g, '$1 $2')
    .split(/[\s!-/:-@[-`{-~]+/)
    .filter(Boolean)
    .join(' ')
    .toLowerCase();
  return words.charAt(0).toUpperCase() + words.slice(1);
}

export const formatName = (associate?: Associate) =>
  `${inNameCase(associate?.firstName)} ${inNameCase(associate?.lastName)}`.trim();
