// Serves manifests, bundles and sounds by their hash, from a folder that content/pack.mjs has created.
import {createHash} from 'node:crypto';
import {readFileSync} from 'node:fs';
import {join} from 'node:path';

import {CATEGORIES} from '../content/lib/naming.mjs';

const md5 = (data) => createHash('md5').update(data).digest('hex');
const megabytes = (bytes) => (bytes / 1048576).toFixed(6);
const missing = () => ({status: 404, body: 'not found'});

export class Content {
  constructor(folder) {
    this.folder = folder;
    this.load();
  }

  load() {
    const index = JSON.parse(readFileSync(join(this.folder, 'index.json'), 'utf8'));
    this.languages = index.languages;
    this.files = index.files;
    this.changed = new Map(); // hash: new bytes, see change()
    this.build();
  }

  /** All forms of a file: other languages, and the light set. */
  static forms(file) {
    return [file, file.small, ...Object.values(file.languages ?? {})].filter(Boolean);
  }

  build() {
    this.hashes = new Set(this.files.flatMap((file) => Content.forms(file).map(({hash}) => hash)));
    this.manifests = new Map(); // by language, created when first requested
  }

  manifest(language, name) {
    if (!this.manifests.has(language)) this.manifests.set(language, this.manifestsIn(language));
    return this.manifests.get(language).get(name);
  }

  manifestsIn(language) {
    const names = [
      ...CATEGORIES.map((c) => `${c}_assetmanifest`),
      'soundmanifest',
      ...this.languages.map((l) => `moviemanifest_${l.toLowerCase()}`),
      'fontmanifest',
    ];
    const row = ({name, category, small, ...full}) => {
      const light = small ?? full;
      return `${[name, full.hash, category, megabytes(full.size), light.hash, megabytes(light.size)].join()}\n`;
    };
    const manifests = new Map(
      names.map((name) => [
        name,
        this.files
          .filter((file) => file.manifest === name || file.manifest === name.split('_')[0])
          .map((file) => row({...file, ...file.languages?.[language]}))
          .join(''),
      ]),
    );
    manifests.set(
      'manifest_assetmanifest',
      names
        .map((name) => {
          const text = manifests.get(name);
          return `${name},${md5(text)},${name.split('_')[0]},${megabytes(text.length)}\n`;
        })
        .join(''),
    );
    return manifests;
  }

  /** Changes the bytes of a file but not its meaning, as an update would. */
  change(name) {
    const file = this.files.find((f) => f.name === name);
    if (!file) return undefined;
    for (const variant of Content.forms(file)) {
      const data = Buffer.concat([this.read(variant.hash), Buffer.from('+')]); // bytes after the last blob are ignored
      Object.assign(variant, {hash: md5(data), size: data.length});
      this.changed.set(variant.hash, data);
    }
    this.build();
    return {name, hash: file.hash};
  }

  read(hash) {
    return this.changed.get(hash) ?? readFileSync(join(this.folder, 'files', hash));
  }

  file(hash) {
    return this.hashes.has(hash) ? {body: this.read(hash)} : missing();
  }

  routes() {
    const text = (body) => (body === undefined ? missing() : {type: 'text/csv; charset=utf-8', body});
    const spoken = (language, answer) => (this.languages.includes(language) ? answer() : missing());
    return [
      [
        'GET',
        /^dl\/Manifest\/[^/]+\/(\w+)\/\w+\/(\w+)$/,
        ({match: [, language, name]}) => spoken(language, () => text(this.manifest(language, name))),
      ],
      [
        'GET',
        /^dl\/Resource\/(\w+)\/\w+\/([0-9a-f]{32})$/,
        ({match: [, language, hash]}) => spoken(language, () => this.file(hash)),
      ],
      [
        'GET',
        /^dl\/Sound\/(\w+)\/([0-9a-f]{32})$/,
        ({match: [, language, hash]}) => spoken(language, () => this.file(hash)),
      ],
    ];
  }
}
