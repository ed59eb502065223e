// Reports the result of a battle to the server: what several reporters share.
#pragma once
#include "battle/view/result/result_parts.h"

namespace battle {
// Sends a request. Its answer replaces the stored result of an older battle.
struct RequestReporter : IBattleResultReporter {
    void Send(quivel::TaskPtr);
    bool IsEnd() const override { return *state_ != State::Asked; }
    bool IsAccepted() const override { return *state_ == State::Accepted; }

private:
    enum class State { Asked, Accepted, GivenUp };
    std::shared_ptr<State> state_ = std::make_shared<State>(State::Asked);
};
// The answer in an optional record of quivel::Data; null if there is none.
template <auto& slot>
auto* RecordIn() {
    return slot ? &*slot : nullptr;
}
template <class T>
std::unique_ptr<IBattleResultReporter> MakeReporter() {
    return std::make_unique<T>();
}
quivel::BattleAccount AccountOfBattle();  // the data that the server needs about the running battle
// What the server has answered to the report of a result; null for spectators, and if there is no answer.
const quivel::BattleFinishDetail* FinishOf(const BattleResultUIController&);
}  // namespace battle
