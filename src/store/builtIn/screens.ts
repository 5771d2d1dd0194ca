/*
 * Collects the texts of the app's screens into one list of records, each found under its cod. The
 * records of firstScreens come first, and the ones built here follow. Most of these go through
 * text, which gives a record its code, title and body; requestSteps and renewal use it to repeat
 * the same wording under different codes. The list is put together once, when the module loads,
 * and nothing here changes it later.
 */
import type { TextRecord } from '../records.ts';
import firstScreens from './firstScreens.ts';

/**
 * Spreads more last, so a key in it would replace cod, titulo or conteudo of the same name. The
 * dependants step passes conteudo1, which therefore stands beside conteudo and does not replace
 * it. Because more is typed as a plain object, the compiler does not check its keys against
 * TextRecord, and a misspelt key would go through without an error.
 */
const text = (cod: string, titulo: string, conteudo: string, more: object = {}): TextRecord => ({
  cod,
  titulo,
  conteudo,
  ...more,
});

/** The steps that the request for a credential and its renewal have in common, below the codes of each. */
const requestSteps = (prefix: string, request: string) => [
  text(`${prefix}_DADOS_PESSOAIS`, 'Dados pessoais', 'Preencha os dados como estão no seu documento.'),
  text(
    `${prefix}_DADOS_PESSOAIS_NOME_SOCIAL`,
    'Nome social',
    'Nome social é o nome pelo qual a pessoa se identifica e é reconhecida.',
    { tooltip: 'Se preferir, informe o nome social. É ele que aparece na credencial.' },
  ),
  text(`${prefix}_VINCULO_EMPREGATICIO`, 'Vínculo empregatício', 'Informe como você trabalha e a sua renda.'),
  text(
    `${prefix}_CONTATOS`,
    'Contatos',
    'Informe o seu endereço e os contatos em que podemos falar com você.',
  ),
  text(
    `${prefix}_FOTO`,
    'Foto',
    'Esta foto aparece na credencial. Use uma recente, de frente e com boa luz.',
  ),
  text(`${prefix}_DEPENDENTE`, 'Dependentes', 'Inclua quem também vai ter a credencial.', {
    conteudo1: 'Inclua quem também vai ter a credencial. Para completar os dados, toque em "Editar".',
  }),
  text(
    `${prefix}_DEPENDENTE_DADOS_PESSOAIS`,
    'Dados do dependente',
    'Preencha os dados como estão no documento do dependente.',
  ),
  text(
    `${prefix}_DEPENDENTE_DADOS_PESSOAIS_NOME_AFETIVO`,
    'Nome afetivo',
    'Nome afetivo é o nome usado pela família durante a guarda ou a adoção.',
    { tooltip: 'Se preferir, informe o nome afetivo. É ele que aparece na credencial.' },
  ),
  text(
    `${prefix}_DEPENDENTE_CONTATOS`,
    'Contatos do dependente',
    'Informe o endereço e os contatos do dependente.',
  ),
  text(
    `${prefix}_DEPENDENTE_FOTO`,
    'Foto do dependente',
    'Esta foto aparece na credencial do dependente. Use uma recente, de frente e com boa luz.',
  ),
  text(
    `${prefix}_DADOS_REVISAO`,
    'Revisão',
    'Confira tudo antes de enviar. Para corrigir algo, volte ao passo em que ele está.',
  ),
  text(
    `${prefix}_DADOS_TERMO_CIENCIA`,
    'Termo de Responsabilidade',
    `Neste passo é necessário aceitar o termo para enviar o pedido de ${request}.`,
  ),
  text(`${prefix}_DADOS_TERMO_CIENCIA_ACEITE`, 'Aceite', 'Li e aceito o termo'),
];

/**
 * Gives two codes the same renewal words, so an edit here changes both screens. The short sentence
 * goes to conteudo and the longer one to texto1.
 */
const renewal = (cod: string) =>
  text(cod, 'Renovar credencial', 'Confira os seus dados e envie o pedido por aqui.', {
    texto1:
      'Renove a sua credencial sem sair de casa: confira os seus dados, anexe os documentos e acompanhe a resposta no aplicativo.',
    textoBotao1: 'Prorrogar por 6 meses',
    textoBotao2: 'Renovar agora',
  });

/**
 * The two requestSteps calls add 13 records each, told apart by prefix: the photo step becomes
 * TELA_CREDENCIAMENTO_REMOTO_FOTO and TELA_RENOVACAO_REMOTA_FOTO. The second argument only ends
 * the sentence of the term step, as in "pedido de renovação." The employer screen is written out
 * as an object because it has no conteudo, which text demands. In the ORIENTACOES record conteudo
 * is a list of four strings at run time, despite the cast to string, so code that shows it must
 * expect a list there.
 */
const screens: TextRecord[] = [
  ...firstScreens,
  ...requestSteps('TELA_CREDENCIAMENTO_REMOTO', 'credencial'),
  ...requestSteps('TELA_RENOVACAO_REMOTA', 'renovação'),
  renewal('TELA_RENOVACAO_CREDENCIAL'),
  renewal('TELA_RENOVACAO_CREDENCIAL_ONLINE'),
  {
    cod: 'TELA_RENOVACAO_CREDENCIAL_EMPRESA',
    titulo: 'Você ainda trabalha nesta empresa?',
    texto1: 'Confira os dados do seu último pedido.',
    texto2: 'Empresa',
    texto3: 'CNPJ',
    texto4: 'Situação',
    textoBotao1: 'Mudei de empresa',
    textoBotao2: 'Sim, continuar',
  },
  {
    cod: 'TELA_CREDENCIAMENTO_REMOTO_ORIENTACOES',
    titulo: 'Antes de começar',
    // A card for each.
    conteudo: [
      'Tenha em mãos um documento com foto: RG, CNH ou RNE.',
      'Baixe o PDF da Carteira de Trabalho digital ou separe a carteira de papel.',
      'Para os dependentes, separe o documento de cada um e o que comprova o parentesco.',
      'Você pode parar e continuar depois: o que preencher fica salvo.',
    ] as unknown as string,
    textoBotao1: 'Continuar',
  },
  text(
    'TELA_EXAME_DERMATOLOGICO_VALIDADE_EXAME',
    'Exame dermatológico',
    'Veja até quando vale o exame de cada pessoa da família.',
    { botao: 'COMO FAZER O EXAME' },
  ),
  text(
    'TELA_PAGAMENTO_CARTAO_CREDITO_COFRE',
    'Meus cartões',
    'Os cartões salvos para os próximos pagamentos.',
  ),
  text(
    'TELA_PAGAMENTO_CARTAO_CREDITO_COFRE_NAO_HA_CARTOES',
    'Meus cartões',
    'Você ainda não tem cartões salvos. Eles aparecem aqui depois de um pagamento.',
  ),
];

export default screens;
