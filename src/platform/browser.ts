import { openAuthSessionAsync, openBrowserAsync } from 'expo-web-browser';

const RETURN_URL = 'quorela://app-return';

/** Opens a page in a browser tab over the app. Rejects when the device has none. */
export async function openBrowserTab(url: string, colors: { toolbar?: string; controls?: string }) {
  await openBrowserAsync(url, {
    toolbarColor: colors.toolbar,
    controlsColor: colors.controls,
    dismissButtonStyle: 'close',
  });
}

/** `status` is the query parameter of that name on the return address. */
export type HostedFlowEnd = { returned: true; status: string | null } | { returned: false };

/** Opens a hosted flow (checkout, identity check, payouts) and waits until it returns or is closed. */
export async function openHostedFlow(url: string): Promise<HostedFlowEnd> {
  const result = await openAuthSessionAsync(url, RETURN_URL);
  if (result.type !== 'success') return { returned: false };
  return { returned: true, status: new URL(result.url).searchParams.get('status') };
}

/** Called by the entry. Only a browser has anything to do: there a flow returns in a window of its own. */
export function finishHostedFlow(): void {}
