/*
 * Walks the phone app's bundle through whole tasks, from login to the last screen, while the phone
 * ends it, remakes it or loses its connection. Each test makes its own phone, with its own sandbox
 * and database, so nothing carries over between tests, while within one test what the app stored
 * outlives `start`, `remake` and `comeBack`. Taps and sightings wait until a match is on the front
 * screen, so their order is the order of the screens. The tests end by checking `problems`, which
 * gathers uncaught errors and misplaced text from all starts of that phone.
 */
import { expect, test, vi } from 'vitest';
import { androidPhone } from './android.ts';

type Phone = ReturnType<typeof androidPhone>;

/** From the home page to the payment of a ticket. */
async function chooseSeat(phone: Phone) {
  // The first steps need the home page in front. `touchSeat` returns only once the app's latest
  // script to the page names the seat as selected, so 'Selecionar' is not tapped too early.
  await phone.tap('Ingressos');
  await phone.tap(/^Passos de Chuva/);
  await phone.tap(/20h00/);
  await phone.tap('Ok, entendi');
  await phone.touchSeat('A-8');
  await phone.tap('Selecionar');
  await phone.tap(/^Selecione a categoria/);
  await phone.tap(/^Meia-entrada/);
  await phone.tap('Selecionar');
  await phone.tap(/^Li e estou ciente/);
  await phone.tap('Ir para o pagamento');
}

/**
 * Takes `type` off the phone, which works because it is a closure that needs no `this`. The four
 * labels must be on the front screen or in its dialog, and nothing is submitted here: the caller
 * taps the button.
 */
async function typeCard({ type }: Phone) {
  await type('Número do cartão', '4111 1111 1111 1111');
  await type('Validade', '03/30');
  await type('CVV', '123');
  await type('Nome do titular', 'MARIA SILVA');
}

test('the Android app opens, keeps the family for a start without a connection, and forgets it', async () => {
  const phone = androidPhone();
  await phone.logIn('123456');
  await phone.tap('Meus pedidos');
  await phone.sees('ANA CLARA SILVA');
  phone.back();
  await phone.tap('Credencial');
  await phone.sees('123459-6');

  // From here each new request throws, so the card number after this start can only come from what
  // the first start stored.
  phone.online = false;
  phone.start();
  await phone.tap('Credencial');
  await phone.sees('123459-6');
  phone.back();
  await phone.sees('Olá, MARIA');
  // The first back closes the credential page and the second, on the home page, leaves the app. A
  // count of 1 shows that the app handled the first one itself. The phone only counts leaving, so
  // the app can be used further below.
  phone.back();
  expect(phone.timesLeft).toBe(1);

  await phone.tap('Abrir menu');
  await phone.tap('Sair do app');
  await phone.tap('Sim');
  await phone.sees('Começar');
  // Row counts cannot be negative, so a sum of 0 means that all three tables are empty.
  expect(phone.rows('User') + phone.rows('Session') + phone.rows('Work')).toBe(0);
  expect(phone.problems).toEqual([]);
});

test('a keyboard that stays open from the screen before covers no button', async () => {
  const phone = androidPhone();
  phone.start();
  await phone.tap('Começar');
  await phone.tap('Credencial');
  // Sent once, before the password screen exists. That screen gets no event of its own and must
  // learn the height from what the app already knows.
  phone.openKeyboard(300);
  await phone.type('Digite o número da credencial, sem o dígito', '123456');
  await phone.tap('Continuar');
  await phone.sees('Digite a sua senha');
  // Its buttons keep 48 for those of the phone, which lie under the keyboard.
  await phone.leavesFree(300 - 48);
  expect(phone.problems).toEqual([]);
});

