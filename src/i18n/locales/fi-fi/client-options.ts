/*
 * Supplies the Finnish text for the client options screen: group and section headings, the label
 * and description of each setting, and the tabs. Settings with a fixed set of choices also carry
 * an options map, whose keys identify the choices and whose values are the names shown. No setting
 * values, defaults or limits are stored here, so editing this table changes wording and not
 * behaviour. The keys must match the English table, which is used for type checking only.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/client-options';

/**
 * Some descriptions quote text from other entries, and nothing links them. inventoryTileOnlyMotion
 * and inventoryFixedTileSize both name "Vähennä tavaroiden liikettä", the label of
 * reduceInventoryMotion, and tilesetPath names "Ruudut", the tiles choice of tilesetMode. Renaming
 * such a label means editing those descriptions too. The text of overrideNh5DarkCorridorWallTiles
 * speaks of the tile or colour chosen below it, so it also depends on the order in which the
 * settings are displayed. Inside options, translate the values and leave keys such as taa or
 * veryLow alone.
 */
export const clientOptions: PartialTree<typeof english.clientOptions> = {
  config: {
    groupControls: 'Ohjaus',
    groupInterface: 'Käyttöliittymä',
    groupSound: 'Ääni',
    groupMobileControls: 'Mobiiliohjaus',
    groupCombat: 'Taistelu',
    groupCompatibility: 'Yhteensopivuus',
    sectionControlsController: 'Ohjain',
    sectionControlsLook: 'Katselu',
    sectionControlsMovement: 'Liikkuminen',
    sectionDisplayCamera: 'Kamera',
    sectionDisplayGraphics: 'Grafiikka',
    sectionDisplayInterface: 'Käyttöliittymä',
    sectionDisplayMessages: 'Viestit',
    sectionMobileSafeZone: 'Turva-alue',
    sectionDisplayMinimap: 'Minikartta',
    sectionDisplayInventory: 'Tavarat',
    sectionCombatBlood: 'Veritehosteet',
    manualMobileBottomSafeZonePreview: 'Alareunan turva-alue',
    manualMobileRightSafeZonePreview: 'Oikean reunan turva-alue',
    controllerEnabled: {
      label: 'Ota ohjain käyttöön',
      description: 'Pelaa peliä ja käytä sen valintaikkunoita ohjaimella.',
    },
    invertLookYAxis: {
      label: 'Käänteinen pystykatselu',
      description: 'Vaihda ylös ja alas keskenään, kun katselet hiirellä tai sormella.',
    },
    fpsLookSensitivityX: {
      label: 'Katselun herkkyys sivusuunnassa',
      description: 'Säädä, kuinka nopeasti ensimmäisen persoonan näkymä kääntyy sivuille.',
    },
    fpsLookSensitivityY: {
      label: 'Katselun herkkyys pystysuunnassa',
      description: 'Säädä, kuinka nopeasti ensimmäisen persoonan näkymä kääntyy ylös ja alas.',
    },
    snapCameraYawToNearest45: {
      label: 'Kohdista kamera 45 asteeseen',
      description: 'Kun päästät irti ylhäältä kuvaavasta kamerasta, se kääntyy lähimpään 45 asteen suuntaan.',
    },
    cameraRelativeMovement: {
      label: 'Liiku kameran mukaan',
      description:
        'Liikenäppäimet ja pyyhkäisyt kääntyvät ylhäältä kuvaavan kameran mukana, joten ylös vie aina poispäin sinusta.',
    },
    fpsWasdKeyboardMovementEnabled: {
      label: 'WASD-näppäimistöliike',
      description:
        'Liiku ensimmäisen persoonan tilassa näppäimillä W, A, S ja D. Poista käytöstä, jos haluat käyttää niitä NetHackin komentoina.',
    },
    controllerFpsMoveRepeatMs: {
      label: 'Vasemman tatin toisto ensimmäisessä persoonassa',
      description:
        'Säädä askelten väliä, kun pidät vasenta tattia käännettynä ensimmäisen persoonan tilassa.',
    },
    fpsMode: {
      label: 'Ensimmäisen persoonan tila',
      description: 'Katso luolastoa hahmosi silmin.',
    },
    fpsFlattenEntityBillboards: {
      label: 'Litistä rakenteet olentojen alla',
      description:
        'Ylhäältä katsottuna portaat, suihkulähteet ja alttarit makaavat litteinä olentojen alla. Ensimmäisessä persoonassa esineet ja olennot kallistuvat katsetta kohti eivätkä seiso pystyssä. Vulture-ruudut seisovat aina pystyssä.',
    },
    fpsHeldWeaponVisible: {
      label: 'Näytä FPS-ase',
      description: 'Näytä kädessäsi oleva ase ensimmäisen persoonan tilassa.',
    },
    showItemsUnderPlayerInOverheadTilesMode: {
      label: 'Näytä esineet pelaajan alla',
      description: 'Näytä ylhäältä katsottaessa, mitä hahmosi alla on.',
    },
    fpsFov: {
      label: 'Näkökenttä',
      description: 'Säädä, kuinka laajalti luolasto näkyy ensimmäisen persoonan tilassa.',
    },
    tilesetPath: {
      label: 'Ruutusetti',
      description: 'Valitse, millä kuvilla Ruudut-näyttötila piirretään.',
    },
    lightingEnabled: {
      label: 'Dynaaminen valaistus',
      description: 'Valaise luolasto hahmosi ympäriltä ja pimennä muu.',
    },
    blockAmbientOcclusion: {
      label: 'Nurkkien varjostus',
      description: 'Piirrä pehmeät varjot seinän ja lattian rajaan.',
    },
    brightness: {
      label: 'Kirkkaus',
      description: 'Vaalenna tai tummenna luolastoa.',
    },
    contrast: {
      label: 'Kontrasti',
      description: 'Säädä vaalean ja tumman eroa.',
    },
    gamma: {
      label: 'Gammakorjaus',
      description: 'Vaalenna tai tummenna keskisävyjä koskematta mustaan ja valkoiseen.',
    },
    uiFontScale: {
      label: 'Käyttöliittymän tekstikoko',
      description: 'Säädä valikoiden, valintaikkunoiden ja paneelien tekstin kokoa.',
    },
    animatedMovement: {
      label: 'Animoitu liike',
      description: 'Olennot liukuvat ruudusta toiseen.',
    },
    disableAnimatedTransitions: {
      label: 'Poista siirtymäanimaatiot käytöstä',
      description: 'Avaa ja sulje valintaikkunat heti, ilman häivytystä.',
    },
    uiTileBackgroundRemoval: {
      label: 'Poista kuvakkeiden taustat',
      description: 'Leikkaa ruudun tausta pois valikoiden ja tavaroiden kuvakkeista.',
    },
    desktopMessageLogWindowScale: {
      label: 'Viestilokin koko',
      description: 'Säädä viestilokin ikkunan kokoa työpöydällä.',
    },
    liveMessageLog: {
      label: 'Live-viestiloki',
      description: 'Näytä pelin viestit vierivässä lokissa.',
    },
    showPersistentMobileMessageLog: {
      label: 'Pidä viestiloki näkyvissä',
      description: 'Uusimmat viestit pysyvät näkyvissä pelin aikana. Loki-painike avaa koko lokin.',
    },
    rumbleEnabled: {
      label: 'Värinä',
      description: 'Laite värähtää, kun aiheutat tai saat vahinkoa.',
    },
    manualMobileBottomSafeZoneEnabled: {
      label: 'Oma turva-alue',
      description: 'Säädä näytön reunojen vapaa tila itse laitteen ilmoittaman sijaan.',
    },
    manualMobileBottomSafeZoneVerticalPx: {
      label: 'Alareunan turva-alue (pysty)',
      description: 'Jätä näin paljon tilaa alareunaan, kun laite on pystyasennossa.',
    },
    manualMobileBottomSafeZoneHorizontalPx: {
      label: 'Alareunan turva-alue (vaaka)',
      description: 'Jätä näin paljon tilaa alareunaan, kun laite on vaaka-asennossa.',
    },
    manualMobileRightSafeZoneHorizontalPx: {
      label: 'Oikean reunan turva-alue (vaaka)',
      description: 'Jätä näin paljon tilaa oikeaan reunaan, kun laite on vaaka-asennossa.',
    },
    liveMessageDisplayTimeMs: {
      label: 'Viestien näkymisaika',
      description: 'Säädä, kuinka kauan leijuva viesti näkyy täysin.',
    },
    liveMessageFadeOutTimeMs: {
      label: 'Viestien häivytysaika',
      description: 'Säädä, kuinka kauan leijuvan viestin häipyminen kestää.',
    },
    liveMessageLogFontScale: {
      label: 'Leijuvien viestien tekstikoko',
      description: 'Säädä leijuvien viestien ja viestilokin tekstin kokoa.',
    },
    minimap: {
      label: 'Minikartta',
      description: 'Näytä pieni kartta koko tasosta.',
    },
    minimapScale: {
      label: 'Minikartan koko',
      description: 'Säädä minikartan kokoa.',
    },
    reduceInventoryMotion: {
      label: 'Vähennä tavaroiden liikettä',
      description: 'Tavaraluettelo pysyy paikallaan, eivätkä rivit suurene osoittimen lähellä.',
    },
    inventoryTileOnlyMotion: {
      label: 'Suurenna vain kuvakkeet',
      description:
        'Kuvakkeet suurenevat osoittimen lähellä, mutta rivit eivät. Vaatii, että Vähennä tavaroiden liikettä -asetus on pois päältä.',
    },
    soundEnabled: {
      label: 'Ota ääni käyttöön',
      description: 'Toista äänitehosteet. Niiden poistaminen voi auttaa hidasta laitetta.',
    },
    invertTouchPanningDirection: {
      label: 'Käänteinen vierityssuunta',
      description: 'Vaihda suunta, johon kamera liikkuu vetäessäsi.',
    },
    damageNumbers: {
      label: 'Vahinkonumerot',
      description: 'Näytä vahinko ja paraneminen leijuvina numeroina.',
    },
    displayStatChangesAbovePlayer: {
      label: 'Ominaisuuksien muutokset',
      description: 'Näytä ominaisuuksiesi muutokset hahmosi yllä.',
    },
    displayXpGainsAbovePlayer: {
      label: 'Kokemuksen kertyminen',
      description: 'Näytä saamasi XP hahmosi yllä.',
    },
    tileShakeOnHit: {
      label: 'Ruudun tärähdys',
      description: 'Ruutu tärähtää, kun siihen osuu isku.',
    },
    blood: {
      label: 'Veri',
      description: 'Näytä verta, kun olentoon osuu.',
    },
    bloodMist: {
      label: 'Verisumu',
      description: 'Osumasta roiskuu veripisaroita ilmaan.',
    },
    bloodGround: {
      label: 'Veriroiskeet',
      description: 'Lattialle jää veritahroja.',
    },
    bloodStrength: {
      label: 'Veren voimakkuus',
      description: 'Säädä, kuinka sakeaa ja punaista veri on.',
    },
    bloodColorLightHex: {
      label: 'Vaalean veren väri',
      description: 'Valitse tuoreiden veritahrojen väri.',
    },
    bloodColorDarkHex: {
      label: 'Tumman veren väri',
      description: 'Valitse sakeiden veritahrojen väri.',
    },
    bloodMistColorHex: {
      label: 'Verisumun väri',
      description: 'Valitse ilmassa leijuvan veren väri.',
    },
    monsterShatter: {
      label: 'Hajota hirviöt',
      description: 'Voitetut hirviöt hajoavat palasiksi.',
    },
    monsterShatterBloodBorders: {
      label: 'Veriset reunat',
      description: 'Palasten murtoreunat värjätään verenpunaisiksi.',
    },
    darkCorridorWalls367: {
      label: 'Vanhojen pelien pimeät seinät',
      description: "Piirrä pimeiden käytävien seinät, jotka NetHack 3.6.7 ja Slash'EM jättävät pois.",
    },
    overrideNh5DarkCorridorWallTiles: {
      label: 'Omat pimeät seinät NetHack 5.0:ssa',
      description: 'Käytä alla valittua ruutua tai väriä myös NetHack 5.0:n pimeiden käytävien seiniin.',
    },
    darkCorridorWallTileOverrideEnabled: {
      label: 'Pimeiden seinien oma ruutu',
      description: 'Piirrä pimeiden käytävien seinät valitsemallasi ruudulla.',
    },
    darkCorridorWallSolidColorOverrideEnabled: {
      label: 'Pimeiden seinien oma väri',
      description: 'Piirrä pimeiden käytävien seinät yhdellä värillä.',
    },
    locale: {
      label: 'Kieli',
      description: 'Valitse käyttöliittymän kieli. Sivu latautuu uudelleen, kun kieli vaihtuu.',
      options: {
        en: 'Englanti',
      },
    },
    tilesetMode: {
      label: 'Näyttötila',
      description: 'Piirrä luolasto 3D-tekstinä, kuvaruutuina tai perinteisenä päätteenä.',
      options: {
        ascii: 'ASCII-grafiikka',
        tiles: 'Ruudut',
        terminal: 'Pääte',
      },
    },
    asciiColorMode: {
      label: 'ASCII-värit',
      description:
        'ASCII-glyfien väritys. Klassinen käyttää NetHackin omia värejä tummalla taustalla ja korostaa lemmikit käänteisin värein. Vorlith käyttää sovelluksen omaa piirtotapaa sellaisenaan.',
      options: {
        vorlith: 'Vorlith',
        classic: 'Klassinen',
        terminal: 'Pääte',
      },
    },
    antialiasing: {
      label: 'Reunojen pehmennys',
      description: 'Pehmennä 3D-kuvan reunoja. FXAA on kevyempi kuin TAA.',
      options: {
        taa: 'TAA-pehmennys',
        fxaa: 'FXAA-pehmennys',
      },
    },
    desktopTouchInterfaceMode: {
      label: 'Kosketusohjaus työpöydällä',
      description: 'Näytä kosketuspainikkeet työpöydällä pysty- tai vaaka-asettelussa.',
      options: {
        off: 'Pois',
        portrait: 'Pysty',
        landscape: 'Vaaka',
      },
    },
    minimapColorMode: {
      label: 'Minikartan värit',
      description: 'Piirrä minikartta Vorlithin omilla väreillä tai NetHackin päätteen väreillä.',
      options: {
        vorlith: 'Vorlith',
        terminal: 'Pääte',
      },
    },
    inventoryFixedTileSize: {
      label: 'Kuvakkeiden kiinteä koko',
      description: 'Säädä tavaroiden kuvakkeiden kokoa, kun Vähennä tavaroiden liikettä -asetus on päällä.',
      options: {
        none: 'Ei kuvakkeita',
        small: 'Pieni',
        medium: 'Keskikoko',
        large: 'Suuri',
      },
    },
    bloodDetail: {
      label: 'Veren yksityiskohdat',
      description: 'Säädä, kuinka tarkasti veritahrat piirretään. Matalampi on nopeampi.',
      options: {
        veryLow: 'Erittäin matala',
        low: 'Matala',
        medium: 'Keskitaso',
        high: 'Korkea',
      },
    },
  },
  tabs: {
    display: {
      label: 'Näyttö',
      description: 'Käyttöliittymän ja näytön asetukset.',
    },
    mobile: {
      label: 'Mobiili',
      description: 'Käyttöliittymän ja pelin asetukset mobiililaitteille.',
    },
    controls: {
      label: 'Ohjaus',
      description: 'Ohjaimen painikkeet, FPS-tila ja katselu.',
    },
    sound: {
      label: 'Ääni',
      description: 'Äänentoisto ja suorituskykyyn vaikuttavat ääniasetukset.',
    },
    combat: {
      label: 'Taistelu',
      description: 'Iskujen tuntuma ja näkyvät tehosteet.',
    },
    compatibility: {
      label: 'Yhteensopivuus',
      description: 'Yhteensopivuus NetHackin versioiden kanssa ja pelin käyttäytyminen.',
    },
    updates: {
      label: 'Päivitykset',
      description: 'Tarkista pelin päivitykset verkosta ja katso odottavat muutokset.',
    },
  },
};
