/*
 * Checks the rules behind credential requests: who may be added to a family, which data and papers
 * are asked for, how drafts become form fields and back, and which screen an order leads to. Most
 * tests are tables whose rows go through one pure function, with plain records built by the small
 * helpers at the top. Expected ages depend on a clock fixed once for the whole file, so rows with
 * birth dates are only right for that day. The form rules run against the built-in renewal forms,
 * so a change to that data can fail tests here too.
 */
import { expect, test, vi } from 'vitest';
import { mergeGroups } from '#/screens/Requests/files/fileGroups';
import { readRefusal } from '#/screens/Requests/files/readRefusal';
import { flows } from '#/screens/Requests/flows';
import { barrier, kinshipOf } from '#/screens/Requests/people/kinship';
import { personFields } from '#/screens/Requests/people/personFields';
import { formToPerson, type PersonForm, personToForm } from '#/screens/Requests/people/personForm';
import { missingBy, personRules } from '#/screens/Requests/people/personRules';
import { fieldNames, fieldsToProve } from '#/screens/Requests/people/proof';
import { whoIs } from '#/screens/Requests/people/whoIs';
import { followButton } from '#/screens/Requests/start/followButton';
import { withCompany } from '#/screens/Requests/start/withCompany';
import { employmentRules } from '#/screens/Requests/steps/employment';
import { wayOf } from '#/screens/Requests/wayOf';
import type { CredentialRequest, Dependent } from '#/services/requestRecords';
import renewalForms from '#/store/builtIn/renewalForms';
import { orderValues } from '#/utils/orderStatus';
import { strings } from '#/utils/strings';

// Today is 10 March 2026 in local time; months count from 0, so 2 is March. Only Date is faked, so
// timeouts still run in real time.
vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 2, 10) });

/**
 * A list with a single CPF document. The number may be given as a string or as a number, because a
 * draft can hold either.
 */
const cpf = (numero: string | number) => [{ tipo: 'CPF', numero, emissor: '' }];
const person = (more: Dependent): Dependent => ({ nome: 'ANA', sobrenome: 'REIS', ...more });
/**
 * Unless a test passes its own holder, the holder has the CPF 02345678909, which the rows about a
 * number in use rely on. The cast is needed because the order has just these two fields.
 */
const orderWith = (dependentes: Dependent[], titular = person({ documentos: cpf('02345678909') })) =>
  ({ pedido: { titular, dependentes } }) as CredentialRequest;

/**
 * Has no documents, so rows about a CPF in use need the record below instead.
 */
const spouse = person({ id: 1, nome: 'RUI', parentesco: 'CONJUGUE', dataNascimento: '1980-01-01' });
/**
 * The same person with the same id, marked as taken out and given a CPF. Tests that need this
 * person still listed spread it with excluir set to false.
 */
const gone = { ...spouse, excluir: true, documentos: cpf('11144477735') };

// The age rows sit on the borders: born 10/03/2005 is 21 today and too old for the group up to 20,
// while born 11/03/2005 is still 20 and too young for the group from 21. Somebody taken out frees
// the place of the spouse and still counts as the parent of a stepchild, but keeps their CPF in
// use.
test.each<
  [who: string, reason: string | undefined, parentesco: string, more: Partial<PersonForm>, Dependent[]]
