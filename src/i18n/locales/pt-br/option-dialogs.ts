/*
 * Holds the Brazilian Portuguese text for the client options, the tileset manager and the prompt
 * that offers controller support. Each dialog has its own object typed against the English one,
 * with related text grouped in nested objects. Most entries are fixed strings; the functions
 * insert an option, action, file or layout name exactly as the caller passes it. Some strings
 * quote labels used elsewhere in the interface, so a label and the sentences that mention it have
 * to change together.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/option-dialogs';

/**
 * `updates.idle` tells the player to press "Verificar atualizações", which is the text of
 * `updates.button`, so the two must stay identical. The entries in `hints` likewise quote option
 * names and the "Exibição" category as the player sees them. Those hints start with a space,
 * except `languageAfterGame`, so that they can follow another sentence directly; trimming them
 * would run the words together.
 */
export const clientOptionsDialog: PartialTree<typeof english.clientOptionsDialog> = {
  closeLabel: 'Fechar opções do Vorlith',
  title: 'Opções do cliente Vorlith',
  categoriesLabel: 'Categorias de configurações',
  // The name comes first and the fixed word follows a colon, which avoids choosing an article or a
  // gender for the option: 'Som' gives "Som: informações".
  informationAbout: (option) => `${option}: informações`,
  resetPrompt: 'Restaurar os padrões das opções do Vorlith? Os tilesets personalizados serão mantidos.',
  notStored: {
    title: 'Suas opções não estão salvas.',
    message: 'Elas só valem até você fechar esta página. Talvez não haja mais espaço neste dispositivo.',
  },
  languageNotStored: {
    title: 'O idioma continua o mesmo.',
    message:
      'Para mudá-lo, a página precisa ser recarregada, e este navegador não conseguiu salvar sua escolha.',
  },
  updates: {
    checkOnLaunchLabel: 'Verificar atualizações ao iniciar',
    checkOnLaunchDescription: 'Procura novos lançamentos no GitHub quando o cliente inicia.',
    title: 'Atualizações do jogo',
    description: 'Compara esta versão com o lançamento mais recente no GitHub.',
    idle: 'Pressione Verificar atualizações para comparar esta build com os lançamentos do GitHub.',
    button: 'Verificar atualizações',
    notSetUp: 'Esta build não tem lançamentos para verificar',
    openGitHubReleases: 'Abrir lançamentos do GitHub',
  },
  buttons: {
    manageTileSets: 'Gerenciar tilesets',
    remapController: 'Remapear',
    resetControllerDefaults: 'Restaurar padrões do controle',
  },
  hints: {
    darkWallsAlwaysEnabled: ' Sempre ativado com os tiles Vulture.',
    darkWallsDisabledByVulture: ' Desativado com os tiles Vulture.',
    enableDarkWallsFirst:
      ' Ative antes Paredes escuras em versões antigas ou Paredes escuras próprias no NetHack 5.0.',
    enableFpsFirst: ' Ative antes Modo em primeira pessoa em Exibição.',
    notInTerminal: ' Não disponível no modo de exibição Terminal.',
    // Keeps the same leading space as the fixed hints: 'Minimapa' gives " Ative antes Minimapa."
    // with the space included.
    enableFirst: (option) => ` Ative antes ${option}.`,
    languageAfterGame: 'O novo idioma aparece assim que você sair deste jogo.',
  },
  darkWallControls: {
    normal: 'Modo normal',
    fps: 'Modo FPS',
    normalAria: 'Cor sólida das paredes escuras (modo normal)',
    fpsAria: 'Cor sólida das paredes escuras (modo FPS)',
    gridLines: 'Linhas de grade',
    intensity: 'Intensidade',
  },
  controllerRemap: {
    title: 'Botões do controle',
    closeLabel: 'Fechar remapeamento do controle',
    hint: 'Selecione um slot e pressione um botão ou mova um analógico. Cada ação tem dois slots.',
    // The action name comes first and the slot second; ('Pular', 2) gives "Aguardando Pular (slot
    // 2). Pressione ESC para cancelar."
    listeningFor: (action, slot) => `Aguardando ${action} (slot ${slot}). Pressione ESC para cancelar.`,
  },
};

/**
 * `selectedSuffix` and `editingSuffix` begin with a space because they are meant to be added
 * straight after a tileset name. The Slash'EM label is in double quotes because it contains an
 * apostrophe.
 */
export const tilesetManagerDialog: PartialTree<typeof english.tilesetManagerDialog> = {
  closeLabel: 'Fechar gerenciador de tilesets',
  title: 'Gerenciar tilesets',
  description: 'Importe seus próprios tilesets e ajuste como cada um é desenhado.',
  createTitle: 'Novo tileset',
  editTitle: 'Editar tileset',
  // Companion to `editTitle` for when a name is known: 'Meu tileset' gives "Editar tileset: Meu
  // tileset".
  editTitleWithName: (label) => `Editar tileset: ${label}`,
  tileSetName: 'Nome do tileset',
  tileSetPlaceholder: 'Meu tileset',
  builtInNamesLocked: 'Os nomes dos tilesets internos não podem ser alterados.',
  tileLayoutVersion: 'Layout dos tiles',
  layoutSlashem: "Layout do Slash'EM",
  layout343: 'Layout do NetHack 3.4.3',
  layout367: 'Layout do NetHack 3.6.7',
  layout5: 'Layout do NetHack 5.0',
  tileLayoutDescription: 'Escolha o jogo cuja ordem de tiles a imagem segue.',
  tileImage: 'Imagem dos tiles',
  tileImageOptional: 'Nova imagem dos tiles (opcional)',
  // Marks a newly picked file, whereas `currentFile` marks the one already in use.
  selectedFile: (file) => `Selecionado: ${file}`,
  currentFile: (file) => `Atual: ${file}`,
  uploadedImage: 'imagem enviada',
  weaponSpriteFlip: 'Espelhar sprite da arma FPS',
  weaponSpriteFlipDescription: 'Espelha a arma na sua mão se ela apontar para o lado errado.',
  backgroundRemovalDescription:
    'Recorta o fundo do tile de monstros e itens, por um tile de fundo ou por uma única cor.',
  backgroundTileRemoval: 'Remoção por tile de fundo',
  backgroundTileRemovalDescription: 'Remove o que se parece com o tile de fundo escolhido.',
  solidChromaKey: 'Chroma key sólido',
  solidChromaKeyDescription: 'Remove todos os pixels exatamente desta cor.',
  clickToPickFromAtlas: 'Clique para escolher no atlas',
  saveFirstThenEdit: 'Crie o tileset primeiro e depois ajuste como ele é desenhado.',
  createTileSet: 'Criar tileset',
  saveTileSet: 'Salvar tileset',
  saveTileSettings: 'Salvar configurações dos tiles',
  importNewTileSet: '+ Importar novo tileset',
  noUploadedTilesets: 'Nenhum tileset enviado.',
  selectedSuffix: ' (selecionado)',
  editingSuffix: ' (editando)',
  // The word "layout" is supplied here, so the argument should be the bare layout name: ('a.png',
  // '3.6.7') gives "a.png | enviado | layout 3.6.7".
  uploadedDetails: (file, layout) => `${file} | enviado | layout ${layout}`,
  // Adds no "layout" in front, unlike `uploadedDetails`: '3.6.7' gives "3.6.7 | interno".
  builtInDetails: (layout) => `${layout} | interno`,
};

export const controllerSupportDialog: PartialTree<typeof english.controllerSupportDialog> = {
  prompt: 'Controle detectado. Ativar o suporte a controle?',
};