test('a meal keeps its place when the phone ends the app; it and tickets are had once when answers get lost', async () => {
  const phone = androidPhone();
  await phone.logIn('123456');
  await phone.tap('Agendamento');
  await phone.tap('Tabernil com Restaurante');
  await phone.tap('Continuar');
  await phone.tap(/ANA CLARA/);
  await phone.tap('Continuar');
  await phone.tap(/Jardim das Palmeiras/);
  await phone.sees('Sua posição');
  phone.remake();
  // `callNext` is passed, not called: `comeBack` runs it after the app has saved its work and
  // before the new start. The place is thus moved up while the app is gone.
  await phone.comeBack(phone.callNext);
  await phone.tap('12:30');
  await phone.sees('Confirmação');
  await phone.comeBack();
  await phone.sees(' min');
  await phone.answer({ method: 'POST', path: 'agendar', lost: true });
  await phone.tap('Sim');
  await phone.sees('Nº pedido 913');
  expect(phone.told).toEqual(['Agendamento feito corretamente']);
  // One request for a place, though the app was remade once and started anew twice since: the
  // place was kept, not taken again.
  expect(await phone.requests('POST', /fila/)).toHaveLength(1);

  phone.back();
  await phone.sees('Olá, MARIA');
  await chooseSeat(phone);
  await phone.tap('CARTÃO DE CRÉDITO');
  await phone.tap('Pagar');
  await typeCard(phone);
  await phone.answer({ method: 'POST', path: 'pagamento/pagar', lost: true });
  await phone.tap('Finalizar compra');
  await phone.tap('Ver meus ingressos');
  await phone.sees('Nº pedido 7100');
  // One booking and one payment make 2. A repeated POST after either lost answer would make it 3.
  expect(await phone.requests('POST', /agendar|pagar/)).toHaveLength(2);
  expect(phone.problems).toEqual([]);
});

test('whoever pays a Pix in the app of the bank finds the order again', async () => {
  const phone = androidPhone();
  await phone.logIn('123456');
  await chooseSeat(phone);
  await phone.tap('PIX');
  await phone.tap('Pagar');
  await phone.tap('Gerar código pix');
  await phone.sees('COPIAR CÓDIGO');
  // `comeBack` waits for the app to change its one row in `Work` after going to the background, so
  // it fails if this screen saves nothing.
  await phone.comeBack();
  await phone.tap('ACESSAR CÓDIGO PIX');
  await phone.sees('COPIAR CÓDIGO');
  expect(phone.problems).toEqual([]);
});

test('a payment goes on after the phone has ended the app, and is made once', async () => {
  const phone = androidPhone();
  const choose = async (fee: RegExp) => {
    await phone.tap('Pagamentos');
    await phone.tap('PRÓXIMOS VENCIMENTOS');
    await phone.tap(fee);
    await phone.tap('Pagar');
    await phone.tap('Escolher forma de pagamento');
  };
  await phone.logIn('123456');
  await choose(/HIDROGINÁSTICA/);
  await phone.tap('CARTÃO DE CRÉDITO');
  // The camera now puts its photo in the cache, sends the app to the background and never answers.
  phone.isShortOfMemory = true;
  await phone.tap('Escanear');
  // Without this wait the check for 0 files below could pass before a photo was ever written.
  await vi.waitFor(() => expect(phone.files.size).toBeGreaterThan(0));
  phone.start();
  // No photo of the card is left on the phone.
  await vi.waitFor(() => expect(phone.files.size).toBe(0), { timeout: 10_000 });

  await choose(/HIDROGINÁSTICA/);
  await phone.tap('CARTÃO DE CRÉDITO');
  await typeCard(phone);
  await phone.answer({ method: 'POST', path: 'pagar', delayMs: 500, lost: true, times: 1 });
  await phone.tap('Finalizar pagamento');
  // The delay of 500 ms leaves time to see the request arrive and cut the connection before its
  // answer. Being offline stops only new requests, so this one still reaches the sandbox.
  await vi.waitFor(async () => expect(await phone.requests('POST', /pagar/)).toHaveLength(1));
  phone.online = false;
  await phone.sees('Ainda não sabemos se o pagamento foi feito');
  phone.online = true;
  phone.start();
  // Another fee is chosen on purpose: the open question about the first payment has to be settled
  // before a second can begin.
  await choose(/MUSCULAÇÃO/);
  await phone.sees('Encontramos o pagamento anterior');
  await phone.tap(/^ok, entendi$/i);
  await phone.sees('PAGAMENTO APROVADO');
  // Still 1, so the approval shown belongs to the first payment and MUSCULAÇÃO is yet to be paid.
  expect(await phone.requests('POST', /pagar/)).toHaveLength(1);

  phone.back();
  await phone.tap('PRÓXIMOS VENCIMENTOS');
  await phone.tap(/MUSCULAÇÃO/);
  await phone.tap('Pagar');
  await phone.tap('Escolher forma de pagamento');
  await phone.tap('CARTÃO DE DÉBITO');
  await phone.tap(/^Adicionar/);
  await typeCard(phone);
  await phone.tap('Finalizar pagamento');
  await phone.sees('Autenticação do pagamento');
  // The phone opens only `https:` so far, so the bank's address is refused and the app has to say
  // so.
  await phone.leavePage('intent://pagar/7#Intent;package=br.banco;scheme=banco;end');
  await vi.waitFor(() => expect(phone.told).toEqual([expect.stringContaining('Não há neste celular')]));
  phone.opens.push('banco:');
  await phone.leavePage('banco://pagar/7');
  await phone.leavePage('intent://pagar/8#Intent;package=br.banco;scheme=banco;end');
  await vi.waitFor(() => expect(phone.opened).toEqual(['banco://pagar/7', 'banco://pagar/8']));
  await phone.comeBack();
  await phone.sees('Autenticação do pagamento');
  await phone.tap('Prosseguir');
  await phone.sees('AGUARDANDO A CONFIRMAÇÃO');
  expect(phone.scripts).toEqual(['localStorage.clear()']);
  expect(phone.problems).toEqual([]);
});

