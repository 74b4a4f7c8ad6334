import * as Location from 'expo-location';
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

/** Resolves to the function that stops the watch. */
export async function watchPosition(
  options: WatchOptions,
  onPosition: (position: Position) => void,
  onError?: () => void,
): Promise<() => void> {
  const watch = await Location.watchPositionAsync(
    { ...options, accuracy: ACCURACY[options.accuracy] },
    (found) => onPosition(toPosition(found)),
    onError,
  );
  return () => watch.remove();
}

export async function reverseGeocode({ lat, lng }: { lat: number; lng: number }): Promise<Place | null> {
  const [place] = await Location.reverseGeocodeAsync({ latitude: lat, longitude: lng });
  return place ?? null;
}
