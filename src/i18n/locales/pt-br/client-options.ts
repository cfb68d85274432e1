/*
 * Holds the Portuguese text of the options screen in two branches. The config branch mixes plain
 * strings, which name groups, sections and safe-zone previews, with one entry per setting made of
 * a label and a description. Settings with a fixed set of choices also carry an options map from
 * the choice's key to its displayed name. The tabs branch uses the same label and description pair
 * for the screen's tabs. No setting values, ranges or defaults live here, so editing a text
 * changes only what the player reads.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/client-options';

/**
 * Some descriptions quote other labels, so those must change together. "Reduzir movimento do
 * inventário" is the label of reduceInventoryMotion and is repeated in inventoryTileOnlyMotion,
 * which needs it off, and in inventoryFixedTileSize, which needs it on. The tilesetPath text names
 * the Tiles choice of tilesetMode, and asciiColorMode explains its three choices by their
 * displayed names. The overrideNh5DarkCorridorWallTiles text says "abaixo", so it relies on the
 * custom tile and colour settings being shown after it. Double quotes wrap the
 * darkCorridorWalls367 description because it contains an apostrophe.
 */
export const clientOptions: PartialTree<typeof english.clientOptions> = {
  config: {
    groupControls: 'Controles',
    groupInterface: 'Interface do jogo',
    groupSound: 'Som',
    groupMobileControls: 'Controles móveis',
    groupCombat: 'Combate',
    groupCompatibility: 'Compatibilidade',
    sectionControlsController: 'Controle',
    sectionControlsLook: 'Visão',
    sectionControlsMovement: 'Movimento',
    sectionDisplayCamera: 'Câmera',
    sectionDisplayGraphics: 'Gráficos',
    sectionDisplayInterface: 'Interface do usuário',
    sectionDisplayMessages: 'Mensagens',
    sectionMobileSafeZone: 'Área segura',
    sectionDisplayMinimap: 'Minimapa',
    sectionDisplayInventory: 'Inventário',
    sectionCombatBlood: 'Efeitos de sangue',
    manualMobileBottomSafeZonePreview: 'Área segura inferior',
    manualMobileRightSafeZonePreview: 'Área segura direita',
    controllerEnabled: {
      label: 'Ativar controle',
      description: 'Permite jogar e usar as janelas do jogo com um controle.',
    },
    invertLookYAxis: {
      label: 'Inverter visão vertical',
      description: 'Inverte para cima e para baixo ao olhar com o mouse ou com o toque.',
    },
    fpsLookSensitivityX: {
      label: 'Sensibilidade horizontal da visão',
      description: 'Ajusta a velocidade com que a visão em primeira pessoa vira para os lados.',
    },
    fpsLookSensitivityY: {
      label: 'Sensibilidade vertical da visão',
      description: 'Ajusta a velocidade com que a visão em primeira pessoa sobe e desce.',
    },
    snapCameraYawToNearest45: {
      label: 'Alinhar câmera a 45 graus',
      description: 'Gira a câmera aérea para os 45 graus mais próximos quando você a solta.',
    },
    cameraRelativeMovement: {
      label: 'Movimento relativo à câmera',
      description:
        'Gira as teclas de movimento e os gestos junto com a câmera aérea: para cima é sempre para o fundo.',
    },
    fpsWasdKeyboardMovementEnabled: {
      label: 'Movimento com WASD',
      description:
        'Usa W, A, S e D para andar no modo em primeira pessoa. Desative para usar essas teclas como comandos do NetHack.',
    },
    controllerFpsMoveRepeatMs: {
      label: 'Repetição do analógico esquerdo em primeira pessoa',
      description:
        'Ajusta o tempo entre os passos enquanto você segura o analógico esquerdo no modo em primeira pessoa.',
    },
    fpsMode: {
      label: 'Modo em primeira pessoa',
      description: 'Mostra a masmorra pelos olhos do seu personagem.',
    },
    fpsFlattenEntityBillboards: {
      label: 'Achatar elementos sob criaturas',
      description:
        'Vistos de cima, escadas, fontes e altares ficam deitados sob as criaturas. Em primeira pessoa, itens e criaturas se inclinam para o olhar em vez de ficar em pé. Os tiles Vulture ficam sempre em pé.',
    },
    fpsHeldWeaponVisible: {
      label: 'Mostrar arma no modo FPS',
      description: 'Mostra a arma na sua mão no modo em primeira pessoa.',
    },
    showItemsUnderPlayerInOverheadTilesMode: {
      label: 'Mostrar itens sob o jogador',
      description: 'Mostra o que está sob o seu personagem na visão aérea.',
    },
    fpsFov: {
      label: 'Campo de visão',
      description: 'Ajusta quanto da masmorra aparece na visão em primeira pessoa.',
    },
    tilesetPath: {
      label: 'Conjunto de tiles',
      description: 'Escolha a arte do modo de exibição Tiles.',
    },
    lightingEnabled: {
      label: 'Iluminação dinâmica',
      description: 'Ilumina a masmorra ao redor do seu personagem e escurece o resto.',
    },
    blockAmbientOcclusion: {
      label: 'Oclusão de ambiente',
      description: 'Desenha sombras suaves onde as paredes encontram o chão.',
    },
    brightness: {
      label: 'Brilho',
      description: 'Clareia ou escurece a masmorra.',
    },
    contrast: {
      label: 'Contraste',
      description: 'Ajusta a diferença entre claro e escuro.',
    },
    gamma: {
      label: 'Gama',
      description: 'Clareia ou escurece os tons médios, sem mexer no preto nem no branco.',
    },
    uiFontScale: {
      label: 'Tamanho do texto da interface',
      description: 'Muda o tamanho do texto de menus, janelas e painéis.',
    },
    animatedMovement: {
      label: 'Movimento animado',
      description: 'As criaturas deslizam de casa em casa.',
    },
    disableAnimatedTransitions: {
      label: 'Desativar transições animadas',
      description: 'Abre e fecha as janelas na hora, sem fade.',
    },
    uiTileBackgroundRemoval: {
      label: 'Remover fundo dos ícones',
      description: 'Recorta o fundo do tile nos ícones dos menus e do inventário.',
    },
    desktopMessageLogWindowScale: {
      label: 'Tamanho do registro de mensagens',
      description: 'Muda o tamanho da janela do registro de mensagens no desktop.',
    },
    liveMessageLog: {
      label: 'Registro de mensagens ao vivo',
      description: 'Mostra as mensagens do jogo em um registro que rola.',
    },
    showPersistentMobileMessageLog: {
      label: 'Manter registro de mensagens visível',
      description:
        'Mantém as mensagens mais recentes à vista durante o jogo. O botão Registro abre o registro completo.',
    },
    rumbleEnabled: {
      label: 'Vibração',
      description: 'Vibra por um instante quando você causa ou sofre dano.',
    },
    manualMobileBottomSafeZoneEnabled: {
      label: 'Área segura manual',
      description:
        'Deixa você definir o espaço livre nas bordas da tela, em vez de usar o que o aparelho informa.',
    },
    manualMobileBottomSafeZoneVerticalPx: {
      label: 'Área segura inferior (retrato)',
      description: 'Mantém este espaço livre embaixo com a tela em retrato.',
    },
    manualMobileBottomSafeZoneHorizontalPx: {
      label: 'Área segura inferior (paisagem)',
      description: 'Mantém este espaço livre embaixo com a tela em paisagem.',
    },
    manualMobileRightSafeZoneHorizontalPx: {
      label: 'Área segura direita (paisagem)',
      description: 'Mantém este espaço livre à direita com a tela em paisagem.',
    },
    liveMessageDisplayTimeMs: {
      label: 'Duração das mensagens',
      description: 'Ajusta quanto tempo uma mensagem flutuante fica totalmente visível.',
    },
    liveMessageFadeOutTimeMs: {
      label: 'Tempo de fade das mensagens',
      description: 'Ajusta quanto tempo uma mensagem flutuante leva para sumir.',
    },
    liveMessageLogFontScale: {
      label: 'Tamanho das mensagens flutuantes',
      description: 'Muda o tamanho do texto das mensagens flutuantes e do registro de mensagens.',
    },
    minimap: {
      label: 'Minimapa',
      description: 'Mostra um pequeno mapa do nível inteiro.',
    },
    minimapScale: {
      label: 'Tamanho do minimapa',
      description: 'Muda o tamanho do minimapa.',
    },
    reduceInventoryMotion: {
      label: 'Reduzir movimento do inventário',
      description: 'Mantém o inventário parado em vez de ampliar as linhas perto do ponteiro.',
    },
    inventoryTileOnlyMotion: {
      label: 'Ampliar só os ícones',
      description:
        'Amplia os ícones perto do ponteiro, mas não as linhas. Só funciona com Reduzir movimento do inventário desativado.',
    },
    soundEnabled: {
      label: 'Ativar som',
      description: 'Toca os efeitos sonoros. Sem eles, um aparelho lento pode rodar melhor.',
    },
    invertTouchPanningDirection: {
      label: 'Inverter direção do arrasto',
      description: 'Inverte a direção em que a câmera se move quando você arrasta.',
    },
    damageNumbers: {
      label: 'Números de dano',
      description: 'Mostra dano e cura em números flutuantes.',
    },
    displayStatChangesAbovePlayer: {
      label: 'Mudanças de atributos',
      description: 'Mostra as mudanças de atributos, como Força e CA, acima do seu personagem.',
    },
    displayXpGainsAbovePlayer: {
      label: 'Ganhos de experiência',
      description: 'Mostra a XP ganha acima do seu personagem.',
    },
    tileShakeOnHit: {
      label: 'Tremor do tile',
      description: 'Faz tremer o tile atingido por um golpe.',
    },
    blood: {
      label: 'Sangue',
      description: 'Mostra sangue quando uma criatura é atingida.',
    },
    bloodMist: {
      label: 'Névoa de sangue',
      description: 'Espalha gotas de sangue pelo ar a cada golpe.',
    },
    bloodGround: {
      label: 'Respingos de sangue',
      description: 'Deixa manchas de sangue no chão.',
    },
    bloodStrength: {
      label: 'Intensidade do sangue',
      description: 'Ajusta o quanto o sangue é denso e vermelho.',
    },
    bloodColorLightHex: {
      label: 'Cor clara do sangue',
      description: 'Define a cor das manchas de sangue frescas.',
    },
    bloodColorDarkHex: {
      label: 'Cor escura do sangue',
      description: 'Define a cor das manchas de sangue mais densas.',
    },
    bloodMistColorHex: {
      label: 'Cor da névoa de sangue',
      description: 'Define a cor do sangue no ar.',
    },
    monsterShatter: {
      label: 'Despedaçar monstros',
      description: 'Quebra em pedaços os monstros derrotados.',
    },
    monsterShatterBloodBorders: {
      label: 'Bordas ensanguentadas',
      description: 'Tinge de vermelho-sangue as bordas dos pedaços.',
    },
    darkCorridorWalls367: {
      label: 'Paredes escuras em versões antigas',
      description: "Desenha as paredes dos corredores escuros, que o NetHack 3.6.7 e o Slash'EM omitem.",
    },
    overrideNh5DarkCorridorWallTiles: {
      label: 'Paredes escuras próprias no NetHack 5.0',
      description:
        'Usa também nos corredores escuros do NetHack 5.0 o tile ou a cor que você escolher abaixo.',
    },
    darkCorridorWallTileOverrideEnabled: {
      label: 'Tile próprio para paredes escuras',
      description: 'Desenha as paredes dos corredores escuros com um tile à sua escolha.',
    },
    darkCorridorWallSolidColorOverrideEnabled: {
      label: 'Cor própria para paredes escuras',
      description: 'Desenha as paredes dos corredores escuros em uma cor sólida.',
    },
    locale: {
      label: 'Idioma',
      description: 'Escolha o idioma da interface. A página recarrega para mostrá-lo.',
      options: {
        en: 'Inglês',
      },
    },
    tilesetMode: {
      label: 'Modo de exibição',
      description: 'Desenha a masmorra com texto em 3D, com tiles gráficos ou como um terminal clássico.',
      options: {
        ascii: 'ASCII',
        tiles: 'Tiles',
        terminal: 'Terminal',
      },
    },
    asciiColorMode: {
      label: 'Cores ASCII',
      description:
        'Esquema de cores dos símbolos ASCII. Clássico usa as cores do próprio NetHack sobre um fundo escuro e destaca os animais de estimação com cores invertidas; Terminal usa as mesmas cores sobre preto; Vorlith mantém a paleta do próprio aplicativo.',
      options: {
        vorlith: 'Vorlith',
        classic: 'Clássico',
        terminal: 'Terminal',
      },
    },
    antialiasing: {
      label: 'Suavização de serrilhado',
      description: 'Suaviza as bordas da imagem 3D. FXAA exige menos que TAA.',
      options: {
        taa: 'TAA',
        fxaa: 'FXAA',
      },
    },
    desktopTouchInterfaceMode: {
      label: 'Interface de toque no desktop',
      description: 'Mostra os controles de toque no desktop, em layout retrato ou paisagem.',
      options: {
        off: 'Desativada',
        portrait: 'Retrato',
        landscape: 'Paisagem',
      },
    },
    minimapColorMode: {
      label: 'Cores do minimapa',
      description: 'Desenha o minimapa nas cores do Vorlith ou nas do terminal do NetHack.',
      options: {
        vorlith: 'Vorlith',
        terminal: 'Terminal',
      },
    },
    inventoryFixedTileSize: {
      label: 'Tamanho fixo dos ícones',
      description:
        'Ajusta o tamanho dos ícones do inventário enquanto Reduzir movimento do inventário está ativado.',
      options: {
        none: 'Sem ícones',
        small: 'Pequeno',
        medium: 'Médio',
        large: 'Grande',
      },
    },
    bloodDetail: {
      label: 'Detalhe do sangue',
      description: 'Ajusta o detalhe das manchas de sangue. Quanto menor, mais rápido.',
      options: {
        veryLow: 'Muito baixo',
        low: 'Baixo',
        medium: 'Médio',
        high: 'Alto',
      },
    },
  },
  tabs: {
    display: {
      label: 'Exibição',
      description: 'Configurações de interface e exibição.',
    },
    mobile: {
      label: 'Celular',
      description: 'Configurações de interface e jogo para celular.',
    },
    controls: {
      label: 'Controles',
      description: 'Botões do controle, modo FPS e comportamento da visão.',
    },
    sound: {
      label: 'Som',
      description: 'Saída de áudio e opções de som que afetam o desempenho.',
    },
    combat: {
      label: 'Combate',
      description: 'Impacto dos golpes e feedback visual.',
    },
    compatibility: {
      label: 'Compatibilidade',
      description: 'Compatibilidade com as versões do NetHack e ajustes do seu comportamento.',
    },
    updates: {
      label: 'Atualizações',
      description: 'Verifica atualizações online do jogo e mostra as mudanças pendentes.',
    },
  },
};
