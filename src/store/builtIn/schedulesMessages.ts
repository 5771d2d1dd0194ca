/*
 * Collects the texts of the booking screens: sports activities, dining halls with their waiting
 * queue, medical exams, the attendance desk and the pool. Most records come from `notice`, which
 * holds a title and a text; the queue and booking-time screens go through the imported `screen`,
 * which is given named texts and named buttons. Longer texts used under several codes are
 * constants, so one edit reaches each of those records. Everything is put together once, when the
 * module loads, and `site` is worked into the links at that moment.
 */
import { site } from '../../utils/site.ts';
import type { TextRecord } from '../records.ts';
import { screen } from './screenRecord.ts';

/**
 * Takes the text before the title, unlike the helpers in requestMessages.ts, because most records
 * keep the default title. `notice('COD_PISCINA_LIMITE_AGENDAMENTO', text)` is titled 'Atenção' and
 * has no button, since none is added here. To pass `more`, the title has to be given as well,
 * which is why COD_PISCINA_HORARIO_INDISPONIVEL writes out 'Atenção'. `more` is spread last and is
 * typed as a bare object: it can replace the title or text, and a misspelt key goes unnoticed by
 * the compiler.
 */
const notice = (cod: string, conteudo: string, titulo = 'Atenção', more: object = {}): TextRecord => ({
  cod,
  titulo,
  conteudo,
  ...more,
});

/**
 * A ready-made link that is placed inside sentences, so it has no full stop of its own; the two
 * PAR-Q notices add it after the link. `site` has to end in a slash, because the path follows it
 * directly. The same holds for the other addresses built in this module.
 */
const attendanceSite = `<a href="${site}agendamento" target="_blank">site de agendamento</a>`;
/**
 * Used under three codes: '200' and the sports welcome with and without a login. The two welcomes
 * are separate records with the same text, so giving logged-in members a different one means a
 * second constant, not an edit here. The text is markup: `<br/>` makes the line breaks, and the
 * list dashes are plain characters.
 */
const activitiesWelcome =
  'Confira o que é preciso para participar da atividade:<br/><br/>- Chegue 15 minutos antes do horário da aula;<br/>- Apresente a credencial para registrar a presença;<br/>- Traga uma garrafa de água e use roupa confortável;<br/>- Para as piscinas, tenha o exame dermatológico válido, touca e traje de banho.<br/><br/>Alunos menores de 18 anos precisam da autorização dos responsáveis. Não é permitida a entrada de acompanhantes.';
/**
 * Serves both dining hall welcomes, with and without a login. The times describe one window per
 * day: a meal on Wednesday opens on Tuesday at 13h30 and can be booked until Wednesday at 13h29.
 * The 13h30 is written again in COD_TABERNIL_SEM_HORARIOS_DISPONIVEIS_SAIBA_MAIS, so both texts
 * must change together. These are words for the reader; changing them changes no rule of the
 * booking. The closing line names the button 'Agendar', so it depends on that label too.
 */
const diningHallWelcome = `<b>Como funciona</b><br/><br/>- Escolha a unidade, o dia e o horário. Os pratos do dia aparecem na escolha da unidade;<br/>- Os horários do dia seguinte são liberados às 13h30 e podem ser agendados até 13h29 do próprio dia;<br/>- É possível um agendamento por dia, com os dependentes do titular como acompanhantes;<br/>- Apresente a credencial na entrada e chegue no máximo 15 minutos antes. A tolerância de atraso é de 10 minutos.<br/><br/>O agendamento é feito somente por este aplicativo e pela <a href="${site}lusquena-digital" target="_blank">Lusquena Digital</a>.<br/><br/>Se estiver de acordo com os protocolos acima, é só clicar em Agendar.`;
/**
 * Shown for sports, for the dermatological exam and for the clinical exam, and once more under
 * 'PROTOCOL', where a contact line is appended. It therefore ends without breaks, and 'PROTOCOL'
 * adds the two it needs. A change to the 14 days or to the symptoms reaches these four records at
 * once.
 */
const examProtocol =
  'Para a segurança de todos, confirme que nos últimos 14 dias você:<br/><br/>- não teve febre, tosse, dor de garganta ou falta de ar;<br/>- não teve contato com pessoas com suspeita ou confirmação de doença contagiosa.<br/><br/>Se tiver algum sintoma no dia, não venha à unidade e agende outra data.';
