// Every picture the sample draws for itself: path and how to draw it. Paths under "app/" ship inside the application.
import { logo, titleScene } from './scenery.mjs';
import { SCALE, uiAtlas } from './ui.mjs';

export const PICTURES = {
  'app/Ui/Title/bg_title.png': () => titleScene().png(),
  'app/Ui/Title/logo.png': () => logo().png(),
};

/** Atlases give two files: the texture and the list of its sprites. */
export const ATLASES = {
  'app/Atlas/Common': () => {
    const { picture, sprites } = uiAtlas();
    return { png: picture.png(), index: { texture: 'Atlas/Common', scale: SCALE, sprites } };
  },
};
