import { allPeople, createGateway, DEVELOPMENT_PASSWORD } from '@velmora/gateway';

/** Phones and emulators look for the gateway here (platform/settings). */
const USUAL_PORT = 4600;

/** Starts the gateway for a person to use: on PORT, else on the usual port, else on any free one. */
export async function serve(webFolder?: string) {
  const { PORT, HOST: host } = process.env;
  try {
    return await createGateway({ webFolder, host, port: Number(PORT ?? USUAL_PORT) });
  } catch (error) {
    if (PORT || (error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error;
    return createGateway({ webFolder, host });
  }
}

export function printAccounts() {
  console.log(`Accounts to try, all with the password ${DEVELOPMENT_PASSWORD}\n`);
  for (const { login, about } of allPeople) console.log(`  ${login.padEnd(22)}${about}`);
  console.log();
}
