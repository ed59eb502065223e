// First cards are exchanged by others: what they were dealt and what they hold afterwards is told by a WatchedBattle.
#pragma once
#include "battle/view/mulligan/mulligan_mgr.h"
#include "battle/view/watch/watched_battle.h"

namespace battle {
class WatchMulliganMgr final : public MulliganMgr {
public:
    explicit WatchMulliganMgr(ShownBattle&);  // which is a WatchedBattle
    Vfx MulliganStartDraw() override { return {}; }
    Vfx Submit() override { return {}; }

private:
    Vfx ShowGivenBack(const ExchangedCards&);
    engine::Event<void(const Hand&, const Hand&)>::Token deal_;
    engine::Event<Vfx(const Hand&)>::Token own_, others_;
    engine::Event<Vfx()>::Token end_;
};
}  // namespace battle
