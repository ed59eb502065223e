// The sample server:  node server/main.mjs [--port N] [--data DIR] [--content DIR] [--stay]
// It listens on loopback, says "listening PORT" and stops when its standard input ends, unless told to stay.
import { existsSync, mkdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { parseArgs } from 'node:util';
import { adminRoutes } from './admin.mjs';
import { deckPortal } from './api/deck_portal.mjs';
import { Gate } from './api/gate.mjs';
import { Players } from './api/players.mjs';
import { Cards, newcomer, requests } from './api/requests.mjs';
import { Content } from './content.mjs';
import { Faults, serve } from './http.mjs';

const build = fileURLToPath(new URL('../build/', import.meta.url));
const { values: options } = parseArgs({
  options: {
    port: { type: 'string', default: '0' },
    data: { type: 'string', default: join(build, 'server') },
    content: { type: 'string', default: join(build, 'content') },
    stay: { type: 'boolean', default: false },
  },
});
if (!existsSync(join(options.content, 'index.json'))) {
  console.error(`There is no packed content in ${options.content}. Run: node content/pack.mjs`);
  process.exit(1);
}
mkdirSync(options.data, { recursive: true });

const faults = new Faults();
const content = new Content(options.content);
let cards = new Cards(options.content);
const players = new Players(options.data, newcomer);
const settings = JSON.parse(readFileSync(join(options.content, 'package/server.json'), 'utf8'));
const gate = new Gate({ players, settings, requests: requests({ players, cards: () => cards }) });

const routes = [...content.routes(), ...gate.routes(), ...deckPortal(content)];
const server = serve(routes, faults);
routes.push(...adminRoutes({
  'POST faults': (fault) => faults.add(fault),
  'DELETE faults': () => { faults.list.length = 0; },
  'POST calm': () => { faults.list.length = gate.results.length = 0; },
  'GET log': () => server.log,
  'DELETE log': () => { server.log.length = 0; },
  'POST change': ({ name }) => content.change(name) ?? { error: `no file ${name}` },
  'POST reload': () => {
    content.load();
    cards = new Cards(options.content);
  },
  ...gate.adminRoutes(),
}));

server.listen(Number(options.port), '127.0.0.1', () => console.log(`listening ${server.address().port}`));
server.on('error', (error) => {
  console.error(`The server could not start: ${error.message}`);
  process.exit(1);
});
if (!options.stay) process.stdin.on('end', () => process.exit(0)).on('error', () => process.exit(0)).resume();
