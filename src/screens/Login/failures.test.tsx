/*
 * Puts the steps of the log-in through the same series of failures, each step staying on its
 * screen from one failure to the next. One table says what the servers do and the other how a step
 * is reached, filled in and sent. After each failure the test wants the right message, a button
 * that works again and untouched fields. The last test takes a single refusal from the same table
 * to check that no code is claimed to be on its way.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { routesName as names } from '#/utils/routesName';
import { go, openAppAs, see, tap, type } from '../../../test/app';

const general = 'Ocorreu um erro ao solicitar o seu pedido. Por favor, tente novamente';
const userData = { possuiSenha: true, credencial: 123456, celular: '(11) *****-3456', cpf: '12345678909' };
const visitor = { hasCredential: false, visitorId: 9001, token: 'x' };

/**
 * Gives back a function, because the table of steps is built before any app is open. The fields
 * are filled one after the other, in the order given.
 */
const fill =
  (...fields: [string, string][]) =>
  async () => {
    for (const [name, value] of fields) await type(name, value);
  };

/** What the servers may do, and what is read then where a step has no words of its own. */
const failures = [
  {
    rule: { status: 503, body: { cod: 'COD_SERVICO_INDISPONIVEL' } },
    says: 'O serviço está indisponível no momento.',
  },
  { rule: { status: 500, html: '<h1>Bad gateway</h1>' }, says: general },
  // Some refusals come with a status of success.
  {
    rule: { body: { cod: 'COD_SERVICO_INDISPONIVEL' } },
    says: 'O serviço está indisponível no momento.',
  },
  { rule: { html: '<h1>Wi-Fi da praça: aceite os termos</h1>' }, says: general, isLost: true },
  { rule: { drop: true }, says: general, isLost: true },
];

/**
 * `params` stand in for what the earlier screens would have handed on, so each step can be opened
 * on its own.
 */
type Step = {
  step: string;
  screen: string;
  params?: object;
  /** The request that fails. */
  request: string;
  /**
   * Left out where the screen has nothing to fill in before the button is pressed.
   */
  prepare?: () => Promise<unknown>;
  press: string;
  /** Asked for once more where the answer got lost. */
  insists?: true;
  /**
   * Words of the step's own, which then replace those of the failure in all cases.
   */
  says?: string;
};

/**
 * `request` holds the method and a part of the path with a blank between them; the test splits it
 * there, so neither may contain another blank.
 */
const steps: Step[] = [
  {
    step: 'the identification',
    screen: names.login,
    request: 'GET identificacao',
    // The way of identification has to be chosen before its field is there, so `fill` alone would
    // not do.
    prepare: async () => {
      await tap('Credencial');
      await page.getByRole('textbox').fill('123456');
    },
    press: 'Continuar',
  },
  {
    step: 'the password',
    screen: names.loginUserPassword,
    params: { userID: '123456', userIDMethod: 'credencial', userData },
    request: 'POST autenticacao/login',
    prepare: fill(['Senha', 'Tolv@2026']),
    press: 'Continuar',
  },
  {
    step: 'the check of a code',
    screen: names.emailCodeConfirmation,
    params: { userData },
    request: 'PUT email/verifica-codigo',
    prepare: fill(['Código', '123456']),
    press: 'Continuar',
    insists: true,
  },
  {
    step: 'the security questions',
    screen: names.forgotCurrentPassword,
    params: { userID: '123456', userIDMethod: 'credencial', userData },
    request: 'GET autenticacao/listagem-perguntas',
    press: 'Meus contatos mudaram',
  },
  {
    step: 'the terms',
    screen: names.termsAndPoliciesLoginAccept,
    params: { userData },
    request: 'POST termo-de-responsabilidade/aceite',
    press: 'Aceitar',
    insists: true,
  },
  {
    step: 'the sign-up',
    screen: names.newUserRegistration,
    params: { userCPF: '52998224725' },
    request: 'POST visitante/cadastro',
    prepare: fill(
      ['Nome', 'Nina'],
      ['Sobrenome', 'Reis'],
      ['Data de nascimento', '28/02/1990'],
      ['Celular', '(11) 98765-4321'],
      ['E-mail', 'nina@exemplo.com'],
    ),
    press: 'Continuar',
  },
  {
    step: 'the new password',
    screen: names.createNewPassword,
    params: { userData, token: 'x' },
    request: 'PUT autenticacao/esquecimento/senha',
    prepare: fill(['Nova senha', 'Abcdef1!'], ['Confirme a nova senha', 'Abcdef1!']),
    press: 'Confirmar',
  },
  {
    step: 'the identification of a first access',
    screen: names.identify,
    request: 'GET identificacao',
    prepare: fill(['Digite o CPF', '529.982.247-25']),
    press: 'Continuar',
    says: 'Não foi possível validar os dados com o servidor, por favor, tente novamente em breve.',
  },
  {
    step: 'the short sign-up',
    screen: names.registerVisitor,
    params: { cpf: '52998224725' },
    request: 'POST visitante/cadastro',
    prepare: fill(['Nome completo', 'Nina Reis'], ['Digite seu celular', '(11) 98765-4321']),
    press: 'Continuar',
  },
  {
    step: 'the terms of a first access',
    screen: names.terms,
    params: visitor,
    request: 'POST termo-de-responsabilidade/aceite',
    press: 'Li e aceito',
    insists: true,
    says: general,
  },
];

