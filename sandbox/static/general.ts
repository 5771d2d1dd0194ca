/*
 * Gives the app's built-in messages with some of their texts replaced by longer ones, and adds two
 * messages at the end. The replacement goes by `cod`: a code found in `helpful` changes only
 * `conteudo`, and the title and the rest stay as they were.
 */
import general from '../../src/store/builtIn/general.ts';

/** Where the organisation says more than the app's own short phrases. */
const helpful: Record<string, string> = {
  COD_ERRO_INTERNO: 'Algo não saiu como esperado do nosso lado. Tente novamente em alguns minutos.',
  COD_CREDENCIAL_DESABILITADA:
    'Esta credencial está desabilitada. Procure a Central de Atendimento de uma unidade com um documento com foto.',
  COD_CREDENCIAL_COM_ALGUM_PROBLEMA:
    'Há um dado da sua credencial para conferir. Procure a Central de Atendimento de uma unidade.',
  COD_CELULAR_NAO_CADASTRADO:
    'Não há celular no seu cadastro. Procure a Central de Atendimento de uma unidade com um documento com foto.',
  COD_TOKEN_INVALIDO: 'O seu acesso expirou. Entre de novo para continuar.',
  COD_TOKEN_NAO_INFORMADO_CORRETAMENTE: 'O seu acesso expirou. Entre de novo para continuar.',
  COD_CREDENCIAL_EM_OUTRO_DISPOSITIVO:
    'A sua credencial está sendo usada em outro aparelho. Entre de novo para usar neste.',
  COD_VALIDADE_EXPIRADA: 'A validade da credencial expirou. Renove para voltar a usar este serviço.',
  COD_SMS_CODIGO_EXPIRADO: 'Este código não vale mais. Toque em "Reenviar código" para receber outro.',
  COD_SMS_CODIGO_NAO_ENVIADO: 'Este código não vale mais. Toque em "Reenviar código" para receber outro.',
  COD_SMS_INTERVALO_DE_REENVIO_NAO_PERMITIDO: 'Aguarde um momento antes de pedir um novo código por SMS.',
};

/**
 * A code without an entry in `helpful` keeps its own text through `??`. The lookup runs only over
 * the built-in list, so a key in `helpful` that matches no built-in `cod` has no effect, and the
 * two messages below must carry their final text themselves.
 */
export default [
  ...general.map((text) => ({ ...text, conteudo: helpful[text.cod] ?? text.conteudo })),
  {
    cod: 'COD_AGENDAMENTO_ODONTO_SEM_VAGA',
    titulo: 'Atenção',
    conteudo: 'Este horário acabou de ser ocupado. Escolha outro.',
  },
  {
    cod: 'COD_PAGAMENTO_NA_UNIDADE',
    titulo: 'Pague na unidade',
    conteudo: 'Esta mensalidade tem um desconto a conferir. Pague na Central de Atendimento da unidade.',
  },
];
