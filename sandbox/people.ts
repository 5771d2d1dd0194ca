/*
 * Turns a table of short seeds into the full people of the sandbox: members with their credential
 * records, dependents tied to a holder, and visitors. `seedPeople` sends every seed through
 * `personOf`, which adds the defaults and lets `credenciadoOf` build the record where there is a
 * credential. Both derive contacts from the same seed through `contactsOf`, so a person and their
 * record agree. Dates of validity are counted from the `now` that is passed in, so an expired
 * credential is expired whenever the sandbox starts.
 */
import type { MemberRecord } from '../src/database/person.ts';
import { plain } from './text.ts';

/** The organisation's people: everybody that a back end may speak of. */
export type Phone = { numero: string; tipo: string };

export type Address = {
  tipoEndereco: string;
  titulo: string;
  logradouro: string;
  numero: string;
  complemento: string;
  bairro: string;
  cidade: string;
  estado: string;
  uf: string;
  cep: string;
};

/** A member's record, as the app is given it. */
export type Credenciado = Omit<MemberRecord, 'vinculoEmpregaticio' | 'validadeExameDermatologico'> & {
  telefones: Phone[];
  enderecos: Address[];
  vinculoEmpregaticio: {
    tipo: string;
    nome: string;
    cnpj: string;
    ctps: { numero: string; serie: string };
  } | null;
  /**
   * Null without an exam; a date in the past means that the exam has run out.
   */
  validadeExameDermatologico: string | null;
};

export type Person = {
  /** What the sandbox's page says about them. */
  about: string;
  nome: string;
  cpf: string;
  /** Null before the first access. */
  senha: string | null;
  celular: string;
  email: string;
  dataNascimento: string;
  /** A member's credential number, and the number of the holder of the family. */
  credencial: number | null;
  /**
   * A holder's own number stands here too: 123456 has 123456, and the dependent 123457 also has
   * 123456. In a `Seed` the field is left out for a holder instead.
   */
  titular: number | null;
  /**
   * Null for a plain visitor. A visitor whose registration has just become a credential has a
   * record here while `credencial` above is still null.
   */
  credenciado: Credenciado | null;
  /** What a request said that they are to the holder. */
  parentesco?: string;
  /** A visitor's number, and what the registration knows of where they live. */
  visitante: number | null;
  /**
   * Filled for visitors only; a member's addresses are in `credenciado`.
   */
  enderecos: Address[];
  autorizacaoContato: { sms: boolean; push: boolean; email: boolean };
  /** When a visitor's registration became a credential. */
  credenciamentoEm: string | null;
  /** Error codes that the servers answer for this person: at the log-in, for the family group, or for bookings. */
  recusa: {
    identificacao?: string;
    exibicao?: string;
    aulas?: string;
    refeicoes?: string;
    atendimento?: string;
    /** The code of the reason, or the reason itself. */
    cursos?: string;
  };
  /** Which portrait; none for somebody without a photo. */
  foto: number | null;
  notificacoes: number;
  aceitouTermoDeVacinacao: boolean;
};

export const PASSWORD = 'Tolv@2026';

/** Completes nine digits with the two check digits of the tax number. */
export function cpfOf(nine: string) {
  // The weights fall from one more than the number of digits down to 2, so the same function
  // serves nine digits (10 to 2) and ten (11 to 2). For 123456789 the first sum is 210, and 2100 %
  // 11 is 10, which the last % 10 turns into 0.
  const digit = (digits: string) => {
    const sum = [...digits].reduce((total, one, i) => total + Number(one) * (digits.length + 1 - i), 0);
    return String(((sum * 10) % 11) % 10);
  };
  // The second digit also covers the first one, so the order matters: 1234567890 sums to 255, 2550
  // % 11 is 9, and the result is 12345678909.
  const ten = nine + digit(nine);
  return ten + digit(ten);
}

