/*
 * Mexican Spanish texts for the store-number question, checked against the keys of the English
 * ones at compile time.
 */
import type { SameKeys } from '@velmora/texts';
import type { enUS } from './en-US';

export default {
  title: '¿Dónde trabajas?',
  explanation: 'Tu cuenta aún no tiene número de tienda. Ingresa el número de tu tienda para continuar.',
  field: 'Número de tienda',
  invalid: 'El número de tienda tiene de 1 a 6 dígitos y no es 0.',
  submit: 'Continuar',
  signOut: 'Cerrar sesión',
} satisfies SameKeys<typeof enUS>;
