// Draws scenes of stages beside the packer.
import { renameSync, writeFileSync } from 'node:fs';
import { parentPort, workerData } from 'node:worker_threads';
import { SCENERY } from './stages.mjs';

const write = (path, data) => {
  writeFileSync(`${path}.${process.pid}`, data);
  renameSync(`${path}.${process.pid}`, path);
};
for (const { id, paths } of workerData) {
  for (const [name, make] of Object.entries(SCENERY[id].pictures)) write(paths[name], make().png());
  for (const [name, make] of Object.entries(SCENERY[id].atlases)) {
    const { png, index } = make();
    write(paths[`${name}.png`], png);
    write(paths[name], JSON.stringify(index));
  }
}
parentPort.postMessage('done');
