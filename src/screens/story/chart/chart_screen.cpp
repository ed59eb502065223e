// The chapters of a section as a flow chart. The player drags the chart, and can start the chapter in the middle. After
// a chapter, an animation shows what it has unlocked.
#include <limits>

#include "engine/ui/lists.h"
#include "engine/ui/scroll_view.h"
#include "framework/assets/asset_paths.h"
#include "framework/data/numbers.h"
#include "game/effects/effect_set_up.h"
#include "game/game_assets.h"
#include "game/game_mgr.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_manager.h"
#include "net/requests/story/story_tasks.h"
#include "screens/rows.h"
#include "screens/shared/answered_screen.h"
#include "screens/shared/texts.h"
#include "screens/story/chart/chapter_object.h"
#include "screens/story/chart/chapter_rewards.h"
#include "screens/story/chart/chart_background.h"
#include "screens/story/chart/section_info_panel.h"
#include "screens/story/start/chapter_selection_utility.h"
#include "screens/story/start/processing.h"

namespace quivel {
using namespace FlowChart;
using engine::Ref, engine::Seconds;

namespace {
// Snaps to the nearest chapter. A single chapter beside a fork counts as near from all columns of the fork.
class CenterOnChapter : public engine::CenterOnChild {
protected:
    // Gives the base class at most one candidate, so the choice of the nearest chapter is made
    // here. Without a scroll view around it, there is none.
    std::vector<engine::GameObject*> Candidates() const override {
        auto const* const view = gameObject().GetComponentInParent<engine::ScrollView>();
        if (!view) return {};
        constexpr float glide = 0.25f;  // how far a swipe continues
        auto const seen = view->GetPanel().ClipRect();
        // The window stands still while the chart moves, so the expected glide is subtracted: a
        // momentum of 400 moves the point 100 the other way. Subtracting the object's own position
        // turns the point into the coordinates of its children.
        engine::Vec2 const middle = engine::Vec2(seen.x + seen.width / 2, seen.y + seen.height / 2) -
                                    view->currentMomentum * glide - engine::Vec2(gameObject().LocalPosition());
        engine::GameObject* nearest = nullptr;
        float least = std::numeric_limits<float>::max();
        for (auto* const object : gameObject().Children()) {
            auto const* const chapter = object->GetComponent<ChapterObject>();
            if (!chapter || !object->ActiveSelf()) continue;
            for (float const x : chapter->TakesFrom) {
                float const distance = glm::distance(middle, {x, object->LocalPosition().y});
                // At equal distances, the earlier child stays.
                if (distance < least) least = distance, nearest = object;
            }
        }
        return nearest ? std::vector{nearest} : std::vector<engine::GameObject*>();
    }
};

std::string HeaderOf(const StoryChapterData& chapter, bool isFetch) {
    // The file depends on the button background ID, so chapters with the same ID share one.
    // AddFiles lists the path with isFetch false, and MakeChapters loads it with true.
    return GetAssetTypePath("story_chapter_header_" + TwoDigits(chapter.ChapterButtonBgId),
                            AssetLoadPathType::StoryChapterHeader, isFetch);
}

// Ask starts the request and the loading, AddFiles lists the files once the answer is there, and
// IsReady holds back Show until the rest has arrived. Show builds the chart and starts Open, which
// plays either the change after a chapter or the plain entrance. While isOpening_ is set, input
// doesn't move the focus. Afterwards, OnCenter follows the player's scrolling, and Begin starts a
// chapter.
class ChapterSelectionView : public AnsweredScreen {
public:
    void Fields(engine::Binder& b) override {
        b("background", background_), b("scrollView", _scrollView), b("chart", _centerOnChild), b("plate", titlePanel_),
            b("rewards", rewards_);
        b.Template("chapterOriginal", _chapterObjectPrefab);
    }
    void onFirstStart() override {
        IsShowFooterMenu = false;
        Ui().CreateTopBar(gameObject(), Text("Story_0002"), StoryChapterSelectionUtility::GetBackScene(Story()), false);
        _centerOnChild->onCenter.Add([this](engine::GameObject& object) { OnCenter(object); });
        _scrollView->onStoppedMoving.Add([this] {  // also after scrolling with the mouse wheel
            // During the opening, the routine centers the chart itself, and snapping would work
            // against it.
            if (!isOpening_) _centerOnChild->Recenter();
        });
        UIBase::onFirstStart();
    }
    void onClose() override {
        AnsweredScreen::onClose();
        Game().GetSoundMgr().UnloadSe(StoryChapterSelectionUtility::CUESHEETNAME_MAP);
        // Begin hands the steps their own share of the summary, so a chapter that is starting
        // keeps it after the screen closes.
        summary_ = nullptr;
        effects_.Release();
    }

private:
    static SelectedStoryInfo& Story() { return *Data::SelectedStoryInfo; }
    static const Chapters& All() { return Data::StoryInfo->ChapterDataList; }

