/*
 * Checks that the screens of the log-in and of the first access stay usable on small displays. Two
 * tables list each screen with its parameters and a text that proves it is open; one test walks
 * through them on a narrow phone with large letters and looks for access barriers and cut words.
 * Another test goes through the log-in itself at a very low height and expects the error messages
 * to be fully in view.
 */
import { afterEach, expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { routesName as names } from '#/utils/routesName';
import { go, logIn, openApp, see, startSandbox, tap, type } from '../../../test/app';
import { accessProblems, cutWords, largeLetters } from '../../../test/usable';

// The size of the viewport outlasts a test, so each one hands it back at the usual measure.
afterEach(() => page.viewport(390, 844));

/**
 * Stands in for the server's answer to an identification, with the contacts already masked. The
 * screens get it as a parameter, so none of the steps before them has to be played.
 */
const userData = {
  cod: 'COD_SUCESSO',
  possuiSenha: true,
  credencial: 123456,
  celular: '(11) *****-3456',
  email: 'm**********@exemplo.com',
};
const identified = { userID: '123.456.789-09', userIDMethod: 'cpf', userData };
const visitor = { hasCredential: false, visitorId: 9001, hasPassword: false, username: 'BEATRIZ ALMEIDA' };

/**
 * The text may be a pattern, for screens where only a part of a longer sentence is looked for.
 */
type Screens = [name: string, params: object, text: string | RegExp][];

const logInScreens: Screens = [
  [names.welcome, {}, 'Agora a Credencial do Tolv também é digital'],
  [names.login, {}, 'Como prefere se identificar?'],
  [names.loginUserPassword, identified, 'Digite a sua senha'],
  [names.forgotCurrentPassword, identified, 'Esqueceu a senha?'],
  [names.identityVerificationDynamicForm, { userData }, /primeiro nome da sua mãe/],
  [names.changeDataUser, { userData }, 'Atualize os seus contatos'],
  [names.myContactsChanged, { userData }, 'Meus contatos mudaram'],
  [names.termsAndPoliciesLoginAccept, { userData }, /regras do aplicativo/],
  [names.smsCodeConfirmation, { userData }, 'Confirme o seu número de celular'],
  [names.emailCodeConfirmation, { userData }, 'Confirme o seu e-mail'],
];

const firstAccessScreens: Screens = [
  [names.createNewPassword, { userData }, 'Cadastre a nova senha'],
  [names.newUserRegistration, { userCPF: '52998224725' }, 'Faça o seu cadastro'],
  [names.firstAccess, {}, /primeiro acesso/],
  [names.identify, {}, 'Como prefere se identificar'],
  [names.registerVisitor, { cpf: '52998224725' }, /Não encontramos seu CPF/],
  [names.smsVerification, visitor, 'Código por SMS'],
  [names.notMyNumber, visitor, /Este não é meu número/],
  [names.terms, visitor, /regras do aplicativo/],
  [names.dontAcceptTerms, visitor, /Não aceito/],
  [names.acceptTerms, visitor, 'Olá, BEATRIZ!'],
];

test.each([
  ['the log-in', logInScreens],
  ['the first access', firstAccessScreens],
])(
  'every screen of %s fits a narrow phone with large letters, and is free of barriers',
  async (_, screens) => {
    startSandbox();
    await page.viewport(320, 568);
    // Gives back the function that undoes the large letters, which is called after the last
    // screen.
    const back = largeLetters();
    // From inside, every screen can be opened by its name.
    await logIn({ credencial: 123456 });
    await openApp();
    await expect.element(see('Olá, MARIA')).toBeVisible();
    for (const [name, params, text] of screens) {
      go(name, params);
      // The text may occur more than once in the document; the last match is taken, since several
      // would make the lookup fail.
      await expect.element(page.getByText(text).last()).toBeVisible();
      // Soft checks let the loop go on after a failure, so one run reports the problems of all the
      // screens, each under its name.
      expect.soft(await accessProblems(), name).toEqual([]);
      expect.soft(cutWords(), name).toEqual([]);
    }
    back();
  },
);

test('what is wrong is seen also where the keyboard leaves little room', async () => {
  startSandbox();
  // A height of 350 leaves about what remains of a phone's screen above an open keyboard.
  await page.viewport(360, 350);
  await openApp();
  await tap('Começar');
  await tap('Credencial');
  await page.getByRole('textbox').fill('999999');
  await tap('Continuar');
  // A ratio of 1 asks for the whole message in view; one that is half hidden at the edge fails.
  await expect.element(see('Credencial não encontrada')).toBeInViewport({ ratio: 1 });
  await page.getByRole('textbox').fill('123456');
  await tap('Continuar');
  await type('Senha', 'errada');
  await tap('Continuar');
  await expect.element(see('Usuário e/ou senha inválidos')).toBeInViewport({ ratio: 1 });
});
