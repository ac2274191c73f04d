const { existsSync, readFileSync } = require('node:fs');
const { basename, join } = require('node:path');

/**
 * What the browser does differently is checked against the phone's in src/twins.ts. Both files end
 * alike: the bundler would take `name.ts` before it looks for a `name.web.tsx`.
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
