// What the text of a skill asks of its cards, in the form in which records tell it.
#pragma once
#include <string>
#include <vector>

#include "battle/skill/run/skill_base.h"
#include "engine/data/json.h"

namespace battle {
struct CardConditions {
    CardConditions(SkillBase&, const SkillFilterCollectionBase&);

    engine::Json ForTarget(int fromPlace) const;  // of hidden cards that were found
    engine::Json ForValidate() const;             // of a card that the player has chosen

    struct Comparison {
        ContentKeyword word;
        std::vector<std::string> texts;  // "ge3"; "max"
    };
    std::vector<Comparison> comparisons;
    std::vector<int> CharaTypes, ExcludeList, IncludeList;
    std::string Clan, Tribe, TribeOperator;
    int SpecialLibrary = 0;
    bool HasBuffLife = false, IsOfLastTargets = false;

    // ---- what the whole skill asks of hidden cards, not this piece of it
    std::vector<int> BaseCardIdxList, HandIdxList;  // the same card as one of these; the newest of a hand
    std::string_view Duplication;                   // of what there may be no two
    std::string OverCost;                           // "gt3": more than another card, whatever its text compares
    bool IsInHandCost = false;
};
}  // namespace battle
