import { createElement, Suspense } from 'react';
// @ts-expect-error Only this test reads react-dom, whose types are a package of their own.
import { renderToStaticMarkup } from 'react-dom/server';
import { expect, test } from 'vitest';
import { screen } from './route';

test('a screen that is there already opens without a spinner', async () => {
  const Screen = screen(async () => ({ default: () => 'Credencial' }));
  await Screen.load();
  const opened = createElement(Suspense, { fallback: 'Aguarde' }, createElement(Screen));
  expect(renderToStaticMarkup(opened)).toBe('Credencial');
});