    // ---- opening
    std::vector<TaskPtr> Ask() override {
        // The flags are reset before anything is started, so a callback that comes at once isn't
        // overwritten.
        isAnswered_ = areOpponentsKnown_ = areSoundsLoaded_ = false;
        // The screen may be gone when the sounds arrive, so the callback checks its reference
        // first.
        Game().GetSoundMgr().LoadSe(StoryChapterSelectionUtility::CUESHEETNAME_MAP, [self = Ref(this)] {
            if (self) self->areSoundsLoaded_ = true;
        });
        // The copy must come before the next line clears the shared selection, because the
        // animation and the first focus are calculated from it.
        played_ = Story();
        Story().ClearInfoForChapterSelectionScene();
        summary_ = std::make_shared<const ScenarioSummary>(Story().SectionId(), Story().SectionClassId());
        return {StoryInfoTask(Story())};
    }
    void AddFiles(Names& files) override {
        isAnswered_ = true;
        StoryChapterSelectionUtility::RegisterMaintenanceChapters(All(), [self = Ref(this)] {
            if (self) self->areOpponentsKnown_ = true;
        });
        // This assignment replaces the whole list, so it has to come before the files that are
        // added below.
        files = NextChapterLine::Files();
        for (bool const isOpen : {true, false}) files.push_back(ChapterObject::Icon(isOpen, false));
        files.push_back(ChapterObject::LockIcon(false));
        background_->Init(Story().SectionData->BackGroundId, All());
        background_->AddFiles(files);
        // Takes unreleased chapters too, because GetDisplayChapters may show some of them.
        for (auto const& chapter : All()) files.push_back(HeaderOf(*chapter, false));
        SectionInfoPanel::AddFiles(Story(), files);
    }
    bool IsReady() const override { return summary_->IsValid() && areOpponentsKnown_ && areSoundsLoaded_; }
    void GiveUp() override { StoryChapterSelectionUtility::GiveUp(Story(), isAnswered_); }
    void Show() override {
        released_.clear();
        choices_ = {played_.UnlockedSelections, {}};
        for (auto const& chapter : All()) {
            if (!chapter->IsReleased) continue;
            released_.push_back(chapter);
            // An open way is a released, unlocked chapter with a selection text. Begin passes this
            // list on, and it comes back as `before` on the next visit.
            if (!chapter->IsLocked && !chapter->SelectionTextId.empty()) choices_.now.push_back(chapter->ChapterId);
        }
        background_->LoadEffects();
        titlePanel_->Init(Story());
        Data::StoryInfo->IsStoryBattleDone = Data::StoryInfo->HasUsedTrialDeck = false;
        MakeChapters();
        // Open falls back to the last object, so the list must not be empty from here on.
        if (objects_.empty()) throw std::runtime_error("no chapter of this section can be shown");
        StartRoutine(Open(Ref(this)));
    }
    void MakeChapters() {
        for (auto const& old : objects_)
            if (old) old->gameObject().Destroy();
        objects_.clear();
        // The focused chapter was one of the objects destroyed above.
        focused_ = {};
        // Counts released chapters, although unreleased ones may be shown too. MiddleOf does the
        // same, and with different counts the lines would miss the chapters.
        int const columns = CalcMaxSameRowChapterNum(released_);
        _scrollView->movement =
            columns < 2 ? engine::ScrollView::Movement::Vertical : engine::ScrollView::Movement::Unrestricted;
        _scrollView->SetEnabled(released_.size() > 1);
        auto const shownChapters = GetDisplayChapters(All());
        for (auto const& chapter : shownChapters) {
            auto& object = engine::AddChild(_centerOnChild->gameObject(), *_chapterObjectPrefab);
            object.name = "chapter" + chapter->ChapterId;
            object.SetActive(true);
            auto const xOf = [columns](int column) { return PosToOffSet(column, columns) * COLUMN_WIDTH; };
            // Row 1 is at height 0, and row 3 is two row heights above it.
            object.SetLocalPosition({xOf(ColumnOf(*chapter)), float(chapter->ChapterRowNum - 1) * ROW_HEIGHT, 0});
            auto& shown = *object.GetComponent<ChapterObject>();
            shown.TakesFrom = {xOf(ColumnOf(*chapter))};
            // With ways in columns 1 to 3, a single chapter takes from x = 0 and also from -1, 0
            // and 1 column widths. A player who scrolls along a side way can thus still snap to
            // it.
            if (IsBesideFork(shownChapters, *chapter))
                for (int const column : ColumnsOf(shownChapters)) shown.TakesFrom.push_back(xOf(column));
            ChapterObject::Texts const texts{summary_->GetData(chapter->ChapterId, {}).Title,
                                             chapter->SelectionTextId.empty() ? "" : Text(chapter->SelectionTextId)};
            // The first tap brings a chapter to the middle, and a tap on the focused one starts
            // it. Maintenance chapters can be focused but not started.
            shown.Init(chapter, GameAssets::Load<engine::Texture>(HeaderOf(*chapter, true)), texts, [this, &shown] {
                if (isOpening_) return;
                if (focused_ != &shown) return _centerOnChild->CenterOn(shown.gameObject());
                if (!shown.ChapterData->IsMaintenanceChapter) Begin(shown.ChapterData);
            });
            shown.ShowLine(GetLineInfo(All(), *chapter, choices_));
            // Keeps the order of GetDisplayChapters, so the last object is in the lowest row.
            objects_.emplace_back(shown);
        }
    }
    ChapterObject* Find(std::string_view id) const {
        for (auto const& object : objects_)
            if (object->ChapterData->ChapterId == id) return object.Get();
        return nullptr;
    }

