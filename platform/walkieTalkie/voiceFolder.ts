export const VOICE_FOLDER = 'ptt-audios';

/** The id of a received message is the sender's choice, and ends up in a path and in an address. */
export function voiceFileName(uuid: unknown) {
  if (typeof uuid !== 'string' || !/^[\w-]+$/.test(uuid)) throw new Error('Not the id of a recording');
  return `${uuid}.wav`;
}

export const voiceFilePath = (uuid: unknown) => `${VOICE_FOLDER}/${voiceFileName(uuid)}`;
