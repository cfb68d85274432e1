/*
 * Holds the Finnish wording for the dialogs shown during play: text entry, questions, directions,
 * character and inventory windows, dropping, choosing a position and the tile menu. Each exported
 * object is checked against the English object of the same name, which also gives the formatter
 * parameters their types. Both imports are type-only and vanish at build time, so loading this
 * module runs nothing beyond creating the objects. Most entries are plain strings; where a number
 * has to appear inside a sentence, the entry is an arrow function that builds the text when called
 * and keeps no state.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/game-dialogs';

/**
 * The keys are the contract with the English tree and stay in English; just the values are
 * translated.
 */
export const textInputDialog: PartialTree<typeof english.textInputDialog> = {
  cancelLabel: 'Peruuta tekstin syöttö',
  placeholder: 'Syötä teksti',
  ok: 'Hyväksy',
  space: 'Välilyönti',
  erase: 'Pyyhi',
};

/**
 * The characters < and > and the word ESC in the page hints are keys the player presses, so they
 * stay as they are while the words around them change. The labels under choices are complete
 * phrases in their own right, so they need no case ending from a surrounding sentence.
 */
export const questionDialog: PartialTree<typeof english.questionDialog> = {
  amount: 'Määrä',
  amountDefault: 'Oletusmäärä',
  clearAmount: 'Tyhjennä määrä',
  cancelPrompt: 'Peruuta kehote',
  selectAll: 'Valitse kaikki',
  deselectAll: 'Poista valinnat',
  amountLabel: 'Määrä',
  decreaseAmount: 'Vähennä määrää yhdellä',
  increaseAmount: 'Lisää määrää yhdellä',
  // Page first, total second: page 2 of 5 gives "Sivu 2 / 5". The numbers are printed as passed,
  // so a zero-based index would have to be raised by one before the call.
  page: (page, count) => `Sivu ${page} / ${count}`,
  pageHintMultiple: 'Vaihda sivua merkeillä < ja >. Paina ESC peruuttaaksesi',
  pageHintSingle: 'Paina ESC peruuttaaksesi',
  choices: {
    leftRingFinger: 'Vasen nimetön',
    rightRingFinger: 'Oikea nimetön',
    here: 'Tässä',
    onGround: 'Maassa',
    eligibleItems: 'Sopivat esineet',
    allInventory: 'Kaikki tavarat',
    gold: 'Kulta',
    bareHands: 'Paljaat kädet',
    nothing: 'Ei mitään',
  },
};

/**
 * The < and > in the up and down labels are NetHack's own keys for going up and down. They must
 * stay paired with the right word: < with Ylös, > with Alas.
 */
export const directionDialog: PartialTree<typeof english.directionDialog> = {
  question: 'Mihin suuntaan?',
  cancelLabel: 'Peruuta suunnan valinta',
  up: '< Ylös',
  self: 'Itse',
  down: '> Alas',
  wheel: 'Valitse näistä hiiren rullalla:',
};

/**
 * The two closing hints differ in one promise: closeHint also tells the player that Ctrl+M opens
 * the window again, while closeForGoodHint leaves that out. Swapping them would either hide the
 * shortcut or advertise it where it was not meant to be offered.
 */
export const infoDialog: PartialTree<typeof english.infoDialog> = {
  closeCharacter: 'Sulje hahmoikkuna',
  closeInformation: 'Sulje tietoikkuna',
  characterTitle: 'Hahmo',
  experienceProgress: 'Kokemuksen kertyminen',
  // Level 3 gives "Taso 3"; the number follows the noun, so no Finnish case ending has to be
  // attached to it.
  levelLabel: (level) => `Taso ${level}`,
  // Takes a single number because there is no next threshold to show at the highest level.
  xpAtMaxLevel: (points) => `XP ${points} (korkein taso saavutettu)`,
  // Nothing is calculated here, so needed must already be the difference between the other two.
  // With 20 points, a threshold of 40 and 20 needed, the text reads "XP 20 / 40 • 20 seuraavaan
  // tasoon".
  xpToNextLevel: (points, threshold, needed) => `XP ${points} / ${threshold} • ${needed} seuraavaan tasoon`,
  vitals: 'Elinvoima',
  characteristics: 'Ominaisuudet',
  currentLimit: 'Nykyinen / Raja',
  armorClass: 'Panssariluokka',
  currentStatus: 'Nykyinen tila',
  noActiveStatus: 'Ei vaikuttavia tiloja.',
  currentAttributes: 'Nykyiset kyvyt',
  noTemporaryAttributes: 'Ei väliaikaisia vaikutuksia kykyihin.',
  characterActions: 'Hahmon toiminnot',
  inventory: 'Tavarat',
  inventoryDetail: 'Avaa kantamasi tavarat',
  closeHint: 'Paina VÄLILYÖNTIÄ, ENTERIÄ tai ESCIÄ sulkeaksesi. Paina Ctrl+M avataksesi uudelleen.',
  closeForGoodHint: 'Paina VÄLILYÖNTIÄ, ENTERIÄ tai ESCIÄ sulkeaksesi.',
  infoTitleFallback: 'NetHackin tiedot',
  noDetails: '(Ei tietoja)',
};

