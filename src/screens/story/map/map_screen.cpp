// The chapters of a section on a map. The list at the right selects a chapter, and the map moves there. The round
// button hides the list, and then the map can be dragged. A tap on the selected chapter starts it.
#include <map>

#include "engine/render/particles.h"
#include "engine/tween/tween.h"
#include "framework/assets/asset_paths.h"
#include "framework/data/numbers.h"
#include "game/effects/effect_set_up.h"
#include "game/effects/motion_utils.h"
#include "game/game_assets.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_manager.h"
#include "game/ui/window_resize.h"
#include "masterdata/master.h"
#include "net/requests/account/load_detail.h"
#include "net/requests/story/story_tasks.h"
#include "screens/other/top_bar.h"
#include "screens/rows.h"
#include "screens/shared/answered_screen.h"
#include "screens/shared/texts.h"
#include "screens/story/chart/chapter_rewards.h"
#include "screens/story/chart/section_info_panel.h"
#include "screens/story/dialogs/summary_parts.h"
#include "screens/story/map/chapter_wheel.h"
#include "screens/story/map/map_ground.h"
#include "screens/story/start/chapter_selection_utility.h"
#include "screens/story/start/processing.h"

namespace quivel {
namespace {
using engine::Ref, engine::Seconds, engine::Vec3;
using Chapters = std::vector<StoryChapterPtr>;

// AddFiles passes false to list the file, and SetupMapIcon passes true to load it.
std::string IconPath(bool isFetch) { return GetAssetTypePath("map_icon", AssetLoadPathType::UiStory, isFetch); }

// Ask prepares the data, AddFiles uses the answer to list the files, and Show builds the rows and
// icons. Show then starts one of two routines, ShowUnlock after a new chapter was opened or else
// ShowEntrance. Both end in Begin, which lets the player select. From there on, Update follows the
// list and moves the map.
class AreaSelectUI : public AnsweredScreen {
public:
    // Rows are 80 apart. LIST_TOP is the scroll position at which the first chapter is in front.
    static constexpr int CHAPTERLISTICON_OFFSET_Y = 80, LIST_TOP = 400;
    static constexpr float BG_SCALE_ZOOMOUT = 0.28f, BG_SCALE_ZOOMIN = 0.6f, BG_POS_ZOOMIN_OFFSET_Y = -400;
    static constexpr Vec3 BG_POS_ZOOMOUT{-70, -430, 0};

    void Fields(engine::Binder& b) override {
        b("map", _BG), b("mapIcons", mapIconRoot_), b("playerIcon", PlayerIcon), b("playerClass", playerClass_),
            b("rewards", _chapterRewardPanel);
        b("title", _titlePanel), b("chapters", ChapterListRoot);
        b("list", ChapterListScrollView), b("sphere", _chapterSelectSphere),
            b("listTouch", _chapterListScrollCollision);
        b.Template("chapterOriginal", _chapterSelectButtonOriginal), b.Template("mapIconOriginal", MapIconOriginal);
    }
    void onFirstStart() override {
        // The tutorial gets no top bar and so no way back. SetBackButton allows for the missing
        // bar.
        IsShowFooterMenu = false;
        if (!Story().IsTutorial())
            Ui().CreateTopBar(gameObject(), Text("Story_0002"), StoryChapterSelectionUtility::GetBackScene(Story()),
                              false);
        _chapterSelectSphere->SetOnClick([this] { OnSwitchChapterSelect(); });
        UIBase::onFirstStart();
    }
    void onClose() override {
        AnsweredScreen::onClose();
        Game().GetSoundMgr().UnloadSe(StoryChapterSelectionUtility::CUESHEETNAME_MAP);
        moves_ = {};
        summary_ = nullptr;
        effects_.Release();
        // Taps on the list and on the round button are ignored in this mode until Begin runs at
        // the next opening.
        mode_ = Mode::Opening;
    }
    void Update() override {
        // Before the first Show there are no rows, and the code below needs a valid index_.
        if (buttons_.empty()) return;
        float const step = engine::World::Get().clock().deltaTime;
        // This also runs during the opening, so that the rows follow the selections made by the
        // routines.
        UpdateChapterList(step);
        if (mode_ == Mode::Opening) return;
        // Without dragging, the map heads for the selected chapter in every frame. It therefore
        // returns there by itself once dragging ends. This also holds in Map mode if the chapter
        // doesn't allow dragging.
        if (_BG->IsBGDragEnable())
            _BG->UpdateBGDrag(step);
        else
            mapMoveTarget(_BG->Transition() ? _BG->Transition()->ChapterMoveTime : 1.5f);
        // In Map mode, the list is off the screen and must not change the selection.
        if (mode_ != Mode::Chapters) return;
        _chapterSelectSphere->UpdateArrowAlpha(step);
        FollowList();
    }

private:
    // Begin leads from Opening to Chapters. OnSwitchChapterSelect changes between Chapters and
    // Map.
    enum class Mode { Opening, Chapters, Map };  // Opening: nothing can be selected yet
    static SelectedStoryInfo& Story() { return *Data::SelectedStoryInfo; }
    static const Chapters& All() { return Data::StoryInfo->ChapterDataList; }
    // Needs at least one released chapter, which Show makes sure of, and an index_ set by
    // SelectChapter.
    const StoryChapterData& Chosen() const { return *released_[std::size_t(index_)]; }
    int Last() const { return int(released_.size()) - 1; }

