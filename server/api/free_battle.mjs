// Free battles against players who search in the same format.
const FORMATS = {rotation: 1, unlimited: 2, pre_rotation: 3, crossover: 4, my_rotation: 5};

export default ({battles}) => ({
  requests: Object.fromEntries(
    Object.entries(FORMATS).flatMap(([name, format]) => [
      [`${name}_free_battle/do_matching`, battles.matching({kind: 'free', format})],
      [`${name}_free_battle/finish`, battles.finish({kind: 'free'})],
    ]),
  ),
});
