// A reward of the battle pass, on its screen and in its dialogs: a card or a picture, and the number.
#pragma once
#include "engine/ui/widget.h"
#include "net/requests/battle_pass/battle_pass_tasks.h"
#include "screens/battle_pass/battle_pass_card_pool.h"

namespace quivel {
std::string GetRewardResourcePath(const UserGoods&, bool isFetch);  // "" if the reward has no picture file

class BattlePassAppealRewardItem : public engine::Component {
public:
    void SetReward(const UserGoods&, int number, BattlePassCardPool&, bool isActive = true);
    void GiveBack(BattlePassCardPool& cards) { cards.Escape(*card); }
    void Fields(engine::Binder&) override;

protected:
    engine::Ref<engine::GameObject> card;
    engine::Ref<engine::Picture> thumbnail, sleeve, emblem;
    engine::Ref<engine::Label> count;
};

// One level of one track.
struct BattlePassRewardItemViewInfo {
    const quivel::BattlePassReward* BattlePassReward = nullptr;  // null if this level has no reward
    int Level = 0;
    bool IsVisibleLevel = true, IsVisibleLine = true, IsReached = false;
    bool IsLock = false, IsActive = false;  // IsActive: can still be received
};
class BattlePassRewardItem : public BattlePassAppealRewardItem {
public:
    void SetRewardItemInfo(const BattlePassRewardItemViewInfo&, BattlePassCardPool&);
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::GameObject> reward, line, levelGround, levelReached, lock, obtained;
    engine::Ref<engine::Label> level, obtainedLabel;
};
}  // namespace quivel