    // ---- opening
    std::vector<TaskPtr> Ask() override {
        isAnswered_ = areOpponentsKnown_ = areSoundsLoaded_ = false;
        // The callback may come after the screen is gone, so it holds a Ref and checks it.
        Game().GetSoundMgr().LoadSe(StoryChapterSelectionUtility::CUESHEETNAME_MAP, [self = Ref(this)] {
            if (self) self->areSoundsLoaded_ = true;
        });
        // The copy has to be made before the next line clears the selection. CheckUnlockChapter
        // and both opening routines read from it which chapter the player came back from.
        played_ = Story();
        Story().ClearInfoForChapterSelectionScene();
        summary_ = std::make_shared<const ScenarioSummary>(Story().SectionId(), Story().SectionClassId());
        if (!Story().IsTutorialCategory()) return {StoryInfoTask(Story())};
        Chapters lessons;  // the tutorial doesn't need the server
        // Without loaded player data, the tutorial counts as finished.
        int const step = Data::Load ? Data::Load->data->userTutorial.tutorial_step : UserTutorial::TUTORIAL_END;
        for (auto const& row : Master::Current()->TutorialAreaSelectList)
            lessons.push_back(std::make_shared<StoryChapterData>(row, step));
        Data::StoryInfo->ChapterDataList = std::move(lessons);
        return {};
    }
    void AddFiles(Names& files) override {
        // GiveUp passes this on, so that it can tell a failure before the answer from one after
        // it.
        isAnswered_ = true;
        StoryChapterSelectionUtility::RegisterMaintenanceChapters(All(), [self = Ref(this)] {
            if (self) self->areOpponentsKnown_ = true;
        });
        // Begin comes first, because AddFiles of the map lists the files for the background and
        // rows chosen there.
        _BG->Begin(Story().SectionData ? *Story().SectionData : StorySectionData(), Story().SectionClassId());
        _BG->AddFiles(files);
        files.push_back(IconPath(false));
        SectionInfoPanel::AddFiles(Story(), files);
        for (auto const& chapter : All()) files.push_back(ChapterSelectButton::GetHeaderPath(*chapter, false));
    }
    // The summary, the chapters in maintenance and the sounds arrive independently of each other.
    // SetupChapterList needs the titles from the summary.
    bool IsReady() const override { return summary_->IsValid() && areOpponentsKnown_ && areSoundsLoaded_; }
    void GiveUp() override { StoryChapterSelectionUtility::GiveUp(Story(), isAnswered_); }
    void Show() override {
        released_.clear();
        for (auto const& chapter : All())
            if (chapter->IsReleased) released_.push_back(chapter);
        // With no chapter, Last() would be -1, and the clamp in SelectChapter and the lookups by
        // index_ would have no valid range.
        if (released_.empty()) throw std::runtime_error("no chapter of this section is open");
        Data::StoryInfo->IsStoryBattleDone = Data::StoryInfo->HasUsedTrialDeck = false;
        _titlePanel->Init(Story());
        if (auto const* const leader = Story().SectionCharaData)
            playerClass_->spriteName = "icon_class_color_" + TwoDigits(int(leader->class_id));
        _BG->LoadBG();
        // Rows and icons must exist before a routine starts, because SelectChapter soon leads to
        // lookups in them by index.
        SetupChapterList();
        SetupMapIcon();
        mode_ = Mode::Opening;
        SetChapterScrollEnable(false);
        // The routine does the first selection. CheckUnlockChapter also makes sure that the values
        // ShowUnlock reads from played_ are present.
        moves_ = StartRoutine(CheckUnlockChapter() ? ShowUnlock(Ref(this)) : ShowEntrance(Ref(this)));
    }
    void SetupChapterList() {
        for (auto const& old : buttons_)
            if (old) old->gameObject().Destroy();
        buttons_.clear();
        for (int i = 0; i <= Last(); ++i) {
            auto const& chapter = released_[std::size_t(i)];
            auto& object = engine::AddChild(ChapterListScrollView->gameObject(), *_chapterSelectButtonOriginal);
            object.SetActive(true);
            // Later chapters sit higher. Row 0 is at -400 and row 3 at -160, so a scroll position
            // of 160 brings row 3 to the front.
            object.SetLocalPosition({0, CHAPTERLISTICON_OFFSET_Y * i - LIST_TOP, 0});
            auto& button = *object.GetComponent<ChapterSelectButton>();
            button.SetChapterData(chapter, summary_->GetData(chapter->ChapterId, {}).Title, *ChapterListScrollView,
                                  [this, i] { OnTouchChapterList(i); });
            buttons_.emplace_back(button);
        }
    }
    void SetupMapIcon() {
        for (auto const& old : icons_)
            if (old) old->Destroy();
        icons_.clear();
        // Chapters without a visible icon get an object, too. The icons thus keep the same index
        // as released_, and Target can move to a chapter whose icon is hidden.
        for (auto const& chapter : released_) {
            auto& icon = engine::AddChild(*mapIconRoot_, *MapIconOriginal);
            icon.name = "mapicon_" + std::to_string(icons_.size());
            icon.GetComponent<engine::Picture>()->mainTexture = GameAssets::Load<engine::Texture>(IconPath(true));
            icon.SetLocalPosition({chapter->MapIconPos[0], chapter->MapIconPos[1], 0});
            icon.SetActive(chapter->IsDisplayMapIcon);
            icons_.emplace_back(icon);
        }
    }

