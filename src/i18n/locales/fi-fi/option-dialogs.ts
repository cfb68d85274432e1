/*
 * Contains the Finnish text for the client's settings, the tile set manager and the prompt that
 * offers controller support. Fixed labels sit beside small functions that insert an option, file,
 * layout or action name into a sentence. Finnish would normally inflect such names, so the
 * sentences are arranged to let them stand in their basic form. Some strings begin with a space,
 * which is part of the value and matters when they are joined to other text.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/option-dialogs';

/**
 * The entries under hints start with a space so they can be placed straight after another
 * sentence; trimming it would make the words run together. Two hints about Vulture tiles say
 * opposite things, one that the setting is always on and one that it is off, so they must not be
 * exchanged. The two storage notices also differ: unsaved settings still work until the page
 * closes, but a language change needs a reload and so cannot take effect at all.
 */
export const clientOptionsDialog: PartialTree<typeof english.clientOptionsDialog> = {
  closeLabel: 'Sulje Vorlith -asetukset',
  title: 'Vorlith:n asiakasasetukset',
  categoriesLabel: 'Asetusten luokat',
  // Putting the name before the colon avoids inflecting it: "Ääni" gives "Ääni: tietoja".
  informationAbout: (option) => `${option}: tietoja`,
  resetPrompt: 'Palautetaanko Vorlith -asetukset oletuksiin? Omat ruutusetit säilyvät.',
  notStored: {
    title: 'Asetuksiasi ei ole tallennettu.',
    message: 'Ne ovat voimassa vain, kunnes suljet tämän sivun. Ehkä laitteessa ei ole enää tilaa.',
  },
  languageNotStored: {
    title: 'Kieli pysyy ennallaan.',
    message:
      'Kielen vaihto vaatii sivun lataamisen uudelleen, eikä tämä selain pystynyt tallentamaan valintaasi.',
  },
  updates: {
    checkOnLaunchLabel: 'Tarkista päivitykset käynnistettäessä',
    checkOnLaunchDescription: 'Etsi uusia julkaisuja GitHubista, kun asiakasohjelma käynnistyy.',
    title: 'Pelin päivitykset',
    description: 'Vertaa tätä versiota uusimpaan GitHub-julkaisuun.',
    idle: 'Paina Tarkista päivitykset -painiketta verrataksesi tätä buildia GitHub-julkaisuihin.',
    button: 'Tarkista päivitykset',
    notSetUp: 'Tällä buildilla ei ole tarkistettavia julkaisuja',
    openGitHubReleases: 'Avaa GitHub-julkaisut',
  },
  buttons: {
    manageTileSets: 'Hallitse ruutusettejä',
    remapController: 'Määritä ohjain',
    resetControllerDefaults: 'Palauta ohjaimen oletukset',
  },
  hints: {
    darkWallsAlwaysEnabled: ' Aina käytössä, kun Vulture-ruudut on valittu.',
    darkWallsDisabledByVulture: ' Ei käytössä, kun Vulture-ruudut on valittu.',
    enableDarkWallsFirst:
      ' Ota ensin käyttöön Vanhojen pelien pimeät seinät tai Omat pimeät seinät NetHack 5.0:ssa.',
    enableFpsFirst: ' Ota ensin käyttöön Ensimmäisen persoonan tila Näyttö-osiossa.',
    notInTerminal: ' Ei käytettävissä Pääte-näyttötilassa.',
    // Keeps the same leading space as the fixed hints around it. The option name should be the
    // translated label the player sees, or the setting will be hard to find.
    enableFirst: (option) => ` Ota ensin käyttöön ${option}.`,
    languageAfterGame: 'Uusi kieli tulee näkyviin heti, kun poistut tästä pelistä.',
  },
  darkWallControls: {
    normal: 'Normaali',
    fps: 'FPS-tila',
    normalAria: 'Pimeän seinän väri (normaali tila)',
    fpsAria: 'Pimeän seinän väri (FPS-tila)',
    gridLines: 'Ruudukon viivat',
    intensity: 'Voimakkuus',
  },
  controllerRemap: {
    title: 'Ohjaimen määritys',
    closeLabel: 'Sulje ohjaimen määritys',
    hint: 'Valitse paikka ja paina sitten painiketta tai liikuta tattia. Joka toiminnolla on kaksi paikkaa.',
    // The case ending sits on toiminnolle, so the action name is inserted unchanged. Action
    // "Juokse" and slot 2 give "Odotetaan painiketta toiminnolle Juokse (paikka 2).", followed by
    // the advice to press ESC to cancel.
    listeningFor: (action, slot) =>
      `Odotetaan painiketta toiminnolle ${action} (paikka ${slot}). Peruuta painamalla ESC.`,
  },
};

