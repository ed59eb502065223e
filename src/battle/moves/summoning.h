// Summons several cards at once, and joins cards.
#pragma once
#include "battle/moves/card_actions.h"

namespace battle {
struct SummonedCardsList {
    CardList summonedCards, overflowCards;
};  // overflowCards: tokens that don't fit on the board
struct SummonInfo {
    SummonedCardsList SummonedCards;
    SUMMON_TYPE SummonType = SUMMON_TYPE::TOKEN;
    bool IsReanimate = false, IsDeckSelfSummon = false, IsGetOff = false;
};

VfxWithLoading SummonCardManagement(BattlePlayerBase&, const SummonInfo&, SkillProcessor&, SkillBase*);
Vfx FusionManagement(BattleCardBase& fusionCard, const CardList& ingredientCards, SkillProcessor&);
Vfx UseFusionIngredientManagement(BattleCardBase& ingredient, BattleCardBase& fusionCard, SkillProcessor&,
                                  bool isRandom = false);
Vfx GetOnCardManagement(BattleCardBase& getOnCard, BattleCardBase& vehicleCard, SkillProcessor&, SkillBase*);
VfxWithLoading GetOffCardManagement(BattlePlayerBase&, const SummonInfo&, BattleCardBase& vehicleCard, SkillProcessor&,
                                    SkillBase*);
Vfx UniteCard(BattleCardBase&, SkillProcessor&, SkillBase*);
}  // namespace battle
