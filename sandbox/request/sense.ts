/*
 * Checks a form against what its pages could have led to and refuses it with the whole list of
 * complaints. The checks are generators that yield a sentence per complaint, and `checkSense`
 * gathers them before it throws. Which of them run depends on `passo`: with a step and an earlier
 * form the two are compared, without a step the people in the form are compared with their
 * records, and contradictions within the form are looked for either way. The comparisons rest on
 * `said`, which brings values to a common shape, so a change there shifts what counts as a
 * difference throughout.
 */
import firstForms from '../../src/store/builtIn/formsMessages.ts';
import forms from '../../src/store/builtIn/renewalForms.ts';
import { type Call, Refusal } from '../frame.ts';
import type { Person } from '../people.ts';
import { digitsOf, familyOf, personOf } from '../whoIs.ts';
import { photosIn } from './edits.ts';
import { type Applicant, applicantOf, employerOf, type Form, filesOf, hasPhoto, photoFile } from './form.ts';

const contacts = ['enderecos', 'telefones', 'autorizacaoContato', 'contato'];
const names = ['nome', 'sobrenome', 'nomeSocial', 'sobrenomeSocial', 'nomeAfetivo', 'sobrenomeAfetivo'];
const papers = ['documentos', 'filiacao', 'anexos'];
const personal = [...names, ...papers, 'dataNascimento', 'sexo', 'estadoCivil', 'escolaridade'];

/** What each step asks of the holder. */
const asked: Record<string, string[]> = {
  DADOS_PESSOAIS: personal,
  VINCULO_EMPREGATICIO: ['tipo', 'infoSocioeconomica', 'perguntas', 'anexos'],
  CONTATO: contacts,
  FOTO: ['anexos'],
};
/** What the pages of a dependent ask. */
const pages = [[...personal, 'parentesco', 'excluir'], contacts];

/** The server sets these itself. */
const own = ['idTemp', 'token', 'completo', 'camposEditados', 'camposNovos'];

/** What a value says, however it is written: what is empty may be absent, and a number a text. */
export function said(value: unknown): unknown {
  if (value === null || value === undefined || value === '' || value === false) return;
  // Host and query don't count, so '/a.jpg?v=2' and '/a.jpg' say the same. A 0 isn't empty: it
  // becomes the text '0', which passes the filters below.
  if (typeof value !== 'object') return String(value).replace(/^https?:\/\/[^/]+|\?.*$/g, '');
  if (Array.isArray(value)) {
    const all = value.map(said).filter(Boolean);
    return all.length ? all : undefined;
  }
  const parts = Object.entries(value).map(([name, one]) => [
    name,
    own.includes(name) ? undefined : said(one),
  ]);
  // JSON.stringify writes the keys in the order they were added, so without the sort equal objects
  // could give different texts.
  const whole = parts.filter(([, one]) => one).sort(([a], [b]) => (a! < b! ? -1 : 1));
  return whole.length ? Object.fromEntries(whole) : undefined;
}
/**
 * Two empty values are the same, since JSON.stringify gives undefined for both: null equals {} and
 * also [''].
 */
const isSame = (one: unknown, other: unknown) => JSON.stringify(said(one)) === JSON.stringify(said(other));

const differences = (before: Applicant, now: Applicant) =>
  [...new Set([...Object.keys(before), ...Object.keys(now)])].filter(
    (name) => !own.includes(name) && !isSame(before[name], now[name]),
  );

/**
 * Without an id nobody is found, so a newly added dependent matches no earlier one. Ids are
 * compared as texts, 7 like '7'.
 */
const sameIn = (people: Applicant[], { id }: Applicant) =>
  people.find((one) => id && String(one.id) === String(id));

