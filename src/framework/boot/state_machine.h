// States by any key; each has up to three actions. Screens and battles have flows of their own: routines and phases.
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
    void Add(TKey key, Action enterAct, Action updateAct, Action exitAct) {  // throws for a key that is there
        State state{std::move(enterAct), std::move(updateAct), std::move(exitAct)};
        if (!mStateTable.try_emplace(std::move(key), std::make_shared<State>(std::move(state))).second)
            throw std::invalid_argument("there is a state of this key already");
    }
    void SetState(const TKey& key) {  // throws for an unknown key, after the old state has been left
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
    std::map<TKey, std::shared_ptr<State>> mStateTable;  // an action may clear it
    std::shared_ptr<State> mCurrentState;
};
}  // namespace quivel
