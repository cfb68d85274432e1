/*
 * Supplies the Spanish labels, explanations, sample values and choice names for the NetHack
 * options that can be set before a new game. It is a single constant tree: the accordion texts
 * describe the section, and options holds one entry per NetHack option. Every entry has a label
 * and a description, and some add a placeholder or a nested options table with the names of the
 * allowed choices. Nothing here sets an option or holds its value. The English tree is imported as
 * a type, so it checks the keys without being loaded.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/startup-init-options';

/**
 * Keys such as pile_limit, and choice keys such as u or b, are identifiers and stay untranslated.
 * Backticks inside the quoted texts are ordinary characters around literal NetHack syntax, so that
 * syntax must stay exact too, as must the English words in the paranoid_confirmation placeholder.
 * The descriptions state limits to preserve: with pile_limit at 5, a pile of 4 is listed and one
 * of 5 isn't, while 0 lists them always. Empty fields also differ in meaning: pickup_types then
 * takes all classes, but packorder and the pet names fall back to defaults.
 */
export const startupInitOptions: PartialTree<typeof english.startupInitOptions> = {
  accordion: {
    summary: 'Opciones de inicio (opcionales)',
    description: 'Elija las `OPTIONS` de NetHack con las que empieza la nueva partida.',
    resetToDefaults: 'Restablecer valores',
  },
  options: {
    playmode: {
      label: 'Modo de juego',
      description:
        'En el modo de exploración puede negarse a morir, pero la partida no entra en la tabla de récords. El modo asistente (`playmode:debug`) añade los comandos de depuración de NetHack.',
      options: {
        normal: 'Normal',
        explore: 'Exploración',
        debug: 'Asistente/Depuración',
      },
    },
    tutorial: {
      label: 'Nivel de tutorial',
      description: 'Empiezas en el nivel de tutorial. Desactívalo (`!tutorial`) para empezar en la mazmorra.',
    },
    number_pad: {
      label: 'Teclas de movimiento',
      description:
        'Muévete con los números del teclado numérico (`number_pad:1`) o con hjkl y yubn (`number_pad:0`).',
      options: {
        numeric: 'Teclado numérico',
        vi: 'Teclas vi',
      },
    },
    autopickup: {
      label: 'Recogida automática',
      description: 'Recoge al pasar los objetos de los tipos indicados más abajo.',
    },
    pickup_types: {
      label: 'Tipos de objetos que recoger',
      description:
        'Indique las clases de objetos con los símbolos de NetHack, por ejemplo `$"=/!?+`. Déjelo vacío para recogerlas todas.',
      placeholder: '$"=/!?+',
    },
    pickup_thrown: {
      label: 'Recoger lo lanzado',
      description: 'Recoge también los objetos que lanzó, sean de la clase que sean.',
    },
    pickup_burden: {
      label: 'Límite de carga al recoger',
      description: 'Pregunta antes de recoger un objeto que supere este nivel de carga.',
      options: {
        u: 'Sin carga (u)',
        b: 'Cargado (b)',
        s: 'Agobiado (s)',
        n: 'Forzado (n)',
        t: 'Extenuado (t)',
        l: 'Sobrecargado (l)',
      },
    },
    pile_limit: {
      label: 'Límite del montón',
      description:
        'Al pisar un montón, enumera sus objetos solo si hay menos de los indicados. Con 0 los enumera siempre.',
    },
    autoquiver: {
      label: 'Rellenar el carcaj',
      description: 'Al disparar con el carcaj vacío, lo llena con proyectiles adecuados.',
    },
    autoopen: {
      label: 'Abrir puertas al caminar',
      description: 'Abres las puertas cerradas con solo caminar hacia ellas.',
    },
    autodig: {
      label: 'Cavar al caminar',
      description: 'Cavas al caminar contra una pared si tienes en la mano una herramienta para ello.',
    },
    cmdassist: {
      label: 'Ayuda con los comandos',
      description: 'Explica los errores habituales, como una tecla de dirección equivocada.',
    },
    confirm: {
      label: 'Confirmar ataques',
      description: 'Pregunta antes de atacar a un monstruo pacífico.',
    },
    safe_pet: {
      label: 'Proteger mascotas',
      description: 'Nunca atacas a una mascota que puedas ver.',
    },
    help: {
      label: 'Ofrecer más información',
      description: 'Al consultar algo, ofrece lo demás que el juego sabe de ello.',
    },
    legacy: {
      label: 'Historia inicial',
      description: 'Cuenta la historia de su misión al empezar la partida.',
    },
    rest_on_space: {
      label: 'Descansar con ESPACIO',
      description: 'La tecla ESPACIO sirve para descansar un turno.',
    },
    pushweapon: {
      label: 'Conservar el arma anterior',
      description: 'Cuando empuñas un arma nueva, la anterior pasa a ser tu arma alternativa.',
    },
    extmenu: {
      label: 'Menú de comandos extendidos',
      description: 'Permite elegir los comandos extendidos en un menú en lugar de escribirlos.',
    },
    fixinv: {
      label: 'Letras fijas en el inventario',
      description: 'Cada objeto conserva su letra aunque otros salgan del inventario.',
    },
    implicit_uncursed: {
      label: 'Ocultar "uncursed"',
      description: 'Omite la palabra "uncursed" cuando se da por supuesta.',
    },
    mention_walls: {
      label: 'Mencionar paredes',
      description: 'Recibes un mensaje cuando chocas con una pared.',
    },
    sortloot: {
      label: 'Ordenar listas de botín',
      description: 'Elija qué listas de objetos se ordenan por nombre.',
      options: {
        f: 'Todas las listas',
        l: 'Solo el botín',
        n: 'Ninguna',
      },
    },
    sortpack: {
      label: 'Ordenar inventario',
      description: 'Agrupa por clases los objetos del inventario.',
    },
    msghistory: {
      label: 'Historial de mensajes',
      description: 'Ajusta cuántos mensajes pasados conserva NetHack.',
    },
    dogname: {
      label: 'Nombre del perro',
      description:
        'Ponle nombre al perro con el que empiezas. Déjalo vacío para usar el nombre predeterminado.',
      placeholder: 'Fido',
    },
    catname: {
      label: 'Nombre del gato',
      description:
        'Ponle nombre al gato con el que empiezas. Déjalo vacío para usar el nombre predeterminado.',
      placeholder: 'Morris',
    },
    horsename: {
      label: 'Nombre del caballo',
      description:
        'Ponle nombre al caballo con el que empiezas. Déjalo vacío para usar el nombre predeterminado.',
      placeholder: 'Plata',
    },
    pettype: {
      label: 'Mascota inicial',
      description: 'Elija la mascota con la que empieza. Algunos roles siempre traen la suya.',
      options: {
        default: 'Según el juego',
        cat: 'Gato',
        dog: 'Perro',
        horse: 'Caballo',
        none: 'Sin mascota',
      },
    },
    fruit: {
      label: 'Fruta favorita',
      description:
        'Escribe una fruta que quieras encontrar en la mazmorra. Déjalo vacío para usar la predeterminada.',
      placeholder: 'moho mucilaginoso',
    },
    packorder: {
      label: 'Orden del inventario',
      description:
        'Indique las clases de objetos, con los símbolos de NetHack, en el orden en que las muestra el inventario. Déjelo vacío para usar el orden predeterminado.',
      placeholder: '")[%?+/=!(*0_`',
    },
    paranoid_confirmation: {
      label: 'Confirmación adicional',
      description:
        'Indique, separadas por espacios, las acciones arriesgadas que piden una confirmación adicional.',
      placeholder: 'confirm quit attack pray',
    },
    hilite_pet: {
      label: 'Resaltar mascotas',
      description:
        'Marca las mascotas con un corazón, y con colores invertidos en el modo de pantalla Terminal (`hilite_pet`).',
    },
    hilite_pile: {
      label: 'Resaltar montones',
      description:
        'Muestra los montones de objetos con colores invertidos en el modo de pantalla Terminal (`hilite_pile`).',
    },
    use_inverse: {
      label: 'Resaltado inverso',
      description:
        'Muestra los monstruos que siente pero no ve con colores invertidos en el modo de pantalla Terminal (`use_inverse`).',
    },
    symset: {
      label: 'Conjunto de símbolos',
      description:
        'Conjunto de símbolos de NetHack para los glifos del mapa (`symset`). IBMgraphics y DECgraphics dibujan las paredes con caracteres de línea en los modos de pantalla ASCII y Terminal.',
      options: {
        default: 'Predeterminado (ASCII simple)',
        ibm: 'IBMgraphics',
        dec: 'DECgraphics',
      },
    },
    sparkle: {
      label: 'Destellos',
      description: 'Muestra un destello cuando una criatura resiste la magia.',
    },
    standout: {
      label: 'Destacar monstruos/More',
      description: 'Muestra en negrita los monstruos y el aviso --More--.',
    },
    tombstone: {
      label: 'Lápida',
      description: 'Muestra una lápida al morir.',
    },
    verbose: {
      label: 'Mensajes detallados',
      description: 'Describe con más palabras lo que ocurre.',
    },
  },
};