test('a renewal keeps what was typed, chosen and photographed when the phone ends the app', async () => {
  const phone = androidPhone();
  await phone.logIn('600005');
  await phone.tap('Ver credencial');
  await phone.tap('Renovar');
  await phone.tap('Renovar agora');
  await phone.tap('Sim, continuar');
  await phone.tap('Prosseguir');
  await phone.type('Sobrenome', 'CARDOSO PRADO');
  phone.remake();
  await phone.tap('+ ADICIONAR');
  await phone.tap('Documento');
  await phone.sees('laudo[1].pdf');
  // From here a chosen file is lost for good, while a photo stays in the picker's folder. Hence
  // the gallery ends in a message and the camera in an attachment.
  phone.isShortOfMemory = true;
  await phone.tap('+ ADICIONAR');
  await phone.tap('Galeria');
  await phone.comeBack();
  await vi.waitFor(() => expect(phone.told).toEqual(['O arquivo não chegou']), { timeout: 10_000 });
  await phone.tap('+ ADICIONAR');
  await phone.tap('Câmera');
  await phone.comeBack();
  await phone.sees('laudo[1].pdf');
  await phone.sees('foto-');
  await phone.answer({ method: 'POST', path: 'anexos$', lost: true, times: 1 });
  await phone.tap('CONTINUAR');
  await phone.sees('Vínculo empregatício');
  const saved = (await phone.requests('PUT', /pedidos/)).at(-1)!;
  const { sobrenome, anexos } = saved.body.pedido.titular;
  expect(sobrenome).toBe('CARDOSO PRADO');
  // The brackets are replaced because the phone's files refuse a path that contains them. The list
  // must have exactly two entries, so the lost gallery file left none.
  expect(anexos.at(-1).arquivos).toMatchObject([{ filename: 'laudo-1-.pdf' }, { filename: /^foto-/ }]);
  expect(phone.problems).toEqual([]);
});

test('a first credential keeps what was typed when the phone ends the app on its first page', async () => {
  const phone = androidPhone();
  await phone.logIn('600014');
  await phone.tap('Abrir menu');
  await phone.tap('Faça a sua credencial');
  await phone.tap('Trabalho com carteira assinada');
  await phone.type('Digite o CNPJ da empresa', '12.345.678/0001-95');
  await phone.tap('Verificar');
  await phone.tap('Prosseguir');
  await phone.tap('Continuar');
  await phone.type('Sobrenome', 'COSTA REIS');
  // Ends the app before any button has sent the surname, so the saved order below can only have it
  // from the stored work.
  await phone.comeBack();
  await phone.tap('CONTINUAR DEPOIS');
  await phone.tap('Sair');
  await phone.sees('Olá, LIA');
  expect((await phone.requests('PUT', /pedidos/)).at(-1)!.body.pedido.titular.sobrenome).toBe('COSTA REIS');
  expect(phone.problems).toEqual([]);
});