/**
 * Covers both creating and editing a set, with separate titles and save labels for each. The two
 * ways of removing a background need clearly different descriptions: one compares with a chosen
 * background tile, the other removes only pixels that match one RGB colour exactly. The layout
 * labels name game versions whose tile order the image follows, so the version numbers must not be
 * altered.
 */
export const tilesetManagerDialog: PartialTree<typeof english.tilesetManagerDialog> = {
  closeLabel: 'Sulje ruutusettien hallinta',
  title: 'Hallitse ruutusettejä',
  description: 'Tuo omia ruutusettejä ja säädä, miten kukin piirretään.',
  createTitle: 'Uusi ruutusetti',
  editTitle: 'Muokkaa ruutusettiä',
  // The label comes after a colon and needs no ending; the plain editTitle serves where there is
  // no name to show.
  editTitleWithName: (label) => `Muokkaa ruutusettiä: ${label}`,
  tileSetName: 'Ruutusetin nimi',
  tileSetPlaceholder: 'Oma ruutusetti',
  builtInNamesLocked: 'Sisäänrakennettujen ruutusettien nimiä ei voi muuttaa.',
  tileLayoutVersion: 'Ruutujen asettelu',
  layoutSlashem: "Slash'EM-asettelu",
  layout343: 'NetHack 3.4.3 -asettelu',
  layout367: 'NetHack 3.6.7 -asettelu',
  layout5: 'NetHack 5.0 -asettelu',
  tileLayoutDescription: 'Valitse peli, jonka ruutujärjestystä kuva noudattaa.',
  tileImage: 'Ruutukuva',
  tileImageOptional: 'Uusi ruutukuva (valinnainen)',
  // Describes a file that has just been picked, in contrast to the one already in use.
  selectedFile: (file) => `Valittu: ${file}`,
  // File names are inserted as they are, without shortening.
  currentFile: (file) => `Nykyinen: ${file}`,
  weaponSpriteFlip: 'Käännä FPS-ase',
  weaponSpriteFlipDescription: 'Peilaa kädessäsi olevan aseen, jos se osoittaa väärään suuntaan.',
  uploadedImage: 'ladattu kuva',
  backgroundRemovalDescription:
    'Leikkaa ruudun tausta pois hirviöistä ja esineistä joko taustaruudun tai yhden värin perusteella.',
  backgroundTileRemoval: 'Poisto taustaruudulla',
  backgroundTileRemovalDescription: 'Poista kaikki, mikä näyttää valitulta taustaruudulta.',
  solidChromaKey: 'Yksivärinen kroma-avain',
  solidChromaKeyDescription: 'Poista kaikki pikselit, jotka ovat täsmälleen tätä RGB-väriä.',
  clickToPickFromAtlas: 'Napsauta ja valitse kuvakartasta',
  saveFirstThenEdit: 'Luo ruutusetti ensin ja säädä sitten, miten se piirretään.',
  createTileSet: 'Luo ruutusetti',
  saveTileSet: 'Tallenna ruutusetti',
  saveTileSettings: 'Tallenna ruutuasetukset',
  importNewTileSet: '+ Tuo uusi ruutusetti',
  noUploadedTilesets: 'Ei ladattuja ruutusettejä.',
  selectedSuffix: ' (valittu)',
  editingSuffix: ' (muokataan)',
  // A file "omat.png" with layout "3.6.7" gives "omat.png | ladattu | asettelu 3.6.7". The word
  // ladattu is what marks the set as the player's own.
  uploadedDetails: (file, layout) => `${file} | ladattu | asettelu ${layout}`,
  // Leads with the layout because a built-in set has no uploaded file to name.
  builtInDetails: (layout) => `${layout} | sisäänrakennettu`,
};

/**
 * Phrased as a yes-or-no question, so the answers beside it should be able to stand as yes and no.
 */
export const controllerSupportDialog: PartialTree<typeof english.controllerSupportDialog> = {
  prompt: 'Ohjain havaittu. Otetaanko ohjaintuki käyttöön?',
};
