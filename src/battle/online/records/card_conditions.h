// The conditions that a skill has for its cards, in the form that records need.
#pragma once
#include <string>
#include <vector>

#include "battle/skill/run/skill_base.h"
#include "engine/data/json.h"

namespace battle {
struct CardConditions {
    CardConditions(SkillBase&, const SkillFilterCollectionBase&);

    engine::Json ForTarget(int fromPlace) const;  // for hidden cards that a skill found
    engine::Json ForValidate() const;             // for a card that the player chose

    struct Comparison {
        ContentKeyword word;
        std::vector<std::string> texts;  // for example "ge3" or "max"
    };
    std::vector<Comparison> comparisons;
    std::vector<int> CharaTypes, ExcludeList, IncludeList;
    std::string Clan, Tribe, TribeOperator;
    int SpecialLibrary = 0;
    bool HasBuffLife = false, IsOfLastTargets = false;

    // ---- conditions of the whole skill, not only of this part
    std::vector<int> BaseCardIdxList, HandIdxList;  // same card as one of these; newest of this hand
    std::string_view Duplication;                   // the property that must not occur twice
    std::string OverCost;                           // "gt3": more than another card's cost, whatever the text compares
    bool IsInHandCost = false;
};
}  // namespace battle