/**
 * What is left out takes a default later on. The types `null` and `''` mark something that the
 * person lacks on purpose, which is not the same as leaving the field out.
 */
type Seed = {
  nome: string;
  about: string;
  credencial?: number;
  visitante?: number;
  /** The holder's credential, for a dependent. */
  titular?: number;
  /**
   * Without it the person is PLENA. The key also ends up in `tipoDaCredencial`, so renaming a
   * category changes what the record says.
   */
  kind?: keyof typeof categories;
  nascimento: string;
  foto?: number;
  senha?: null;
  celular?: '';
  email?: '';
  /** Months until the end of validity; below zero it has ended. */
  validade?: number;
  /** The same for the dermatological exam. */
  exame?: number;
  notificacoes?: number;
  credenciamento?: 'just now';
  descricao?: string;
  recusa?: Person['recusa'];
  vacina?: 'not accepted';
  /** The record has no documents, no birth date and no name of the father. */
  registro?: 'incomplete';
  /** Which of the addresses; the family's if nothing is said. */
  endereco?: number;
};

/**
 * Credentials have six digits and visitors' numbers four, because `contactsOf` builds nine digits
 * for the tax number from them. A name is in capitals and has at least two words: the sex is read
 * from the first, and the last serves as surname and in the e-mail address. Payments are tied to
 * 123456 to 123459 and to 9001 by number, so those can't be changed here alone.
 */
