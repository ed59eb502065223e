// The chapters of a section as a flow chart: he drags it, and whichever chapter comes to rest in the middle can be
// begun. Back from a chapter, he sees what it has opened.
#include "engine/ui/lists.h"
#include "engine/ui/scroll_view.h"
#include "framework/assets/asset_paths.h"
#include "framework/data/numbers.h"
#include "game/effects/effect_set_up.h"
#include "game/game_assets.h"
#include "game/ui/ui_manager.h"
#include "net/requests/story/story_tasks.h"
#include "screens/rows.h"
#include "screens/shared/answered_screen.h"
#include "screens/shared/texts.h"
#include "screens/story/chart/chapter_object.h"
#include "screens/story/chart/chapter_rewards.h"
#include "screens/story/chart/chart_background.h"
#include "screens/story/start/chapter_selection_utility.h"
#include "screens/story/start/processing.h"

namespace quivel {
using namespace FlowChart;
using engine::Ref, engine::Seconds;

namespace {
// The chart rests on chapters, wherever in it they stand.
class CenterOnChapter : public engine::CenterOnChild {
protected:
    std::vector<engine::GameObject*> Candidates() const override {
        std::vector<engine::GameObject*> all;
        for (auto* object : gameObject().Children())
            if (object->ActiveSelf() && object->GetComponent<ChapterObject>()) all.push_back(object);
        return all;
    }
};

std::string HeaderOf(const StoryChapterData& chapter, bool isFetch) {
    return GetAssetTypePath("story_chapter_header_" + TwoDigits(chapter.ChapterButtonBgId),
                            AssetLoadPathType::StoryChapterHeader, isFetch);
}

class ChapterSelectionView : public AnsweredScreen {
public:
    void Fields(engine::Binder& b) override {
        b("background", background_), b("scrollView", _scrollView), b("chart", _centerOnChild),
            b("sectionName", sectionName_), b("rewards", rewards_);
        b.Template("chapterOriginal", _chapterObjectPrefab);
    }
    void onFirstStart() override {
        IsShowFooterMenu = false;
        Ui().CreateTopBar(gameObject(), Text("Story_0002"), StoryChapterSelectionUtility::GetBackScene(Story()), false);
        _centerOnChild->onCenter.Add([this](engine::GameObject& object) { OnCenter(object); });
        UIBase::onFirstStart();
    }
    void onClose() override {
        AnsweredScreen::onClose();
        summary_ = nullptr;
        effects_.Release();
    }

private:
    static SelectedStoryInfo& Story() { return *Data::SelectedStoryInfo; }
    static const Chapters& All() { return Data::StoryInfo->ChapterDataList; }

