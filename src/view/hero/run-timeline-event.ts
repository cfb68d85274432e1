/**
 * Describes one entry of a hero's run timeline; the kinds are an array that exists at run time,
 * and the union type is derived from it, so both always agree.
 */
export const RUN_TIMELINE_EVENT_KINDS = [
  'kill',
  'gold',
  'loot',
  'location',
  'experience-level',
  'trap',
  'escape',
  'search',
  'hidden-find',
  'spell-learned',
  'death',
] as const;

export type RunTimelineEventKind = (typeof RUN_TIMELINE_EVENT_KINDS)[number];

export interface RunTimelineEvent {
  id: string;
  turn: number;
  kind: RunTimelineEventKind;
  label: string;
  /** One sentence. */
  summary: string;
  detail?: string;
  amount?: number;
  /** After the event. */
  total?: number;
  location?: string;
}
