const { readFileSync } = require('node:fs');
const { basename, join } = require('node:path');

/** What the browser does differently is checked against the phone's in src/twins.ts. */
const twins = {
  create: ({ cwd, filename, report }) => ({
    Program(node) {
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