test.each(steps)('$step fails: it says so and nothing typed is lost', async (step) => {
  const servers = await openAppAs({ credencial: 123456 });
  await expect.element(see('Olá, MARIA')).toBeVisible();
  go(step.screen, step.params);
  await expect.element(page.getByRole('button', { name: step.press, exact: true })).toBeVisible();
  await step.prepare?.();
  const values = () => [...document.querySelectorAll('input')].map(({ value }) => value);
  const before = values();
  const [method, path] = step.request.split(' ') as [string, string];
  // Starts from the requests already made, as the log-in and the opening of the app may have sent
  // the same one. From here on the count only grows, since the sandbox is not reset between
  // failures.
  let asked = (await servers.requests(method, path)).length;
  for (const { rule, says, isLost } of failures) {
    // A lost answer is asked for twice by the steps that insist. Over the five failures the check
    // of a code makes 1 + 1 + 1 + 2 + 2 = 7 requests, and the password, which does not insist,
    // makes 5.
    const times = step.insists && isLost ? 2 : 1;
    asked += times;
    // The failure has to last for the repeated request too, or the second try could succeed and
    // the step would move on. It must not last longer, or it would reach into the next round.
    await servers.answer({ ...rule, path, times });
    await tap(step.press);
    await expect.poll(() => servers.requests(method, path)).toHaveLength(asked);
    await expect.element(page.getByText(step.says ?? says).last()).toBeVisible();
    const close = page.getByRole('button', { name: /entendi/i });
    // Some messages come in a dialog and some stand on the screen itself, so the button to close
    // is pressed only if it exists.
    if (close.query()) await close.click();
    // The next round presses the same button, which must have finished waiting by then.
    await expect.element(page.getByRole('button', { name: step.press, exact: true })).toBeEnabled();
    // Compares all inputs of the document in their order, so a field that was emptied, added or
    // removed is noticed.
    expect(values()).toEqual(before);
  }
});

test('a code that the server has refused to send is not told as sent', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await expect.element(see('Olá, MARIA')).toBeVisible();
  // Taken by its position in the table: the refusal that arrives with a status of success. It
  // shows that the screen goes by the `cod` in the body and not by the status alone, so this index
  // must follow if the table is reordered.
  const { rule, says } = failures[2]!;
  await servers.answer({ ...rule, path: 'sms/envia-codigo', times: 1 });
  go(names.smsCodeConfirmation, { userData });
  await expect.element(see(says)).toBeVisible();
  await expect.element(see(/que enviamos/)).not.toBeInTheDocument();
});
