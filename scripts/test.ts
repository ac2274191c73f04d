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

/** Runs all checks of the project, in parallel if they don't depend on each other. */
async function main() {
  const web = check('web build', buildWeb);
  const browser = check('browser', bringBrowser);
  const unitTests = check('unit tests', () =>
    run(`jest --maxWorkers 3 --json --outputFile ${unitReport}`, { env: { CI: '1' } }),
  );
  // The browser tests take longest, so they start as early as possible.
  const browserTests = Promise.all([web, browser]).then(
    ([built, found]) => built && found && runBrowserTests(),
  );
  const checks = await Promise.all([
    // The builds run one after the other, since each needs about 2 GB of memory.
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
      // A test file that can't be loaded counts as one failed test.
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

/** Runs a check and prints its result in one line. The output follows only if the check failed. */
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

/**
 * Reads the numbers of passed and failed tests from a test runner's report. If the runner failed
 * without a failed test, that counts as one.
 */
function read(file: string, ok: boolean, figuresOf: (report: any) => Figures): Figures {
  let figures: Figures = { passed: 0, failed: 0 };
  try {
    figures = figuresOf(JSON.parse(readFileSync(file, 'utf8')));
  } catch {
    // The test runner stopped before it wrote its report.
  }
  return ok || figures.failed ? figures : { ...figures, failed: 1 };
}

void main();