>([
  ['a child of 20', undefined, 'FILHOS_ATE_20', { birthdate: '10/03/2006' }, []],
  ['a child who turns 21 today', 'IDADE_MAXIMA', 'FILHOS_ATE_20', { birthdate: '10/03/2005' }, []],
  [
    'a student who turns 21 tomorrow',
    'IDADE_MINIMA',
    'FILHOS_ENTRE_21_E_24',
    { birthdate: '11/03/2005' },
    [],
  ],
  ['a second spouse', 'LIMITE_MAXIMO', 'CONJUGUE', { birthdate: '02/02/1982' }, [spouse]],
  ['a spouse after the one who is taken out', undefined, 'CONJUGUE', { birthdate: '02/02/1982' }, [gone]],
  [
    'a stepchild without a spouse',
    'PRE_REQUISITO_NAO_ATENDIDO',
    'ENTEADO_ATE_20',
    { birthdate: '01/01/2015' },
    [],
  ],
  ['a stepchild whose parent is taken out', undefined, 'ENTEADO_ATE_20', { birthdate: '01/01/2015' }, [gone]],
  [
    'a stepchild whose parent’s kinship is not known yet',
    undefined,
    'ENTEADO_ATE_20',
    { birthdate: '01/01/2015' },
    [{ ...gone, parentesco: undefined }],
  ],
  [
    'a stepchild of whom only her own kinship is not known yet',
    'PRE_REQUISITO_NAO_ATENDIDO',
    'ENTEADO_ATE_20',
    { birthdate: '01/01/2015' },
    [{ id: 9 }],
  ],
  ['a stepchild with one', undefined, 'ENTEADO_ATE_20', { birthdate: '01/01/2015' }, [spouse]],
  ['the holder’s number for somebody else', 'CPF_NAO_PERMITIDO_EM_USO', 'MAE', { cpf: '023.456.789-09' }, []],
  ['the number of somebody taken out', 'CPF_NAO_PERMITIDO_EM_USO', 'MAE', { cpf: '111.444.777-35' }, [gone]],
  [
    'the number of somebody listed',
    'CPF_NAO_PERMITIDO_EM_USO',
    'MAE',
    { cpf: '111.444.777-35' },
    [{ ...gone, excluir: false }],
  ],
])('%s: %s', (_, reason, parentesco, more, dependents) => {
  // The 1960 birth date is a default for rows that don't test age; a row's own values come last
  // and win.
  const form = { ...personToForm({}), name: 'LIA', lastname: 'SÁ', birthdate: '01/01/1960', ...more };
  // Id 9 marks the dependent who is being edited. Where a row has no such record, this is
  // undefined and the form stands for somebody new.
  const dependent = dependents.find(({ id }) => id === 9);
  const found = barrier(orderWith(dependents), { form, dependent }, kinshipOf(renewalForms, parentesco));
  // Without a reason the expected value is undefined, meaning that nothing bars this person.
  expect(found).toBe(reason && `DEPENDENTE_${reason}`);
});

// Two of name, birth date and CPF have to agree, and the name is compared as a whole, whatever its
// case, outer spaces or split into parts. If only number and birth date agree, the match counts
// just for somebody who left. A different CPF does not undo a match by name and birth date.
test.each<[who: string, is: 'nobody' | 'who left' | 'either', typed: Partial<PersonForm>]>([
  ['with the name and birth date', 'either', { name: 'Rui', lastname: 'reis ', birthdate: '01/01/1980' }],
  ['with the name in other parts', 'either', { name: 'RUI REIS', birthdate: '01/01/1980' }],
  [
    'with the name and birth date, and another number',
    'either',
    { name: 'RUI', lastname: 'REIS', birthdate: '01/01/1980', cpf: '023.456.789-09' },
  ],
  [
    'with the name and number, and a slip in the birth date',
    'either',
    { name: 'Rui', lastname: 'Reis', birthdate: '01/01/1908', cpf: '111.444.777-35' },
  ],
  [
    'with the number and birth date, and a slip in the name',
    'who left',
    { name: 'Ruy', lastname: 'Reis', birthdate: '01/01/1980', cpf: '111.444.777-35' },
  ],
  ['with the name only', 'nobody', { name: 'Rui', lastname: 'Reis' }],
  ['with the number only', 'nobody', { name: 'Lia', birthdate: '02/02/2015', cpf: '111.444.777-35' }],
  ['born on the same day', 'nobody', { name: 'Lia', lastname: 'Reis', birthdate: '01/01/1980' }],
  [
    'who is a twin with the same first name',
    'nobody',
    { name: 'RUI', lastname: 'SÁ REIS', birthdate: '01/01/1980' },
  ],
])('somebody %s of one who is listed, or has left: that is %s', (_, is, typed) => {
  const form = { ...personToForm({}), ...typed };
  const listed = { ...gone, excluir: false };
  // For "who left" this expects undefined too: a listed person is not recognised when the name
  // differs.
  expect(whoIs(orderWith([listed]), { form })).toBe(is === 'either' ? listed : undefined);
  // toBe compares identity, so the record from the order itself has to come back, not a copy.
  expect(whoIs(orderWith([gone]), { form })).toBe(is === 'nobody' ? undefined : gone);
  // Saved before it was clear who they are; or somebody whom the organisation knows by another name.
  const [draft, member] = [{ id: 9 }, { id: 9, credencial: 7 }];
  // A draft without a credencial gives way to the person recognised; with no match, the draft
  // itself is the answer.
  expect(whoIs(orderWith([draft, gone]), { form, dependent: draft })).toBe(is === 'nobody' ? draft : gone);
  // Once a dependent has a credencial, they stay who they are, even if the form fits somebody who
  // left.
  expect(whoIs(orderWith([member, gone]), { form, dependent: member })).toBe(member);
});