    // ---- selecting a chapter
    void SelectChapter(int index, bool isPlayse, bool isCalcScroll, bool isFirstClear = false) {
        index_ = std::clamp(index, 0, Last());
        // The map counts chapters from 1, while index_ counts from 0.
        _BG->OnChangeSelectChapter(index_ + 1, isFirstClear);
        // During the opening the marks stay hidden. The routines show them when the map has
        // arrived.
        ShowMarks(mode_ == Mode::Chapters);
        ShowChapterEffect();
        _chapterRewardPanel->SetClearPresent(Chosen());
        if (isPlayse) Ui().PlaySe(SeType::SYS_SCROLL);
        // FollowList passes false because the list itself caused the selection, and a jump would
        // pull it out of the player's hand. Otherwise a running spring is stopped first, and the
        // list moves by the difference: from 400 to chapter index 3 at 160, that is -240.
        if (isCalcScroll) {
            ChapterListScrollView->DisableSpring();
            ChapterListScrollView->MoveRelative({0, PlaceOf(index_) - ListY()});
        }
        // Up leads to later chapters, because their rows sit higher. Both flags must be set before
        // OnSelectChapter, which colours the arrows by them.
        _chapterSelectSphere->IsScrollUpEnable = CanScroll() && index_ < Last();
        _chapterSelectSphere->IsScrollDownEnable = CanScroll() && index_ > 0;
        _chapterSelectSphere->OnSelectChapter(mode_ != Mode::Map);
    }
    bool CanScroll() const { return !Story().IsTutorial() && Last() > 0; }
    float ListY() const { return ChapterListScrollView->gameObject().LocalPosition().y; }
    // The scroll position that puts this row in front. It falls as the index rises, so
    // PlaceOf(Last()) is the lower end of the range.
    static float PlaceOf(int index) { return float(LIST_TOP - CHAPTERLISTICON_OFFSET_Y * index); }
    void UpdateChapterList(float step) {
        for (int i = 0; i <= Last(); ++i)
            buttons_[std::size_t(i)]->UpdateSelectStatus(i == index_, Story().IsTutorial(), ListY(), step);
    }
    // The chapter in the middle is selected. When the player releases the list, it snaps to that chapter.
    void FollowList() {
        auto const& input = engine::Input::Get();
        auto& list = *ChapterListScrollView;
        // With five chapters, the list rests between 80 and 400. A position of 430 gives 30, 50
        // gives -30, and positions between the ends give 0.
        float const beyond = ListY() - std::clamp(ListY(), PlaceOf(Last()), PlaceOf(0));
        if (input.isDown && list.IsDragging() && beyond != 0)
            _chapterSelectSphere->UpdateRotationOnScroll(beyond);
        else if (!input.isDown)
            _chapterSelectSphere->ResetRotationOnScroll();
        // At a scroll position of 250, (400 - 250) / 80 = 1.875 rounds to index 2. The clamp
        // covers a list that was pulled beyond its end.
        int const index = std::clamp(int(std::lround((LIST_TOP - ListY()) / CHAPTERLISTICON_OFFSET_Y)), 0, Last());
        if (index != index_) SelectChapter(index, true, false);
        // The list snaps once it is free and slow. Without the limit on the momentum, a quick
        // flick would be caught at the nearest row. The half unit of tolerance keeps the spring
        // from starting again when the row is already in place.
        if (!list.IsDragging() && std::abs(ListY() - PlaceOf(index_)) > 0.5f && std::abs(list.currentMomentum.y) < 60 &&
            !input.isDown)
            list.SpringTo({0, PlaceOf(index_)}, 12);
    }
    void OnTouchChapterList(int index) {
        if (mode_ != Mode::Chapters) return;
        // The first tap on a row brings it to the front, and a tap on the row in front starts it.
        // In the tutorial, taps on other rows do nothing.
        if (index == index_) {
            Ui().PlaySe(SeType::SYS_BTN_DECIDE);
            if (tapEffect_) tapEffect_->SetActive(false);
            return ExecuteSelectionProcessings();
        }
        if (!Story().IsTutorial()) SelectChapter(index, true, true);
    }
    // The number of released chapters and the replayed index are handed on with the chapter. The
    // next opening reads values of the same names from played_ to choose its animation. The
    // replayed index stays empty for a chapter that hasn't been played.
    void ExecuteSelectionProcessings() {
        using namespace SelectionProcessing;
        auto const& chapter = released_[std::size_t(index_)];
        Execute(Story().IsTutorialCategory() ? TutorialSteps() : ChapterMapSteps(),
                std::make_shared<Parameter>(
                    Parameter{.Summary = summary_,
                              .ChapterData = chapter,
                              .ReleasedChapterNum = int(released_.size()),
                              .ReplayChapterIndex = chapter->IsPlayedChapter() ? std::optional(index_) : std::nullopt,
                              .OnSummaryCancel = [self = Ref(this)] {
                                  // The tap that opened the summary has hidden the hand, so a
                                  // cancel shows it again.
                                  if (self) self->PointAtNewestChapter();
                              }}));
    }

