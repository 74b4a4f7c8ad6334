import { logFault, recover } from '@/core/failures';
import { registerPushToken } from '@/core/notifications/push';
import { SAMPLES } from '@/core/settings';
import { getNotificationPermission } from '@/platform/notifications';

/** Whether the phone will show notifications, after asking for that where it still may. */
export async function telemovelAceitaAvisos(): Promise<boolean> {
  if (SAMPLES) return true;
  try {
    const { granted, canAskAgain } = await getNotificationPermission();
    if (granted) {
      void registerPushToken(false).catch(recover('push'));
      return true;
    }
    if (!canAskAgain) return false;
    await registerPushToken(true).catch(recover('push'));
    return (await getNotificationPermission()).granted;
  } catch (error) {
    logFault('push', error);
    return false;
  }
}
