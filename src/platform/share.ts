import { Share } from 'react-native';
import { underSystemSheet } from './display/windows';

/** Opens the system share sheet. A link belongs in the message: iOS would add one of its own. A failed share is ignored. */
export async function share(content: { message: string }): Promise<void> {
  await underSystemSheet(() => Share.share(content)).catch(() => {});
}