    // ---- the map
    Vec3 Target() const {
        // Icon positions are in the units of the map, so they are scaled first. An icon at (500,
        // 300) becomes (300, 180), and the map has to be at (-300, -580) to bring it to the focus
        // point at (0, -400). This holds for the zoomed scale, whatever the current one is.
        auto const place = icons_[std::size_t(index_)]->LocalPosition() * BG_SCALE_ZOOMIN;
        return {-place.x, BG_POS_ZOOMIN_OFFSET_Y - place.y, 0};
    }
    void mapMoveTarget(float time) {
        // A time of 0 sets the position at once. Some chapters use it because their map belongs to
        // another section, and a slide across it would make no sense.
        if (time == 0)
            _BG->Root().SetLocalPosition(Target());
        else
            engine::tween::MoveToward(_BG->Root(), Target(), time, true);
    }
    // Shows the player's position at the selected chapter. Its glow depends on the player's progress.
    void ShowMarks(bool isShown) {
        isShown &= Chosen().IsDisplayMapIcon;
        PlayerIcon->SetActive(isShown);
        // Both glows are turned off first, because the chapter before may have used the other one.
        for (auto const& effect : {clearedEffect_, newEffect_})
            if (effect) effect->SetActive(false);
        auto const& effect = Chosen().IsPlayedChapter() ? clearedEffect_ : newEffect_;
        if (!isShown) return;
        // Before LoadEffects has finished, the effect is empty. PlayAt and the colour change below
        // both allow for that.
        PlayAt(effect, *icons_[std::size_t(index_)]);
        constexpr engine::Color gold{1, 0.75f, 0.25f, 1}, pale{0.75f, 0.85f, 0.95f, 1};  // completed; only read
        if (effect && Chosen().IsPlayedChapter())
            MotionUtils::ChangeParticleSystemColor(*effect, Chosen().IsCleared() ? gold : pale);
    }
    // Some chapters have an effect in front of the map. It continues if the next chapter has the same one.
    void ShowChapterEffect() {
        auto const& wanted = Chosen().ChapterEffectPath;
        if (wanted == _playingEffect) return;
        // The first pass stops the old effect and the second one starts the new one. An empty path
        // has no entry in the map, so a chapter without an effect just stops the old one.
        for (bool const isNext : {false, true}) {
            auto const found = chapterEffects_.find(isNext ? wanted : _playingEffect);
            auto* const particles = found != chapterEffects_.end() && found->second
                                        ? found->second->GetComponent<engine::ParticleSystem>()
                                        : nullptr;
            if (!particles) continue;
            particles->gameObject().SetActive(true);
            isNext ? particles->Play() : particles->Stop();  // existing particles finish first
        }
        // While the effects are still loading, nothing is noted as playing. The call at the end of
        // LoadEffects then still sees a difference and starts the effect.
        if (!chapterEffects_.empty()) _playingEffect = wanted;
    }
    // Moves the one existing object to its new place, so an effect shows at one place at a time.
    // Turning it off and on starts it from the beginning.
    static void PlayAt(const Ref<engine::GameObject>& effect, engine::GameObject& at) {
        if (!effect) return;
        effect->SetParent(&at, false);
        effect->SetLocalPosition(Vec3(0));
        effect->SetLayer(at.layer, true);
        effect->SetActive(false);
        effect->SetActive(true);
    }
    static engine::Routine LoadEffects(Ref<AreaSelectUI> self) {
        // The first six names belong to the six fields in places below, matched by position.
        // Change both lists together.
        std::vector<std::string> names{"cmn_map_mapicon_cleared", "cmn_map_mapicon_notcleared",
                                       "cmn_map_chapter_1",       "cmn_ui_clear_1",
                                       "cmn_ui_clear_2",          "cmn_guide_tap_1"};
        auto const common = names.size();
        // Chapters can share an effect, and it is loaded once.
        for (auto const& chapter : self->released_)
            if (auto const& own = chapter->ChapterEffectPath; !own.empty() && !std::ranges::count(names, own))
                names.push_back(own);
        auto const take = [self, common, names](const Effects2d::Objects& made, const Effects2d::Names& files) {
            if (!self) return;
            self->effects_.Load(files);
            Ref<engine::GameObject>* const places[] = {&self->clearedEffect_, &self->newEffect_,  &self->openEffect_,
                                                       &self->doneEffect_,    &self->readEffect_, &self->tapEffect_};
            for (std::size_t i = 0; i < std::min(made.size(), std::size(places)); ++i) {
                if (made[i]) made[i]->SetParent(&self->gameObject(), false);  // destroyed with the screen
                *places[i] = made[i];
            }
            for (auto i = common; i < made.size(); ++i) {
                if (!made[i]) continue;
                // The parent is the object of the map component and not Root(), which is the part
                // that moves. The effect therefore stays in place while the map slides below it.
                made[i]->SetParent(&self->_BG->gameObject(), false);
                made[i]->SetLocalPosition({0, BG_POS_ZOOMIN_OFFSET_Y, 0});  // in the middle of the screen
                made[i]->SetLayer(self->gameObject().layer, true);
                self->chapterEffects_[names[i]] = made[i];
            }
            // The opening selects a chapter before the effects are loaded, so its effect starts
            // here.
            self->ShowChapterEffect();
        };
        co_await Effects2d::LoadAndInstantiate2dEffectsCoroutine(std::move(names), take);
    }

