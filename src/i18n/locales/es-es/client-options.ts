/*
 * Holds the Spanish texts of the options screen in two trees: config for the settings and their
 * headings, and tabs for the pages that group them. Within config, headings and preview captions
 * are bare strings, while a setting is an object with a label and a description. Settings with a
 * fixed list of choices add an options map from the stored-style key, such as veryLow, to the text
 * displayed for it. Code that walks config therefore has to tell strings from objects before it
 * reads a label. The English import is for types only and adds nothing at run time.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/client-options';

/**
 * Some descriptions quote other texts here, and nothing links them, so a renamed label must be
 * changed by hand wherever it is quoted. "Reducir el movimiento del inventario" is quoted by
 * inventoryTileOnlyMotion, which works with that setting off, and by inventoryFixedTileSize, which
 * applies with it on. tilesetPath quotes the choice "Azulejos" from tilesetMode, and
 * asciiColorMode explains its own choices by name. The phrase "más abajo" in
 * overrideNh5DarkCorridorWallTiles relies on the wall tile and color settings being displayed
 * after it. The description with an apostrophe uses double quotes so that the apostrophe does not
 * end the string.
 */
export const clientOptions: PartialTree<typeof english.clientOptions> = {
  config: {
    groupControls: 'Controles',
    groupInterface: 'Interfaz',
    groupSound: 'Sonido',
    groupMobileControls: 'Controles móviles',
    groupCombat: 'Combate',
    groupCompatibility: 'Compatibilidad',
    sectionControlsController: 'Controlador',
    sectionControlsLook: 'Vista',
    sectionControlsMovement: 'Movimiento',
    sectionDisplayCamera: 'Cámara',
    sectionDisplayGraphics: 'Gráficos',
    sectionDisplayInterface: 'Interfaz',
    sectionDisplayMessages: 'Mensajes',
    sectionMobileSafeZone: 'Zona segura',
    sectionDisplayMinimap: 'Minimapa',
    sectionDisplayInventory: 'Inventario',
    sectionCombatBlood: 'Efectos de sangre',
    manualMobileBottomSafeZonePreview: 'Zona segura inferior',
    manualMobileRightSafeZonePreview: 'Zona segura derecha',
    controllerEnabled: {
      label: 'Activar controlador',
      description: 'Permite jugar y manejar los diálogos con un controlador.',
    },
    invertLookYAxis: {
      label: 'Invertir vista vertical',
      description: 'Invierte arriba y abajo al mirar con el ratón o con el dedo.',
    },
    fpsLookSensitivityX: {
      label: 'Sensibilidad horizontal de la vista',
      description: 'Ajusta la velocidad con la que la vista en primera persona gira a los lados.',
    },
    fpsLookSensitivityY: {
      label: 'Sensibilidad vertical de la vista',
      description: 'Ajusta la velocidad con la que la vista en primera persona sube y baja.',
    },
    snapCameraYawToNearest45: {
      label: 'Ajustar cámara a 45 grados',
      description: 'Al soltar la cámara aérea, la gira hasta los 45 grados más próximos.',
    },
    cameraRelativeMovement: {
      label: 'Movimiento según la cámara',
      description:
        'Las teclas de movimiento y los deslizamientos giran con la cámara aérea: arriba siempre es hacia el fondo.',
    },
    fpsWasdKeyboardMovementEnabled: {
      label: 'Movimiento con WASD',
      description:
        'Muévete con W, A, S y D en el modo en primera persona. Desactívalo para usar esas teclas como comandos de NetHack.',
    },
    controllerFpsMoveRepeatMs: {
      label: 'Repetición del joystick izquierdo en primera persona',
      description:
        'Ajusta el tiempo entre pasos al mantener inclinado el joystick izquierdo en el modo en primera persona.',
    },
    fpsMode: {
      label: 'Modo en primera persona',
      description: 'Muestra la mazmorra a través de los ojos de su personaje.',
    },
    fpsFlattenEntityBillboards: {
      label: 'Aplanar elementos bajo las criaturas',
      description:
        'Vistos desde arriba, escaleras, fuentes y altares quedan planos bajo las criaturas. En primera persona, objetos y criaturas se inclinan hacia la vista en vez de mantenerse de pie. Las fichas de Vulture siempre quedan de pie.',
    },
    fpsHeldWeaponVisible: {
      label: 'Mostrar arma FPS',
      description: 'Muestra el arma que empuña en el modo en primera persona.',
    },
    showItemsUnderPlayerInOverheadTilesMode: {
      label: 'Mostrar objetos bajo el jugador',
      description: 'Muestra lo que hay bajo su personaje en la vista aérea.',
    },
    fpsFov: {
      label: 'Campo de visión',
      description: 'Ajusta cuánto abarca la vista en primera persona.',
    },
    tilesetPath: {
      label: 'Conjunto de mosaicos',
      description: 'Elija los gráficos del modo de pantalla Azulejos.',
    },
    lightingEnabled: {
      label: 'Iluminación dinámica',
      description: 'Ilumina la mazmorra alrededor de su personaje y oscurece el resto.',
    },
    blockAmbientOcclusion: {
      label: 'Oclusión ambiental',
      description: 'Dibuja sombras suaves donde las paredes tocan el suelo.',
    },
    brightness: {
      label: 'Brillo',
      description: 'Aclara u oscurece la mazmorra.',
    },
    contrast: {
      label: 'Contraste',
      description: 'Ajusta la diferencia entre las luces y las sombras.',
    },
    gamma: {
      label: 'Corrección gamma',
      description: 'Aclara u oscurece los tonos medios sin tocar el blanco ni el negro.',
    },
    uiFontScale: {
      label: 'Tamaño del texto de la interfaz',
      description: 'Cambia el tamaño del texto de menús, diálogos y paneles.',
    },
    animatedMovement: {
      label: 'Movimiento animado',
      description: 'Las criaturas se deslizan de casilla en casilla.',
    },
    disableAnimatedTransitions: {
      label: 'Desactivar transiciones animadas',
      description: 'Abre y cierra los diálogos al instante, sin fundidos.',
    },
    uiTileBackgroundRemoval: {
      label: 'Quitar fondo de los iconos',
      description: 'Recorta el fondo de los iconos en los menús y el inventario.',
    },
    desktopMessageLogWindowScale: {
      label: 'Tamaño del registro de mensajes',
      description: 'Cambia el tamaño de la ventana del registro de mensajes en el escritorio.',
    },
    liveMessageLog: {
      label: 'Registro de mensajes en vivo',
      description: 'Muestra los mensajes del juego en un registro que se desplaza.',
    },
    showPersistentMobileMessageLog: {
      label: 'Mantener visible el registro de mensajes',
      description:
        'Deja a la vista los mensajes más recientes durante la partida. El botón Registro abre el registro completo.',
    },
    rumbleEnabled: {
      label: 'Vibración',
      description: 'Vibra un instante al causar o recibir daño.',
    },
    manualMobileBottomSafeZoneEnabled: {
      label: 'Zona segura manual',
      description:
        'Permite fijar el espacio libre en los bordes de la pantalla en lugar de usar el que indica el dispositivo.',
    },
    manualMobileBottomSafeZoneVerticalPx: {
      label: 'Zona segura inferior (vertical)',
      description: 'Espacio que queda libre abajo con la pantalla en vertical.',
    },
    manualMobileBottomSafeZoneHorizontalPx: {
      label: 'Zona segura inferior (horizontal)',
      description: 'Espacio que queda libre abajo con la pantalla en horizontal.',
    },
    manualMobileRightSafeZoneHorizontalPx: {
      label: 'Zona segura derecha (horizontal)',
      description: 'Espacio que queda libre a la derecha con la pantalla en horizontal.',
    },
    liveMessageDisplayTimeMs: {
      label: 'Duración de los mensajes',
      description: 'Ajusta cuánto tiempo se ve por completo un mensaje flotante.',
    },
    liveMessageFadeOutTimeMs: {
      label: 'Desvanecimiento de los mensajes',
      description: 'Ajusta cuánto tarda en desvanecerse un mensaje flotante.',
    },
    liveMessageLogFontScale: {
      label: 'Tamaño de los mensajes flotantes',
      description: 'Cambia el tamaño del texto de los mensajes flotantes y del registro de mensajes.',
    },
    minimap: {
      label: 'Minimapa',
      description: 'Muestra un pequeño mapa de todo el nivel.',
    },
    minimapScale: {
      label: 'Tamaño del minimapa',
      description: 'Cambia el tamaño del minimapa.',
    },
    reduceInventoryMotion: {
      label: 'Reducir el movimiento del inventario',
      description: 'Mantiene quieto el inventario en lugar de ampliar las filas cercanas al puntero.',
    },
    inventoryTileOnlyMotion: {
      label: 'Ampliar solo los iconos',
      description:
        'Amplía los iconos cercanos al puntero, pero no sus filas. Solo funciona con Reducir el movimiento del inventario desactivado.',
    },
    soundEnabled: {
      label: 'Activar sonido',
      description: 'Reproduce efectos de sonido. Sin ellos, un dispositivo lento puede ir más fluido.',
    },
    invertTouchPanningDirection: {
      label: 'Invertir desplazamiento táctil',
      description: 'Invierte la dirección en la que se mueve la cámara al arrastrar.',
    },
    damageNumbers: {
      label: 'Números de daño',
      description: 'Muestra el daño y la curación con números flotantes.',
    },
    displayStatChangesAbovePlayer: {
      label: 'Cambios de atributos',
      description: 'Muestra los cambios de atributos sobre su personaje.',
    },
    displayXpGainsAbovePlayer: {
      label: 'Experiencia ganada',
      description: 'Muestra la XP ganada sobre su personaje.',
    },
    tileShakeOnHit: {
      label: 'Sacudida del azulejo',
      description: 'Sacude las fichas que reciben un golpe.',
    },
    blood: {
      label: 'Sangre',
      description: 'Muestra sangre cuando una criatura recibe un golpe.',
    },
    bloodMist: {
      label: 'Niebla de sangre',
      description: 'Cada golpe salpica el aire con gotas de sangre.',
    },
    bloodGround: {
      label: 'Salpicaduras de sangre',
      description: 'Deja manchas de sangre en el suelo.',
    },
    bloodStrength: {
      label: 'Intensidad de la sangre',
      description: 'Ajusta lo densa y lo roja que es la sangre.',
    },
    bloodColorLightHex: {
      label: 'Color de sangre claro',
      description: 'Elige el color de las manchas de sangre recientes.',
    },
    bloodColorDarkHex: {
      label: 'Color de sangre oscuro',
      description: 'Elige el color de las manchas de sangre más densas.',
    },
    bloodMistColorHex: {
      label: 'Color de la niebla de sangre',
      description: 'Elige el color de la sangre en el aire.',
    },
    monsterShatter: {
      label: 'Romper monstruos',
      description: 'Los monstruos derrotados saltan en pedazos.',
    },
    monsterShatterBloodBorders: {
      label: 'Bordes sangrientos',
      description: 'Tiñe de rojo sangre los bordes de los pedazos.',
    },
    darkCorridorWalls367: {
      label: 'Paredes oscuras en juegos antiguos',
      description: "Dibuja las paredes de los pasillos oscuros, que NetHack 3.6.7 y Slash'EM omiten.",
    },
    overrideNh5DarkCorridorWallTiles: {
      label: 'Paredes oscuras propias en NetHack 5.0',
      description:
        'Aplica también a los pasillos oscuros de NetHack 5.0 el azulejo o el color elegidos más abajo.',
    },
    darkCorridorWallTileOverrideEnabled: {
      label: 'Azulejo propio para paredes oscuras',
      description: 'Dibuja las paredes de los pasillos oscuros con el azulejo que elija.',
    },
    darkCorridorWallSolidColorOverrideEnabled: {
      label: 'Color propio para paredes oscuras',
      description: 'Dibuja las paredes de los pasillos oscuros de un color sólido.',
    },
    locale: {
      label: 'Idioma',
      description: 'Elija el idioma de la interfaz. La página se recarga para mostrarlo.',
      options: {
        en: 'Inglés',
      },
    },
    tilesetMode: {
      label: 'Modo de pantalla',
      description: 'Dibuja la mazmorra con texto en 3D, con azulejos gráficos o como un terminal clásico.',
      options: {
        ascii: 'ASCII',
        tiles: 'Azulejos',
        terminal: 'Terminal',
      },
    },
    asciiColorMode: {
      label: 'Colores ASCII',
      description:
        'Esquema de colores de los símbolos ASCII. Clásico usa los colores propios de NetHack sobre un fondo oscuro y resalta las mascotas con los colores invertidos; Terminal usa los mismos colores sobre negro; Vorlith mantiene la paleta propia de la aplicación.',
      options: {
        vorlith: 'Vorlith',
        classic: 'Clásico',
        terminal: 'Terminal',
      },
    },
    antialiasing: {
      label: 'Antialiasing',
      description: 'Suaviza los bordes de la imagen en 3D. FXAA exige menos que TAA.',
      options: {
        taa: 'TAA',
        fxaa: 'FXAA',
      },
    },
    desktopTouchInterfaceMode: {
      label: 'Interfaz táctil en el escritorio',
      description: 'Muestra los controles táctiles en el escritorio, en disposición vertical u horizontal.',
      options: {
        off: 'Desactivada',
        portrait: 'Vertical',
        landscape: 'Horizontal',
      },
    },
    minimapColorMode: {
      label: 'Colores del minimapa',
      description: 'Dibuja el minimapa con los colores de Vorlith o con los del terminal de NetHack.',
      options: {
        vorlith: 'Vorlith',
        terminal: 'Terminal',
      },
    },
    inventoryFixedTileSize: {
      label: 'Tamaño fijo de los iconos',
      description:
        'Ajusta el tamaño de los iconos del inventario mientras Reducir el movimiento del inventario está activado.',
      options: {
        none: 'Sin iconos',
        small: 'Pequeño',
        medium: 'Mediano',
        large: 'Grande',
      },
    },
    bloodDetail: {
      label: 'Detalle de la sangre',
      description: 'Elige el detalle de las manchas de sangre. Cuanto más bajo, más fluido te irá el juego.',
      options: {
        veryLow: 'Muy bajo',
        low: 'Bajo',
        medium: 'Medio',
        high: 'Alto',
      },
    },
  },
  tabs: {
    display: {
      label: 'Pantalla',
      description: 'Configuración de la interfaz y de la pantalla.',
    },
    mobile: {
      label: 'Móvil',
      description: 'Configuración de la interfaz y del juego en dispositivos móviles.',
    },
    controls: {
      label: 'Controles',
      description: 'Botones del controlador, modo FPS y movimiento de la vista.',
    },
    sound: {
      label: 'Sonido',
      description: 'Salida de audio y opciones de sonido que influyen en el rendimiento.',
    },
    combat: {
      label: 'Combate',
      description: 'Efectos de los golpes y respuesta visual.',
    },
    compatibility: {
      label: 'Compatibilidad',
      description: 'Compatibilidad con las versiones de NetHack y ajustes de su comportamiento.',
    },
    updates: {
      label: 'Actualizaciones',
      description: 'Búsqueda de actualizaciones del juego y cambios pendientes.',
    },
  },
};
