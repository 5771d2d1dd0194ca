import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { go, openAppAs, see, tap, type } from '../../../test/app';
import { accessProblems, cutWords, largeLetters } from '../../../test/usable';

const base = 'api/inscricoes-odonto';
const tick = (name: string | RegExp, at = 0) => page.getByRole('checkbox', { name }).nth(at).click();
const usable = async () => {
  expect(await accessProblems()).toEqual([]);
  expect(cutWords()).toEqual([]);
};

test('a family is enrolled once, and looks after its inscription', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await largeLetters();
  go('odontologyNavigator');
  await tap(/^Inscrição/);
  await tap(/inscrição/i);
  await tap(/PEDRO/);
  await expect.element(see(/vencida/i)).toBeVisible();
  await tap(/entendi/i);
  await tick(/ANA CLARA/);
  await tick(/MARIA/);
  await usable();
  await tap(/continuar/i);
  await tap(/continuar/i);
  await expect.element(see('Selecione, ao menos, um período e uma unidade.')).toBeVisible();
  for (const name of ['MARIA SILVA', 'ANA CLARA SILVA']) {
    await tap(/selecionar/i);
    await expect.element(page.getByRole('heading', { name })).toBeVisible();
    await tick(/Manhã/);
    for (const unit of ['Vila Aurora', 'Marisquel', 'Valdrema', 'Alto da Colina']) await tick(unit);
    await tap(/salvar/i);
    await expect.element(see('Selecione até três unidades.')).toBeVisible();
    await tick('Alto da Colina');
    await tap(/salvar/i);
  }
  await usable();
  await tap(/continuar/i);
  await page
    .getByRole('button', { name: /editar/i })
    .last()
    .click();
  await type('Celular', '11987654321');
  await usable();
  await tap(/salvar/i);
  await tap(/continuar/i);
  await page.getByRole('textbox').fill('3');
  await usable();
  await tap(/continuar/i);
  const send = async () => {
    await tap(/enviar inscrição/i);
    await tap(/sim/i);
  };
  await tick(/aceito/);
  await servers.answer({ status: 503 });
  await send();
  await expect.element(see('Não foi possível finalizar')).toBeVisible();
  await tap(/entendi/i);
  await servers.repair();
  await servers.answer({ method: 'POST', path: `${base}$`, body: null, times: 1 });
  await send();
  await expect.element(see('Não foi possível finalizar')).toBeVisible();
  await tap(/entendi/i);
  // The inscription is made, but the answer never comes; nor do those to the questions that follow.
  await servers.answer({ method: 'POST', path: `${base}$`, lost: true, times: 1 });
  await servers.answer({ method: 'GET', path: `${base}/validar-acesso`, status: 503, times: 1 });
  await send();
  await expect.element(see('Não foi possível finalizar')).toBeVisible();
  await tap(/entendi/i);
  // Whoever looks through the steps again does not enrol the family twice.
  await tap('Voltar');
  await expect.element(page.getByRole('textbox')).toHaveValue('3');
  await tap(/continuar/i);
  await tick(/aceito/);
  await send();
  await expect.element(see(/Número da inscrição: 7004/)).toBeVisible();
  expect(await servers.requests('POST', base)).toHaveLength(3);

  await tap(/ver minha inscrição/i);
  await page
    .getByRole('button', { name: /^cancelar/i })
    .last()
    .click();
  await servers.answer({ method: 'DELETE', path: base, lost: true, times: 1 });
  await tap(/sim/i);
  await expect.element(see(/^Cancelamento feito em/)).toBeVisible();
  await usable();
  await tap(/editar inscrição/i);
  await expect.element(page.getByRole('checkbox', { name: /ANA CLARA/ })).not.toBeChecked();
});

test('who is called confirms the interest and books an evaluation together', async () => {
  const servers = await openAppAs({ credencial: 234561 });
  await page.getByRole('dialog').getByRole('checkbox').click();
  await tap(/continuar/i);
  go('odontologyNavigator');
  await tap(/^Inscrição/);
  await tap(/confirmar interesse/i);
  await tick(/Manhã/);
  await tick(/Tarde/);
  await tap(/confirmar interesse/i);
  await expect.element(see('Escolha o período.')).toBeVisible();
  await tick(/Noite/);
  await tap(/editar unidade/i);
  await tick('Ponte Velha');
  await tap(/salvar/i);
  await servers.answer({ method: 'POST', path: 'reconfirmacao', lost: true, times: 1 });
  await tap(/confirmar interesse/i);
  await expect.element(see('Confirmação feita corretamente')).toBeVisible();
  await expect.element(page.getByRole('button', { name: /^editar$/i })).toBeVisible();

  await tap('Voltar');
  await tap(/^Agendamento/);
  await tap(/^agendar/i);
  await tap(/continuar/i);
  await expect.element(see('Selecione, ao menos, uma pessoa.')).toBeVisible();
  await tick(/ANA MARIA/);
  await tick(/CONCEIÇÃO/);
  await tap(/continuar/i);
  await tap('18:30');
  await tap(/sim/i);
  await expect.element(see('Este horário acabou de ser ocupado. Escolha outro.')).toBeVisible();
  await tap(/entendi/i);
  await servers.answer({ method: 'POST', path: `${base}/grava-agendamento`, lost: true, times: 1 });
  await tap('14:30');
  await tap(/sim/i);
  await expect.poll(() => page.getByText(/^\d\d\/\d\d\/\d{4},14:30$/).elements()).toHaveLength(2);
  const [asked] = await servers.requests('POST', `${base}/vagas-disponiveis`);
  expect(asked?.body).toMatchObject([{ quantidadeVagas: 2 }]);

  await tap(/^alterar/i);
  await tap('08:00');
  await tap(/sim/i);
  await expect.element(page.getByText(/,08:00$/)).toBeVisible();
  await servers.answer({ method: 'DELETE', status: 503, times: 1 });
  await tap(/^cancelar/i);
  await tap(/sim/i);
  await tap(/entendi/i);
  await tap(/^cancelar/i);
  await tap(/sim/i);
  await expect.element(page.getByText(/,08:00$/)).not.toBeInTheDocument();
  await usable();
});

test.each([
  {
    who: 'a dependent without an inscription',
    credencial: 123457,
    tap: /^Inscrição/,
    says: /O titular da credencial inscreve/,
  },
  { who: 'somebody who may not take part', credencial: 345678, tap: /^Inscrição/, says: /./ },
])('$who reads why nothing begins', async ({ credencial, tap: way, says }) => {
  await openAppAs({ credencial });
  go('odontologyNavigator');
  await tap(way);
  await expect.element(page.getByRole('dialog').getByText(says).first()).toBeVisible();
  await usable();
});
