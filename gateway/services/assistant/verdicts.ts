/*
 * Collects ratings of the assistant's answers over two routes, one with a plain body and one with
 * a multipart form holding a JPEG; both end in `accept`, which checks and stores them. A separate
 * open endpoint records chat posts. Both lists are returned by reference, so the caller sees later
 * arrivals without asking again.
 */
import { type Desk, Refusal } from '../../desk';
import { ASSISTANT } from './asking';

interface Verdict {
  readonly appName?: string;
  readonly subject?: string;
  readonly body?: string;
  readonly like?: boolean;
  readonly userId?: string;
  readonly screenshot?: Buffer;
}

const JPEG_START = 0xffd8;

/** What people said of the answers. Returns all that has arrived, and what the team's chat channel was told. */
export function addVerdicts(desk: Desk) {
  const feedback: Verdict[] = [];
  const channel: unknown[] = [];

  function accept(verdict: Verdict | undefined) {
    if (verdict?.appName !== 'askdunmere' || !verdict.subject || !verdict.userId)
      throw new Refusal(400, 'appName, subject and userId are needed');
    // `push` returns the new length, so the first verdict gets id 1, the second 2.
    return { id: feedback.push(verdict) };
  }

  desk.route('POST', `${ASSISTANT}/zelq-feedback/v1/feedback`, ({ body }) => accept(body as Verdict));

  desk.route('POST', `${ASSISTANT}/zelq-feedback/v1/feedbackWithImage`, async ({ body, headers }) => {
    // Wrapping the body in a `Response` borrows the platform's form parser, which needs the
    // content type for the part boundary.
    const sent = new Response(body as BodyInit, {
      headers: { 'content-type': headers['content-type'] ?? '' },
    });
    // The types in scope are those of React Native's form, which cannot be read.
    const form = (await sent.formData().catch(() => undefined)) as Map<string, string | Blob> | undefined;
    const file = form?.get('file');
    const screenshot =
      file && typeof file !== 'string' ? Buffer.from(await file.arrayBuffer()) : Buffer.alloc(0);
    // A missing or textual "file" has become an empty buffer. The length test must come first,
    // since `readUInt16BE` throws on fewer than two bytes.
    if (screenshot.length < 2 || screenshot.readUInt16BE() !== JPEG_START)
      throw new Refusal(400, 'The part "file" must be a JPEG');
    return accept({ ...JSON.parse(String(form?.get('feedback') ?? '{}')), screenshot });
  });

  desk.open('POST', '/chat-service/api/chat.postMessage', ({ body, headers }) => {
    if (!headers.authorization?.startsWith('Bearer ')) return { ok: false, error: 'not_authed' };
    channel.push(body);
    return { ok: true };
  });

  return { feedback, channel };
}
