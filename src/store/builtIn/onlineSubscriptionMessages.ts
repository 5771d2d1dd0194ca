import type { TextRecord } from '../records.ts';
import { screen } from './screenRecord.ts';

const message = (cod: string, titulo: string, conteudo: string, more: object = {}): TextRecord => ({
  cod,
  titulo,
  conteudo,
  botao: 'Ok, entendi',
  ...more,
});
const understood = { okEntendi: 'Ok, entendi' };
const timeIsUp =
  'O tempo para concluir a inscrição em $ATIVIDADE_NOME ($ATIVIDADE_TURMA), na unidade $NOME_UNIDADE, acabou. Confira as atividades com vagas e tente de novo.';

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
    'Novas turmas abrem todo mês.',
    { botao: 'Saiba mais' },
  ),
  message(
    'COD_INSCRICAO_MINHAS_INSCRICOES_NAO_ENCONTRADA',
    'Você ainda não tem inscrições',
    'Quando você se inscrever em uma atividade, ela aparece aqui.',
  ),
  message(
    'COD_INSCRICAO_MINHAS_INSCRICOES_NAO_ENCONTRADA_SAIBA_MAIS',
    'Cursos e oficinas',
    'Veja as atividades com vagas abertas.',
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
    { texto1: 'Confira a sua conexão e entre na fila de novo.' },
    understood,
  ),
  screen(
    'COD_INSCRICAO_FILA_BLOQUEADO',
    'Inscrições encerradas',
    { texto1: 'As inscrições para esta turma estão encerradas no momento.' },
    understood,
  ),
  screen(
    'COD_INSCRICAO_FILA_VAGAS_ESGOTADAS',
    'Vagas esgotadas',
    { texto1: 'As vagas desta turma acabaram. Procure outra turma ou unidade.' },
    understood,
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
    'COD_INSCRICAO_CREDENCIADO_COMPLEMENTAR_INFORMACOES',
    'Informações complementares',
    'Complete os dados para a unidade receber você bem.',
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
  message('COD_INSCRICAO_FINALIZACAO', 'Inscrição feita', 'Tudo certo! Acompanhe em Minhas inscrições.'),
  message(
    'COD_INSCRICAO_FINALIZACAO_NAO_PERMITE_PRE_REQUISITO_ONLINE',
    'Falta um passo',
    'A sua vaga está reservada. Leve os documentos pedidos à Central de Atendimento da unidade para concluir.',
  ),
  message(
    'COD_INSCRICAO_FINALIZACAO_PAGAMENTO_BOLETO',
    'Inscrição feita',
    'Pague o boleto até o vencimento para garantir a vaga.',
  ),
  message(
    'COD_INSCRICAO_FINALIZACAO_PAGAMENTO_CARTAO_APROVADO',
    'Inscrição feita',
    'O pagamento foi aprovado. Acompanhe em Minhas inscrições.',
  ),
  message('COD_INSCRICAO_PENDENTE_PAGAMENTO', 'Falta o pagamento', 'Pague para garantir a sua vaga.'),
  message(
    'COD_INSCRICAO_PENDENTE_PRE_REQUISITO',
    'Faltam documentos',
    'Complete os pré-requisitos para garantir a vaga.',
  ),
  ...['COD_INSCRICOES_ONLINE_PAGAMENTO_APROVADO', 'COD_INSCRICOES_ONLINE_PAGAMENTO_PIX_APROVADO'].map((cod) =>
    message(
      cod,
      'Pré-inscrição confirmada',
      '<b>Protocolo: $NUMERO_INSCRICAO</b><br/><br/>A sua pré-inscrição no curso $NOME_CURSO foi confirmada.',
    ),
  ),
  ...[
    'COD_INSCRICOES_ONLINE_PAGAMENTO_AGUARDANDO_CONFIRMACAO',
    'COD_INSCRICOES_ONLINE_PAGAMENTO_PIX_AGUARDANDO_CONFIRMACAO',
  ].map((cod) => message(cod, 'Aguardando o pagamento', 'Avisamos quando o pagamento for confirmado.')),
  message(
    'COD_INSCRICOES_ONLINE_PAGAMENTO_PIX_EXPIRADO',
    'O código Pix expirou',
    'Volte e gere um novo código para garantir a vaga.',
  ),

  // Cancelling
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
