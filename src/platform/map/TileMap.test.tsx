import { render } from '@testing-library/react-native';
import type { MapCamera } from './mapGeometry';
import { type RasterStyle, TileMap } from './TileMap';

const CAMERA: MapCamera = { center: [-9, 38], zoom: 14 };
const STYLE: RasterStyle = {
  version: 8,
  sources: {
    osm: { type: 'raster', tiles: ['/{z}/{x}/{y}.png'], tileSize: 256, maxzoom: 19, attribution: '© OSM' },
  },
  layers: [{ id: 'osm', type: 'raster', source: 'osm' }],
};

test('the phone map can be dragged, opens on its place and keeps its credit', async () => {
  const { toJSON } = await render(
    <TileMap
      mapStyle={STYLE}
      camera={CAMERA}
      durationMs={600}
      markers={[]}
      tintColor="red"
      backgroundColor="grey"
    />,
  );
  // Android takes a `dragPan` that is left out for false, and lists only the credits that are links.
  expect(toJSON()).toMatchObject({
    props: {
      dragPan: true,
      mapStyle: {
        sources: { osm: { attribution: expect.stringMatching(/^<a href="https.+>© OSM<\/a>$/) } },
        // Without a network, a phone shows nothing else.
        layers: [{ type: 'background', paint: { 'background-color': 'grey' } }, ...STYLE.layers],
      },
    },
    children: [{ props: { initialViewState: CAMERA } }],
  });
});