/** What the files of a page are called, and whether the whole photo came with the one that was cut out of it. */
function* strayFiles(tipo = '', isDraft: boolean, before: Applicant, now: Applicant) {
  const codes = [`ANEXO_${tipo}_`, 'ANEXO_DEPENDENTE_'];
  for (const { grupo = '' } of now.anexos ?? []) {
    const isHeld = before.anexos?.some((held) => held.grupo === grupo);
    if (grupo && !isHeld && !codes.some((code) => grupo.startsWith(code))) yield `${grupo} in ${tipo}`;
  }
  // Unless it is a draft, a cut photo needs its whole one when the cut one is new or the whole one
  // was there before. One that already stood alone may stay so.
  const [hadWhole, hasWhole] = [before, now].map((one) => filesOf(one, 'FOTO_ORIGINAL').length > 0);
  // Whoever leaves on a bad line keeps what got through.
  if (!isDraft && hasPhoto(now) && !hasWhole && (hadWhole || !hasPhoto(before)))
    yield `a photo of ${now.nome} is cut from none`;
}

/** Whoever fills in a page changes what it asks, and nobody else's data. */
function* strayChanges({ pedido: before }: Form, { pedido: now }: Form, isDraft: boolean) {
  const { passo = '', tipo, titular = {}, dependentes = [] } = now;
  const [holder, earlier] = [before.titular ?? {}, before.dependentes ?? []];
  // DEPENDENTE is not listed in `asked`, so at that step a change to any field of the holder is a
  // complaint.
  for (const name of differences(holder, titular))
    if (!asked[passo]?.includes(name)) yield `${passo} doesn't ask for the holder's ${name}`;
  yield* strayFiles(tipo, isDraft, holder, titular);
  for (const one of dependentes) yield* strayFiles(tipo, isDraft, sameIn(earlier, one) ?? {}, one);

  const gone = earlier.filter((one) => !sameIn(dependentes, one));
  const added = dependentes.filter(({ id }) => !id);
  const changed = earlier.flatMap((one) => {
    // Whoever is gone is compared with themselves, which gives no fields, so they count in `gone`
    // and not here too.
    const fields = differences(one, sameIn(dependentes, one) ?? one);
    return fields.length ? [{ fields, wasGone: one.excluir }] : [];
  });
  // The list asks for the papers of several.
  const filledIn = changed.filter(({ fields }) => fields.some((name) => name !== 'anexos'));
  // One removed and one added make max(1, 0 + 1) = 1, which DEPENDENTE allows. One edited and one
  // added make max(0, 1 + 1) = 2, which it refuses.
  const count = Math.max(gone.length, filledIn.length + added.length);
  if (count > (passo === 'DEPENDENTE' ? 1 : 0)) yield `${passo} changes ${count} dependents`;
  if (added.some((one) => contacts.some((name) => said(one[name]))))
    yield 'the first page of a dependent asks for no contacts';
  // The changed fields have to fit on a single page: `nome` with `parentesco` passes, `nome` with
  // `telefones` doesn't, though both are asked somewhere.
  for (const { fields, wasGone } of changed)
    if (!wasGone && !pages.some((page) => fields.every((name) => page.includes(name))))
      yield `no page of a dependent asks for ${fields}`;
}

/** Before the first step nobody has typed anything: what a request says of somebody stands in their record. */
function* inventions(call: Call, one: Applicant, person: Person) {
  const known = applicantOf(person);
  const isBlank = ({ tipo, ...more }: { tipo?: string }) => !said(more);
  for (const name of [...personal, ...contacts]) {
    const [now, before] = [one[name], known[name]];
    // Where either side is empty there is nothing to compare, so a gap in the record passes;
    // `autorizacaoContato` is compared even then.
    if (name === 'anexos' || (name !== 'autorizacaoContato' && !(said(now) && said(before)))) continue;
    // The entries of a list may be fewer than in the record or in another order, but one that the
    // record lacks is a complaint.
    const isKnown = Array.isArray(now)
      ? now.every((part) => isBlank(part) || (before as object[]).some((other) => isSame(part, other)))
      : isSame(now, before);
    if (!isKnown) yield `${person.nome} has another ${name}`;
  }
  if (one.credencial && !isSame(one.credencial, person.credencial))
    yield `${one.credencial} is not ${person.nome}`;
  for (const [cut, own] of Object.entries(photosIn(call, person))) {
    const content = photoFile(call.state, one, `FOTO_${cut}`)?.content;
    // The phone may still have an earlier one of the same person.
    const others = familyOf(call.state, person).flatMap((other) => Object.values(photosIn(call, other)));
    // A photo that nobody in the family has passes. The complaint is about one that is known in
    // the family but isn't this person's for the same cut.
    if (content && content !== own && others.includes(content))
      yield `${cut} is not the photo of ${person.nome}`;
  }
}

