// Telling the server how a battle has ended: what the reporters of several kinds share.
#pragma once
#include "battle/view/result/result_parts.h"

namespace battle {
// Its answer makes the record anew: what an older battle has left there doesn't count.
struct RequestReporter : IBattleResultReporter {
    void Send(quivel::TaskPtr);
    bool IsEnd() const override { return *state_ != State::Asked; }
    bool IsAccepted() const override { return *state_ == State::Accepted; }

private:
    enum class State { Asked, Accepted, GivenUp };
    std::shared_ptr<State> state_ = std::make_shared<State>(State::Asked);
};
template <auto& slot>
auto* RecordIn() {
    return slot ? &*slot : nullptr;
}
template <class T>
std::unique_ptr<IBattleResultReporter> MakeReporter() {
    return std::make_unique<T>();
}
quivel::BattleAccount AccountOfBattle();  // what the battle that runs was to count
}  // namespace battle
