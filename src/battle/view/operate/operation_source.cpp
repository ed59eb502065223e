#include "battle/view/operate/operation_source.h"

#include "battle/rule_types.h"
#include "battle/view/manager/battle_coroutine.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/operate/operate_mgr.h"
#include "engine/core/log.h"

namespace battle {
bool OperationPlayer::IsOnTurn() const {
    auto const& battle = battle_.GetBattle();
    return battle.GetBattlePlayer(isPlayer_).IsSelfTurn && !battle.IsBattleEnd();
}
void OperationPlayer::PlayTurn(OperationPace pace) {
    Stop();
    turn_ = BattleCoroutine::StartCoroutine(Play(this, pace));
}
bool OperationPlayer::PlayNext() {
    auto const next = source_.Next();
    if (next) Show(*next);
    return bool(next);
}
void OperationPlayer::Stop() {
    turn_.Stop();
    source_.Stop();
}
engine::Routine OperationPlayer::Play(OperationPlayer* self, OperationPace pace) {
    auto const& shown = *self->battle_.VfxMgr;
    for (;;) {
        while (!shown.IsEnd()) co_await engine::NextFrame();
        if (!self->IsOnTurn()) co_return;
        auto const next = self->source_.Next();
        if (!next) {
            co_await engine::NextFrame();
            continue;
        }
        bool const isTurnEnd = next->Type == OperationType::TURNEND;
        co_await engine::Seconds(pace.AroundOperation + (isTurnEnd ? pace.BeforeTurnEnd : 0));
        while (!shown.IsEnd()) co_await engine::NextFrame();
        if (!self->IsOnTurn()) co_return;
        self->Show(*next);
        if (isTurnEnd) co_return;
        co_await engine::Seconds(pace.AroundOperation);
    }
}
void OperationPlayer::Show(const Operation& operation) {
    if (!IsLegal(battle_.GetBattle(), operation)) {
        engine::LogWarning("an operation is impossible: " + operation.ToString());
        return source_.Refused(operation);
    }
    Sequence all;
    all.Add(source_.Introduce(operation));
    if (auto shown = battle_.OperateMgr->Perform(operation)) all.Add(std::move(*shown));
    battle_.VfxMgr->RegisterSequentialVfx(std::move(all));
}
}  // namespace battle
