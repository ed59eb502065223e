// Makes rows of a card master for tests. All columns have useful values, and tests set a few of them.
#pragma once
#include <array>
#include <map>
#include <string>

struct CardRow {
    // clang-format off
    enum Column {
        // The explicit numbers skip columns that have no name here; their cells stay empty but are
        // still written. Count follows CardHashId = 76, so a row has 77 cells.
        card_id, foil_card_id, card_set_id, CardNameId, is_foil, path, char_type, clan, tribe, TribeNameId, cost, atk, life,
        evo_atk, evo_life, chant_count, rarity, skill, skill_timing, skill_condition, skill_target, skill_option,
        skill_preprocess, skill_effect_condition, skill_icon, SkillDescriptionId, EvoSkillDescriptionId, atk_move_type = 34,
        atk_time = 36, skill_effect_path = 37, skill_move_type = 39, skill_effect_target_type = 42, get_red_ether = 48,
        use_red_ether, base_card_id = 63, normal_card_id, resource_card_id, tilling_normal_x, offset_normal_y = 69,
        IsOverrideSkillDescription = 75, CardHashId, Count
    };
    // clang-format on
    std::array<std::string, Count> cells;

    explicit CardRow(int id, std::map<int, std::string> values = {}) {
        for (int i : {cost, atk, life, evo_atk, evo_life, chant_count, rarity, get_red_ether, use_red_ether, clan})
            cells[i] = "1";
        for (int i : {int(card_id), int(base_card_id), int(normal_card_id)}) cells[i] = std::to_string(id);
        cells[foil_card_id] = std::to_string(id + 1);
        cells[card_set_id] = "10001";
        cells[is_foil] = "0";
        cells[char_type] = "NORMAL";
        cells[atk_time] = "0.5";
        cells[CardHashId] = "h" + std::to_string(id);
        // Applied last, so that a test's values replace the defaults above. The keys index the
        // array unchecked and must be below Count.
        for (auto& [column, value] : values) cells[column] = value;
    }
    std::string Line() const {
        std::string line;
        // The first cell leaves at least its quotes in line, even when it is empty, so each later
        // cell gets its comma. Cells go in unescaped and must not contain quotes.
        for (auto& cell : cells) line += (line.empty() ? "" : ",") + ("\"" + cell + "\"");
        return line + "\n";
    }
};