    // ---- animations at the opening
    static engine::Routine LoadEffects(Ref<ChapterSelectionView> self, std::string clear) {
        // The order must match `places` below: focus, unlock, clear.
        std::vector<std::string> names{"scn_chapterselect_icon_1", "cmn_ui_unlock_1", std::move(clear)};
        auto const take = [self](const Effects2d::Objects& made, const Effects2d::Names& files) {
            if (!self) return;
            self->effects_.Load(files);
            Ref<engine::GameObject>* const places[] = {&self->focusEffect_, &self->unlockEffect_, &self->clearEffect_};
            // If fewer effects were made than asked for, the remaining references stay as they
            // are.
            for (std::size_t i = 0; i < std::min(made.size(), std::size(places)); ++i) {
                if (made[i]) made[i]->SetParent(&self->gameObject(), false);  // destroyed with the screen
                *places[i] = made[i];
            }
        };
        co_await Effects2d::LoadAndInstantiate2dEffectsCoroutine(std::move(names), take);
    }
    static engine::Routine Open(Ref<ChapterSelectionView> self) {
        auto const news = GetClearAnimationInfo(self->played_, self->released_, self->choices_);
        auto* const cleared = news ? self->Find(news->ClearedChapterId) : nullptr;
        auto* const next = news ? self->Find(news->NextChapterId) : nullptr;
        // A released chapter can still lack an object, because GetDisplayChapters skips rows
        // outside 1 to mostRows. Then the plain entrance is played.
        bool const isChange = cleared && next;
        auto* first =
            isChange ? cleared : self->Find(GetInitFocusChapterId(self->played_, self->released_, self->choices_));
        if (!first) first = self->objects_.back().Get();
        self->isOpening_ = true;
        self->CenterOn(*first, 1000);
        self->ChangeFocus(*first);
        auto* along =
            isChange && news->SameTimeAnimationChapterId ? self->Find(*news->SameTimeAnimationChapterId) : nullptr;
        // The middle way has a piece to hold back only if its line is a cross. It waits at Step1
        // until LeaveCleared completes it.
        if (along && along->LineInfo.Type != LineType::Cross) along = nullptr;
        if (along) along->SetNextChapterLineAnimationStep(LineLengthStep::Step1);
        if (isChange)
            cleared->PrepareClear();
        else
            for (auto const& object : self->objects_) object->PrepareEntrance();
        // The second effect is for a chapter that has led to a change without being cleared.
        co_await LoadEffects(self, !cleared || cleared->ChapterData->IsCleared() ? "cmn_ui_clear_1" : "cmn_ui_clear_2");
        co_await Seconds(0.4f);  // until the fade has ended
        if (isChange)
            co_await self->ShowChange(*cleared, *next, along);
        else
            co_await self->ShowEntrance(*first);
        // This comes last, because taps, snapping and OnCenter are ignored until then.
        self->isOpening_ = false;
    }
    // Rows near the first chapter appear one by one, and all further ones together. Then the lines appear.
    engine::Routine ShowEntrance(Ref<ChapterObject> first) {
        int const middle = first->ChapterData->ChapterRowNum;
        for (int row = middle - 3; row <= middle + 3; ++row) {
            bool isAny = false;
            for (auto const& object : objects_) {
                // With the first chapter in row 10, the loop runs from 7 to 13. Row 2 is clamped
                // to 7 and row 20 to 13, so they appear with those rows.
                if (std::clamp(object->ChapterData->ChapterRowNum, middle - 3, middle + 3) != row) continue;
                object->StartRoutine(object->PlayEntranceFirstHalf());
                isAny = true;
            }
            // Rows without chapters cost no time.
            if (isAny) co_await Seconds(0.06f);
        }
        co_await Seconds(0.2f);
        for (auto const& object : objects_) object->PlayEntranceSecondHalf();
        co_await Seconds(0.07f);
        co_await first->PlayFocusOn(focusEffect_, 0.2f);
        co_await Seconds(0.2f);
    }
    // Where ways meet, the last piece of the middle way is also part of the side ways.
    static engine::Routine LeaveCleared(Ref<ChapterObject> cleared, Ref<ChapterObject> along) {
        co_await cleared->PlayClearFocusOff();
        if (along) along->SetNextChapterLineAnimationStep(LineLengthStep::StepMax);
    }
    engine::Routine ShowChange(Ref<ChapterObject> cleared, Ref<ChapterObject> next, Ref<ChapterObject> along) {
        // True when the player comes from a way and the main-line chapter where the ways meet is
        // now open.
        bool const isUnlocked =
            cleared->LineInfo.IsBranchNode && !next->LineInfo.IsBranchNode && !next->ChapterData->IsLocked;
        // A chapter that is about to be unlocked starts with its lock, so that PlayUnlock has
        // something to open. A way that is still locked shows none.
        next->ShowLock(isUnlocked || (next->ChapterData->IsLocked && !next->ChapterData->IsBranchChapter()));
        co_await cleared->PlayClear(clearEffect_);
        co_await background_->PlayBackgroundChangeAnimation(next->ChapterData->StoryId);
        // Started without waiting, so the old chapter loses its focus while the next one gains it.
        cleared->StartRoutine(LeaveCleared(cleared, along));
        if (isUnlocked) next->StartRoutine(next->PlayUnlock(unlockEffect_));
        // The two callbacks let PlayClearFocusOn choose the moment when the chart moves and when
        // the focus changes.
        auto const center = [this, next](int strength) { CenterOn(*next, float(strength)); };
        auto const focus = [this, next] { ChangeFocus(*next); };
        co_await next->PlayClearFocusOn(focusEffect_, center, focus, isUnlocked);
        co_await Seconds(0.2f);
    }