    // ---- opening
    std::vector<TaskPtr> Ask() override {
        isAnswered_ = areOpponentsKnown_ = false;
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
        files = NextChapterLine::Files();
        for (bool const isOpen : {true, false}) files.push_back(ChapterObject::Icon(isOpen, false));
        files.push_back(ChapterObject::LockIcon(false));
        background_->Init(Story().SectionData->BackGroundId, All());
        background_->AddFiles(files);
        for (auto const& chapter : All()) files.push_back(HeaderOf(*chapter, false));
    }
    bool IsReady() const override { return summary_->IsValid() && areOpponentsKnown_; }
    void GiveUp() override { StoryChapterSelectionUtility::GiveUp(Story(), isAnswered_); }
    void Show() override {
        released_.clear();
        choices_ = {played_.UnlockedSelections, {}};
        for (auto const& chapter : All()) {
            if (!chapter->IsReleased) continue;
            released_.push_back(chapter);
            if (!chapter->IsLocked && !chapter->SelectionTextId.empty()) choices_.now.push_back(chapter->ChapterId);
        }
        auto const& section = *Story().SectionData;
        background_->LoadEffects();
        sectionName_->text = section.Name;
        Data::StoryInfo->IsStoryBattleDone = Data::StoryInfo->HasUsedTrialDeck = false;
        MakeChapters();
        if (objects_.empty()) throw std::runtime_error("no chapter of this section can be shown");
        StartRoutine(Open(Ref(this)));
    }
    void MakeChapters() {
        for (auto const& old : objects_)
            if (old) old->gameObject().Destroy();
        objects_.clear();
        focused_ = {};
        int const columns = CalcMaxSameRowChapterNum(released_);
        _scrollView->movement =
            columns < 2 ? engine::ScrollView::Movement::Vertical : engine::ScrollView::Movement::Unrestricted;
        for (auto const& chapter : GetDisplayChapters(All())) {
            auto& object = engine::AddChild(_centerOnChild->gameObject(), *_chapterObjectPrefab);
            object.name = "chapter" + chapter->ChapterId;
            object.SetActive(true);
            object.SetLocalPosition({PosToOffSet(ColumnOf(*chapter), columns) * COLUMN_WIDTH,
                                     float(chapter->ChapterRowNum - 1) * ROW_HEIGHT, 0});
            auto& shown = *object.GetComponent<ChapterObject>();
            ChapterObject::Texts const texts{summary_->GetData(chapter->ChapterId, {}).Title,
                                             chapter->SelectionTextId.empty() ? "" : Text(chapter->SelectionTextId)};
            shown.Init(chapter, GameAssets::Load<engine::Texture>(HeaderOf(*chapter, true)), texts, [this, chapter] {
                if (focused_ && focused_->ChapterData == chapter) Begin(chapter);
            });
            shown.ShowLine(GetLineInfo(All(), *chapter, choices_));
            objects_.emplace_back(shown);
        }
    }
    ChapterObject* Find(std::string_view id) const {
        for (auto const& object : objects_)
            if (object->ChapterData->ChapterId == id) return object.Get();
        return nullptr;
    }

    // ---- what moves when it opens
    static engine::Routine LoadEffects(Ref<ChapterSelectionView> self, std::string clear) {
        std::vector<std::string> names{"scn_chapterselect_icon_1", "cmn_ui_unlock_1", std::move(clear)};
        auto const take = [self](const Effects2d::Objects& made, const Effects2d::Names& files) {
            if (!self) return;
            self->effects_.Load(files);
            Ref<engine::GameObject>* const places[] = {&self->focusEffect_, &self->unlockEffect_, &self->clearEffect_};
            for (std::size_t i = 0; i < std::min(made.size(), std::size(places)); ++i) {
                if (made[i]) made[i]->SetParent(&self->gameObject(), false);  // it goes with the screen
                *places[i] = made[i];
            }
        };
        co_await Effects2d::LoadAndInstantiate2dEffectsCoroutine(std::move(names), take);
    }
    static engine::Routine Open(Ref<ChapterSelectionView> self) {
        auto const news = GetClearAnimationInfo(self->played_, self->released_, self->choices_);
        auto* const cleared = news ? self->Find(news->ClearedChapterId) : nullptr;
        auto* const next = news ? self->Find(news->NextChapterId) : nullptr;
        bool const isChange = cleared && next;
        auto* first =
            isChange ? cleared : self->Find(GetInitFocusChapterId(self->played_, self->released_, self->choices_));
        if (!first) first = self->objects_.back().Get();
        self->isOpening_ = true;
        self->CenterOn(*first, 1000);
        self->ChangeFocus(*first);
        if (isChange)
            cleared->PrepareClear();
        else
            for (auto const& object : self->objects_) object->PrepareEntrance();
        co_await LoadEffects(self, !cleared || cleared->ChapterData->IsCleared() ? "cmn_ui_clear_1" : "cmn_ui_clear_2");
        co_await Seconds(0.4f);  // the fade
        if (isChange)
            co_await self->ShowChange(*cleared, *next);
        else
            co_await self->ShowEntrance(*first);
        self->isOpening_ = false;
    }
    // The rows around the first one come one by one, the others with their neighbours.
    engine::Routine ShowEntrance(Ref<ChapterObject> first) {
        int const middle = first->ChapterData->ChapterRowNum;
        for (int row = middle - 2; row <= middle + 2; ++row) {
            for (auto const& object : objects_) {
                int const own = std::clamp(object->ChapterData->ChapterRowNum, middle - 2, middle + 2);
                if (own == row) object->StartRoutine(object->PlayEntrance());
            }
            co_await Seconds(0.06f);
        }
        co_await Seconds(0.3f);
        co_await first->PlayFocusOn(focusEffect_, 0.2f);
    }
    engine::Routine ShowChange(Ref<ChapterObject> cleared, Ref<ChapterObject> next) {
        bool const isUnlocked =
            cleared->LineInfo.IsBranchNode && !next->LineInfo.IsBranchNode && !next->ChapterData->IsLocked;
        next->ShowLock(isUnlocked || (next->ChapterData->IsLocked && !next->ChapterData->IsBranchChapter()));
        co_await cleared->PlayClear(clearEffect_);
        co_await background_->PlayBackgroundChangeAnimation(next->ChapterData->StoryId);
        cleared->StartRoutine(cleared->PlayClearFocusOff());
        if (isUnlocked) next->StartRoutine(next->PlayUnlock(unlockEffect_));
        auto const center = [this, next](int strength) { CenterOn(*next, float(strength)); };
        auto const focus = [this, next] { ChangeFocus(*next); };
        co_await next->PlayClearFocusOn(focusEffect_, center, focus, isUnlocked);
        co_await Seconds(0.2f);
    }

