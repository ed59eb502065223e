// Moves cards between the zones of their side. The battle changes at once. Triggered skills go into the caller's queue.
#pragma once
#include "battle/model/battle_context.h"
#include "battle/moves/card_actions.h"

namespace battle {
struct CardAndTribe;
enum class CARD_MANAGEMENT : std::uint8_t { NONE, DESTROY, BANISH, RETURN, FUSION_MATERIAL, GETON, GETOFF, SUMMON };
enum class CEMETERY_TYPE : std::uint8_t { NORMAL, FIELD_RETURN_HAND_OVER, DECK_DRAW_HAND_OVER };

// Why and how a card moves.
struct MoveOptions {
    SkillBase* skill = nullptr;  // null: a rule, not a skill
    bool isRandom = false;       // chosen at random, so a preview marks it
    bool isOpen = false;         // the opponent sees which card it is
    bool isReturn = false;       // banished instead of returned to the hand
};

// Entry point for skills and attacks. Abilities can change the request, for example "destroy" into "banish".
// CardManagement(card, queue, CARD_MANAGEMENT::DESTROY, {.skill = this, .isRandom = UsedRandom});
Vfx CardManagement(BattleCardBase&, SkillProcessor&, CARD_MANAGEMENT, const MoveOptions& = {});
Vfx DiscardManagement(const CardList& handCards, SkillProcessor&, const MoveOptions& = {});  // cards of one side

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
bool TokenToField(BattleCardBase&, const SummonOptions& = {});  // false: the board is full
void NoteTribes(Vec<CardAndTribe>& moments, BattleCardBase&);   // its current tribes, because they may change
struct ReplaceOptions {
    bool isMetamorphose = false;  // otherwise the new card counts as summoned
};
Vfx ReplaceInPlay(BattleCardBase& original, BattleCardBase& now, SkillProcessor&, const ReplaceOptions& = {});
Vfx ReplaceInHand(BattleCardBase& original, BattleCardBase& now, SkillProcessor&);

// ---- cemetery and spells (model/side/cemetery.cpp)
bool CemeteryConsumption(BattlePlayerBase&, int num, BattleCardBase& necromanceCard, SkillProcessor&);
Vfx GainCemetery(BattlePlayerBase&, int gainCount);
Vfx DummyCardToCemetery(BattlePlayerBase&, BattleCardBase&, SkillBase*);
Vfx ClearDestroyedCardList(BattlePlayerBase&, SkillBase*);
Vfx RemoveSpellCardFromHand(BattleCardBase&);
Vfx AddSpellCardToCemetery(BattleCardBase&);
}  // namespace battle
