/*
 * Joins both halves by spreading, which works because their methods never use `this`.
 */
import { recognition } from './recognition';
import { synthesis } from './synthesis';
import type { VoiceText } from './types';

export const KvVoiceText: VoiceText = { ...recognition, ...synthesis };
