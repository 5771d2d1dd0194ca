/*
 * Serves fixed answers for a postal code lookup, the caller's IP address and the app's store
 * version. Each back end has its own path prefix and a single GET route. The first two answer from
 * constants, while the store version is read from the sandbox's state on each call, so a change
 * there shows in the next answer.
 */
import { type BackEnd, openRoute, Reply, route } from './frame.ts';

const addresses: Record<string, object> = {
  '01310100': { logradouro: 'Avenida Paulista', bairro: 'Bela Vista', localidade: 'São Paulo', uf: 'SP' },
  '04101300': { logradouro: 'Rua Vergueiro', bairro: 'Paraíso', localidade: 'São Paulo', uf: 'SP' },
  '13010111': { logradouro: 'Rua Barão de Jaguara', bairro: 'Centro', localidade: 'Campinas', uf: 'SP' },
  '11010000': { logradouro: 'Rua XV de Novembro', bairro: 'Centro', localidade: 'Santos', uf: 'SP' },
  '20040002': { logradouro: 'Avenida Rio Branco', bairro: 'Centro', localidade: 'Rio de Janeiro', uf: 'RJ' },
};

/** Postal codes, the device's public address and the app store. */
export const postalCodes: BackEnd = {
  prefix: 'cep',
  routes: [
    route(
      'GET',
      '{cep}/json',
      ({ params }) => {
        // Exactly eight digits pass: '01310-100' gets the 400 because of its hyphen, while an
        // unlisted '99999999' goes on to the lookup and gets `erro` without a 400.
        if (!/^\d{8}$/.test(params.cep!)) return new Reply(400, { erro: true });
        const address = addresses[params.cep!];
        return address ? { cep: params.cep, ...address } : { erro: true };
      },
      'open',
    ),
  ],
};

export const publicAddress: BackEnd = {
  prefix: 'ip',
  routes: [openRoute('GET', '', () => new Reply(200, '203.0.113.7', 'text/plain'))],
};

export const appStore: BackEnd = {
  prefix: 'loja',
  routes: [route('GET', 'versao', ({ state }) => state.store, 'open')],
};
