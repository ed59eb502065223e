// Effects of skills: effect, movement, seconds, targets. Skills that aren't listed show nothing.
const SHOWN = {
  damage: ['btl_damage_1', 'LINEAR', 0.4, 'single'],
  heal: ['btl_heal_1', 'DIRECT', 0.3, 'single'],
  destroy: ['btl_destroy_1', 'DIRECT', 0.35, 'single'],
  banish: ['btl_destroy_1', 'DIRECT', 0.35, 'single'],
  powerup: ['btl_buff_1', 'DIRECT', 0.3, 'single'],
  power_down: ['btl_debuff_1', 'DIRECT', 0.3, 'single'],
  attach_skill: ['btl_buff_1', 'DIRECT', 0.3, 'single'],
  shield: ['btl_buff_1', 'DIRECT', 0.3, 'single'],
  summon_token: ['btl_summon_1', 'DIRECT', 0.2, 'single'],
};
const none = ['NONE', 'NONE', 0, 'none'];

// ---- columns of the card master (cards/columns.mjs)
/** plain, evolved: the skills of both forms. */
export function skillEffects(plain, evolved) {
  const columns = (skills) => {
    const shown = skills.map(({keyword}) => SHOWN[keyword.split('@')[0]] ?? none);
    if (shown.every((effect) => effect === none)) return {};
    const each = (value) => shown.map(value).join(',');
    return {
      path: each(([path]) => path),
      sound: each(([path]) => (path === 'NONE' ? path : `se_${path}`)),
      move: each(([, move]) => move),
      engine: each(([path]) => (path === 'NONE' ? path : 'SHURIKEN')),
      time: each(([, , time]) => time),
      target: each(([, , , target]) => target),
    };
  };
  const [first, second] = [columns(plain), columns(evolved)];
  return {
    SkillEffectPath: first.path,
    SkillSe: first.sound,
    SkillMoveType: first.move,
    SkillEffectEnginType: first.engine,
    SkillEffectTime: first.time,
    SkillEffectTargetType: second.target ? `${first.target ?? 'none'}//${second.target}` : first.target,
    EvoSkillEffectPath: second.path,
    EvoSkillSe: second.sound,
    EvoSkillMoveType: second.move,
    EvoSkillEffectEnginType: second.engine,
    EvoSkillEffectTime: second.time,
  };
}
/** A legendary follower comes into play. */
export const legendEntrance = (clan) => ({
  SummonEffectPath: `btl_legend_${clan}`,
  SummonSePath: 'se_btl_summon_1',
  SummonMoveType: 'DIRECT',
  SummonEffectType: 'SHURIKEN',
  SummonTime: '0.4',
});
/** It evolves, and is destroyed, if it has Last Words. */
export const legendEvolution = (clan) => ({
  EvolEffectPath: `btl_legend_${clan}_evo`,
  EvolSePath: 'se_btl_buff_1',
  EvoEffectType: 'SHURIKEN',
  EvolTime: '0.4',
  DestroyEffectPath: 'btl_legend_end',
});
/** A follower of a class attacks. */
export const attackEffect = (clan) => ({
  AtkEffectPath: `btl_attack_${clan}//btl_attack_${clan}_evo`,
  AtkSe: 'se_btl_common_attack_1',
  AtkMoveType: 'LINEAR_LOOK',
  AtkEffectEnginType: 'SHURIKEN',
  AtkEffectTime: '0.2',
});
