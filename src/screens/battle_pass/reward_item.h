// A reward of the battle pass as its screen and its dialogs show it: a card, or a picture, and how many.
#pragma once
#include "engine/ui/widget.h"
#include "net/requests/battle_pass/battle_pass_tasks.h"
#include "screens/battle_pass/battle_pass_card_pool.h"

namespace quivel {
std::string GetRewardResourcePath(const UserGoods&, bool isFetch);  // "": it is shown otherwise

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

// One level of a track.
struct BattlePassRewardItemViewInfo {
    const quivel::BattlePassReward* BattlePassReward = nullptr;  // none: this level has nothing
    int Level = 0;
    bool IsVisibleLevel = true, IsVisibleLine = true, IsReached = false;
    bool IsLock = false, IsActive = false;  // IsActive: still to be had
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
