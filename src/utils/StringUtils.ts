import { money } from '#/utils/money';

type Text = string | undefined;

type SocialNames = {
  nome?: string;
  nomeSocial?: string;
  nomeAfetivo?: string;
  sobrenome?: string;
  sobrenomeSocial?: string;
  sobrenomeAfetivo?: string;
};

const longerThanOne = (...names: Text[]) => names.find((name) => (name?.length ?? 0) > 1);

export const StringUtils = {
  withoutAccents: (text: string) => text.normalize('NFD').replace(/[\u0300-\u036f]/g, ''),

  /** Few type the accents of what they look for. */
  contains: (text: Text, sentence: string) => {
    const plain = (one: string) => StringUtils.withoutAccents(one).toLowerCase();
    return plain(text ?? '').includes(plain(sentence));
  },

  getNumbers: (text: unknown) => String(text ?? '').replace(/\D/g, ''),

  capitalize: (text = '') => text.charAt(0).toUpperCase() + text.slice(1).toLowerCase(),

  /** MARIA DA SILVA becomes Maria da Silva. */
  capitalizeAllWords: (text = '') => {
    const words = text
      .split(' ')
      .map((word) =>
        word.length > 2 || word.includes('.') ? StringUtils.capitalize(word) : word.toLowerCase(),
      )
      .join(' ');
    return (words.charAt(0).toUpperCase() + words.slice(1)).trim();
  },

  /** Shows the first letter of an address and its domain. */
  formatEmail: (email: Text) => {
    const at = email?.indexOf('@') ?? -1;
    return at < 0 ? null : `${email![0]}${'*'.repeat(at)}${email!.slice(at)}`;
  },

  /** Shows a phone number's area code and its last four digits. */
  formatPhoneNumber: (phoneNumber: Text) =>
    phoneNumber?.length === 11 || phoneNumber?.length === 10
      ? `${phoneNumber.slice(0, 2)} *****${phoneNumber.slice(-4)}`
      : 'Número de telefone inválido',

  cnpjFormat: (text = '') => text.replace(/^(\d{2})(\d{3})(\d{3})(\d{4})(\d{2})/, '$1.$2.$3/$4-$5'),

  cpfFormat: (text = '') => text.replace(/^(\d{3})(\d{3})(\d{3})(\d{2})$/, '$1.$2.$3-$4'),

  /** "yyyy-MM-dd" as it is written here. */
  dateBRFormat: (date: string) => date.split('-').reverse().join('/'),

  formatCurrency: (price: { VALOR?: number | string }) => {
    const amount = Number(price.VALOR ?? 0);
    if (!(amount > 0)) return 'Gratuito';
    return `Valor: ${money(amount)}`;
  },

  /** The name a person goes by: affective before social before civil, name and surname each by itself. */
  formatFullSocialName: (user: SocialNames) =>
    `${longerThanOne(user.nomeAfetivo, user.nomeSocial) ?? user.nome ?? ' '} ${
      longerThanOne(user.sobrenomeAfetivo, user.sobrenomeSocial) ?? user.sobrenome ?? ' '
    }`,
};
