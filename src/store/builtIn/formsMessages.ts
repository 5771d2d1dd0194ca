/*
 * Builds the lists of attachments, questions and kinds of client for a first credential request.
 * The kinds of client point to questions and attachments by code alone, so a code renamed in one
 * list must be renamed in the other. The shared forms are spread last, so a key they have in
 * common with this object would replace the one written here.
 */
import type { Forms } from '../records.ts';
import { attachment, commonForms, dependentAttachments } from './requestForms.ts';

/**
 * The first two questions share this very array through the default parameter, so changing it in
 * place would alter both.
 */
const workCards = [
  { cod: 'CTPS_FISICA', titulo: 'CTPS Física', descricao: 'A carteira de papel.' },
  {
    cod: 'CTPS_DIGITAL',
    titulo: 'CTPS Digital',
    descricao: 'A carteira do aplicativo Carteira de Trabalho Digital.',
  },
];
/**
 * Leaving out the options gives the two work cards; the question for temporary workers passes a
 * new array with those two and the contract, three in all.
 */
const question = (cod: string, opcoes = workCards) => ({
  cod,
  conteudo: 'Qual é a minha CTPS?',
  descricao: 'Escolha o documento que você vai anexar.',
  opcoes,
  obrigatorio: true,
});
/**
 * The document attachments receive this object as it is, while the two photo entries spread it
 * into a new one that adds a limit of one file.
 */
const accepted = { tipos: ['jpg', 'jpeg', 'png', 'pdf'] };

/** The forms of the request for a first credential. */
const formsMessages: Forms = {
  anexo: [
    ...[
      'DOCUMENTO_PESSOAL',
      'EMPREGADO_CTPS',
      'ESTAGIARIO_CTPS',
      'ESTAGIARIO_DECLARACAO',
      'ESTAGIARIO_CONTRATO',
      'TEMPORARIO_CTPS',
    ].map((code) => attachment(`ANEXO_CREDENCIAMENTO_${code}`, accepted)),
    ...['FOTO_ORIGINAL', 'FOTO_CROPADA'].map((code) =>
      attachment(`ANEXO_CREDENCIAMENTO_${code}`, { ...accepted, maximoArquivos: 1 }),
    ),
    ...dependentAttachments,
  ],
  pergunta: [
    question('PERGUNTA_CREDENCIAMENTO_EMPREGADO_CTPS'),
    question('PERGUNTA_ESTAGIARIO_EMPREGADO_CTPS'),
    question('PERGUNTA_CREDENCIAMENTO_TEMPORARIO_CTPS', [
      ...workCards,
      {
        cod: 'CONTRATO_TRABALHO',
        titulo: 'Contrato de trabalho',
        descricao: 'O contrato temporário assinado.',
      },
    ]),
  ],
  tipoCliente: [
    {
      cod: 'TRABALHADOR_EMPREGADO',
      titulo: 'Sou empregado ou jovem aprendiz',
      descricao: '',
      perguntas: ['PERGUNTA_CREDENCIAMENTO_EMPREGADO_CTPS'],
      anexos: ['ANEXO_CREDENCIAMENTO_EMPREGADO_CTPS'],
    },
    {
      cod: 'TRABALHADOR_ESTAGIARIO',
      titulo: 'Sou estagiário',
      descricao: '',
      perguntas: ['PERGUNTA_ESTAGIARIO_EMPREGADO_CTPS'],
      anexos: [
        'ANEXO_CREDENCIAMENTO_ESTAGIARIO_CTPS',
        'ANEXO_CREDENCIAMENTO_ESTAGIARIO_DECLARACAO',
        'ANEXO_CREDENCIAMENTO_ESTAGIARIO_CONTRATO',
      ],
    },
    {
      cod: 'TRABALHADOR_TEMPORARIO',
      titulo: 'Sou temporário',
      descricao: '',
      perguntas: ['PERGUNTA_CREDENCIAMENTO_TEMPORARIO_CTPS'],
      anexos: ['ANEXO_CREDENCIAMENTO_TEMPORARIO_CTPS'],
    },
  ],
  ...commonForms('COD_CREDENCIAMENTO'),
};

export default formsMessages;
