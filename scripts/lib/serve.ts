import {
  accountsToTry,
  createGateway,
  DEVELOPMENT_PASSWORD,
  findStore,
  SHELF_PAGE,
  stores,
} from '@velmora/gateway';

/** Phones and emulators look for the gateway here (platform/settings). */
const USUAL_PORT = 4600;

/** A laptop is nowhere near a store, so it gets a store's Wi-Fi: without that every punch would be refused. */
const wifiStore = findStore(process.env.STORE_WIFI ?? stores.supercenter.number);

/** On PORT, else on the usual port, else on any free one. */
async function listen(webFolder?: string) {
  const { PORT, HOST: host } = process.env;
  try {
    return await createGateway({ webFolder, host, port: Number(PORT ?? USUAL_PORT) });
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error;
    if (!PORT) return createGateway({ webFolder, host });
    console.error(`Port ${PORT} is taken. Stop what listens there, or name another in PORT.`);
    return process.exit(1);
  }
}

/** Starts the gateway for a person to use. */
export async function serve(webFolder?: string) {
  const gateway = await listen(webFolder);
  gateway.wifi.store = wifiStore;
  return gateway;
}

export function printShelfPage(gatewayUrl: string) {
  console.log(`Barcodes to scan are at ${gatewayUrl}${SHELF_PAGE}`);
  console.log('Photograph one with a phone, or start with HOST=0.0.0.0 and open the page there.\n');
}

export function printAccounts() {
  console.log(`Accounts to try, all with the password ${DEVELOPMENT_PASSWORD}\n`);
  for (const { login, about } of accountsToTry) console.log(`  ${login.padEnd(22)}${about}`);
  console.log();
  if (!wifiStore) return;
  console.log(
    `You are on the Wi-Fi of store ${wifiStore.number}: its hourly associates can punch from here, once the`,
  );
  console.log('browser may use location and notifications. It must give a position, but any will do.');
  console.log('STORE_WIFI=none takes you off the Wi-Fi.\n');
}
