import type * as Native from './location';
import type { Permission } from './permission';

const FIX_TIMEOUT_MS = 15_000;
const LAST_KNOWN_TIMEOUT_MS = 2_000;

function toPosition({ coords }: GeolocationPosition): Native.Position {
  return { lat: coords.latitude, lng: coords.longitude, accuracy: coords.accuracy };
}

function toPermission(state: PermissionState): Permission {
  const status = state === 'prompt' ? 'undetermined' : state;
  return { status, granted: status === 'granted', canAskAgain: status !== 'denied' };
}

function fix(options: PositionOptions): Promise<Native.Position> {
  return new Promise((resolve, reject) => {
    // Chromium never answers a watch that is started from inside this callback, hence the timer.
    const onFix = (found: GeolocationPosition) => setTimeout(() => resolve(toPosition(found)));
    navigator.geolocation.getCurrentPosition(onFix, reject, options);
  });
}

export const getLocationPermission: typeof Native.getLocationPermission = async () =>
  toPermission((await navigator.permissions.query({ name: 'geolocation' })).state);

/** A browser asks only when a position is wanted. Any outcome but a refusal means that it was allowed. */
export const requestLocationPermission: typeof Native.requestLocationPermission = async () => {
  const known = await getLocationPermission();
  if (known.status !== 'undetermined') return known;
  return fix({ maximumAge: Number.POSITIVE_INFINITY, timeout: LAST_KNOWN_TIMEOUT_MS }).then(
    () => toPermission('granted'),
    (error: GeolocationPositionError) =>
      toPermission(error.code === error.PERMISSION_DENIED ? 'denied' : 'granted'),
  );
};

export const locationServicesOn: typeof Native.locationServicesOn = async () => 'geolocation' in navigator;

export const lastKnownPosition: typeof Native.lastKnownPosition = async (
  maxAgeMs = Number.POSITIVE_INFINITY,
) => {
  if (!(await getLocationPermission()).granted) return null;
  return fix({ maximumAge: maxAgeMs, timeout: LAST_KNOWN_TIMEOUT_MS }).catch(() => null);
};

/** Where a running watch has the device. It tells of every change, and until the next Chromium may answer nobody else. */
let watched: Native.Position | null = null;

export const currentPosition: typeof Native.currentPosition = async ({ accuracy }) =>
  watched ?? fix({ enableHighAccuracy: accuracy === 'high', timeout: FIX_TIMEOUT_MS });

/** A browser has no interval to set: of the positions inside one, only the last is reported, at its end. */
export const watchPosition: typeof Native.watchPosition = async (options, onPosition, onError) => {
  let lastReportAt = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const watch = navigator.geolocation.watchPosition(
    (found) => {
      watched = toPosition(found);
      clearTimeout(timer);
      timer = setTimeout(
        () => {
          lastReportAt = Date.now();
          onPosition(toPosition(found));
        },
        Math.max(0, lastReportAt + options.timeInterval - Date.now()),
      );
    },
    () => {
      watched = null;
      onError?.();
    },
    { enableHighAccuracy: options.accuracy === 'high', maximumAge: options.timeInterval },
  );

  return () => {
    watched = null;
    clearTimeout(timer);
    navigator.geolocation.clearWatch(watch);
  };
};

/** A browser has no geocoder. */
export const reverseGeocode: typeof Native.reverseGeocode = async () => null;
