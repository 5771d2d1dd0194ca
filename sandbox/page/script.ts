/** Runs in the page itself. */
export const script = `
const call = (method, path, body) => fetch(path, { method, body: JSON.stringify(body) })
async function refresh() {
  const page = new DOMParser().parseFromString(await (await fetch('')).text(), 'text/html')
  for (const part of page.querySelectorAll('[data-live]')) document.getElementById(part.id).replaceWith(part)
}
setInterval(() => document.hidden || refresh().catch(() => {}), 3000)
document.addEventListener('click', async ({ target }) => {
  const { rules, pay, switch: field } = target.dataset
  if (target.id === 'reset') { await call('POST', 'reset'); return location.reload() }
  if (rules) {
    await call('DELETE', 'rules')
    for (const rule of JSON.parse(rules)) await call('POST', 'rules', rule)
  }
  if (pay) await call('POST', 'pay', { id: pay })
  if (field) await call('PATCH', 'data', { [field]: target.ariaPressed !== 'true' })
  if (rules || pay || field) refresh()
})
`;
