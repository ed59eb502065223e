export { LAYOUTS } from './layouts.mjs';
export { PICTURES } from './pictures.mjs';
