/*
 * Sorts the app's routes into features, each with two colours and an icon, so that a screen can
 * take the look of the feature it belongs to. `featureOf` walks the table in its written order and
 * returns the first feature that lists the route; an absent or unlisted route ends at `other`,
 * whose own list is empty.
 */
import type { icons } from '#/assets/icons';
import { colors } from '#/utils/colors';
import { routesName as names } from '#/utils/routesName';
import { theme } from '#/utils/theme';

type Feature = {
  /** A pale ground, and what stands on it. */
  soft: string;
  deep: string;
  /**
   * Has to be a key of the icon set, so a misspelt name fails the type check.
   */
  icon: keyof typeof icons;
  /**
   * Compared as whole names, with no prefixes. A route in two lists would go to the feature that
   * stands earlier in the table.
   */
  routes: string[];
};

/** The colour and the icon by which a feature is known everywhere. */
const table = {
  /** `useFeature` replaces its colour by that of the member's own credential. */
  credential: {
    soft: colors.fullCredentialColor,
    deep: theme.colors.ink,
    icon: 'id-card',
    routes: [names.exhibition, names.visitorExhibition],
  },
  orders: {
    soft: '#FBD0A9',
    deep: '#693900',
    icon: 'receipt-text',
    routes: [names.ordersNavigator],
  },
  bookings: {
    soft: '#BCE6C3',
    deep: '#0B5429',
    icon: 'calendar-days',
    routes: [
      names.scheduling,
      names.mySchedules,
      names.myScheduleDetails,
      names.myScheduleEditDependents,
      names.mealsNavigator,
      names.doScheduleActivities,
      names.scheduleAttendanceAvailableUnits,
      names.schedulesNavigator,
      names.exposureNavigator,
      names.poolNavigator,
      names.poolEditNavigator,
    ],
  },
  courses: {
    soft: '#E0D1FB',
    deep: '#4F387C',
    icon: 'graduation-cap',
    routes: [names.activityInscriptionNavigator],
  },
  skinExam: {
    soft: '#ABE6EA',
    deep: '#00545F',
    icon: 'stethoscope',
    routes: [names.dermatologicalExamination, names.scheduleExamAvailableUnits, names.examMoreInfo],
  },
  tickets: {
    soft: '#FFC9BD',
    deep: '#752B20',
    icon: 'ticket',
    routes: [names.ticketsNavigator],
  },
  dental: {
    soft: '#FDC8DC',
    deep: '#6F2A4A',
    icon: 'tooth',
    routes: [names.odontologyNavigator],
  },
  payments: {
    soft: '#BBDDFD',
    deep: '#11487A',
    icon: 'credit-card',
    routes: [names.paymentNavigator],
  },
  requests: {
    soft: '#DBE0AF',
    deep: '#484A08',
    icon: 'contact-round',
    routes: [
      names.credentialList,
      names.selfAccreditationNavigator,
      names.renewCredentialNavigator,
      names.editNavigator,
      names.renovateCredential,
      names.extendCredential,
      names.holderViewDependents,
      names.holderViewDetail,
      names.historicRequest,
      names.historicRequestDetail,
      names.historicRequestFilter,
    ],
  },
  /** Everything else; each place names an icon of its own. */
  other: { soft: theme.colors.grey, deep: theme.colors.ink, icon: 'info', routes: [] },
} satisfies Record<string, Feature>;

/**
 * Taken from the table's keys, so a new entry there extends this type. `satisfies` checks the
 * entries and still keeps their exact names.
 */
export type FeatureName = keyof typeof table;

/**
 * The same object, not a copy, seen through the common type: `routes` is then a plain list of
 * strings for every feature, in which `featureOf` can look for any route.
 */
export const features: Record<FeatureName, Feature> = table;

/** The feature that a screen belongs to, by its route. */
export const featureOf = (route: string | undefined): FeatureName =>
  (Object.keys(features) as FeatureName[]).find((name) => features[name].routes.includes(route ?? '')) ??
  'other';
