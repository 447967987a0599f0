import { exportWeb, WEB_FOLDER } from './lib/bundle';
import { printAccounts, serve } from './lib/serve';

await exportWeb(WEB_FOLDER);
const gateway = await serve(WEB_FOLDER);

console.log(`\nVelmora is running at ${gateway.url}\n`);
printAccounts();