    // ---- selecting a chapter
    void CenterOn(ChapterObject& object, float strength) {
        // While this is set, OnCenter ignores the event, so the code that calls this sets the
        // focus itself with ChangeFocus. The spring strength applies to this one call, and the
        // usual value is put back.
        isCentering_ = true;
        float const usual = std::exchange(_centerOnChild->springStrength, strength);
        _centerOnChild->CenterOn(object.gameObject());
        _centerOnChild->springStrength = usual;
        isCentering_ = false;
    }
    void OnCenter(engine::GameObject& object) {
        auto* const chapter = object.GetComponent<ChapterObject>();
        if (isCentering_ || isOpening_ || !chapter || focused_ == chapter) return;
        // Must come before ChangeFocus, which replaces focused_.
        if (focused_) focused_->StartRoutine(focused_->PlayFocusOff());
        chapter->StartRoutine(chapter->PlayFocusOn(focusEffect_, 0));
        ChangeFocus(*chapter);
    }
    // Changes the state without a focus animation; OnCenter and the opening play that themselves.
    void ChangeFocus(ChapterObject& object) {
        focused_ = object;
        background_->ChangeBackground(object.ChapterData->StoryId, true);
        rewards_->SetClearPresent(*object.ChapterData);
    }
    void Begin(const StoryChapterPtr& chapter) {
        Ui().PlaySe(SeType::SYS_BTN_DECIDE);
        using namespace SelectionProcessing;
        // Despite the parameter's name, this counts played chapters. GetClearAnimationInfo
        // compares it with the new count when the player returns, so both must count the same
        // thing.
        auto const played = std::ranges::count_if(released_, [](auto& one) { return one->IsPlayedChapter(); });
        Execute(FlowChartSteps(), std::make_shared<Parameter>(Parameter{.Summary = summary_,
                                                                        .ChapterData = chapter,
                                                                        .ReleasedChapterNum = int(played),
                                                                        .UnlockedSelections = choices_.now}));
    }

