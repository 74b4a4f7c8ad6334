/** A reason not to start that the developer can act on: shown as one sentence, without a stack. */
export class StartupError extends Error {}
