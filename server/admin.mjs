// What tests and players ask of the server itself. Answers only on this machine.
const json = (value) => ({ type: 'application/json', body: JSON.stringify(value ?? {}) });

/** actions: 'METHOD name' to a function of the request's JSON body. */
export function adminRoutes(actions) {
  return Object.entries(actions).map(([name, action]) => {
    const [method, path] = name.split(' ');
    return [method, new RegExp(`^admin/${path}$`), ({ remote = '', headers, body }) => {
      if (!/^(::ffff:)?127\.|^::1$/.test(remote) || headers.origin) return { status: 403, body: 'only from this machine' };
      return json(action(body.length ? JSON.parse(body) : {}));
    }];
  });
}
