/** The organisation's people: everybody that a back end may speak of. */
export type Credenciado = {
  credencial: number;
  digitoDoCodigoDeBarras: string;
  digitoDaExibicao: string;
  nomeDoCredenciado: string;
  dataDeNascimento: string;
  tipoDaCredencial: string;
  descricaoDaCredencial: string;
  categoria: string;
  dataDeValidade: string;
  validadeExpirada: boolean;
  ehTitular: boolean;
  oculto: boolean;
  cpf: string;
  credenciadoEmail: string;
  telefones: { numero: string; tipo: string }[];
  autorizacaoContato?: {
    sms: boolean;
    push: boolean;
    email: boolean;
    canalAtualizacao: string;
    dataAtualizacao: string;
  };
  [more: string]: unknown;
};

export type Person = {
  /** Who they are for somebody who tries the app. */
  about: string;
  cpf: string;
  /** None: the first access is still to come. */
  senha: string | null;
  celular: string;
  email: string;
  /** A member's credential number, and the holder's whose family they belong to. */
  credencial: number | null;
  titular: number | null;
  /** A visitor's number. */
  visitante: number | null;
  nome: string;
  dataNascimento: string;
  autorizacaoContato: { sms: boolean; push: boolean; email: boolean };
  /** When a visitor's registration became a credential. */
  credenciamentoEm: string | null;
  credenciado: Credenciado | null;
  /** Which portrait; none for somebody without a photo. */
  foto: number | null;
  notificacoes: number;
};

export const PASSWORD = 'Tolv@2026';

/** Completes nine digits with the two check digits of the tax number. */
export function cpfOf(nine: string) {
  const digit = (digits: string) => {
    const sum = [...digits].reduce((total, one, i) => total + Number(one) * (digits.length + 1 - i), 0);
    return String(((sum * 10) % 11) % 10);
  };
  const ten = nine + digit(nine);
  return ten + digit(ten);
}

type Seed = {
  nome: string;
  about: string;
  credencial?: number;
  visitante?: number;
  /** The holder's credential, for a dependent. */
  titular?: number;
  kind?: 'PLENA' | 'MIS' | 'ATIVIDADE';
  nascimento: string;
  foto?: number;
  senha?: null;
  /** Months until the end of validity; below zero it has ended. */
  validade?: number;
  oculto?: true;
  notificacoes?: number;
  accredited?: true;
  descricao?: string;
};

/** In this order they get their tax numbers, phones and addresses. */
const seeds: Seed[] = [
  {
    nome: 'MARIA SILVA',
    about: 'Titular com marido e dois filhos, 25 notificações, ingressos e agendamentos',
    credencial: 123456,
    nascimento: '1968-04-12',
    foto: 0,
    notificacoes: 25,
  },
  {
    nome: 'JOÃO SILVA',
    about: 'Marido da Maria, dependente',
    credencial: 123457,
    titular: 123456,
    nascimento: '1965-09-30',
    foto: 1,
  },
  {
    nome: 'PEDRO SILVA',
    about: 'Filho da Maria, com a credencial vencida',
    credencial: 123458,
    titular: 123456,
    nascimento: '2009-01-20',
    foto: 2,
    validade: -2,
  },
  {
    nome: 'ANA CLARA SILVA',
    about: 'Filha da Maria',
    credencial: 123459,
    titular: 123456,
    nascimento: '2014-11-03',
    foto: 3,
  },
  {
    nome: 'ANA MARIA DE SOUZA',
    about: 'Titular da credencial MIS, com um filho',
    credencial: 234561,
    kind: 'MIS',
    nascimento: '1980-02-29',
    foto: 4,
    notificacoes: 3,
  },
  {
    nome: 'MIGUEL DE SOUZA',
    about: 'Filho da Ana Maria, sem foto',
    credencial: 234562,
    titular: 234561,
    kind: 'MIS',
    nascimento: '2012-07-15',
  },
  {
    nome: 'CARLOS ALBERTO LIMA',
    about: 'Credencial de atividade, mora sozinho',
    credencial: 345678,
    kind: 'ATIVIDADE',
    nascimento: '1949-12-01',
    foto: 5,
  },
  {
    nome: 'ROSA PEREIRA',
    about: 'Ainda sem senha: primeiro acesso',
    credencial: 456789,
    nascimento: '1955-06-18',
    foto: 6,
    senha: null,
  },
  { nome: 'BEATRIZ ALMEIDA', about: 'Visitante', visitante: 9001, nascimento: '1992-03-08' },
  {
    nome: 'LUCAS MARTINS',
    about: 'Visitante cujo cadastro acabou de virar credencial',
    visitante: 9002,
    credencial: 567890,
    nascimento: '1988-10-25',
    foto: 7,
    accredited: true,
  },
  {
    nome: 'PAULA NUNES',
    about: 'Visitante com um pedido de credencial a corrigir',
    visitante: 9003,
    nascimento: '1995-05-05',
  },
  {
    nome: 'JOSÉ FERREIRA',
    about: 'Credencial vencida, renovação em análise',
    credencial: 600001,
    nascimento: '1957-08-14',
    foto: 8,
    validade: -1,
  },
  {
    nome: 'TEREZA RAMOS',
    about: 'Credencial vencida, renovação a corrigir',
    credencial: 600002,
    nascimento: '1961-01-09',
    foto: 9,
    validade: -3,
  },
  {
    nome: 'ANTÔNIO BARROS',
    about: 'Credencial vencida, renovação aceita, termo a assinar',
    credencial: 600003,
    nascimento: '1972-12-12',
    foto: 10,
    validade: -1,
  },
  {
    nome: 'HELENA COSTA',
    about: 'Credencial vencida, renovação recusada',
    credencial: 600004,
    nascimento: '1978-04-27',
    foto: 11,
    validade: -4,
  },
  {
    nome: 'RITA CARDOSO',
    about: 'Credencial vencida, sem pedido; uma filha oculta',
    credencial: 600005,
    nascimento: '1983-09-02',
    foto: 12,
    validade: -1,
  },
  {
    nome: 'SOFIA CARDOSO',
    about: 'Filha da Rita, oculta na exibição',
    credencial: 600006,
    titular: 600005,
    nascimento: '2011-02-11',
    foto: 3,
    oculto: true,
  },
  {
    nome: 'MARCOS TEIXEIRA',
    about: 'Funcionário da Tolv com a validade prorrogada',
    credencial: 600007,
    nascimento: '1986-06-21',
    foto: 13,
    validade: -1,
    descricao: 'Titular - Funcionário Tolv',
  },
];