// Rules return undefined for an accepted value and a message otherwise. The issuer is found with
// or without its hyphen, but the spelling with a slash is unknown and is treated like an empty
// choice.
test('what a list does not know any more has to be chosen anew', () => {
  const { issuer } = personRules(renewalForms, () => 'Escolha');
  const { salaryrange } = employmentRules(renewalForms, false, '');
  const of = personToForm({});
  expect(['SSPSP', 'SSP-SP', 'SSP/SP', ''].map((held) => issuer(held, of))).toEqual([
    undefined,
    undefined,
    'Escolha',
    'Escolha',
  ]);
  // The first salary range must have 1.212 in its title. Otherwise the replacement below changes
  // nothing, the title stays valid and the last check fails.
  const { titulo } = renewalForms.faixaSalarial[0]!;
  expect(salaryrange(titulo)).toBeUndefined();
  expect(salaryrange(titulo.replace('1.212', '1.100'))).toBeDefined();
});

// Trailing spaces in the surname and the RG number have to survive, as does the second PAI.
// toMatchObject allows extra properties on objects, but arrays must agree in length and order.
test('a person comes back from the form as they were', () => {
  const known = {
    nome: 'JOSÉ',
    // As some are recorded.
    sobrenome: 'DA SILVA ',
    dataNascimento: '1961-02-28',
    documentos: [...cpf('02345678909'), { tipo: 'RG', numero: '12 ', emissor: 'SSP-SP' }],
    filiacao: [
      { tipo: 'MAE', nome: 'ROSA', sobrenome: 'DA SILVA' },
      { tipo: 'PAI', nome: 'BENTO', sobrenome: '' },
      { tipo: 'PAI', nome: 'RUI', sobrenome: 'SÁ' },
    ],
  };
  expect(formToPerson(personToForm(known), known)).toMatchObject(known);
});

// A null from window.open is what a browser gives when it opens no window. The test polls because
// followButton is not awaited and the contact page may be opened later; until a first call there
// is no lastCall, hence the optional chaining.
test('a button whose address can’t be opened leads to the contact page', async () => {
  const open = vi.spyOn(window, 'open').mockReturnValue(null);
  followButton({ url: 'www.exemplo.com' });
  await expect.poll(() => open.mock.lastCall?.[0]).toBe(strings.links.talkToUs);
});

// The number 191 is padded to eleven digits, while the string 529982 stays six digits long and is
// only punctuated. The half-typed day is made by formToPerson, so the row holds whatever form that
// function stores it in.
test.each<[what: string, held: Dependent, typed: Partial<PersonForm>]>([
  ['a number that has lost its first zeros', { documentos: cpf(191) }, { cpf: '000.000.001-91' }],
  ['half a number', { documentos: cpf('529982') }, { cpf: '529.982' }],
  ['no number', { documentos: cpf('00000000000') }, { cpf: '' }],
  ['a day with its midnight', { dataNascimento: '1961-02-28T00:00:00' }, { birthdate: '28/02/1961' }],
  ['half a day', formToPerson({ ...personToForm({}), birthdate: '28/02/19' }), { birthdate: '28/02/19' }],
])('%s in a draft is read as it was meant', (_, held, typed) => {
  expect(personToForm(held)).toMatchObject(typed);
});

// Each field gets a text with its own name, so a field that is lost or swapped with another shows
// up. Birth date and CPF need real values because they are reformatted on the way. A field added
// to personFields is covered without touching this test.
test('whatever is asked of a person is sent, and comes back', () => {
  const typed = Object.fromEntries(Object.keys(personFields).map((name) => [name, `A ${name}`]));
  const form = { ...typed, birthdate: '28/02/1961', cpf: '023.456.789-09' } as PersonForm;
  expect(personToForm(formToPerson(form))).toEqual(form);
});

// On the fixed day the first person is 36 and the second two months old; only the older one is
// asked for an identity card and its issuer. A social name without a social surname is accepted
// for both.
test.each([
  ['01/01/1990', 'Informe'],
  ['01/01/2026', undefined],
])('a change of data asks somebody in the family who was born on %s for papers: %s', (birthdate, message) => {
  const missing = missingBy((rule) => (rule ? 'Informe' : undefined), 'dependent');
  const { rg, issuer, sociallastname } = personRules(renewalForms, missing, { whom: 'dependent' });
  const form = { ...personToForm({}), birthdate, socialname: 'Lia' };
  expect([rg('', form), issuer('', form)]).toEqual([message, message]);
  expect(sociallastname('', form)).toBeUndefined();
});

