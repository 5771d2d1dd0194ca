import { config } from '#/config';

const UNKNOWN = '0.0.0.0';
const LIMIT = 5000;

const isAddress = (text: string) => /^(\d{1,3}(\.\d{1,3}){3}|[\da-f:]*:[\da-f:.]+)$/i.test(text);

async function look() {
  try {
    const text = (await (await fetch(config.IP_URL)).text()).trim();
    return isAddress(text) ? text : UNKNOWN;
  } catch {
    return UNKNOWN;
  }
}

/** This device's IP address on the internet. It is sent when somebody accepts a term. */
export const publicAddress = () =>
  Promise.race([look(), new Promise<string>((resolve) => setTimeout(resolve, LIMIT, UNKNOWN))]);
