import { type CSSProperties, type PointerEvent, useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import { type MapView, placeOnScreen, type Size, tilesInView, viewOf, worldSize } from './mapGeometry';
import type { TileMapProps } from './TileMap';

const FILL: CSSProperties = { position: 'absolute', inset: 0 };
const SURFACE: CSSProperties = { ...FILL, cursor: 'grab', touchAction: 'none', userSelect: 'none' };
const CREDIT: CSSProperties = {
  position: 'absolute',
  right: 0,
  bottom: 0,
  padding: '2px 10px 2px 6px',
  borderTopLeftRadius: 6,
  background: 'var(--color-surface)',
  font: '10px sans-serif',
};

/** Plain tiles in place of MapLibre's native view. It can be dragged, and zooms in on a double click. */
export function TileMap(props: TileMapProps) {
  const [size, setSize] = useState<Size | null>(null);

  return (
    <View
      style={{ flex: 1, overflow: 'hidden', backgroundColor: props.backgroundColor }}
      onLayout={({ nativeEvent: { layout } }) => layout.width > 0 && setSize(layout)}
    >
      {size && <Viewport {...props} size={size} />}
    </View>
  );
}

/** The view on screen, which glides to `target` whenever that changes. */
function useGlide({ x, y, zoom }: MapView, durationMs: number) {
  const [view, setView] = useState({ x, y, zoom });
  const currentView = useEffectEvent(() => view);

  useEffect(() => {
    const from = currentView();
    const startedAt = performance.now();
    let frame = requestAnimationFrame(function step() {
      const elapsed = Math.min(1, (performance.now() - startedAt) / durationMs);
      const left = (1 - elapsed) ** 3;
      setView({
        x: x + (from.x - x) * left,
        y: y + (from.y - y) * left,
        zoom: zoom + (from.zoom - zoom) * left,
      });
      if (elapsed < 1) frame = requestAnimationFrame(step);
    });
    return () => cancelAnimationFrame(frame);
  }, [x, y, zoom, durationMs]);

  return [view, setView] as const;
}

function Viewport({ mapStyle, camera, durationMs, markers, tintColor, size }: TileMapProps & { size: Size }) {
  const [view, setView] = useGlide(viewOf(camera, size), durationMs);
  const { tiles, tileSize, attribution } = mapStyle.sources.osm;
  const { paint } = mapStyle.layers[0];
  const filter =
    paint && `brightness(${paint['raster-brightness-max']}) saturate(${1 + paint['raster-saturation']})`;

  function drag({ currentTarget, pointerId, movementX, movementY }: PointerEvent) {
    if (!currentTarget.hasPointerCapture(pointerId)) return;
    setView(({ x, y, zoom }) => ({
      x: x - movementX / worldSize(zoom),
      y: y - movementY / worldSize(zoom),
      zoom,
    }));
  }

  return (
    <div
      aria-hidden
      style={SURFACE}
      onPointerDown={(event) => event.currentTarget.setPointerCapture(event.pointerId)}
      onPointerMove={drag}
      onDoubleClick={() => setView({ ...view, zoom: view.zoom + 1 })}
    >
      <div style={{ ...FILL, filter }}>
        {tilesInView(view, size, tileSize).map(({ z, x, y, left, top, side }) => {
          const url = tiles[0].replace('{z}', `${z}`).replace('{x}', `${x}`).replace('{y}', `${y}`);
          // A background, because a picture that fails to load then leaves no mark. The extra point hides seams.
          const tile = {
            left,
            top,
            width: side + 1,
            height: side + 1,
            background: `url("${url}") 0 0 / cover`,
          };
          return <div key={url} style={{ position: 'absolute', ...tile }} />;
        })}
      </div>
      {markers.map(({ id, lngLat, content }) => (
        <div
          key={id}
          data-testid={`marker-${id}`}
          style={{ position: 'absolute', translate: '-50% -50%', ...placeOnScreen(lngLat, view, size) }}
        >
          {content}
        </div>
      ))}
      <div style={{ ...CREDIT, color: tintColor }}>{attribution}</div>
    </div>
  );
}
