/*
 * Supplies the Finnish text for two situations: the game failing to start or run, and progress
 * that could not be written to storage. The first object pairs a title with an explanation for
 * each kind of failure and adds the labels for the ways out; the second covers the
 * unsaved-progress warning. Two small formatters place a reason into a sentence. The wording makes
 * promises about the player's saves, so it must stay in step with what the program really does.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/game-failures';

/**
 * The snake_case keys under failures are identifiers, not wording, and must match the English
 * tree. Explanations differ in what they say about saved data: several state that saves are
 * unchanged, crashed admits that events after the last checkpoint are gone, and left_unwritten
 * says that what was saved earlier remains. Copying an explanation from one entry to another could
 * therefore tell players something false about their hero.
 */
export const gameFailureDialog: PartialTree<typeof english.gameFailureDialog> = {
  failures: {
    not_started: {
      title: 'NetHack ei käynnistynyt.',
      explanation: 'Tallennetut pelisi ovat ennallaan.',
    },
    no_graphics: {
      title: 'Tämä selain ei näytä 3D-grafiikkaa.',
      explanation:
        'Ota laitteistokiihdytys käyttöön selaimen asetuksissa ja käynnistä selain uudelleen. Tallennetut pelisi ovat ennallaan.',
    },
    page_outdated: {
      title: 'Vorlith on päivitetty.',
      explanation:
        'Sivusto muuttui tämän sivun ollessa auki. Lataa sivu uudelleen, niin voit pelata. Tallennetut pelisi ovat ennallaan.',
    },
    not_answering: {
      title: 'Peli ei vastaa.',
      explanation: 'Jos yhteytesi on hidas, odota vain: peli alkaa itsestään, kun kaikki on saapunut.',
    },
    storage_refused: {
      title: 'Tämä selain ei säilytä mitään tältä sivustolta.',
      explanation:
        'Sankariasi ei voitaisi tallentaa. Salli sivuston tiedot tai poistu yksityisestä ikkunasta ja yritä uudelleen.',
    },
    files_unreadable: {
      title: 'Tallennettuja pelejäsi ei voitu lukea.',
      explanation: 'Ne ovat ennallaan. Uutta peliä ei aloitettu, jottei mikään vie niiden paikkaa.',
    },
    save_damaged: {
      title: 'Peli ei pysty lataamaan tätä tallennusta.',
      explanation: 'Sen tiedosto jätettiin ennalleen.',
    },
    crashed: {
      title: 'Peli kaatui.',
      explanation: 'Viimeisen välitallennuksen jälkeiset tapahtumat menetettiin.',
    },
    left_unwritten: {
      title: 'Pelisi viimeistä osaa ei voitu tallentaa.',
      explanation: 'Aiemmin tallennettu on yhä tallessa.',
    },
  },
  // The reason is inserted exactly as given, so it appears in whatever language it arrives in.
  reason: (text) => `Syy: ${text}`,
  tryAgain: 'Yritä uudelleen',
  pageBroken: 'Tämä sivu on kaatunut.',
  reloadPage: 'Lataa sivu uudelleen',
  playWithoutSaving: 'Pelaa tallentamatta',
  backToSaves: 'Takaisin tallennettuihin peleihin',
  continueFromCheckpoint: 'Jatka viimeisestä välitallennuksesta',
};

/**
 * stillInMemory holds only while the page stays open, which is why leaving is labelled as leaving
 * without saving and not merely as closing.
 */
export const unwrittenFilesDialog: PartialTree<typeof english.unwrittenFilesDialog> = {
  title: 'Peliäsi ei ole tallennettu!',
  storageFull: 'Tallennustila on lopussa. Vapauta tilaa tältä laitteelta ja yritä uudelleen.',
  // For failures other than full storage, which has its own fixed text with advice on freeing
  // space. The colon lets any reason follow without fitting the Finnish grammar.
  otherReason: (reason) => `Selain ei voinut tallentaa sitä: ${reason}`,
  stillInMemory: 'Mitään ei katoa niin kauan kuin tämä sivu on auki.',
  tryAgain: 'Yritä uudelleen',
  trying: 'Yritetään...',
  playOn: 'Jatka peliä',
  leaveWithoutSaving: 'Poistu tallentamatta',
  notice: 'Ei tallennettu',
};
