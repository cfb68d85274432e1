/*
 * Works out which extended commands the interface offers: all that are available, the common ones
 * among them, and those of debug mode. A list reported by the game takes precedence over the fixed
 * fallback, and either one passes through buildExtendedCommandList before it is divided. Names and
 * descriptions of the debug commands come from the locale strings, which are read once when the
 * module loads.
 */
import type { RuntimeVersion } from '../config/runtime-version';
import { buildExtendedCommandList } from '../glyphs/extended-command-keys';
import { getLocaleStrings } from '../i18n/locale';

/** Offered until the game has sent its own list. */
const FALLBACK_EXTENDED_COMMANDS: readonly string[] = (
  'adjust annotate apply attributes autopickup call cast chat close conduct dip drop droptype eat engrave ' +
  'enhance explode fight fire force getpos glance history invoke jump kick known knownclass look loot monster ' +
  'monsters name namefloor offer open options overview pay pickup pray prevmsg puton quaff quit quiver read ' +
  'redraw remove ride rub seeall seeamulet seegold seeinv seespells semicolon set shell sit spells takeoff ' +
  'takeoffall teleport terrain throw tip travel turn twoweapon untrap version versionshort wield wipe wear ' +
  'whatdoes whatis wieldquiver zap'
).split(' ');

/** Offered first. */
const COMMON_EXTENDED_COMMANDS: readonly string[] =
  'apply autopickup attributes drop engrave fire options pray quiver remove throw travel'.split(' ');

const { wizardCommandDetails, wizardCommandFallbackDescription } =
  getLocaleStrings().app.dialogs.mobileActions;

/** The commands of debug mode. */
const WIZARD_COMMAND_NAMES: readonly string[] = Object.keys(wizardCommandDetails);
/**
 * Copied first, because sort works in place and would reorder the other list too.
 */
const SORTED_WIZARD_COMMANDS: readonly string[] = [...WIZARD_COMMAND_NAMES].sort();

function normalizeCommandName(name: string): string {
  return name.trim().toLowerCase();
}

export function isWizardCommand(name: string): boolean {
  const normalized = normalizeCommandName(name);
  // The prefix catches commands without details, such as wizmagic; the list catches those named
  // otherwise, such as levelchange.
  return normalized.startsWith('wiz') || WIZARD_COMMAND_NAMES.includes(normalized);
}

export function describeWizardCommand(name: string): { name: string; description: string } {
  // A Map finds nothing for names that every object inherits, such as "constructor", so these get
  // the general description.
  const details = new Map(Object.entries(wizardCommandDetails));
  return details.get(normalizeCommandName(name)) ?? { name, description: wizardCommandFallbackDescription };
}

export interface ExtendedCommandLists {
  available: string[];
  common: string[];
  wizard: readonly string[];
}

/** What the interface offers, from the game's own list; empty before the game has told it. */
export function listExtendedCommands(
  runtimeVersion: RuntimeVersion,
  reported: readonly string[],
): ExtendedCommandLists {
  const available = buildExtendedCommandList(
    runtimeVersion,
    reported.length > 0 ? [...reported] : [...FALLBACK_EXTENDED_COMMANDS],
  );
  // A told list of pray, wizmagic and drop gives just wizmagic. Where no debug command is among
  // the available ones, as with the fallback, all the known ones are offered in alphabetical
  // order.
  const wizard = available.filter(isWizardCommand);
  return {
    available,
    common: COMMON_EXTENDED_COMMANDS.filter((name) => available.includes(name)),
    wizard: wizard.length > 0 ? wizard : SORTED_WIZARD_COMMANDS,
  };
}

/** The debug commands are offered only in a game that was started in debug mode. */
export function isDebugModeGame(initOptions: readonly string[] | undefined): boolean {
  // Case, outer spaces and spaces after the colon do not matter, so "PlayMode: debug" counts.
  // Missing options give false.
  return (initOptions ?? []).some((entry) => /^playmode:\s*debug$/i.test(entry.trim()));
}
