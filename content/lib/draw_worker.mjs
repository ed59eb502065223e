// A worker of drawn.mjs, which draws one thing after another. A drawing is a picture, or an object with several named
// parts, one of which is the picture, "png". Each part becomes a file. The file "png" can also hold a JPEG or a cut-out
// from jpeg.mjs, which are smaller.
import {renameSync, writeFileSync} from 'node:fs';
import {join} from 'node:path';
import {pathToFileURL} from 'node:url';
import {parentPort, workerData} from 'node:worker_threads';

import {Picture} from './draw.mjs';
import {cutOut, jpeg} from './jpeg.mjs';

const LARGE = 2e5; // pixels. Large cut-outs need half the space of a PNG, and nobody sees the difference
const isLargeCutOut = (picture) => picture.width * picture.height > LARGE && !picture.isOpaque();
const partsOf = (drawing) => {
  if (!(drawing instanceof Picture)) return drawing;
  return {png: isLargeCutOut(drawing) ? cutOut(drawing) : drawing};
};
const bytesOf = (part) => {
  if (part instanceof Picture) return part.isOpaque() ? jpeg(part) : part.png();
  return Buffer.isBuffer(part) ? part : JSON.stringify(part);
};

parentPort.on('message', async ({file, make, name, args, path}) => {
  const module = await import(pathToFileURL(join(workerData, file)));
  const draw = name === undefined ? module[make] : module[make][name];
  const {png, ...others} = partsOf(await draw(...args));
  // the picture is written last, as the mark that all parts are there
  for (const [part, data] of Object.entries({...others, png})) {
    writeFileSync(`${path}.${part}.${process.pid}`, bytesOf(data));
    renameSync(`${path}.${part}.${process.pid}`, `${path}.${part}`);
  }
  parentPort.postMessage('done');
});
