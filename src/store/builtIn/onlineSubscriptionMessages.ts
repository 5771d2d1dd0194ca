/*
 * Holds the texts of subscribing to activities online, from the search through the queue, the time
 * limit and the steps of the form to the result and the cancelling. Simple notices come from a
 * local helper with a default button, and screens with named buttons come from the screen helper.
 * Results of a subscription that was made pass through a second helper, which puts the protocol
 * number before the text and then hands over to the first. Names after a dollar sign are
 * placeholders that remain in the finished strings.
 */
import type { TextRecord } from '../records.ts';
import { screen } from './screenRecord.ts';

/**
 * Extra fields are spread last and can replace the default button: passing botao as 'Fechar'
 * leaves only that label. Passing botao1 and botao2 keeps the default beside them, as in the last
 * confirmation before subscribing. The subscribed helper below passes no extra fields, so its
 * records always have the default button. In its template only the part in braces is inserted at
 * once; $NUMERO_INSCRICAO has no braces and so stays as literal text.
 */
const message = (cod: string, titulo: string, conteudo: string, more: object = {}): TextRecord => ({
  cod,
  titulo,
  conteudo,
  botao: 'Ok, entendi',
  ...more,
});
/** What a subscription that was made is told with: its number first. */
const subscribed = (cod: string, titulo: string, conteudo: string) =>
  message(cod, titulo, `<b>Protocolo: $NUMERO_INSCRICAO</b><br/><br/>${conteudo}`);
/**
 * Ends two of the success texts and is the whole message while a payment is awaited, so it has to
 * read well both after another sentence and alone.
 */
const followIt = 'Acompanhe em "Meus pedidos", "Cursos e oficinas".';
/**
 * One object passed to two screens, the lost contact with the queue and the expired time. The key
 * okEntendi names the button, so rewording the label must not touch it.
 */
const understood = { okEntendi: 'Ok, entendi' };
/**
 * Names the activity, the class and the unit through three placeholders. The record
 * COD_INSCRICAO_TEMPO_ESGOTADO has a shorter version with none of them, so a change of wording
 * concerns both.
 */
const timeIsUp =
  'O tempo para concluir a inscrição em $ATIVIDADE_NOME ($ATIVIDADE_TURMA), na unidade $NOME_UNIDADE, acabou. Confira as atividades com vagas e tente de novo.';

/**
 * Four places map a pair of codes to the same text, giving eight records; to word one of a pair
 * differently, take its code out of the array first. The answer buttons are not uniform: in the
 * last confirmation botao1 is yes and botao2 is no, but when cancelling botao is no and botao2 is
 * yes. Code that handles botao2 must therefore look at the record's code. The screen with the
 * remaining time passes an empty object for its texts so that the buttons stay in fourth place.
 * Pending subscriptions use the plain helper and so show no protocol number.
 */
