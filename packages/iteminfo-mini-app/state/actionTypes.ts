import { TEXTS } from '../constants/texts';
import { APP_KEY } from '../routes';

/** A record of action types. They carry the package's prefix from the start, so no dispatcher can forget it. */
export const actionTypes = <const Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map(name => [name, `${APP_KEY}${TEXTS.SEPARATOR_SLASH}${name}`])) as {
    readonly [Key in Name]: `${typeof APP_KEY}/${Key}`;
  };
