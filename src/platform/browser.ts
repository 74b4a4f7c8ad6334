import { openAuthSessionAsync, openBrowserAsync } from 'expo-web-browser';
import { underSystemSheet } from './display/windows';

const RETURN_URL = 'quorela://app-return';
/** Android may report the browser as closed just before the link that closed it arrives. */
const LATE_LINK_MS = 500;

const awaitingReturn = new Set<(link: string) => void>();

/** Opens a page in a browser tab over the app. Rejects when the device has none. */
export async function openBrowserTab(url: string, colors: { toolbar?: string; controls?: string }) {
  await underSystemSheet(() =>
    openBrowserAsync(url, {
      toolbarColor: colors.toolbar,
      controlsColor: colors.controls,
      dismissButtonStyle: 'close',
    }),
  );
}

/** `status` is the query parameter of that name on the return address. */
export type HostedFlowEnd = { returned: true; status: string | null } | { returned: false };

/** Opens a hosted flow (checkout, identity check, payouts) and waits until it returns or is closed. */
export async function openHostedFlow(url: string): Promise<HostedFlowEnd> {
  let link: string | undefined;
  const take = (heard: string) => {
    link = heard;
  };
  awaitingReturn.add(take);
  try {
    const result = await underSystemSheet(() => openAuthSessionAsync(url, RETURN_URL));
    if (result?.type === 'success') link = result.url;
    if (result?.type === 'dismiss') await new Promise((resolve) => setTimeout(resolve, LATE_LINK_MS));
  } finally {
    awaitingReturn.delete(take);
  }
  return link ? { returned: true, status: new URL(link).searchParams.get('status') } : { returned: false };
}

/** Hands a link to the flow that awaits it. False when it is another link, or no flow is open. */
export function takeReturnLink(link: string): boolean {
  if (!link.startsWith(RETURN_URL)) return false;
  for (const take of awaitingReturn) take(link);
  return awaitingReturn.size > 0;
}

/** Called by the entry. Only a browser has anything to do: there a flow returns in a window of its own. */
export function finishHostedFlow(): void {}
