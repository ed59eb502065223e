// A worker of drawn.mjs, which draws one thing after another. A picture is one file. If a function returns several
// parts, each has a name, and the picture is the part "png", even if its file is a JPEG because nothing is transparent.
import {renameSync, writeFileSync} from 'node:fs';
import {join} from 'node:path';
import {pathToFileURL} from 'node:url';
import {parentPort, workerData} from 'node:worker_threads';

import {Picture} from './draw.mjs';
import {cutOut, jpeg} from './jpeg.mjs';

const LARGE = 2e5; // pixels. Large cut-outs need half the space of a PNG, and nobody sees the difference
const isLargeCutOut = (picture) => picture.width * picture.height > LARGE && !picture.isOpaque();
const fileOf = (picture) => (picture.isOpaque() ? jpeg(picture) : picture.png());

parentPort.on('message', async ({file, make, name, args, path}) => {
  const module = await import(pathToFileURL(join(workerData, file)));
  const made = await (name === undefined ? module[make] : module[make][name])(...args);
  const {png, ...others} = made instanceof Picture ? {png: isLargeCutOut(made) ? cutOut(made) : made} : made;
  // the picture is written last, as the mark that all parts are there
  for (const [part, data] of Object.entries({...others, png})) {
    const bytes = data instanceof Picture ? fileOf(data) : Buffer.isBuffer(data) ? data : JSON.stringify(data);
    writeFileSync(`${path}.${part}.${process.pid}`, bytes);
    renameSync(`${path}.${part}.${process.pid}`, `${path}.${part}`);
  }
  parentPort.postMessage('done');
});
