import { Camera, Map as MapLibre, Marker } from '@maplibre/maplibre-react-native';
import type { ReactElement } from 'react';
import type { LngLat, MapCamera } from './mapGeometry';

/** The part of a MapLibre style document that a map of OpenStreetMap tiles needs. */
export type RasterStyle = {
  version: 8;
  sources: {
    osm: { type: 'raster'; tiles: [string]; tileSize: number; maxzoom: number; attribution: string };
  };
  layers: [
    {
      id: string;
      type: 'raster';
      source: 'osm';
      paint?: { 'raster-brightness-max': number; 'raster-saturation': number };
    },
  ];
};

export type MapMarker = { id: string; lngLat: LngLat; content: ReactElement };

export interface TileMapProps {
  /** Keep its identity: a new document loads the tiles again. */
  mapStyle: RasterStyle;
  camera: MapCamera;
  /** How long the camera takes to follow a change. */
  durationMs: number;
  markers: MapMarker[];
  /** Of the attribution. */
  tintColor: string;
  /** Shown where a tile has not come, or will not. */
  backgroundColor: string;
}

/** Android's list of credits keeps nothing but links, and without a background a phone leaves missing tiles black. */
function forPhones({ sources: { osm }, layers, ...style }: RasterStyle, backgroundColor: string) {
  const attribution = `<a href="https://www.openstreetmap.org/copyright">${osm.attribution}</a>`;
  const background = {
    id: 'background',
    type: 'background' as const,
    paint: { 'background-color': backgroundColor },
  };
  return { ...style, sources: { osm: { ...osm, attribution } }, layers: [background, ...layers] };
}

/** A tile map that fills its parent. */
export function TileMap({ mapStyle, camera, durationMs, markers, tintColor, backgroundColor }: TileMapProps) {
  return (
    // Unless `dragPan` is written out, Android leaves a drag up or down to the page.
    <MapLibre
      dragPan
      mapStyle={forPhones(mapStyle, backgroundColor)}
      tintColor={tintColor}
      style={{ flex: 1, backgroundColor }}
    >
      <Camera {...camera} initialViewState={camera} duration={durationMs} easing="ease" />
      {markers.map(({ id, lngLat, content }) => (
        <Marker key={id} id={id} lngLat={lngLat}>
          {content}
        </Marker>
      ))}
    </MapLibre>
  );
}
