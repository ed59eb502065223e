// Shows another player's choice, live or in a replay: the acting card leaves the hand, the selectable cards come
// forward, and selected ones are marked. The steps come from messages (watched_selection.h) or records
// (replay/replayed_choices.cpp). Only the move that follows changes the battle. Does nothing in battles without a
// table.
#pragma once
#include <functional>
#include <vector>

#include "battle/memory/arena.h"
#include "battle/memory/card_list.h"
#include "battle/model/vfx.h"

namespace battle {
class ShownBattle;

class SeenChoice {
public:
    using Card = BattleCardBase;
    explicit SeenChoice(ShownBattle& battle) : battle_(battle) {}
    bool IsOpen() const { return bool(acting_); }

    // ---- selectable cards
    // told: returns the text for the side log. It is called when the cards have come forward, and the text is removed
    // with the choice.
    void ShowTargets(Card& acting, bool isEvolve, const CardList&, std::function<Vfx()> told);
    void ShowForms(Card& acting, bool isEvolve, const CardList&);
    void ShowMaterials(Card& acting, const CardList&);

    // ---- selected cards; places are indexes in the selectable cards
    void TakeTarget(Card&);
    void MarkForms(const std::vector<int>& places);  // marks exactly these; the player may still change them
    void TakeForms(const std::vector<int>& places);
    void TickMaterial(int place, bool isTicked);

    // ---- end of the choice; both do nothing if no choice is open
    void Complete();  // the move follows, so the card stays where it is
    void GiveUp();    // the choice was cancelled, so the card returns

private:
    bool Begin(Card& acting, bool isEvolve, const CardList&);  // returns false if the choice can't be shown
    void SetCard() const;
    std::function<void()> TellThatPlayerChooses() const;
    void HideText();

    ShownBattle& battle_;
    Ptr<BattleCardBase> acting_;  // none: no choice is open
    CardList offered_;
    bool isEvolve_ = false;
};
}  // namespace battle
