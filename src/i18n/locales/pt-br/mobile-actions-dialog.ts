/*
 * Holds the Brazilian Portuguese labels for the mobile actions dialog, from everyday actions such
 * as picking up and searching to the debug commands of wizard mode. Everything is a fixed string
 * in one object typed against the English one, so this module does no work beyond creating that
 * object. General labels sit at the top level, while the debug commands have a nested table that
 * gives each one a readable name and a one-sentence description.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/mobile-actions-dialog';

/**
 * The keys of `wizardCommandDetails`, such as `levelchange` and `wizwish`, are command names and
 * must not be translated; a renamed key no longer matches its command. Each entry pairs a `name`
 * with a `description`, so add both together. `wizardCommandFallbackDescription` mentions no
 * particular command, which lets it describe one that has no entry in the table. The `panic`
 * description warns that the command ends the current game, and that warning should survive any
 * rewording. `menu` reads "Pausa" rather than a literal "Menu", so it names the pause function.
 */
export const mobileActionsDialog: PartialTree<typeof english.mobileActionsDialog> = {
  extendedCommands: 'Comandos expandidos',
  commonCommands: 'Comandos comuns',
  allCommands: 'Todos os comandos',
  actions: 'Ações',
  menu: 'Pausa',
  close: 'Fechar',
  wizardCommands: 'Comandos do assistente',
  wizard: 'Assistente',
  wizardCommandFallbackDescription: 'Executa este comando de depuração, exclusivo do modo wizard.',
  repeat: 'Repetir',
  character: 'Personagem',
  inventory: 'Inventário',
  log: 'Registro',
  pickUp: 'Pegar',
  search: 'Procurar',
  closeMessageLog: 'Fechar registro de mensagens',
  wizardCommandDetails: {
    levelchange: {
      name: 'Mudar de nível',
      description: 'Define o nível de experiência do herói.',
    },
    lightsources: {
      name: 'Fontes de luz',
      description: 'Mostra as fontes de luz móveis.',
    },
    migratemons: {
      name: 'Monstros em trânsito',
      description: 'Mostra os monstros que mudam de nível.',
    },
    panic: {
      name: 'Teste de pânico',
      description: 'Testa a reação a um erro grave e encerra este jogo.',
    },
    polyself: {
      name: 'Polimorfar-se',
      description: 'Muda a forma atual do herói.',
    },
    seenv: {
      name: 'Vetores vistos',
      description: 'Mostra o mapa de depuração dos vetores vistos.',
    },
    stats: {
      name: 'Estatísticas de memória',
      description: 'Mostra o uso de memória do runtime.',
    },
    timeout: {
      name: 'Fila de efeitos temporários',
      description: 'Mostra os efeitos temporários e as propriedades intrínsecas.',
    },
    vanquished: {
      name: 'Monstros derrotados',
      description: 'Mostra quantos monstros já morreram.',
    },
    vision: {
      name: 'Matriz de visão',
      description: 'Mostra a matriz de visão atual.',
    },
    wizbury: {
      name: 'Enterrar objetos próximos',
      description: 'Enterra os objetos do chão em uma área de 3x3.',
    },
    wizdetect: {
      name: 'Detectar coisas ocultas',
      description: 'Revela o que está oculto perto do herói.',
    },
    wizgenesis: {
      name: 'Criar monstro',
      description: 'Cria um monstro pelo nome ou pela classe.',
    },
    wizidentify: {
      name: 'Identificar inventário',
      description: 'Identifica todos os itens do inventário.',
    },
    wizintrinsic: {
      name: 'Definir intrínsecas',
      description: 'Ajusta as propriedades intrínsecas temporárias escolhidas.',
    },
    wizlevelport: {
      name: 'Teleporte de nível',
      description: 'Teleporta para outro nível ou ramificação.',
    },
    wizmakemap: {
      name: 'Recriar nível',
      description: 'Gera o nível atual de novo.',
    },
    wizmap: {
      name: 'Mapear nível',
      description: 'Revela o mapa do nível e as armadilhas.',
    },
    wizrumorcheck: {
      name: 'Verificar rumores',
      description: 'Verifica os arquivos de rumores verdadeiros e falsos.',
    },
    wizsmell: {
      name: 'Farejar monstro',
      description: 'Fareja o monstro escolhido.',
    },
    wizwhere: {
      name: 'Níveis especiais',
      description: 'Mostra onde ficam os níveis especiais.',
    },
    wizwish: {
      name: 'Desejo',
      description: 'Cria um item, uma armadilha ou um terreno.',
    },
    wmode: {
      name: 'Modos de parede',
      description: 'Mostra os dados de depuração dos modos de parede.',
    },
  },
};
