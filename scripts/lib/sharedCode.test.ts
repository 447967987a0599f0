import { mkdtempSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { deferSharedCode } from './sharedCode';

const PAGE = '<script src="/entry.js" defer></script><script src="/__common-1.js" defer></script>';
const shared = '__d((function(g,r){}),7,[]);';
const screen = '__d((function(g,r,i,a,m,e,d){r(d[0])}),8,[7]);';

const exported = {
  'a lazy import of a new form': {
    'entry.js': '__d((function(g,r,i,a,m,e,d){load(d[0])}),1,[8]);',
    '__common-1.js': shared,
    'Screen-1.js': screen,
  },
  'modules of a new form': {
    'entry.js':
      '__d((function(g,r,i,a,m,e,d){r(d[1])(d[0],d.paths)}),1,{"0":8,"1":2,"paths":{"8":"Screen-1.js"}});',
    '__common-1.js': '__d("7", function(g,r){});',
    'Screen-1.js': screen,
  },
};

test.each(Object.entries(exported))(
  'a page from a bundler that writes %s stays whole',
  async (_, scripts) => {
    const warn = jest.spyOn(console, 'warn').mockImplementation();
    const folder = mkdtempSync(join(tmpdir(), 'export-'));
    const files = { 'index.html': PAGE, ...scripts };
    for (const [name, text] of Object.entries(files)) writeFileSync(join(folder, name), text);

    await deferSharedCode(folder);

    expect(readdirSync(folder).sort()).toEqual(Object.keys(files).sort());
    expect(readFileSync(join(folder, 'index.html'), 'utf8')).toBe(PAGE);
    expect(warn).toHaveBeenCalledWith(expect.stringContaining('slower'));
  },
);
