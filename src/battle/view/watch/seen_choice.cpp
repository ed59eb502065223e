#include "battle/view/watch/seen_choice.h"

#include <algorithm>

#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/choosing/selection_view.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/marks/touch_marks.h"
#include "battle/view/notices/side_log_control.h"
#include "battle/view/operate/operate_mgr.h"
#include "battle/view/sides/battle_player_view.h"

namespace battle {
static constexpr float seenFor = 0.5f;  // seconds for which the selected card is shown

bool SeenChoice::Begin(Card& acting, bool isEvolve, const CardList& offered) {
    if (offered.Empty() || !battle_.PlayerView().IsReady()) return false;
    if (acting_.Get() != &acting) GiveUp();
    acting_ = acting;
    isEvolve_ = isEvolve;
    offered_ = offered;
    auto& player = battle_.PlayerView();
    if (player.IsDetailOpen(acting)) player.HideDetailPanel();
    return true;
}
std::function<void()> SeenChoice::TellThatPlayerChooses() const {
    return [&view = battle_.PlayerView()] { view.ShowAlert("Battle_0501"); };
}
void SeenChoice::SetCard() const {
    if (!isEvolve_)
        battle_.VfxMgr->RegisterSequentialVfx(battle_.OperateMgr->InitSetCard(
            *acting_, true, {.isSelect = true, .isRecovery = true, .registerDirectlyToVfxManager = true}));
}

// ---- targets
void SeenChoice::ShowTargets(Card& acting, bool isEvolve, const CardList& targets, std::function<Vfx()> told) {
    if (!Begin(acting, isEvolve, targets)) return;
    SetCard();
    battle_.VfxMgr->RegisterSequentialVfx(battle_.PlayerView().Selection().StartShowSelect(
        targets, false, [this, prompt = TellThatPlayerChooses(), told = std::move(told)] {
            prompt();
            if (told) battle_.PlayNow(told());
        }));
}
void SeenChoice::TakeTarget(Card& target) {
    if (!acting_) return;
    HideText();
    battle_.VfxMgr->RegisterSequentialVfx(
        battle_.OperateMgr->BattleCardSelect(*acting_, target, true, {.registerEffectsDirectlyToVfxMgr = true}));
}
void SeenChoice::HideText() {
    if (auto const& log = battle_.Scene.SideLog(true))
        battle_.PlayNow(TouchMarks::StopSideLog(acting_.Get(), *log, false));
}

// ---- forms
void SeenChoice::ShowForms(Card& acting, bool isEvolve, const CardList& forms) {
    if (!Begin(acting, isEvolve, forms)) return;
    SetCard();
    battle_.VfxMgr->RegisterSequentialVfx(
        battle_.PlayerView().Selection().StartShowChoice(acting, forms, isEvolve, TellThatPlayerChooses()));
}
void SeenChoice::MarkForms(const std::vector<int>& places) {
    if (!acting_) return;
    battle_.VfxMgr->RegisterSequentialVfx(
        InstantVfx::Create([&view = battle_.PlayerView().Selection(), places, count = offered_.Count()] {
            for (int place = 0; place < count; ++place)
                view.ToggleChoice(place, std::ranges::find(places, place) != places.end());
        }));
}
void SeenChoice::TakeForms(const std::vector<int>& places) {
    CardList taken;
    for (int const place : places)
        if (place >= 0 && place < offered_.Count()) taken.Add(offered_[place]);
    if (!acting_ || taken.Empty()) return GiveUp();
    MarkForms(places);
    Sequence all = WaitVfx::Create(seenFor);
    all.Add(InstantVfx::Create([&battle = battle_, card = acting_, taken] {
        battle.PlayNow(
            battle.OperateMgr->BattleCardSelect(*card, taken, true, {.registerEffectsDirectlyToVfxMgr = true}));
        auto& view = battle.CardView(*card);  // shows the card in the queue again
        if (view.GameObject && view._hasCardEnteredPlayQueue) view.GameObject->SetActive(true);
    }));
    battle_.VfxMgr->RegisterSequentialVfx(std::move(all));
    acting_ = {};  // the card is played next, or needs targets
}

// ---- cards to fuse
void SeenChoice::ShowMaterials(Card& acting, const CardList& materials) {
    if (!Begin(acting, false, materials)) return;
    battle_.PlayNow(battle_.PlayerView().PlayQueueView().AddCardToViewVfx(battle_.CardView(acting), true, true));
    battle_.VfxMgr->RegisterSequentialVfx(
        battle_.PlayerView().Selection().StartShowSelect(materials, true, TellThatPlayerChooses()));
}
void SeenChoice::TickMaterial(int place, bool isTicked) {
    if (!acting_) return;
    Sequence all = InstantVfx::Create([&view = battle_.PlayerView().Selection(), place, isTicked] {
        view.SelectedFusionIngredientCard(place, isTicked);
    });
    all.Add(WaitVfx::Create(seenFor));  // otherwise the fusion might follow at once
    battle_.VfxMgr->RegisterSequentialVfx(std::move(all));
}

// ---- the end
void SeenChoice::Complete() {
    if (!acting_) return;
    battle_.PlayerView().Selection().StopShowSelect();
    acting_ = {};
}
void SeenChoice::GiveUp() {
    if (!acting_) return;
    HideText();
    auto const acting = std::exchange(acting_, {});
    if (isEvolve_)
        battle_.PlayerView().Selection().StopShowSelect();
    else
        battle_.OperateMgr->SelectCancel(*acting, true, false);
}
}  // namespace battle