const seeds: Seed[] = [
  {
    nome: 'MARIA SILVA',
    about: 'Titular, com marido e dois filhos. 25 notificações. É por aqui que se começa.',
    credencial: 123456,
    nascimento: '1968-04-12',
    foto: 0,
    exame: 3,
    notificacoes: 25,
  },
  {
    nome: 'JOÃO SILVA',
    about: 'Marido da Maria. É dependente: há coisas que só ela pode fazer.',
    credencial: 123457,
    titular: 123456,
    nascimento: '1965-09-30',
    foto: 1,
    exame: -1,
    notificacoes: 1,
    endereco: 2,
  },
  {
    nome: 'PEDRO SILVA',
    about: 'Filho da Maria, com a credencial vencida. Sem senha e sem celular: o SMS vai para a mãe.',
    credencial: 123458,
    titular: 123456,
    nascimento: '2009-01-20',
    foto: 2,
    senha: null,
    celular: '',
    validade: -2,
    recusa: { cursos: 'COD_INSCRICAO_CREDENCIAL_VENCIDA' },
  },
  {
    nome: 'ANA CLARA SILVA',
    about: 'Filha da Maria. Sem senha e sem celular: o SMS vai para a mãe.',
    credencial: 123459,
    titular: 123456,
    // Always a child of 11 or 12.
    nascimento: `${new Date().getFullYear() - 12}-11-03`,
    foto: 3,
    senha: null,
    celular: '',
    exame: 3,
    recusa: { cursos: 'Esta turma é para quem tem 14 anos ou mais.' },
  },
  {
    nome: 'ANA MARIA DE SOUZA',
    about:
      'Titular de uma credencial MIS que vence em um mês e já pode ser renovada, com a mãe e um filho. Ainda não aceitou o termo de vacinação e não está inscrita em aulas.',
    credencial: 234561,
    kind: 'MIS',
    nascimento: '1980-02-29',
    foto: 4,
    validade: 1,
    notificacoes: 3,
    vacina: 'not accepted',
    recusa: { aulas: 'COD_CREDENCIADO_NAO_INSCRITO' },
  },
  {
    nome: 'CONCEIÇÃO DE SOUZA',
    about: 'Mãe da Ana Maria. Pela idade, não vai aos restaurantes.',
    credencial: 234563,
    titular: 234561,
    kind: 'MIS',
    nascimento: '1951-05-08',
    foto: 20,
    celular: '',
  },
  {
    nome: 'MIGUEL DE SOUZA',
    about: 'Filho da Ana Maria, sem foto.',
    credencial: 234562,
    titular: 234561,
    kind: 'MIS',
    nascimento: '2012-07-15',
    exame: 3,
    senha: null,
    celular: '',
  },
  {
    nome: 'CARLOS ALBERTO LIMA',
    about:
      'Credencial de atividade. Mora sozinho e não tem e-mail. Não agenda refeições nem a Central de Atendimento.',
    credencial: 345678,
    kind: 'ATIVIDADE',
    nascimento: '1949-12-01',
    foto: 5,
    email: '',
    recusa: { atendimento: 'COD_ATENDIMENTO_IDADE_MAXIMA' },
  },
  {
    nome: 'ROSA PEREIRA',
    about: 'Ainda não tem senha: faz o primeiro acesso.',
    credencial: 456789,
    nascimento: '1955-06-18',
    foto: 6,
    senha: null,
  },
  {
    nome: 'ZILDA GOMES',
    about: 'Ainda não tem senha nem celular: faz o primeiro acesso por e-mail.',
    credencial: 456790,
    nascimento: '1943-10-10',
    foto: 14,
    senha: null,
    celular: '',
  },
  {
    nome: 'BEATRIZ ALMEIDA',
    about: 'Visitante.',
    visitante: 9001,
    nascimento: '1992-03-08',
  },
  {
    nome: 'LUCAS MARTINS',
    about: 'Visitante cujo cadastro acabou de virar credencial: o aplicativo troca sozinho.',
    visitante: 9002,
    credencial: 567890,
    nascimento: '1988-10-25',
    foto: 7,
    credenciamento: 'just now',
  },
  {
    nome: 'PAULA NUNES',
    about: 'Visitante com um pedido de credencial a corrigir, com o marido, a filha sem foto e a mãe.',
    visitante: 9003,
    nascimento: '1995-05-05',
  },
  {
    nome: 'NAIR FREITAS',
    about: 'Visitante com um pedido de credencial negado: pode fazer outro.',
    visitante: 9005,
    nascimento: '1966-09-14',
  },
  {
    nome: 'CAIO DUARTE',
    about: 'Visitante com um pedido de credencial que expirou em “Contato”.',
    visitante: 9006,
    nascimento: '1990-04-02',
  },
  {
    nome: 'CLARA MENDES',
    about: 'Visitante incluída como dependente num pedido: tem um termo de ciência a aceitar.',
    visitante: 9004,
    nascimento: '2001-08-30',
  },
  {
    nome: 'JOSÉ FERREIRA',
    about: 'Credencial vencida, renovação em análise.',
    credencial: 600001,
    nascimento: '1957-08-14',
    foto: 8,
    validade: -1,
  },
  {
    nome: 'TEREZA RAMOS',
    about: 'Credencial vencida, renovação a corrigir.',
    credencial: 600002,
    nascimento: '1961-01-09',
    foto: 9,
    validade: -3,
  },
  {
    nome: 'ANTÔNIO BARROS',
    about: 'Credencial vencida, renovação aceita.',
    credencial: 600003,
    nascimento: '1972-12-12',
    foto: 10,
    validade: -1,
  },
  {
    nome: 'HELENA COSTA',
    about: 'Credencial vencida, renovação recusada.',
    credencial: 600004,
    nascimento: '1978-04-27',
    foto: 11,
    validade: -4,
  },
  {
    nome: 'LIA COSTA',
    about: 'Filha adulta da Helena: é dependente, e pode pedir uma credencial só dela.',
    credencial: 600014,
    titular: 600004,
    nascimento: '2002-05-19',
  },
  {
    nome: 'ELZA NUNES',
    about: 'Mãe da Paula, que a incluiu no pedido de credencial.',
    credencial: 600013,
    nascimento: '1959-07-21',
    foto: 24,
    validade: 5,
  },
  {
    nome: 'RITA CARDOSO',
    about: 'Credencial vencida, nenhum pedido. Tem uma filha que a exibição esconde.',
    credencial: 600005,
    nascimento: '1983-09-02',
    foto: 12,
    validade: -1,
  },
  {
    nome: 'SOFIA CARDOSO',
    about: 'Filha da Rita, escondida na exibição da mãe. O cadastro dela está incompleto.',
    registro: 'incomplete',
    credencial: 600006,
    titular: 600005,
    nascimento: '2011-02-11',
    foto: 15,
    senha: null,
    celular: '',
  },
  {
    nome: 'MARCOS TEIXEIRA',
    about:
      'Funcionário da Tolv, credencial vencida com a validade já prorrogada. Para ele, nenhum restaurante tem lugar.',
    credencial: 600007,
    nascimento: '1986-06-21',
    foto: 13,
    validade: -1,
    descricao: 'Titular - Funcionário Tolv',
    recusa: { refeicoes: 'COD_TABERNIL_SEM_HORARIOS_DISPONIVEIS' },
  },
  {
    nome: 'SÔNIA BATISTA',
    about: 'Credencial vencida, renovação ainda em preenchimento.',
    credencial: 600008,
    nascimento: '1969-11-17',
    foto: 16,
    validade: -2,
  },
  {
    nome: 'WILSON MOREIRA',
    about: 'Credencial vencida. O pedido de renovação expirou em “Dependentes”, com a esposa já incluída.',
    credencial: 600009,
    nascimento: '1952-03-22',
    foto: 17,
    validade: -8,
  },
  {
    nome: 'DALVA RIBEIRO',
    about: 'Mudou os dados da família, e o pedido voltou em “Dependentes”: falta a certidão de casamento.',
    credencial: 600010,
    nascimento: '1971-06-02',
    foto: 22,
  },
  {
    nome: 'NILTON RIBEIRO',
    about: 'Marido da Dalva.',
    credencial: 600011,
    titular: 600010,
    nascimento: '1969-01-25',
    foto: 23,
  },
  {
    nome: 'IVONE SALES',
    about:
      'Credencial de atividade que vence em dois meses. Mora sozinha, sem foto; o pedido de edição expirou.',
    credencial: 600012,
    kind: 'ATIVIDADE',
    descricao: 'Atividades',
    nascimento: '1958-10-11',
    validade: 2,
  },
  {
    nome: 'OTÁVIO REIS',
    about: 'Entra, mas a credencial tem um problema e não pode ser mostrada.',
    credencial: 700001,
    nascimento: '1990-01-15',
    foto: 18,
    recusa: { exibicao: 'COD_CREDENCIAL_COM_ALGUM_PROBLEMA' },
  },
  {
    nome: 'LÚCIA PRADO',
    about: 'Credencial desabilitada: não passa da identificação.',
    credencial: 700002,
    nascimento: '1974-07-07',
    foto: 19,
    recusa: { identificacao: 'COD_CREDENCIAL_DESABILITADA' },
  },
  {
    nome: 'DAVI ROCHA',
    about: 'Sem senha, sem celular e sem e-mail: não passa da identificação.',
    credencial: 700003,
    nascimento: '1998-12-24',
    senha: null,
    celular: '',
    email: '',
    recusa: { identificacao: 'COD_CELULAR_NAO_CADASTRADO' },
  },
];

