import * as Device from 'expo-device';

/** Brand and manufacturer in lower case, such as "poco xiaomi". */
export function deviceMaker(): string {
  return `${Device.brand ?? ''} ${Device.manufacturer ?? ''}`.toLowerCase();
}