    // ---- the chapter in the middle
    void CenterOn(ChapterObject& object, float strength) {
        isCentering_ = true;
        float const usual = std::exchange(_centerOnChild->springStrength, strength);
        _centerOnChild->CenterOn(object.gameObject());
        _centerOnChild->springStrength = usual;
        isCentering_ = false;
    }
    void OnCenter(engine::GameObject& object) {
        auto* const chapter = object.GetComponent<ChapterObject>();
        if (isCentering_ || isOpening_ || !chapter || focused_ == chapter) return;
        if (focused_) focused_->StartRoutine(focused_->PlayFocusOff());
        chapter->StartRoutine(chapter->PlayFocusOn(focusEffect_, 0));
        ChangeFocus(*chapter);
    }
    void ChangeFocus(ChapterObject& object) {
        focused_ = object;
        background_->ChangeBackground(object.ChapterData->StoryId, true);
        rewards_->SetClearPresent(*object.ChapterData);
    }
    void Begin(const StoryChapterPtr& chapter) {
        if (isOpening_) return;
        Ui().PlaySe(SeType::SYS_BTN_DECIDE);
        using namespace SelectionProcessing;
        auto const played = std::ranges::count_if(released_, [](auto& one) { return one->IsPlayedChapter(); });
        Execute(FlowChartSteps(), std::make_shared<Parameter>(Parameter{.Summary = summary_,
                                                                        .ChapterData = chapter,
                                                                        .ReleasedChapterNum = int(played),
                                                                        .UnlockedSelections = choices_.now}));
    }

    Ref<BackgroundView> background_;
    Ref<engine::ScrollView> _scrollView;
    Ref<CenterOnChapter> _centerOnChild;
    Ref<engine::Label> sectionName_;
    Ref<engine::GameObject> _chapterObjectPrefab;
    Ref<AreaSelInfo> rewards_;
    Ref<engine::GameObject> focusEffect_, unlockEffect_, clearEffect_;
    AssetGroup effects_;

    std::shared_ptr<const ScenarioSummary> summary_;
    SelectedStoryInfo played_;  // as he came back
    Chapters released_;
    Choices choices_;
    std::vector<Ref<ChapterObject>> objects_;
    Ref<ChapterObject> focused_;
    bool isCentering_ = false, isOpening_ = false, isAnswered_ = false, areOpponentsKnown_ = false;
};
}  // namespace
ScreenRows StoryChartRows() {
    using engine::TypeOf;
    return {.components = {{"BackgroundView", &TypeOf<BackgroundView>()},
                           {"CenterOnChapter", &TypeOf<CenterOnChapter>()},
                           {"ChapterObject", &TypeOf<ChapterObject>()},
                           {"NextChapterLine", &TypeOf<NextChapterLine>()}},
            .templates = {{"UI/StoryChapterSelectionFlowChart", &TypeOf<ChapterSelectionView>()}}};
}
}  // namespace quivel