const onlineSubscriptionMessages: TextRecord[] = [
  // Search
  message('500', 'Erro interno', 'Infelizmente ocorreu um erro interno em nossos serviços.'),
  message(
    'COD_INSCRICAO_BUSCA_ATIVIDADE_NAO_ENCONTRADA',
    'Nenhuma atividade encontrada',
    'Tente outra palavra, unidade ou categoria.',
  ),
  message(
    'COD_INSCRICAO_BUSCA_ATIVIDADE_NAO_ENCONTRADA_SAIBA_MAIS',
    'Não encontrou o que procura?',
    'Novas turmas abrem durante o ano.',
    { botao: 'Fechar' },
  ),
  message(
    'COD_INSCRICAO_MINHAS_INSCRICOES_NAO_ENCONTRADA',
    'Você ainda não tem inscrições',
    'Quando você se inscrever em uma atividade, ela aparece aqui.',
  ),
  message(
    'COD_INSCRICAO_MINHAS_INSCRICOES_NAO_ENCONTRADA_SAIBA_MAIS',
    'Nenhuma inscrição',
    'Não foram encontradas inscrições para os filtros selecionados.',
    { botao: 'Ver atividades' },
  ),

  // Queue and time
  screen(
    'TELA_INSCRICAO_FILA_VIRTUAL_ENTRADA',
    'Fila de espera',
    {
      texto1:
        'Você está na fila para <b>$ATIVIDADE_NOME</b>.<br/><br/>Sua posição: <b>$POSICAO_FILA</b><br/><br/>Fique nesta tela. Quando chegar a sua vez, seguimos para a inscrição.',
    },
    { sairFila: 'Sair da fila' },
  ),
  screen(
    'TELA_INSCRICAO_FILA_VIRTUAL_SAIR_CONFIRMACAO',
    'Sair da fila?',
    { texto1: 'Se sair, você perde o seu lugar.' },
    { sairFila: 'Sair da fila', continuarFila: 'Continuar na fila' },
  ),
  screen(
    'COD_INSCRICAO_FILA_CONSULTA_ERRO',
    'Perdemos o contato com a fila',
    { texto1: 'Confira a sua conexão e tente de novo.' },
    understood,
  ),
  message(
    'COD_INSCRICAO_FILA_BLOQUEADO',
    'Inscrições encerradas',
    'As inscrições para esta turma estão encerradas no momento.',
  ),
  message(
    'COD_INSCRICAO_FILA_VAGAS_ESGOTADAS',
    'Vagas esgotadas',
    'As vagas desta turma acabaram. Procure outra turma ou unidade.',
  ),
  screen(
    'TELA_TABERNIL_FILA_VIRTUAL_CONFIRMACAO_SAIR_PROCESSO_INSCRICAO',
    'Atenção',
    { texto1: 'Deseja sair da fila?<br/><br/><b>$ATIVIDADE_NOME</b><br/>$ATIVIDADE_TURMA' },
    { sairFila: 'Sim', continuarFila: 'Não' },
  ),
  screen('TELA_INSCRICAO_TEMPO_AGENDAMENTO', 'Tempo para a inscrição', {}, { maisTempo: 'Mais tempo' }),
  screen(
    'TELA_INSCRICAO_TEMPO_AGENDAMENTO_ADICIONAR_TEMPO',
    'Precisa de mais tempo?',
    { texto1: 'O tempo para concluir a inscrição está acabando. Deseja mais alguns minutos?' },
    { sim: 'Sim', nao: 'Não' },
  ),
  screen('TELA_INSCRICAO_TEMPO_INSCRICAO_ESGOTADO', 'Tempo esgotado', { texto1: timeIsUp }, understood),
  message(
    'COD_INSCRICAO_TEMPO_ESGOTADO',
    'Tempo esgotado',
    'O tempo para concluir a inscrição acabou. Confira as atividades com vagas e tente de novo.',
  ),

  // Steps of the subscription
  message(
    'COD_INSCRICAO_CREDENCIADO_DEPENDENTE',
    'Informações pessoais',
    'Escolha quem vai fazer a atividade.',
  ),
  message(
    'COD_INSCRICAO_CREDENCIAL_VENCIDA',
    'Credencial vencida',
    'Renove a credencial desta pessoa para fazer a inscrição.',
  ),
  message(
    'COD_INSCRICAO_CREDENCIADO_COMPLEMENTAR_INFORMACOES',
    'Informações complementares',
    'Complete os dados para a unidade receber você bem.',
    { conteudo1: 'Verifique se o endereço do participante está atualizado:' },
  ),
  message(
    'COD_INSCRICAO_CREDENCIADO_PRE_REQUISITO',
    'Pré-requisitos',
    'Responda às perguntas para continuar.',
  ),
  message(
    'COD_INSCRICAO_CREDENCIADO_TERMO_ADESAO',
    'Termo de adesão',
    'Leia e aceite o termo para continuar.',
  ),
  message('COD_INSCRICAO_CREDENCIADO_PAGAMENTO', 'Pagamento', 'Escolha a forma de pagamento.'),
  message(
    'COD_INSCRICAO_BOLETO_CONFIRMACAO',
    'Boleto bancário',
    'A vaga fica reservada até o vencimento do boleto.',
  ),
  message('COD_INSCRICAO_CONFIRMACAO_ULTIMA_ETAPA', 'Confirmação', 'Deseja confirmar sua inscrição?', {
    botao1: 'SIM',
    botao2: 'NÃO',
  }),

  // What became of it
  subscribed(
    'COD_INSCRICAO_FINALIZACAO',
    'Inscrição feita',
    `Tudo certo! $MENSAGEM_INSCRICAO<br/><br/>${followIt}`,
  ),
  subscribed(
    'COD_INSCRICAO_FINALIZACAO_NAO_PERMITE_PRE_REQUISITO_ONLINE',
    'Falta um passo',
    'A sua vaga está reservada. Leve os documentos pedidos à Central de Atendimento da unidade para concluir.',
  ),
  subscribed(
    'COD_INSCRICAO_FINALIZACAO_PAGAMENTO_BOLETO',
    'Inscrição feita',
    'Pague o boleto até o vencimento para garantir a vaga.',
  ),
  subscribed(
    'COD_INSCRICAO_FINALIZACAO_PAGAMENTO_CARTAO_APROVADO',
    'Inscrição feita',
    `O pagamento foi aprovado. ${followIt}`,
  ),
  message(
    'COD_INSCRICAO_PENDENTE_PAGAMENTO',
    'Falta o pagamento',
    'A inscrição está feita. Para garantir a vaga, pague em Pagamentos, "Próximos vencimentos".',
  ),
  message(
    'COD_INSCRICAO_PENDENTE_PAGAMENTO_BOLETO',
    'Falta pagar o boleto',
    'Para garantir a vaga, pague o boleto até o vencimento. Quem gerou o boleto pode abri-lo de novo em "VER DETALHES".',
  ),
  message(
    'COD_INSCRICAO_PENDENTE_PAGAMENTO_CARTAO',
    'Pagamento em confirmação',
    'O pagamento com cartão ainda está sendo confirmado. Acompanhe em Pagamentos, "Todos os pagamentos".',
  ),
  message(
    'COD_INSCRICAO_PENDENTE_PAGAMENTO_DEBITO',
    'Falta autorizar no banco',
    'Para garantir a vaga, autorize o pagamento na página do banco. Quem fez o pagamento pode abri-la em "VER DETALHES". Se você já autorizou, é só esperar.',
  ),
  message(
    'COD_INSCRICAO_PENDENTE_PRE_REQUISITO',
    'Faltam documentos',
    'Leve os documentos pedidos à Central de Atendimento da unidade para garantir a vaga.',
  ),
  ...['COD_INSCRICOES_ONLINE_PAGAMENTO_APROVADO', 'COD_INSCRICOES_ONLINE_PAGAMENTO_PIX_APROVADO'].map((cod) =>
    subscribed(cod, 'Pré-inscrição confirmada', 'A sua pré-inscrição no curso $NOME_CURSO foi confirmada.'),
  ),
  ...[
    'COD_INSCRICOES_ONLINE_PAGAMENTO_AGUARDANDO_CONFIRMACAO',
    'COD_INSCRICOES_ONLINE_PAGAMENTO_PIX_AGUARDANDO_CONFIRMACAO',
  ].map((cod) => subscribed(cod, 'Aguardando o pagamento', followIt)),
  message(
    'COD_INSCRICOES_ONLINE_PAGAMENTO_PIX_EXPIRADO',
    'O código Pix expirou',
    'Volte e gere um novo código para garantir a vaga.',
  ),

  // Seeing and cancelling
  {
    cod: 'TELA_MINHAS_INSCRICOES_VER_MAIS',
    titulo: 'Detalhe',
    conteudo1: 'LER TODA DESCRIÇÃO',
    conteudo2: 'OCULTAR DESCRIÇÃO',
    botao1: 'TERMO DE ADESÃO',
    botao2: 'GERAR SEGUNDA VIA BOLETO',
  },
  ...['COD_INSCRICAO_CONFIRMACAO_CANCELAR', 'COD_INSCRICAO_CANCELAMENTO_MENSAGEM_CONFIRMAR'].map((cod) =>
    message(cod, 'Cancelar inscrição', 'Tem certeza que deseja cancelar esta inscrição?', {
      botao: 'NÃO',
      botao2: 'SIM',
    }),
  ),
  ...['COD_INSCRICAO_CANCELAR_SUCESSO', 'COD_INSCRICAO_CANCELAMENTO_GRATUITO_OK'].map((cod) =>
    message(cod, 'Inscrição cancelada', 'A vaga foi liberada para outra pessoa.'),
  ),
];

export default onlineSubscriptionMessages;
