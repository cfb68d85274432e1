/*
 * Supplies the French labels, descriptions, choices and sample values for the NetHack options a
 * player can set before a game starts. The `accordion` part words the surrounding panel, and
 * `options` has one entry per setting, keyed by its NetHack name. An entry has a label and a
 * description, and where needed its own `options` for a list of choices or a `placeholder` for a
 * text field. All of it is fixed text: nothing here sets a default or passes a value to the game.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/startup-init-options';

/**
 * Keys such as `pickup_burden` and choice keys such as `u` or `vi` are identifiers, so only their
 * values are translated. The burden labels repeat their key in parentheses, as in `Chargé (b)`,
 * and the two must agree. Text between backticks, such as `number_pad:1`, is NetHack's own syntax
 * and stays as it is; inside these quoted strings the backticks are ordinary characters. The
 * description of `pickup_types` escapes its apostrophe because its sample contains a double quote,
 * so either kind of quoting needs an escape. Symbol samples must be copied exactly, while pet
 * names and the fruit may be adapted to French.
 */
export const startupInitOptions: PartialTree<typeof english.startupInitOptions> = {
  accordion: {
    summary: 'Options de départ de NetHack (facultatif)',
    description: 'Choisissez les `OPTIONS` de NetHack avec lesquelles la partie commence.',
    resetToDefaults: 'Réinitialiser',
  },
  options: {
    playmode: {
      label: 'Mode de jeu',
      description:
        "Le mode exploration permet de refuser la mort, mais la partie n'entre pas dans les meilleurs scores. Le mode assistant (`playmode:debug`) ajoute les commandes de débogage de NetHack.",
      options: {
        normal: 'Mode normal',
        explore: 'Exploration',
        debug: 'Assistant/Debug',
      },
    },
    tutorial: {
      label: 'Tutoriel',
      description:
        'Commence par le niveau du tutoriel. Désactivez (`!tutorial`) pour entrer tout de suite dans le donjon.',
    },
    number_pad: {
      label: 'Touches de déplacement',
      description:
        'Choisissez entre les chiffres du pavé numérique (`number_pad:1`) et les lettres hjkl et yubn (`number_pad:0`).',
      options: {
        numeric: 'Pavé numérique',
        vi: 'Touches vi',
      },
    },
    autopickup: {
      label: 'Ramassage automatique',
      description: 'Ramasse les objets des types ci-dessous quand vous marchez dessus.',
    },
    pickup_types: {
      label: 'Types à ramasser',
      description:
        'Indique les types d\'objets à ramasser, en symboles NetHack, par exemple `$"=/!?+`. Laissez vide pour tout ramasser.',
      placeholder: '$"=/!?+',
    },
    pickup_thrown: {
      label: 'Ramasser les objets lancés',
      description: 'Ramasse aussi ce que vous avez lancé, quel que soit son type.',
    },
    pickup_burden: {
      label: 'Charge maximale au ramassage',
      description: 'Demande confirmation avant de ramasser un objet qui vous chargerait davantage.',
      options: {
        u: 'Sans charge (u)',
        b: 'Chargé (b)',
        s: 'Très chargé (s)',
        n: 'Surchargé (n)',
        t: 'Très surchargé (t)',
        l: 'Écrasé (l)',
      },
    },
    pile_limit: {
      label: 'Limite des piles',
      description:
        "Énumère les objets sous vos pieds seulement s'il y en a moins que ce nombre. Avec 0, la liste s'affiche toujours.",
    },
    autoquiver: {
      label: 'Remplir le carquois',
      description: 'Remplit un carquois vide avec des projectiles adaptés quand vous tirez.',
    },
    autoopen: {
      label: 'Ouvrir les portes en marchant',
      description: 'Ouvre une porte fermée quand vous avancez contre elle.',
    },
    autodig: {
      label: 'Creuser en marchant',
      description: 'Creuse quand vous avancez contre un mur avec un outil pour creuser en main.',
    },
    cmdassist: {
      label: 'Aide aux commandes',
      description: 'Explique les erreurs courantes, comme une mauvaise touche de direction.',
    },
    confirm: {
      label: 'Confirmer les attaques',
      description: "Demande confirmation avant d'attaquer un monstre pacifique.",
    },
    safe_pet: {
      label: 'Protéger les animaux',
      description: "Vous empêche d'attaquer un de vos animaux quand vous le voyez.",
    },
    help: {
      label: "Proposer plus d'informations",
      description: "Propose ce que le jeu sait d'autre sur ce que vous examinez.",
    },
    legacy: {
      label: 'Introduction legacy',
      description: "Raconte l'origine de votre quête au début de la partie.",
    },
    rest_on_space: {
      label: 'Se reposer avec la barre espace',
      description: 'Vous repose pendant un tour quand vous appuyez sur la barre espace.',
    },
    pushweapon: {
      label: "Garder l'arme précédente prête",
      description: "Fait de l'ancienne arme votre arme secondaire quand vous en prenez une nouvelle.",
    },
    extmenu: {
      label: 'Menu des commandes étendues',
      description: 'Affiche les commandes étendues dans un menu au lieu de vous les faire taper.',
    },
    fixinv: {
      label: "Lettres d'inventaire fixes",
      description: 'Garde la lettre de chaque objet quand les autres quittent votre sac.',
    },
    implicit_uncursed: {
      label: "Masquer 'non maudit'",
      description: "Omet le mot 'non maudit' quand il va de soi.",
    },
    mention_walls: {
      label: 'Signaler les murs',
      description: 'Affiche un message quand vous avancez contre un mur.',
    },
    sortloot: {
      label: 'Trier le butin',
      description: "Choisissez les listes d'objets à trier par nom.",
      options: {
        f: 'Toutes les listes',
        l: 'Butin seulement',
        n: 'Aucune',
      },
    },
    sortpack: {
      label: "Trier l'inventaire",
      description: 'Regroupe les objets de votre sac par type.',
    },
    msghistory: {
      label: 'Historique des messages',
      description: 'Fixe le nombre de messages passés que NetHack conserve.',
    },
    dogname: {
      label: 'Nom du chien',
      description: 'Donne un nom à votre premier chien. Laissez vide pour le nom par défaut.',
      placeholder: 'Médor',
    },
    catname: {
      label: 'Nom du chat',
      description: 'Donne un nom à votre premier chat. Laissez vide pour le nom par défaut.',
      placeholder: 'Félix',
    },
    horsename: {
      label: 'Nom du cheval',
      description: 'Donne un nom à votre premier cheval. Laissez vide pour le nom par défaut.',
      placeholder: 'Éclair',
    },
    pettype: {
      label: 'Animal de départ',
      description:
        "Choisissez l'animal qui vous accompagne au départ. Certaines professions amènent toujours le leur.",
      options: {
        default: 'Choix du jeu',
        cat: 'Chat',
        dog: 'Chien',
        horse: 'Cheval',
        none: 'Aucun animal',
      },
    },
    fruit: {
      label: 'Fruit préféré',
      description: 'Nomme un fruit que vous trouverez dans le donjon. Laissez vide pour le fruit par défaut.',
      placeholder: 'moisissure gluante',
    },
    packorder: {
      label: 'Ordre du sac',
      description:
        "Indique les types d'objets, en symboles NetHack, dans l'ordre où l'inventaire les montre. Laissez vide pour l'ordre par défaut.",
      placeholder: '")[%?+/=!(*0_`',
    },
    paranoid_confirmation: {
      label: 'Confirmation renforcée',
      description: 'Indique les actions risquées à confirmer deux fois, séparées par des espaces.',
      placeholder: 'confirm quit attack pray',
    },
    hilite_pet: {
      label: 'Animaux en évidence',
      description:
        "Marque les animaux apprivoisés d'un cœur, ou par des couleurs inversées dans le mode d'affichage Terminal (`hilite_pet`).",
    },
    hilite_pile: {
      label: 'Piles en évidence',
      description:
        "Inverse les couleurs des piles d'objets dans le mode d'affichage Terminal (`hilite_pile`).",
    },
    use_inverse: {
      label: 'Mise en évidence inversée',
      description:
        "Inverse les couleurs des monstres que vous sentez sans les voir, dans le mode d'affichage Terminal (`use_inverse`).",
    },
    symset: {
      label: 'Jeu de symboles',
      description:
        'Le jeu de symboles de NetHack pour les glyphes de la carte (`symset`). IBMgraphics et DECgraphics dessinent les murs avec des caractères semi-graphiques dans les modes ASCII et Terminal.',
      options: {
        default: 'Par défaut (ASCII simple)',
        ibm: 'IBMgraphics',
        dec: 'DECgraphics',
      },
    },
    sparkle: {
      label: 'Étincelles',
      description: 'Affiche des étincelles quand une créature résiste à la magie.',
    },
    standout: {
      label: 'Monstres/More en évidence',
      description: "Affiche les monstres et l'invite --More-- en gras.",
    },
    tombstone: {
      label: 'Pierre tombale',
      description: 'Affiche une pierre tombale quand vous mourez.',
    },
    verbose: {
      label: 'Messages détaillés',
      description: 'Décrit les événements avec plus de mots.',
    },
  },
};
