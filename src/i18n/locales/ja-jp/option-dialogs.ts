/*
 * Holds the Japanese text for three dialogs: client options, tileset management and the controller
 * prompt. Most entries are fixed strings; entries that need a runtime value are arrow functions
 * that build the sentence when called. Their parameters carry no annotations because their types
 * come from the English objects through the declared type of each constant.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/option-dialogs';

/**
 * The hints begin with a space, except languageAfterGame, so they can follow a description
 * directly; trimming them would run two sentences together. The idle text under updates quotes the
 * caption of the button entry word for word, so change both together or the instruction will point
 * to a button that does not exist.
 */
export const clientOptionsDialog: PartialTree<typeof english.clientOptionsDialog> = {
  closeLabel: 'Vorlith オプションを閉じる',
  title: 'Vorlith クライアントオプション',
  categoriesLabel: '設定の分類',
  // The option name comes first, so an argument of '言語' gives '言語: 説明'.
  informationAbout: (option) => `${option}: 説明`,
  resetPrompt: 'Vorlith オプションをデフォルトに戻しますか？ 追加したタイルセットは残ります。',
  notStored: {
    title: 'オプションは保存されていません。',
    message: 'このページを閉じるまでの間だけ有効です。この端末の空き容量が足りないのかもしれません。',
  },
  languageNotStored: {
    title: '言語はそのままです。',
    message: '言語を変えるにはページの再読み込みが必要ですが、このブラウザーは選択を保存できませんでした。',
  },
  updates: {
    checkOnLaunchLabel: '起動時に更新を確認',
    checkOnLaunchDescription: 'クライアントの起動時に、GitHub で新しいリリースを探します。',
    title: 'ゲームの更新',
    description: 'このバージョンを GitHub の最新リリースと比べます。',
    idle: '更新を確認 を押すと、このビルドを GitHub のリリースと比べます。',
    button: '更新を確認',
    notSetUp: 'このビルドには確認できるリリースがありません',
    openGitHubReleases: 'GitHub のリリースを開く',
  },
  buttons: {
    manageTileSets: 'タイルセットを管理',
    remapController: 'コントローラーの割り当て',
    resetControllerDefaults: 'コントローラーをデフォルトに戻す',
  },
  hints: {
    darkWallsAlwaysEnabled: ' Vulture のタイルを使っている間は、いつも有効です。',
    darkWallsDisabledByVulture: ' Vulture のタイルを使っている間は、無効です。',
    enableDarkWallsFirst:
      ' 先に、暗い通路の壁を補う設定か、NetHack 5.0 の暗い壁を変更する設定を有効にしてください。',
    enableFpsFirst: ' 先に、表示タブで一人称モードを有効にしてください。',
    notInTerminal: ' ターミナル表示モードでは使えません。',
    // The corner brackets are added here, so pass the bare option label; the result keeps the
    // leading space that most of its sibling hints have.
    enableFirst: (option) => ` 先に「${option}」をオンにしてください。`,
    languageAfterGame: '新しい言語は、このゲームを終えるとすぐに表示されます。',
  },
  darkWallControls: {
    normal: '通常',
    fps: 'FPS',
    normalAria: '暗い壁の単色（通常モード）',
    fpsAria: '暗い壁の単色（FPS モード）',
    gridLines: 'グリッド線',
    intensity: '濃さ',
  },
  controllerRemap: {
    title: 'コントローラーの割り当て',
    closeLabel: 'コントローラーの割り当てを閉じる',
    hint: 'スロットを選んでから、ボタンを押すかスティックを倒してください。どの操作にも 2 つのスロットがあります。',
    // The slot is printed as passed, with no offset: slot 1 reads 'スロット 1', while a zero-based
    // index would show 'スロット 0'.
    listeningFor: (action, slot) => `${action} の入力を待っています (スロット ${slot})。ESC でキャンセル。`,
  },
};

/**
 * The two suffixes at the end start with a space because they are meant to follow a name; without
 * it the bracket would touch the last character.
 */
export const tilesetManagerDialog: PartialTree<typeof english.tilesetManagerDialog> = {
  closeLabel: 'タイルセット管理を閉じる',
  title: 'タイルセットの管理',
  description: '自分のタイルセットを読み込み、それぞれの表示を調整します。',
  createTitle: '新しいタイルセット',
  editTitle: 'タイルセットを編集',
  // Variant of editTitle for when a label is known; an empty label would leave the colon dangling.
  editTitleWithName: (label) => `タイルセットを編集: ${label}`,
  tileSetName: 'タイルセット名',
  tileSetPlaceholder: 'マイタイルセット',
  builtInNamesLocked: '内蔵タイルセットの名前は変更できません。',
  tileLayoutVersion: 'タイルの配置',
  layoutSlashem: "Slash'EM の配置",
  layout343: 'NetHack 3.4.3 の配置',
  layout367: 'NetHack 3.6.7 の配置',
  layout5: 'NetHack 5.0 の配置',
  tileLayoutDescription: '画像のタイルがどのゲームの順に並んでいるかを選びます。',
  tileImage: 'タイル画像',
  tileImageOptional: '新しいタイル画像（任意）',
  selectedFile: (file) => `選択中: ${file}`,
  currentFile: (file) => `現在: ${file}`,
  weaponSpriteFlip: 'FPS武器を反転',
  weaponSpriteFlipDescription: '手に持った武器の向きが逆なら、左右を反転します。',
  uploadedImage: 'アップロード済み画像',
  backgroundRemovalDescription:
    '背景タイルか 1 つの色を基準にして、モンスターとアイテムからタイルの背景を切り抜きます。',
  backgroundTileRemoval: '背景タイルで除去',
  backgroundTileRemovalDescription: '選んだ背景タイルと同じに見える部分を消します。',
  solidChromaKey: '単色クロマキー',
  solidChromaKeyDescription: 'この色とまったく同じ画素をすべて消します。',
  clickToPickFromAtlas: 'クリックしてアトラスから選択',
  saveFirstThenEdit: '先にタイルセットを作成してから、表示を調整してください。',
  createTileSet: 'タイルセットを作成',
  saveTileSet: 'タイルセットを保存',
  saveTileSettings: 'タイル設定を保存',
  importNewTileSet: '+ 新しいタイルセットを読み込み',
  noUploadedTilesets: 'アップロードしたタイルセットはありません。',
  selectedSuffix: ' (選択中)',
  editingSuffix: ' (編集中)',
  // Here the word 配置 precedes the layout, so 'a.png' and '3.6.7' give 'a.png | アップロード済み | 配置
  // 3.6.7'. Passing one of the layout labels above would repeat that word.
  uploadedDetails: (file, layout) => `${file} | アップロード済み | 配置 ${layout}`,
  // Takes no file name and puts the layout first, so '3.6.7' gives '3.6.7 | 内蔵'.
  builtInDetails: (layout) => `${layout} | 内蔵`,
};

export const controllerSupportDialog: PartialTree<typeof english.controllerSupportDialog> = {
  prompt: 'コントローラーを検出しました。コントローラー操作を有効にしますか？',
};