// An empty CPF is allowed until the day somebody turns 18: born 11/03/2008 is still 17, born
// 10/03/2008 is 18 today. A number that was typed is checked at any of these ages, as the child of
// 6 shows. The callback returns nothing, so the messages come from the rule itself.
test.each([
  ['11/03/2008', '', undefined],
  ['10/03/2008', '', 'O CPF não pode ser vazio'],
  ['10/03/2020', '111.111.111-11', 'CPF Inválido'],
  ['10/03/1990', '111.444.777-35', undefined],
])('somebody born on %s with the number "%s"', (birthdate, number, problem) => {
  const { cpf: rule } = personRules(renewalForms, () => undefined);
  expect(rule(number, { ...personToForm({}), birthdate })).toBe(problem);
});

// The situation is matched whatever its case, and a step that is unknown or absent leads to the
// start of the flow. An expired renewal or first credential can be filled in again, an expired
// edit can't.
test.each([
  [
    'RENOVACAO',
    'novo',
    'VINCULO_EMPREGATICIO',
    ['companyConfirmation', 'personalData', 'employmentRelationship'],
  ],
  ['RENOVACAO', 'EM_REVISAO', 'nowhere', ['companyConfirmation', 'personalData']],
  ['RENOVACAO', 'expirado', undefined, ['companyConfirmation', 'personalData']],
  ['RENOVACAO', 'em_analise', 'CONTATO', undefined],
  ['RENOVACAO', 'aceito', 'TERMO_CIENCIA', undefined],
  [
    'CREDENCIAMENTO',
    'expirado',
    'VINCULO_EMPREGATICIO',
    ['startMenu', 'personalData', 'employmentRelationship'],
  ],
  ['CREDENCIAMENTO', 'em_revisao', 'TERMO_CIENCIA', ['personalData']],
  ['CREDENCIAMENTO', 'em_revisao', 'VINCULO_EMPREGATICIO', ['personalData', 'employmentRelationship']],
  ['EDICAO', 'novo', 'CONTATO', ['contact']],
  ['EDICAO', 'expirado', 'CONTATO', undefined],
])('a %s that is "%s" at %s leads to %j', (tipo, situacao, passo, screens) => {
  const order = { id: 1, situacao, pedido: { tipo, passo } } as CredentialRequest;
  // An empty object matches any result, so for rows without screens it is the next check that
  // tells something.
  expect(wayOf(order)).toMatchObject(screens ? { screens } : {});
  expect(wayOf(order).next === 'fill').toBe(!!screens);
});

// The second argument is the flow that is wanted, here one that differs from the order's own type.
// An unfinished renewal has to make room, one under analysis has to be waited for, and one that
// expired or was rejected is no obstacle.
test.each([
  ['novo', 'makeRoom'],
  ['em_revisao', 'makeRoom'],
  ['em_analise', 'wait'],
  ['expirado', 'begin'],
  ['rejeitado', 'begin'],
])('whoever wants something else finds a renewal that is "%s": %s', (situacao, next) => {
  const order = { id: 1, situacao, tipoPedido: 'RENOVACAO' };
  expect(wayOf(order, flows.CREDENCIAMENTO).next).toBe(next);
  expect(wayOf(order, flows.EDICAO).next).toBe(next);
});

// The second list wins: A goes from file 1 to file 3, and B stays although it has no files. FOTO,
// absent from the second list, is kept and comes first.
test('groups that a step does not show stay', () => {
  const group = (grupo: string, ...urls: string[]) => ({ grupo, arquivos: urls.map((url) => ({ url })) });
  expect(mergeGroups([group('A', '1'), group('FOTO', '2')], [group('A', '3'), group('B')])).toEqual([
    group('FOTO', '2'),
    group('A', '3'),
    group('B'),
  ]);
});

// A number in the code has to equal a whole credencial: 12 occurs inside 3123 but finds nobody, so
// there is no demand. In the last row the empty object has no id, and neither has the dependent
// with credencial 9, who is therefore asked although the code speaks of the CREDENCIADO.
test.each([
  ['COD_EDICAO_CREDENCIADO_DOCUMENTO_OBRIGATORIO', 'documents', undefined],
  ['COD_EDICAO_DEPENDENTE_3123_DOCUMENTO_OBRIGATORIO', 'documents', 3123],
  ['COD_EDICAO_DEPENDENTE_3123_CAMPOS_OBRIGATORIOS', 'data', 3123],
  // Part of somebody else's number.
  ['COD_EDICAO_DEPENDENTE_12_DOCUMENTO_OBRIGATORIO', undefined, undefined],
  ['COD_CONTATO_EM_USO', undefined, undefined],
  // On the page of somebody who is being included.
  ['COD_EDICAO_CREDENCIADO_DOCUMENTO_OBRIGATORIO', 'documents', 9, {}],
])('the refusal %s asks for %s of %s', (cod, asks, whose, here?: object) => {
  const order = orderWith([
    { ...spouse, credencial: 3123 },
    { ...spouse, id: undefined, credencial: 9 },
  ]);
  const answer = { kind: 'refused', status: 400, cod, data: { campos: ['SOBRENOME'] } } as const;
  const demand = readRefusal(answer, order, renewalForms, here);
  // The second value is undefined both when there is no demand and when the person asked has no
  // credencial, so asks has to be compared as well.
  expect([demand?.asks, demand?.of?.credencial]).toEqual([asks, whose]);
});

