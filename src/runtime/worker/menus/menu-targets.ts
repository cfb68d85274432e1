/*
 * Tells from a menu line and the question above it whether choosing that line makes the game ask
 * for a place on the map. `leadsToMapPosition` joins the separate checks, and one match is enough.
 * They keep no state.
 */
import type { RuntimeVersion } from '../../../config/runtime-version';
import type { RuntimeMenuItem } from '../../protocol';
import {
  isCallRootQuestion,
  isLookAtMenuQuestion,
  isNameRootQuestion,
  normalizeQuestionText,
} from '../../question-texts';
import { getPrintableAcceleratorCharacter } from './menu-lines';

// Menu lines after which the game asks for a position on the map.

const SLASH_CODE = '/'.charCodeAt(0);

export function isLookAtMapMenuSelection(
  item: RuntimeMenuItem,
  question: string,
  version: RuntimeVersion,
): boolean {
  if (item.isCategory) return false;
  // The slash may stand in any of three fields. The original key can be a number, so code 47
  // counts as "/" too.
  const isSlashLine =
    item.accelerator === '/' ||
    item.identifier === SLASH_CODE ||
    getPrintableAcceleratorCharacter(item.originalAccelerator, version) === '/';
  const isMapLine = normalizeQuestionText(item.text) === 'something on the map';
  // The slash alone proves nothing, as other menus may use that key: the text or the question has
  // to confirm it.
  return isSlashLine && (isMapLine || isLookAtMenuQuestion(question));
}

export function isFloorTargetPositionMenuSelection(item: RuntimeMenuItem, question: string): boolean {
  return isNamingLine(item, question, 'object upon the floor');
}

export function isMonsterTargetPositionMenuSelection(item: RuntimeMenuItem, question: string): boolean {
  return isNamingLine(item, question, 'monster');
}

function isNamingLine(item: RuntimeMenuItem, question: string, phrase: string): boolean {
  const isNaming = isNameRootQuestion(question) || isCallRootQuestion(question);
  // The phrase may stand anywhere in the line, but is compared as given, so it must be written the
  // way `normalizeQuestionText` leaves text.
  return isNaming && !item.isCategory && normalizeQuestionText(item.text).includes(phrase);
}

/** Whether the game asks for a position after this line. */
export function leadsToMapPosition(
  item: RuntimeMenuItem,
  question: string,
  version: RuntimeVersion,
): boolean {
  return (
    isLookAtMapMenuSelection(item, question, version) ||
    isFloorTargetPositionMenuSelection(item, question) ||
    isMonsterTargetPositionMenuSelection(item, question)
  );
}
