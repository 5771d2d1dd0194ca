import { create } from 'zustand';
import { on } from '#/utils/events';

/** The device on which the member's credential has logged in, which ended the session here. The welcome screen says so. */
export const useOtherDevice = create<{ model: string; time: string } | null>(() => null);

on('sessionEnded', () => useOtherDevice.setState(null, true));
