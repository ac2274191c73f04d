import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { bringBrowser } from './browser';
import { buildPhoneBundle, buildWeb, tryAndroidProject } from './build';
import { run, type Outcome } from './tools';

/** Runs every check of the project. What doesn't depend on each other runs side by side. */
async function main() {
  const reports = mkdtempSync(join(tmpdir(), 'velmora-tests-'));
  const unitReport = join(reports, 'unit.json');
  const browserReport = join(reports, 'browser.json');

  const builds = async () => {
    // One after the other: each build takes some 2 GB of memory.
    const web = await check('web build', () => buildWeb());
    const phone = await check('phone bundle', buildPhoneBundle);
    const android = await check('Android project', tryAndroidProject);
    return { web, others: [phone, android] };
  };
  const sources = async () => [
    await check('types', () => run('tsc --noEmit')),
    await check('lint', () => run('eslint --quiet .')),
    await check('format', () => run('prettier --check .')),
  ];
  const [built, checked, browser] = await Promise.all([
    builds(),
    sources(),
    check('browser', bringBrowser),
    check('unit tests', () =>
      run(`jest --maxWorkers 3 --json --outputFile ${unitReport}`, { env: { CI: '1' } }),
    ),
  ]);

  if (built.web && browser) {
    console.log('\nBrowser tests');
    await run('playwright test --reporter list,json', {
      show: true,
      env: { CI: '1', PLAYWRIGHT_JSON_OUTPUT_NAME: browserReport },
    });
  }

  const checks = [built.web, ...built.others, ...checked, browser];
  const unit = count(unitReport, (report) => ({
    passed: report.numPassedTests,
    // A file that doesn't even load has no tests of its own to count.
    failed: report.numFailedTests + report.numRuntimeErrorTestSuites,
  }));
  const inBrowser = count(browserReport, ({ stats }) => ({
    passed: stats.expected,
    failed: stats.unexpected + stats.flaky,
  }));
  rmSync(reports, { recursive: true });

  const passed = checks.filter(Boolean).length + unit.passed + inBrowser.passed;
  const failed = checks.filter((ok) => !ok).length + unit.failed + inBrowser.failed;
  console.log(`\n${passed} passed, ${failed} failed`);
  process.exit(failed ? 1 : 0);
}

/** Tells in one line how a check went, and shows its output only when it failed. */
async function check(name: string, work: () => Promise<Outcome>): Promise<boolean> {
  const started = Date.now();
  const { ok, output } = await work();
  const took = `${Math.round((Date.now() - started) / 1000)} s`;
  const told = ok && !output.includes('\n') && output ? `, ${output}` : '';
  console.log(`${ok ? '✓' : '✗'} ${name} (${took}${told})${ok ? '' : `\n${output}\n`}`);
  return ok;
}

/** The figures of a test runner's report. A runner that left none counts as one failure. */
function count(
  file: string,
  read: (report: any) => { passed: number; failed: number },
): { passed: number; failed: number } {
  try {
    return read(JSON.parse(readFileSync(file, 'utf8')));
  } catch {
    return { passed: 0, failed: 1 };
  }
}

void main();