/**
 * `estado` holds the letters, as in a member's record; `clientOf` in the payments sends that field
 * on as `uf`.
 */
const address = (
  titulo: string,
  logradouro: string,
  numero: string,
  complemento: string,
  bairro: string,
  cidade: string,
  cep: string,
): Address => ({
  tipoEndereco: 'PRINCIPAL',
  titulo,
  logradouro,
  numero,
  complemento,
  bairro,
  cidade,
  estado: 'SP',
  uf: 'SP',
  cep,
});

/**
 * A family's address is the holder's number modulo the length of this list, unless the seed names
 * an index: 123456 gives 0 and 456790 gives 1. Adding a row therefore moves people to other
 * addresses. Visitors take the one at index 1.
 */
const addresses = [
  address('Avenida', 'Paulista', '119', 'Apto 42', 'Bela Vista', 'São Paulo', '01310100'),
  address('Rua', 'Vergueiro', '1000', '', 'Paraíso', 'São Paulo', '04101300'),
  address('Rua', 'Barão de Jaguara', '1481', 'Casa 2', 'Centro', 'Campinas', '13010111'),
];

const categories = {
  PLENA: 'Credencial Plena',
  MIS: 'Matrícula de Interesse Social',
  ATIVIDADE: 'Credencial Atividade',
};

