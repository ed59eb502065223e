// Plain forms of the opening, the exchange of first cards and the result. Theirs take the places of these.
#include "battle/flow/battle_flow.h"
#include "battle/moves/drawing.h"
#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/manager/enemy_ai.h"
#include "battle/view/manager/phases.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/operate/battle_ui_container.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/table/battle_control.h"
#include "battle/view/table/field.h"
#include "battle/view/table/s_battle_load.h"
#include "battle/view/touch/touch_control.h"
#include "engine/tween/tween.h"
#include "engine/ui/widget.h"
#include "framework/util/system_text.h"
#include "game/game_mgr.h"
#include "game/input_mgr.h"
#include "game/ui/ui_manager.h"

namespace battle {
static std::string ShownText(std::string_view key) { return std::string(quivel::SystemText::Current().Get(key)); }

// ---- the opening: the leaders stand there, and the camera comes flying over the stage
Vfx OpeningPhase::Setup() {
    constexpr float flight = 3.8f;
    Sequence all;
    for (bool isPlayer : {true, false}) all.Add(_battleMgr.CardView(_battleMgr.SideView(isPlayer).Side().Class()).LoadResource());
    all.Add(InstantVfx::Create([&battle = _battleMgr] {
        for (bool isPlayer : {true, false})
            battle.CardView(battle.SideView(isPlayer).Side().Class()).SetForm(BattleCardView::Form::InPlay);
        if (auto* panels = battle.Scene.BtlUIContainer ? battle.Scene.BtlUIContainer->GetComponent<engine::Panel>() : nullptr)
            panels->alpha = 0;
        if (!battle._backGround) return;
        if (battle.IsRecovering()) battle._backGround->PlayBgm();
        else battle._backGround->StartFieldOpening();
    }));
    all.Add(WaitVfx::Create(flight));
    all.Add(InstantVfx::Create([&battle = _battleMgr] {
        if (battle.Scene.BtlUIContainer) engine::tween::AlphaTo(*battle.Scene.BtlUIContainer, {.to = 1, .time = 0.4f});
        for (bool isPlayer : {true, false}) battle.SideView(isPlayer).StatusPanelControl().ShowStatus();
    }));
    return all;
}

// ---- the exchange: cards that are tapped are marked, and go when the button is pressed
namespace {
class PlainMulligan : public IPhase, public std::enable_shared_from_this<PlainMulligan> {
public:
    explicit PlainMulligan(ShownBattle& battle) : battle_(battle) {}
    std::string_view Name() const override { return "SingleMulliganPhase"; }
    Vfx Setup() override {
        Sequence all = DealFirstHands(battle_.GetBattle(), &hands_);
        for (bool isPlayer : {true, false}) {
            auto& side = battle_.GetBattle().GetBattlePlayer(isPlayer);
            all.Add(battle_.VfxCreator(side).CreateCardDraw(side, side.HandCardList, false));
        }
        all.Add(InstantVfx::Create([self = shared_from_this()] { self->Offer(); }));
        return all;
    }
    VfxWith<PhaseRef> Update(float) override {
        auto const& input = quivel::GameMgr::GetIns()->GetInputMgr();
        if (!isOpen_ || !input.IsUp()) return {};
        auto* card = battle_.TouchControl->TouchCard(input.GetPos());
        if (!card || !card->IsPlayer() || !card->IsInHand()) return {};
        if (!marked_.Remove(*card)) marked_.Add(*card);
        battle_.CardView(*card).ShowInHandFrameEffect(marked_.Has(*card));
        return {};
    }
    Vfx Teardown() override {
        if (battle_.BattleUIContainer) battle_.BattleUIContainer->OnSubmit = {};
        return {};
    }

private:
    void Offer() {
        isOpen_ = true;
        auto& hand = battle_.PlayerView().HandView();
        battle_.VfxMgr->RegisterImmediateVfx(hand.HandFocus());
        battle_.BattleUIContainer->OnSubmit = [self = weak_from_this()] {
            if (auto phase = self.lock()) phase->Submit();
        };
        battle_.BattleUIContainer->AddAndroidBackKeyEvent();
        battle_.PlayerView().TurnEndButtonUI().ShowSubmit(ShownText("Common_0003"));
    }
    void Submit() {
        if (!std::exchange(isOpen_, false)) return;
        auto& battle = battle_.GetBattle();
        battle_.MulliganSubmit();
        Sequence all = Exchange(*battle.BattlePlayer, marked_);
        all.Add(Exchange(*battle.BattleEnemy, battle_.EnemyAI->Mulligan()));
        all.Add(battle_.PlayerView().HandView().HandUnfocus());
        battle_.PlayerView().HideTurnEndButton();
        all.Add(battle_.StartBattle());
        battle_.VfxMgr->RegisterSequentialVfx(std::move(all));
    }
    Vfx Exchange(BattlePlayerBase& side, const CardList& cards) {
        CallRecordingMulliganStart(side, side.HandCardList);
        CardList const taken = ExchangeFirstHand(side, hands_.Of(side.IsPlayer), cards);
        std::vector<int> kept;
        for (auto& card : side.HandCardList) kept.push_back(card.Index);
        CallRecordingMulligan(side, cards, kept);
        if (cards.Empty()) return {};
        Sequence all = InstantVfx::Create([&battle = battle_, cards] {
            for (auto& card : cards) {
                auto& view = battle.CardView(card);
                battle.SideView(card.IsPlayer()).HandView().RemoveCardFromView(view);
                view.SetForm(BattleCardView::Form::Hidden);
            }
        });
        all.Add(battle_.VfxCreator(side).CreateCardDraw(side, taken, false));
        return all;
    }

    ShownBattle& battle_;
    FirstHands hands_;
    CardList marked_;
    bool isOpen_ = false;
};
}  // namespace
PhaseRef MakePlainMulligan(ShownBattle& battle) { return std::make_shared<PlainMulligan>(battle); }

// ---- the result: who has won, and the way home
void ResultPhase::StartUI() {
    auto* ui = quivel::UIManager::GetInstance();
    auto const goHome = [loader = _battleMgr.Loader] {
        if (loader && loader->BattleControl) loader->BattleControl->BattleEnd(quivel::ViewScene::MyPage);
    };
    auto* dialog = ui ? ui->OpenDialog({.title = ShownText("Common_0021"),
                                        .text = ShownText(_winnerIsPlayer ? "Battle_Result_Win" : "Battle_Result_Lose"),
                                        .layout = quivel::DialogButtonLayout::OkBtn,
                                        .onClose = goHome})
                      : nullptr;
    if (!dialog) goHome();
}
}  // namespace battle