/** What contradicts itself. */
function* contradictions({ tipo, nome, sobrenome, razaoSocial, cnpj, pedido }: Form) {
  const { titular = {}, finalizar, passo } = pedido;
  const { infoSocioeconomica: income = {} } = titular;
  for (const list of ['faixaSalarial', 'rendaFamiliar'] as const) {
    const { cod, titulo } = (income as Record<string, { cod?: string; titulo?: string }>)[list] ?? {};
    if (cod && !forms[list].some((one) => one.cod === cod && one.titulo === titulo)) yield `${list}: ${cod}`;
  }
  const questions = [...forms.pergunta, ...firstForms.pergunta];
  for (const { cod, resposta } of (titular.perguntas ?? []) as { cod: string; resposta: string }[]) {
    // The options of both forms are joined, so an answer passes when either form offers it. An
    // unknown question has no options and fails.
    const options = questions.filter((one) => one.cod === cod).flatMap(({ opcoes }) => opcoes);
    if (!options.some((one) => one.cod === resposta)) yield `${cod}: ${resposta}`;
  }
  // What matches neither word counts as EMPREGADO, an absent `tipo` included, though that one is
  // not compared below.
  const kind = /APOSENTADO|DESEMPREGADO/.exec(String(titular.tipo))?.[0] ?? 'EMPREGADO';
  if (tipo && titular.tipo && tipo !== `TRABALHADOR_${kind}`) yield `${tipo} is not ${titular.tipo}`;
  if (nome && !isSame([nome, sobrenome], [titular.nome, titular.sobrenome]))
    yield `${nome} ${sobrenome} is not the holder`;
  if (razaoSocial && razaoSocial !== employerOf(digitsOf(cnpj))) yield `${cnpj} is not ${razaoSocial}`;
  if (finalizar && passo !== 'TERMO_CIENCIA') yield `sent at ${passo}`;
}

/** Refuses what no page of a request can have led to. */
export function checkSense(call: Call, before: Form | undefined, now: Form) {
  const holder = personOf(call);
  const { passo, titular, dependentes = [] } = now.pedido;
  const wrong = [...contradictions(now)];
  if (before && passo) wrong.push(...strayChanges(before, now, call.query.get('rascunho') === 'true'));
  else if (!passo) {
    if (titular) wrong.push(...inventions(call, titular, holder));
    const card = holder.credenciado?.vinculoEmpregaticio?.ctps;
    const isCard = !now.ctpsNumero || isSame([now.ctpsNumero, now.ctpsSerie], [card?.numero, card?.serie]);
    if (!isCard) wrong.push('another work card');
    for (const one of dependentes) {
      const person = familyOf(call.state, holder).find(({ credencial }) =>
        isSame(credencial, one.credencial),
      );
      wrong.push(...(person ? inventions(call, one, person) : [`${one.nome} is not of the family`]));
    }
  }
  // `applyRules` in sandbox/rules.ts looks for this code to let the answer through in spite of a
  // `lost` rule, so the two have to stay the same.
  if (wrong.length) throw new Refusal(400, 'COD_REQUISICAO_INVALIDA', { message: wrong.join('; ') });
}