/**
 * Counts calendar months, not days, and a day that the target month lacks runs over into the next:
 * 31 January plus one month lands in early March. Negative months go back. The text is the day in
 * UTC, which near midnight can differ from the local one.
 */
function monthsFrom(now: Date, months: number) {
  // Copied first, because `setMonth` changes the date in place and `now` is shared by the whole
  // seeding.
  const day = new Date(now);
  day.setMonth(day.getMonth() + months);
  return day.toISOString().slice(0, 10);
}

/** Contacts and documents follow from the person's number, so that they are easy to remember and stay the same. */
function contactsOf({ nome, credencial, visitante, ...seed }: Seed) {
  // A visitor's number comes first, even next to a credential, and is filled up to six digits:
  // 9001 becomes 900100, which gives the nine digits 900100789 for the tax number and 11981900100
  // for the mobile. The record of a visitor who became a member has these contacts too.
  const number = String(visitante ? visitante * 100 : credencial);
  const [first, ...rest] = plain(nome).split(' ');
  // `??` lets an empty text from the seed stand, so '' means no mobile number or e-mail, while a
  // missing field gets the derived one.
  return {
    cpf: cpfOf(`${number}789`),
    celular: seed.celular ?? `11981${number}`,
    email: seed.email ?? `${first}.${rest.at(-1)}@exemplo.com`,
  };
}

/** For any two of the ways there is somebody who allows one of them only. */
const consentsOf = (number: number) => ({ sms: true, push: number % 2 === 0, email: number % 2 === 1 });

/**
 * Builds the record for a credential. The number is passed on its own because it is optional in a
 * seed, and `titular` here is the seed's: undefined for a holder, which decides the description,
 * the employer and the renewal.
 */
