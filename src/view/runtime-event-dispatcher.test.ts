import { describe, expect, it } from 'vitest';
import { normalizeRuntimeExtendedCommands } from '../glyphs/extended-command-keys';
import type { RuntimeEvent } from '../runtime/protocol';
import { handleRuntimeEvent } from './runtime-event-dispatcher';
import type { WorldView } from './world-view';

/** A view whose parts only write down what is asked of them. Fields and answers stand in `known`. */
function createView(known: Record<string, Record<string, unknown>> = {}) {
  const calls: unknown[][] = [];
  const part = (partName: string, fields: Record<string, unknown> = {}) =>
    new Proxy(fields, {
      get: (_target, name) => {
        const value = fields[String(name)];
        if (value !== undefined && typeof value !== 'function') return value;
        return (...args: unknown[]) => {
          calls.push([`${partName}.${String(name)}`, ...args]);
          return typeof value === 'function' ? value(...args) : undefined;
        };
      },
    });
  const core = {
    disposed: false,
    playerPos: { x: 5, y: 5 },
    hasSeenPlayerPosition: true,
    isFpsMode: () => false,
    uiAdapter: part('ui'),
    ...known.core,
  };
  const inputState = part('inputState', { positionInputModeActive: false });
  const parts: Record<string, unknown> = { core, inputState };
  const view = new Proxy(parts, {
    get: (_target, name) => {
      parts[String(name)] ??= part(String(name), known[String(name)]);
      return parts[String(name)];
    },
  }) as unknown as WorldView;
  const dispatch = (event: object) => {
    calls.length = 0;
    handleRuntimeEvent(view, event as RuntimeEvent);
    return calls;
  };
  return { view, core, dispatch, names: (event: object) => dispatch(event).map(([name]) => name) };
}

it('hears nothing once the view is left', () => {
  const { core, dispatch } = createView({ core: { disposed: true } });
  expect(dispatch({ type: 'player_position', x: 1, y: 1 })).toEqual([]);
  expect(core.playerPos).toEqual({ x: 5, y: 5 });
});

describe('the position of the hero', () => {
  it('is no step when it is the first', () => {
    const { core, names } = createView({ core: { hasSeenPlayerPosition: false } });
    const calls = names({ type: 'player_position', x: 6, y: 5 });
    expect(calls).toContain('inventory.postponeStartupInventoryRefresh');
    expect(calls).not.toContain('cameras.followPlayerStep');
    expect(core.hasSeenPlayerPosition).toBe(true);
  });

  it('hides the own body in first person, unless something lies there', () => {
    const core = { isFpsMode: () => true };
    const lying = {
      getFpsPlayerTileBillboardBehaviorFromCache: (key: string) => (key === '7,5' ? {} : null),
    };
    const { dispatch } = createView({ core, terrainMemory: lying });
    const hiding = ['entityBillboards.removeMonsterBillboard', '6,5'];
    expect(dispatch({ type: 'player_position', x: 6, y: 5 })).toContainEqual(hiding);
    expect(dispatch({ type: 'player_position', x: 7, y: 5 }).flat()).not.toContain(hiding[0]);
  });
});

describe('windows of text', () => {
  const shown = (event: object, known?: Record<string, Record<string, unknown>>) => {
    const { view, dispatch } = createView({ gameOver: { gameOverState: { active: false } }, ...known });
    const calls = [...dispatch({ type: 'info_menu', title: '', lines: [], ...event })];
    return { calls, lastMessage: view.infoWindow.lastMessageInfoMenu };
  };

  it('are shown as the game wrote them, under a title of their own', () => {
    const { calls } = shown({ lines: ['a \r', ' b'], blocking: 1 });
    const title = 'NetHack Information';
    expect(calls).toEqual([['infoWindow.showInfoMenuDialog', title, ['a', ' b'], { blocking: true }]]);
  });

  it('are kept when they hold the last message, which is shown without its title', () => {
    const event = { title: 'NETHACK MESSAGE', lines: ['NetHack Message', 'You fall asleep.'] };
    const { calls, lastMessage } = shown(event);
    expect(calls[0][2]).toEqual(['You fall asleep.']);
    expect(lastMessage).toEqual(event);
    expect(shown({ ...event, source: 'doprev_message' }).lastMessage).toBeTypeOf('function');
  });

  it('are only recorded, and answered, when the player has declined them at the end', () => {
    const event = { title: 'Vanquished creatures', lines: ['a newt'], blocking: true };
    const record = ['gameOver.captureGameOverPostmortemReport', 'vanquished', event.title, event.lines];
    const sent: string[] = [];
    const connection = { session: { sendInput: (input: string) => sent.push(input) } };
    const gameOverState = { active: true };
    const asked = shown(event, {
      connection,
      gameOver: { gameOverState, pendingSuppressedGameOverReportKind: 'vanquished' },
    });
    expect(asked.calls).toEqual([record, ['gameOver.fulfillDeferredGameOverPromptReadyIfPossible']]);
    expect(sent).toEqual([' ']);
    const found = shown(event, { gameOver: { gameOverState, pendingSuppressedGameOverReportKind: null } });
    expect(found.calls.map(([name]) => name)).toEqual([record[0], 'infoWindow.showInfoMenuDialog']);
  });
});

describe('questions', () => {
  it('are held back at the end of the game while its dialogs wait', () => {
    const gameOver = { isGameOverUiRevealBlocked: () => true };
    const { names } = createView({ gameOver });
    const possessions = { type: 'question', text: 'Do you want your possessions identified?' };
    expect(names(possessions).at(-1)).toBe('gameOver.deferQuestion');
    expect(names({ type: 'question', text: 'Really quit?' }).at(-1)).toBe('question.showQuestion');
  });

  it('for a direction are shown unless a repeated command answers them', () => {
    const action = { kind: 'quick', value: 'open' };
    const repeatAction = { consumeRepeatDirectionCandidate: () => action };
    const { dispatch } = createView({ repeatAction });
    const event = { type: 'direction_question', text: 'In what direction?' };
    expect(dispatch(event)).toContainEqual(['repeatAction.armRepeatableAction', action]);
    expect(dispatch(event).at(-1)).toEqual(['directionQuestion.showDirectionQuestion', event.text]);
    const repeated = createView({ repeatAction: { tryAutoAnswerDirectionQuestionFromRepeat: () => true } });
    expect(repeated.names(event)).not.toContain('directionQuestion.showDirectionQuestion');
  });
});

it('names each extended command once', () => {
  const commands = [' Pray', '#', 'pray', '?', '', 'Loot'];
  expect(normalizeRuntimeExtendedCommands(commands)).toEqual(['pray', 'loot']);
});
