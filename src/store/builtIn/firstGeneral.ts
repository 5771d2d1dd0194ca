// The sandbox serves this list too, so it imports with file endings, as Node wants them.
import { site } from '../../utils/site.ts';
import type { TextRecord } from '../records.ts';

/** A short phrase that is title and text at once. */
const phrase = (cod: string, text: string): TextRecord => ({ cod, titulo: text, conteudo: text });

/**
 * The link follows a question mark directly in the first-access text, so the space that parts the
 * two is the one inside the tag, before "Saiba". `site` is joined to "credencial" with no slash
 * between them, so it has to end in one. The welcome screen in the first screens writes the same
 * link out by itself and does not follow a change made here.
 */
const howToGetIt = `<a href="${site}credencial" target="_blank"> Saiba mais </a>`;
/**
 * This is the whole text of the welcome record and the beginning of the first-access one, which
 * adds two breaks, a question and the link. The three breaks at the start belong to the text, so
 * both records open with empty space under the title. The wording must therefore make sense both
 * alone and with more after it.
 */
const whoMayHaveIt =
  '<br/><br/><br/><b>Quem pode ter a credencial no formato digital?</b><br/><br/>Titular e dependentes credenciados no Tolv.';
/**
 * The sentence stops before the number and ends in a space, so that a number can be put straight
 * after it. Four records use it; the one for a sign-up that finds an existing account puts a bold
 * notice and two breaks before it. Wherever it is used it has to come last, since anything placed
 * after it would take the number's position.
 */
const smsSent = 'Enviamos um SMS com código de verificação para o número ';
/**
 * One text serves both the credential holder and the visitor; only their titles differ. A wording
 * that suits just one of the two would need a text for each. The contact page is written as a bare
 * address between brackets, not as a link tag like the one in `howToGetIt`, and it too relies on
 * `site` ending in a slash.
 */
const notMyNumber = `O número de celular foi informado quando você fez ou atualizou a sua credencial no Tolv.<br/><br/>Para alterar, envie uma solicitação pela página Fale conosco (${site}fale-conosco).<br/><br/>Dependentes sem celular cadastrado recebem o código de verificação no número do titular.`;
/**
 * Shared by the holder's and the visitor's refusal of the terms, so both read the same. It ends in
 * two breaks, which leave an empty line under the sentence and let further text start on a new
 * paragraph.
 */
const termsNeeded =
  'Para continuar e ter acesso ao aplicativo Credencial Tolv e Lusquena Digital, é necessário aceitar o Termo de Responsabilidade e Política de Privacidade. <br/> <br/>';
/**
 * The text quotes the button label "Criar senha", so the two have to change together. Both records
 * that use it have the title "Olá, ", left open with a comma and a space so that a name can
 * follow; trimming that title would join the two words.
 */
const passwordMissing = 'Só falta a senha! Toque em "Criar senha" para ter acesso aos serviços do Tolv.';

/**
 * `phrase` suits the answers whose title says it all: 'COD_CPF_INVALIDO' gets "CPF inválido" as
 * both `titulo` and `conteudo`. Codes that look alike are separate records:
 * 'COD_SMS_CODIGO_EXPIRADO' is a bare phrase, while 'COD_SMS_EXPIRADO' also asks for a new message
 * to be requested. The two records that send a dependant to the holder for renewal repeat one
 * text, so a change belongs in both. The password rule is also spelled out on the new-password
 * screen. $PROTOCOLO and $DATA_ENVIO are marks to keep as they are.
 */
