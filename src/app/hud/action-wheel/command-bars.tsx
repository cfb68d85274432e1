/*
 * Lays out the command buttons for touch screens and for the desktop, together with the sheets and
 * the wheel that they or a controller open. Which of them appear follows from the screen flags and
 * the controller option. Buttons for panels change flags in appStore through toggleCommandPanel,
 * which closes the other panels, and the panels draw themselves from those flags. Buttons for the
 * game call the view's engineController instead, and what the view then shows comes back through
 * gameUiStore, which lights or disables the buttons.
 */
import type { ComponentProps, ReactNode } from 'react';
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../../i18n/locale';
import { gameUiStore } from '../../../view/interface/game-ui-store';
import { appStore } from '../../app-state';
import { requestCharacterSheet } from '../../dialogs/character-sheet/character-sheet-request';
import { isDebugModeGame } from '../../extended-commands';
import { isGameAsking, useScreenFlags } from '../../screen-flags';
import { ActionWheel } from './action-wheel';
import { closeCommandPanels, toggleCommandPanel } from './command-panels';
import { CommandSheet } from './command-sheet';
import { WizardCommandSheet } from './wizard-commands';
import './command-bars.css';
import './command-sheets.css';

/** Everything that the player can do without keys: the bars at the foot of the map, and what they open. */
export function CommandBars() {
  const { touchHudActive, desktopHudActive, tombstoneVisible } = useScreenFlags();
  const hasController = useStore(appStore, (state) => state.appliedClientOptions.controllerEnabled);
  // A tombstone takes away the bars and both sheets in either layout. ActionWheel is rendered
  // regardless, because it holds the listeners for the controller's events and decides about
  // opening when one arrives.
  const isTouchLayout = touchHudActive && !tombstoneVisible;
  const isDesktopLayout = desktopHudActive && !tombstoneVisible;
  return (
    <>
      {isTouchLayout && <TouchBar />}
      {isTouchLayout && <TouchSideButtons />}
      {isDesktopLayout && !hasController && <DesktopBar />}
      {(isTouchLayout || isDesktopLayout) && <CommandSheet isTouchLayout={isTouchLayout} />}
      {(isTouchLayout || isDesktopLayout) && <WizardCommandSheet isTouchLayout={isTouchLayout} />}
      <ActionWheel />
    </>
  );
}

function TouchBar() {
  const texts = getLocaleStrings().app.dialogs.mobileActions;
  const isLogOpen = useStore(appStore, (state) => state.mobileMessageLogOpen);
  // Without the live log the button is disabled and not removed, so the others in the bar keep
  // their places.
  const hasLog = useStore(appStore, (state) => state.appliedClientOptions.liveMessageLog);
  const className = 'vrl-mobile-bottom-button';
  return (
    <div className="vrl-mobile-bottom-bar">
      <CharacterButton className={className} />
      <InventoryButton className={className} />
      <BarButton
        className={`${className} vrl-mobile-log-button`}
        isActive={isLogOpen}
        aria-expanded={isLogOpen}
        disabled={!hasLog}
        onClick={() => toggleCommandPanel('mobileMessageLogOpen')}
      >
        {texts.log}
      </BarButton>
      <BarButton className={className} onClick={() => runQuickAction('pickup')}>
        {texts.pickUp}
      </BarButton>
      <BarButton className={className} onClick={() => runQuickAction('search')}>
        {texts.search}
      </BarButton>
      <ActionsButton className={className}>
        {texts.menu} /<br />
        {texts.actions}
      </ActionsButton>
    </div>
  );
}

/** Above the bar, where the right thumb is. */
function TouchSideButtons() {
  // The game's state decides whether there is something to repeat, so the button comes and goes
  // during play.
  const canRepeat = useStore(gameUiStore, (state) => state.repeatActionVisible);
  return (
    <div className="vrl-mobile-side-buttons">
      {canRepeat && (
        <BarButton
          className="vrl-mobile-repeat-button"
          onClick={() => gameUiStore.getState().engineController?.repeatLastAction()}
        >
          {getLocaleStrings().app.dialogs.mobileActions.repeat}
        </BarButton>
      )}
      <WizardButton className="vrl-wizard-commands-button" />
    </div>
  );
}

