// The mulligan phase, and touches during the mulligan.
#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/combat/motion_effects.h"
#include "battle/view/detail/detail_mgr.h"
#include "battle/view/manager/phases.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/marks/touch_marks.h"
#include "battle/view/mulligan/mulligan_mgr.h"
#include "battle/view/online/network_mulligan_mgr.h"
#include "battle/view/opening/opening_vfx.h"
#include "battle/view/operate/battle_ui_container.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/touch/touch_control.h"
#include "battle/view/watch/watch_mulligan_mgr.h"
#include "engine/render/camera.h"
#include "engine/tween/tween.h"
#include "game/game_mgr.h"
#include "game/input_mgr.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_manager.h"

namespace battle {
static const quivel::InputMgr& Finger() { return quivel::GameMgr::GetIns()->GetInputMgr(); }

// ---- touches
Vfx MulliganOperateControl::Update() {
    if (_state == STATE::CARD_SELECTED) return CardSelected();
    _state = STATE::WAIT;
    if (Finger().IsDown()) CheckSelectCard();
    return {};
}
void MulliganOperateControl::CheckSelectCard() {
    if (battle_.DetailMgr->IsTouched(Finger().GetPos())) return;
    auto* card = battle_.TouchControl->TouchCard(Finger().GetPos());
    if (!card || !mgr_.FirstDrawCards().Has(*card)) {
        if (!quivel::UiHost::Get().Dialogs().isOpenDialog()) battle_.PlayerView().HideDetailPanel();
        return;
    }
    if (card->IsOnMove || card->IsOnDraw || !battle_.GuideOfMulligan().IsCardDraggable(*card)) return;
    _touchingCard = *card;
    _state = STATE::CARD_SELECTED;
}
Vfx MulliganOperateControl::CardSelected() {
    auto const& finger = Finger();
    if (finger.IsUp() || finger.IsNone() || quivel::UiHost::Get().Dialogs().isOpenDialog()) return PutDownCard();
    auto& card = *_touchingCard;
    auto& view = battle_.CardView(card);
    auto* info = mgr_.GetMulliganInfo();
    bool const isMine = !battle_.GetBattle().IsWatchBattle;  // spectators can only read cards
    if (!finger.IsPress() || !info || !view.GameObject || !isMine) return {};
    if (!card.IsOnMove) {
        if (!finger.IsOverDragDistanceMulligan()) return {};
        info->SetExchangeMarkPlayer(card.Self().HandCardList.IndexOf(card), false);
        battle_.PlayerView().HideDetailPanel();
        engine::tween::Stop(*view.GameObject);
        view.GameObject->SetParent(battle_.Scene.BtlContainer.Get(), true);
        view.SetSortingOrder(200);
        battle_.PlayNow(TouchMarks::StartCardMove(view, false));
        card.IsOnMove = true;
        return {};
    }
    if (auto* camera = battle_.Scene.BattleCamera.Get()) {
        constexpr float above = 30;  // in front of the other cards
        float const depth = camera->WorldToScreenPoint(info->gameObject().Position()).z - above;
        CardMove(view, camera->ScreenToWorldPoint({finger.GetPos(), depth}));
    }
    bool const isInside = MulliganInfoControl::IsTouchingAbandonZone(finger.GetPos().y, engine::ScreenSize().y, false);
    if (std::exchange(_isCardTouchingAbandonZone, isInside) != isInside)
        battle_.GuideOfMulligan().OnCrossAbandonZone(isInside);
    return {};
}
Vfx MulliganOperateControl::PutDownCard() {
    _state = STATE::EXIT;
    _isCardTouchingAbandonZone = false;
    auto& card = *std::exchange(_touchingCard, {});
    if (!card.IsOnMove) {  // a tap opens the details
        battle_.PlayerView().ShowDetailPanel(card, ShowRequest::MULLIGAN);
        return {};
    }
    battle_.PlayerView().CardMoveEffectSwitch(false);
    auto const at = Finger().IsNone() ? Finger().GetEndPos() : Finger().GetPos();
    bool const isAbandon =
        MulliganInfoControl::IsTouchingAbandonZone(at.y, engine::ScreenSize().y, mgr_.AbandonList().Has(card));
    if (isAbandon)
        mgr_.RegisterAbandonCard(card);
    else
        mgr_.TakeOutAbandonCard(card);
    Sequence all = mgr_.MoveCardToStaticPosition(card, isAbandon);
    if (isAbandon) all.Add(battle_.GuideOfMulligan().OnMulliganDragSuccess());
    return all;
}
Vfx MulliganOperateControl::ReturnOnMoveCardWhenMulliganPhaseEnd() {
    if (_state != STATE::CARD_SELECTED) return {};
    _state = STATE::EXIT;
    auto& card = *std::exchange(_touchingCard, {});
    if (!card.IsOnMove) return {};
    battle_.PlayerView().CardMoveEffectSwitch(false);
    mgr_.TakeOutAbandonCard(card);
    return mgr_.MoveCardToStaticPosition(card, false);
}

// ---- the phase
namespace {
class MulliganPhase : public IPhase, public std::enable_shared_from_this<MulliganPhase> {
public:
    MulliganPhase(ShownBattle& battle, std::unique_ptr<MulliganMgr> mgr, std::string_view name)
        : _battleMgr(battle),
          mgr_(std::move(mgr)),
          _mulliganMgr(*mgr_),
          _operateCtrl(battle, _mulliganMgr),
          name_(name) {}
    std::string_view Name() const override { return name_; }