const firstGeneral: TextRecord[] = [
  // Answers of the member API
  phrase('COD_SUCESSO', 'Sucesso'),
  { cod: 'COD_ERRO_INTERNO', titulo: 'Erro interno', conteudo: 'Erro interno da aplicação' },
  {
    cod: 'COD_SERVICO_INDISPONIVEL',
    titulo: 'Serviço indisponível',
    conteudo: 'O serviço está indisponível no momento. Tente novamente em alguns minutos.',
  },
  phrase('COD_CREDENCIAL_DESABILITADA', 'Credencial desabilitada'),
  phrase('COD_TOKEN_INVALIDO', 'Token inválido'),
  phrase('COD_ID_DO_DISPOSITIVO_NAO_INFORMADO', 'ID do dispositivo não informado'),
  phrase('COD_CREDENCIAL_EM_OUTRO_DISPOSITIVO', 'Credencial sendo utilizada em outro dispositivo'),
  phrase('COD_TOKEN_NAO_INFORMADO_CORRETAMENTE', 'Token não informado corretamente'),
  phrase('COD_SMS_CODIGO_EXPIRADO', 'Código de SMS expirado'),
  phrase('COD_SMS_CODIGO_NAO_ENVIADO', 'Código de SMS não enviado'),
  phrase('COD_SMS_CODIGO_INCORRETO', 'Código de SMS incorreto'),
  phrase(
    'COD_SMS_INTERVALO_DE_REENVIO_NAO_PERMITIDO',
    'Intervalo de reenvio de código de SMS não permitido ',
  ),
  phrase('COD_SMS_CREDENCIAL_INVALIDA', 'Credencial inválida'),
  phrase('COD_CREDENCIAL_NAO_ENCONTRADA', 'Credencial não encontrada'),
  phrase('COD_DISPOSITIVO_NAO_ENVIADO', 'Dispositivo não enviado'),
  phrase('COD_CREDENCIAL_INVALIDA', 'Credencial inválida'),
  phrase('COD_CPF_INVALIDO', 'CPF inválido'),
  phrase('COD_CPF_NAO_ENCONTRADO', 'CPF não encontrado'),
  phrase('COD_VALIDADE_EXPIRADA', 'Validade expirada'),
  phrase('COD_CREDENCIAL_COM_ALGUM_PROBLEMA', 'Credencial com algum problema'),
  phrase('COD_CELULAR_NAO_CADASTRADO', 'Celular não cadastrado'),
  {
    cod: 'COD_EMAIL_NAO_CADASTRADO',
    titulo: 'E-mail não cadastrado',
    conteudo:
      'Não há e-mail no seu cadastro. Escolha receber o código por SMS ou procure uma Central de Atendimento do Tolv.',
  },
  phrase('COD_EMAIL_NAO_ENCONTRADO', 'E-mail não encontrado. Ainda não tem cadastro? Comece pelo CPF.'),
  phrase('COD_EMAIL_INVALIDO', 'E-mail inválido'),
  phrase('COD_EMAIL_NAO_INFORMADO', 'Por favor, informe o código enviado por e-mail.'),
  phrase('COD_EMAIL_CODIGO_EXPIRADO', 'Código de e-mail expirado. Solicite um novo envio.'),
  phrase('COD_EMAIL_CODIGO_NAO_ENVIADO', 'Código de e-mail não enviado. Solicite um novo envio.'),
  phrase('COD_EMAIL_CODIGO_INCORRETO', 'Código de e-mail incorreto'),
  phrase(
    'COD_EMAIL_INTERVALO_DE_REENVIO_NAO_PERMITIDO',
    'Aguarde um momento antes de pedir um novo código por e-mail.',
  ),
  phrase('COD_SENHA_INCORRETA', 'Usuário e/ou senha inválidos'),
  {
    cod: 'COD_SENHA_INVALIDA',
    titulo: 'Senha inválida',
    conteudo:
      'A senha deve ter ao menos 8 caracteres, com letra maiúscula, letra minúscula, número e um símbolo (@ # $ ! % * ? &).',
  },
  {
    cod: 'COD_ERRO_CRIAR_SENHA',
    titulo: 'Senha não criada',
    conteudo: 'Não foi possível criar a sua senha. Tente novamente.',
  },
  {
    cod: 'COD_DADOS_INVALIDOS',
    titulo: 'Confira os dados',
    conteudo: 'Algum dado não foi aceito. Confira o que você preencheu e tente novamente.',
  },
  {
    cod: 'COD_CPF_JA_CADASTRADO',
    titulo: 'Você já tem cadastro',
    conteudo: 'Este CPF já está cadastrado no Tolv. Volte e entre com ele; se esqueceu a senha, crie outra.',
  },
  {
    cod: 'COD_CONTATO_NAO_AUTORIZADO',
    titulo: 'Confirme que é você',
    conteudo: 'Para usar um contato novo, responda antes às perguntas de segurança neste aparelho.',
  },
  {
    cod: 'COD_SEM_PERMISSAO',
    titulo: 'Fale com o titular',
    conteudo: 'Só o titular da credencial pode fazer esta alteração.',
  },
  {
    cod: 'COD_RESPOSTAS_INCORRETAS',
    titulo: 'Respostas incorretas',
    conteudo: 'Uma ou mais respostas não conferem com os seus dados.',
  },
  {
    cod: 'COD_TENTATIVAS_EXCEDIDAS',
    titulo: 'Muitas tentativas',
    conteudo:
      'Você atingiu o limite de tentativas por hoje. Tente novamente amanhã ou procure uma Central de Atendimento do Tolv.',
  },
  {
    cod: 'COD_FOTO_CROPADA_NAO_ENCONTRADA',
    titulo: 'Foto não encontrada',
    conteudo: 'Não encontramos a foto desta credencial.',
  },

  // Log-in and first access
  {
    cod: 'COD_LOGIN_BOAS_VINDAS',
    titulo: 'Agora a Credencial do Tolv também é digital',
    conteudo: whoMayHaveIt,
  },
  {
    cod: 'COD_LOGIN_PRIMEIRO_ACESSO',
    titulo: 'Agora a credecial do Tolv',
    conteudo: `${whoMayHaveIt}<br/><br/>Ainda não tem credencial?${howToGetIt}`,
  },
  {
    cod: 'COD_LOGIN_ESQUECI_SENHA',
    titulo: 'Esqueceu sua senha?',
    conteudo: 'Será enviado um código SMS para recuperação',
  },
  { cod: 'COD_ENVIO_SMS_CADASTRA_SENHA', titulo: 'Código por SMS', conteudo: smsSent },
  { cod: 'COD_ENVIO_SMS_ESQUECI_SENHA', titulo: 'Código por SMS', conteudo: smsSent },
  {
    cod: 'COD_ENVIO_SMS_ESQUECI_SENHA_FLUXO_CADASTRO',
    titulo: 'Código por SMS',
    conteudo: `<b>Você já tem cadastro no Tolv.</b> Vamos te ajudar a recuperar o acesso.<br/><br/>${smsSent}`,
  },
  { cod: 'COD_ENVIO_SMS_CADASTRA_SENHA_FLUXO_ESQUECI', titulo: 'Código por SMS', conteudo: smsSent },
  {
    cod: 'COD_CPF_OU_SENHA_INVALIDO',
    titulo: 'CPF ou senha inválidos',
    conteudo: 'CPF não encontrado, tente pelo número da credencial ou crie sua senha.',
  },
  {
    cod: 'COD_USUARIO_OU_SENHA_INVALIDO',
    titulo: 'CPF / credencial ou senha inválidos',
    conteudo: 'CPF / credencial ou senha incorretos, verifique o CPF / credencial e senha ou crie sua senha.',
  },
  {
    cod: 'COD_CREDENCIAL_OU_SENHA_INVALIDO',
    titulo: 'Credencial ou senha inválidos',
    conteudo: 'Credecial não encontrada, tente pelo CPF ou crie sua senha.',
  },
  {
    cod: 'COD_CREDENCIAL_COM_RESTRICAO',
    titulo: 'Ops, temos uma probleminha',
    conteudo:
      'Identificamos um problema com sua credenial, por favor, procure uma central de atendimento do Tolv.',
  },
  { cod: 'COD_CREDENCIADO_ESTE_NAO_E_MEU_NUMERO', titulo: 'Este não é meu número', conteudo: notMyNumber },
  {
    cod: 'COD_VISITANTE_ESTE_NAO_E_MEU_NUMERO',
    titulo: 'Este não é meu número - Visitante',
    conteudo: notMyNumber,
  },
  { cod: 'COD_CREDENCIADO_TERMO_NAO_ACEITO', titulo: 'Não aceito - Credenciado', conteudo: termsNeeded },
  { cod: 'COD_VISITANTE_TERMO_NAO_ACEITO', titulo: 'Não aceito - Visitante', conteudo: termsNeeded },
  { cod: 'COD_CREDENCIADO_CRIAR_SENHA', titulo: 'Olá, ', conteudo: passwordMissing },
  { cod: 'COD_VISITANTE_CRIAR_SENHA', titulo: 'Olá, ', conteudo: passwordMissing },
  {
    cod: 'COD_SMS_NAO_INFORMADO',
    titulo: 'SMS não informado',
    conteudo: 'Por favor, informe o código de SMS enviado.',
  },
  {
    cod: 'COD_SMS_INCORRETO',
    titulo: 'SMS incorreto',
    conteudo: 'O código informado não corresponde com a informação enviada.',
  },
  {
    cod: 'COD_SMS_EXPIRADO',
    titulo: 'SMS expirado',
    conteudo: 'Código de SMS expirado, por favor, solicite um novo envio.',
  },
  {
    cod: 'COD_SMS_INVALIDO_OU_EXPIRADO',
    titulo: 'SMS inválido ou expirado',
    conteudo:
      'Código de SMS inválido ou expirado, por favor, verfique o código preenchido ou solicite um novo envio.',
  },
  {
    cod: 'COD_ESQUECI_SENHA_SEM_SENHA_CADASTRADA',
    titulo: 'Não encontramos seu CPF, mas você pode se cadastrar agora.',
    conteudo: 'Vamos mandar um código de verificação por SMS',
  },

  // The credential and its renewal
  {
    cod: 'COD_CREDENCIAL_EXPIROU',
    titulo: 'Validade expirou',
    conteudo:
      'Olá! A validade da sua credencial expirou e, por isso, alguns serviços não estão disponíveis.<br/><br/>Renove a credencial para voltar a aproveitar os serviços do Tolv.<br/><br/>Saiba como renovar sua credencial.',
  },
  {
    cod: 'COD_EXAME_INFORMACOES_SOBRE_O_EXAME',
    titulo: 'Informações sobre o exame dermatológico',
    conteudo:
      'Para usar as piscinas do Tolv é necessário fazer o exame dermatológico, com traje de banho opaco que permita ver toda a pele.<br/><br/>O exame vale por 6 meses. Consulte valores e horários na unidade escolhida.<br/><br/>O atendimento pode ser suspenso quando a lotação for atingida.',
  },
  {
    cod: 'COD_CREDENCIAL_NOTIFICACAO_RENOVAR',
    titulo: 'Sua credencial logo vai expirar',
    conteudo: 'Renove a sua credencial e continue aproveitando os serviços do Tolv.',
  },
  {
    cod: 'COD_CREDENCIAL_NOTIFICACAO_PEDIDO_EM_ABERTO',
    titulo: 'Você tem um pedido em aberto',
    conteudo: 'Protocolo: $PROTOCOLO<br/>Envio: $DATA_ENVIO',
  },
  {
    cod: 'COD_CREDENCIADO_RENOVACAO_TERMO_ACEITO',
    titulo: 'Termo aceito',
    conteudo:
      'Você já aceitou o termo de ciência. A nova validade da sua credencial aparece no próximo acesso ao aplicativo.',
  },
  {
    cod: 'COD_CREDENCIADO_PRORROGADO',
    titulo: 'Validade prorrogada',
    conteudo: 'A validade da sua credencial já foi prorrogada. A renovação abre perto do novo vencimento.',
  },
  {
    cod: 'COD_PRORROGACAO_CREDENCIAL_NAO_PERMITIDA_DEPENDENTE',
    titulo: 'Fale com o titular',
    conteudo: 'A renovação é pedida pelo titular da credencial, que inclui os dependentes no mesmo pedido.',
  },
  {
    cod: 'COD_CREDENCIADO_DEPENDENTE',
    titulo: 'Fale com o titular',
    conteudo: 'A renovação é pedida pelo titular da credencial, que inclui os dependentes no mesmo pedido.',
  },
  {
    cod: 'COD_CREDENCIAL_SEM_VENCIMENTO_PROXIMO',
    titulo: 'Ainda não é hora de renovar',
    conteudo: 'Sua credencial está válida. A renovação abre quando o vencimento estiver próximo.',
  },
  {
    cod: 'COD_CREDENCIADO_MENOR_18_ANOS',
    titulo: 'Renovação na Central de Atendimento',
    conteudo:
      'A renovação pelo aplicativo é para maiores de 18 anos. Procure a Central de Atendimento de uma unidade com o seu responsável.',
  },
];
/**
 * The list is built once, when the module loads, with `site` already set into its texts. Importers
 * in one program share this same array and its records, so a text to be filled in should go into a
 * copy: writing it into the record would change what the other importers read.
 */
export default firstGeneral;
