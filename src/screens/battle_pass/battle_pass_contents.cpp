/*
 * Shows the free and the premium rewards side by side, one page of levels at a time. Initialize
 * opens the page with the player's level and connects buttons, dragging and wheel, which all end
 * in Paging. Paging checks the limits and starts Turn, which moves the old page out, has both
 * tracks rebuilt and moves the new page in. Meanwhile `_isPaging` turns away further requests.
 */
#include "screens/battle_pass/battle_pass_contents.h"

#include <algorithm>

#include "engine/core/templates.h"
#include "engine/tween/tween.h"
#include "game/ui/ui_host.h"
#include "screens/shared/texts.h"

namespace quivel {
namespace tween = engine::tween;

void BattlePassUnitData::SetViewUI(const BattlePassInfo& info, BattlePassType type, int page,
                                   BattlePassCardPool& cards) {
    // Lent card faces hang in these cells and would be destroyed with them, so they must be back
    // in the pool by now. UpdateRewards sees to that.
    for (auto* const cell : rewards->GetChildList()) cell->DestroyNow();
    // If levels start at 1 and a page holds 10, page 2 runs from 11 to 20.
    int const first = BattlePassContents::START_LEVEL + (page - 1) * BattlePassContents::ItemNumPerPage,
              last = first + BattlePassContents::ItemNumPerPage - 1, reached = info.BattlePassGaugeInfo.CurrentLevel;
    bool const isLocked = type == BattlePassType::Premium && info.CanPurchase;
    auto const& track = info.Rewards(type);
    for (int level = first; level <= last; ++level) {
        auto const reward = std::ranges::find(track, level, &BattlePassReward::RewardLevel);
        // A level without a reward on this track still gets its cell, with a null reward.
        auto const* const shown = reward == track.end() ? nullptr : &*reward;
        auto& cell = engine::AddChild(rewards->gameObject(), *rewardItem);
        cell.name = "Level_" + std::to_string(level);
        cell.SetActive(true);
        cell.NeedComponent<BattlePassRewardItem>().SetRewardItemInfo(
            {.BattlePassReward = shown,
             .Level = level,
             .IsVisibleLevel = level <= info.MaxLevel,
             .IsVisibleLine = level != last,
             .IsReached = level <= reached,
             .IsLock = isLocked,
             .IsActive = shown && !isLocked && level > reached},
            cards);
    }
    rewards->Reposition();
}

void BattlePassContents::Initialize(const BattlePassInfo& info, BattlePassCardPool& cards) {
    info_ = info;
    cards_ = cards;
    _pageIndexMax = PageOf(info.MaxLevel);
    // The inner max keeps the upper bound from falling below 1, which std::clamp doesn't allow. A
    // level beyond the last page opens the last page.
    _pageIndex = std::clamp(PageOf(info.BattlePassGaugeInfo.CurrentLevel), 1, std::max(1, _pageIndexMax));
    // A refresh can come in the middle of a turn. The routine stopped here can no longer clear
    // `_isPaging`, so that is done by hand, and the page is put back in place, fully visible.
    turning_.Stop();
    _isPaging = false;
    tween::Stop(*pageView);
    pageView->SetLocalPosition(engine::Vec3(0));
    pageView->NeedComponent<engine::Panel>().alpha = 1;
    pageHeadline->text = Text("Profile_0016");
    nextButton->onClick.Set([this] { Paging(true); });
    prevButton->onClick.Set([this] { Paging(false); });
    Listen(engine::EventListener::Get(*dragArea));
    // The faces have colliders of their own, so a drag that begins on one must be heard there too.
    cards.SetUIEvent([this](engine::EventListener& card) { Listen(card); });
    ShowPageNumber();
    UpdateRewards();
}
void BattlePassContents::Listen(engine::EventListener& finger) {
    finger.onDragStart.Set([this](auto&) { flick_.Begin(); });
    finger.onDrag.Set([this](auto&, engine::Vec2 way) {
        // 0 means that this movement doesn't turn the page.
        if (int const by = flick_.Turn(way.x)) Paging(by > 0);
    });
    finger.onScroll.Set([this](auto&, float wheel) { Paging(wheel <= 0); });
}
void BattlePassContents::ShowPageNumber() {
    pageNumber->text = Text("Profile_0040", {_pageIndex, _pageIndexMax});
    prevButton->gameObject().SetActive(_pageIndex > 1);
    nextButton->gameObject().SetActive(_pageIndex < _pageIndexMax);
}
void BattlePassContents::UpdateRewards() {
    // Comes before both tracks, since each destroys its old cells and then borrows faces for the
    // new ones.
    cards_->AllCardEscapeAndHide();
    free->SetViewUI(info_, BattlePassType::Normal, _pageIndex, *cards_);
    premium->SetViewUI(info_, BattlePassType::Premium, _pageIndex, *cards_);
}

void BattlePassContents::Paging(bool isNext) {
    int const page = _pageIndex + (isNext ? 1 : -1);
    // Tested before anything changes, so a refused turn leaves page number, buttons and sound
    // alone.
    if (_isPaging || page < 1 || page > _pageIndexMax) return;
    _isPaging = true;
    _pageIndex = page;
    UiHost::Get().PlaySe(SeType::SYS_SLIDE_BTN);
    ShowPageNumber();
    turning_ = StartRoutine(Turn(engine::Ref(*this), isNext ? -1.f : 1.f));
}
// Forward, `way` is -1: the old page fades out towards -700 within 0.1 seconds, the new one starts
// at +700 and reaches 0 in 0.3 seconds. Backward, the signs are reversed.
engine::Routine BattlePassContents::Turn(engine::Ref<BattlePassContents> self, float way) {
    constexpr float PAGE_MOVE_DISTANCE = 700, PAGE_APPEAR_TIME = 0.3f, PAGE_DISAPPEAR_TIME = 0.1f;
    auto& page = *self->pageView;
    auto const move = [&page](float to, float alpha, float time) {
        tween::MoveTo(page, {.vector = {to, 0, 0}, .time = time, .ease = engine::Ease::OutQuad, .isLocal = true});
        tween::AlphaTo(page, {.to = alpha, .time = time, .ease = engine::Ease::Linear});
    };
    move(way * PAGE_MOVE_DISTANCE, 0, PAGE_DISAPPEAR_TIME);
    co_await engine::Seconds(PAGE_DISAPPEAR_TIME);
    self->UpdateRewards();
    co_await engine::NextFrame();
    // A remainder of the first movement would otherwise pull the page away from its new starting
    // point.
    tween::Stop(page);
    page.SetLocalPosition({-way * PAGE_MOVE_DISTANCE, 0, 0});
    move(0, 1, PAGE_APPEAR_TIME);
    co_await engine::Seconds(PAGE_APPEAR_TIME);
    self->_isPaging = false;
}
void BattlePassContents::Fields(engine::Binder& b) {
    b("free", free), b("premium", premium), b("pageView", pageView), b("dragArea", dragArea);
    b("nextButton", nextButton), b("prevButton", prevButton), b("pageHeadline", pageHeadline),
        b("pageNumber", pageNumber);
}
}  // namespace quivel
