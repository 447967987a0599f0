import { parseArgs } from 'node:util';
import { exportKit, exportPhones, exportWeb, KIT_FOLDER, WEB_FOLDER } from './lib/bundle';

const { values } = parseArgs({
  options: { out: { type: 'string' }, kit: { type: 'boolean' }, phones: { type: 'boolean' } },
});

if (values.phones) await exportPhones(values.out ?? 'dist/phones');
else if (values.kit) await exportKit(values.out ?? KIT_FOLDER);
else await exportWeb(values.out ?? WEB_FOLDER);
