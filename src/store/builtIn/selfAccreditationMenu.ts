import { requestMenu } from './requestMenu.ts';

export default requestMenu(
  'Faça a sua credencial',
  'A credencial é gratuita para quem trabalha, trabalhou ou se aposentou em empresas do comércio de bens, serviços e turismo. Escolha a sua situação:',
);
