/*
 * Walks whole request flows through the app and compares what the sandbox holds of the people
 * afterwards with what it held before. The tests share one path: open a flow, confirm its steps
 * with goOn, then let send submit the order and have it granted. Known takes the snapshot for the
 * change of data and the renewal, so it has to be called after the test has prepared its people
 * and before the flow starts. The first request has no member to start from and is checked field
 * by field.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { credentialRequest } from '#/services/credentialRequest';
import { forgetTap } from '#/utils/doubleTap';
import { routesName } from '#/utils/routesName';
import { cpfOf } from '../../../sandbox/people.ts';
import { photosOf } from '../../../sandbox/photos.ts';
import type { Order } from '../../../sandbox/request/orders.ts';
import { said } from '../../../sandbox/request/sense.ts';
import type { State } from '../../../sandbox/state.ts';
import { byCredential, byVisitor, familyOf } from '../../../sandbox/whoIs.ts';
import { dismiss, go, logIn, openApp, openAppAs, see, startSandbox, tap, type } from '../../../test/app';
import { choose } from '../../../test/device';

/**
 * Lists are sorted by kind before they are compared, so a different order of the same documents or
 * phones is no difference. The list of addresses is compared in its own order.
 */
const byKind = (list: { tipo: string }[]) => list.toSorted((a, b) => (a.tipo < b.tipo ? -1 : 1));

/** What the organisation knows of a family, but for how long and since when. */
const known = (state: State, credencial: number) =>
  familyOf(state, byCredential(state, credencial)!).map((person) => {
    // Validity and the permission to renew are left out, since being granted a request may change
    // them.
    const { dataDeValidade, validadeExpirada, permiteRenovacaoCredencial, ...record } = person.credenciado!;
    const { documentos, filiacao, telefones, enderecos, autorizacaoContato, ...more } = record;
    // Picks the three consents by name, so that anything else stored beside them does not count as
    // a difference.
    const { sms, push, email } = autorizacaoContato;
    const { whole, cut } = photosOf(state, person);
    return {
      more: said(more),
      lists: said([documentos, filiacao, telefones].map(byKind)),
      homes: said(enderecos),
      consents: { sms, push, email },
      photos: [whole, cut].map((photo) => photo?.split(',').at(-1)),
    };
  });

/**
 * Waits for each place to be visible before going on, so a step that is skipped or comes in
 * another order fails the test at that place.
 */
async function goOn(...places: string[]) {
  for (const place of places) {
    await expect.element(see(place)).toBeVisible();
    await tap('CONTINUAR');
  }
}

/** Accepts the term and sends the request, which is granted at once. */
async function send(order: Order) {
  // Kept to show that the first "CONTINUAR" below does not yet record the acceptance: the time is
  // still the same after the message is dismissed, and only the second one goes on.
  const before = order.tsAceiteTermo;
  await page.getByRole('checkbox').click();
  await tap('CONTINUAR');
  await dismiss();
  expect(order.tsAceiteTermo).toBe(before);
  await tap('CONTINUAR');
  await tap(/^(ENVIAR|SIM)$/);
  await expect.poll(() => order.situacao).toBe('em_analise');
  // A due time far in the past makes the decision due at once. The next reading of the latest
  // request then finds the order granted, so the test needn't wait.
  order.dueAt = 1;
  await credentialRequest.latest();
  expect(order.situacao).toBe('aceito');
}

async function pick(label: string, option: string | RegExp) {
  await tap(new RegExp(`^${label}: `));
  // The option is clicked right after the tap that opened the dialog, so that tap is forgotten
  // first, lest the two count as a double tap.
  forgetTap();
  await page.getByRole('dialog').getByRole('radio', { name: option }).click();
}

async function attach() {
  // The file is made ready before the tap on "Documento" asks the device for one.
  choose(new File(['%PDF'], 'documento.pdf', { type: 'application/pdf' }));
  await page.getByRole('button', { name: '+ ADICIONAR' }).first().click();
  await tap('Documento');
  await expect.element(page.getByRole('button', { name: 'Excluir documento.pdf' })).toBeVisible();
}