    // ---- the animation at the opening, which zooms from the whole map to the chapter
    static float OverviewScale() {  // covers wide and tall screens
        auto const screen = engine::ScreenSize();
        // The map reaches 1536 up and down from its centre, which lies 30 below the focus point in
        // the overview. With a screen height of 1000, (500 + 30) / 1536 = 0.345 is needed. This is
        // more than 0.28, so it wins unless a wide screen needs still more.
        float const isBelow = std::abs(BG_POS_ZOOMOUT.y - BG_POS_ZOOMIN_OFFSET_Y),
                    tall = (Ui().UIManagerRoot->Size().y / 2 + isBelow) / AreaSelectBG::HALF_HEIGHT;
        bool const isWide = AspectCamera::SafeAreaRate < 1;
        float const wide = isWide ? screen.x / screen.y / AspectCamera::LOWER_LIMIT_ASPECT_RATIO_RECIPROCAL : 1;
        return std::max(BG_SCALE_ZOOMOUT * wide, tall);
    }
    static engine::Routine ShowEntrance(Ref<AreaSelectUI> self) {
        // After a replay, the chapter that follows is selected. With five chapters, index 2 leads
        // to 3, while index 4 or no replay leads to the newest one, 4.
        int const last = self->Last(), replayed = self->played_.ReplayChapterIndex.value_or(last);
        self->SelectChapter(replayed < last ? replayed + 1 : last, false, true);
        // The list and panels wait outside the screen until the zoom is over.
        self->MoveParts(false, true);
        auto& map = self->_BG->Root();
        map.SetLocalScale(Vec3(OverviewScale()));
        map.SetLocalPosition(BG_POS_ZOOMOUT);
        // The whole map stays in view until the effects are loaded, so that the zoom runs without
        // a break.
        co_await LoadEffects(self);
        co_await Seconds(1);
        // Zoom and movement use the same time and ease, so they arrive together at the place that
        // Target computes for the final scale. Update doesn't interfere, because it leaves the map
        // alone while the mode is Opening.
        engine::tween::ScaleTo(map, {.vector = Vec3(BG_SCALE_ZOOMIN), .time = 1, .ease = engine::Ease::InOutCubic});
        engine::tween::MoveTo(map,
                              {.vector = self->Target(), .time = 1, .ease = engine::Ease::InOutCubic, .isLocal = true});
        co_await Seconds(1);
        self->MoveParts(true, false);
        self->ShowMarks(true);
        co_await Seconds(0.5f);
        self->PointAtNewestChapter();
        self->Begin();
    }
    // In the tutorial, a hand shows where to tap.
    void PointAtNewestChapter() {
        if (!Story().IsTutorial()) return;
        PlayAt(tapEffect_, buttons_.back()->TapEffectLocator());
        // This has to follow PlayAt, which sets the position to zero.
        if (tapEffect_) tapEffect_->SetLocalPosition({0, -34, 0});  // doesn't cover the name
    }
    void Begin() {
        // Taps count from here on, so this must come last in both opening routines.
        mode_ = Mode::Chapters;
        SetChapterScrollEnable(CanScroll());
        SetBackButton(true);
        _chapterSelectSphere->UpdateChapterSelectStatus(true, !Story().IsTutorial());
    }

