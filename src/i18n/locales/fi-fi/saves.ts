/*
 * Supplies the Finnish text for the list of saved games and the questions around deleting,
 * replacing, opening and protecting them. Formatters insert hero names, dates, builds and failure
 * reasons without changing them.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/saves';

/**
 * The text under keep prepares the player for the browser's own permission question about
 * persistent storage, so it must be read before that question appears.
 */
export const saves: PartialTree<typeof english.saves> = {
  sections: {
    manual: 'Omat tallennukset',
    autosave: 'Automaattitallennukset',
  },
  deleteTitle: 'Poistetaanko tallennettu peli?',
  // The ending is on pelin, leaving the save name in its basic form.
  deleteMessage: (name) => `Haluatko varmasti poistaa pelin ${name}?`,
  overwriteTitle: 'Korvataanko tallennettu peli?',
  // Quotation marks set the name apart, as it may contain spaces or look like part of the
  // sentence.
  overwriteMessage: (name) =>
    `Tallennettu peli nimeltä "${name}" on jo olemassa. Korvataanko se uudella hahmolla?`,
  loadExisting: 'Lataa tallennettu peli',
  tryAgain: 'Yritä uudelleen',
  openElsewhere: {
    title: (build) => `${build} on jo auki`,
    // An empty or absent hero name selects the general word: "Velho" starts the sentence with
    // "Sankarin Velho peli", otherwise it starts with "Peli". Both beginnings fit the same verb.
    message: (heroName) =>
      `${heroName ? `Sankarin ${heroName} peli` : 'Peli'} on kesken toisessa tämän selaimen välilehdessä tai ikkunassa. Jatka siellä tai poistu ensin siitä pelistä.`,
  },
  keep: {
    title: 'Pidä sankarisi tallessa',
    message:
      'Sankarisi säilytetään tässä selaimessa, ja se voi poistaa heidät, kun levy täyttyy. Selain kysyy kohta, saako tämä sivusto tallentaa tietoja pysyvästi: salli se, niin he säilyvät.',
    confirm: 'Jatka',
    decline: 'Ei kiitos',
  },
  unreadable: {
    title: 'Tallennettuja pelejäsi ei voitu lukea',
    // Explains why no game was started: a new hero could take the place of an unreadable old one.
    message: (reason) => `Uusi sankari voisi viedä vanhan paikan, joten peliä ei aloitettu. Syy: ${reason}`,
    // Milder than the message above, since only some of the saves failed to load.
    listNote: (reason) => `Joitakin tallennuksia ei voitu lukea: ${reason}`,
  },
  loading: 'Ladataan tallennuksia...',
  noneFound: 'Tallennettuja pelejä ei löytynyt.',
  // Expects a date already formatted for display.
  savedAt: (date) => `Tallennettu: ${date}`,
  damaged: 'Vioittunut',
};
