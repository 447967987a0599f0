/*
 * Gathers the bundled pictures of the status pages in one object.
 */
import InboxIllustration from './inbox-illustration.png';
import NotAuthorized from './not-authorized.png';

export const Images = { InboxIllustration, NotAuthorized };
