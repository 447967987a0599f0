import { useEffect, useEffectEvent, useState } from 'react';
import { getSession } from '../services/session';

/** What each form's fields hold. */
interface Forms {
  readonly gear: { readonly vestSize: string; readonly preferredName: string };
  readonly name: { readonly preferredName: string };
  readonly feedback: { readonly rating?: number; readonly comments: string };
}

type Kept = { readonly [Form in keyof Forms]?: { readonly emailId?: string; readonly typed: Forms[Form] } };

let kept: Kept = {};

/** What the same candidate had typed when their session ended under the form. */
export function getUnsent<Form extends keyof Forms>(form: Form): Partial<Forms[Form]> {
  const entry = kept[form];
  return entry?.emailId && entry.emailId === getSession()?.emailId ? entry.typed : {};
}

/** For `getUnsent`, until the form is left in the usual way. */
export function useKeepUnsent<Form extends keyof Forms>(form: Form, typed: Forms[Form]) {
  const [session] = useState(getSession);
  const leave = useEffectEvent(() => {
    const hasEnded = session && session !== getSession();
    kept = { ...kept, [form]: hasEnded ? { emailId: session.emailId, typed } : undefined };
  });
  useEffect(() => () => leave(), []);
}