function DesktopBar() {
  const { menu, actions } = getLocaleStrings().app.dialogs.mobileActions;
  const className = 'vrl-desktop-bottom-button';
  return (
    <div className="vrl-desktop-bottom-actions">
      <WizardButton className={className} />
      <CharacterButton className={className} />
      <InventoryButton className={className} />
      <ActionsButton className={className}>
        {menu} / {actions}
      </ActionsButton>
    </div>
  );
}

/** The way to every command, and to the pause menu, for who has no keys at hand. */
function ActionsButton({ className, children }: { className: string; children: ReactNode }) {
  // The label is set apart from the content, because the touch bar breaks its text over two lines
  // and the desktop bar doesn't. Both are thus found under the same name.
  const { menu, actions } = getLocaleStrings().app.dialogs.mobileActions;
  const isOpen = useStore(appStore, (state) => state.mobileActionSheetOpen);
  return (
    <BarButton
      className={className}
      isActive={isOpen}
      aria-label={`${menu} / ${actions}`}
      disabled={useStore(gameUiStore, isGameAsking)}
      onClick={() => toggleCommandPanel('mobileActionSheetOpen')}
    >
      {children}
    </BarButton>
  );
}

function CharacterButton({ className }: { className: string }) {
  // The info menu can hold other texts too, and a request can be made before its text is there.
  // Only both together mean that the character sheet is showing.
  const hasText = useStore(gameUiStore, (state) => state.infoMenu !== null);
  const isSheet = useStore(appStore, (state) => state.characterSheetRequested);
  return (
    <BarButton className={className} isActive={hasText && isSheet} onClick={requestCharacterSheet}>
      {getLocaleStrings().app.dialogs.mobileActions.character}
    </BarButton>
  );
}

function InventoryButton({ className }: { className: string }) {
  const isOpen = useStore(gameUiStore, (state) => state.inventory.visible);
  // The command panels are closed first, so that none stays open over the inventory. Whether that
  // is visible is for the view to say: the button only asks for the change and reads the result
  // from the store.
  const toggle = () => {
    closeCommandPanels();
    gameUiStore.getState().engineController?.toggleInventoryDialog();
  };
  return (
    <BarButton className={className} isActive={isOpen} onClick={toggle}>
      {getLocaleStrings().app.dialogs.mobileActions.inventory}
    </BarButton>
  );
}

/** Only in debug mode. */
function WizardButton({ className }: { className: string }) {
  const game = useStore(appStore, (state) => state.characterCreationConfig);
  const isOpen = useStore(appStore, (state) => state.wizardCommandSheetOpen);
  const isGameWaiting = useStore(gameUiStore, isGameAsking);
  // Comes after the hooks, since React needs them to run in the same order on each render. Before
  // a game there is no configuration, and undefined is passed on. An option such as
  // 'playmode:debug' makes the button appear.
  if (!isDebugModeGame(game?.initOptions)) return null;
  return (
    <BarButton
      className={className}
      isActive={isOpen}
      disabled={isGameWaiting}
      onClick={() => toggleCommandPanel('wizardCommandSheetOpen')}
    >
      {getLocaleStrings().app.dialogs.mobileActions.wizard}
    </BarButton>
  );
}

interface BarButtonProps extends ComponentProps<'button'> {
  /**
   * Taken out of the attributes before they are spread, so that it doesn't end up on the DOM
   * element.
   */
  isActive?: boolean;
}

/**
 * The order of the attributes matters. A caller can replace the type, which stands before the
 * spread, but not the class or the mouse handler, which stand after it. The caller's class is
 * joined to the common one. Preventing the default of the mouse press keeps the focus where it
 * was, and the click still comes.
 */
function BarButton({ isActive, className, ...attributes }: BarButtonProps) {
  return (
    <button
      type="button"
      {...attributes}
      className={`vrl-bar-button ${className} ${isActive ? 'is-active' : ''}`}
      // A button with the focus would take the keys that the player then presses for the game.
      onMouseDown={(event) => event.preventDefault()}
    />
  );
}

/**
 * Does nothing while there is no view. It closes no panel itself, unlike runMobileAction.
 */
function runQuickAction(id: string): void {
  gameUiStore.getState().engineController?.runQuickAction(id);
}
