import { View } from 'react-native';
import { settings } from '@/core/settings';
import { LAST_TILE_LEVEL } from '@/platform/map/mapGeometry';
import { type MapMarker, type RasterStyle, TileMap } from '@/platform/map/TileMap';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';
import type { Ponto } from './distancia';
import { enquadramento } from './enquadramento';

/** @public */
export const ALTURA_DO_MAPA = 300;

const estilo = (pintura?: Pick<RasterStyle['layers'][0], 'paint'>): RasterStyle => ({
  version: 8,
  sources: {
    osm: {
      type: 'raster',
      tiles: [settings.mapTilesUrl],
      tileSize: 256,
      maxzoom: LAST_TILE_LEVEL,
      attribution: '© OpenStreetMap',
    },
  },
  layers: [{ id: 'osm', type: 'raster', source: 'osm', ...pintura }],
});

const ESTILOS = {
  light: estilo(),
  dark: estilo({ paint: { 'raster-brightness-max': 0.65, 'raster-saturation': -0.35 } }),
};

interface LiveFlashMapProps {
  therapist: Ponto | null;
  mine: Ponto | null;
  inicial: string | null;
  rotulo: string;
}

export function LiveFlashMap({ therapist, mine, inicial, rotulo }: LiveFlashMapProps) {
  const { name, tokens } = useTheme();

  const doMassagista = (
    <View className="rounded-full bg-primary-glow/35 p-0.75">
      <View className="size-7 items-center justify-center rounded-full bg-primary">
        <Text className="font-semibold text-on-primary text-xs leading-[15px]">{inicial}</Text>
      </View>
    </View>
  );
  const meu = (
    <View className="rounded-full bg-bronze/30 p-1">
      <View className="size-4 rounded-full bg-bronze" />
    </View>
  );
  const markers: MapMarker[] = [
    { id: 'therapist', ponto: therapist, content: doMassagista },
    { id: 'me', ponto: mine, content: meu },
  ].flatMap(({ ponto, ...marker }) => (ponto ? { ...marker, lngLat: [ponto.lng, ponto.lat] } : []));

  return (
    <View
      accessible
      role="img"
      aria-label={rotulo}
      className="overflow-hidden rounded-2xl border border-line"
      style={{ height: ALTURA_DO_MAPA }}
    >
      <TileMap
        mapStyle={ESTILOS[name]}
        camera={enquadramento(therapist, mine)}
        durationMs={600}
        markers={markers}
        tintColor={tokens.muted}
        backgroundColor={tokens.surface2}
      />
    </View>
  );
}