    Vfx Setup() override {
        _mulliganMgr.OnSubmit.Add([this] { _enableTouch = false; });
        _submit = _battleMgr.OnSubmitMulligan.Follow([this] { return SubmitMulligan(); });
        _mulliganMgr.GetMulliganInfo()->OnTimeUp.Add([this] {
            _battleMgr.PlayerView().HideDetailPanel();  // nothing can be touched any more
            return _operateCtrl.ReturnOnMoveCardWhenMulliganPhaseEnd();
        });
        Sequence all = InstantVfx::Create([self = weak_from_this()] {
            if (auto const phase = self.lock()) phase->Open();
        });
        all.Add(_mulliganMgr.MulliganStartDraw());
        return all;
    }
    VfxWith<PhaseRef> Update(float) override { return {_enableTouch ? _operateCtrl.Update() : Vfx(), nullptr}; }
    Vfx Teardown() override {
        _submit = {};
        bool const isBroken = _enableTouch;  // the battle has ended during the mulligan
        _enableTouch = false;
        auto const close = InstantVfx::Create([self = shared_from_this()] { self->_mulliganMgr.Close(); });
        if (!_mulliganMgr.GetMulliganInfo()) return close;
        if (isBroken) {
            Sequence all = _operateCtrl.ReturnOnMoveCardWhenMulliganPhaseEnd();
            all.Add(close);
            return all;
        }
        auto const info = engine::Ref(*_mulliganMgr.GetMulliganInfo());
        Sequence all = MulliganEndVfx(_battleMgr, *info);
        all.Add(InstantVfx::Create([info] {
            if (info) info->HideTopPanels();
        }));
        all.Add(PlayerAndEnemyReadyVfx(_battleMgr));
        all.Add(close);
        return all;
    }

private:
    void Open() {
        if (auto* info = _mulliganMgr.GetMulliganInfo()) info->Show();
        if (_battleMgr.BattleUIContainer) _battleMgr.BattleUIContainer->AddAndroidBackKeyEvent();
    }
    Vfx SubmitMulligan() {  // ignored while the player holds a card, and after the first call
        if (!_enableTouch || _operateCtrl.State() == MulliganOperateControl::STATE::CARD_SELECTED) return {};
        auto const self = shared_from_this();  // keeps the phase alive when the next one starts
        return _mulliganMgr.Submit();
    }
    ShownBattle& _battleMgr;
    std::unique_ptr<MulliganMgr> mgr_;
    MulliganMgr& _mulliganMgr;
    MulliganOperateControl _operateCtrl;
    std::string_view name_;
    engine::Event<Vfx()>::Token _submit;
    bool _enableTouch = true;
};
}  // namespace
PhaseRef MakeMulliganPhase(ShownBattle& battle) {
    return std::make_shared<MulliganPhase>(battle, std::make_unique<MulliganMgr>(battle), "SingleMulliganPhase");
}
PhaseRef MakeNetworkMulliganPhase(ShownBattle& battle) {
    return std::make_shared<MulliganPhase>(battle, std::make_unique<NetworkMulliganMgr>(battle),
                                           "NetworkMulliganPhase");
}
PhaseRef MakeWatchMulliganPhase(ShownBattle& battle) {
    return std::make_shared<MulliganPhase>(battle, std::make_unique<WatchMulliganMgr>(battle), "WatchMulliganPhase");
}
}  // namespace battle
