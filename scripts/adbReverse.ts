import { execFile } from 'node:child_process';
import { existsSync } from 'node:fs';
import { homedir } from 'node:os';
import { join } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { promisify } from 'node:util';

const LOOK_EVERY_MS = 2_000;
const STUDIO_SDKS = ['Library/Android/sdk', 'Android/Sdk', 'Android/sdk', 'AppData/Local/Android/Sdk'];

/** The same one as Expo's: Android Studio does not put it on the PATH, and two versions fight. */
function findAdb() {
  const { ANDROID_HOME, ANDROID_SDK_ROOT } = process.env;
  const sdk =
    ANDROID_HOME || ANDROID_SDK_ROOT || STUDIO_SDKS.map((sdk) => join(homedir(), sdk)).find(existsSync);
  return sdk ? join(sdk, 'platform-tools', 'adb') : 'adb';
}

/**
 * Makes these ports of every Android's own loopback lead to this computer's. It keeps at it, since Expo
 * may start the emulator later, and a phone forgets them when it is unplugged.
 */
export async function adbReverse(ports: string[]): Promise<never> {
  const path = findAdb();
  // Expo reports a missing adb, and a device that is not ready gets another turn.
  const adb = (...args: string[]) =>
    promisify(execFile)(path, args).then(
      ({ stdout }) => stdout,
      () => '',
    );

  while (true) {
    for (const serial of (await adb('devices')).match(/^.+(?=\tdevice\b)/gm) ?? []) {
      const reversed = await adb('-s', serial, 'reverse', '--list');
      for (const port of ports.map((port) => `tcp:${port}`)) {
        if (!reversed.includes(`${port} `)) await adb('-s', serial, 'reverse', port, port);
      }
    }
    await setTimeout(LOOK_EVERY_MS);
  }
}
