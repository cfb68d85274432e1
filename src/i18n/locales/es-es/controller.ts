/*
 * Supplies the Spanish texts for setting up and using a game controller, from the names of its
 * buttons and axes to the actions they can be bound to. Fixed names are looked up by number or
 * key, and small functions build the texts that depend on an index, a count or a button name.
 * Action descriptions often cover several situations in one string, because the same input behaves
 * differently in the overhead view, in first person and in dialogs.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/controller';

/**
 * The names of physical controls are repeated across groups. The eight entries of directions have
 * the same text as the stick labels in actions, and buttonLabels 12 to 15 match the four dpad
 * labels, so a new term must be applied in each place. The numbers in buttonLabels follow the
 * standard gamepad layout of the browser, where 0 to 3 are the face buttons and 12 to 15 the
 * direction pad; reordering the texts would name the wrong button.
 */
export const controller: PartialTree<typeof english.controller> = {
  unbound: 'Sin asignar',
  // Prints the raw axis index, so 4 gives "Eje 4". The named axes in axisLabels cover 0 to 3.
  axisFallback: (axis) => `Eje ${axis}`,
  // Uses the raw button index as well, without adding one: 17, the first number after those in
  // buttonLabels, gives "Botón 17".
  buttonFallback: (button) => `Botón ${button}`,
  // Takes a zero-based index and adds one for display, so 0 gives "Ranura 1" and 1 gives "Ranura
  // 2". A caller that has already added one would skip a number.
  slotLabel: (index) => `Ranura ${index + 1}`,
  listening: 'Esperando entrada...',
  clear: 'Borrar',
  // Spanish changes both the noun and the participle, so the whole sentence is chosen by count: 1
  // gives "1 controlador detectado." and 2 gives "2 controladores detectados." A count of 0 would
  // take the plural branch; noControllerDetected is the sentence meant for that case.
  controllerDetected: (count) =>
    count === 1 ? `${count} controlador detectado.` : `${count} controladores detectados.`,
  noControllerDetected: 'No se ha detectado ningún controlador.',
  groups: {
    movement: 'Movimiento',
    lookAndCamera: 'Vista y cámara',
    actions: 'Acciones',
    dialogs: 'Diálogos',
    system: 'Sistema',
  },
  actions: {
    dpad_up: {
      label: 'Pad direccional arriba',
      description: 'Da un paso hacia arriba. En los diálogos, sube la selección.',
    },
    dpad_down: {
      label: 'Pad direccional abajo',
      description: 'Da un paso hacia abajo. En los diálogos, baja la selección.',
    },
    dpad_left: {
      label: 'Pad direccional izquierda',
      description: 'Da un paso a la izquierda. En los diálogos, mueve la selección a la izquierda.',
    },
    dpad_right: {
      label: 'Pad direccional derecha',
      description: 'Da un paso a la derecha. En los diálogos, mueve la selección a la derecha.',
    },
    left_stick_up: {
      label: 'Palo izquierdo arriba',
      description:
        'El joystick apunta el siguiente paso hacia arriba; Confirmar lo da. En primera persona, camina hacia delante.',
    },
    left_stick_down: {
      label: 'Palo izquierdo abajo',
      description:
        'El joystick apunta el siguiente paso hacia abajo; Confirmar lo da. En primera persona, camina hacia atrás.',
    },
    left_stick_left: {
      label: 'Palanca izquierda a la izquierda',
      description:
        'El joystick apunta el siguiente paso a la izquierda; Confirmar lo da. En primera persona, da un paso a la izquierda.',
    },
    left_stick_right: {
      label: 'Palo izquierdo a la derecha',
      description:
        'El joystick apunta el siguiente paso a la derecha; Confirmar lo da. En primera persona, da un paso a la derecha.',
    },
    right_stick_up: {
      label: 'Palo derecho arriba',
      description: 'Desplaza la cámara hacia arriba. En primera persona, mira hacia arriba.',
    },
    right_stick_down: {
      label: 'Palo derecho abajo',
      description: 'Desplaza la cámara hacia abajo. En primera persona, mira hacia abajo.',
    },
    right_stick_left: {
      label: 'Stick derecho a la izquierda',
      description: 'Desplaza la cámara a la izquierda. En primera persona, mira a la izquierda.',
    },
    right_stick_right: {
      label: 'Palo derecho a la derecha',
      description: 'Desplaza la cámara a la derecha. En primera persona, mira a la derecha.',
    },
    confirm: {
      label: 'Confirmar / Clic',
      description: 'Da el paso apuntado o actúa sobre la casilla que ocupa. En los diálogos, hace clic.',
    },
    search: {
      label: 'Buscar',
      description:
        'Busca durante un turno en las casillas de alrededor. En los diálogos, va al botón Confirmar.',
    },
    cancel_or_context: {
      label: 'Cancelar / Contexto',
      description: 'Abre las acciones de la casilla apuntada. En los diálogos, vuelve atrás.',
    },
    action_menu: {
      label: 'Menú de acción',
      description: 'Abre o cierra la rueda de acciones.',
    },
    run_modifier: {
      label: 'Correr (mantener)',
      description: 'Manténgalo presionado para correr al moverse y desplazar más rápido la cámara.',
    },
    zoom_in: {
      label: 'Zoom (mantener)',
      description:
        'Mantenlo pulsado: con el joystick izquierdo haces zoom y con el joystick derecho giras la cámara.',
    },
    recenter_camera: {
      label: 'Centrar cámara',
      description: 'Centra la cámara en su personaje.',
    },
    toggle_large_minimap: {
      label: 'Alternar minimapa grande',
      description: 'Cambia entre el minimapa pequeño y el grande.',
    },
    pause_menu: {
      label: 'Menú de pausa',
      description: 'Abre el menú de pausa. En los diálogos, vuelve atrás.',
    },
    open_inventory: {
      label: 'Inventario',
      description: 'Abre o cierra el inventario.',
    },
    open_character: {
      label: 'Hoja de personaje',
      description: 'Abre la hoja de personaje.',
    },
  },
  hints: {
    choose: 'Elegir',
    mark: 'Marcar',
    amount: 'Cantidad',
    turnPage: 'Pasar página',
    goOn: 'Continuar',
    // The quotation marks belong to the text, so the button name is passed bare: "Confirmar" gives
    // Ir a "Confirmar". The name is inserted as it is and must already be in Spanish.
    goTo: (button) => `Ir a "${button}"`,
  },
  buttonLabels: {
    0: 'A',
    1: 'B',
    2: 'X',
    3: 'Y',
    4: 'Botón superior izquierdo',
    5: 'Botón superior derecho',
    6: 'Gatillo izquierdo',
    7: 'Gatillo derecho',
    8: 'Atrás / Ver',
    9: 'Inicio / Menú',
    10: 'Clic del joystick izquierdo',
    11: 'Clic del joystick derecho',
    12: 'Pad direccional arriba',
    13: 'Pad direccional abajo',
    14: 'Pad direccional izquierda',
    15: 'Pad direccional derecha',
    16: 'Botón central',
  },
  axisLabels: {
    0: 'Palanca izquierda X',
    1: 'Joystick izquierdo Y',
    2: 'Palo derecho X',
    3: 'Stick derecho Y',
  },
  directions: {
    leftStickLeft: 'Palanca izquierda a la izquierda',
    leftStickRight: 'Palo izquierdo a la derecha',
    leftStickUp: 'Palo izquierdo arriba',
    leftStickDown: 'Palo izquierdo abajo',
    rightStickLeft: 'Stick derecho a la izquierda',
    rightStickRight: 'Palo derecho a la derecha',
    rightStickUp: 'Palo derecho arriba',
    rightStickDown: 'Palo derecho abajo',
  },
};
