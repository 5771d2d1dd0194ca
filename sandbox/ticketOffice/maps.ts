import { plans } from './plans.ts';

/** A unit whose hall has no map yet. */
const withoutMap = 'Várzea Verde';

/** The maps of each venue, found by the event's `local.id`. All theatres are built alike. */
export const seatMaps = {
  local: plans
    .filter(({ venueId }) => venueId)
    .map(({ venueId, unit }) => ({
      id: Number(venueId),
      mapas: unit === withoutMap ? [] : [{ descricao: 'Completo', sgvMapa: 'bilheteria/mapas/teatro.svg' }],
    })),
};
