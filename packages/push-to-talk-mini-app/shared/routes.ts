import type { PttAssociate, PttGroup, TalkTarget } from './types';

declare module '@velmora/shared-navigation' {
  interface Routes {
    PttTalkDialog: TalkTarget;
    PttGroupPreview: { readonly previewThisGroup: PttGroup };
    PttStoreConfirmation: { readonly group: PttGroup };
    PttVmOnboarding: { readonly associate: PttAssociate };
    PttVoiceMessaging: { readonly associate: PttAssociate };
  }
}

/** A remote menu can open any route by its name alone, so the parameters may be missing. */
export interface ScreenProps<Params> {
  readonly route: { readonly params?: Params };
}
