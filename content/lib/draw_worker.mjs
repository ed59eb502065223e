// Draws one thing after another beside the packer. A picture is one file; what answers several parts names them, and
// one of them is "png".
import {renameSync, writeFileSync} from 'node:fs';
import {join} from 'node:path';
import {pathToFileURL} from 'node:url';
import {parentPort, workerData} from 'node:worker_threads';

import {Picture} from './draw.mjs';

parentPort.on('message', async ({file, make, name, args, path}) => {
  const module = await import(pathToFileURL(join(workerData, file)));
  const made = (name === undefined ? module[make] : module[make][name])(...args);
  const {png, ...others} = made instanceof Picture ? {png: made} : made;
  for (const [part, data] of Object.entries({...others, png})) {  // the picture comes last: with it, all is there
    const bytes = data instanceof Picture ? data.png() : Buffer.isBuffer(data) ? data : JSON.stringify(data);
    writeFileSync(`${path}.${part}.${process.pid}`, bytes);
    renameSync(`${path}.${part}.${process.pid}`, `${path}.${part}`);
  }
  parentPort.postMessage('done');
});