    // ---- showing the way to a newly unlocked chapter
    bool CheckUnlockChapter() const {
        // The unlock animation needs a chapter the player came back from and a higher number of
        // released chapters than before, for example 4 instead of 3. It is left out if the chapter
        // that follows has already been played.
        if (Story().IsTutorialCategory() || !played_.ReleasedChapterNum || !played_.ChapterData) return false;
        auto const next = Data::StoryInfo->FindChapterData(played_.ChapterData->NextChapterId);
        return !(next && next->IsPlayedChapter()) && *played_.ReleasedChapterNum < int(released_.size());
    }
    static engine::Routine ShowUnlock(Ref<AreaSelectUI> self) {
        // Starts at the chapter that was the newest before. With three released chapters, that is
        // index 2.
        self->SelectChapter(*self->played_.ReleasedChapterNum - 1, false, true);
        self->MoveParts(true, true);
        self->_BG->Root().SetLocalScale(Vec3(BG_SCALE_ZOOMIN));
        self->mapMoveTarget(0);
        auto& played = *self->buttons_[std::size_t(self->index_)];
        auto& opened = *self->icons_.back();
        // Setup has already shown the label and the new icon. Both are hidden again, so that the
        // animation can bring them in.
        played.SetClearVisible(false);
        opened.SetActive(false);
        self->SetBackButton(false);
        co_await LoadEffects(self);
        co_await Seconds(0.4f);  // until the fade has ended
        // the completed chapter
        auto const* extra = self->_BG->Extra();
        // Runs alongside this routine instead of being awaited. The wait further down includes its
        // delay, so the effect has begun before the map moves on.
        self->StartRoutine(self->_BG->SetClearEffect());
        Ui().PlaySe(SeType::SYS_MAP_CLEAR);
        played.SetClearVisible(true);  // needed for its effect; the text appears later
        played.ClearLabel().SetEnabled(false);
        PlayAt(self->Chosen().IsCleared() ? self->doneEffect_ : self->readEffect_, played.ClearLabel().gameObject());
        co_await Seconds(0.4f);
        played.ClearLabel().SetEnabled(true);
        co_await Seconds(0.7f + (extra ? extra->FirstClearEffectDelayTime : 0));
        if (extra && extra->FirstClearMoveDelayTime > 0) {
            // The completed chapter is index_ + 1 when counted from 1, so + 2 is the next one. Its
            // tiles appear under the effect before the selection moves.
            self->_BG->ShowTilesOf(self->index_ + 2);
            co_await Seconds(extra->FirstClearMoveDelayTime);
        }
        // the new chapter
        self->SelectChapter(self->Last(), false, true, true);
        Ui().PlaySe(SeType::SYS_MAP_CAMERA_MOVE);
        // The selection above has just set this row, which supplies the times for the move.
        auto const* way = self->_BG->Transition();
        constexpr float NEWCHAPTER_FOCUS_SEC = 1, MAPICON_ENABLE_THRESHOLD = 0.55f;
        float const length = NEWCHAPTER_FOCUS_SEC + (way ? way->FirstClearMoveOutDelayTime : 0);
        // Update doesn't move the map during the opening, so this loop does it in each frame. For
        // chapter 1 of section 9, it lasts 1 + 0.5 s, and the move time of 0 puts the map in place
        // at once.
        for (float passed = 0; passed < length; passed += engine::World::Get().clock().deltaTime) {
            self->mapMoveTarget(way ? way->ChapterMoveTime : NEWCHAPTER_FOCUS_SEC);
            // The new icon appears in the last 0.55 s, which is after 0.45 s of a loop that lasts
            // one second. ActiveSelf makes this happen once.
            if (length - passed < MAPICON_ENABLE_THRESHOLD && !opened.ActiveSelf() && self->Chosen().IsDisplayMapIcon) {
                opened.SetActive(true);
                PlayAt(self->openEffect_, opened);
                Ui().PlaySe(SeType::SYS_MAP_NEW_AREA_RELEASE);
            }
            co_await engine::NextFrame();
        }
        // The selection above hid the marks because the mode was still Opening.
        self->ShowMarks(true);
        self->Begin();
    }

