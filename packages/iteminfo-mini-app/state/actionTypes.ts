import { TEXTS } from '../constants/texts';
import { APP_KEY } from '../routes';

export const modifyActionTypeWithAppkey = <Action extends { readonly type?: string }>(
  action: Action,
  separator: string = TEXTS.SEPARATOR_SLASH,
): Action => (action.type ? { ...action, type: APP_KEY + separator + action.type } : action);

/** A record of action types. They carry the package's prefix from the start, so no dispatcher can forget it. */
export const actionTypes = <const Name extends string>(...names: Name[]) =>
  Object.fromEntries(
    names.map(type => [type, modifyActionTypeWithAppkey<{ type: string }>({ type }).type]),
  ) as {
    readonly [Key in Name]: `${typeof APP_KEY}/${Key}`;
  };
