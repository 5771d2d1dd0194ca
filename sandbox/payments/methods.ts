/*
 * Lists the ways to pay and serves their pictures, and tells debit from credit by the brand's
 * code. Each method names a key of pictures, which becomes the file name in its image address, and
 * the open route turns that name back into a drawing. Maestro and Visa Electron share the pictures
 * of their credit brands.
 */
import { badges } from '../../src/assets/badges.ts';
import { type Call, openRoute, Refusal, Reply, route } from '../frame.ts';
import type { Method } from './records.ts';

/**
 * A key here is also part of a public address, so renaming one changes the links that the list
 * gives out.
 */
const pictures = {
  visa: badges.visa,
  mastercard: badges.mastercard,
  elo: badges.elo,
  hipercard: badges.hipercard,
  boleto: { text: 'BOLETO', color: '#222222' },
};

/** The ways to pay, each card brand with the code that comes with a payment. */
const methods: [codigo: string, nome: string, tipo: Method, picture: keyof typeof pictures][] = [
  ['BOLETO', 'Boleto bancário', 'BOLETO', 'boleto'],
  ['mastercard', 'Mastercard', 'CREDITO', 'mastercard'],
  ['visa', 'Visa', 'CREDITO', 'visa'],
  ['ELO_CRÉDITO', 'Elo', 'CREDITO', 'elo'],
  ['HIPERCARD', 'Hipercard', 'CREDITO', 'hipercard'],
  ['MAESTRO', 'Maestro', 'DEBITO', 'mastercard'],
  ['VISA_ELECTRON', 'Visa Electron', 'DEBITO', 'visa'],
];

/** Only the code of the brand tells whether a typed card is a debit card. */
export const methodOf = (brand: unknown): 'CREDITO' | 'DEBITO' =>
  methods.some(([codigo, , tipo]) => codigo === brand && tipo === 'DEBITO') ? 'DEBITO' : 'CREDITO';

const drawn = ({ text, color }: { text: string; color: string }) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="60" height="40" viewBox="0 0 60 40"><rect width="60" height="40" rx="5" fill="${color}"/><text x="30" y="24.5" font-family="sans-serif" font-weight="bold" font-size="12" text-anchor="middle" fill="#FFF">${text}</text></svg>`;

export const paymentMethods = [
  route('GET', 'api/pagamentos/meios-de-pagamento', ({ origin }: Call) =>
    methods.map(([codigo, nome, tipo, picture]) => ({
      codigo,
      nome,
      tipo,
      imagem_url: `${origin}/membro/api/pagamentos/bandeiras/${picture}.svg`,
    })),
  ),
  openRoute('GET', 'api/pagamentos/bandeiras/{picture}.svg', ({ params }) => {
    // The cast only satisfies the compiler: the name comes from the address, so an unknown one
    // gives undefined and ends in the 404 below.
    const picture = pictures[params.picture as keyof typeof pictures];
    if (!picture) throw new Refusal(404, 'COD_RECURSO_NAO_ENCONTRADO');
    return new Reply(200, drawn(picture), 'image/svg+xml');
  }),
];