test('a change of data in which nothing was typed changes nothing', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  const { state } = servers.sandbox;
  const before = known(state, 123456);
  go(routesName.editNavigator);
  await tap('Começar');
  await goOn('1. Vínculo empregatício', '2. Dados pessoais', '3. Contato do titular', '4. Foto do titular');
  await tap('Atualizar');
  await goOn('Passo 1 de 3', 'Passo 2 de 3', 'Passo 3 de 3', '5. Dependentes', '6. Revisão');
  await send(state.request.orders.at(-1)!);
  expect(known(state, 123456)).toEqual(before);
});

test('a renewal changes nothing but what had to be typed', async () => {
  const servers = startSandbox();
  const { state } = servers.sandbox;
  const [ana, mother] = [234561, 234563].map((number) => byCredential(state, number)!);
  // Takes one person out of the family before the snapshot, so the flow has no steps for him.
  state.people = state.people.filter(({ nome }) => nome !== 'MIGUEL DE SOUZA');
  ana!.aceitouTermoDeVacinacao = true;
  // Gives the mother one phone of each kind, 11987654320 to 11987654322, and mixed consents.
  // Contacts taken from somebody else would then show up in the comparison.
  Object.assign(mother!.credenciado!, {
    telefones: ['CELULAR', 'RESIDENCIAL', 'COMERCIAL'].map((tipo, i) => ({ numero: `1198765432${i}`, tipo })),
    autorizacaoContato: { sms: false, push: true, email: false },
  });
  const before = known(state, 234561);
  await logIn({ credencial: 234561 });
  await openApp();
  await expect.element(see('Olá, ANA')).toBeVisible();
  go(routesName.renewCredentialNavigator);
  await tap('Sim, continuar');
  await tap('Prosseguir');
  await attach();
  await tap('CONTINUAR');
  await pick('Faixa salarial', /^2 a menos/);
  await pick('Renda familiar', /^2 a menos/);
  await attach();
  await tap('CONTINUAR');
  await type('CEP', '04101-300');
  await type('Número', '1000');
  await goOn('Celular', 'Clique sobre a imagem para ver as ações para a foto');
  await tap('Editar');
  await pick('Parentesco', 'Mãe');
  await attach();
  await tap('CONTINUAR');
  // The mother gets the address typed for the holder, which is why one expected address serves for
  // everybody at the end.
  await tap('Copiar endereço do titular');
  await goOn('Passo 2 de 3', 'Passo 3 de 3', 'Incluir dependente');
  // Her own contacts.
  await expect.element(see('(11) 98765-4320')).toBeVisible();
  await goOn('Revisão');
  await send(state.request.orders.at(-1)!);
  const homes = [expect.objectContaining({ cep: '04101-300', logradouro: 'Rua Vergueiro', numero: '1000' })];
  // Everything but the address must equal the snapshot, for each person in the family.
  expect(known(state, 234561)).toEqual(before.map((one) => ({ ...one, homes })));
});

test('a first request that is sent again as it was makes a member of just that', async () => {
  const servers = await openAppAs({ cpf: cpfOf('900300789') });
  const order = servers.sandbox.state.request.orders.find(({ owner }) => owner === 'visitante:9003')!;
  const { form } = order;
  // Drops a dependant from the returned form itself, so the flow opens without her.
  form!.pedido.dependentes = form!.pedido.dependentes!.filter(({ nome }) => nome !== 'ALICE');
  await tap('Abrir menu');
  await tap('Faça a sua credencial');
  await tap('Corrigir');
  await tap('Continuar');
  await goOn(
    'Dados pessoais',
    'Vínculo empregatício',
    'Contato',
    'Clique sobre a imagem para ver as ações para a foto',
    'Incluir dependente',
    'Revisão',
  );
  await send(order);
  expect(JSON.stringify(order.form!.pedido.titular!.anexos)).toContain('EMPREGADO_CTPS');
  const paula = byVisitor(servers.sandbox.state, 9003)!;
  // The visitor has become a member. Only the fields named here are compared; others may be
  // present.
  expect(paula.credenciado).toMatchObject({
    nomeDoCredenciado: 'PAULA NUNES',
    telefones: [{ numero: '11981900300', tipo: 'CELULAR' }],
    credenciadoEmail: 'paula.nunes@exemplo.com',
    enderecos: [{ titulo: '', logradouro: 'Rua Vergueiro', numero: '1000' }],
    autorizacaoContato: { sms: true, push: false, email: true },
  });
});
