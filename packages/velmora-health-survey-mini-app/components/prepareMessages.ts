/*
 * Makes the service's messages ready to render. The order of the steps matters: a continuation
 * joins whatever stands before it, so sorting comes first, and joining adds texts, so each has to
 * be a string by then. The sort works on a copy, which leaves the caller's list as it was.
 */
import { moment } from '@velmora/dates';
import { entriesOf } from '@velmora/platform/http';
import { MessageType, SectionType, type WorkflowMessage } from '../state/types';
import { formatTime } from '../texts/formatTime';

const sortMessage = (a: WorkflowMessage, b: WorkflowMessage) => a.order - b.order;

/**
 * Only an Epoch message of nothing but digits becomes a date; '12a' stays as it is, and a missing
 * text becomes an empty one.
 */
function dateTransformer(message: WorkflowMessage, language: string): WorkflowMessage {
  const text = String(message.text ?? '');
  const isDate = message.type === MessageType.Epoch && /^\d+$/.test(text);
  return {
    ...message,
    text: isDate ? formatTime(moment(Number(text)), 'dddd, MMMM D', language) : text,
  };
}

/** A continuation joins the message before it. One link among the pieces makes the whole a text with links. */
function combineParagraphs(messages: readonly WorkflowMessage[]) {
  const combined: WorkflowMessage[] = [];
  for (const message of messages) {
    // Takes back the last result, so a paragraph and two continuations end up as one.
    const before = message.section === SectionType.PartialParagraph ? combined.pop() : undefined;
    combined.push(
      before
        ? { ...before, text: before.text + message.text, type: Math.max(before.type, message.type) }
        : message,
    );
  }
  return combined;
}

export const prepareMessages = (messages: readonly WorkflowMessage[] | undefined, language: string) =>
  combineParagraphs(
    [...entriesOf(messages)].sort(sortMessage).map(message => dateTransformer(message, language)),
  );
