/** The organisation's public web site. */
export const siteName = 'www.tolv.example';
export const site = `https://${siteName}/`;
