/*
 * Picks the colours in which a person's credential is drawn, from its type code. Each getter looks
 * the person up in one table and falls back to a fixed colour when the person is absent or the
 * type is not in it. While `isAccessible` is true, the getters with `allowAccessibility` answer
 * before the table is read; the light colour has no such switch.
 */
import { colors, gradients } from '#/utils/colors';

type Person = { tipoDaCredencial?: string } | null | undefined;

/** What each kind of credential looks like. */
const looks = {
  TIPO_CREDENCIAL_PLENA: {
    color: colors.fullCredentialColor,
    dark: colors.fullCredentialDarkColor,
    schedule: colors.kumeraBrown,
    gradient: gradients.fullCredentialColorGradient,
  },
  TIPO_CREDENCIAL_MIS: {
    color: colors.misCredentialColor,
    dark: colors.misCredentialDarkColor,
    schedule: colors.misCredentialColor,
    gradient: gradients.misCredentialColorGradient,
  },
  TIPO_CREDENCIAL_ATIVIDADE: {
    color: colors.activityCredentialColor,
    dark: colors.activityCredentialDarkColor,
    schedule: colors.activityCredentialColor,
    gradient: gradients.activityCredentialColorGradient,
  },
  TIPO_CREDENCIAL_VISITANTE: {
    color: colors.visitorCredentialColor,
    dark: colors.visitorCredentialDarkColor,
    schedule: colors.visitorCredentialColor,
    gradient: undefined,
  },
};

/**
 * The cast hides that an absent or unknown type gives undefined here, so callers must keep their
 * `?.` and `??`.
 */
const lookOf = (person: Person) => looks[person?.tipoDaCredencial as keyof typeof looks];

/** Black stands in for each credential's colour, unless a caller asks for the real one (`allowAccessibility` false). */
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

  // Asks only whether the type is known, not which it is.
  getColorTextContrastCredential: (person: Person, allowAccessibility = true) => {
    if (isAccessible && allowAccessibility) return colors.white;
    return lookOf(person) ? colors.black : colors.wedgeWoodBlue;
  },

  // Differs from `getColorCredential` in the full credential's brown and in falling back to the
  // visitor's colour.
  getColorCredentialSchedule: (person: Person, allowAccessibility = true) =>
    isAccessible && allowAccessibility
      ? colors.accessibleColor
      : (lookOf(person)?.schedule ?? colors.visitorCredentialColor),

  // The gradient's fifth colour; a visitor has no gradient and gets the fallback.
  getColorCredentialLight: (person: Person) => lookOf(person)?.gradient?.[4] ?? colors.whisperBlue,
};
