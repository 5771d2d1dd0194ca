import { colors, gradients } from '#/utils/colors';

type Person = { tipoDaCredencial?: string } | null | undefined;

/** What each kind of credential looks like. */
const looks = {
  TIPO_CREDENCIAL_PLENA: {
    color: colors.fullCredentialColor,
    dark: colors.fullCredentialDarkColor,
    schedule: colors.kumeraBrown,
    gradient: gradients.fullCredentialColorGradient,
    start: 3,
  },
  TIPO_CREDENCIAL_MIS: {
    color: colors.misCredentialColor,
    dark: colors.misCredentialDarkColor,
    schedule: colors.misCredentialColor,
    gradient: gradients.misCredentialColorGradient,
    start: 4,
  },
  TIPO_CREDENCIAL_ATIVIDADE: {
    color: colors.activityCredentialColor,
    dark: colors.activityCredentialDarkColor,
    schedule: colors.activityCredentialColor,
    gradient: gradients.activityCredentialColorGradient,
    start: 3,
  },
  TIPO_CREDENCIAL_VISITANTE: {
    color: colors.visitorCredentialColor,
    dark: colors.visitorCredentialDarkColor,
    schedule: colors.visitorCredentialColor,
    gradient: undefined,
    start: 0,
  },
};

const lookOf = (person: Person) => looks[person?.tipoDaCredencial as keyof typeof looks];

/** One colour of high contrast stands in for the kind's, but where a caller asks for the real one. */
const isAccessible = true;

export const credentialType = {
  fullCredential: 'TIPO_CREDENCIAL_PLENA',
  misCredential: 'TIPO_CREDENCIAL_MIS',
  activityCredential: 'TIPO_CREDENCIAL_ATIVIDADE',
  visitorCredential: 'TIPO_CREDENCIAL_VISITANTE',

  getColorCredential: (person: Person, allowAccessibility = true) =>
    isAccessible && allowAccessibility
      ? colors.accessibleColor
      : (lookOf(person)?.color ?? colors.wedgeWoodBlue),

  getDarkColorCredential: (person: Person, allowAccessibility = true) =>
    isAccessible && allowAccessibility
      ? colors.accessibleDarkColor
      : (lookOf(person)?.dark ?? colors.wedgeWoodBlue),

  getColorTextContrastCredential: (person: Person, allowAccessibility = true) => {
    if (isAccessible && allowAccessibility) return colors.white;
    return lookOf(person) ? colors.black : colors.wedgeWoodBlue;
  },

  getColorCredentialSchedule: (person: Person, allowAccessibility = true) =>
    isAccessible && allowAccessibility
      ? colors.accessibleColor
      : (lookOf(person)?.schedule ?? colors.visitorCredentialColor),

  getColorCredentialLight: (person: Person) => lookOf(person)?.gradient?.[4] ?? colors.whisperBlue,

  getGradientColorCredential: (person: Person) => lookOf(person)?.gradient ?? colors.transparent,

  getInitialColorCredentialAnimated: (person: Person) => {
    const look = lookOf(person);
    return look?.gradient?.[look.start] ?? colors.transparent;
  },

  getGradientColorCredentialSvg: (person: Person) => {
    const gradient = lookOf(person)?.gradient;
    return gradient ? setupSvg(gradient) : '';
  },
};

/** A card's background: its top-left corner runs from the darkest colour to the palest and back, for ever. */
export function setupSvg(gradient: string[]) {
  const [darkest, palest] = [gradient[0], gradient[5]];
  const values = [...gradient, ...[...gradient].reverse()].join(';');
  return `data:image/svg+xml;utf8
<svg xmlns="http://www.w3.org/2000/svg" id="mapa-de-assentos" width="2000" height="4000">
<defs><linearGradient id="linear-gradient" x1="0%" y1="0%" x2="100%" y2="100%">
<stop offset="0" stop-color="${darkest}" stop-opacity="100%"><animate attributeName="stop-color" values="${values}" dur="10s" repeatCount="indefinite"/></stop>
<stop offset="1" stop-color="${palest}" stop-opacity="100%"/>
</linearGradient></defs>
<rect id="rect10" x="0%" y="0%" width="100%" height="100%" rx="1.3229" ry="1.3229" fill="url(#linear-gradient)" stroke="${darkest}" stroke-width=".5"/>
</svg>`;
}
