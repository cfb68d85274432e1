/*
 * Holds the Brazilian Portuguese text for the form where a player chooses the NetHack options a
 * new game starts with. The `accordion` part covers the collapsible section itself, and `options`
 * has one entry for each setting. An entry has a label and a description, plus a nested `options`
 * table where the setting is a choice among fixed values, or a `placeholder` where the player
 * types text. Everything is a constant string typed against the English object, so this module
 * neither reads nor applies a setting; it only describes what the settings do.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/startup-init-options';

/**
 * Outer keys such as `pickup_burden` are NetHack option names, and the nested ones such as `u` or
 * `vi` identify values, so translate only the text. Backquotes inside the strings are ordinary
 * characters marking literal option syntax, not template literals; `number_pad:1` and `!tutorial`
 * must stay exactly as typed. Descriptions also state limits: with `pile_limit` at 5, four items
 * are listed and five are not, while 0 always lists them. The `paranoid_confirmation` placeholder
 * keeps its English words because they are option values, separated by spaces as its description
 * asks.
 */
export const startupInitOptions: PartialTree<typeof english.startupInitOptions> = {
  accordion: {
    summary: 'Opções de inicialização (opcionais)',
    description: 'Escolha as `OPTIONS` do NetHack com que o novo jogo começa.',
    resetToDefaults: 'Restaurar padrões',
  },
  options: {
    playmode: {
      label: 'Modo de jogo',
      description:
        'O modo de exploração deixa você se recusar a morrer, mas o jogo não entra no placar. O modo assistente (`playmode:debug`) acrescenta os comandos de depuração do NetHack.',
      options: {
        normal: 'Normal',
        explore: 'Exploração',
        debug: 'Assistente/Depuração',
      },
    },
    tutorial: {
      label: 'Nível de tutorial',
      description: 'Começa no nível de tutorial. Desative (`!tutorial`) para começar direto na masmorra.',
    },
    number_pad: {
      label: 'Teclas de movimento',
      description:
        'Define se você anda com os números do teclado numérico (`number_pad:1`) ou com hjkl e yubn (`number_pad:0`).',
      options: {
        numeric: 'Teclado numérico',
        vi: 'Teclas vi',
      },
    },
    autopickup: {
      label: 'Coleta automática',
      description: 'Pega os itens dos tipos indicados abaixo quando você passa por cima deles.',
    },
    pickup_types: {
      label: 'Tipos de coleta',
      description:
        'Informe as classes de itens a pegar com os símbolos do NetHack, por exemplo `$"=/!?+`. Deixe vazio para pegar todas.',
      placeholder: '$"=/!?+',
    },
    pickup_thrown: {
      label: 'Pegar itens arremessados',
      description: 'Pega também o que você arremessou, seja qual for a classe.',
    },
    pickup_burden: {
      label: 'Limite de carga da coleta',
      description: 'Pergunta antes de pegar um item que deixaria você mais carregado do que isto.',
      options: {
        u: 'Sem carga (u)',
        b: 'Carregado (b)',
        s: 'Pesado (s)',
        n: 'Esforçado (n)',
        t: 'Exausto (t)',
        l: 'Sobrecarregado (l)',
      },
    },
    pile_limit: {
      label: 'Limite da pilha',
      description:
        'Lista os itens em que você pisa só quando há menos do que este número. Com 0, lista sempre.',
    },
    autoquiver: {
      label: 'Reabastecer aljava',
      description: 'Enche a aljava vazia com projéteis adequados quando você dispara.',
    },
    autoopen: {
      label: 'Abrir portas ao andar',
      description: 'Abre uma porta fechada quando você anda contra ela.',
    },
    autodig: {
      label: 'Cavar ao andar',
      description: 'Cava quando você anda contra uma parede com uma ferramenta de escavação na mão.',
    },
    cmdassist: {
      label: 'Ajuda com comandos',
      description: 'Explica erros comuns, como uma tecla de direção errada.',
    },
    confirm: {
      label: 'Confirmar ataques',
      description: 'Pergunta antes de atacar um monstro pacífico.',
    },
    safe_pet: {
      label: 'Proteger mascotes',
      description: 'Impede que você ataque um mascote que consegue ver.',
    },
    help: {
      label: 'Oferecer mais informações',
      description: 'Oferece o que mais o jogo sabe quando você consulta alguma coisa.',
    },
    legacy: {
      label: 'História de abertura',
      description: 'Conta a história por trás da sua missão quando o jogo começa.',
    },
    rest_on_space: {
      label: 'Descansar com ESPAÇO',
      description: 'Usa a tecla ESPAÇO para descansar por um turno.',
    },
    pushweapon: {
      label: 'Manter arma anterior à mão',
      description: 'Guarda a arma antiga como arma alternativa quando você empunha uma nova.',
    },
    extmenu: {
      label: 'Menu de comandos expandidos',
      description: 'Mostra os comandos expandidos em um menu, em vez de você ter que digitá-los.',
    },
    fixinv: {
      label: 'Letras fixas no inventário',
      description: 'Mantém a letra de cada item quando outros saem do inventário.',
    },
    implicit_uncursed: {
      label: "Ocultar 'uncursed'",
      description: "Omite a palavra 'uncursed' (não amaldiçoado) quando ela é óbvia.",
    },
    mention_walls: {
      label: 'Mencionar paredes',
      description: 'Mostra uma mensagem quando você anda contra uma parede.',
    },
    sortloot: {
      label: 'Ordenar listas de saque',
      description: 'Escolha quais listas de itens são ordenadas por nome.',
      options: {
        f: 'Todas as listas',
        l: 'Só o saque',
        n: 'Nenhuma',
      },
    },
    sortpack: {
      label: 'Ordenar inventário',
      description: 'Agrupa por classe os itens do inventário.',
    },
    msghistory: {
      label: 'Histórico de mensagens',
      description: 'Define quantas mensagens passadas o NetHack guarda.',
    },
    dogname: {
      label: 'Nome do cachorro',
      description: 'Dê um nome ao cachorro com que você começa. Deixe vazio para usar o padrão.',
      placeholder: 'Fido',
    },
    catname: {
      label: 'Nome do gato',
      description: 'Dê um nome ao gato com que você começa. Deixe vazio para usar o padrão.',
      placeholder: 'Morris',
    },
    horsename: {
      label: 'Nome do cavalo',
      description: 'Dê um nome ao cavalo com que você começa. Deixe vazio para usar o padrão.',
      placeholder: 'Silver',
    },
    pettype: {
      label: 'Mascote inicial',
      description: 'Escolha o mascote com que você começa. Algumas classes sempre trazem o seu.',
      options: {
        default: 'Padrão do jogo',
        cat: 'Gato',
        dog: 'Cachorro',
        horse: 'Cavalo',
        none: 'Sem mascote',
      },
    },
    fruit: {
      label: 'Fruta favorita',
      description: 'Dê nome a uma fruta que você vai achar na masmorra. Deixe vazio para usar o padrão.',
      placeholder: 'bolor gosmento',
    },
    packorder: {
      label: 'Ordem do inventário',
      description:
        'Informe as classes de itens, com os símbolos do NetHack, na ordem em que o inventário as mostra. Deixe vazio para usar o padrão.',
      placeholder: '")[%?+/=!(*0_`',
    },
    paranoid_confirmation: {
      label: 'Confirmação extra',
      description: 'Informe, separadas por espaços, as ações arriscadas que pedem uma confirmação extra.',
      placeholder: 'confirm quit attack pray',
    },
    hilite_pet: {
      label: 'Destacar mascotes',
      description:
        'Marca os mascotes com um coração, e com cores invertidas no modo de exibição Terminal (`hilite_pet`).',
    },
    hilite_pile: {
      label: 'Destacar pilhas',
      description:
        'Mostra as pilhas de itens em cores invertidas no modo de exibição Terminal (`hilite_pile`).',
    },
    use_inverse: {
      label: 'Destaques invertidos',
      description:
        'Mostra os monstros que você sente, mas não vê, em cores invertidas no modo de exibição Terminal (`use_inverse`).',
    },
    symset: {
      label: 'Conjunto de símbolos',
      description:
        'Conjunto de símbolos do NetHack para os glifos do mapa (`symset`). IBMgraphics e DECgraphics desenham as paredes com caracteres de linha nos modos de exibição ASCII e Terminal.',
      options: {
        default: 'Padrão (ASCII simples)',
        ibm: 'IBMgraphics',
        dec: 'DECgraphics',
      },
    },
    sparkle: {
      label: 'Faíscas',
      description: 'Mostra faíscas quando uma criatura resiste à magia.',
    },
    standout: {
      label: 'Realçar monstros/More',
      description: 'Mostra os monstros e o prompt --More-- em negrito.',
    },
    tombstone: {
      label: 'Lápide',
      description: 'Mostra uma lápide quando você morre.',
    },
    verbose: {
      label: 'Mensagens detalhadas',
      description: 'Descreve os acontecimentos com mais palavras.',
    },
  },
};
