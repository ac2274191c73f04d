import { readdirSync } from 'node:fs';

type RouteFile = { file: string; address: RegExp; parameters: number };

/** Every screen's file under src/app, with the addresses that open it. */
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

/** The files that no address of the list opens. A fixed name goes before a parameter. */
export function filesWithoutVisit(addresses: string[]): string[] {
  const files = routeFiles().sort((a, b) => a.parameters - b.parameters);
  const opened = addresses.map(
    (address) => files.find((file) => file.address.test(address.replace(/[?#].*/, '')))?.file,
  );
  return files.map(({ file }) => file).filter((file) => !opened.includes(file));
}
