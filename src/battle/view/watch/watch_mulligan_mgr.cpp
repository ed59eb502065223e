#include "battle/view/watch/watch_mulligan_mgr.h"

#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/combat/card_step.h"

namespace battle {
WatchMulliganMgr::WatchMulliganMgr(ShownBattle& battle) : MulliganMgr(battle) {
    auto& watched = dynamic_cast<WatchedBattle&>(battle);
    deal_ = watched.OnReceiveDeal.Follow([this](const Hand& own, const Hand& others) {
        TakeDeal(own, others);
        battle_.VfxMgr->RegisterSequentialVfx(ShowDeal());
    });
    own_ = watched.OnReceivePlayerMulligan.Follow([this](const Hand& hand) {
        auto const cards = TakeNewHand(*battle_.GetBattle().BattlePlayer, hand);
        Sequence all = ShowGivenBack(cards);
        all.Add(ShowOwnExchange(cards));
        return Vfx(std::move(all));
    });
    others_ = watched.OnReceiveOpponentMulligan.Follow(
        [this](const Hand& hand) { return ShowTheirExchange(TakeNewHand(*battle_.GetBattle().BattleEnemy, hand)); });
    end_ = watched.OnEndMulligan.Follow([this] {
        OnSubmit();
        return battle_.StartBattle();  // deletes this object
    });
}
// Moves the replaced cards one by one to their zone.
Vfx WatchMulliganMgr::ShowGivenBack(const ExchangedCards& cards) {
    if (cards.given.Empty()) return {};
    Sequence all;
    for (int i = 0; i < cards.given.Count(); ++i) {
        all.Add(MoveCardToMulliganZone(battle_.CardView(cards.given[i]), *GetMulliganInfo(),
                                       cards.slots[std::size_t(i)], true));
        all.Add(PlaySeVfx(quivel::SeType::SYS_CARD_MOVE_SINGLE_1));
        all.Add(WaitVfx::Create(0.3f));
    }
    all.Add(WaitVfx::Create(1));
    return all;
}
}  // namespace battle