/**
 * The counterpart of `examProtocol`: ESPORTIVO_PROTOCOLO, EXAME_PROTOCOLO and
 * EXAME_CLINICO_PROTOCOLO each have a record with the same code plus _ACEITE that holds this
 * sentence. 'PROTOCOL' has none. The contact address stands here as plain text in parentheses, not
 * as a link tag like the one in `attendanceSite`.
 */
const protocolAccepted = `Li e estou de acordo com as orientações. Em caso de dúvida, fale conosco (${site}fale-conosco).`;
/**
 * Used for the exam's details and for its information page. It sets out three age groups: up to 15
 * a parent or guardian is required, at 16 or 17 a companion is recommended, and from 18 nothing is
 * asked. That the exam is free for enrolled students is also said in COD_EXAME_PRECO, so a change
 * of price touches both texts.
 */
const dermatologicalDetails =
  '- Chegue 15 minutos antes do horário;<br/>- Vista um traje de banho que permita ao médico examinar a pele. Há vestiário na unidade;<br/>- O exame é gratuito para alunos inscritos nos cursos;<br/>- Até 15 anos, é preciso estar com pai, mãe ou responsável legal. Com 16 ou 17 anos, o acompanhante é recomendado;<br/>- O exame vale por 6 meses (3 meses na unidade Costa Azul).';
/**
 * Differs from the dermatological text in the rules too: a guardian is required up to 17, not just
 * up to 15, and the exam is valid for 12 months instead of 6. Its price isn't mentioned here but
 * in COD_EXAME_CLINICO_PRECO.
 */
const clinicalDetails =
  '- Chegue 15 minutos antes do horário, com roupa confortável e tênis;<br/>- Traga os exames que tiver e a lista dos remédios que usa;<br/>- Menores de 18 anos precisam estar com um responsável;<br/>- O exame vale por 12 meses.';

/** What each kind of booking is called on its card and above its details. */
const kindTitles = Object.entries({
  FISICO_ESPORTIVO: 'Atividade esportiva',
  TABERNIL: 'Tabernil',
  ATENDIMENTO: 'Central de Atendimento',
  EXAME_DERMATOLOGICO: 'Exame dermatológico',
  EXAME_CLINICO: 'Exame clínico',
  BIBLIOTECA: 'Biblioteca',
  EXPOSICAO: 'Exposição',
  MIRANTE: 'Mirante',
  ATIVIDADES_ESPECIAIS: 'Atividade especial',
  OFICINAS: 'Oficina',
  RECREACAO: 'Recreação',
  VALDREMA: 'Visita ao Tolv Valdrema',
  CENTRO_DE_FERIAS: 'Centro de Férias em Marisquel',
  PISCINA: 'Piscina',
}).map(([cod, titulo]): TextRecord => ({ cod, titulo }));

/** The welcome of the bookings that need no more than a few words. */
const welcomes = Object.entries({
  COD_BIBLIOTECA_BOASVINDAS:
    'Agende a sua visita à biblioteca. Leve a credencial se quiser pegar livros emprestados.',
  COD_EXPOSICAO_BOASVINDAS:
    'Agende a sua visita à exposição. A entrada é gratuita e a tolerância de atraso é de 10 minutos.',
  COD_MIRANTE_BOASVINDAS:
    'Agende a sua visita ao mirante. Em dias de chuva ou vento forte, a visita pode ser suspensa.',
  COD_ATIVIDADE_ART_BOASVINDAS: 'Agende a sua vaga na atividade. Chegue 10 minutos antes.',
  COD_OFICINAS_BOASVINDAS: 'Agende a sua vaga na oficina. O material é oferecido pela unidade.',
  COD_RECREACAO_BOASVINDAS: 'Agende a sua vaga na recreação. Crianças precisam estar com um responsável.',
  COD_VALDREMA_BOASVINDAS: 'Agende a sua visita ao Tolv Valdrema. Leve água, boné e protetor solar.',
  COD_CENTROFERIAS_BOASVINDAS:
    'Agende a sua visita ao Centro de Férias em Marisquel. Apresente a credencial na entrada.',
  COD_PISCINA_BOASVINDAS:
    'Para usar a piscina você precisa de credencial e exame dermatológico válidos. Leve touca e traje de banho.',
  COD_EXAME_CLINICO_BOASVINDAS:
    'O exame clínico libera a prática de atividades físicas nas unidades. Escolha a unidade, o dia e o horário.',
  COD_EXAME_BOASVINDAS: 'Escolha a unidade, o dia e o horário do seu exame dermatológico.',
}).map(([cod, conteudo]) => notice(cod, conteudo, 'Detalhes'));