const addresses = [
  {
    cep: '01310100',
    logradouro: 'Avenida Paulista',
    numero: '119',
    complemento: 'Apto 42',
    bairro: 'Bela Vista',
    cidade: 'São Paulo',
    estado: 'SP',
  },
  {
    cep: '04101300',
    logradouro: 'Rua Vergueiro',
    numero: '1000',
    complemento: '',
    bairro: 'Paraíso',
    cidade: 'São Paulo',
    estado: 'SP',
  },
  {
    cep: '13010111',
    logradouro: 'Rua Barão de Jaguara',
    numero: '1481',
    complemento: 'Casa 2',
    bairro: 'Centro',
    cidade: 'Campinas',
    estado: 'SP',
  },
];

const descriptions = {
  PLENA: 'Credencial Plena',
  MIS: 'Matrícula de Interesse Social',
  ATIVIDADE: 'Credencial Atividade',
};

const plainName = (nome: string) =>
  nome
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase()
    .split(' ');

function monthsFrom(now: Date, months: number) {
  const day = new Date(now);
  day.setMonth(day.getMonth() + months);
  return day.toISOString().slice(0, 10);
}

function personOf(seed: Seed, i: number, now: Date): Person {
  const { nome, credencial = null, visitante = null, kind = 'PLENA', titular, validade = 14 } = seed;
  const cpf = cpfOf(String(314159265 + i * 7654321).slice(0, 9));
  const words = plainName(nome);
  const email = `${words[0]}.${words.at(-1)}@exemplo.com.br`;
  const celular = `119${String(87654321 + i * 1111).slice(-8)}`;
  const holder = titular ?? credencial;
  const family = seeds.filter((other) => other.titular === credencial);
  const credenciado: Credenciado | null = credencial
    ? {
        credencial,
        digitoDoCodigoDeBarras: credencial === 123456 ? '8' : String((credencial * 7) % 10),
        digitoDaExibicao: credencial === 123456 ? '3' : String((credencial * 3) % 10),
        nomeDoCredenciado: nome,
        dataDeNascimento: `${seed.nascimento}T00:00:00.000+0000`,
        sexo: 'AZ'.includes(words[0]!.at(-1)!.toUpperCase()) ? 'F' : 'M',
        estadoCivil: titular ? 'Solteiro(a)' : 'Casado(a)',
        escolaridade: 'Ensino médio completo',
        nacionalidade: 'Brasileira',
        cpf,
        documentos: [
          { tipo: 'RG', numero: String(201234567 + i * 13), emissor: 'SSP/SP' },
          { tipo: 'CPF', numero: cpf, emissor: '' },
        ],
        filiacao: [
          { nome: `BENEDITO ${words.at(-1)!.toUpperCase()}` },
          { nome: `CONCEIÇÃO ${words.at(-1)!.toUpperCase()}` },
        ],
        descricaoDaCredencial: seed.descricao ?? (titular ? 'Dependente' : 'Titular'),
        categoria: descriptions[kind],
        tipoDaCredencial: `TIPO_CREDENCIAL_${kind}`,
        dataDeValidade: monthsFrom(now, validade),
        validadeExpirada: validade < 0,
        abrangencia: 'NACIONAL',
        permiteRenovacaoCredencial: validade < 0,
        ehTitular: !titular,
        oculto: !!seed.oculto,
        numeroDeDependentes: family.length,
        telefones: [{ numero: celular, tipo: 'CELULAR' }],
        enderecos: [addresses[i % addresses.length]],
        credenciadoEmail: email,
        autorizacaoContato: {
          sms: true,
          push: true,
          email: i % 2 === 0,
          canalAtualizacao: 'BALCAO',
          dataAtualizacao: `${monthsFrom(now, -6)}T12:00:00.000Z`,
        },
        vinculoEmpregaticio: titular
          ? undefined
          : {
              tipo: 'CLT',
              nome: 'COMERCIAL BOA VISTA LTDA',
              cnpj: '12345678000190',
              numero: '0123456',
              serie: '0089',
            },
        validadeExameDermatologico: i % 3 ? monthsFrom(now, 2) : null,
        textoExameDermatologico: i % 3 ? 'Exame válido' : 'Exame não realizado',
      }
    : null;
  return {
    about: seed.about,
    cpf,
    senha: seed.senha === null || (titular && Number(seed.nascimento.slice(0, 4)) > 2008) ? null : PASSWORD,
    celular,
    email,
    credencial: seed.accredited ? null : credencial,
    titular: credencial ? holder : null,
    visitante,
    nome,
    dataNascimento: seed.nascimento,
    autorizacaoContato: { sms: true, push: false, email: false },
    credenciamentoEm: seed.accredited ? now.toISOString() : null,
    credenciado,
    foto: seed.foto ?? null,
    notificacoes: seed.notificacoes ?? 0,
  };
}

export const seedPeople = (now: Date) => seeds.map((seed, i) => personOf(seed, i, now));
