/**
 * Loads the PDF library on first use: loading is slow, and most runs of the server never need it.
 */
// eslint-disable-next-line @typescript-eslint/no-require-imports -- tests in the phone's engine can't `import()`
export const loadPdfkit = (): typeof import('pdfkit') => require('pdfkit');
