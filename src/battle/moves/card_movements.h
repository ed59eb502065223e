// Cards between the zones of their side. The model changes at once; triggered skills go to the caller's queue.
#pragma once
#include "battle/model/battle_context.h"
#include "battle/moves/card_actions.h"

namespace battle {
enum class CARD_MANAGEMENT : std::uint8_t { NONE, DESTROY, BANISH, RETURN, FUSION_MATERIAL, GETON, GETOFF, SUMMON };
enum class CEMETERY_TYPE : std::uint8_t { NORMAL, FIELD_RETURN_HAND_OVER, DECK_DRAW_HAND_OVER };

// The way in for skills, attacks and managers: abilities of the card may turn one request into another.
Vfx CardManagement(BattleCardBase&, SkillProcessor&, CARD_MANAGEMENT, SkillBase* = nullptr, bool isRandom = false,
                   bool isOpen = false);
Vfx DestroyManagement(const CardList& handCards, SkillProcessor&, bool isRandom, SkillBase*);  // discards a batch

Vfx DestroyManagement(BattleCardBase&, SkillProcessor&, bool isRandom, SkillBase*);
Vfx DestroyCard(BattleCardBase&, SkillProcessor*, bool isRandom, SkillBase*);
Vfx BanishManagement(BattleCardBase&, SkillProcessor&, SkillBase*, bool isReturn, bool isRandom, bool isOpen);
Vfx ReturnCardManagement(BattleCardBase&, SkillProcessor&, SkillBase*);
Vfx DisCards(BattlePlayerBase&, const CardList& targets, const CardList& notListening, SkillProcessor&, SkillBase*);

Vfx HandCardAddList(BattleCardBase&, NetworkCardPlaceState from, SkillBase*, bool isOpen);
Vfx CardToCemetery(BattleCardBase&, SkillBase*, CEMETERY_TYPE = CEMETERY_TYPE::NORMAL, bool wasRandom = false);
Vfx CardToBanishZone(BattleCardBase&, SkillBase*, bool registerEvent, bool wasRandom, bool isOpen);
Vfx PickCard(BattleCardBase&, SkillBase*, SUMMON_TYPE, bool isGetoff, bool isReanimate);
void HandCardToField(BattleCardBase&, SkillBase*);
void DeckCardToField(BattleCardBase&, SkillBase*);
void DestroyedToField(BattleCardBase&, SkillBase*);
bool TokenToField(BattleCardBase&, SkillBase*, bool isGetoff, bool isReanimate);
Vfx ReplaceInPlay(BattleCardBase& original, BattleCardBase& now, SkillProcessor&, bool isMetamorphose);
Vfx ReplaceInHand(BattleCardBase& original, BattleCardBase& now, SkillProcessor&);

// ---- the cemetery as a number, and spells, which never enter play (cemetery.cpp)
bool CemeteryConsumption(BattlePlayerBase&, int num, BattleCardBase& necromanceCard, SkillProcessor&);
Vfx GainCemetery(BattlePlayerBase&, int gainCount);
Vfx DummyCardToCemetery(BattlePlayerBase&, BattleCardBase&, SkillBase*);
Vfx ClearDestroyedCardList(BattlePlayerBase&, SkillBase*);
Vfx RemoveSpellCardFromHand(BattleCardBase&);
Vfx AddSpellCardToCemetery(BattleCardBase&);
}  // namespace battle
