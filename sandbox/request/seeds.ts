/*
 * Builds the requests that the sandbox starts with, in every situation from new to rejected,
 * together with their attached files. Each detailed request is made in the same order: first the
 * order itself, because its token must go into the files, then the attachments, then the holder's
 * form, and last the dependents, who copy the holder's address and phones. All attachments land in
 * one table shared by the orders. Nearly all times are counted from the given moment, so deadlines
 * stay ahead of it and expired requests stay behind it.
 */
import { pdfOf } from '../pdf.ts';
import { cpfOf, type Person, seedPeople } from '../people.ts';
import { cutOf } from '../photos.ts';
import { portraits } from '../portraits.ts';
import type { State } from '../state.ts';
import { DAY } from '../time.ts';
import { type Applicant, applicantOf, type Form, formOf, income } from './form.ts';
import { type Order, stamp } from './orders.ts';

type Files = State['request']['files'];

const base64 = (bytes: Uint8Array) => btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));

/** Puts documents and faces into a request, as if they had been sent. */
function attachments(files: Files, kind: Order['tipoPedido'], token: string) {
  // Numbers run from 1 by counting the entries, which works because nothing is removed while
  // seeding. The address has no server, since wholeOrder puts one before it, and photoFile later
  // reads the number out of it. The filename needs exactly one dot: "documento.pdf" gives the name
  // "documento" and the ending "pdf".
  const put = (grupo: string, filename: string, type: string, content: string) => {
    const id = Object.keys(files).length + 1;
    files[id] = { type, content, token };
    const url = `/credenciamento/arquivos/${id}.${filename.split('.')[1]}`;
    return { grupo, arquivos: [{ name: filename.split('.')[0]!, filename, url }] };
  };
  return {
    // The group must end with the document's code, because filesOf compares only the end:
    // "ANEXO_DEPENDENTE_DOCUMENTO_PESSOAL" is found as "DOCUMENTO_PESSOAL".
    paper: (group: string, title: string) => {
      const page = { title, lines: ['Documento de exemplo'], code: title };
      return put(`ANEXO_${group}`, 'documento.pdf', 'application/pdf', base64(pdfOf([page])));
    },
    // Gives two groups, the whole picture and the cut one, so callers spread the result. hasPhoto
    // looks only for the one ending in FOTO_CROPADA.
    face: (portrait: number) =>
      Object.entries({ ORIGINAL: portraits[portrait]!, CROPADA: cutOf(portraits[portrait]!) }).map(
        ([cut, content]) => put(`ANEXO_${kind}_FOTO_${cut}`, 'foto.jpg', 'image/jpeg', content),
      ),
  };
}

/** What the holder has filled in: all but the last steps. */
function filledBy(person: Person, kind: Order['tipoPedido'], passo: string, anexos: Applicant['anexos']) {
  // The employer is set over whatever formOf found, with the number that employerOf knows by this
  // same name.
  const form = formOf(person, kind, passo);
  Object.assign(form, { razaoSocial: 'COMERCIAL BOA VISTA LTDA', cnpj: '12345678000195' });
  // Little is known of a visitor.
  const typed = {
    sexo: 'FEMININO',
    estadoCivil: 'CASADO',
    escolaridade: 'MEDIO_COMPLETO',
    documentos: [
      { tipo: 'RG', numero: '207453185', emissor: 'SSP-SP' },
      { tipo: 'CPF', numero: person.cpf, emissor: '' },
    ],
    filiacao: [{ tipo: 'MAE', nome: 'APARECIDA', sobrenome: person.nome.split(' ').at(-1) }],
    enderecos: person.enderecos.map((address) => ({ ...address, estado: 'SP' })),
  };
  // A member keeps what formOf took from the record; only a visitor gets the typed values.
  const more = person.credenciado ? {} : typed;
  Object.assign(form.pedido.titular!, more, { infoSocioeconomica: income, anexos });
  return form;
}

/**
 * The holder's form must be complete before this runs, as its address, phones and contact are
 * shared by reference. The id needs three digits: 301 gives "600301789", the nine digits that
 * cpfOf completes to a number hasOwnCpf can accept. Whatever is in `more` comes last and wins,
 * even a null.
 */
const relative = (id: number, holder: Form, more: Applicant): Applicant => ({
  id,
  estadoCivil: 'CASADO',
  escolaridade: 'MEDIO_COMPLETO',
  documentos: [
    { tipo: 'RG', numero: `30${id}1`, emissor: 'SSP-SP' },
    { tipo: 'CPF', numero: cpfOf(`600${id}789`), emissor: '' },
  ],
  filiacao: [
    { tipo: 'MAE', nome: 'JOANA', sobrenome: '' },
    { tipo: 'PAI', nome: null, sobrenome: null },
  ],
  enderecos: holder.pedido.titular!.enderecos,
  telefones: holder.pedido.titular!.telefones,
  autorizacaoContato: { sms: false, push: false, email: false },
  contato: holder.pedido.titular!.contato,
  ...more,
});

