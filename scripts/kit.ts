import { createGateway } from '@velmora/gateway';
import { exportKit, KIT_FOLDER } from './lib/bundle';

await exportKit(KIT_FOLDER);
const { url } = await createGateway({ webFolder: KIT_FOLDER });

console.log(`\nThe kit page is at ${url}\n`);
