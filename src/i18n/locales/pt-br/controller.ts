/*
 * Holds the Portuguese text for game controller support: binding slots, action names with
 * explanations, button hints, and names for the physical inputs. Fixed names for buttons and axes
 * are keyed by number, while small functions build text for numbers, counts and button captions.
 * Many action descriptions cover two situations at once, because the same input acts differently
 * in play and inside a window, or in first person. The object only words these behaviours; the
 * bindings themselves are not defined here.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/controller';

/**
 * The four dpad labels under actions are repeated as buttonLabels 12 to 15, and the stick labels
 * under actions are repeated under directions, so a new wording must be applied to both copies.
 * The left stick texts refer to "Confirmar", which is how the label of the confirm action begins.
 * In axisLabels an entry names a whole axis, whereas directions names one side of it.
 */
export const controller: PartialTree<typeof english.controller> = {
  unbound: 'Sem atribuição',
  // Shows the raw index with nothing added: 4 gives "Eixo 4". Since axisLabels names 0 to 3, 4 is
  // the first axis without a name of its own.
  axisFallback: (axis) => `Eixo ${axis}`,
  // Also uses the raw index, so 17, the first number after the named buttons 0 to 16, gives "Botão
  // 17".
  buttonFallback: (button) => `Botão ${button}`,
  // Takes a zero-based index and adds one for display, so 0 gives "Slot 1". Passing a number that
  // already counts from one would show it one too high.
  slotLabel: (index) => `Slot ${index + 1}`,
  listening: 'Aguardando comando...',
  clear: 'Limpar',
  // Noun and participle both change in the plural, so whole sentences are chosen: 1 gives "1
  // controle detectado." and 2 gives "2 controles detectados." Zero would take the plural branch
  // and read "0 controles detectados."; noControllerDetected holds the dedicated wording for that
  // case.
  controllerDetected: (count) =>
    count === 1 ? `${count} controle detectado.` : `${count} controles detectados.`,
  noControllerDetected: 'Nenhum controle detectado.',
  groups: {
    movement: 'Movimento',
    lookAndCamera: 'Visão e câmera',
    actions: 'Ações',
    dialogs: 'Janelas',
    system: 'Sistema',
  },
  actions: {
    dpad_up: {
      label: 'Direcional para cima',
      description: 'Dá um passo para cima. Nas janelas, sobe a seleção.',
    },
    dpad_down: {
      label: 'Direcional para baixo',
      description: 'Dá um passo para baixo. Nas janelas, desce a seleção.',
    },
    dpad_left: {
      label: 'Direcional para a esquerda',
      description: 'Dá um passo para a esquerda. Nas janelas, move a seleção para a esquerda.',
    },
    dpad_right: {
      label: 'Direcional para a direita',
      description: 'Dá um passo para a direita. Nas janelas, move a seleção para a direita.',
    },
    left_stick_up: {
      label: 'Analógico esquerdo para cima',
      description:
        'Mira o próximo passo para cima; Confirmar dá o passo. Em primeira pessoa, anda para a frente.',
    },
    left_stick_down: {
      label: 'Analógico esquerdo para baixo',
      description:
        'Mira o próximo passo para baixo; Confirmar dá o passo. Em primeira pessoa, anda para trás.',
    },
    left_stick_left: {
      label: 'Analógico esquerdo para a esquerda',
      description:
        'Mira o próximo passo para a esquerda; Confirmar dá o passo. Em primeira pessoa, anda para a esquerda.',
    },
    left_stick_right: {
      label: 'Analógico esquerdo para a direita',
      description:
        'Mira o próximo passo para a direita; Confirmar dá o passo. Em primeira pessoa, anda para a direita.',
    },
    right_stick_up: {
      label: 'Analógico direito para cima',
      description: 'Move a câmera para cima. Em primeira pessoa, olha para cima.',
    },
    right_stick_down: {
      label: 'Analógico direito para baixo',
      description: 'Move a câmera para baixo. Em primeira pessoa, olha para baixo.',
    },
    right_stick_left: {
      label: 'Analógico direito para a esquerda',
      description: 'Move a câmera para a esquerda. Em primeira pessoa, olha para a esquerda.',
    },
    right_stick_right: {
      label: 'Analógico direito para a direita',
      description: 'Move a câmera para a direita. Em primeira pessoa, olha para a direita.',
    },
    confirm: {
      label: 'Confirmar / Clique',
      description: 'Dá o passo mirado ou age no quadrado em que você está. Nas janelas, clica.',
    },
    search: {
      label: 'Procurar',
      description:
        'Procura por um turno nos quadrados ao seu redor. Nos diálogos, vai para o botão Confirmar.',
    },
    cancel_or_context: {
      label: 'Cancelar / Contexto',
      description: 'Abre as ações do quadrado mirado. Nas janelas, volta.',
    },
    action_menu: {
      label: 'Menu de ações',
      description: 'Abre ou fecha o menu radial de ações.',
    },
    run_modifier: {
      label: 'Correr (segurar)',
      description: 'Segure para correr ao andar e para mover a câmera mais rápido.',
    },
    zoom_in: {
      label: 'Zoom (segurar)',
      description: 'Segure, use o analógico esquerdo para o zoom e o direito para girar a câmera.',
    },
    recenter_camera: {
      label: 'Centralizar câmera',
      description: 'Centraliza a câmera no seu personagem.',
    },
    toggle_large_minimap: {
      label: 'Alternar minimapa grande',
      description: 'Alterna entre o minimapa pequeno e o grande.',
    },
    pause_menu: {
      label: 'Menu de pausa',
      description: 'Abre o menu de pausa. Nas janelas, volta.',
    },
    open_inventory: {
      label: 'Inventário',
      description: 'Abre ou fecha o inventário.',
    },
    open_character: {
      label: 'Ficha do personagem',
      description: 'Abre a ficha do personagem.',
    },
  },
  hints: {
    choose: 'Escolher',
    mark: 'Marcar',
    amount: 'Quantidade',
    turnPage: 'Mudar de página',
    goOn: 'Continuar',
    // The quotation marks are part of this text, so the caption must come without them and already
    // translated: Confirmar gives Ir para "Confirmar".
    goTo: (button) => `Ir para "${button}"`,
  },
  buttonLabels: {
    0: 'A',
    1: 'B',
    2: 'X',
    3: 'Y',
    4: 'Botão superior esquerdo',
    5: 'Botão superior direito',
    6: 'Gatilho esquerdo',
    7: 'Gatilho direito',
    8: 'Voltar / Exibir',
    9: 'Iniciar / Menu',
    10: 'Clique do analógico esquerdo',
    11: 'Clique do analógico direito',
    12: 'Direcional para cima',
    13: 'Direcional para baixo',
    14: 'Direcional para a esquerda',
    15: 'Direcional para a direita',
    16: 'Botão central',
  },
  axisLabels: {
    0: 'Analógico esquerdo X',
    1: 'Analógico esquerdo Y',
    2: 'Analógico direito X',
    3: 'Analógico direito Y',
  },
  directions: {
    leftStickLeft: 'Analógico esquerdo para a esquerda',
    leftStickRight: 'Analógico esquerdo para a direita',
    leftStickUp: 'Analógico esquerdo para cima',
    leftStickDown: 'Analógico esquerdo para baixo',
    rightStickLeft: 'Analógico direito para a esquerda',
    rightStickRight: 'Analógico direito para a direita',
    rightStickUp: 'Analógico direito para cima',
    rightStickDown: 'Analógico direito para baixo',
  },
};
