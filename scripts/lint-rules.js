const { existsSync, readFileSync } = require('node:fs');
const { basename, join } = require('node:path');

/**
 * Checks that each `name.web.ts` has a `name.ts` for the phone, and that src/twins.ts compares the
 * types of both. They need the same ending: the bundler would prefer `name.ts` to a `name.web.tsx`.
 */
const twins = {
  create: ({ cwd, filename, report }) => ({
    Program(node) {
      if (!existsSync(filename.replace('.web.', '.'))) {
        report({ node, message: `${basename(filename)} needs a twin with the same ending.` });
      }
      const file = filename
        .slice(join(cwd, 'src/').length)
        .replace(/\.tsx?$/, '')
        .replace(/\\/g, '/');
      if (readFileSync(join(cwd, 'src/twins.ts'), 'utf8').includes(`'./${file}'`)) return;
      report({ node, message: `${basename(filename)} has no line in src/twins.ts.` });
    },
  }),
};

module.exports = { twins };
