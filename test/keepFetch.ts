// The phone presets swap `fetch` for a stub that answers nothing; `setup.ts` puts Node's back.
export const nodeFetch = globalThis.fetch;
