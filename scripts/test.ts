import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { bringBrowser } from './browser';
import { buildPhoneBundle, buildWeb, tryAndroidProject } from './build';
import { run, type Outcome } from './tools';

type Figures = { passed: number; failed: number };

const reports = mkdtempSync(join(tmpdir(), 'velmora-tests-'));
const unitReport = join(reports, 'unit.json');
const browserReport = join(reports, 'browser.json');

/** Runs every check of the project. What doesn't depend on each other runs side by side. */
async function main() {
  const web = check('web build', buildWeb);
  const browser = check('browser', bringBrowser);
  const unitTests = check('unit tests', () =>
    run(`jest --maxWorkers 3 --json --outputFile ${unitReport}`, { env: { CI: '1' } }),
  );
  // The longest part: it begins as soon as it can.
  const browserTests = Promise.all([web, browser]).then(
    ([built, found]) => built && found && runBrowserTests(),
  );
  const checks = await Promise.all([
    // One after the other: each build takes some 2 GB of memory.
    inTurn(
      () => web,
      () => check('phone bundle', buildPhoneBundle),
      () => check('Android project', tryAndroidProject),
    ),
    inTurn(
      () => check('types', () => run('npm run typecheck')),
      () => check('lint', () => run('eslint --quiet .')),
      () => check('format', () => run('prettier --check .')),
    ),
    inTurn(() => browser),
  ]);

  const figures = [
    ...checks.flat().map((ok) => ({ passed: +!!ok, failed: +!ok })),
    read(unitReport, await unitTests, (report) => ({
      passed: report.numPassedTests,
      // A file that doesn't even load has no tests of its own to count.
      failed: report.numFailedTests + report.numRuntimeErrorTestSuites,
    })),
    read(browserReport, await browserTests, ({ stats }) => ({
      passed: stats.expected + stats.flaky,
      failed: stats.unexpected,
    })),
  ];
  rmSync(reports, { recursive: true });
  const sum = (which: keyof Figures) => figures.reduce((all, one) => all + one[which], 0);
  console.log(`\n${sum('passed')} passed, ${sum('failed')} failed`);
  process.exit(sum('failed') ? 1 : 0);
}

async function inTurn(...steps: (() => Promise<boolean>)[]): Promise<boolean[]> {
  const results: boolean[] = [];
  for (const step of steps) results.push(await step());
  return results;
}

/** Tells in one line how a check went, and shows its output only when it failed. */
async function check(name: string, work: () => Promise<Outcome>): Promise<boolean> {
  const started = Date.now();
  const { ok, output } = await work();
  const took = `${Math.round((Date.now() - started) / 1000)} s`;
  const told = ok && output && !output.includes('\n') ? `, ${output}` : '';
  console.log(`${ok ? '✓' : '✗'} ${name} (${took}${told})${ok ? '' : `\n${output}\n`}`);
  return ok;
}

async function runBrowserTests(): Promise<boolean> {
  console.log('\nBrowser tests');
  const { ok } = await run('playwright test --reporter list,json', {
    show: true,
    env: { CI: '1', PLAYWRIGHT_JSON_OUTPUT_NAME: browserReport },
  });
  return ok;
}

/** A test runner's own figures. One that failed outside of its tests counts as one failure more. */
function read(file: string, ok: boolean, figuresOf: (report: any) => Figures): Figures {
  let figures: Figures = { passed: 0, failed: 0 };
  try {
    figures = figuresOf(JSON.parse(readFileSync(file, 'utf8')));
  } catch {
    // It never came to writing its report.
  }
  return ok || figures.failed ? figures : { ...figures, failed: 1 };
}

void main();
