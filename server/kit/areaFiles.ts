import fs from 'node:fs';
import path from 'node:path';

const SERVER = path.join(__dirname, '..');
const NOT_AREAS = ['embedded', 'http', 'kit', 'public', 'testing'];

/** The file of that name in each area that has one. */
export function areaFiles(name: 'routes.ts' | 'seed.ts' | 'access.ts') {
  return fs
    .readdirSync(SERVER)
    .filter((area) => !NOT_AREAS.includes(area))
    .map((area) => ({ area, file: path.join(SERVER, area, name) }))
    .filter(({ file }) => fs.existsSync(file));
}
