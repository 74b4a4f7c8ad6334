import type { Page } from '@playwright/test';

const TILE = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 256 256">
  <path fill="#ece7dd" d="M0 0h256v256H0z"/><path stroke="#fff" stroke-width="6" d="M0 80h256M170 0v256"/>
</svg>`;

/** Answers for the map's tile server, which tests must not depend on. */
export const supplyMapTiles = (page: Page) =>
  page.route(/\/\d+\/\d+\/\d+\.png$/, (route) => route.fulfill({ contentType: 'image/svg+xml', body: TILE }));
