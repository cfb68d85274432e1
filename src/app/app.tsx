/*
 * Builds the whole interface of the page from one component inside an error boundary. That
 * component starts the watchers and effects that live as long as the page, then renders the
 * screens, the game's displays and the dialogs side by side. It passes them no props and renders
 * them without conditions, so what shows is decided within each of them. What they share is kept
 * in stores outside React, such as the app store and the game's own. The world view alone gets
 * something from here, the element that it draws into.
 */
import { useEffect, useRef } from 'react';
import {
  useActiveTilesetAtlas,
  useGamePrefetch,
  useLanguageSwitch,
  useStartScreensLatch,
  useTilesetRepair,
} from './app-effects';
import { leaveSavedGames } from './app-handlers';
import { BrokenPage } from './broken-page';
import { useClosingRules } from './closing-rules';
import { DebugLogsDialog } from './debug-logs/debug-logs-dialog';
import { answerCharacterSheetRequests } from './dialogs/character-sheet/character-sheet-request';
import { GlobalConfirmationDialog } from './dialogs/confirmation-dialog';
import { ControllerSupportPrompt } from './dialogs/controller-support-prompt';
import { DirectionBanner } from './dialogs/direction-banner';
import { useGameOverPresses } from './dialogs/game-over-prompt';
import { InfoDialog } from './dialogs/info-dialog';
import { DropCountDialog } from './dialogs/inventory/drop-count-dialog';
import { InventoryContextMenu } from './dialogs/inventory/inventory-context-menu';
import { InventoryDialog } from './dialogs/inventory/inventory-dialog';
import { NewGameDialog } from './dialogs/new-game-dialog';
import { useInterfaceDialog, useOverlayFocus } from './dialogs/overlay-focus';
import { PauseMenu } from './dialogs/pause-menu';
import { PositionPrompt } from './dialogs/position-prompt';
import { QuestionDialog } from './dialogs/question/question-dialog';
import { RuntimeStartErrorDialog } from './dialogs/runtime-start-error-dialog';
import { TextInputDialog } from './dialogs/text-input-dialog';
import { TextKeyboard } from './dialogs/text-keyboard';
import { TileContextMenu } from './dialogs/tile-context-menu';
import { UnwrittenFilesDialog } from './dialogs/unwritten-files-dialog';
import { useDocumentEffects } from './document-effects';
import { ErrorBoundary } from './error-boundary';
import { useAppEscapeKey } from './escape-key';
import { useGameWatch } from './game-watch';
import { useHeldKeys } from './held-keys';
import { CommandBars } from './hud/action-wheel/command-bars';
import { Crosshair } from './hud/crosshair';
import { FirstPersonHint } from './hud/first-person-hint';
import { FloatingMessages } from './hud/floating-messages';
import { GameLogPanel, TerminalLogGutter } from './hud/game-log';
import { LastLookHint } from './hud/last-look-hint';
import { LoadingOverlay } from './hud/loading-overlay';
import { StatsBar } from './hud/stats-bar';
import { useMenuController } from './menu-controller';
import { RunDetailDialog } from './records/top-scores/run-detail-dialog';
import { TopScoresDialog } from './records/top-scores/top-scores-dialog';
import { useRunArchive } from './records/use-run-archive';
import { OptionsDialog } from './settings/options-dialog/options-dialog';
import { keepSettingsStored } from './settings/stored-settings';
import { ChooseScreen } from './start-screens/choose-screen';
import { CreateScreen } from './start-screens/create-screen';
import { RandomScreen } from './start-screens/random-screen';
import { ResumeScreen } from './start-screens/resume-screen';
import { StartBackground } from './start-screens/start-background';
import { StartLogo } from './start-screens/start-logo';
import { returnFromReload } from './start-screens/start-steps';
import { VariantScreen } from './start-screens/variant-screen';
import { useLaunchReleaseCheck } from './updates/release-check';
import { UpdateDialog } from './updates/update-dialog';
import { useWorldView } from './use-world-view';
import './app.css';

/**
 * The boundary has to be a parent of the interface, since React's error boundaries catch errors
 * only from the components below them. An error thrown while the interface renders, its hooks
 * included, thus leads to the broken page with its reason instead of an empty one.
 */
export function App() {
  return (
    <ErrorBoundary fallback={(reason) => <BrokenPage reason={reason} />}>
      <Interface />
    </ErrorBoundary>
  );
}

/** Puts the interface together. A dialog covers those that stand before it. */
function Interface() {
  // Is null during the first render; React fills it in before the effects run, so the element may
  // be used only from there on.
  const canvasRoot = useRef<HTMLDivElement>(null);

  // The empty lists make these effects start once, after the first render, and not again with
  // later ones. React takes what such a function returns as its cleanup, so it must return nothing
  // or a function that ends its work.
  useEffect(keepSettingsStored, []);
  useEffect(answerCharacterSheetRequests, []);
  // The returned function ends the subscription to the game's store. Until then, a hero saved by
  // the game leads back to the first start screen, with the note that the game is saved.
  useEffect(leaveSavedGames, []);
  // Takes up what the start screens left behind before a reload for a new language, such as the
  // note that a game is saved.
  useEffect(returnFromReload, []);
  // These hooks are called without conditions and in a fixed order, as React requires. One that
  // has nothing to do at the moment must decide that inside itself, not by being skipped here.
  useStartScreensLatch();
  useTilesetRepair();
  useGamePrefetch();
  useActiveTilesetAtlas();
  // Can stay active during a game, because the switch is not due until the game's config is gone
  // from the store.
  useLanguageSwitch();
  useLaunchReleaseCheck();
  useGameOverPresses();
  useDocumentEffects();
  useClosingRules();
  useHeldKeys();
  useAppEscapeKey();
  useOverlayFocus();
  useInterfaceDialog();
  // Gets the ref and not the element, which doesn't exist yet when this line first runs.
  useWorldView(canvasRoot);
  useGameWatch();
  useRunArchive();
  useMenuController();

  // The order matters when adding something. Run details follow the top scores, and the text
  // keyboard follows the dialogs with fields to write in. The confirmation stands last because any
  // of the others may be open when it asks, as when a language could not be stored.
  return (
    <>
      <div ref={canvasRoot} className="vrl-canvas-root" />
      <TerminalLogGutter />
      <StartBackground />
      <StartLogo />
      <UpdateDialog />
      <VariantScreen />
      <ChooseScreen />
      <ResumeScreen />
      <TopScoresDialog />
      <RunDetailDialog />
      <RandomScreen />
      <CreateScreen />
      <DebugLogsDialog />
      <LoadingOverlay />
      <Crosshair />
      <FirstPersonHint />
      <LastLookHint />
      <GameLogPanel />
      <FloatingMessages />
      <StatsBar />
      <CommandBars />
      <QuestionDialog />
      <InventoryDialog />
      <InventoryContextMenu />
      <DropCountDialog />
      <InfoDialog />
      <DirectionBanner />
      <PositionPrompt />
      <TileContextMenu />
      <TextInputDialog />
      <PauseMenu />
      <OptionsDialog />
      <NewGameDialog />
      <UnwrittenFilesDialog />
      <RuntimeStartErrorDialog />
      <TextKeyboard />
      <ControllerSupportPrompt />
      <GlobalConfirmationDialog />
    </>
  );
}
