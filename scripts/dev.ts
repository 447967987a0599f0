import { printAccounts, printShelfPage, serve } from './lib/serve';
import { run } from './lib/tools';

const gateway = await serve();
console.log(`\nThe gateway is running at ${gateway.url}\n`);
printShelfPage(gateway.url);
printAccounts();

await run('expo', ['start', '--web'], {
  EXPO_PUBLIC_GATEWAY_URL: process.env.EXPO_PUBLIC_GATEWAY_URL ?? gateway.url,
});
await gateway.close();
