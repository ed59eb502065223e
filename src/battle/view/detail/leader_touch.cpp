// Touches on leaders and decks. A tap on a leader lists what has changed it. A long press on the player's leader opens
// the emotes. Pressing a deck shows the counts.
#include "battle/rule_types.h"
#include "battle/view/detail/detail_mgr.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/touch/touch_control.h"
#include "engine/core/world.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/game_mgr.h"
#include "game/input_mgr.h"

namespace battle {
namespace {
const quivel::InputMgr& LeaderFinger() { return quivel::GameMgr::GetIns()->GetInputMgr(); }
// The hold time is measured on the unscaled clock, so a change of game speed doesn't alter how
// long a press must last.
double HoldClock() { return engine::World::Get().clock().unscaledTime; }

class ClassBuffTouchProcessor : public ITouchProcessor {
public:
    ClassBuffTouchProcessor(ShownBattle& battle, BattleCardBase& leader)
        : _battleMgr(battle), _touchClassCard(leader) {}
    Vfx Start() override {
        _battleMgr.PlayerView().HideDetailPanel();
        return {};
    }
    // The opponent's leader ends this touch only on release. The player's own leader also ends it
    // once more than 0.15 seconds have passed: a finger still down after 0.1 seconds keeps it
    // going, one still down after 0.2 seconds ends it.
    bool CheckIsEnd() const override {
        constexpr double CLICK_THRESHOLD = 0.15;
        return !LeaderFinger().IsPress() || (_touchClassCard->IsPlayer() && HoldClock() > _startTime + CLICK_THRESHOLD);
    }
    Next End() override {
        // If the time ran out, the finger is still down, so no panel opens here. A release after a
        // drag or a cancelled touch opens none either.
        auto const& finger = LeaderFinger();
        if (!finger.IsPress() && !finger.IsOverDragDistanceInPlay() && !_battleMgr.TouchControl->IsTouchCancel())
            _battleMgr.PlayerView().ShowDetailPanel(*_touchClassCard, ShowRequest::NORMAL);
        return {};
    }

private:
    ShownBattle& _battleMgr;
    Ptr<BattleCardBase> _touchClassCard;
    // Set when the object is built, so the time counts from its creation and not from Start.
    double _startTime = HoldClock();
};

class DeckTouchProcessor : public ITouchProcessor {
public:
    explicit DeckTouchProcessor(BattlePlayerViewBase& view) : _battlePlayerView(view) {}
    Vfx Start() override { return Show(true); }
    bool CheckIsEnd() const override { return !LeaderFinger().IsPress(); }
    Next End() override { return {Show(false), nullptr}; }

private:
    Vfx Show(bool isShown) {
        using Prefs = quivel::PlayerPrefsWrapper;
        // With this setting on, neither the press nor the release touches the panel, so letting go
        // doesn't hide it.
        if (!Prefs::GetBool(Prefs::SHOW_PANEL_ALWAYS)) _battlePlayerView.StatusPanelControl().ShowCommonPanel(isShown);
        return {};
    }
    BattlePlayerViewBase& _battlePlayerView;
};
}  // namespace

TouchProcessorRef TouchControl::CreateClassBuffTouchProcessor(Card& leader) {
    return std::make_shared<ClassBuffTouchProcessor>(_battleMgr, leader);
}
TouchProcessorRef TouchControl::CreateDeckTouchProcessor(BattlePlayerViewBase& side) {
    return std::make_shared<DeckTouchProcessor>(side);
}
}  // namespace battle
