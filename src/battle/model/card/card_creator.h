// Cards are made here and nowhere else. An unknown id gives no card and one line of the log.
#pragma once
#include "battle/model/battle_types.h"

namespace battle {
BattleCardBase* CreateCard(BattlePlayerBase&, int cardId, int cardIndex);  // its kind by the card master
BattleCardBase* CreateNextIndexCard(BattlePlayerBase&, int cardId);
// Shows a special skill of a quest: its text in place of the card's. It lies in no zone.
BattleCardBase* CreateSpecialSkillCard(BattlePlayerBase&, int cardId, const BossRushSpecialSkill&);
BattleCardBase& CreateClassCard(BattlePlayerBase&, int clan);  // the leader
BattleCardBase& CreateDummyInstance(Battle&);
int GetBaseCardIdFromCardId(const Battle&, int cardId);  // -1: no such card
// What a card would turn into when played in another form or chosen: made once per battle and kept.
BattleCardBase* GetTransformCard(BattleCardBase& originalCard, int tokenId);
// The same object becomes another card: choice evolutions and the like.
struct BecomeOptions {
    bool isFoil = false, keepsEvolvedValues = false;
};
bool UpdateBuildInfoAndSkillCollection(BattleCardBase&, int cardId, const BecomeOptions& = {});
// A hidden card turns out to be this one, of whatever kind. It stays the same object: zones, histories, buffs and
// chosen targets go on knowing it, and what has happened to it has happened to this card. False: there is no such card.
bool BecomeKnown(BattleCardBase& hidden, int cardId);
void ResetChoiceEvolutionCardBuildInfo(BattleCardBase&);
bool ReplaceParameterAndSkillOnDeck(BattleCardBase&, int cardId);  // a watcher has learnt which card it is
void InitSkillCollection(BattleCardBase&);                         // from its declarations, both forms
void SetupCardEvent(BattlePlayerBase&, BattleCardBase&);
}  // namespace battle
