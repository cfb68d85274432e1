/*
 * Holds the Finnish text for the screens around a game: the pause menu, debug logs, update
 * notices, character setup, start errors and the prompt after a game ends. Most of it is fixed
 * wording for buttons and messages. A few functions insert a version, a game name or a log range,
 * and they depend on nothing except their arguments.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/start-dialogs';

/**
 * The warnings describe different outcomes. saveBeforeQuit offers a choice, while cannotSave and
 * heroIsLost tell the player that leaving means losing the hero, so the latter pair must remain
 * blunt.
 */
export const pauseMenuDialog: PartialTree<typeof english.pauseMenuDialog> = {
  saveBeforeQuit: 'Haluatko tallentaa ennen lopettamista?',
  cannotSave: 'Peliäsi ei voi tallentaa: tämä selain ei säilytä mitään tältä sivustolta.',
  heroIsLost: 'Jos poistut, menetät sankarisi.',
  title: 'Peli tauolla',
  resume: 'Jatka',
  options: 'Asetukset',
  saveGame: 'Tallenna peli',
  exitToMainMenu: 'Poistu päävalikkoon',
  quitGame: 'Lopeta peli',
};

export const debugLogsDialog: PartialTree<typeof english.debugLogsDialog> = {
  closeLabel: 'Sulje debug-lokit',
  title: 'Tallennetut debug-lokit',
  hint: 'Lokeja tallennetaan vasta, kun piilotettu debug-lokin kytkin on otettu käyttöön.',
  // Takes the number of entries first and the starting point second: 50 and 101 give "Näytetään 50
  // merkintää alkaen 101." Reversing the arguments would still produce a believable sentence.
  showingEntries: (count, start) => `Näytetään ${count} merkintää alkaen ${start}.`,
  noneSaved: 'Ei vielä tallennettuja debug-lokeja.',
  refresh: 'Päivitä',
  clearLogs: 'Tyhjennä lokit',
};

/**
 * Game updates and the client program are separate things here: clientUpgradeRequired says that an
 * update needs a newer client, not merely newer game files. disabledNotice also says where the
 * notices can be turned on again, since the player may dismiss them by accident.
 */
export const startupUpdateDialog: PartialTree<typeof english.startupUpdateDialog> = {
  maintenanceNotice: 'Tallenna pelisi ennen päivitystä.',
  summaryAvailable: 'Peliin on saatavilla päivitys.',
  summaryNone: 'Peliin ei ole saatavilla päivitystä.',
  currentVersion: (version) => `Nykyinen versio: ${version}`,
  // Names GitHub as the source, which separates it from the version currently installed.
  latestVersion: (version) => `Uusin GitHub-julkaisu: ${version}`,
  disableAtStartup: 'Älä näytä näitä ilmoituksia enää käynnistettäessä.',
  disabledNotice:
    'Ilmoitukset uusista julkaisuista ovat nyt pois päältä. Voit ottaa ne takaisin käyttöön asetuksissa.',
  clientUpgradeRequired: 'Tämä päivitys vaatii uudemman version asiakasohjelmasta.',
  progressTitle: 'Ladataan päivitystä',
  canceling: 'Peruutetaan...',
  noActiveTransfer: 'Lataus ei ole käynnissä.',
  waitingForUpdater: 'Odotetaan päivitysohjelmaa...',
  pendingUpdates: 'Odottavat päivitykset',
  payloadAvailable: 'Päivitys on valmis ladattavaksi.',
  downloadUpdates: 'Lataa päivitykset',
  hideDetails: 'Piilota tiedot',
  moreDetails: 'Lisätietoja',
  cancelDownload: 'Peruuta lataus',
};

/**
 * falseColours concerns browsers that hide a page's own canvas drawing from it, which would turn
 * the map into coloured stripes. The remedy has two steps in a fixed order: allow reading first,
 * then reload the page.
 */
export const startupDialog: PartialTree<typeof english.startupDialog> = {
  chooseVariant: 'Valitse NetHack-versiosi:',
  // Pelin carries the genitive so that the game name can stay uninflected, whatever it is.
  smallDungeon: (game) => `Pelin ${game} tilalla on pieni luolasto.`,
  gameSaved: 'Pelisi on tallennettu.',
  falseColours:
    'Tämä selain salaa sivulta, mitä sivu on piirtänyt, ja kartta näkyisi värillisinä raitoina. Salli lukeminen osoiterivin kuvakuvakkeesta ja lataa sivu uudelleen.',
  options: 'Vorlith -asetukset',
  quitGame: 'Lopeta peli',
  chooseSetup: 'Valitse hahmosi:',
  randomCharacter: 'Satunnainen hahmo',
  createCharacter: 'Luo hahmo',
  loadGame: 'Lataa peli',
  selectSavedGame: 'Valitse tallennettu peli:',
  enterRandomName: 'Anna satunnaiselle hahmollesi nimi:',
  createCharacterPrompt: 'Luo hahmosi:',
  name: 'Nimi',
  role: 'Hahmoluokka',
  race: 'Rotu',
  gender: 'Sukupuoli',
  alignment: 'Suuntaus',
  startGame: 'Aloita peli',
};

/**
 * Both labels have the same text because closing the dialog and pressing its button are described
 * as leading to the same place.
 */
export const runtimeStartErrorDialog: PartialTree<typeof english.runtimeStartErrorDialog> = {
  closeLabel: 'Palaa päävalikkoon',
  returnToMainMenu: 'Palaa päävalikkoon',
};

/**
 * reasonFallback is a complete statement that the game ended, so it makes sense without any
 * further cause.
 */
export const newGamePromptDialog: PartialTree<typeof english.newGamePromptDialog> = {
  closeLabel: 'Sulje uuden pelin kehote',
  title: 'Palataanko päävalikkoon?',
  reasonFallback: 'Peli päättyi',
};
