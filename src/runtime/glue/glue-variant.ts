import type { RuntimeVersion } from '../../config/runtime-version';

/** How the glue of one build differs from that of the others. */
export interface GlueVariant {
  /** Knows the type code "S": the address of a text's address. */
  hasTextSlots: boolean;
  /** Checks the type of an answer before it is written into the game's memory. */
  checksAnswers: boolean;
  unknownTypeText: (type: string) => string;
  /** Arguments of the callback that reports a changed inventory. */
  inventoryNoticeArguments: readonly unknown[];
  secondCallText: (name: string, running: string) => string;
  /** Logs that a game can't be resumed, instead of letting the worker fail. */
  logsResumeFailure: boolean;
  /** Creates the shared record and its parts when they are missing. */
  createsBridge: boolean;
}

const MODERN_GLUE: GlueVariant = {
  hasTextSlots: false,
  checksAnswers: true,
  unknownTypeText: (type) => `unknown type:${type}`,
  inventoryNoticeArguments: [],
  secondCallText: (name, running) =>
    `'${name}' attempting second call to 'local_callback' before '${running}' has finished, will crash the suspension layer`,
  logsResumeFailure: true,
  createsBridge: false,
};

export const GLUE_VARIANTS: Readonly<Record<RuntimeVersion, GlueVariant>> = {
  '3.6.7': MODERN_GLUE,
  '5.0': { ...MODERN_GLUE, inventoryNoticeArguments: [0] },
  slashem: {
    hasTextSlots: true,
    checksAnswers: false,
    unknownTypeText: (type) => `unknown type: ${type}`,
    inventoryNoticeArguments: [],
    secondCallText: (name, running) =>
      `'${name}' attempted local_callback reentry before '${running}' finished`,
    logsResumeFailure: false,
    createsBridge: true,
  },
};
