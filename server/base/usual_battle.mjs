/** "special_battle_setting" for a battle against the AI without special rules. */
export const USUAL_BATTLE = {
  player_first_turn: 0, // random
  player_attach_skill: '',
  enemy_attach_skill: '',
  player_start_pp: 0,
  enemy_start_pp: 0,
  player_start_life: 20,
  enemy_start_life: 20,
  id_override_in_battle_log: '',
};
