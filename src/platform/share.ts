import { Share } from 'react-native';

/** Android shares the message alone, so a link must be part of it. */
export type Shared = { message: string; url?: string };

/** Opens the system share sheet. A dismissed or failed share is ignored. */
export async function share(content: Shared): Promise<void> {
  await Share.share(content).catch(() => {});
}
