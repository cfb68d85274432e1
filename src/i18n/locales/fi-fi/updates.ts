/*
 * Holds the Finnish text shown while the game starts and while updates are checked for,
 * downloaded, cancelled or applied. Most entries are fixed strings for one state or outcome; three
 * are functions that insert a progress position, a count or a failure reason. The logic that picks
 * a message lies with the caller, as nothing here depends on state.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/updates';

/**
 * The nested loading group covers startup steps, while the flat keys cover the update process.
 * Similar outcomes keep separate keys, such as latestAlreadyInstalled and
 * latestAlreadyInstalledOptions, so each can be worded for its own place.
 */
export const update: PartialTree<typeof english.update> = {
  loading: {
    startupData: 'Ladataan aloitustietoja...',
    tileset: 'Ladataan ruutusettiä...',
    runtime: 'Käynnistetään paikallista runtimea...',
  },
  runtimeStoppedBeforeStartup: 'Paikallinen NetHack-runtime pysähtyi ennen kuin käynnistys valmistui.',
  preparingDownload: 'Valmistellaan latausta...',
  idleStatus: 'Päivitys ei ole käynnissä.',
  // Both numbers are printed as given, with no offset added, so the caller must pass a position
  // that already counts from one: 2 and 5 give "Tiedosto 2/5".
  fileProgress: (number, count) => `Tiedosto ${number}/${count}`,
  unexpectedCheckFailure: 'Odottamaton virhe päivitysten tarkistuksessa.',
  cancelRequested: 'Peruutetaan päivitystä...',
  stoppingActiveDownloadTask: 'Pysäytetään latausta...',
  unableToCancelDownload: 'Latausta ei voitu peruuttaa.',
  noActiveDownloadToCancel: 'Peruutettavaa latausta ei ole.',
  startingDownload: 'Aloitetaan latausta...',
  canceled: 'Päivitys peruutettu.',
  unableToDownloadAndApply: 'Päivitystä ei voitu ladata ja asentaa.',
  failed: 'Päivitys epäonnistui.',
  latestAlreadyInstalled: 'Uusin päivitys on jo asennettu.',
  downloadComplete: 'Lataus valmis.',
  nothingAppliedTryAgain: 'Mitään ei päivitetty. Yritä uudelleen.',
  noFilesApplied: 'Yhtään tiedostoa ei päivitetty.',
  unexpectedFailure: 'Odottamaton virhe päivityksessä.',
  checkingForUpdates: 'Tarkistetaan GitHub-julkaisuja...',
  unsupportedPlatform: 'Päivitykset eivät ole käytettävissä tällä alustalla.',
  latestAlreadyInstalledOptions: 'Sinulla on jo pelin uusin versio.',
  oneUpdateAvailable: 'Uudempi peliversio on saatavilla. Haluatko päivittää?',
  // The wording is fixed to the form Finnish uses after numbers above one, and there is no branch
  // on count. A single update has its own string, oneUpdateAvailable; 3 gives "3 uudempaa
  // peliversiota on saatavilla. Haluatko päivittää?".
  manyUpdatesAvailable: (count) => `${count} uudempaa peliversiota on saatavilla. Haluatko päivittää?`,
  // The reason is appended as it stands, untranslated, and no full stop is added after it.
  updateCheckFailed: (reason) => `GitHub-julkaisujen tarkistus epäonnistui: ${reason}`,
};
