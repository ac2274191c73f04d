/**
 * Lets TypeScript accept PNG and HTML imports, typing their default exports.
 */
declare module '*.png' {
  const source: import('react-native').ImageRequireSource;
  export default source;
}

declare module '*.html' {
  const asset: number;
  export default asset;
}
