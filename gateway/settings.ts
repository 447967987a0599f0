/** The password of every account of the stand-in company. `npm start` prints it. */
export const DEVELOPMENT_PASSWORD = process.env.VELMORA_PASSWORD || 'velmora-dev';