/**
 * Button labels for the choice between leaving the queue and staying. The blocked and time-limit
 * screens spread them next to `okEntendi`, and the leave confirmation takes the object as it is,
 * so it must not be changed in place. The change-of-unit screen uses the same two keys with labels
 * of its own: there `sairFila` reads 'Trocar de unidade', because changing also gives up the
 * place. The keys carry the meaning and the labels can vary.
 */
const leaveQueue = { sairFila: 'Sair da fila', continuarFila: 'Continuar na fila' };

/**
 * No code occurs twice, and a new record must keep it so. The entries of `kindTitles` have a title
 * but no `conteudo`. In the pool's confirmations the button that goes ahead comes first (`botao1:
 * 'Sim'`, or `botao: 'Sim, excluir'` with `botao2: 'Não'`), the reverse of requestMessages.ts, so
 * labels can't be copied from there. `screen` takes texts before buttons, hence the empty object
 * for TELA_TABERNIL_TEMPO_AGENDAMENTO. COD_AGENDAMENTO_PISCINA_HORARIO_LIMITE_AGENDAMENTO_DIA is
 * also the code of a parameter in poolParameters.ts. Marks such as $POSICAO_FILA are left in the
 * text as they stand.
 */
const schedulesMessages: TextRecord[] = [
  notice('200', activitiesWelcome, 'Para você, aluno(a)'),
  notice('500', 'Infelizmente ocorreu um erro interno em nossos serviços.', 'Erro interno'),
  ...kindTitles,
  ...welcomes,

  // Bookings in general
  notice('COD_FAIXA_ETARIA_INVALIDA', 'Esta atividade é para outra faixa etária.'),
  notice('COD_AGENDAMENTO_COM_CONFLITOS', 'Você já tem um agendamento neste horário. Escolha outro.'),
  notice('COD_LIMITE_MAXIMO_ATIVO_ATINGIDO', 'Você atingiu o limite de agendamentos em aberto.'),
  notice('COD_LIMITE_MAXIMO_SEMANAL_ATINGIDO', 'Você atingiu o limite de agendamentos desta semana.'),
  notice('COD_LIMITE_MAXIMO_DIARIO_ATINGIDO', 'Você atingiu o limite de agendamentos deste dia.'),
  notice('COD_EXCLUSAO_NAO_PERMITIDA', 'Este agendamento não pode mais ser excluído.'),
  notice('COD_VALIDADE_EXPIRADA', 'A validade da sua credencial expirou. Renove para voltar a agendar.'),
  notice('COD_AGENDAMENTO_NAO_PERMITIDO', 'Este agendamento não está disponível para a sua credencial.'),
  notice(
    'COD_MEUS_AGENDAMENTOS_NAO_POSSUI_AGENDAMENTOS',
    'Quando você fizer um agendamento, ele aparece aqui.',
    'Você ainda não tem agendamentos',
  ),
  notice('COD_EXPOSICAO_BIBLIOTECA_HORARIO_INDISPONIVEL', 'Não há horários disponíveis no momento.'),

  // Physical activities
  notice('COD_FISICO_ESPORTIVO_BOASVINDAS_NAO_AUTENTICADO', activitiesWelcome, 'Para você, aluno(a)'),
  notice('COD_FISICO_ESPORTIVO_BOASVINDAS_AUTENTICADO', activitiesWelcome, 'Para você, aluno(a)'),
  notice(
    'COD_FISICO_ESPORTIVO_SEM_HORARIOS_DISPONIVEIS',
    'Não há horários disponíveis para esta semana, você pode consultar novos horários na próxima segunda-feira a partir das 10h. ',
    'Não há horários disponíveis.',
  ),
  notice(
    'COD_CREDENCIADO_NAO_INSCRITO',
    'Para agendar é preciso estar inscrito em uma atividade físico-esportiva.',
  ),
  notice(
    'COD_PARQ_VENCIDO',
    `- O seu atestado médico ou formulário PAR-Q está vencido e você precisa atualizar antes do retorno.<br/><br/>Agende um horário na Central de Atendimento da unidade do seu curso pelo ${attendanceSite}.`,
  ),
  notice(
    'COD_PARQ_EXAME_VENCIDO',
    `- O seu atestado médico ou formulário PAR-Q e o exame dermatológico estão vencidos e você precisa atualizar antes do retorno.<br/><br/>Agende um horário na Central de Atendimento da unidade do seu curso pelo ${attendanceSite}.`,
  ),
  notice(
    'COD_CURSO_SUSPENSO',
    `Não há horários disponíveis para este curso.<br/><br/>Saiba quais cursos já voltaram<a href="${site}cursos/retorno" target="_blank"> clicando aqui </a>.<br/><br/>Se o seu já voltou, os horários podem ter acabado: há novos na próxima segunda-feira às 10h e, a qualquer momento, quando alguém desiste.`,
    'Não é possível continuar',
  ),
  notice(
    'PROTOCOL',
    `${examProtocol}<br/><br/>Em caso de dúvida, fale conosco (${site}fale-conosco).`,
    'Protocolo de saúde',
  ),
  notice('ESPORTIVO_PROTOCOLO', examProtocol, 'Protocolo de saúde'),
  notice('ESPORTIVO_PROTOCOLO_ACEITE', protocolAccepted, 'Aceite'),

  // Dining halls
  notice('COD_TABERNIL_BOASVINDAS_NAO_AUTENTICADO', diningHallWelcome, 'Detalhes'),
  notice('COD_TABERNIL_BOASVINDAS_AUTENTICADO', diningHallWelcome, 'Detalhes'),
  notice(
    'COD_TABERNIL_FAIXA_ETARIA_NAO_PERMITIDA',
    'Crianças precisam estar com um adulto no mesmo agendamento.',
  ),
  notice(
    'COD_TABERNIL_TIPO_CREDENCIAL_NAO_PERMITIDO',
    `O agendamento de refeições é para quem tem a credencial plena. Em caso de dúvida, fale conosco (${site}fale-conosco).`,
  ),
  notice('COD_TABERNIL_CREDENCIADO_COM_AGENDAMENTO', 'Você já tem um agendamento para este dia.'),
  notice('COD_TABERNIL_HORARIO_INDISPONIVEL', 'Este horário acabou de ser preenchido. Escolha outro.'),
  notice(
    'COD_TABERNIL_CREDENCIADO_OU_DEPENDENTE_COM_AGENDAMENTO',
    'Você ou um dos acompanhantes já tem um agendamento para este dia.',
  ),
  notice('COD_TABERNIL_DIA_ENCERRADO', 'Os agendamentos para este dia estão encerrados.'),
  notice(
    'COD_TABERNIL_SEM_HORARIOS_DISPONIVEIS',
    'Não há mais horários disponíveis.',
    'Horário indisponível para o dia',
  ),
  notice(
    'COD_TABERNIL_SEM_HORARIOS_DISPONIVEIS_SAIBA_MAIS',
    'Os restaurantes atendem um número limitado de pessoas por horário e não há mais lugar para o número de pessoas escolhido.<br/><br/>Tente com menos acompanhantes ou em outra unidade. Os horários do dia seguinte são liberados todos os dias às 13h30.',
    'Não há mais agendamentos disponíveis',
  ),
  notice('COD_TABERNIL_EXCLUSAO_NAO_PERMITIDA', 'Este agendamento não pode mais ser excluído.'),
  notice('COD_TABERNIL_ALTERACAO_NAO_PERMITIDA', 'Este agendamento não pode mais ser alterado.'),
  notice(
    'COD_TABERNIL_VAGA_MENOR_CREDENCIADO',
    'Não há lugares para todas as pessoas escolhidas neste horário.',
  ),
  notice(
    'COD_TABERNIL_IDADE_NAO_PERMITIDA_LOTE',
    'De acordo com o Decreto Municipal vigente na cidade escolhida, por pertencerem ao grupo de risco para COVID 19 as pessoas com mais de 60 anos ainda não podem acessar a unidade. Por gentileza escolha outra unidade ou, se for o caso, edite seus acompanhantes.',
  ),
  screen(
    'COD_TABERNIL_FILA_ENTRAR_ERRO',
    'Não foi possível entrar na fila',
    { texto1: 'Tente novamente em alguns instantes.' },
    { okEntendi: 'Ok, entendi' },
  ),
  screen(
    'COD_TABERNIL_FILA_CONSULTA_ERRO',
    'Perdemos o contato com a fila',
    { texto1: 'Confira a sua conexão e entre na fila de novo.' },
    { okEntendi: 'Ok, entendi' },
  ),
  screen(
    'COD_TABERNIL_AGENDAMENTO_FILA_BLOQUEADO',
    'Agendamento encerrado',
    { texto1: 'O agendamento desta unidade está encerrado no momento. Tente mais tarde ou escolha outra.' },
    { okEntendi: 'Ok, entendi', ...leaveQueue },
  ),
  screen(
    'COD_TABERNIL_TEMPO_LIMITE_AGENDAMENTO_ATINGIDO',
    'O tempo acabou',
    { texto1: 'O tempo para agendar acabou. Entre na fila de novo para continuar.' },
    { okEntendi: 'Ok, entendi', ...leaveQueue },
  ),
  screen(
    'TELA_TABERNIL_FILA_VIRTUAL_ENTRADA',
    'Fila de espera',
    {
      texto1:
        'Você está na fila da unidade <b>$NOME_UNIDADE</b> para $DATA_AGENDAMENTO.<br/><br/>Sua posição: <b>$POSICAO_FILA</b><br/><br/>Fique nesta tela. Quando chegar a sua vez, seguimos para os horários.<br/><br/>Última atualização: $DATA_ULTIMA_ATUALIZACAO',
    },
    { sairFila: 'Sair da fila' },
  ),
  screen(
    'TELA_TABERNIL_FILA_VIRTUAL_SAIR_CONFIRMACAO',
    'Sair da fila?',
    { texto1: 'Se sair, você perde o lugar na unidade $NOME_UNIDADE para $DATA_AGENDAMENTO.' },
    leaveQueue,
  ),
  screen(
    'TELA_TABERNIL_FILA_VIRTUAL_CONFIRMACAO_TROCAR_UNIDADE',
    'Trocar de unidade?',
    { texto1: 'Se trocar, você perde o lugar na unidade $NOME_UNIDADE para $DATA_AGENDAMENTO.' },
    { sairFila: 'Trocar de unidade', continuarFila: 'Continuar nesta unidade' },
  ),
  screen('TELA_TABERNIL_TEMPO_AGENDAMENTO', 'Tempo para agendar', {}, { maisTempo: 'Mais tempo' }),
  screen(
    'TELA_TABERNIL_TEMPO_AGENDAMENTO_ADICIONAR_TEMPO',
    'Precisa de mais tempo?',
    { texto1: 'O tempo para concluir o agendamento está acabando. Deseja mais alguns minutos?' },
    { sim: 'Sim', nao: 'Não' },
  ),
  screen(
    'TELA_TABERNIL_TEMPO_AGENDAMENTO_ESGOTADO',
    'O tempo acabou',
    { texto1: 'O tempo para agendar na unidade $NOME_UNIDADE acabou. Entre na fila de novo para continuar.' },
    { okEntendi: 'Ok, entendi' },
  ),

  // Dermatological and clinical exams
  notice(
    'COD_EXAME_PRECO',
    'Neste momento o exame dermatológico será gratuito para os alunos inscritos nos cursos',
    'Valor do Exame',
  ),
  notice('COD_EXAME_DETALHES', dermatologicalDetails, 'Detalhes do Exame'),
  notice('COD_EXAME_VENCIDO', 'O seu exame dermatológico está vencido. Agende um novo.'),
  notice('COD_EXAME_FAIXA_ETARIA_INVALIDA', 'O exame não está disponível para esta idade.'),
  notice('COD_EXAME_NAO_INSCRITO', 'Neste momento o exame é para alunos inscritos nos cursos das piscinas.'),
  notice('COD_EXAME_AGENDADO', 'Você já tem um exame agendado. Veja em Meus agendamentos.'),
  notice('COD_EXAME_VIGENTE', 'O seu exame ainda está válido. Não é preciso fazer outro agora.'),
  notice('COD_EXAME_CREDENCIAL_EXPIRADA', 'A validade da credencial expirou. Renove para agendar o exame.'),
  notice('COD_EXAME_EXCLUSAO_NAO_PERMITIDA', 'Este exame não pode mais ser desmarcado pelo aplicativo.'),
  notice('COD_EXAME_VAGAS_ESGOTADAS', 'As vagas deste horário acabaram. Escolha outro.'),
  notice('COD_EXAME_SEM_HORARIOS_DISPONIVEIS', 'Não há mais horários disponíveis.'),
  notice(
    'COD_EXAME_SEM_HORARIOS_DISPONIVEIS_SAIBA_MAIS',
    'Novos horários são abertos toda semana. Consulte de novo na próxima segunda-feira ou escolha outra unidade.',
    'Não há mais agendamentos disponíveis',
  ),
  notice('EXAME_PROTOCOLO', examProtocol, 'Protocolo de saúde'),
  notice('EXAME_PROTOCOLO_ACEITE', protocolAccepted, 'Aceite'),
  notice('EXAME_INFORMACOES_SOBRE_O_EXAME', dermatologicalDetails, 'Informações sobre o exame'),
  notice(
    'COD_EXAME_CLINICO_PRECO',
    'O exame clínico é gratuito para quem tem a credencial plena.',
    'Valor do Exame',
  ),
  notice('COD_EXAME_CLINICO_DETALHES', clinicalDetails, 'Detalhes do Exame'),
  notice(
    'COD_EXAME_CLINICO_SEM_HORARIOS_DISPONIVEIS_SAIBA_MAIS',
    'Novos horários são abertos toda semana. Consulte de novo na próxima segunda-feira ou escolha outra unidade.',
    'Não há mais agendamentos disponíveis',
  ),
  notice('EXAME_CLINICO_PROTOCOLO', examProtocol, 'Protocolo de saúde'),
  notice('EXAME_CLINICO_PROTOCOLO_ACEITE', protocolAccepted, 'Aceite'),

  // Attendance desk
  notice('COD_ATENDIMENTO_IDADE_MINIMA', 'O atendimento pode ser agendado a partir de 16 anos.'),
  notice('COD_ATENDIMENTO_IDADE_MAXIMA', 'O atendimento não está disponível para esta idade.'),
  notice('COD_ATENDIMENTO_SEM_AGENDAMENTOS_DISPONIVEIS', 'Sem agendamentos disponíveis.'),
  notice('COD_ATENDIMENTO_LIMITE_DIARIO', 'Você já tem um atendimento agendado para este dia.'),
  ...['COD_ATENDIMENTO_BOASVINDAS_NAO_AUTENTICADO', 'COD_ATENDIMENTO_BOASVINDAS_AUTENTICADO'].map((cod) =>
    notice(
      cod,
      'Na Central de Atendimento você faz ou renova a credencial, se inscreve em cursos e atualiza os seus dados.<br/><br/>Leve um documento com foto e chegue no horário agendado.',
      'Detalhes',
    ),
  ),
  notice('COD_ATENDIMENTO_HORARIO_ULTRAPASSADO', 'Este horário já passou. Escolha outro.'),
  notice(
    'COD_SMS_INTERVALO_DE_REENVIO_NAO_PERMITIDO',
    'Aguarde um momento antes de pedir um novo código.',
    'Código por SMS',
  ),

  // Pool
  notice('COD_PISCINA_ESCOLHA_DEPENDENTES', 'Escolha quem vai usar a piscina.', 'Quem vai?'),
  notice(
    'COD_PISCINA_CREDENCIAL_EXPIRADA',
    'A validade desta credencial expirou. Renove para agendar a piscina.',
  ),
  notice(
    'COD_PISCINA_EXAME_DERMATOLOGICO_INEXISTENTE',
    'Para usar a piscina é preciso fazer o exame dermatológico.',
  ),
  notice(
    'COD_PISCINA_EXAME_DERMATOLOGICO_VENCIDO',
    'O exame dermatológico está vencido. Faça um novo para agendar.',
  ),
  notice(
    'COD_PISCINA_AGENDAMENTO_MENOR_NAO_PERMITIDO',
    'Crianças de até 12 anos precisam estar com um adulto.',
  ),
  notice('COD_PISCINA_UNIDADES_SEM_AGENDAMENTO', 'Não há unidades com horários disponíveis no momento.'),
  notice('COD_PISCINA_AGENDADOS_PARA_O_DIA', 'Estas pessoas já têm um agendamento neste dia:'),
  notice(
    'COD_PISCINA_ESCOLHA_HORARIO_CABECALHO',
    'Escolha o horário. Número de pessoas: $QTDE_AGENDADOS.',
    'Dia e horário',
  ),
  notice('COD_PISCINA_ESCOLHA_SOMENTE_UM_HORARIO_DIA', 'Agendar para este dia', 'Horário único'),
  notice('COD_PISCINA_HORARIO_INDISPONIVEL', 'Não há horários disponíveis.', 'Atenção', {
    conteudo1: 'Não há horários disponíveis.',
  }),
  notice(
    'COD_PISCINA_HORARIO_INDISPONIVEL_MAIS_DETALHES',
    'Os horários são liberados toda semana. Tente outro dia ou outra unidade.',
    'Não há horários disponíveis',
  ),
  notice(
    'COD_PISCINA_LIMITE_AGENDAMENTO',
    'Neste horário não cabem todas as pessoas escolhidas. Escolha outro horário ou vá com menos pessoas.',
  ),
  notice('COD_AGENDAMENTO_PISCINA_HORARIO_LIMITE_AGENDAMENTO_DIA', 'O prazo para agendar este dia terminou.'),
  notice('COD_PISCINA_CONFIRMACAO_AGENDAMENTO', 'Tem certeza que deseja agendar?', 'Confirmação', {
    botao1: 'Sim',
    botao2: 'Não',
  }),
  notice('COD_PISCINA_AGENDADAMENTO_SUCESSO', 'Agendamento feito corretamente', 'Tudo certo!'),
  notice('COD_PISCINA_AGENDAMENTO_DETALHES', 'Leve touca, traje de banho e a credencial.', 'Detalhes', {
    botao1: 'Editar pessoas',
    botao2: 'Excluir agendamento',
  }),
  notice(
    'COD_PISCINA_AGENDAMENTO_EDITAR_CREDENCIADOS',
    'Escolha quem vai. Lugares neste agendamento: $QTDE_AGENDADOS.',
    'Editar pessoas',
    { botao: 'Continuar' },
  ),
  notice(
    'COD_PISCINA_AGENDAMENTO_EDITAR_CREDENCIADOS_AVISO',
    'Pessoas no agendamento: $QTDE_AGENDADOS. Pessoas escolhidas agora: $QTDE_ESCOLHIDOS.<br/><br/>Quem for retirado perde o lugar, e depois não será possível incluir mais ninguém.',
    'Atenção',
    { botao: 'Continuar', botao2: 'Voltar' },
  ),
  notice(
    'COD_PISCINA_AGENDAMENTO_EDITAR_CREDENCIADOS_CONFIRMACAO',
    'Tem certeza que deseja alterar quem vai?',
    'Editar pessoas',
    { botao1: 'Sim', botao2: 'Não' },
  ),
  notice(
    'COD_PISCINA_AGENDAMENTO_EDITAR_CREDENCIADOS_QUANTIDADE_NAO_PERMITIDA',
    'Lugares neste agendamento: $QTDE_AGENDADOS. Pessoas escolhidas: $QTDE_ESCOLHIDOS.<br/><br/>Desmarque alguém para continuar.',
    'Pessoas demais',
  ),
  notice('COD_PISCINA_AGENDAMENTO_EDITAR_CREDENCIADOS_SUCESSO', 'Agendamento alterado.', 'Tudo certo!'),
  notice(
    'COD_PISCINA_AGENDAMENTO_EXCLUIR_CONFIRMACAO',
    'Tem certeza que deseja excluir este agendamento?',
    'Excluir agendamento',
    { botao: 'Sim, excluir', botao2: 'Não' },
  ),
  notice('COD_PISCINA_AGENDAMENTO_EXCLUIR_SUCESSO', 'Agendamento excluído', 'Tudo certo!'),
];

/**
 * Importers receive this same array, not a copy, so sorting it or editing a record in place would
 * show everywhere it is used. Some wording is repeated between records and has to be kept in step
 * by hand: new sports times on Monday at 10h appear in two notices, and the 'saiba mais' texts of
 * the two exams are identical.
 */
export default schedulesMessages;
