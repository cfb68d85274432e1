/*
 * Contains the Finnish labels and help for the NetHack options a player can set before a new game.
 * A single object holds the accordion's heading texts and then an entry for each option, with a
 * label, a description and, where needed, a placeholder or named choices. The text explains the
 * settings but does not apply them or hold their default values. Option names and values inside
 * the descriptions follow NetHack's syntax, so they remain untranslated amid the Finnish wording.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/startup-init-options';

/**
 * Keys under options are NetHack option names, and the keys of nested choices, such as u to l for
 * burden or f, l and n for sortloot, are values; renaming either breaks the match with the English
 * tree. Backticks in descriptions are ordinary characters, and a leading ! turns an option off, as
 * in !tutorial. Symbol placeholders and the paranoid_confirmation words are NetHack input and stay
 * as they are, but pet and fruit names are free text and may be localised. For pile_limit, the
 * comparison is strict: at 5, four objects are listed and five are not, while 0 removes the limit.
 */
export const startupInitOptions: PartialTree<typeof english.startupInitOptions> = {
  accordion: {
    summary: 'Aloitusasetukset (valinnainen)',
    description: 'Valitse NetHackin `OPTIONS` -määritykset, joilla uusi peli alkaa.',
    resetToDefaults: 'Palauta oletukset',
  },
  options: {
    playmode: {
      label: 'Pelitila',
      description:
        'Tutkimustilassa voit kieltäytyä kuolemasta, mutta peli ei pääse parhaiden tulosten listalle. Wizard-tila (`playmode:debug`) lisää NetHackin debug-komennot.',
      options: {
        normal: 'Normaali',
        explore: 'Tutkimus',
        debug: 'Velho/Debug',
      },
    },
    tutorial: {
      label: 'Opastustaso',
      description: 'Aloita opastustasolta. Poista käytöstä (`!tutorial`), jos haluat suoraan luolastoon.',
    },
    number_pad: {
      label: 'Liikkumisnäppäimet',
      description:
        'Liiku numeronäppäimistöllä (`number_pad:1`) tai näppäimillä hjkl ja yubn (`number_pad:0`).',
      options: {
        numeric: 'Numeronäppäimistö',
        vi: 'vi-näppäimet',
      },
    },
    autopickup: {
      label: 'Automaattinen poiminta',
      description: 'Poimit alla valitut esineluokat kävelemällä niiden päälle.',
    },
    pickup_types: {
      label: 'Poimittavat luokat',
      description:
        'Luettele poimittavat esineluokat NetHackin merkeillä, esim. `$"=/!?+`. Jätä tyhjäksi, jos haluat poimia kaikki luokat.',
      placeholder: '$"/=!+?',
    },
    pickup_thrown: {
      label: 'Poimi heitetyt esineet',
      description: 'Poimit myös heittämäsi esineet niiden luokasta riippumatta.',
    },
    pickup_burden: {
      label: 'Poiminnan kuormaraja',
      description: 'Peli kysyy, ennen kuin poimit esineen, joka kuormittaisi sinua tätä enemmän.',
      options: {
        u: 'Kuormaton (u)',
        b: 'Kuormattu (b)',
        s: 'Rasittunut (s)',
        n: 'Uupunut (n)',
        t: 'Ylirasittunut (t)',
        l: 'Ylikuormattu (l)',
      },
    },
    pile_limit: {
      label: 'Kasan raja',
      description:
        'Kun astut kasan päälle, esineet luetellaan vain, jos niitä on tätä vähemmän. 0 luettelee ne aina.',
    },
    autoquiver: {
      label: 'Täytä viini',
      description: 'Kun ammut viinin ollessa tyhjä, se täytetään sopivilla ammuksilla.',
    },
    autoopen: {
      label: 'Avaa ovet kävelemällä',
      description: 'Avaat suljetun oven kävelemällä sitä päin.',
    },
    autodig: {
      label: 'Kaiva kävelemällä',
      description: 'Kaivat kävelemällä seinää päin, kun sinulla on kaivuuväline kädessä.',
    },
    cmdassist: {
      label: 'Komentoapu',
      description: 'Peli selittää tavalliset virheet, esim. väärän suuntanäppäimen.',
    },
    confirm: {
      label: 'Vahvista hyökkäykset',
      description: 'Peli kysyy, ennen kuin hyökkäät rauhallisen hirviön kimppuun.',
    },
    safe_pet: {
      label: 'Suojele lemmikkejä',
      description: 'Et koskaan hyökkää lemmikin kimppuun, jonka näet.',
    },
    help: {
      label: 'Tarjoa lisätietoja',
      description: 'Kun tutkit jotakin, peli tarjoaa siitä myös muut tietonsa.',
    },
    legacy: {
      label: 'Legacy-intro',
      description: 'Pelin alussa kerrotaan tehtäväsi taustatarina.',
    },
    rest_on_space: {
      label: 'Lepää välilyönnillä',
      description: 'Lepäät yhden vuoron painamalla välilyöntiä.',
    },
    pushweapon: {
      label: 'Pidä edellinen ase valmiina',
      description: 'Kun otat uuden aseen käteen, vanhasta tulee vara-aseesi.',
    },
    extmenu: {
      label: 'Laajennettujen komentojen valikko',
      description: 'Valitse laajennetut komennot valikosta kirjoittamisen sijaan.',
    },
    fixinv: {
      label: 'Pysyvät tavarakirjaimet',
      description: 'Jokainen esine pitää kirjaimensa, vaikka muita lähtisi repustasi.',
    },
    implicit_uncursed: {
      label: "Piilota 'uncursed'",
      description: "Jätä pois sana 'uncursed' silloin, kun se on itsestään selvä.",
    },
    mention_walls: {
      label: 'Mainitse seinät',
      description: 'Näytä viesti, kun kävelet päin seinää.',
    },
    sortloot: {
      label: 'Järjestä saalislistat',
      description: 'Valitse, mitkä esinelistat järjestetään nimen mukaan.',
      options: {
        f: 'Kaikki listat',
        l: 'Vain saalis',
        n: 'Ei mitään',
      },
    },
    sortpack: {
      label: 'Järjestä tavarat',
      description: 'Ryhmittele reppusi esineet luokittain.',
    },
    msghistory: {
      label: 'Viestihistoria',
      description: 'Säädä, montako vanhaa viestiä NetHack muistaa.',
    },
    dogname: {
      label: 'Koiran nimi',
      description: 'Anna nimi koiralle, jonka kanssa aloitat. Jätä tyhjäksi, jos oletus kelpaa.',
      placeholder: 'Rekku',
    },
    catname: {
      label: 'Kissan nimi',
      description: 'Anna nimi kissalle, jonka kanssa aloitat. Jätä tyhjäksi, jos oletus kelpaa.',
      placeholder: 'Mirri',
    },
    horsename: {
      label: 'Hevosen nimi',
      description: 'Anna nimi hevoselle, jonka kanssa aloitat. Jätä tyhjäksi, jos oletus kelpaa.',
      placeholder: 'Tähti',
    },
    pettype: {
      label: 'Aloituslemmikki',
      description: 'Valitse lemmikki, jonka kanssa aloitat. Joillakin hahmoluokilla on aina omansa.',
      options: {
        default: 'Pelin oletus',
        cat: 'Kissa',
        dog: 'Koira',
        horse: 'Hevonen',
        none: 'Ei lemmikkiä',
      },
    },
    fruit: {
      label: 'Lempihedelmä',
      description: 'Nimeä hedelmä, jota löydät luolastosta. Jätä tyhjäksi, jos oletus kelpaa.',
      placeholder: 'limasieni',
    },
    packorder: {
      label: 'Tavaroiden järjestys',
      description:
        'Luettele esineluokat NetHackin merkeillä siinä järjestyksessä, jossa haluat nähdä ne tavaroissasi. Jätä tyhjäksi, jos oletus kelpaa.',
      placeholder: '")[%+/!?=(*0_`',
    },
    paranoid_confirmation: {
      label: 'Lisävahvistus',
      description:
        'Luettele välilyönnein erotettuina vaaralliset toiminnot, jotka vaativat lisävahvistuksen.',
      placeholder: 'attack confirm pray quit',
    },
    hilite_pet: {
      label: 'Korosta lemmikit',
      description: 'Merkitse lemmikit sydämellä, Pääte-näyttötilassa käänteisin värein (`hilite_pet`).',
    },
    hilite_pile: {
      label: 'Korosta kasat',
      description: 'Näytä esinekasat käänteisin värein Pääte-näyttötilassa (`hilite_pile`).',
    },
    use_inverse: {
      label: 'Käänteiset korostukset',
      description:
        'Näytä aistimasi mutta näkymättömissä olevat hirviöt käänteisin värein Pääte-näyttötilassa (`use_inverse`).',
    },
    symset: {
      label: 'Merkistö',
      description:
        'NetHackin merkistö kartan merkeille (`symset`). IBMgraphics ja DECgraphics piirtävät seinät viivamerkeillä ASCII-grafiikka- ja Pääte-näyttötiloissa.',
      options: {
        default: 'Oletus (pelkkä ASCII)',
        ibm: 'IBMgraphics',
        dec: 'DECgraphics',
      },
    },
    sparkle: {
      label: 'Kipinöinti',
      description: 'Näytä kipinöitä, kun olento vastustaa taikuutta.',
    },
    standout: {
      label: 'Korosta hirviöt/More',
      description: 'Näytä hirviöt ja --More-- -kehotteet lihavoituina.',
    },
    tombstone: {
      label: 'Hautakivi',
      description: 'Näytä hautakivi, kun kuolet.',
    },
    verbose: {
      label: 'Yksityiskohtaiset viestit',
      description: 'Tapahtumat kuvataan tarkemmin.',
    },
  },
};
