/*
 * Gives the Finnish wording for the mobile action menus: general buttons, command group headings
 * and a name with a description for each listed wizard-mode command. It is one static object
 * without functions, so nothing is computed and the texts do not depend on game state.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/mobile-actions-dialog';

/**
 * The keys under wizardCommandDetails are NetHack's own command names, such as wizwish or
 * levelchange, and must be spelled as the game spells them; the translated name beside them is
 * display text. A generic description is provided as well, for a command without a text of its
 * own. Some descriptions warn of real consequences: panic ends the current game and wizmakemap
 * rebuilds the whole level, so those parts should not be shortened away. Debug terms such as
 * runtime and intrinsics are deliberately left close to the English used by the game.
 */
export const mobileActionsDialog: PartialTree<typeof english.mobileActionsDialog> = {
  extendedCommands: 'Laajennetut komennot',
  commonCommands: 'Yleiset komennot',
  allCommands: 'Kaikki komennot',
  actions: 'Toiminnot',
  menu: 'Valikko',
  close: 'Sulje',
  wizardCommands: 'Wizard-tilan komennot',
  wizard: 'Velho',
  wizardCommandFallbackDescription: 'Suorita tämä Wizard-tilan debug-komento.',
  repeat: 'Toista',
  character: 'Hahmo',
  inventory: 'Tavarat',
  log: 'Loki',
  pickUp: 'Poimi',
  search: 'Etsi',
  closeMessageLog: 'Sulje viestiloki',
  wizardCommandDetails: {
    levelchange: {
      name: 'Tason muutos',
      description: 'Aseta sankarin kokemustaso.',
    },
    lightsources: {
      name: 'Valonlähteet',
      description: 'Näytä liikkuvat valonlähteet.',
    },
    migratemons: {
      name: 'Vaeltavat hirviöt',
      description: 'Näytä tasolta toiselle siirtyvät hirviöt.',
    },
    panic: {
      name: 'Paniikkitesti',
      description: 'Testaa vakavan virheen käsittely ja päätä tämä peli.',
    },
    polyself: {
      name: 'Muuta muotoa',
      description: 'Vaihda sankarin nykyinen muoto.',
    },
    seenv: {
      name: 'Nähdyt vektorit',
      description: 'Näytä nähtyjen vektorien debug-kartta.',
    },
    stats: {
      name: 'Muistitilastot',
      description: 'Näytä runtimen muistitilastot.',
    },
    timeout: {
      name: 'Ajastinjono',
      description: 'Näytä ajastetut vaikutukset ja intrinsics-kyvyt.',
    },
    vanquished: {
      name: 'Voitetut hirviöt',
      description: 'Näytä kuolleiden hirviöiden määrät.',
    },
    vision: {
      name: 'Näkötaulukko',
      description: 'Näytä nykyinen näkötaulukko.',
    },
    wizbury: {
      name: 'Hautaa lähellä olevat esineet',
      description: 'Hautaa maassa olevat esineet 3x3 ruudun alueelta.',
    },
    wizdetect: {
      name: 'Paljasta piilotettu',
      description: 'Paljasta sankarin lähelle kätketyt asiat.',
    },
    wizgenesis: {
      name: 'Luo hirviö',
      description: 'Luo hirviö nimen tai luokan perusteella.',
    },
    wizidentify: {
      name: 'Tunnista inventaario',
      description: 'Tunnista kaikki inventaarion esineet.',
    },
    wizintrinsic: {
      name: 'Aseta intrinsics-kyvyt',
      description: 'Säädä valittuja ajastettuja intrinsics-kykyjä.',
    },
    wizlevelport: {
      name: 'Tasoteleportti',
      description: 'Siirry toiselle tasolle tai toiseen haaraan.',
    },
    wizmakemap: {
      name: 'Luo taso uudelleen',
      description: 'Luo nykyinen taso kokonaan uudelleen.',
    },
    wizmap: {
      name: 'Kartoita taso',
      description: 'Paljasta tason kartta ja ansat.',
    },
    wizrumorcheck: {
      name: 'Tarkista huhut',
      description: 'Tarkista tosien ja väärien huhujen tiedostot.',
    },
    wizsmell: {
      name: 'Haista hirviö',
      description: 'Haista valitsemaasi hirviötä.',
    },
    wizwhere: {
      name: 'Erikoistasot',
      description: 'Näytä, missä erikoistasot ovat.',
    },
    wizwish: {
      name: 'Toive',
      description: 'Luo esine, ansa tai maasto.',
    },
    wmode: {
      name: 'Seinätilat',
      description: 'Näytä seinätilojen debug-tiedot.',
    },
  },
};
