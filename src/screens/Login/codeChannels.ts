import { audit, authenticationService, type Identification } from '#/services/authentication';
import { maskEmail, maskPhone } from '#/utils/maskContact';

/** New contacts, as they are sent once they are confirmed; one that somebody does not have is left out. */
export type ContactChange = {
  email?: string;
  telefones?: { numero: string; tipo: string }[];
  autorizacaoContato?: object;
};

/** Who gets a code, and on which road; every screen of the road hands it on. */
export type CodeRoad = {
  /** The identification's answer, the logged-in person's record, or what a new visitor typed. */
  userData?: Partial<Identification>;
  userVisitor?: Identification['visitante'];
  userDataChanged?: ContactChange;
  /** The contact that the person chose is enough; otherwise both are confirmed. */
  oneCode?: boolean;
  /** Asked for by a screen that edits contacts, which waits for the result. */
  fromContact?: boolean;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      smsCodeConfirmation: CodeRoad;
      emailCodeConfirmation: CodeRoad;
    }
  }
}

export type Channel = 'sms' | 'email';

export const channels = {
  sms: {
    send: authenticationService.sendSMS,
    verify: authenticationService.verifySMS,
    /** Where the new contact stands in the request. */
    changed: ({ telefones }: ContactChange) => ({ celular: telefones?.[0]?.numero ?? '' }),
    shown: ({ userData, userDataChanged }: CodeRoad) =>
      maskPhone(userDataChanged ? userDataChanged.telefones?.[0]?.numero : userData?.celular),
    /** The channel's words among the texts of the screen. */
    word: 'texto1',
    lead: 'texto3',
    noCode: 'COD_SMS_NAO_INFORMADO',
    tooSoon: 'COD_SMS_INTERVALO_DE_REENVIO_NAO_PERMITIDO',
    notSent: 'COD_SMS_CODIGO_NAO_ENVIADO',
  },
  email: {
    send: authenticationService.sendEmail,
    verify: authenticationService.verifyEmailCode,
    changed: ({ email = '' }: ContactChange) => ({ email }),
    shown: ({ userData, userDataChanged }: CodeRoad) => maskEmail((userDataChanged ?? userData)?.email),
    word: 'texto2',
    lead: 'texto4',
    noCode: 'COD_EMAIL_NAO_INFORMADO',
    tooSoon: 'COD_EMAIL_INTERVALO_DE_REENVIO_NAO_PERMITIDO',
    notSent: 'COD_EMAIL_CODIGO_NAO_ENVIADO',
  },
};

/** Whether the contact was typed on this road; otherwise it is the one on the person's record. */
export const isContactNew = ({ userData, userDataChanged }: CodeRoad) =>
  !!userDataChanged || !(userData?.credencial || userData?.visitante);

/** Whom the code is for. */
function person(channel: Channel, { userData, userVisitor, userDataChanged }: CodeRoad) {
  const who = userData?.credencial
    ? { credencial: userData.credencial }
    : { visitante: userData?.visitante || userVisitor };
  return userDataChanged ? { ...channels[channel].changed(userDataChanged), visitante: null, ...who } : who;
}

/** The server makes the code; the field is only there because the request has it. */
export const sendCode = (channel: Channel, road: CodeRoad) =>
  channels[channel].send({
    // A new visitor's number goes as text here.
    body: { codigo: 'string', ...person(channel, { ...road, userVisitor: road.userVisitor?.toString() }) },
  });

export const verifyCode = async (channel: Channel, road: CodeRoad, codigo: string) =>
  channels[channel].verify({ body: { codigo, ...person(channel, road), audit: await audit() } });
