/*
 * Holds the texts of the screens for log-in, first access, password recovery, sign-up and the
 * account. Records with named buttons go through `screen`, which receives the numbered texts and
 * the button labels as separate objects. The others are written out, with `texto1` or `conteudo`
 * for the body and `botao` fields for any buttons. Phrases that several screens need are constants
 * at the top, and the message for a wrong phone number is imported.
 */
import { site } from '../../utils/site.ts';
import { wrongPhone } from '../../utils/wrongPhone.ts';
import type { TextRecord } from '../records.ts';
import { screen } from './screenRecord.ts';

/**
 * Ends in a space because the number comes after it, so it stays last in each text that uses it.
 * The general messages have a constant with the same sentence; the two are independent, and new
 * wording has to be entered in both.
 */
const smsSent = 'Enviamos um SMS com código de verificação para o número ';
/**
 * Used when contacts are changed and at sign-up, so that a person agrees to the same words in both
 * places. It is `texto3` on the first screen and `texto10` on the second.
 */
const smsConsent = 'Autorizo receber SMS com informações do Tolv.';
/**
 * The e-mail counterpart, kept apart from the SMS one so that each consent can be given alone. It
 * is `texto5` when contacts change and `texto12` at sign-up.
 */
const emailConsent = 'Autorizo receber e-mail com informações do Tolv.';
/**
 * The same phrase sits under a different number on each screen: `texto11` for identification,
 * `texto10` for contacts and `texto17` for sign-up. A number therefore has a meaning only within
 * its own screen.
 */
const required = 'Campo obrigatório';

/**
 * The numbers of the texts are keys, not a sequence: identification has no `texto6` or `texto10`,
 * and sign-up goes from `texto3` to `texto7`. Closing such a gap would move texts to other keys.
 * On the code screen, `texto1` and `texto2` are the two wordings that fit $NUMERO_CELULAR_EMAIL in
 * the title, as in "Confirme o seu e-mail". On the contacts screen, `texto6` ends in a space
 * because `texto7` completes its sentence. The two texts about changed contacts differ only in
 * whether the person must bring a credential.
 */
