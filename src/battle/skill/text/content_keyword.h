// All words of the card text language: names and values in conditions, targets, options and preprocesses.
#pragma once
#include <cstdint>
#include <string_view>

namespace battle {
// clang-format off
#define BATTLE_CONTENT_KEYWORDS(X) \
    X(count) X(limit_upper_count) X(tribe) X(summon_moment_tribe) X(play_moment_tribe) X(clan) X(both_clan) \
    X(evolution) X(ability) X(selectable) X(unique_base_card_id_card) X(base_cost) X(cost) X(last_cost) \
    X(last_used_pp_count) X(base_offense) X(offense) X(base_life) X(max_life) X(life) X(life_is_larger) \
    X(attack_is_larger) X(is_inplay) X(is_reanimate) X(is_turn) X(id) X(base_card_id) X(skill_id) X(attack_count) \
    X(add_attack_count) X(max_attack_count) X(destroy) X(strict_destroy) X(attacked) X(previous_turn_attacked) \
    X(has_skill) X(character) X(target) X(card_type) X(chant_count) X(status_cost) X(status_offense) X(status_life) \
    X(berserk) X(avarice) X(wrath) X(awake) X(evolvable_turn) X(resonance) X(pp_count) X(trigger) X(play_count) \
    X(turn_play_other_count) X(game_condition_fulfilled_turn_playcount) X(cemetery_count) X(rally_count) \
    X(deck_banish_count) X(attacker) X(be_attacked) X(other_than_be_attacked) X(in_hand) X(necromance) \
    X(burial_rite) X(turn) X(first_player_turn) X(second_player_turn) X(shortage_deck_win) X(last_necromance_count) \
    X(game_necromance_count) X(game_used_pp_count) X(game_skill_return_card_count) X(turn_skill_return_card_count) \
    X(turn_enhance_card_count) X(game_skill_discard_count) X(turn_skill_discard_count) X(game_buff_count) \
    X(game_skill_metamorphose_count) X(none) X(owner) X(custom_select) X(random_count) X(random_count_until) \
    X(id_no_duplication_random_count) X(no_duplication_random_count_in_order) X(cost_no_duplication_random_count) \
    X(select_count) X(choice_count) X(exclution) X(in_order_from_oldest) X(random_index) X(use_pp) \
    X(skill_random_count) X(destroy_tribe) X(turn_start_skill) X(turn_start_stop) X(turn_start_skill_after_stop) \
    X(turn_end_skill_after_stop) X(turn_end_stop) X(turn_end_remove) X(remove_from_inplay_stop) \
    X(evolution_end_stop) X(remove_after_action) X(evolution_end_remove) X(unit_attack_stop) X(dont_select_start) \
    X(inplay_period_of_time) X(turn_end_period_of_stop_time) X(turn_start_skill_after_period_of_stop_time) \
    X(turn_end_stop_and_remove) X(damage_after_stop) X(damage_give_stop) X(reflection_after_stop) X(per_turn) \
    X(per_game) X(once_per_action) X(_ref_prev) X(any_condition) X(any_tribe) X(add_damage) X(set_damage) \
    X(add_healing) X(set_healing) X(gain_ep) X(set_ep) X(cut_amount) X(cut_clipping) X(cut_clipping_range_min) \
    X(cut_clipping_range_max) X(cant_attack) X(cant_summon) X(life_lower_limit) X(add_count) X(multiply_count) \
    X(gain_count) X(set_chant) X(gain_chant) X(add_chant) X(gain_troupe_flare_count) X(add_rally_count) \
    X(gain_aero_lance_count) X(gain_super_aero_lance_count) X(set) X(add) X(change) X(damage) X(fixed_damage) \
    X(random_damage) X(turn_damage_value) X(turn_damage_count) X(turn_damage_count_text) \
    X(turn_caused_damage_from_unit) X(turn_heal_value) X(turn_heal_count) X(turn_heal_count_text) \
    X(turn_amount_value) X(turn_add_pp_count) X(turn_buff_count) X(turn_accelerate_count) \
    X(turn_accelerate_count_text) X(type) X(add_eptotal) X(add_ep) X(multiply_offense) X(multiply_life) \
    X(add_offense) X(add_life) X(per_target_damage) X(random) X(random_set_range) X(gain_offense) X(gain_life) \
    X(gain_max_life) X(set_offense) X(set_life) X(set_max_life) X(add_max_life) X(fixeduse) X(add_pptotal) \
    X(set_pptotal) X(add_pp) X(gain_pp) X(set_pp) X(decrease_turn_pp) X(random_range) \
    X(loop_range_before_this_skill) X(add_charge) X(diff_charge) X(repeat_count) X(summon_token) X(summon_voice) \
    X(voice_wait_time) X(summon_side) X(player_side) X(token_draw) X(before_transform_token_draw) \
    X(after_transform_token_draw) X(metamorphose) X(behavior_option) X(target_option) X(copy) X(transform) \
    X(card_id) X(healing) X(skill) X(v) X(is_evolve) X(charge_count) X(odd_charge_count) X(even_charge_count) \
    X(is_odd_spell_charge) X(is_even_spell_charge) X(troupe_flare_count) X(aero_lance_count) \
    X(super_aero_lance_count) X(white_ritual_stack) X(stack_white_ritual) X(unique_base_cost_count) \
    X(unique_tribe_count) X(buff_count) X(buff_life_count) X(fusion_count) X(attaching_ability) X(last_life) \
    X(game_changed_max_life_count) X(game_super_aero_lance_count) X(fixed_generic_value) \
    X(fixed_generic_value_initial) X(random_generic_value) X(skill_activated_count) \
    X(this_turn_skill_activated_count) X(skill_id_activated_count) X(max) X(min) X(half_round_up) X(half_round_down) \
    X(sum) X(max_pp) X(pp) X(max_ep) X(ep) X(usable_ep) X(now) X(past) X(me) X(op) X(both) X(main_place) X(inplay) \
    X(deck) X(hand) X(cemetery) X(inplay_self) X(inplay_other_self) X(newer_inplay_other_self) X(hand_self) \
    X(deck_self) X(hand_other_self) X(inplay_self_and_class) X(inplay_and_hand) X(return_card) X(last_target) \
    X(discard) X(destroyed_card) X(destroyed_by) X(returned_by) X(destroyed_by_ability) X(destroyed_by_card_id) \
    X(destroyed_by_card_id_and_ability) X(destroyed_card_list) X(lastword_card_list) \
    X(destroyed_this_turn_card_list) X(discard_this_turn_card_list) X(discarded_card) X(healing_card) \
    X(received_damage_card) X(give_damage_card) X(evolution_card) X(fusion_ingrediented_card) \
    X(fusion_ingrediented_card_list) X(through_fusion_ingrediented_card) X(game_fusion_ingrediented_cards) \
    X(geton_card) X(getoff_card) X(evolved_card_list) X(game_accelerated_cards) X(game_accelerated_cards_other_self) \
    X(game_crystallized_cards) X(played_card) X(summoned_card) X(enhance_card) X(accelerated_card) \
    X(crystallized_card) X(didnt_receive_damage_card) X(fight_target) X(selected_cards) X(chosen_cards) \
    X(turn_play_cards) X(turn_draw_cards) X(turn_summon_cards) X(turn_play_cards_other_self) \
    X(game_play_cards_other_self) X(game_play_cards) X(game_play_count) X(burial_rite_card) X(burial_rite_card_list) \
    X(burial_rite_this_turn_card_list) X(last_burial_rite_card_list) X(reanimated_this_turn_card_list) \
    X(banished_card) X(inplay_banished_card) X(hand_banished_card) X(inplay_banished_this_turn_card_list) \
    X(hand_banished_this_turn_card_list) X(inplay_banished_card_list) X(return_this_turn_card_list) \
    X(reanimated_card) X(inplay_last_target) X(destroyed_last_target) X(banished_last_target) X(deck_summoned_card) \
    X(past_summon_cards) X(game_summon_cards) X(game_summon_cards_other) X(left_cards) X(game_left_cards) \
    X(inplay_buffing_cards) X(inplay_debuffing_cards) X(game_deck_draw_cards) X(game_draw_cards) \
    X(game_add_update_deck_cards) X(before_transform_card) X(game_discarded_cards) X(last) X(turn_evolve_count) \
    X(turn_when_healing_count) X(turn_when_healing_count_text) X(self) X(skill_drew_card) X(token_draw_card) \
    X(turn_token_draw_skill_id) X(deck_draw_card) X(drew_over_hand_limit) X(self_skill_drew_card) \
    X(self_skill_return_card) X(skill_update_deck_card) X(unit) X(_class) X(field) X(chant_field) X(not_chant_field) \
    X(spell) X(unit_and_class) X(unit_and_allfield) X(unit_and_chant_field) X(unit_and_not_chant_field) \
    X(spell_and_field) X(all) X(attack) X(_true) X(_false) X(spell_charge) X(sneak) X(guard) X(killer) X(rush) \
    X(quick) X(drain) X(white_ritual) X(white_ritual_all) X(destroy_white_ritual) X(when_attack) X(when_destroy) \
    X(when_fight) X(troupe_flare) X(super_aero_lance) X(when_play) X(when_play_no_select) \
    X(when_play_no_select_and_burial_rite) X(when_play_except_burial_rite) X(enhance) X(when_accelerate) \
    X(when_crystallize) X(reanimate) X(when_evolve) X(self_ability) X(both_ability) X(damaged_card) \
    X(not_damaged_card) X(skill_summoned_card) X(over_cost_from_last_target) X(other) X(duplication) X(self_class) \
    X(opp_class) X(repeat_type) X(invoke_type) X(is_allow_destroy_target) X(duplicate_ban_id) X(duplicate_ban) \
    X(load_turn_skill_id) X(save_turn_skill_id) X(damage_count) X(select_index) X(select_cardlist) \
    X(limit_upper_count_from_oldest) X(limit_upper_count_from_newest) X(condition) X(ignore_voice) X(random_voice) \
    X(use_ep) X(open_card) X(save_target) X(load_target) X(save_target_card_id) X(load_target_card_id) \
    X(save_burial_rite_target) X(load_burial_rite_target) X(turn_destroyed_cards) X(or_) X(is_open) \
    X(is_random_distinct) X(reset_random_distinct_by) X(is_remain) X(include_self) X(is_individual) \
    X(is_activate_summon_card) X(show_battle_log) X(show_exclution_battle_log) X(only_random_index) \
    X(shortage_deck_lose) X(game_used_ep_count) X(skill_summoned_card_list) X(skill_drew_card_list) \
    X(distinct_base_card_and_random_index) X(activated_random_array) X(each) X(each_value) X(preprocess_condition) \
    X(skill_stop_and_remove_by_when_summon_other) X(option) X(effect) X(is_before_choice_transform) \
    X(inplay_metamorphosed_cards) X(remain_action_count_skill_id) X(remain_action_count_from_self) \
    X(game_resonance_start_count) X(turn_resonance_start_count) X(last_inplay_white_ritual_stack) \
    X(game_used_white_ritual_stack) X(skill_healing_value) X(dont_activate) \
    X(wrapping_and_adding_skill_activated_count) X(skill_activate_count_by_simultaneous_destroyed_card_list) \
    X(skill_activate_count_by_simultaneous_buffing_cards) X(not_unique_base_card_id_card) \
    X(each_same_base_card_id_count_until) X(induction) X(mission_info) X(quest_stage_id) X(turn_start_life) \
    X(is_chaos) X(divergence_id) X(is_watch) X(is_fusion_info_or_is_not_sidelog) X(is_buff_detail) \
    X(is_sidelog_by_when_destroy_and_buff_detail) X(is_owner) X(rarity) X(game_quick_attack_cards) X(chara_id)
// clang-format on

// An underscore before or after a name avoids a C++ keyword or macro.
enum class ContentKeyword : std::uint16_t {
// Turns each word of the list into one enumerator. No number is written out, so the position in
// the list is the number: count is 0, limit_upper_count is 1 and tribe is 2. A zero-initialised
// ContentKeyword is therefore count and not none; code that means "no word" has to say none.
#define X(word) word,
    // The same list also makes the table of spellings, so a word added there gets its number and
    // its text together. Count_ follows the list and moves up by itself when a word is added; it
    // is a size and not a word. With 470 words, one byte would be too small for the numbers.
    BATTLE_CONTENT_KEYWORDS(X)
#undef X
        Count_
};
// A word inserted before chara_id would shift it to 470 and stop the build here, while one added
// after it leaves 469 as it is. The check sees only this one number: two words that change places
// further up would pass it, so the existing order has to be kept by hand. The same goes for a
// removed word whose place is filled by a new one. The number in this check stays the same when
// words are added at the end.
static_assert(int(ContentKeyword::chara_id) == 469, "state checksums contain these numbers: add new words at the end");

// For a few words the text differs from the enumerator: _class is written "class", or_ is written
// "or" and _ref_prev is written "<-". The view refers to static text and needn't be copied. Count_
// isn't accepted: it has no spelling, and asking for it throws.
std::string_view ToStringCustom(ContentKeyword);           // as written in card texts
// The reverse of ToStringCustom: a word's spelling gives back the same keyword. The text has to be
// the bare word, without spaces, operators or braces, because it is compared as a whole. "none" is
// a word too, so a result of none alone doesn't prove that the text was wrong.
ContentKeyword Str2ContentKeyword(std::string_view word);  // none if unknown
}  // namespace battle
