import * as Location from 'expo-location';
import { Platform } from 'react-native';
import type { Permission } from './permission';

/** `accuracy` is a radius in metres. */
export type Position = { lat: number; lng: number; accuracy: number | null };

export type FixOptions = {
  accuracy: 'low' | 'balanced' | 'high';
  /** Whether Android may offer to switch location on. It does unless told otherwise. */
  mayShowUserSettingsDialog?: boolean;
};

export type WatchOptions = FixOptions & { timeInterval: number; distanceInterval: number };

export type Place = { city: string | null; subregion: string | null; district: string | null };

const ACCURACY = {
  low: Location.Accuracy.Low,
  balanced: Location.Accuracy.Balanced,
  high: Location.Accuracy.High,
};

/** An iPhone starts a watch with the place that it last knew, however old. */
const OLDEST_WATCHED_MS = 30_000;

function isOld({ timestamp }: Location.LocationObject): boolean {
  return Platform.OS === 'ios' && Date.now() - timestamp > OLDEST_WATCHED_MS;
}

function toPosition({ coords }: Location.LocationObject): Position {
  return { lat: coords.latitude, lng: coords.longitude, accuracy: coords.accuracy };
}

/** Never asks. */
export function getLocationPermission(): Promise<Permission> {
  return Location.getForegroundPermissionsAsync();
}

export function requestLocationPermission(): Promise<Permission> {
  return Location.requestForegroundPermissionsAsync();
}

export function locationServicesOn(): Promise<boolean> {
  return Location.hasServicesEnabledAsync();
}

export async function lastKnownPosition(maxAgeMs?: number): Promise<Position | null> {
  const found = await Location.getLastKnownPositionAsync({ maxAge: maxAgeMs });
  return found ? toPosition(found) : null;
}

/** Rejects without a fix; the error's `code` holds "SETTINGS_UNSATISFIED" when the user left location off. */
export async function currentPosition(options: FixOptions): Promise<Position> {
  return toPosition(
    await Location.getCurrentPositionAsync({ ...options, accuracy: ACCURACY[options.accuracy] }),
  );
}

/**
 * Resolves to the function that stops the watch, which reports only movement. Location that is switched off is an
 * error on iOS, and the watch then stays silent for good; on Android nothing tells.
 */
export async function watchPosition(
  options: WatchOptions,
  onPosition: (position: Position) => void,
  onError?: () => void,
): Promise<() => void> {
  const watch = await Location.watchPositionAsync(
    { ...options, accuracy: ACCURACY[options.accuracy] },
    (found) => {
      if (!isOld(found)) onPosition(toPosition(found));
    },
    onError,
  );
  return () => watch.remove();
}

export async function reverseGeocode({ lat, lng }: { lat: number; lng: number }): Promise<Place | null> {
  const [place] = await Location.reverseGeocodeAsync({ latitude: lat, longitude: lng });
  return place ?? null;
}
