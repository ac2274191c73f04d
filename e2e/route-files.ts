import { readdirSync } from 'node:fs';

type RouteFile = { file: string; address: RegExp; parameters: number };

/** Lists the files of all screens in src/app, each with a pattern that matches its URLs. */
function routeFiles(): RouteFile[] {
  return (readdirSync('src/app', { recursive: true }) as string[])
    .filter((file) => /\.tsx$/.test(file) && !/(^|\/)[_+]/.test(file))
    .map((file) => {
      const segments = file
        .replace(/\.tsx$/, '')
        .split('/')
        .filter((segment) => !/^\(.*\)$/.test(segment) && segment !== 'index');
      const pattern = segments.map((segment) =>
        segment.startsWith('[...') ? '/.+' : segment.startsWith('[') ? '/[^/]+' : `/${segment}`,
      );
      return {
        file,
        address: new RegExp(`^${pattern.join('') || '/'}$`),
        parameters: segments.filter((segment) => segment.startsWith('[')).length,
      };
    });
}

/**
 * Returns the files of the screens that none of the given URLs opens. If several files match a URL,
 * the one with the fewest parameters is opened.
 */
export function filesWithoutVisit(addresses: string[]): string[] {
  const files = routeFiles().sort((a, b) => a.parameters - b.parameters);
  const opened = addresses.map(
    (address) => files.find((file) => file.address.test(address.replace(/[?#].*/, '')))?.file,
  );
  return files.map(({ file }) => file).filter((file) => !opened.includes(file));
}
