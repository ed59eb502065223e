#include "battle/view/watch/slide_object_receive_control.h"

#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/evolving/evolution_marks.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/marks/touch_marks.h"
#include "engine/core/log.h"
#include "engine/data/json.h"
#include "game/effects/effect_mgr.h"

namespace battle {
static quivel::EffectType GetSlideLockOnEffect(quivel::SLIDE_OBJECT_TYPE type) {
    return type == quivel::SLIDE_OBJECT_TYPE::Evolve ? quivel::EffectType::CMN_CARD_TARGET_2
                                                     : quivel::EffectType::CMN_CARD_TARGET_1;
}
void SlideObjectReceiveControl::SlideObjectReceiveAction(const engine::Json& message, bool isSelf) {
    auto const& points = message["value"];
    auto const from = points[0].ToText(), to = points[1].ToText();
    auto const type = Type(from.empty() ? -1 : from[0] - '0');
    if (type == Type::Cancel) return CancelSlide();
    if (type != Type::Attack && type != Type::Evolve) return engine::LogError("Invalid Slide Object Type: " + from);
    auto& side = battle_.GetBattle().GetBattlePlayer(isSelf);
    bool const isAttack = type == Type::Attack;
    auto const find = [](BattlePlayerBase& owner, std::string_view number) {
        return owner.ClassAndInPlayCardList.Find(ParseInt32(number).value_or(-1));
    };
    auto* const attacker = isAttack ? find(side, std::string_view(from).substr(1)) : nullptr;
    auto* const target = find(isAttack ? side.Opponent() : side, to);
    if (!target || (isAttack && !attacker)) return CancelSlide();  // one of them has left play meanwhile
    if (type != _slideObjectType || attacker != attacker_.Get()) CancelSlide();
    bool const isNew = std::exchange(_slideObjectType, type) == Type::Cancel;
    if (isNew) StartSlide(attacker, isSelf);
    auto& effects = ShownBattle::Effects();
    effects.Stop(GetSlideLockOnEffect(type));
    auto& object = battle_.CardView(*target).CardWrapObject();
    effects.Start(GetSlideLockOnEffect(type), object.Position(), &object);
    TouchMarks::MoveArrowHead(battle_, object.Position());
}
void SlideObjectReceiveControl::StartSlide(BattleCardBase* attacker, bool isSelf) {
    if (!attacker) {
        attacker_ = {};
        battle_.PlayNow(EvolutionMarks::StartChoice(battle_, isSelf));
        return battle_.PlayNow(TouchMarks::StartArrowMove(battle_, EvolutionPointsPlace(battle_, isSelf)));
    }
    attacker_ = *attacker;
    auto& view = battle_.CardView(*attacker);
    battle_.PlayNow(TouchMarks::StartArrowMove(view, isSelf));
    view.SpeakForAttack();
    view.hasAnnouncedAttack = true;
    battle_.VfxMgr->RegisterSequentialVfx(WaitVfx::Create(0.5f));
}
void SlideObjectReceiveControl::CancelSlide() {
    auto const type = std::exchange(_slideObjectType, Type::Cancel);
    if (type == Type::Cancel) return;
    attacker_ = {};
    for (bool isPlayer : {true, false}) battle_.PlayNow(EvolutionMarks::StopChoice(battle_, isPlayer));
    battle_.PlayNow(TouchMarks::StopArrowMove(battle_));
    ShownBattle::Effects().Stop(GetSlideLockOnEffect(type));
}
}  // namespace battle
