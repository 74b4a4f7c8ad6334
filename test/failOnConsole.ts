import { format } from 'node:util';

let unexpected: Error | undefined;

/** A test that expects a message silences it: `jest.spyOn(console, 'error').mockImplementation()`. */
function watchConsole() {
  for (const level of ['error', 'warn'] as const) {
    console[level] = function print(...parts) {
      if (unexpected) return;
      unexpected = new Error(`console.${level}: ${format(...parts)}`);
      Error.captureStackTrace(unexpected, print);
    };
  }
}

function check() {
  watchConsole();
  const found = unexpected;
  unexpected = undefined;
  if (found) throw found;
}

watchConsole();
afterEach(check);
// What a file's own hooks say after its last test.
afterAll(check);