    // ---- switching between list and map
    void OnSwitchChapterSelect() {
        if (mode_ == Mode::Opening || Story().IsTutorial()) return;
        // Tells what will be shown after the switch, not what is shown now.
        bool const isList = mode_ == Mode::Map;
        mode_ = isList ? Mode::Chapters : Mode::Map;
        Ui().PlaySe(isList ? SeType::SYS_TOGGLE_ON : SeType::SYS_TOGGLE_OFF);
        _chapterSelectSphere->UpdateChapterSelectStatus(isList, true);
        MoveParts(isList, false);
        SetChapterScrollEnable(isList);
        // When the list returns, dragging ends, and Update brings the map back to the selected
        // chapter.
        _BG->SetBGDragEnable(!isList && Chosen().IsEnableDragMapBG);
        ShowMarks(isList);
    }
    void SetChapterScrollEnable(bool isOn) {
        ChapterListScrollView->SetEnabled(isOn);
        _chapterListScrollCollision->SetActive(isOn);
        // A drag can also start on a row, so the rows have to be switched together with the list.
        for (auto const& button : buttons_) button->SetScrollEnable(isOn);
    }
    void MoveParts(bool isIn, bool isImmediate) {
        constexpr float CHAPTERLIST_X_IN = -200, CHAPTERLIST_X_OUT = 400, TITLEPANEL_X_OUT = 949;
        // No title scrolls during the slide. The callback starts the marquee of the row selected
        // at that time, which may differ from the one at the start.
        for (auto const& button : buttons_) button->SetMarqueeEnable(false);
        SlideTo(*ChapterListRoot, isIn ? CHAPTERLIST_X_IN : CHAPTERLIST_X_OUT, isImmediate, [self = Ref(this), isIn] {
            if (self && isIn) self->buttons_[std::size_t(self->index_)]->SetMarqueeEnable(true);
        });
        SlideTo(_titlePanel->gameObject(), isIn ? 0 : TITLEPANEL_X_OUT, isImmediate);
        _chapterRewardPanel->MoveToScreen(isIn, isImmediate);
    }
    void SetBackButton(bool isOn) {
        if (auto* const bar = gameObject().GetComponentInChildren<TopBar>(true)) bar->SetBackButtonEnable(isOn);
    }