export function credenciadoOf(seed: Seed, credencial: number, now: Date): Credenciado {
  // Unless told otherwise a credential lasts another 14 months. A holder may renew once fewer than
  // 2 months are left: 1 allows it, 2 doesn't, and an expired one does. An exam of 0 would count
  // as no exam, since the value is tested for truth.
  const { nome, kind = 'PLENA', titular, validade = 14, exame } = seed;
  const { cpf, celular, email } = contactsOf(seed);
  const surname = nome.split(' ').at(-1);
  // Texts compare by character, so '1999-12-31' is before '2000' and '2000-01-01' is not. Holders
  // count as married at any age, dependents only if born before 2000; the schooling follows from
  // this as well.
  const isMarried = !titular || seed.nascimento < '2000';
  // Each record gets its own copy of the address, so that a change to one person's doesn't reach
  // the relatives who share the row.
  const record = {
    credencial,
    digitoDoCodigoDeBarras: String((credencial + 2) % 10),
    digitoDaExibicao: String((credencial + 7) % 10),
    nomeDoCredenciado: nome,
    dataDeNascimento: `${seed.nascimento}T00:00:00.000+0000`,
    // The women here all have first names in -a, or are called Conceição or Ivone.
    sexo: /^(\S*A|CONCEIÇÃO|IVONE) /.test(nome) ? 'FEMININO' : 'MASCULINO',
    estadoCivil: isMarried ? 'Casado(a)' : 'Solteiro(a)',
    enumEstadoCivil: isMarried ? 'CASADO' : 'SOLTEIRO',
    escolaridade: isMarried ? 'Médio Completo' : 'Fundamental Incompleto',
    enumEscolaridade: isMarried ? 'MEDIO_COMPLETO' : 'FUNDAMENTAL_INCOMPLETO',
    nacionalidade: 'Brasileira',
    cpf,
    documentos: [
      { tipo: 'RG', numero: `20${credencial}5`, emissor: 'SSP-SP' },
      { tipo: 'CPF', numero: cpf, emissor: '' },
    ],
    filiacao: [
      { tipo: 'PAI', nome: `BENEDITO ${surname}` },
      { tipo: 'MAE', nome: `CONCEIÇÃO ${surname}` },
    ],
    descricaoDaCredencial: seed.descricao ?? (titular ? 'Dependente' : 'Titular'),
    categoria: categories[kind],
    tipoDaCredencial: `TIPO_CREDENCIAL_${kind}`,
    dataDeValidade: monthsFrom(now, validade),
    validadeExpirada: validade < 0,
    abrangencia: 'NACIONAL',
    permiteRenovacaoCredencial: !titular && validade < 2,
    telefones: celular
      ? [
          { numero: celular, tipo: 'CELULAR' },
          { numero: `1132${credencial}`, tipo: 'RESIDENCIAL' },
          { numero: `1135${credencial}`, tipo: 'COMERCIAL' },
        ]
      : [],
    enderecos: [{ ...addresses[seed.endereco ?? (titular ?? credencial) % addresses.length]! }],
    credenciadoEmail: email,
    autorizacaoContato: {
      ...consentsOf(credencial),
      canalAtualizacao: 'BALCAO',
      dataAtualizacao: `${monthsFrom(now, -6)}T12:00:00.000Z`,
    },
    vinculoEmpregaticio: titular
      ? null
      : {
          tipo: 'EMPREGADO',
          nome: 'COMERCIAL BOA VISTA LTDA',
          cnpj: '12345678000195',
          ctps: { numero: '0123456', serie: '0089' },
        },
    validadeExameDermatologico: exame ? `${monthsFrom(now, exame)}T23:59:59` : null,
    textoExameDermatologico: exame ? '' : 'Exame ainda não realizado',
  };
  if (!seed.registro) return record;
  const [father, mother] = record.filiacao;
  // The father keeps his entry with a null name, and the mother stays whole.
  const unknown = { dataDeNascimento: null, documentos: null, filiacao: [{ ...father, nome: null }, mother] };
  // Changes `record` itself. The cast to `object` keeps the nulls out of the resulting type.
  return Object.assign(record, unknown as object);
}

export function personOf(seed: Seed, now: Date): Person {
  const { about, nome, credencial = null, visitante = null, foto = null, notificacoes = 0 } = seed;
  // Decided by the visitor's number alone, so the seed with both numbers, 9002, gets a null
  // `credencial` and `titular` next to a finished record.
  const isVisitor = visitante !== null;
  // Somebody without a credential counts as number 1 for the consents, which allows SMS and e-mail
  // but not push.
  return {
    about,
    nome,
    ...contactsOf(seed),
    senha: seed.senha === null ? null : PASSWORD,
    dataNascimento: seed.nascimento,
    credencial: isVisitor ? null : credencial,
    titular: isVisitor ? null : (seed.titular ?? credencial),
    credenciado: credencial === null ? null : credenciadoOf(seed, credencial, now),
    visitante,
    // The registration writes the state's name where a member's record has its letters.
    enderecos: isVisitor ? [{ ...addresses[1]!, estado: 'São Paulo' }] : [],
    autorizacaoContato: consentsOf(credencial ?? 1),
    credenciamentoEm: seed.credenciamento ? now.toISOString() : null,
    recusa: seed.recusa ?? {},
    foto,
    notificacoes,
    aceitouTermoDeVacinacao: !seed.vacina,
  };
}

export const seedPeople = (now: Date) => seeds.map((seed) => personOf(seed, now));
