import { exportWeb, WEB_FOLDER } from './lib/bundle';
import { printAccounts, printShelfPage, serve } from './lib/serve';

// The port comes first: nobody should wait for a build to hear that it is taken.
const gateway = await serve(WEB_FOLDER);
console.log('Building the app…');
await exportWeb(WEB_FOLDER).catch(() => process.exit(1));

console.log(`\nVelmora is running at ${gateway.url}\n`);
printShelfPage(gateway.url);
printAccounts();
