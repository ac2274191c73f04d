/*
 * Checks the Markdown parser with two tables, one for single lines and one for whole texts.
 * `short` and `outline` flatten the parsed objects into strings, so that each case fits on one
 * line. React keys are left out of these strings and so aren't checked.
 */
import { formatInline, textBlocks, type InlineRun } from './message-format';

/** Writes each run of text as "kind:text", or only its text if it has no format. */
const short = (runs: InlineRun[]) =>
  runs.map((run) => {
    if (run.kind === 'plain') return run.text;
    return run.kind === 'link' ? `link:${run.text}>${run.target}` : `${run.kind}:${run.text}`;
  });

// The leftmost mark wins and its content stays raw, hence no link within bold. Marks around
// nothing remain plain text, and so does bold across "\r", which `.` doesn't match.
test.each([
  ['**a** and `b` and [c](d)', ['bold:a', ' and ', 'code:b', ' and ', 'link:c>d']],
  ['[**x**](u)', ['link:**x**>u']],
  ['**[x](u)**', ['bold:[x](u)']],
  ['**** and `` and [](x)', ['**** and `` and [](x)']],
  ['a ** b ** c', ['a ', 'bold: b ', ' c']],
  ['**a\rb**', ['**a\rb**']],
  ['', []],
])('the line %p', (line, runs) => {
  expect(short(formatInline(line, 'a'))).toEqual(runs);
});

/** Writes each block as its kind and text, with a "|" between its lines. */
const outline = (text: string) =>
  textBlocks(text).map((block) => {
    if (block.kind === 'rule') return 'rule';
    if (block.kind === 'code') return `code ${block.text}`;
    if (block.kind === 'heading') return `h${block.level} ${short(block.line).join('')}`;
    return `${block.kind} ${block.lines.map((line) => short(line).join('')).join('|')}`;
  });

// Some edges fixed here: a no-break space counts as blank, "- - -" is a bullet rather than a rule,
// and an unclosed fence runs to the end of the text.
test.each([
  ['', []],
  ['a\nb\n\u00a0\nc', ['paragraph a|b', 'paragraph c']],
  ['a\n# Title\nb', ['paragraph a', 'h1 Title', 'paragraph b']],
  ['# \n##\n##### x\n# Title\r\n  # x', ['paragraph # |##|##### x|# Title\r|  # x']],
  ['#  ', ['h1  ']],
  ['  - x\n* y\n- \nz', ['bullets x|y|', 'paragraph z']],
  ['- - -\n\n* * *', ['bullets - -', 'bullets * *']],
  ['---\n***\n_-*  ', ['rule', 'rule', 'rule']],
  ['3. x\n7. y', ['numbers x|y']],
  ['1.x\n1) x\n+ x', ['paragraph 1.x|1) x|+ x']],
  ['> a\n>b\n\n> c\n\n  > d', ['quote a|b', 'quote c', 'paragraph   > d']],
  ['```txt\na\n\n**b**\n``` end\nc', ['code a\n\n**b**', 'paragraph c']],
  ['x\n```\na\n# b', ['paragraph x', 'code a\n# b']],
  ['```\n```', ['code ']],
])('the text %p', (text, blocks) => {
  expect(outline(text)).toEqual(blocks);
});
