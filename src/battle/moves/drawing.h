// Drawing cards and changing the deck.
#pragma once
#include "battle/memory/card_list.h"
#include "battle/model/vfx.h"

namespace battle {
struct SkillResultInfo;
struct Drawn {
    battle::Vfx Vfx;
    CardList Cards;
};
struct DrawOptions {
    bool isOpen = false, isMulligan = false, isToken = false, isSkillDraw = false, isReservation = false;
    bool isShortageDeck = false;  // the deck had too few cards
    SkillBase* skill = nullptr;
    SkillResultInfo* skillResultInfo = nullptr;
    int tokenDrawSkillId = -1;
};

Vfx TurnStartDraw(BattlePlayerBase&, SkillProcessor&);
Drawn RandomCardDraw(BattlePlayerBase&, int drawCount, SkillProcessor&);
Drawn LotteryRandomDrawCard(BattlePlayerBase&, int drawCount, SkillProcessor&);  // they stay in the deck
Drawn DrawCards(BattlePlayerBase&, const CardList& drawList, SkillProcessor&, const DrawOptions& = {});
Drawn DrawManagement(BattlePlayerBase&, const CardList& drawCards, SkillProcessor&, DrawOptions);  // for skills
Drawn DrawDeckToHand(BattlePlayerBase&, int drawCount, SkillProcessor&, int drawNo = -1);
bool CheckShortageDeck(BattlePlayerBase&, int drawNum, SkillProcessor&, bool* isActiveChangeShortageDeck = nullptr);
Vfx SendShortageDeck(BattlePlayerBase&);

struct DeckOptions {
    SkillBase* skill = nullptr;
    bool isChange = false;   // the cards replace the whole deck
    bool isOpen = false;     // the opponent sees which cards they are
    bool isReported = true;  // false while decks are set up
};
void AddToDeck(BattlePlayerBase&, BattleCardBase&, const DeckOptions& = {});
void AddDeckSkillCard(BattlePlayerBase&, BattleCardBase&);
void AddDeckTokenCards(BattlePlayerBase&, const CardList&, const DeckOptions&);
void DeckClear(BattlePlayerBase&, SkillBase*);
void CallOnChangeDeckAfterEvent(BattlePlayerBase&, int previousCount, SkillProcessor&, const CardList& summonCards);
void AddToDeckCardIndexChange(BattlePlayerBase&);  // for both sides, this one first

// Report the offered hand, and then the returned cards with the numbers of the cards that are kept.
void CallRecordingMulliganStart(BattlePlayerBase&, const CardList&);
void CallRecordingMulligan(BattlePlayerBase&, const CardList& abandonCards, const std::vector<int>& completeCards);
}  // namespace battle
