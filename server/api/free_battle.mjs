// Free battles against players who search in the same format.
import {FORMATS} from '../base/formats.mjs';

export default ({battles}) => ({
  requests: Object.fromEntries(
    Object.entries(FORMATS).flatMap(([name, format]) => [
      [`${name}_free_battle/do_matching`, battles.matching({kind: 'free', format})],
      [`${name}_free_battle/finish`, battles.finish({kind: 'free'})],
    ]),
  ),
});
