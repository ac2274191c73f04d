/** The library that draws PDFs. Loading it takes a while, and most runs of the server never draw one. */
// eslint-disable-next-line @typescript-eslint/no-require-imports -- tests in the phone's engine can't `import()`
export const loadPdfkit = (): typeof import('pdfkit') => require('pdfkit');