    Ref<BackgroundView> background_;
    Ref<engine::ScrollView> _scrollView;
    Ref<CenterOnChapter> _centerOnChild;
    Ref<SectionInfoPanel> titlePanel_;
    Ref<engine::GameObject> _chapterObjectPrefab;
    Ref<AreaSelInfo> rewards_;
    Ref<engine::GameObject> focusEffect_, unlockEffect_, clearEffect_;
    // Holds the effect files until onClose releases them.
    AssetGroup effects_;

    std::shared_ptr<const ScenarioSummary> summary_;
    SelectedStoryInfo played_;  // the selection when the player returned
    Chapters released_;
    Choices choices_;
    std::vector<Ref<ChapterObject>> objects_;
    Ref<ChapterObject> focused_;
    bool isCentering_ = false, isOpening_ = false, isAnswered_ = false, areOpponentsKnown_ = false,
         areSoundsLoaded_ = false;
};
}  // namespace
// The screen and the snapping class are local to this file, so other code reaches them through
// these names.
ScreenRows StoryChartRows() {
    using engine::TypeOf;
    return {.components = {{"BackgroundView", &TypeOf<BackgroundView>()},
                           {"CenterOnChapter", &TypeOf<CenterOnChapter>()},
                           {"ChapterObject", &TypeOf<ChapterObject>()},
                           {"NextChapterLine", &TypeOf<NextChapterLine>()}},
            .templates = {{"UI/StoryChapterSelectionFlowChart", &TypeOf<ChapterSelectionView>()}}};
}
}  // namespace quivel
