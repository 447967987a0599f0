const { readFileSync } = require('node:fs');
const { dirname, relative, resolve, sep } = require('node:path');

const NAVIGATION_LIBRARY = /^@react-navigation\/(core|elements|native|routers|stack)$/;

const PASSED_ON = /^export \{([^}]+)\} from ["'](.+)["']/gm;
const GROUPED = /^import \* as (\w+) from ["'](.+)["']/gm;
const INCLUDED = /^export \* from ["'](.+)["']/gm;

const librariesRead = new Map();

/** For each name that a library's index file only hands on: the file that it comes from, and its name there. */
function homesIn(library) {
  if (librariesRead.has(library)) return librariesRead.get(library);
  const index = require.resolve(library);
  const source = readFileSync(index, 'utf8');
  const file = path => resolve(dirname(index), path);
  const homes = new Map();

  for (const [, other] of source.matchAll(INCLUDED)) {
    if (NAVIGATION_LIBRARY.test(other)) for (const [name, home] of homesIn(other)) homes.set(name, home);
  }
  for (const [, name, path] of source.matchAll(GROUPED)) homes.set(name, { file: file(path) });
  for (const [, list, path] of source.matchAll(PASSED_ON)) {
    for (const entry of list.split(',')) {
      const [inner, outer = inner] = entry.trim().split(' as ');
      homes.set(outer, { file: file(path), name: inner });
    }
  }
  librariesRead.set(library, homes);
  return homes;
}

/**
 * A compiler step that takes each name of the navigation libraries from its own file. Their index files would
 * download and run everything that the libraries offer for the sake of any one name.
 */
module.exports = ({ types }) => ({
  name: 'direct-imports',
  visitor: {
    ImportDeclaration(declaration, { filename }) {
      const { source, specifiers } = declaration.node;
      if (!NAVIGATION_LIBRARY.test(source.value)) return;

      const homeOf = ({ imported }) => homesIn(source.value).get(imported?.name);
      if (specifiers.length === 0 || !specifiers.every(homeOf)) return;

      const direct = specifiers.map(specifier => {
        const { file, name } = homeOf(specifier);
        const path = `./${relative(dirname(filename), file).replaceAll(sep, '/')}`;
        const taken = name
          ? types.importSpecifier(specifier.local, types.identifier(name))
          : types.importNamespaceSpecifier(specifier.local);
        return types.importDeclaration([taken], types.stringLiteral(path));
      });
      declaration.replaceWithMultiple(direct);
    },
  },
});
