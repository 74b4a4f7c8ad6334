// Browsers bring their own plural rules.
export {};
