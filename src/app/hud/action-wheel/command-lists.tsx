/*
 * Turns the commands of the running game into sections of buttons, which both the wheel and the
 * sheet show. The names are worked out from the runtime's version and from what the game has
 * reported, so they change with either. A click hands the name to runUiExtendedCommand.
 */
import { useMemo } from 'react';
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../../i18n/locale';
import { gameUiStore } from '../../../view/interface/game-ui-store';
import { appStore, getActiveRuntimeVersion } from '../../app-state';
import { runUiExtendedCommand } from '../../dialogs/character-sheet/character-sheet-request';
import { type ExtendedCommandLists, listExtendedCommands } from '../../extended-commands';

/** What the running game can be told by name. */
export function useExtendedCommands(): ExtendedCommandLists {
  const runtimeVersion = useStore(appStore, getActiveRuntimeVersion);
  const reported = useStore(gameUiStore, (state) => state.extendedCommands);
  // The lists are kept until the version or the reported commands change, so other renders don't
  // build them anew.
  return useMemo(() => listExtendedCommands(runtimeVersion, reported), [runtimeVersion, reported]);
}

/** All commands by their names, the common ones first. */
export function ExtendedCommandSections() {
  const { commonCommands, allCommands } = getLocaleStrings().app.dialogs.mobileActions;
  const { available, common } = useExtendedCommands();
  return (
    <>
      {common.length > 0 && <CommandSection title={commonCommands} names={common} />}
      <CommandSection title={allCommands} names={available} />
    </>
  );
}

/**
 * The names serve as keys, so they must be unique within a section. The same name may stand in
 * both sections, as each has its own parent.
 */
function CommandSection({ title, names }: { title: string; names: readonly string[] }) {
  return (
    <section className="vrl-mobile-actions-section">
      <div className="vrl-mobile-actions-subheader">{title}</div>
      <div className="vrl-mobile-actions-grid is-extended">
        {names.map((name) => (
          <button
            key={name}
            type="button"
            className="vrl-mobile-actions-button"
            onClick={() => runUiExtendedCommand(name)}
          >
            {name}
          </button>
        ))}
      </div>
    </section>
  );
}
