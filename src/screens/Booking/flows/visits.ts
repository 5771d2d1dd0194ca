/*
 * Builds the flow for libraries, exhibitions and similar visits, given the kind's code and the
 * path that lists its units. Units arrive in several shapes, and `itemsOf()` brings them to one,
 * from which the offers are made. The offer's unit and code then lead to days and times, and with
 * the chosen slot and number of places they make up the booking.
 */
import { type Flow, freeDays, type Id } from '#/screens/Booking/flow';
import { readAs } from '#/services/call';
import { ScheduleExposureService } from '#/services/scheduling';
import { StringUtils } from '#/utils/StringUtils';
import { unitName } from '#/utils/unitName';

type Item = { codigo: Id; titulo: string; descricao?: string };
/** A unit in the list of any kind of visit. Each kind names its offers in another way. */
type Unit = Partial<Item> & {
  uo: Id;
  nome: string;
  cod_biblioteca?: Id;
  nome_biblioteca?: string;
  exposicoes?: Item[];
  atividades?: Item[];
};

/**
 * Brings a unit to a list of items, trying the shapes in turn: a library, a unit that is itself
 * the item, then a list of exhibitions or activities. A unit with none of these gives an empty
 * list, so its group has no offers.
 */
function itemsOf({ cod_biblioteca, nome_biblioteca = '', codigo, titulo = '', ...unit }: Unit): Item[] {
  // Compared with `undefined` rather than tested for truth, so that an id of 0 still counts. The
  // library's own name becomes the title and the unit's name moves to the description.
  if (cod_biblioteca !== undefined)
    return [{ codigo: cod_biblioteca, titulo: nome_biblioteca, descricao: unitName(unit.nome) }];
  if (codigo !== undefined) return [{ codigo, titulo, descricao: unit.descricao }];
  return unit.exposicoes ?? unit.atividades ?? [];
}

const UNAVAILABLE = 'COD_EXPOSICAO_BIBLIOTECA_HORARIO_INDISPONIVEL';

/**
 * The offer's code goes out under this one name whatever the kind, so a pool's code does too.
 */
const whereIs = ({ uo, cod }: { uo: Id; cod?: Id }) => ({ uo, cod_biblio_expo: cod });

/** Pools share them. */
export const visitTimes: Pick<Flow, 'days' | 'times'> = {
  days: (offer, signal) =>
    readAs(ScheduleExposureService.loadAvailableDates({ query: whereIs(offer), signal }), freeDays),
  times: (offer, data, signal) =>
    ScheduleExposureService.getDayTimesAvailable({ query: { ...whereIs(offer), data }, signal }),
};

/**
 * A library, an exhibition and the like. The person books one or several places in their own name. `units` is the path
 * that lists the units.
 */
export const visits = (kind: string, units: string): Flow => ({
  ...visitTimes,
  offers: {
    title: 'Unidades',
    read: (_who, signal) =>
      readAs(ScheduleExposureService.loadUnitsGeneric<Unit[]>(units)({ signal }), (all) => {
        const groups = all.map((unit) => ({
          name: unit.nome,
          offers: itemsOf(unit).map(({ codigo, titulo, descricao }) => ({
            uo: unit.uo,
            unit: unit.nome,
            cod: codigo,
            name: titulo,
            descricao: kind === 'EXPOSICAO' ? undefined : descricao,
          })),
        }));
        // A library unit yields one offer, so a group for each would hold a single line. Three
        // such units become one group of three offers instead.
        return kind === 'BIBLIOTECA'
          ? [{ name: 'Escolha a unidade', offers: groups.flatMap(({ offers }) => offers) }]
          : groups;
      }),
    none: { text: 'Não há mais unidades disponíveis.', more: UNAVAILABLE },
  },
  noDays: { cod: UNAVAILABLE },
  heading: ({ name }) => StringUtils.capitalize(name),
  several: true,
  // `people` is not sent: the booking is in the name of `booker`, and `places` alone says how many
  // come.
  send: ({ booker, offer, day, slot, places }) =>
    ScheduleExposureService.doSchedule({
      body: {
        credencial: booker.credencial,
        CPF: booker.cpf,
        tipoAgendamento: kind,
        uoCodigo: offer.uo,
        cod_bilio_expo: offer.cod,
        data: day,
        horario: slot.horario,
        qtdAgendamentos: places,
      },
    }),
  no: 'menu',
});
