/*
 * Supplies the Spanish wording for the mobile action menu: section headings, common actions, and a
 * name with a description for NetHack's debugging commands. It is one constant tree of strings
 * with no functions, so nothing is computed or inserted. Its shape is checked against the English
 * tree through a type-only import, which leaves no trace at run time.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/mobile-actions-dialog';

/**
 * The keys of wizardCommandDetails, such as levelchange or wizwish, are NetHack's own command
 * names and must not be translated or respelled, because they tie an entry to its command. The
 * name beside each one is display text and can't stand in for the command.
 * wizardCommandFallbackDescription mentions no particular command, so it reads correctly for any
 * debugging command. Keep the warning in panic that the command ends the game, since the player
 * has no other hint of that in this entry.
 */
export const mobileActionsDialog: PartialTree<typeof english.mobileActionsDialog> = {
  extendedCommands: 'Comandos extendidos',
  commonCommands: 'Comandos habituales',
  allCommands: 'Todos los comandos',
  actions: 'Acciones',
  menu: 'Menú',
  close: 'Cerrar',
  wizardCommands: 'Comandos del asistente',
  wizard: 'Mago',
  wizardCommandFallbackDescription: 'Ejecuta este comando de depuración, exclusivo del modo wizard.',
  repeat: 'Repetir',
  character: 'Personaje',
  inventory: 'Inventario',
  log: 'Registro',
  pickUp: 'Recoger',
  search: 'Buscar',
  closeMessageLog: 'Cerrar el registro de mensajes',
  wizardCommandDetails: {
    levelchange: {
      name: 'Cambiar de nivel',
      description: 'Fija el nivel de experiencia del héroe.',
    },
    lightsources: {
      name: 'Fuentes de luz',
      description: 'Muestra las fuentes de luz móviles.',
    },
    migratemons: {
      name: 'Monstruos en tránsito',
      description: 'Muestra los monstruos que cambian de nivel.',
    },
    panic: {
      name: 'Prueba de pánico',
      description: 'Prueba la respuesta a un error grave y termina esta partida.',
    },
    polyself: {
      name: 'Polimorfarse',
      description: 'Cambia la forma actual del héroe.',
    },
    seenv: {
      name: 'Vectores vistos',
      description: 'Muestra el mapa de depuración de los vectores vistos.',
    },
    stats: {
      name: 'Estadísticas de memoria',
      description: 'Muestra el uso de memoria del tiempo de ejecución.',
    },
    timeout: {
      name: 'Cola de temporizadores',
      description: 'Muestra los efectos temporales y las capacidades intrínsecas.',
    },
    vanquished: {
      name: 'Monstruos vencidos',
      description: 'Muestra cuántos monstruos han muerto.',
    },
    vision: {
      name: 'Matriz de visión',
      description: 'Muestra la matriz de visión actual.',
    },
    wizbury: {
      name: 'Enterrar objetos cercanos',
      description: 'Entierra los objetos del suelo en un área de 3x3.',
    },
    wizdetect: {
      name: 'Detectar lo oculto',
      description: 'Revela lo que hay oculto cerca del héroe.',
    },
    wizgenesis: {
      name: 'Crear monstruo',
      description: 'Crea un monstruo por su nombre o su clase.',
    },
    wizidentify: {
      name: 'Identificar inventario',
      description: 'Identifica todos los objetos del inventario.',
    },
    wizintrinsic: {
      name: 'Ajustar intrínsecas',
      description: 'Ajusta las capacidades intrínsecas temporales que se elijan.',
    },
    wizlevelport: {
      name: 'Teletransporte de nivel',
      description: 'Teletransporta a otro nivel o a otra rama.',
    },
    wizmakemap: {
      name: 'Recrear nivel',
      description: 'Vuelve a generar el nivel actual.',
    },
    wizmap: {
      name: 'Cartografiar nivel',
      description: 'Revela el mapa del nivel y sus trampas.',
    },
    wizrumorcheck: {
      name: 'Comprobar rumores',
      description: 'Comprueba los archivos de rumores verdaderos y falsos.',
    },
    wizsmell: {
      name: 'Olfatear monstruo',
      description: 'Olfatea el monstruo que se elija.',
    },
    wizwhere: {
      name: 'Niveles especiales',
      description: 'Muestra dónde están los niveles especiales.',
    },
    wizwish: {
      name: 'Deseo',
      description: 'Crea un objeto, una trampa o un terreno.',
    },
    wmode: {
      name: 'Modos de pared',
      description: 'Muestra los datos de depuración de los modos de pared.',
    },
  },
};
