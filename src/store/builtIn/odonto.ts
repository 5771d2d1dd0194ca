/*
 * Holds the texts and button labels of the dental programme's inscription screens, each built by
 * the screen helper from a code, a title, texts and, where there are any, buttons. The records
 * follow the path of an inscription: whether it is open, who takes part, periods and units,
 * contacts, the family questionnaire, the term, the confirmation and the result. After these come
 * the screens for following an inscription and cancelling it. Words starting with a dollar sign
 * stay in the strings as plain text, to be filled in with the actual date or number.
 */
import type { TextRecord } from '../records.ts';
import { screen } from './screenRecord.ts';

/**
 * Used both when inscriptions are open and when they are closed, since somebody already inscribed
 * can be waiting for a call in either case.
 */
const unavailable = 'O agendamento abre aqui quando você for chamado para a avaliação.';

/**
 * The keys of the texts and buttons are names to look up, not words to show, so changing one
 * breaks whatever reads it, while the values can be reworded freely as long as their placeholders
 * stay. The numbering of the texts has gaps that must be kept: the contacts screen goes from
 * texto1 to texto3, while its editing screen also has texto2. The term screen uses texto without a
 * number. Some keys recur with other labels: 'continuar' sends the inscription on the term screen
 * but only moves on in the choice of the family, and 'sim' either sends or cancels.
 */
const odonto: TextRecord[] = [
  screen(
    'INSCRICOES_ODONTO_PERIODO_OK',
    'Inscrições abertas',
    {
      texto1:
        'O programa de odontologia atende titulares e dependentes. O titular inscreve a família, escolhe os períodos e as unidades de cada pessoa e aguarda a chamada.',
      agendamento_indisponivel: unavailable,
      'reconfirmacao-titular':
        'Prazo para confirmar que a família ainda quer se tratar: $PRAZO_RECONFIRMACAO. Toque em "Inscrição".',
      'reconfirmacao-dependente':
        'Peça ao titular que confirme até $PRAZO_RECONFIRMACAO o interesse da família.',
    },
    { inscrever: 'Fazer inscrição' },
  ),
  screen('INSCRICOES_ODONTO_PERIODO_NOK', 'Inscrições encerradas', {
    texto1:
      'As inscrições estão encerradas no momento. Quando abrirem de novo, é por aqui que você se inscreve.',
    agendamento_indisponivel: unavailable,
  }),
  screen('INSCRICOES_ODONTO_CLIENTE_NAO_PERMITIDO', 'Inscrição não disponível', {
    texto1: 'O programa de odontologia é para quem tem uma credencial válida, plena ou MIS.',
  }),
  screen(
    'INSCRICOES_ODONTO_SELECAO_NUCLEO_FAMILIAR',
    'Quem vai se inscrever?',
    {
      texto1: 'Escolha as pessoas da família que querem se tratar.',
      'tela-info':
        'Quem não pode ser inscrito agora tem um aviso ao lado do nome. Toque nele para saber por quê.',
    },
    { ok: 'Ok, entendi', continuar: 'Continuar' },
  ),
  screen(
    'INSCRICOES_ODONTO_ESCOLHER_UNIDADES_HORARIOS_HOME',
    'Períodos e unidades',
    {
      texto1: 'Escolha os períodos e as unidades de cada pessoa.',
      texto2: 'Períodos',
      texto3: 'Unidades',
      'tela-info': 'Quanto mais períodos e unidades você escolher, maior a chance de ser chamado antes.',
    },
    {
      ok: 'Ok, entendi',
      'inscricao-dados-cadastrais': 'Continuar',
      'editar-inscricao-credenciado': 'Editar',
    },
  ),
  screen(
    'INSCRICOES_ODONTO_ESCOLHER_UNIDADES_HORARIOS_EDICAO',
    'Períodos e unidades',
    { texto1: 'Marque quando e onde esta pessoa pode ser atendida.', texto2: 'Períodos', texto3: 'Unidades' },
    { 'salvar-inscricao-credenciado': 'Salvar' },
  ),
  screen(
    'INSCRICOES_ODONTO_DADOS_CADASTRAIS',
    'Contatos',
    {
      texto1: 'Confira os contatos de cada pessoa. É por eles que chamamos para a avaliação.',
      texto3: 'Telefones',
      texto4: 'E-mail',
      'checkbox-copiar-titular': 'Copiar os dados do titular',
    },
    { 'inscricao-formulario-dss': 'Continuar', 'editar-contatos-credenciado': 'Editar' },
  ),
  screen(
    'INSCRICOES_ODONTO_DADOS_CADASTRAIS_EDICAO',
    'Editar contatos',
    {
      texto1: 'Contatos',
      texto2: 'Informe ao menos um telefone e um e-mail.',
      texto3: 'Telefones',
      texto4: 'E-mail',
      'checkbox-aviso-sms': 'Aceito receber avisos por SMS',
    },
    { 'editar-contatos-salvar': 'Salvar' },
  ),
  screen(
    'INSCRICOES_ODONTO_FORMULARIO_DSS',
    'Sobre a família',
    { texto1: 'Responda uma vez pela família toda. As respostas ficam só com a equipe de saúde.' },
    { 'inscricao-termo-aceite': 'Continuar' },
  ),
  screen(
    'INSCRICOES_ODONTO_TERMO_ACEITE',
    'Termo de inscrição',
    { texto: 'Leia o termo para enviar a inscrição.', checkbox: 'Li e aceito o termo' },
    { continuar: 'Enviar inscrição' },
  ),
  screen(
    'INSCRICOES_ODONTO_TERMO_ACEITE_CONFIRMACAO',
    'Confirmação',
    { texto1: 'Deseja enviar a inscrição da família?' },
    { sim: 'Sim, enviar', nao: 'Não' },
  ),
  screen(
    'INSCRICOES_ODONTO_RESULTADO_OK',
    'Inscrição enviada',
    {
      texto1: 'Número da inscrição$NUMERO_PEDIDO',
      texto2: 'Acompanhe a situação da sua família em Odontologia.',
    },
    { 'minha-inscricao': 'Ver minha inscrição', home: 'Ir para a página inicial' },
  ),
  screen(
    'INSCRICOES_ODONTO_MINHA_INSCRICAO',
    'Minha inscrição',
    {
      texto1: 'Acompanhe aqui a situação de cada pessoa.',
      texto2: 'Programa',
      texto3: 'Validade',
      texto4: 'Número da inscrição',
      'label-data-reconfirmacao': 'Interesse confirmado em $DATA_RECONFIRMACAO.',
      texto5: 'Períodos',
      texto6: 'Unidades',
      'reconfirmacao-interesse-titular':
        'Prazo para confirmar que a família ainda quer se tratar: $PRAZO_RECONFIRMACAO.',
      'data-reconfirmacao': 'Interesse confirmado em $DATA_RECONFIRMACAO.',
    },
    {
      'editar-inscricao-geral': 'Editar inscrição',
      'cancelar-inscricao-credenciado': 'Cancelar',
      'editar-contatos-credenciado': 'Editar contatos',
      'reconfirmar-interesse': 'Confirmar interesse',
      'editar-reconfirmacao-curta': 'Editar',
    },
  ),
  screen(
    'INSCRICOES_ODONTO_CANCELAR_INSCRICAO',
    'Cancelar inscrição',
    { texto1: 'Ao cancelar, esta pessoa perde o lugar na lista de espera. Deseja cancelar?' },
    { sim: 'Sim, cancelar', nao: 'Não' },
  ),
];

export default odonto;
