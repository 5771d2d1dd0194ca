/*
 * Builds a menu from a question, an introduction and one extra entry, for people who already have
 * a credential, leading to /login.
 */
import { details, requestMenu } from './requestMenu.ts';

export default requestMenu(
  'Qual é a sua situação?',
  'A credencial é gratuita para quem trabalha, trabalhou ou se aposentou em empresas do comércio de bens, serviços e turismo. Escolha uma opção:',
  [
    details('Já tenho uma credencial', 'Entre no aplicativo com o número dela. Você sai desta conta.', {
      texto: 'Entrar com a credencial',
      rota: '/login',
    }),
  ],
);
