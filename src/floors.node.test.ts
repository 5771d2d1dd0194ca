import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { expect, test } from 'vitest';

const words = (text: string) => text.split(/\s+/);

/** From the ground up: a room uses those that stand before it, and none behind it. */
const rooms = [
  ...words('assets config utils platform database services store contexts components'),
  ...words(
    `Login FirstAccess Account Pdf Splash Paying Payments Courses Booking Meals Exams Dental
    TicketOrder Tickets TicketPayment TicketOffice Orders Requests HolderData Notifications Credential Home`,
  ).map((feature) => `screens/${feature}`),
  ...words('navigation App'),
];

/** Every other library is a device's, and stands behind `src/platform/` or `src/database/`. */
const everywhere = words(
  `react react-native react-native-safe-area-context @react-navigation/native @react-navigation/native-stack
  @tanstack/react-query zustand zustand/vanilla card-validator qrcode-generator expo-status-bar`,
);

const floorOf = (file: string) => rooms.findIndex((room) => new RegExp(`^${room}(/|\\.tsx?$|$)`).test(file));

function isWrong(file: string, name: string) {
  if (!/^[#.]/.test(name)) return !everywhere.includes(name) && !/^(platform|database)/.test(file);
  const target = name.startsWith('#') ? name.slice(2) : join(dirname(file), name);
  // Outside of this house stands only what the app tells of itself: package.json.
  return !target.startsWith('..') && (floorOf(target) < 0 || floorOf(target) > floorOf(file));
}

test('imports point down the floors, and only the lower ones know the device', () => {
  const files = readdirSync('src', { recursive: true, encoding: 'utf8' });
  const wrong = files
    .filter((file) => /\.tsx?$/.test(file) && !/\.test\.tsx?$/.test(file))
    .flatMap((file) => {
      if (floorOf(file) < 0) return `${file} stands in no room`;
      return [...readFileSync(join('src', file), 'utf8').matchAll(/(?:from|import|import\() ?'([^']+)'/g)]
        .filter(([, name]) => isWrong(file, name!))
        .map(([, name]) => `${file} → ${name}`);
    });
  expect(wrong).toEqual([]);
});
