import { useEffect } from 'react';
import type * as Native from './pageFocus';
import { announce } from './screenReader';

const APP_NAME = document.title;
/** Longer than a screen that was left takes to fade. */
const LOOK_EVERY_MS = 300;
const OUT_OF_REACH = '[aria-hidden=true], [inert], [role=dialog], [role=alertdialog]';
const OPEN_TAB = 'nav [aria-pressed=true]';

/** The pages on the way here, with what last had the focus on each. */
const trail: { path: string; focused?: WeakRef<Element> }[] = [];

export const usePageFocus: typeof Native.usePageFocus = (path) => {
  useEffect(() => {
    if (trail.at(-2)?.path === path) trail.pop();
    else if (trail.at(-1)?.path !== path) trail.push({ path });
    const page = trail.at(-1);
    const pressed = page?.focused?.deref();
    // A browser reads the first page by itself.
    let isEntered = trail.length === 1 && !pressed;

    function remember({ target }: FocusEvent) {
      if (page && target instanceof Element) page.focused = new WeakRef(target);
    }

    // A screen may have to read its data before it has a heading, or the final one.
    function look() {
      const headings = [...document.querySelectorAll<HTMLElement>('h1, h2')].filter(isInReach);
      const main = headings.find(({ tagName }) => tagName === 'H1');
      const name = (main ?? document.querySelector(OPEN_TAB) ?? headings[0])?.textContent;
      document.title = name ? `${name} · ${APP_NAME}` : APP_NAME;
      const heading = main ?? headings[0];
      if (isEntered || !heading || !name) return;
      isEntered = true;
      enter(heading, name, pressed);
    }

    document.addEventListener('focusin', remember);
    const timer = setInterval(look, LOOK_EVERY_MS);
    return () => {
      document.removeEventListener('focusin', remember);
      clearInterval(timer);
    };
  }, [path]);
};

/** The focus is left alone where it was not lost: in a field that took it, or on the bar that opened the page. */
function enter(heading: HTMLElement, name: string, pressed: Element | undefined) {
  const focused = document.activeElement;
  if (focused && focused !== document.body && focused.checkVisibility()) {
    announce(name);
  } else if (pressed instanceof HTMLElement && isInReach(pressed)) {
    pressed.focus({ preventScroll: true });
  } else {
    heading.tabIndex = -1;
    heading.focus({ preventScroll: true });
  }
}

const isInReach = (element: Element) => element.checkVisibility() && !element.closest(OUT_OF_REACH);
