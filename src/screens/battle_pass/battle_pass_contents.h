// The rewards of a season: two tracks, one above the other, with seven levels on a page.
#pragma once
#include "engine/ui/controls.h"
#include "engine/ui/lists.h"
#include "game/widgets/page_flick.h"
#include "screens/battle_pass/reward_item.h"

namespace quivel {
// Gets a reference to the pool in SetViewUI, so both tracks can share the one that
// BattlePassContents holds in cards_.
class BattlePassUnitData : public engine::Component {  // one track
public:
    void SetViewUI(const BattlePassInfo&, BattlePassType, int page, BattlePassCardPool&);
    // rewardItem is bound as a template, unlike the grid, which is an ordinary part of the layout.
    void Fields(engine::Binder& b) override { b("rewards", rewards), b.Template("rewardItem", rewardItem); }

private:
    engine::Ref<engine::Grid> rewards;
    engine::Ref<engine::GameObject> rewardItem;
};

class BattlePassContents : public engine::Component {
public:
    static constexpr int ItemNumPerPage = 7, START_LEVEL = 2;
    // Pages count from 1. Levels 2 to 8 give page 1, and level 9 gives (9 - 2) / 7 + 1 = 2. Level
    // 1 is also on page 1, because -1 / 7 is rounded to 0.
    static int PageOf(int level) { return (level - START_LEVEL) / ItemNumPerPage + 1; }
    void Initialize(const BattlePassInfo&, BattlePassCardPool&);  // starts on the page of the player's level
    void Paging(bool isNext);
    void Fields(engine::Binder&) override;

private:
    // Static with a Ref, which can be tested after a wait, where a plain this could not.
    static engine::Routine Turn(engine::Ref<BattlePassContents>, float way);
    void UpdateRewards();
    void ShowPageNumber();
    void Listen(engine::EventListener&);
    engine::Ref<BattlePassUnitData> free, premium;
    engine::Ref<engine::GameObject> pageView, dragArea;
    engine::Ref<engine::Button> nextButton, prevButton;
    engine::Ref<engine::Label> pageHeadline, pageNumber;
    engine::Ref<BattlePassCardPool> cards_;
    BattlePassInfo info_;
    PageFlick flick_;
    engine::RunningRoutine turning_;
    int _pageIndex = 1, _pageIndexMax = 1;
    bool _isPaging = false;
};
}  // namespace quivel
