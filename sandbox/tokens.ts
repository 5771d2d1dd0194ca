import { type Bearer, Refusal, type Route } from './frame.ts';
import { maybe } from './mustHold.ts';
import type { State } from './state.ts';

type Device = { modelo: string; horarioEmMillis: number };

/** A token that the member API gave out; it belongs to a person and a device. */
export type Token = Bearer & {
  token: string;
  /** Set when the person logged in on another device. */
  takenBy?: Device;
};

/** What a request says of the device that it comes from. Not every one tells its model. */
export const auditFrom = (headers: Headers) => ({
  device: {
    id: headers.get('device-id'),
    model: maybe(/./),
    os: maybe(/^(Android|iOS|iPadOS|Web)$/),
  },
});

const random = () => crypto.randomUUID().replaceAll('-', '') + crypto.randomUUID().replaceAll('-', '');

export function giveToken(state: State, bearer: Bearer) {
  const token = random();
  state.member.tokens.push({ ...bearer, token });
  return token;
}

/** The sessions that somebody has open. */
export const sessionsOf = (state: State, owner: Pick<Bearer, 'credencial' | 'visitante'>) =>
  state.member.tokens.filter(
    ({ kind, takenBy, credencial, visitante }) =>
      kind === 'session' && !takenBy && credencial === owner.credencial && visitante === owner.visitante,
  );

/** One device a person: a log-in ends the sessions before it. */
export function takeOver(state: State, owner: Pick<Bearer, 'credencial' | 'visitante'>, by: Device) {
  for (const token of sessionsOf(state, owner)) token.takenBy = by;
}

/** Who sends a request, or the refusal that the person gets instead. */
export function bearerOf(state: State, headers: Headers, access: NonNullable<Route['access']>): Bearer {
  const sent = /^Bearer (\w+)$/.exec(headers.get('authorization') ?? '')?.[1];
  const token = state.member.tokens.find((one) => one.token === sent);
  if (!token || token.deviceId !== headers.get('device-id')) throw new Refusal(401, 'COD_TOKEN_INVALIDO');
  if (token.takenBy) throw new Refusal(401, 'COD_CREDENCIAL_EM_OUTRO_DISPOSITIVO', token.takenBy);
  if (access !== 'any' && access !== token.kind) throw new Refusal(401, 'COD_TOKEN_INVALIDO');
  return token;
}
