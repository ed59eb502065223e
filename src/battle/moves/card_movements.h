// Cards between the zones of their side. The model changes at once; triggered skills go to the caller's queue.
#pragma once
#include "battle/model/battle_context.h"
#include "battle/moves/card_actions.h"

namespace battle {
struct CardAndTribe;
enum class CARD_MANAGEMENT : std::uint8_t { NONE, DESTROY, BANISH, RETURN, FUSION_MATERIAL, GETON, GETOFF, SUMMON };
enum class CEMETERY_TYPE : std::uint8_t { NORMAL, FIELD_RETURN_HAND_OVER, DECK_DRAW_HAND_OVER };

// Who moves a card, and how.
struct MoveOptions {
    SkillBase* skill = nullptr;  // none: a rule
    bool isRandom = false;       // chance has picked it: a forecast marks it
    bool isOpen = false;         // the other side sees which card it is
    bool isReturn = false;       // banished instead of returning to the hand
};

// The way in for skills, attacks and managers: abilities of the card may turn one request into another.
//     CardManagement(card, queue, CARD_MANAGEMENT::DESTROY, {.skill = this, .isRandom = UsedRandom});
Vfx CardManagement(BattleCardBase&, SkillProcessor&, CARD_MANAGEMENT, const MoveOptions& = {});
Vfx DiscardManagement(const CardList& handCards, SkillProcessor&, const MoveOptions& = {});  // of one side

Vfx DestroyManagement(BattleCardBase&, SkillProcessor&, const MoveOptions& = {});
Vfx BanishManagement(BattleCardBase&, SkillProcessor&, const MoveOptions& = {});
Vfx ReturnCardManagement(BattleCardBase&, SkillProcessor&, SkillBase* = nullptr);

Vfx HandCardAddList(BattleCardBase&, NetworkCardPlaceState from, const MoveOptions& = {});
Vfx CardToCemetery(BattleCardBase&, const MoveOptions& = {}, CEMETERY_TYPE = CEMETERY_TYPE::NORMAL);
Vfx CardToBanishZone(BattleCardBase&, const MoveOptions& = {});
Vfx PickCard(BattleCardBase&, SUMMON_TYPE, const SummonOptions& = {});
void HandCardToField(BattleCardBase&, SkillBase* = nullptr);
void DeckCardToField(BattleCardBase&, SkillBase* = nullptr);
void DestroyedToField(BattleCardBase&, SkillBase* = nullptr);
bool TokenToField(BattleCardBase&, const SummonOptions& = {});  // false: no place is free
void NoteTribes(Vec<CardAndTribe>& moments, BattleCardBase&);   // those that it has now: later it may have others
struct ReplaceOptions {
    bool isMetamorphose = false;  // else it counts as summoned
};
Vfx ReplaceInPlay(BattleCardBase& original, BattleCardBase& now, SkillProcessor&, const ReplaceOptions& = {});
Vfx ReplaceInHand(BattleCardBase& original, BattleCardBase& now, SkillProcessor&);

// ---- the cemetery as a number, and spells, which never enter play (cemetery.cpp)
bool CemeteryConsumption(BattlePlayerBase&, int num, BattleCardBase& necromanceCard, SkillProcessor&);
Vfx GainCemetery(BattlePlayerBase&, int gainCount);
Vfx DummyCardToCemetery(BattlePlayerBase&, BattleCardBase&, SkillBase*);
Vfx ClearDestroyedCardList(BattlePlayerBase&, SkillBase*);
Vfx RemoveSpellCardFromHand(BattleCardBase&);
Vfx AddSpellCardToCemetery(BattleCardBase&);
}  // namespace battle
