/*
 * Builds the effects that accompany a touch: dragging a card, aiming with the arrow and closing
 * the side log. Apart from MoveArrowHead, which acts at once, the functions return a Vfx that does
 * its work when it runs, and most look up their objects only then. Drag and arrow come in pairs of
 * start and stop. A drag leaves state on the player's view and on the card that only StopCardMove
 * resets here, while all arrows share one arrow object and one head in the scene.
 */
#include "battle/view/marks/touch_marks.h"

#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/notices/side_log_control.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/touch/arrow_control.h"
#include "engine/ui/widget.h"
#include "game/sound/sound_mgr.h"

namespace battle {
using engine::Ref;
using quivel::SeType;
// Distance in z between a dragged card and the effect that goes with it.
static constexpr float EFFECT_POS_Z = 0.025f;

Vfx TouchMarks::StartCardMove(BattleCardView& view, bool isEffectAndSoundOn) {
    return InstantVfx::Create([view = Ref(view), isEffectAndSoundOn] {
        if (!view) return;
        auto& player = view->Battle().PlayerView();
        player.CardMoveEffectSwitch(true);
        auto* effect = player.CardMoveEffect.Get();
        // The switch above is turned on in either case; without the flag, the effect object is
        // then hidden. The sound of picking up the card plays both ways.
        if (effect) effect->SetActive(isEffectAndSoundOn);
        ShownBattle::Sound().PlaySe(SeType::SYS_DRAG_CARD);
        if (isEffectAndSoundOn) {  // the sound plays while the card moves
            ShownBattle::Sound().PlayLoopSe(SeType::SYS_DRAG_SLIDE);
            // The loop starts at speed 0, as the card has not moved yet.
            ShownBattle::Sound().SetCueControl(SeType::SYS_DRAG_SLIDE, "Speed", 0);
        }
        player.UpdateHandCardsPlayability(true);
        // Stays set until StopCardMove runs, so each start needs its stop.
        view->Card().IsOnMove = true;
        if (effect) effect->SetPosition(view->GameObject->Position() + engine::Vec3(0, 0, EFFECT_POS_Z));
    });
}
// `pos` and `rot` are relative to the card's parent, unlike the table positions that the arrow
// functions take.
Vfx TouchMarks::StopCardMove(BattleCardView& view, engine::Vec3 pos, engine::Quat rot) {
    return InstantVfx::Create([view = Ref(view), pos, rot] {
        if (!view) return;
        view->GameObject->SetLocalPosition(pos);
        view->GameObject->SetLocalRotation(rot);
        view->Battle().PlayerView().CardMoveEffectSwitch(false);
        view->Card().IsOnMove = false;
    });
}

// Null if the scene has no arrow or its object lacks the component; callers must test it.
static ArrowControl* ArrowOf(const ShownBattle& battle) {
    return battle.Scene.Arrow ? battle.Scene.Arrow->GetComponent<ArrowControl>() : nullptr;
}
Vfx TouchMarks::StartArrowMove(BattleCardView& from, bool isTargettingEnemy) {
    return InstantVfx::Create([from = Ref(from), isTargettingEnemy] {
        if (!from || !from->GameObject) return;
        auto const& scene = from->Battle().Scene;
        auto* const arrow = ArrowOf(from->Battle());
        if (!arrow || !scene.AttackArrowHead) return;
        // The head is shared, so it first moves to the card. Otherwise the new arrow would begin
        // with its head where the last one ended.
        scene.AttackArrowHead->SetPosition(from->GameObject->Position());
        arrow->ShowArrow(from->CardWrapObject(), *scene.AttackArrowHead, isTargettingEnemy);
    });
}
// For an arrow that starts at a point instead of a card. The Vfx keeps a reference to the battle,
// which must therefore outlive it.
Vfx TouchMarks::StartArrowMove(ShownBattle& battle, engine::Vec3 from) {
    return InstantVfx::Create([&battle, from] {
        auto* const arrow = ArrowOf(battle);
        if (!arrow || !battle.Scene.AttackArrowHead) return;
        battle.Scene.AttackArrowHead->SetPosition(from);
        arrow->ShowArrow(from, *battle.Scene.AttackArrowHead, false);
    });
}
Vfx TouchMarks::StopArrowMove(ShownBattle& battle) {
    return InstantVfx::Create([&battle] {
        if (auto* const arrow = ArrowOf(battle)) arrow->HideArrow();
    });
}
void TouchMarks::MoveArrowHead(ShownBattle& battle, engine::Vec3 tablePosition) {
    if (battle.Scene.AttackArrowHead) battle.Scene.AttackArrowHead->SetPosition(tablePosition);
}

Vfx TouchMarks::StopSideLog(const BattleCardBase* card, SideLogControl& log, bool isTransformSelect) {
    // While a battle is being recovered, or without a card, there is nothing to close and no wait
    // is added.
    if (BattleManagerBase::IsRecovering() || !card) return {};
    // Wraps one call of a log function in a Vfx. The log is tested when that Vfx runs, as it may
    // have gone during the wait between the two calls.
    auto const later = [log = Ref(log), card = Ptr<const BattleCardBase>(*card), isTransformSelect](auto what) {
        return InstantVfx::Create([=] {
            if (log) ((*log).*what)(*card, isTransformSelect);
        });
    };
    Sequence all = later(&SideLogControl::HideLog);
    // Gives the log 0.2 seconds to hide before it is removed.
    all.Add(WaitVfx::Create(0.2f));
    all.Add(later(&SideLogControl::RemoveLog));
    return all;
}
}  // namespace battle
