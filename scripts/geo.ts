// Rebuilds the committed map layers from their npm sources. docs/map-data.md says what they are.
import { writeFileSync } from 'node:fs';
import type { Topologia } from '@/globe/data/camadas';
import { approximatePortugal } from './geo/approximatePortugal';
import { dataFile, prepareMap } from './geo/prepareMap';
import { regions } from './geo/regions';
import { world } from './geo/world';

function write(name: string, layer: Topologia) {
  const json = JSON.stringify(layer);
  writeFileSync(dataFile(name), json);
  console.log(`${name}: ${Math.round(json.length / 1000)} kB`);
}

write('mundo110.json', world('110m'));
write('mundo50.json', world('50m'));
write('regioes.json', regions());
write('portugalAproximado.json', approximatePortugal());
prepareMap();
