/*
 * Shows the wheel of actions as a dialog whose state, open, mode and chosen wedge, lives in
 * appStore. Window events open and close it, through listeners that live as long as this
 * component. Focus and mouse write the chosen index to the store, and the ring draws itself from
 * there. A click runs the wedge's action, which closes the wheel first, except for the extended
 * entry: that one only changes the mode, so that the list of names takes the ring's place in the
 * same dialog.
 */
import { type CSSProperties, useEffect } from 'react';
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../../i18n/locale';
import { appStore } from '../../app-state';
import { AnimatedDialog } from '../../dialogs/animated-dialog';
import { ActionLabel } from './action-label';
import { ExtendedCommandSections } from './command-lists';
import {
  answerActionWheelRequests,
  closeCommandPanels,
  highlightWedge,
  runMobileAction,
} from './command-panels';
import { MOBILE_ACTIONS } from './mobile-actions';
import { PanelBackdrop } from './panel-backdrop';
import { type ActionWheelEntry, layoutActionWheelWedges } from './wheel-layout';
import './action-wheel.css';

/**
 * Laid out once, when the module loads, so angles and labels stay the same on every render.
 */
const WEDGES = layoutActionWheelWedges(MOBILE_ACTIONS);

/** The actions in a ring, for the stick of a controller. */
export function ActionWheel() {
  // The function returns its own cleanup, so it can be the effect itself. The component has to
  // stay mounted while the wheel is closed, or nobody would hear the event that opens it.
  useEffect(answerActionWheelRequests, []);
  const isOpen = useStore(appStore, (state) => state.actionWheelOpen);
  const mode = useStore(appStore, (state) => state.actionWheelMode);
  return (
    <>
      {isOpen && <PanelBackdrop />}
      <AnimatedDialog
        id="vrl-controller-action-wheel-dialog"
        className={`vrl-dialog vrl-controller-action-wheel-dialog is-${mode}`}
        aria-label={getLocaleStrings().app.dialogs.mobileActions.actions}
        open={isOpen}
        onEscape={closeCommandPanels}
      >
        {mode === 'quick' ? <Ring /> : <CommandList />}
      </AnimatedDialog>
    </>
  );
}

function Ring() {
  // Read here and not in ActionWheel, so that moving the highlight doesn't render the dialog
  // around the ring again.
  const chosenIndex = useStore(appStore, (state) => state.actionWheelChosenIndex);
  return (
    <div
      className="vrl-controller-action-wheel-ring is-on"
      data-chosen={chosenIndex + 1}
      data-count={WEDGES.length}
    >
      {WEDGES.map((wedge) => (
        <Wedge key={wedge.id} wedge={wedge} isChosen={wedge.index === chosenIndex} />
      ))}
    </div>
  );
}

function Wedge({ wedge, isChosen }: { wedge: ActionWheelEntry; isChosen: boolean }) {
  const { index, label, angleDeg, clipPath, labelXPercent, labelYPercent, labelWidthPercent } = wedge;
  // Focus and mouse set the same index, so the latest of them wins and only one wedge is
  // highlighted.
  const choose = () => highlightWedge(index);
  // Wedges 0, 2, 4 get no delay and 1, 3, 5 get 15 ms. The cast is needed because CSSProperties
  // doesn't know custom properties.
  const style = { clipPath, '--vrl-wheel-stagger-delay': index % 2 === 0 ? '0ms' : '15ms' } as CSSProperties;
  return (
    <button
      type="button"
      className={`vrl-controller-action-wheel-arc ${isChosen ? 'is-chosen' : ''}`}
      aria-label={label}
      data-vrl-wheel-angle={angleDeg.toFixed(2)}
      data-vrl-wheel-index={index}
      style={style}
      onClick={() => runMobileAction(wedge)}
      onFocus={choose}
      onMouseEnter={choose}
    >
      <span
        className="vrl-controller-action-wheel-arc-label"
        style={{
          left: `${labelXPercent.toFixed(2)}%`,
          top: `${labelYPercent.toFixed(2)}%`,
          width: `${labelWidthPercent.toFixed(2)}%`,
        }}
      >
        <ActionLabel text={label} />
      </span>
    </button>
  );
}

/**
 * Has no button back to the ring. Closing the panels resets the mode, so the wheel opens with the
 * ring next time.
 */
function CommandList() {
  return (
    <>
      <div className="vrl-controller-action-wheel-title-row">
        <div className="vrl-controller-action-wheel-title">
          {getLocaleStrings().app.dialogs.mobileActions.extendedCommands}
        </div>
      </div>
      <div className="vrl-overflow-glow-frame vrl-controller-action-wheel-extended-shell">
        <div
          className="vrl-mobile-actions-sections vrl-controller-action-wheel-extended"
          data-vrl-overflow-glow=""
          data-vrl-overflow-glow-host="parent"
        >
          <ExtendedCommandSections />
        </div>
      </div>
    </>
  );
}