/**
 * The hints that mention the 'i' key are in double quotes so that the apostrophes around the
 * letter need no escaping. The letter is a key name and is not translated.
 */
export const inventoryDialog: PartialTree<typeof english.inventoryDialog> = {
  closeLabel: 'Sulje tavarat',
  title: 'TAVARAT',
  empty: 'Sinulla ei ole tavaroita.',
  unknownItem: 'Tuntematon esine',
  closeHint: "Paina ENTERIÄ, ESCIÄ tai 'i' sulkeaksesi.",
  closeHintWithContext: "Valitse esine, niin näet sen toiminnot. Paina ENTERIÄ, ESCIÄ tai 'i' sulkeaksesi",
};

/**
 * Separates dropping by type from dropping a chosen number, and onlyStackedItems explains that the
 * latter applies just to items in a stack.
 */
export const inventoryDropMenuDialog: PartialTree<typeof english.inventoryDropMenuDialog> = {
  title: 'Pudota',
  dropType: 'Pudota lajeittain',
  dropAmount: 'Pudota määrä',
  dropSpecificAmount: 'Valitse, montako pudotat',
  onlyStackedItems: 'Vain pinossa oleville esineille',
};

/**
 * The minimum and maximum labels jump to the ends of the range, while decrease and increase
 * promise a step of exactly one.
 */
export const inventoryDropCountDialog: PartialTree<typeof english.inventoryDropCountDialog> = {
  title: 'Montako pudotetaan tästä pinosta?',
  // The lower bound of 1 is fixed in the text and only the upper one varies: a stack of 7 gives
  // "Valitse määrä väliltä 1–7." A caller that allowed zero would contradict this sentence.
  chooseAmount: (largest) => `Valitse määrä väliltä 1–${largest}.`,
  ariaLabel: 'Pudotettava määrä',
  setMinimum: 'Pudota pienin määrä',
  decrease: 'Pudota yksi vähemmän',
  increase: 'Pudota yksi enemmän',
  setMaximum: 'Pudota suurin määrä',
};

/**
 * Each hint describes the gestures of one input method, so the wording has to follow the controls
 * and not just the English text. On desktop and mobile a second click or tap on the selected tile
 * confirms, but in the mobile travel hint a swipe moves the selection and a tap travels there.
 * Merging hints that look alike would give some players wrong instructions.
 */
export const positionPromptDialog: PartialTree<typeof english.positionPromptDialog> = {
  closeLabel: 'Sulje paikan valinta',
  desktopHint:
    'Siirrä valintaa liikkumisnäppäimillä tai napsauttamalla ruutua. Vahvista napsauttamalla valittua ruutua uudelleen tai painamalla Enteriä.',
  mobileHint:
    'Siirrä valintaa liikkumisohjaimilla tai napauttamalla ruutua. Vahvista napauttamalla valittua ruutua uudelleen tai painamalla Enteriä.',
  controllerHint: 'Siirrä valintaa ohjausristillä tai vasemmalla tatilla.',
  travelDesktopHint:
    'Napsauta paikkaa, johon haluat mennä, tai siirrä valintaa liikkumisnäppäimillä ja paina Enteriä.',
  travelMobileHint: 'Siirrä valintaa pyyhkäisemällä ja mene sinne napauttamalla.',
  firstPersonHint:
    'Siirrä valintaa liikkumisnäppäimillä tai hiiren rullalla. Vahvista napsauttamalla tai painamalla Enteriä.',
};

/**
 * Short imperatives for acting on a tile. The stair entries show NetHack's < and > keys in
 * brackets, which also teaches the keyboard command.
 */
export const tileContextMenuDialog: PartialTree<typeof english.tileContextMenuDialog> = {
  goHere: 'Kulje tähän',
  run: 'Juokse',
  attack: 'Hyökkää',
  force: 'Murra',
  fire: 'Ammu',
  close: 'Sulje',
  ascend: 'Nouse (<)',
  descend: 'Laskeudu (>)',
};
