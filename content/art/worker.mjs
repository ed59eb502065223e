// Draws card pictures beside the packer, which is busy with other things.
import { renameSync, writeFileSync } from 'node:fs';
import { parentPort, workerData } from 'node:worker_threads';
import { WIDTH, cardArt } from './cards.mjs';

for (const { path, card, look } of workerData) {
  const picture = cardArt(card, look);
  const header = picture.part(0, 180, WIDTH, 96);
  for (const [name, data] of [[`${path}.header`, header.png()], [`${path}.small`, picture.half().png()], [path, picture.png()]]) {
    writeFileSync(`${name}.${process.pid}`, data);
    renameSync(`${name}.${process.pid}`, name);
  }
}
parentPort.postMessage('done');
