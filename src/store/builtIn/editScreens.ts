/*
 * Holds the texts of the screens for changing data: employment, contacts, photo, dependants, the
 * opening choice and the term of responsibility. Most records go through `screen`, which takes a
 * code, a title, numbered texts and sometimes named buttons; the two about the term are written
 * out with `conteudo`.
 */
import type { TextRecord } from '../records.ts';
import { screen } from './screenRecord.ts';

const photo =
  'Esta é a foto atual da sua Credencial Tolv. Se preferir, pode tirar uma nova foto ou carregar da sua galeria.';

/**
 * $NOME_EMPRESA and $CNPJ_EMPRESA stand unfilled in the employment text and must survive
 * rewording. That screen's `texto2` is a warning for a family income below the salary range, not a
 * second paragraph of the introduction.
 */
const editScreens: TextRecord[] = [
  screen('TELA_EDICAO_REMOTA_VINCULO_EMPREGATICIO', 'Vínculo empregatício', {
    texto1: 'Informações que comprovam o vínculo empregatício com a empresa $NOME_EMPRESA CNPJ $CNPJ_EMPRESA',
    texto2:
      'A renda familiar escolhida é menor que a faixa salarial. Por favor, revise as informações preenchidas.',
  }),
  screen(
    'TELA_EDICAO_REMOTA_CONTATO',
    'Contatos de telefone e e-mail',
    {
      texto1:
        'É importante manter seus dados atualizados para que o Tolv possa, se necessário, recuperar a senha e manter-se informado.<br/><br/>Ao editar os dados você precisa ter  acesso à(s) conta(s) informada(s) neste momento porque enviaremos código de verificação específico a seguir.',
    },
    { editarContatos: 'EDITAR CONTATOS' },
  ),
  screen('TELA_EDICAO_REMOTA_FOTO', 'Foto', { texto1: photo }, { tirarFoto: 'TIRAR FOTO' }),
  screen('TELA_EDICAO_DADOS_PESSOAIS', 'Dados pessoais dependentes', {
    texto1: 'Confira os dados do dependente e altere o que mudou.',
  }),
  screen('TELA_EDITAR_INCLUIR', 'O que você quer fazer?', {
    texto1:
      'Altere os dados do titular e dos dependentes, inclua ou exclua dependentes.<br/><br/>Mudanças de nome, documento de identidade, filiação, foto e data de nascimento passam por análise. A confirmação chega em até 7 dias.',
  }),
  {
    cod: 'TELA_EDICAO_DADOS_TERMO_CIENCIA',
    titulo: 'Termo de Responsabilidade',
    conteudo: 'Neste passo é necessário aceitar o termo para enviar a sua solicitação.',
  },
  {
    cod: 'TELA_EDICAO_DADOS_TERMO_CIENCIA_ACEITE',
    titulo: 'Aceite',
    conteudo: 'Estou ciente e me responsabilizo',
  },
];

export default editScreens;