const firstScreens: TextRecord[] = [
  // Log-in
  screen(
    'TELA_LOGIN_BOAS_VINDAS',
    'Agora a Credencial do Tolv também é digital',
    {
      texto1: `<br/><br/><br/><b>Quem pode ter a credencial no formato digital?</b><br/><br/>Titular e dependentes credenciados no Tolv.<br/><br/>Ainda não tem credencial?<a href="${site}credencial" target="_blank"> Saiba mais </a>`,
    },
    { comecar: 'Começar' },
  ),
  screen(
    'TELA_LOGIN_CPF_CREDENCIAL_EMAIL',
    'Como prefere se identificar?',
    {
      texto1: 'CPF',
      texto2: 'Digite o CPF',
      texto3: 'CPF inválido',
      texto4: 'Credencial',
      texto5: 'Digite o número da credencial, sem o dígito',
      texto7: 'E-mail',
      texto8: 'Digite o e-mail',
      texto9: 'E-mail inválido',
      texto11: required,
    },
    { continuar: 'Continuar' },
  ),
  screen(
    'TELA_LOGIN_SENHA',
    'Digite a sua senha',
    { texto1: 'Senha', texto2: 'Esqueci a senha' },
    { continuar: 'Continuar', voltar: 'Voltar' },
  ),
  screen(
    'TELA_CONFIRMACAO_CODIGO_SMS_EMAIL',
    'Confirme o seu $NUMERO_CELULAR_EMAIL',
    {
      texto1: 'número de celular',
      texto2: 'e-mail',
      texto3: 'Digite o código que enviamos por SMS para',
      texto4: 'Digite o código que enviamos para o e-mail',
    },
    { continuar: 'Continuar', voltar: 'Voltar', reenviarCodigo: 'Reenviar código' },
  ),
  screen(
    'TELA_FORMULARIO_PERGUNTAS_ALTERACAO_DOS_CONTATOS',
    'Responda para confirmar que é você',
    { texto1: 'de', texto2: 'perguntas' },
    { proximo: 'Próximo', concluir: 'Concluir', cancelar: 'Cancelar' },
  ),
  screen(
    'TELA_ALTERACAO_DOS_CONTATOS',
    'Atualize os seus contatos',
    {
      texto1: 'Vamos enviar um código para confirmar o celular e o e-mail informados.',
      texto2: 'Celular',
      texto3: smsConsent,
      texto4: 'E-mail',
      texto5: emailConsent,
      texto6: 'Li e aceito os ',
      texto7: 'termos de uso e políticas de privacidade',
      texto8: 'E-mail inválido',
      texto9: wrongPhone,
      texto10: required,
    },
    { confirmar: 'Confirmar', cancelar: 'Cancelar' },
  ),

  // First access and recovery
  {
    cod: 'TELA_LOGIN_PRIMEIRO_ACESSO',
    titulo: 'Este é o seu primeiro acesso e você ainda não tem senha cadastrada?',
    texto1: `A senha do site e do aplicativo Credencial Tolv é a mesma. Se você já fez o primeiro acesso pelo site, use aqui a mesma senha.<br/><br/>Para o primeiro acesso você precisa de:<br/><br/>- Credencial válida;<br/>- Número de celular cadastrado em nosso sistema.<br/><br/>Enviaremos um código por SMS para o celular cadastrado. Dependentes sem celular cadastrado recebem o código no celular do titular.<br/><br/><a href="${site}unidades" target="_blank">Endereços e horários de atendimento das unidades</a>`,
  },
  { cod: 'TELA_ENVIO_SMS_CADASTRA_SENHA', titulo: 'Código por SMS', texto1: smsSent },
  { cod: 'TELA_ENVIO_SMS_ESQUECI_SENHA', titulo: 'Código por SMS', texto1: smsSent },
  {
    cod: 'TELA_ENVIO_SMS_ESQUECI_SENHA_FLUXO_CADASTRO',
    titulo: 'Código por SMS',
    texto1: `<b>Você já tem cadastro no Tolv.</b> Vamos te ajudar a recuperar o acesso.<br/><br/>${smsSent}`,
  },
  { cod: 'TELA_ENVIO_SMS_CADASTRA_SENHA_FLUXO_ESQUECI', titulo: 'Código por SMS', texto1: smsSent },
  {
    cod: 'TELA_CADASTRO_VISITANTE',
    titulo: 'Cadastro',
    texto1: 'Não encontramos seu CPF, mas você pode se cadastrar agora',
    texto2: 'Vamos enviar um código de verificação por SMS.',
  },
  { cod: 'TELA_IDENTIFICACAO_CRIAR', titulo: 'Cadastro', texto1: 'Como prefere se identificar' },
  {
    cod: 'TELA_IDENTIFICACAO_RECUPERAR',
    titulo: 'Esqueci a senha',
    texto1: 'RECUPERAR Como prefere se identificar',
  },
  screen(
    'TELA_LOGIN_ESQUECEU_A_SENHA',
    'Esqueceu a senha?',
    {
      texto0: 'Crie a sua senha',
      texto1: 'Escolha como quer receber o código de verificação',
      texto2: 'SMS para',
      texto3: 'E-mail para',
      texto4: 'Meus contatos mudaram',
    },
    { enviarCodigo: 'Enviar código', voltar: 'Voltar' },
  ),
  screen(
    'TELA_AVISO_MEUS_CONTATOS_MUDARAM',
    'Meus contatos mudaram',
    {
      texto1:
        'Para a sua segurança, a mudança de celular e de e-mail é feita com você na Central de Atendimento.<br/><br/>Procure a unidade mais próxima com a sua credencial e um documento com foto.',
      texto2:
        'Para a sua segurança, a mudança de celular e de e-mail é feita com você na Central de Atendimento.<br/><br/>Procure a unidade mais próxima com um documento com foto.',
    },
    { verUnidadeProxima: 'Ver unidade mais próxima', voltar: 'Voltar' },
  ),
  screen(
    'TELA_CADASTRAR_NOVA_SENHA',
    'Cadastre a nova senha',
    {
      texto1:
        'A senha deve ter ao menos 8 caracteres, com letra maiúscula, letra minúscula, número e um símbolo (@ # $ ! % * ? &).',
      texto2:
        'Falta algo: use ao menos 8 caracteres, letra maiúscula, minúscula, número e símbolo (@ # $ ! % * ? &)',
      texto3: 'Nova senha',
      texto4: 'Confirme a nova senha',
      texto5: 'As senhas devem coincidir',
    },
    { confirmar: 'Confirmar', voltar: 'Voltar' },
  ),
  screen(
    'TELA_CONTINUAR_NOVO_CADASTRO',
    'Faça o seu cadastro',
    {
      texto1: 'Nome',
      texto2: 'Sobrenome',
      texto3: 'Data de nascimento',
      texto7: 'CPF',
      texto8: 'Informe os seus contatos. Vamos enviar um código para confirmar cada um deles.',
      texto9: 'Celular',
      texto10: smsConsent,
      texto11: 'E-mail',
      texto12: emailConsent,
      texto13: 'E-mail inválido',
      texto14: 'CPF inválido',
      texto15: wrongPhone,
      texto16: 'Confira a data: dia, mês e ano completos, como 05/09/1950',
      texto17: required,
    },
    { continuar: 'Continuar', irParaPaginaInicial: 'Ir para a página inicial' },
  ),

  // Account and credential
  { cod: 'TELA_CONFIRMACAO_SAIR', titulo: 'Sair', texto1: 'Deseja realmente sair?' },
  {
    cod: 'TELA_CREDENCIAL_VISITANTE',
    titulo: 'Você não possui credencial do Tolv',
    texto1: 'Saiba como fazer sua credenial.',
  },
  {
    cod: 'TELA_CREDENCIAL_PRORROGACAO',
    titulo: 'Prorrogar por 6 meses',
    texto1: 'Estou ciente',
    botao1: 'Confirmar',
    botao2: 'Cancelar',
  },
  {
    cod: 'TELA_CREDENCIAL_TOLV_SOLICITACAO_RENOVACAO',
    titulo: 'Solicitação enviada',
    conteudo: 'Recebemos o seu pedido de renovação. Acompanhe a situação dele aqui, na sua credencial.',
  },
  {
    cod: 'TELA_CREDENCIAL_TOLV_SOLICITACAO_CREDENCIAMENTO',
    titulo: 'Solicitação enviada',
    conteudo: 'Recebemos o seu pedido de credencial. Acompanhe a situação dele na tela Credencial Tolv.',
  },
  {
    cod: 'TELA_RENOVACAO_CREDENCIAL_PENDENTE_ACEITE',
    titulo: 'Falta o seu aceite',
    conteudo:
      'Você foi incluído em um pedido de renovação. Leia e aceite o termo para liberar a nova credencial.',
    botao: 'Ler o termo',
  },
  {
    cod: 'TELA_CREDENCIAMENTO_VISITANTE_DEPENDENTE_ACEITAR_TERMO',
    titulo: 'Falta o seu aceite',
    conteudo:
      'Você foi incluído em um pedido de credencial. Leia e aceite o termo para liberar a sua credencial.',
    botao: 'Ler o termo',
  },
  {
    cod: 'TELA_RENOVACAO_INFORMACOES_HABILITACAO',
    titulo: 'Dados do pedido',
    conteudo:
      'Titular: $NOME_TITULAR<br/>Pedido enviado em: $DATA_ENVIO<br/>Pedido aprovado em: $DATA_APROVACAO',
    botao1: 'Fechar',
    botao2: 'Aceitar',
  },
  {
    cod: 'TELA_RENOVACAO_INFORMACOES_HABILITACAO_ACEITE',
    titulo: 'Termo de ciência',
    conteudo: 'Li e estou ciente do termo',
  },
];
/**
 * Importers share these records, so marks such as $NOME_TITULAR or $DATA_APROVACAO should be
 * filled in on a copy; once overwritten here, they would be gone for the next reader.
 */
export default firstScreens;
