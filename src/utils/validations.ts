const digitsOf = (text = '') => text.replace(/\D/g, '');
const isOneDigitRepeated = (digits: string) => /^(\d)\1*$/.test(digits);

/** The tax number's two check digits; a number of one repeated digit is none. */
export function validateCPF(cpf?: string) {
  const digits = digitsOf(cpf);
  if (digits.length !== 11 || isOneDigitRepeated(digits)) return false;
  const checkDigit = (count: number) => {
    const sum = [...digits.slice(0, count)].reduce(
      (total, digit, i) => total + Number(digit) * (count + 1 - i),
      0,
    );
    return ((sum * 10) % 11) % 10;
  };
  return checkDigit(9) === Number(digits[9]) && checkDigit(10) === Number(digits[10]);
}

const areaCodes =
  '11 12 13 14 15 16 17 18 19 21 22 24 27 28 31 32 33 34 35 37 38 41 42 43 44 45 46 47 48 49 51 53 54 55 61 62 63 64 65 66 67 68 69 71 73 74 75 77 79 81 82 83 84 85 86 87 88 89 91 92 93 94 95 96 97 98 99'.split(
    ' ',
  );

/** A landline of ten digits or a mobile of eleven, with its area code. */
export function validatePhoneNumber(telefone?: string) {
  const digits = digitsOf(telefone);
  if (isOneDigitRepeated(digits) || !areaCodes.includes(digits.slice(0, 2))) return false;
  return /^..(9\d{8}|[23457]\d{7})$/.test(digits);
}

/** A company's number that is the same everywhere and has no area code, such as 0800 and 4004. */
export const isCompanyNumber = (telefone?: string) =>
  /^(0800\d{6,7}|[34]00[34]\d{4})$/.test(digitsOf(telefone));

export const validateEmail = (email = '') => /^[A-Za-z0-9._%+-]+@[A-Za-z0-9.-]+\.[A-Za-z]{2,}$/.test(email);

const passwordRules: { name: string; met: (password: string) => boolean }[] = [
  { name: 'pelo menos 8 caracteres', met: (password) => password.length >= 8 },
  { name: 'uma letra maiúscula', met: (password) => /[A-Z]/.test(password) },
  { name: 'uma letra minúscula', met: (password) => /[a-z]/.test(password) },
  { name: 'um número', met: (password) => /\d/.test(password) },
  { name: 'um símbolo: @ # $ ! % * ? &', met: (password) => /[@#$!%*?&]/.test(password) },
  {
    name: 'só letras sem acento, números e esses símbolos, sem espaços',
    met: (password) => /^[A-Za-z\d@#$!%*?&]*$/.test(password),
  },
];

/** The same rules, for a browser that suggests a password: it uses no character that isn't named here. */
export const suggestionRules =
  'minlength: 8; required: lower; required: upper; required: digit; required: [@#$!%*?&];';

/** What the password still lacks, in words; nothing when it is strong. */
export const missingInPassword = (password: string) =>
  passwordRules.filter(({ met }) => !met(password)).map(({ name }) => name);

/** Whether a text holds a day, month and year that exist. */
export function DDMMYYY_Validation(input = '') {
  const found = /(0[1-9]|[12]\d|3[01])[- /.](0[1-9]|1[0-2])[- /.]((?:19|20)\d\d)/.exec(input);
  if (!found) return false;
  const [day, month, year] = found.slice(1).map(Number) as [number, number, number];
  return new Date(year, month - 1, day).getDate() === day;
}

type Range = { titulo: string; valor?: number };

/** A family earns no less than one of its members. */
export function isFamilyIncomeValid(
  familyIncome: string,
  salaryRange: string,
  formsBlob: { data: { faixaSalarial: Range[]; rendaFamiliar: Range[] } },
) {
  const salary = formsBlob.data.faixaSalarial.find(({ titulo }) => titulo === salaryRange)?.valor;
  const income = formsBlob.data.rendaFamiliar.find(({ titulo }) => titulo === familyIncome)?.valor;
  return salary !== undefined && income !== undefined && income >= salary;
}

/** The work card must be given where the form says so. */
export const isValidCpts = (ctpsOptions: { obrigatorio?: boolean } | undefined, valueField: unknown) =>
  ctpsOptions?.obrigatorio === true ? !!valueField : true;

/** A stored file's address with the token that opens it. */
export const validateUrlContainsToken = (url: string, token: string) =>
  !url || !token || url.toLowerCase().includes(token.toLowerCase())
    ? url
    : `${url}${url.includes('?') ? '&' : '?'}${token}`;
