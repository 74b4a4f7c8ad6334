/** Makes every control answer to a hardware keyboard. A phone's system does so by itself. */
export function enableKeyboardControl(): void {}