    Ref<AreaSelectBG> _BG;
    Ref<SectionInfoPanel> _titlePanel;
    Ref<engine::GameObject> mapIconRoot_, PlayerIcon, ChapterListRoot, _chapterListScrollCollision,
        _chapterSelectButtonOriginal, MapIconOriginal;
    Ref<engine::Sprite> playerClass_;
    Ref<engine::ScrollView> ChapterListScrollView;
    Ref<ChapterSelectSphere> _chapterSelectSphere;
    Ref<AreaSelInfo> _chapterRewardPanel;
    Ref<engine::GameObject> clearedEffect_, newEffect_, openEffect_, doneEffect_, readEffect_, tapEffect_;
    // The key is the ChapterEffectPath of the chapters that use the effect.
    std::map<std::string, Ref<engine::GameObject>, std::less<>> chapterEffects_;
    std::string _playingEffect;
    AssetGroup effects_;

    std::shared_ptr<const ScenarioSummary> summary_;
    SelectedStoryInfo played_;  // the selection when the player returned
    // buttons_ and icons_ have one entry for each of these chapters, in the same order. index_ is
    // valid for all three.
    Chapters released_;
    std::vector<Ref<ChapterSelectButton>> buttons_;
    std::vector<Ref<engine::GameObject>> icons_;
    // Counts from 0 within released_, not within the full list of the section.
    int index_ = 0;
    bool isAnswered_ = false, areOpponentsKnown_ = false, areSoundsLoaded_ = false;
    Mode mode_ = Mode::Opening;
    engine::RunningRoutine moves_;
};
}  // namespace
// AreaSelectUI is local to this file, so this table is how the rest of the program gets at the
// screen. It connects the names of components and templates with their types.
ScreenRows StoryRows() {
    using engine::TypeOf;
    std::vector<engine::ComponentRow> parts{{"AreaSelInfo", &TypeOf<AreaSelInfo>()},
                                            {"SectionInfoPanel", &TypeOf<SectionInfoPanel>()},
                                            {"AreaSelectBG", &TypeOf<AreaSelectBG>()},
                                            {"ChapterSelectButton", &TypeOf<ChapterSelectButton>()},
                                            {"ChapterSelectSphere", &TypeOf<ChapterSelectSphere>()}};
    // The parts of the summary dialog are added here, so that the caller gets them in the same
    // table.
    for (auto const& row : StorySummaryComponents()) parts.push_back(row);
    return {.components = std::move(parts),
            .templates = {{"UI/AreaSelect", &TypeOf<AreaSelectUI>()},
                          {"UI/layoutParts/ChapterRewards", &TypeOf<AreaSelInfo>()},
                          {"UI/layoutParts/SectionInfoPanel", &TypeOf<SectionInfoPanel>()}}};
}
}  // namespace quivel
