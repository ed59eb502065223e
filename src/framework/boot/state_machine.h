// A simple state machine. Each state has up to three actions. Screens and battles use routines and phases instead.
#pragma once
#include <functional>
#include <map>
#include <memory>
#include <stdexcept>

namespace quivel {
template <class TKey>
class StateMachine {
public:
    using Action = std::function<void()>;
    void Add(TKey key, Action enterAct, Action updateAct, Action exitAct) {  // throws if the key exists
        State state{std::move(enterAct), std::move(updateAct), std::move(exitAct)};
        if (!mStateTable.try_emplace(std::move(key), std::make_shared<State>(std::move(state))).second)
            throw std::invalid_argument("there is a state of this key already");
    }
    void SetState(const TKey& key) {  // throws for an unknown key, after leaving the old state
        if (auto const old = mCurrentState; old && old->mExitAct) old->mExitAct();
        auto const now = mCurrentState = mStateTable.at(key);
        if (now->mEnterAct) now->mEnterAct();
    }
    void Update() {
        if (auto const now = mCurrentState; now && now->mUpdateAct) now->mUpdateAct();
    }
    void Clear() {
        mStateTable.clear();
        mCurrentState = nullptr;
    }

private:
    struct State {
        Action mEnterAct, mUpdateAct, mExitAct;
    };
    std::map<TKey, std::shared_ptr<State>> mStateTable;  // shared, because an action may clear the table
    std::shared_ptr<State> mCurrentState;
};
}  // namespace quivel