test.each([
  ['COD_EDICAO_DEPENDENTE_DOCUMENTO_OBRIGATORIO', ''],
  ['COD_EDICAO_CREDENCIADO_DOCUMENTO_OBRIGATORIO', 'DEPENDENTE'],
])(
  'papers of a dependent whom %s does not name are asked of whoever lacks them, never of the holder',
  (cod, passo) => {
    // This dependent changed only the address, which needs no papers, so the demand must pass over
    // them.
    const known = { ...spouse, credencial: 3123, camposEditados: ['DEPENDENTE_ENDERECO'] };
    const daughter = { ...spouse, id: 2, parentesco: 'FILHOS_ATE_20' };
    const papers = [{ grupo: 'ANEXO_DEPENDENTE_DOCUMENTO_PESSOAL_MENOR_IDADE', arquivos: [{ url: '1' }] }];
    const askedOf = (...family: Dependent[]) => {
      const order = orderWith(family);
      Object.assign(order.pedido, { passo });
      return readRefusal({ kind: 'refused', status: 400, cod, data: {} }, order, renewalForms);
    };
    // The daughter has no credencial and no files yet. Once the papers are attached, no demand is
    // left at all, instead of one that falls back on the holder.
    expect(askedOf(known, daughter)?.of).toBe(daughter);
    expect(askedOf(known, { ...daughter, anexos: papers })).toBeUndefined();
  },
);

// Companies are compared by the digits of the CNPJ, so the punctuated and the plain form are the
// same one and both groups stay. With another CNPJ only the personal document is kept and the
// trainee's declaration goes.
test('with another company the papers of work are asked for anew', () => {
  const groups = ['ANEXO_RENOVACAO_DOCUMENTO_PESSOAL', 'ANEXO_RENOVACAO_ESTAGIARIO_DECLARACAO'];
  const anexos = groups.map((grupo) => ({ grupo, arquivos: [{ url: grupo }] }));
  const order = { ...orderWith([], { anexos }), cnpj: '12.345.678/0001-95' };
  const heldAt = (cnpj: string) =>
    withCompany(order, { cnpj }).pedido.titular.anexos!.map(({ grupo }) => grupo);
  expect(heldAt('12345678000195')).toEqual(groups);
  expect(heldAt('98765432000198')).toEqual(groups.slice(0, 1));
});

// The later update of 9 March must not replace the sending date of 5 March.
test('a correction that was only saved does not count as sent', () => {
  const sent = { tsEnviadoAnalise: '2026-03-05T14:07:00.000Z', tsAtualizacao: '2026-03-09T10:00:00.000Z' };
  expect(orderValues(sent).$DATA_ENVIO).toBe('05/03/2026 às 14:07');
});

// Changes made now are named by the record's own key, such as sobrenome, and earlier ones by the
// code in camposEditados. Address and schooling need no proof. The spouse has no documents, so
// both document rows add a first one: an RG needs no proof, a CPF does.
test.each<[what: string, earlier: string[], change: Dependent, fields: string[]]>([
  ['nothing', [], {}, []],
  ['another street and school', ['DEPENDENTE_ENDERECO', 'ESCOLARIDADE'], {}, []],
  ['a surname, now', [], { sobrenome: 'SÁ' }, ['sobrenome']],
  ['a photo, before', ['DEPENDENTE_FOTO'], {}, ['DEPENDENTE_FOTO']],
  ['a first identity card', [], { documentos: [{ tipo: 'RG', numero: '1' }] }, []],
  ['a tax number', [], { documentos: cpf('11144477735') }, ['CPF']],
])('%s of a dependent is to be proved', (_, camposEditados, change, fields) => {
  const known = { ...spouse, camposEditados };
  expect(fieldsToProve(known, { ...known, ...change })).toEqual(fields);
});

// NOME and DEPENDENTE_NOME share one label, which appears once, and a code without a label is
// dropped.
test('fields are called by their names, each once', () => {
  expect(fieldNames(['NOME', 'DEPENDENTE_NOME', 'CPF', 'unheard of'])).toEqual(['Nome', 'CPF']);
});
