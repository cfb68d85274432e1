/**
 * Describes in English the NetHack options offered before a new game. The keys under options are
 * identifiers, mostly NetHack's own option names, and must not be translated. Each entry has a
 * label and a description; a choice between fixed values adds a nested options object, and some
 * free-text entries add a placeholder as an example. Nested keys identify values: under
 * pickup_burden they run from u, unencumbered, to l, overloaded, in rising order of load.
 * Backticks inside the quoted strings are ordinary characters around option syntax, so nothing is
 * interpolated. Symbols in the pickup_types and packorder placeholders must stay exact, because
 * NetHack reads them as item classes.
 */
export const startupInitOptions = {
  accordion: {
    summary: 'Initialization options (optional)',
    description: 'Choose the NetHack `OPTIONS` that the new game starts with.',
    resetToDefaults: 'Reset to defaults',
  },
  options: {
    playmode: {
      label: 'Play mode',
      description:
        "Explore mode lets you refuse to die, but the game earns no place in the top scores. Wizard mode (`playmode:debug`) adds NetHack's debug commands.",
      options: {
        normal: 'Normal',
        explore: 'Explore',
        debug: 'Wizard/Debug',
      },
    },
    tutorial: {
      label: 'Tutorial',
      description: 'Start in the tutorial level. Turn off (`!tutorial`) to start in the dungeon itself.',
    },
    number_pad: {
      label: 'Movement keys',
      description:
        'Move with the digits of the numeric keypad (`number_pad:1`) or with hjkl and yubn (`number_pad:0`).',
      options: {
        numeric: 'Numeric keypad',
        vi: 'vi keys',
      },
    },
    autopickup: {
      label: 'Autopickup',
      description: 'Pick up items of the pickup types below by walking over them.',
    },
    pickup_types: {
      label: 'Pickup types',
      description:
        'List the item classes to pick up, as NetHack symbols, for example `$"=/!?+`. Leave empty for every class.',
      placeholder: '$"=/!?+',
    },
    pickup_thrown: {
      label: 'Pick up thrown items',
      description: 'Also pick up what you threw, whatever its class.',
    },
    pickup_burden: {
      label: 'Pickup burden limit',
      description: 'Ask before picking up an item that would burden you more than this.',
      options: {
        u: 'Unencumbered (u)',
        b: 'Burdened (b)',
        s: 'Stressed (s)',
        n: 'Strained (n)',
        t: 'Overtaxed (t)',
        l: 'Overloaded (l)',
      },
    },
    pile_limit: {
      label: 'Pile limit',
      description: 'List the items you step on only while there are fewer than this. 0 always lists them.',
    },
    autoquiver: {
      label: 'Refill quiver',
      description: 'Fill an empty quiver with suitable missiles when you fire.',
    },
    autoopen: {
      label: 'Open doors by walking',
      description: 'Open a closed door by walking into it.',
    },
    autodig: {
      label: 'Dig by walking',
      description: 'Dig by walking into a wall with a digging tool in hand.',
    },
    cmdassist: {
      label: 'Command assistance',
      description: 'Explain common mistakes, such as a wrong direction key.',
    },
    confirm: {
      label: 'Confirm attacks',
      description: 'Ask before attacking a peaceful monster.',
    },
    safe_pet: {
      label: 'Protect pets',
      description: 'Never attack a pet that you can see.',
    },
    help: {
      label: 'Offer more information',
      description: 'When you look something up, offer what else the game knows about it.',
    },
    legacy: {
      label: 'Legacy intro',
      description: 'Tell the story behind your quest when the game starts.',
    },
    rest_on_space: {
      label: 'Rest on space',
      description: 'Rest for one turn with the space bar.',
    },
    pushweapon: {
      label: 'Keep previous weapon ready',
      description: 'When you wield a new weapon, make the old one your alternate weapon.',
    },
    extmenu: {
      label: 'Extended command menu',
      description: 'Choose extended commands from a menu instead of typing them.',
    },
    fixinv: {
      label: 'Fixed inventory letters',
      description: 'Keep the letter of every item when others leave your pack.',
    },
    implicit_uncursed: {
      label: "Hide 'uncursed'",
      description: "Leave out the word 'uncursed' where it goes without saying.",
    },
    mention_walls: {
      label: 'Mention walls',
      description: 'Show a message when you walk into a wall.',
    },
    sortloot: {
      label: 'Sort loot lists',
      description: 'Choose which lists of items are sorted by name.',
      options: {
        f: 'All lists',
        l: 'Loot only',
        n: 'None',
      },
    },
    sortpack: {
      label: 'Sort inventory',
      description: 'Group the items in your pack by class.',
    },
    msghistory: {
      label: 'Message history',
      description: 'Set how many past messages NetHack keeps.',
    },
    dogname: {
      label: 'Dog name',
      description: 'Name the dog you start with. Leave empty for the default.',
      placeholder: 'Fido',
    },
    catname: {
      label: 'Cat name',
      description: 'Name the cat you start with. Leave empty for the default.',
      placeholder: 'Morris',
    },
    horsename: {
      label: 'Horse name',
      description: 'Name the horse you start with. Leave empty for the default.',
      placeholder: 'Silver',
    },
    pettype: {
      label: 'Starting pet',
      description: 'Choose the pet you start with. Some roles always bring their own.',
      options: {
        default: 'Game default',
        cat: 'Cat',
        dog: 'Dog',
        horse: 'Horse',
        none: 'No pet',
      },
    },
    fruit: {
      label: 'Favorite fruit',
      description: 'Name a fruit that you will find in the dungeon. Leave empty for the default.',
      placeholder: 'slime mold',
    },
    packorder: {
      label: 'Pack order',
      description:
        'List the item classes, as NetHack symbols, in the order your inventory shows them. Leave empty for the default.',
      placeholder: '")[%?+/=!(*0_`',
    },
    paranoid_confirmation: {
      label: 'Extra confirmation',
      description: 'Name the risky actions that need an extra confirmation, separated by spaces.',
      placeholder: 'confirm quit attack pray',
    },
    hilite_pet: {
      label: 'Highlight pets',
      description:
        'Mark pets with a heart, and with inverse colors in the Terminal display mode (`hilite_pet`).',
    },
    hilite_pile: {
      label: 'Highlight piles',
      description: 'Show piles of items in inverse colors in the Terminal display mode (`hilite_pile`).',
    },
    use_inverse: {
      label: 'Inverse highlights',
      description:
        'Show monsters that you sense but do not see in inverse colors in the Terminal display mode (`use_inverse`).',
    },
    symset: {
      label: 'Symbol set',
      description:
        "NetHack's symbol set for map glyphs (`symset`). IBMgraphics and DECgraphics draw walls with line characters in the ASCII and Terminal display modes. Slash'EM takes `IBMgraphics` and `DECgraphics` as options of their own.",
      options: {
        default: 'Default (plain ASCII)',
        ibm: 'IBMgraphics',
        dec: 'DECgraphics',
      },
    },
    sparkle: {
      label: 'Sparkle',
      description: 'Show a sparkle when a creature resists magic.',
    },
    standout: {
      label: 'Standout monsters/More',
      description: 'Show monsters and the --More-- prompt in bold.',
    },
    tombstone: {
      label: 'Tombstone',
      description: 'Show a tombstone when you die.',
    },
    verbose: {
      label: 'Verbose messages',
      description: 'Describe events in more words.',
    },
  },
};