test('whoever waits for tickets keeps the place when the phone ends the app', async () => {
  const phone = androidPhone();
  await phone.logIn('123456');
  await phone.tap('Ingressos');
  await phone.tap('Circo');
  await phone.tap(/Circo Pequeno/);
  await phone.tap(/11h00/);
  await phone.sees('Sua posição');
  phone.remake();
  await phone.sees('Sua posição');
  // The queues are emptied while the app is gone, so its stored place no longer exists and it has
  // to enter again.
  await phone.comeBack(phone.forgetQueues);
  // The old place shows until the app has taken a new one.
  await vi.waitFor(async () => expect(await phone.requests('GET', /entrarFila/)).toHaveLength(2), 10_000);
  // Has to follow the wait above: `callNext` moves only places that are in a queue, and before the
  // second entry there is none.
  await phone.comeBack(phone.callNext);
  await phone.sees('Esta atividade não tem assentos marcados.');
  // Neither the remake nor the two ends of the app may give the place up.
  expect(await phone.requests('PUT', /sairFila/)).toEqual([]);
  expect(phone.problems).toEqual([]);
});

test('a face is photographed, cut and sent', async () => {
  const phone = androidPhone();
  await phone.logIn('600008');
  await phone.tap('Ver credencial');
  await phone.tap(/Completar/);
  await phone.tap('Continuar');
  await phone.tap('CONTINUAR');
  await phone.tap('Definir a foto');
  await phone.tap('TIRAR FOTO');
  await phone.sees('Atenção para a foto');
  await phone.tap('CONTINUAR');
  await phone.tap('Salvar');
  await phone.answer({ method: 'POST', path: 'anexos/foto$', lost: true, times: 1 });
  await phone.tap('CONTINUAR');
  await phone.sees('Ainda não há dependentes incluídos.');
  const saved = (await phone.requests('PUT', /pedidos/)).at(-1)!;
  // One photo gives two attachments, the cut one first and then the original.
  expect(saved.body.pedido.titular.anexos).toMatchObject([
    { grupo: 'ANEXO_RENOVACAO_FOTO_CROPADA', arquivos: [{ filename: /^foto-cropada/ }] },
    { grupo: 'ANEXO_RENOVACAO_FOTO_ORIGINAL', arquivos: [{ filename: /^foto-original/ }] },
  ]);
  expect(phone.problems).toEqual([]);
});

test('an enrolment keeps its place, its answers and its photos when the phone ends the app', async () => {
  const phone = androidPhone();
  await phone.logIn('123457');
  await phone.tap('Cursos e oficinas');
  await phone.tap(/Natação/);
  await phone.tap('FAZER INSCRIÇÃO');
  await phone.sees('Sua posição');
  await phone.comeBack(phone.callNext);
  await phone.type('Complemento', 'Fundos');
  await phone.comeBack();
  await phone.sees(' min');
  await phone.tap('Continuar');
  // Each question has its own 'Não', so the second argument limits the search to the group whose
  // label matches.
  for (const question of [/leves/, /remédio/, /touca/]) await phone.tap('Não', question);
  await phone.tap('Boiar');
  phone.isShortOfMemory = true;
  await phone.tap('+ ADICIONAR');
  await phone.tap('Câmera');
  await phone.comeBack();
  await phone.sees('foto-');
  await phone.tap('Continuar');
  await phone.tap(/^Li e aceito/);
  const answers = (await phone.requests('POST', /pre-requisitos/)).map(({ body }) => body.conteudoResposta);
  // `toEqual` allows no further answers, so the last request must hold just these three.
  expect(JSON.parse(answers.at(-1))).toEqual({
    nado: 'Boiar',
    touca: 'Não',
    atestado: expect.stringMatching(/^foto-/),
  });
  expect(await phone.requests('POST', /participar/)).toHaveLength(1);

  // The place vanishes after the enrolment was sent, so the new start has to notice that and lead
  // back to the list.
  await phone.comeBack(phone.forgetQueues);
  await phone.sees('O tempo para concluir a inscrição acabou.');
  await phone.tap('Ok, entendi');
  await phone.sees('atividades disponíveis');
  expect(phone.problems).toEqual([]);
});
