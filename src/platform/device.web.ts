import { version } from '../../package.json';

const browser = /(Edg|Firefox|Chrome|Safari)\//.exec(navigator.userAgent)?.[1] ?? 'Navegador';

export const deviceModel: string = browser;
export const osName: string = 'Web';
export const appVersion: string = version;
