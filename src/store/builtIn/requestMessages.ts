/*
 * Produces the texts shown along a credential request, from missing fields and photo advice to the
 * final answer. `requestMessages` puts the caller's prefix before each code and works the
 * request's name into the sentences, so several kinds of request can share one set without
 * clashing codes. Its inner helpers close over those arguments: `message` builds a record, and
 * `notice` and `answerIn` build on it. `request` follows "pedido de", and `again` completes "Para
 * pedir de novo, ", so both are passed in lower case and without a full stop.
 */
import type { TextRecord } from '../records.ts';

/**
 * Label of the single button on messages that need no decision; `notice` adds it by itself.
 */
const OK = 'OK, ENTENDI';
/**
 * Shared by the five steps whose message names no particular field.
 */
const missingFields = 'Preencha os campos obrigatórios indicados na tela.';
/**
 * Appears before taking, before uploading and before reframing a photo. The three differ in code
 * and button: uploading has the plain OK, the other two continue.
 */
const photoAdvice =
  'Use uma foto recente, de frente e com boa luz. O rosto deve aparecer inteiro, sem óculos escuros, boné ou outra pessoa.';

/**
 * The messages that the requests have in common, below the codes of each. `again` tells whoever was denied where a new
 * one begins.
 */
export function requestMessages(
  prefix: string,
  request: string,
  again = 'abra "Dados do credenciado" e toque em "Veja mais opções"',
): TextRecord[] {
  // With the prefix COD_RENOVACAO, the code 'NEGADO' becomes COD_RENOVACAO_NEGADO. `more` brings
  // the buttons and is typed as a bare object, so the compiler won't catch a misspelt key such as
  // `botoa`. Being spread last, it would also replace a title or text of the same key.
  const message = (code: string, titulo: string, conteudo: string, more: object = {}): TextRecord => ({
    cod: `${prefix}_${code}`,
    titulo,
    conteudo,
    ...more,
  });
  // Fixes the title and the button, so callers give a code and a text. A message with another
  // title or with two choices goes through `message`.
  const notice = (code: string, conteudo: string) => message(code, 'Atenção', conteudo, { botao: OK });
  // Words such as $PROTOCOLO have no braces, so they stay in the text as literal marks, even
  // inside template strings. `${request}` and the like are filled in here, when the list is built.
  const protocol = 'Protocolo: $PROTOCOLO<br/>Envio: $DATA_ENVIO';
  // 'TERCA_QUINTA' promises an answer within 2 days, and other values fall through to 4. The
  // suffixes must match those that `byWeekday` in requestForms.ts appends; the EM_ANALISE pair
  // further down repeats the same choice of days, so the two must change together.
  const answerIn = (days: string) =>
    message(
      `SUCESSO_${days}`,
      'Pedido enviado',
      `O pedido de ${request} foi enviado em $DATA_ENVIO. A resposta chega em até ${days === 'TERCA_QUINTA' ? '2' : '4'} dias.`,
    );

  // A new array on each call, grouped by the stage of the request. Where there are two choices,
  // `botao1` holds the one that holds back ('Não', 'VOLTAR', 'Continuar preenchendo') and `botao2`
  // the one that goes ahead, so swapping labels would reverse what a press means. SUCESSO, its two
  // dated forms and FOTO_CARREGAR_FOTO_ENQUADRAMENTO carry no button. The dependents' age, limit
  // and prerequisite notices have their counterpart in `idadeMinima`, `idadeMaxima`, `limite` and
  // `requisitosParentesco` of the kinships. Codes are matched as text elsewhere, as in
  // `byWeekday`, so they must keep their exact spelling.
  return [
    // What a step still needs
    notice('DADOS_PESSOAIS_CAMPOS_OBRIGATORIOS', missingFields),
    notice('VINCULO_EMPREGATICIO_CAMPOS_OBRIGATORIOS', missingFields),
    notice('CONTATOS_CAMPOS_OBRIGATORIOS', missingFields),
    notice('DEPENDENTE_DADOS_PESSOAIS_CAMPOS_OBRIGATORIOS', missingFields),
    notice('DEPENDENTES_CONTATOS_CAMPOS_OBRIGATORIOS', missingFields),
    notice('DEPENDENTE_CAMPOS_OBRIGATORIOS', 'Complete os dados dos dependentes indicados na tela.'),
    notice('FOTO_CAMPOS_OBRIGATORIOS', 'Escolha uma foto para continuar.'),
    notice('DEPENDENTE_FOTO_CAMPOS_OBRIGATORIOS', 'Escolha uma foto do dependente para continuar.'),
    notice('ANEXOS_OBRIGATORIOS_NAO_PREENCHIDOS', 'Anexe os documentos obrigatórios para continuar.'),
    notice('DATA_NASCIMENTO_MAIOR_DATA_ATUAL', 'A data de nascimento não pode ser maior que a data de hoje.'),
    notice(
      'RENDA_FAMILIAR_MENOR_FAIXA_SALARIAL',
      'A renda familiar escolhida é menor que a faixa salarial. Por favor, revise as informações preenchidas.',
    ),
    notice(
      'DADOS_BASICOS_MENOR_18_ANOS',
      `O pedido de ${request} pelo aplicativo é para maiores de 18 anos. Procure a Central de Atendimento de uma unidade com o seu responsável.`,
    ),
    ...['CONTATOS_OUTRO_ESTADO', 'DEPENDENTE_CONTATOS_OUTRO_ESTADO'].map((code) =>
      notice(
        code,
        'O endereço informado é de outro estado. Confira se está correto e, se estiver, siga com o pedido normalmente.',
      ),
    ),
    message(
      'VINCULO_EMPREGATICO_VERIFICACAO',
      'Vínculo empregatício',
      'Anexe os documentos que comprovam o vínculo com a empresa $NOME_EMPRESA, CNPJ $CNPJ_EMPRESA.',
      { botao: OK },
    ),

    // The photo
    message('FOTO_TIRAR_FOTO_ORIENTACAO', 'Atenção para a foto', photoAdvice, { botao: 'CONTINUAR' }),
    message('FOTO_CARREGAR_FOTO_ORIENTACAO', 'Atenção para a foto', photoAdvice, { botao: OK }),
    message('FOTO_MELHORAR_ENQUADRAMENTO_ORIENTACAO', 'Atenção para a foto', photoAdvice, {
      botao: 'CONTINUAR',
    }),
    message('FOTO_TIRAR_FOTO', 'Tirar foto', 'Centralize o rosto na moldura.', { botao: 'Capturar' }),
    message('FOTO_MELHORAR_ENQUADRAMENTO', 'Melhorar enquadramento', 'Centralize o rosto na moldura.', {
      botao: 'Capturar',
    }),
    message('FOTO_CARREGAR_FOTO', 'Escolher foto', 'Escolha uma foto da sua galeria.', {
      botao: 'Escolher foto do computador',
    }),
    message(
      'FOTO_CARREGAR_FOTO_ENQUADRAMENTO',
      'Ajuste a foto',
      'Mova e aproxime a foto até o rosto ficar na moldura.',
    ),
    notice(
      'FOTO_TIRAR_FOTO_PERMITIR_CAMERA',
      'Para tirar a foto, permita o uso da câmera nas configurações do aparelho.',
    ),

    // Dependents
    notice('DEPENDENTE_IDADE_MINIMA', 'A idade do dependente está abaixo da permitida para este parentesco.'),
    notice('DEPENDENTE_IDADE_MAXIMA', 'A idade do dependente está acima da permitida para este parentesco.'),
    notice('DEPENDENTE_LIMITE_MAXIMO', 'Você já incluiu o número máximo de dependentes com este parentesco.'),
    notice(
      'DEPENDENTE_PRE_REQUISITO_NAO_ATENDIDO',
      'Para incluir este dependente, inclua antes o cônjuge no pedido.',
    ),
    notice(
      'DEPENDENTE_CPF_NAO_PERMITIDO_EM_USO',
      'Este CPF já está em uso em outra credencial ou em outro pedido. Confira o número.',
    ),
    message(
      'DEPENDENTE_CONFIRMACAO_EXCLUIR',
      'Excluir dependente',
      'Deseja excluir $NOME_DEPENDENTE ($PARENTESCO) do pedido?',
      { botao1: 'Não', botao2: 'Sim, excluir' },
    ),
    message(
      'DEPENDENTE_DA_FAMILIA_CONFIRMACAO_EXCLUIR',
      'Excluir da família',
      '$NOME_DEPENDENTE vai sair da sua família no Tolv e perder a credencial quando este pedido for aceito.<br/><br/>Quem fica na lista continua na família, sem perder nada.<br/><br/>Deseja excluir?',
      { botao1: 'Não', botao2: 'Sim, excluir' },
    ),
    message('NAO_HA_DEPENDENTES', 'Atenção', 'Deseja prosseguir sem dependente?', {
      botao1: 'NÃO',
      botao2: 'SIM',
    }),

    // Sending, and what became of the request
    message(
      'DADOS_TERMO_CIENCIA_NAO_ACEITE',
      'Termo não aceito',
      'É necessário aceitar o termo para enviar o pedido.',
      { botao: OK },
    ),
    message(
      'DADOS_TERMO_CIENCIA_CONFIRMACAO',
      'Tudo certo para enviar',
      'Depois de enviado, o pedido não pode ser alterado até a resposta. Deseja enviar agora?',
      { botao1: 'VOLTAR', botao2: 'ENVIAR' },
    ),
    message(
      'SUCESSO',
      'Pedido enviado',
      `Recebemos o seu pedido de ${request}. Você acompanha a situação na tela da sua credencial.`,
    ),
    answerIn('TERCA_QUINTA'),
    answerIn('SEXTA_SEGUNDA'),
    message(
      'CONTINUAR_DEPOIS',
      'Continuar depois',
      'O que você preencheu fica salvo. Deseja sair agora e continuar depois?',
      { botao1: 'Continuar preenchendo', botao2: 'Sair' },
    ),
    message(
      'CONTINUAR_PREENCHIMENTO',
      'Continue de onde parou',
      `O seu pedido de ${request} ainda não foi enviado.<br/><br/>Protocolo: $PROTOCOLO<br/>Última alteração: $DATA_ENVIO`,
      { botao: 'Continuar' },
    ),
    message(
      'EM_ANALISE',
      'Pedido em análise',
      `Estamos analisando o seu pedido de ${request}.<br/><br/>${protocol}`,
      { botao: OK },
    ),
    ...['TERCA_QUINTA', 'SEXTA_SEGUNDA'].map((days) =>
      message(
        `EM_ANALISE_${days}`,
        'Pedido em análise',
        `Estamos analisando o seu pedido de ${request}. A resposta chega em até ${days === 'TERCA_QUINTA' ? '2' : '4'} dias.<br/><br/>${protocol}`,
        { botao: OK },
      ),
    ),
    message(
      'NEGADO',
      'Pedido não aprovado',
      `O seu pedido de ${request} não foi aprovado.<br/><br/>Motivo: $PARECER<br/><br/>Para pedir de novo, ${again}.<br/><br/>${protocol}<br/>Resposta: $DATA_ANALISE`,
      { botao: OK },
    ),
    message(
      'REVISAO_CONTINUAR_PREENCHIMENTO',
      'Falta corrigir o pedido',
      'Encontramos algo para corrigir no seu pedido.<br/><br/>$PARECER<br/><br/>Protocolo: $PROTOCOLO',
      { botao: 'Corrigir' },
    ),
    message('REVISAO_DETALHES', 'O que corrigir', '$PARECER<br/><br/>Protocolo: $PROTOCOLO', { botao: OK }),
  ];
}
