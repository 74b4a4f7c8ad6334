import type * as Native from './browser';
import { openUrl } from './linking';

const RETURN_PATH = '/app-return';
const RETURNED = 'quorela:hosted-flow-returned';
const CLOSED_POLL_MS = 250;

export const openBrowserTab: typeof Native.openBrowserTab = async (url) => {
  await openUrl(url);
};

export const openHostedFlow: typeof Native.openHostedFlow = (url) =>
  new Promise((resolve) => {
    if (!/^https?:$/.test(new URL(url, window.location.href).protocol))
      throw new Error(`Not a web page: ${url}`);

    const popup = window.open(url, '_blank', 'popup,width=440,height=760');
    if (!popup) {
      // Pop-ups are blocked: the flow takes over this tab, and the return route picks up afterwards.
      window.location.assign(url);
      resolve({ returned: false });
      return;
    }

    const end = (outcome: Native.HostedFlowEnd) => {
      clearInterval(poll);
      window.removeEventListener('message', onMessage);
      popup.close();
      resolve(outcome);
    };
    const onMessage = ({ source, origin, data }: MessageEvent) => {
      if (source !== popup || origin !== window.location.origin || data?.type !== RETURNED) return;
      end({ returned: true, status: data.status });
    };
    const poll = setInterval(() => popup.closed && end({ returned: false }), CLOSED_POLL_MS);
    window.addEventListener('message', onMessage);
  });

export const takeReturnLink: typeof Native.takeReturnLink = () => false;

export const finishHostedFlow: typeof Native.finishHostedFlow = () => {
  const { pathname, search, origin } = window.location;
  if (pathname !== RETURN_PATH) return;
  window.opener?.postMessage({ type: RETURNED, status: new URLSearchParams(search).get('status') }, origin);
};
