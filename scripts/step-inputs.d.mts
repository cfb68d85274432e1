/**
 * Types the JavaScript function for TypeScript callers; the keys are paths.
 */
export function readInputs(step: { program: string[]; inputs: string[] }): Map<string, Uint8Array>;
