/** Whether the system may end the app while another one is in front, as Android does. */
export const mayEnd = true;
