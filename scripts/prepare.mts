// Makes the git-ignored files that the type check and the bundler expect.
import { prepareMap } from './geo/prepareMap';
import { prepareBrandMarks } from './prepareBrandMarks';
import { run } from './run';

prepareMap();
prepareBrandMarks();

await Promise.all(
  [
    'expo customize tsconfig.json',
    'uniwind generate-artifacts --css ./src/global.css --dts ./src/uniwind-types.d.ts',
    'setup-skia-web public',
  ].map((command) => run(command, { quiet: true })),
);
