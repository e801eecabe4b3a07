// Entry files gather what many import from one place. In a build each name is taken from its own file, so that the
// first screen doesn't carry along everything that an entry lists.
const { createHash } = require('node:crypto');
const { existsSync, readFileSync } = require('node:fs');
const { dirname, join, posix } = require('node:path');

const root = join(__dirname, '../..');
const entries = ['components/core', 'components/component', 'components/hooks/index', 'core/http'];
const listing = /^export (type )?(?:\*|\{([^}]*)\}) from '([^']+)';/gm;
const declared = /^export (?:async )?(?:const|function\*?|class) (\w+)/gm;

const read = file => readFileSync(join(root, file), 'utf8');
const fileOf = path =>
  ['.ts', '.tsx', '/index.ts'].map(ending => path + ending).find(file => existsSync(join(root, file)));

/** Name here, and file with the name there. */
const namesOf = path => {
  const names = new Map();
  const text = read(fileOf(path));
  for (const [, isType, list, from] of text.matchAll(listing)) {
    if (isType) continue;
    const source = from.startsWith('@/') ? from.slice(2) : posix.join(dirname(path), from);
    if (list === undefined) for (const [name, place] of namesOf(source)) names.set(name, place);
    for (const item of (list ?? '').split(',').map(part => part.trim())) {
      const [imported, local = imported] = item.split(' as ');
      if (imported && !imported.startsWith('type ')) names.set(local, { source, imported });
    }
  }
  for (const [, name] of text.matchAll(declared)) names.set(name, { source: path, imported: name });
  return names;
};

const shorten = path => `@/${path.replace(/\/index$/, '')}`;
const places = () => new Map(entries.map(path => [shorten(path), namesOf(path)]));

const plugin = ({ types: t }) => {
  const known = places();
  return {
    visitor: {
      ImportDeclaration(path) {
        const names = known.get(path.node.source.value);
        if (!names || path.node.importKind === 'type') return;
        const own = path.node.specifiers.filter(({ importKind }) => importKind !== 'type');
        if (own.some(({ imported }) => !names.has(imported?.name))) return;
        path.replaceWithMultiple(
          own.map(({ local, imported }) => {
            const { source, imported: name } = names.get(imported.name);
            return t.importDeclaration([t.importSpecifier(local, t.identifier(name))], t.stringLiteral(`@/${source}`));
          }),
        );
      },
    },
  };
};

/** Changes with the entry files: what was built from older ones must not be taken again. */
const fingerprint = () =>
  createHash('sha256')
    .update(JSON.stringify([...places()].map(([entry, names]) => [entry, [...names]])))
    .digest('hex');

module.exports = { plugin, fingerprint };
