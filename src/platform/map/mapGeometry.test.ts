import { placeOnScreen, tilesInView, viewOf } from './mapGeometry';

const SIZE = { width: 320, height: 300 };

test('a fitted box touches the edges along its longer side', () => {
  const view = viewOf({ bounds: [-9.2, 38.7, -9.1, 38.71] }, SIZE);
  expect(placeOnScreen([-9.2, 38.705], view, SIZE).left).toBeCloseTo(0);
  expect(placeOnScreen([-9.1, 38.705], view, SIZE).left).toBeCloseTo(320);
  expect(placeOnScreen([-9.1, 38.705], view, SIZE).top).toBeCloseTo(150, 1);
});

test('the tiles are those of the place', () => {
  const view = viewOf({ center: [-9.1393, 38.7223], zoom: 9 }, SIZE);
  expect(tilesInView(view, SIZE, 256)).toContainEqual(expect.objectContaining({ z: 10, x: 486, y: 392 }));
});