const firstSent = '2024-03-05T14:07:00.000Z';

export function seedRequest(now: Date): State['request'] {
  const people = seedPeople(now);
  // Needs the exact full name. A name that nobody has gives undefined, and formOf then throws
  // while seeding.
  const who = (nome: string) => people.find((person) => person.nome === nome)!;
  const files: Files = {};
  // A negative count lies ahead: daysAgo(-5) is five days from now.
  const daysAgo = (days: number) => stamp(now.getTime() - days * DAY);
  // Unless told otherwise, an order is a renewal sent six days ago. The owner must be the key of
  // the same person whose name fills the form, since decide finds the person by it.
  const order = (
    id: number,
    owner: string,
    situacao: Order['situacao'],
    more: Partial<Order> = {},
  ): Order => ({
    id,
    owner,
    situacao,
    tipoPedido: 'RENOVACAO',
    tsAtualizacao: daysAgo(6),
    tsAceiteTermo: daysAgo(6),
    tsEnviadoAnalise: daysAgo(6),
    terms: [],
    token: crypto.randomUUID(),
    ...more,
  });
  // Returned two days ago with five left, which makes the seven days that decide grants.
  // tsResposta and dueAt must name the same moment: one is shown, the other makes allOrders expire
  // the request.
  const toCorrect = (detalhe: string) => ({
    parecer: { detalhe, tsResposta: daysAgo(-5) },
    tsDevolvido: daysAgo(2),
    dueAt: now.getTime() + 5 * DAY,
  });
  // Used for an order in analysis without dueAt, so allOrders passes over it and it is never
  // decided by itself.
  const first = { tsAtualizacao: firstSent, tsAceiteTermo: firstSent, tsEnviadoAnalise: firstSent };
  // The keys must be there as undefined to wipe out the defaults of `order`.
  const neverSent = { tsAceiteTermo: undefined, tsEnviadoAnalise: undefined };

  // Last saved 45 days ago, beyond the 30 that saveOrder allows for filling in. It can still be
  // edited, and saving makes it new again.
  const wilson = order(128, 'credencial:600009', 'expirado', { ...neverSent, tsAtualizacao: daysAgo(45) });
  const his = attachments(files, 'RENOVACAO', wilson.token);
  wilson.form = filledBy(who('WILSON MOREIRA'), 'RENOVACAO', 'DEPENDENTE', [
    his.paper('RENOVACAO_DOCUMENTO_PESSOAL', 'RG'),
    his.paper('RENOVACAO_EMPREGADO_CTPS', 'Carteira de Trabalho'),
    ...his.face(17),
  ]);
  wilson.form.pedido.dependentes = [
    relative(301, wilson.form, {
      nome: 'ZULMIRA',
      sobrenome: 'MOREIRA',
      sexo: 'FEMININO',
      dataNascimento: '1955-10-02',
      parentesco: 'CONJUGUE',
      anexos: [
        his.paper('DEPENDENTE_DOCUMENTO_PESSOAL', 'RG'),
        his.paper('DEPENDENTE_DOCUMENTO_CASAMENTO', 'Certidão de casamento'),
        ...his.face(21),
      ],
    }),
  ];

  const paula = order(123, 'visitante:9003', 'em_revisao', {
    ...toCorrect('A Carteira de Trabalho está ilegível. Envie uma nova.'),
    tipoPedido: 'CREDENCIAMENTO',
  });
  const hers = attachments(files, 'CREDENCIAMENTO', paula.token);
  paula.form = filledBy(who('PAULA NUNES'), 'CREDENCIAMENTO', 'TERMO_CIENCIA', [
    hers.paper('CREDENCIAMENTO_DOCUMENTO_PESSOAL', 'RG'),
    hers.paper('CREDENCIAMENTO_EMPREGADO_CTPS', 'Carteira de Trabalho'),
    ...hers.face(11),
  ]);
  paula.form.pedido.finalizar = true;
  paula.form.pedido.titular!.perguntas = [
    { cod: 'PERGUNTA_CREDENCIAMENTO_EMPREGADO_CTPS', resposta: 'CTPS_FISICA' },
  ];
  // Stored once and listed under two dependents, so both point to the same file number.
  const identity = hers.paper('DEPENDENTE_DOCUMENTO_PESSOAL', 'RG');
  // Alice has no birth date, so hasData fails and wholeOrder shows her as not complete. Elza comes
  // from her own record instead of `relative`.
  paula.form.pedido.dependentes = [
    relative(302, paula.form, {
      nome: 'RENATO',
      sobrenome: 'NUNES',
      sexo: 'MASCULINO',
      dataNascimento: '1993-11-30',
      parentesco: 'CONJUGUE',
      anexos: [
        identity,
        hers.paper('DEPENDENTE_DOCUMENTO_CASAMENTO', 'Certidão de casamento'),
        ...hers.face(10),
      ],
    }),
    relative(303, paula.form, {
      nome: 'ALICE',
      sobrenome: 'NUNES',
      sexo: 'FEMININO',
      dataNascimento: null,
      documentos: null,
      parentesco: 'FILHOS_ATE_20',
      anexos: [hers.paper('DEPENDENTE_DOCUMENTO_PESSOAL_MENOR_IDADE', 'Certidão de nascimento')],
    }),
    {
      ...applicantOf(who('ELZA NUNES')),
      id: 304,
      parentesco: 'MAE',
      anexos: [identity, ...hers.face(24)],
    },
  ];

  const caio = order(131, 'visitante:9006', 'expirado', {
    ...neverSent,
    tipoPedido: 'CREDENCIAMENTO',
    tsAtualizacao: daysAgo(40),
  });
  const own = attachments(files, 'CREDENCIAMENTO', caio.token);
  // No face is attached: sent like this, the request would come back from decide for want of a
  // photo.
  caio.form = filledBy(who('CAIO DUARTE'), 'CREDENCIAMENTO', 'CONTATO', [
    own.paper('CREDENCIAMENTO_DOCUMENTO_PESSOAL', 'RG'),
    own.paper('CREDENCIAMENTO_EMPREGADO_CTPS', 'Carteira de Trabalho'),
  ]);
  // filledBy writes FEMININO for every visitor.
  caio.form.pedido.titular!.sexo = 'MASCULINO';

  const dalva = order(133, 'credencial:600010', 'em_revisao', {
    ...toCorrect('Falta a certidão de casamento do Nilton.'),
    tipoPedido: 'EDICAO',
  });
  const dalvas = attachments(files, 'EDICAO', dalva.token);
  dalva.form = filledBy(who('DALVA RIBEIRO'), 'EDICAO', 'DEPENDENTE', dalvas.face(22));
  dalva.form.pedido.finalizar = true;
  // The new surname stands against the recorded RIBEIRO. camposEditados is written by hand because
  // withChanges runs only when a request is saved. His RG is attached but no marriage certificate,
  // as the parecer says.
  dalva.form.pedido.dependentes = [
    {
      ...applicantOf(who('NILTON RIBEIRO')),
      id: 305,
      sobrenome: 'RIBEIRO SALDANHA',
      parentesco: 'CONJUGUE',
      camposEditados: ['DEPENDENTE_SOBRENOME'],
      anexos: [dalvas.paper('DEPENDENTE_DOCUMENTO_PESSOAL', 'RG'), ...dalvas.face(23)],
    },
  ];
  const ivone = order(134, 'credencial:600012', 'expirado', {
    ...neverSent,
    tipoPedido: 'EDICAO',
    tsAtualizacao: daysAgo(40),
  });
  ivone.form = filledBy(who('IVONE SALES'), 'EDICAO', 'FOTO', []);

  // nextId must stay above every number given by hand or by `put`: orders reach 134, dependents
  // 305 and files 26. New files take their numbers from it, so a lower start could overwrite a
  // seeded one. Two orders share the id 123, which works because orderOf searches one owner's
  // orders. Those without a form show what contentOf builds from the person's record. Order 127
  // has 24 of its 30 days left, as it was saved six days ago.
  return {
    nextId: 500,
    prolonged: [600007],
    files,
    orders: [
      order(123, 'credencial:600001', 'em_analise', first),
      order(
        124,
        'credencial:600002',
        'em_revisao',
        toCorrect('A foto do documento está ilegível. Envie uma nova, sem cortes.'),
      ),
      order(125, 'credencial:600003', 'aceito', { parecer: { detalhe: '', tsResposta: daysAgo(3) } }),
      order(126, 'credencial:600004', 'rejeitado', {
        parecer: {
          detalhe: 'A empresa informada não faz parte das categorias atendidas.',
          justificativa: 'Empresa não enquadrada',
          tsResposta: daysAgo(3),
        },
      }),
      order(127, 'credencial:600008', 'novo', { ...neverSent, dueAt: now.getTime() + 24 * DAY }),
      wilson,
      paula,
      caio,
      dalva,
      ivone,
      order(132, 'visitante:9005', 'rejeitado', {
        tipoPedido: 'CREDENCIAMENTO',
        parecer: {
          detalhe: 'O documento anexado não mostra o vínculo com a empresa.',
          justificativa: 'Vínculo não comprovado',
          tsResposta: daysAgo(2),
        },
      }),
      order(130, 'credencial:123456', 'aceito', {
        tipoPedido: 'EDICAO',
        isPast: true,
        parecer: { detalhe: '', tsResposta: daysAgo(3) },
        terms: [
          { owner: 'visitante:9004', accepted: false },
          { owner: 'credencial:123457', accepted: false },
        ],
      }),
      order(98, 'credencial:123456', 'rejeitado', {
        isPast: true,
        tsEnviadoAnalise: daysAgo(400),
        parecer: {
          detalhe: 'O documento anexado é de outra pessoa.',
          justificativa: 'Documento não confere',
          tsResposta: daysAgo(396),
        },
      }),
    ],
  };
}
