/** Whether the system ends the app, without a word, while another one is in front. */
export const mayEnd = true;
