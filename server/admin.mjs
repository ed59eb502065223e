// What tests and players ask of the server itself. Answers only on this machine.
const json = (value) => ({ type: 'application/json', body: JSON.stringify(value) });

export function adminRoutes({ faults, content, log }) {
  const local = (handler) => (request) => {
    if (!/^(::ffff:)?127\.|^::1$/.test(request.remote ?? '') || request.headers.origin) return { status: 403, body: 'only from this machine' };
    return json(handler(request.body.length ? JSON.parse(request.body) : {}) ?? {});
  };
  return [
    ['POST', /^admin\/faults$/, local((fault) => faults.add(fault))],
    ['DELETE', /^admin\/faults$/, local(() => { faults.list.length = 0; })],
    ['GET', /^admin\/log$/, local(() => log)],
    ['DELETE', /^admin\/log$/, local(() => { log.length = 0; })],
    ['POST', /^admin\/change$/, local(({ name }) => content.change(name) ?? { error: `no file ${name}` })],
    ['POST', /^admin\/reload$/, local(() => content.load())],
  ];
}
