// A player's choice as others see it, live and in every kind of replay: his card leaves the hand, what he may choose
// comes forward, what he takes is marked. Whoever knows of his steps tells them one after the other: from messages
// (watched_selection.h) or from records (replay/replayed_choices.cpp). The battle only changes with the move that
// follows. Without a table nothing happens. Bodies: seen_choice.cpp.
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

    // ---- what he may choose. told: the text beside the table, once all has come forward; it goes with the choice.
    void ShowTargets(Card& acting, bool isEvolve, const CardList&, std::function<Vfx()> told);
    void ShowForms(Card& acting, bool isEvolve, const CardList&);
    void ShowMaterials(Card& acting, const CardList&);

    // ---- what he takes; places are those among what was shown
    void TakeTarget(Card&);
    void MarkForms(const std::vector<int>& places);  // these and no others: he may still change his mind
    void TakeForms(const std::vector<int>& places);
    void TickMaterial(int place, bool isTicked);

    // ---- the end. Neither does anything when nothing is open.
    void Complete();  // his move follows: the card goes on from where it is
    void GiveUp();    // it goes back

private:
    bool Begin(Card& acting, bool isEvolve, const CardList&);  // false: nobody sees it
    void SetCard() const;
    std::function<void()> TellThatHeChooses() const;
    void HideText();

    ShownBattle& battle_;
    Ptr<BattleCardBase> acting_;  // none: nothing is open
    CardList offered_;
    bool isEvolve_ = false;
};
}  // namespace battle
