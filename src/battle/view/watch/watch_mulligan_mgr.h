// The mulligan of a watched battle. A WatchedBattle tells which cards were dealt and what both hands are afterwards.
#pragma once
#include "battle/view/mulligan/mulligan_mgr.h"
#include "battle/view/watch/watched_battle.h"

namespace battle {
class WatchMulliganMgr final : public MulliganMgr {
public:
    explicit WatchMulliganMgr(ShownBattle&);  // the battle must be a WatchedBattle
    Vfx MulliganStartDraw() override { return {}; }
    Vfx Submit() override { return {}; }

private:
    Vfx ShowGivenBack(const ExchangedCards&);
    engine::Event<void(const Hand&, const Hand&)>::Token deal_;
    engine::Event<Vfx(const Hand&)>::Token own_, others_;
    engine::Event<Vfx()>::Token end_;
};
}  // namespace battle
