// Decides what a new touch starts.
#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/detail/detail_mgr.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/notices/panel_mgr.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/table/field.h"
#include "battle/view/touch/card_touch_processor.h"
#include "battle/view/touch/touch_control.h"
#include "game/game_mgr.h"
#include "game/input_mgr.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_manager.h"

namespace battle {
static void PlayHandSound(quivel::SeType type) { ShownBattle::Sound().PlaySe(type); }

Vfx TouchControl::Wait() {
    auto const& input = quivel::GameMgr::GetIns()->GetInputMgr();
    auto& player = _battleMgr.PlayerView();
    if (_battleMgr.GetBattle().IsBattleEnd() || !player.IsReady()) return {};
    bool const isHandZoomed =
        player.HandControl().IsHandStateFocus() ||
        _battleMgr.SideView(false).HandControl().IsHandStateFocus();  // admin spectators can raise both hands
    if (!input.IsPress()) _isTapPlayerClass = false;
    if (player.IsEvolutionStart && player.IsMenuOpen) {
        player.IsEvolutionStart = false;
        player.TurnEndButtonUI().ShowBtn(player.CanPlayerEndTurnImmediately());
    }
    // The step that began on the player's leader ends after a moment. If the finger is still there, the emotes open.
    bool const isHeldOnLeader = std::exchange(_isTapPlayerClass, false);
    if (isHeldOnLeader && !isHandZoomed && IsFeasibleEmote())
        if (auto emotion = CreateEmotionTouchProcessor()) return RegisterTouchProcessor(std::move(emotion));

    auto* ui = quivel::UIManager::GetInstance();
    if (!input.IsDown() || !player.IsTouchable() || player.IsMenuOpen || (ui && (ui->isOpenDialog() || ui->isFading())))
        return {};
    return BeginTouch(isHandZoomed);
}
Vfx TouchControl::BeginTouch(bool isHandZoomed) {
    _battleMgr.PlayerView().ReleaseLockOnTarget();
    auto const at = quivel::GameMgr::GetIns()->GetInputMgr().GetPos();
    auto const hits = engine::HitsAt(at);
    std::string const tag = hits.empty() ? "" : hits[0].object->tag;
    for (bool isPlayer : {true, false})
        if (tag == (isPlayer ? "CardHolder" : "ECardHolder"))
            if (auto deck = CreateDeckTouchProcessor(_battleMgr.SideView(isPlayer)))
                return RegisterTouchProcessor(std::move(deck));

    auto* const card = TouchCard(at);
    bool const wasHandRaised = card && _battleMgr.SideView(card->IsPlayer()).HandControl().IsHandStateFocus();
    bool const isZoomed = TryZoomHand(card) || isHandZoomed;
    if (tag == "DetailPanel") return {};
    if (auto begun = card ? BeginOnCard(*card, wasHandRaised) : BeginBesideCards(tag, isZoomed))
        return std::move(*begun);
    if (_battleMgr._backGround) _battleMgr._backGround->Touch(at);
    return {};
}
std::optional<Vfx> TouchControl::BeginOnCard(Card& card, bool wasHandRaised) {
    bool const isBeingDrawn = card.IsOnDraw && !_battleMgr.VfxMgr->IsEnd();
    if (!isBeingDrawn) _hitCard = card;
    if (card.IsClass()) return BeginOnLeader(card, wasHandRaised);
    if (isBeingDrawn) return std::nullopt;
    if (card.IsInplay()) return TouchInPlay(card);
    if (card.IsInHand()) {
        if (!card.IsPlayer() && !_battleMgr.IsAdminWatch()) return std::nullopt;
        Vfx held = RegisterTouchProcessor(CreateHandCardProcessor(card));
        if (wasHandRaised) StartOpenHandDetail(card);  // the first touch only raises the hand
        return held;
    }
    bool const isOfferedForm = !card.IsInDeck();
    if (!isOfferedForm || !_battleMgr.GetBattle().IsWatchBattle) return std::nullopt;
    StartOpenHandDetail(card);
    return Vfx();
}
std::optional<Vfx> TouchControl::BeginOnLeader(Card& leader, bool wasHandRaised) {
    if (wasHandRaised) {  // this touch only lowers the hand
        Unzoom();
        return std::nullopt;
    }
    auto buffs = CreateClassBuffTouchProcessor(leader);
    if (!buffs) return std::nullopt;
    _isTapPlayerClass = leader.IsPlayer();
    return RegisterTouchProcessor(std::move(buffs));
}
std::optional<Vfx> TouchControl::BeginBesideCards(std::string_view tag, bool isHandZoomed) {
    if (_battleMgr.DetailMgr->IsShow() && tag != "ClassBtn") {
        HideDetailPanel();
        Exit();
        return Vfx();
    }
    if (isHandZoomed && tag != "BattleUI" && tag != "ClassBtn") Unzoom();
    if (tag != "EpPanel" || !IsFeasibleEvol()) return std::nullopt;
    auto const& side = _battleMgr.PlayerView().Side();
    if (!side.IsSelfTurn || !(side.IsEvolve() || side.IsExceptionEvolve()))
        _battleMgr.PanelMgr->ShowWhyNotEvolve();
    else if (_battleMgr.LocalPlayer.IsPlayerActive())
        return RegisterEvolutionTouchProcessor(false);
    return std::nullopt;
}
// Without this, a drag that comes too early would just do nothing.
void TouchControl::ExplainIgnoredDrag() {
    auto const& input = quivel::GameMgr::GetIns()->GetInputMgr();
    auto* const card = _firstBelow.Get();
    bool const isOwn = card && card->IsPlayer() && !card->IsClass();
    if (isDragExplained_ && input.IsUp()) _battleMgr.PanelMgr->HideWhenRead();  // the opponent's moves are behind it
    if (isDragExplained_ || _touchProcessor || !isOwn || !input.IsPress() || !input.IsOverDragDistanceInPlay() ||
        _battleMgr.GetBattle().IsBattleEnd())
        return;
    isDragExplained_ = true;
    if (!card->IsSelfTurn())
        _battleMgr.PanelMgr->ShowAlert(BattleAlertType::OpponentsTurn);
    else if (_isEarlyTouch)
        _battleMgr.PanelMgr->ShowAlert(BattleAlertType::NotYet);
}
Vfx TouchControl::TouchInPlay(Card& card) {
    _detailPanelTouchProcessor = std::make_shared<DetailPanelTouchProcessor>(_battleMgr, card);
    return RegisterTouchProcessor(_detailPanelTouchProcessor);
}

// ---- touching a card in the hand raises the hand, touching the stage lowers it
bool TouchControl::TryZoomHand(Card* card) {
    if (!card || !card->IsInHand() || (!card->IsPlayer() && !_battleMgr.GetBattle().IsAdminWatch())) return false;
    auto& side = _battleMgr.SideView(card->IsPlayer());
    if (side.IsSelecting && side.SelectCardList.Has(*card)) return false;
    if (side.HandControl().IsHandStateFocus()) return true;
    _battleMgr.PlayNow(side.HandView().HandFocus());
    _battleMgr.PlayNow(_battleMgr.SideView(!card->IsPlayer()).HandUnfocus());
    PlayHandSound(quivel::SeType::SYS_HAND_MOVE_CENTER);
    return true;
}
void TouchControl::Unzoom() {
    for (bool isPlayer : {true, false}) _battleMgr.PlayNow(_battleMgr.SideView(isPlayer).HandUnfocus());
    PlayHandSound(quivel::SeType::SYS_HAND_MOVE_RIGHT);
}

// ---- a short press opens the details, unless the card is being dragged by then
void TouchControl::StartOpenHandDetail(Card& card) {
    HideDetailPanel();
    _detailCardStart = card;
    _detailWait = 0.1f;
    _wasStartedInHand = card.IsInHand();
}
void TouchControl::HandCardDetail(float dt) {
    if (!_detailCardStart || (_detailWait -= dt) > 0) return;
    auto& card = *_detailCardStart;
    _detailCardStart = {};
    if ((!_wasStartedInHand || card.IsInHand()) && !card.IsOnMove)
        _battleMgr.PlayerView().ShowDetailPanel(card, ShowRequest::NORMAL);
}
}  // namespace battle
