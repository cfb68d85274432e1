import type { RuntimeVersion } from '../../config/runtime-version';

/** What sets the glue of one build apart from that of the others. */
export interface GlueVariant {
  /** A value can be the address of a text's address ("S"). */
  hasTextSlots: boolean;
  /** Answers of the page are checked before they are written. */
  checksAnswers: boolean;
  unknownTypeText: (type: string) => string;
  /** What goes with the notice that the inventory has changed. */
  inventoryNoticeArguments: readonly unknown[];
  secondCallText: (name: string, running: string) => string;
  /** A game that can't be resumed is a line in the log instead of a failure of the worker. */
  logsResumeFailure: boolean;
  /** Publishing makes the shared record and its parts when they are missing. */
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
