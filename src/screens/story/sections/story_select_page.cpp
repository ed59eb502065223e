// All stories, six on a page. A tap opens the story's leaders or its chapters.
#include "screens/story/sections/story_select_page.h"

#include <cmath>

#include "engine/tween/tween.h"
#include "engine/ui/lists.h"
#include "framework/assets/asset_paths.h"
#include "framework/data/numbers.h"
#include "game/dialog/dialog_base.h"
#include "game/effects/effect_set_up.h"
#include "game/game_assets.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "game/ui/ui_manager.h"
#include "game/widgets/moving_parts.h"
#include "game/widgets/page_flick.h"
#include "masterdata/master.h"
#include "net/requests/home/my_page_tasks.h"
#include "net/requests/story/story_tasks.h"
#include "screens/decks/class_selection.h"
#include "screens/home/first_guide.h"
#include "screens/home/footer.h"
#include "screens/home/my_page_menu.h"
#include "screens/other/top_bar.h"
#include "screens/rows.h"
#include "screens/shared/answered_screen.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;

namespace {
std::string TitleText(std::string_view key) { return std::string(Master::Current()->GetStorySectionTitleText(key)); }
// Section names can hold line breaks, which would split the sentence they are put into.
std::string OneLine(std::string text) {
    std::ranges::replace(text, '\n', ' ');
    return text;
}
// Callers pass false for isFetch when listing files to load and true when fetching the loaded
// texture. Both paths must come from the same name and state.
std::string PictureOf(const StorySectionData& section, const char* state, bool isFetch) {
    return GetAssetTypePath(section.ImageName + state, AssetLoadPathType::UiStory, isFetch);
}

// A story's summary. Its picture appears when it is loaded.
class StorySectionSummaryDialog : public engine::Component {
public:
    void Fields(engine::Binder& b) override {
        b("backGround", _textureBackGround), b("summary", _labelSectionSummary), b("frame", _spriteSummaryFrame);
        b.Template("detailLine", _spriteSummaryDetailLine);
    }
    // The section number is part of the keys for title and text and of the picture's name. The
    // text is set at once, while the picture follows in a callback.
    static void Create(int sectionId) {
        auto const number = TwoDigits(sectionId);
        auto* const dialog = UiHost::Get().OpenDialog({.size = DialogSize::XL,
                                                       .title = TitleText("story_section_summary_title_" + number),
                                                       .layout = DialogButtonLayout::CloseBtn});
        if (!dialog) return;
        auto& self =
            *dialog->Fill(UiHost::Get().Template("storySectionSummary")).GetComponent<StorySectionSummaryDialog>();
        self.SetSummaryText(TitleText("story_section_summary_text_" + number));
        auto const name = "bg_story_section_summary_" + number;
        constexpr auto type = AssetLoadPathType::UiStorySectionSummary;
        // The dialog can be closed before the picture arrives, so the callback holds a Ref and
        // tests it instead of keeping a plain pointer.
        self.picture_.Load({GetAssetTypePath(name, type, false)}, [self = Ref(self), name] {
            if (self)
                self->_textureBackGround->mainTexture =
                    GameAssets::Load<engine::Texture>(GetAssetTypePath(name, type, true));
        });
    }

private:
    // Draws a line below each line of text, and adjusts the frame to the text's height.
    void SetSummaryText(std::string text) {
        // The text must be set before its size is read, since the frame and the lines are computed
        // from the printed height.
        _labelSectionSummary->text = std::move(text);
        float const height = _labelSectionSummary->PrintedSize().y;
        // Rounding makes up for the spacing that the last line lacks. With a printed size of 24
        // and a spacing of 10 the pitch is 34; a height of 92 gives 2.7, so 3 lines. Empty text
        // still gets one line.
        int const pitch = _labelSectionSummary->PrintedFontSize() + _labelSectionSummary->spacingY,
                  lines = std::max(1, int(std::lround(height / float(pitch))));
        constexpr int FRAME_MARGIN = 59;
        _spriteSummaryFrame->SetSize(_spriteSummaryFrame->width, int(height) + FRAME_MARGIN);
        for (int i = 1; i <= lines; ++i) {
            auto& line = engine::AddChild(_labelSectionSummary->gameObject(), *_spriteSummaryDetailLine);
            // Treats the text as centred on 0 and puts each line in the middle of the gap below
            // its row. With the height 92, spacing 10 and pitch 34, the lines lie at 17, -17 and
            // -51.
            line.SetLocalPosition({0, (height + float(_labelSectionSummary->spacingY)) / 2 - float(pitch * i), 0});
            line.SetActive(true);
        }
    }
    Ref<engine::Picture> _textureBackGround;
    Ref<engine::Label> _labelSectionSummary;
    Ref<engine::Sprite> _spriteSummaryFrame;
    Ref<engine::GameObject> _spriteSummaryDetailLine;
    AssetGroup picture_;
};

// One story's button. SetData must run before the button is used, as it supplies the click
// callback, both textures and the closed state that the pointer methods rely on.
class StorySectionBtn : public engine::PointerTarget {
public:
    void Fields(engine::Binder& b) override {
        b("number", _labelSectionNo), b("name", _labelSectionName), b("clearCount", _labelSectionClearClassNum);
        b("newMark", _labelNewMark), b("picture", _textureBtnImage), b("complete", _textureCompleteImage);
        b("summaryButton", _btnSectionSummary), b("maintenance", maintenance_);
    }
    void SetData(const StorySectionData& section, std::function<void()> onClick, bool isLimitedOrEventStory) {
        onClick_ = std::move(onClick);
        _labelSectionNo->text = section.NameNo;
        _labelSectionName->text = section.Name;
        // The count of finished leaders shows while there is something to count. A finished story
        // shows the complete picture instead.
        bool const isCounted = section.ReleasedCharaCount >= 1 && !section.IsFinish;
        _labelSectionClearClassNum->gameObject().SetActive(isCounted);
        _labelSectionClearClassNum->text = Text(
            "Story_0063", {std::to_string(section.FinishedCharaCount), std::to_string(section.ReleasedCharaCount)});
        // Both states are fetched now, so that OnPress just swaps textures. AddFiles lists the
        // same two files for loading.
        normal_ = GameAssets::Load<engine::Texture>(PictureOf(section, "_off", true));
        pressed_ = GameAssets::Load<engine::Texture>(PictureOf(section, "_on", true));
        _textureBtnImage->mainTexture = normal_;
        _textureCompleteImage->gameObject().SetActive(section.IsFinish);
        // The new mark is held back during the first visit, when the guide points at one story.
        _labelNewMark->SetActive(section.IsNew && !Data::IsDisplayStoryFirstTips);
        maintenance_->SetActive(section.IsUnderMaintenance);
        isClosed_ = section.IsUnderMaintenance;
        // Nothing here takes the grey away again. That works because CreateSectionButtons makes
        // new buttons instead of filling old ones a second time.
        if (isClosed_) UIManager::SetObjectToGrey(_textureBtnImage->gameObject(), true);
        _btnSectionSummary->gameObject().SetActive(section.Id != 0 && !isLimitedOrEventStory);
        // Keeps the id alone, as the dialog looks up its texts and picture by number.
        _btnSectionSummary->onClick.Set([id = section.Id] {
            UiHost::Get().PlaySe(SeType::SYS_TOGGLE_ON);
            StorySectionSummaryDialog::Create(id);
        });
    }
    void OnPress(bool isPressed) override { _textureBtnImage->mainTexture = isPressed ? pressed_ : normal_; }
    void OnClick() override {
        // A story under maintenance still reacts to the press with its picture, but the tap ends
        // here without a sound.
        if (isClosed_) return;
        UiHost::Get().PlaySe(SeType::SYS_COMMON_BUTTON);
        onClick_();
    }

private:
    Ref<engine::Label> _labelSectionNo, _labelSectionName, _labelSectionClearClassNum;
    Ref<engine::GameObject> _labelNewMark, maintenance_;
    Ref<engine::Picture> _textureBtnImage;
    Ref<engine::Widget> _textureCompleteImage;
    Ref<engine::Button> _btnSectionSummary;
    Ref<engine::Texture> normal_, pressed_;
    std::function<void()> onClick_;
    bool isClosed_ = false;
};

// Ask requests the sections, AddFiles names their pictures, and Show builds the buttons and picks
// a page. The pages hang side by side under one parent, and turning a page slides that parent.
// Taps on a section end in ChangeViewBySectionData, directly or after a spoiler question.
class StorySelectPage : public AnsweredScreen {
public:
    static constexpr int MAX_NUM_BTN_IN_TABLE = 6;
    void Fields(engine::Binder& b) override {
        b("pages", _sectionTableParent), b("left", _leftButton), b("right", _rightButton), b("indicator", _indicator);
        b("flick", _flickCollider), b("limitedBackground", _limitedStoryBgRoot),
            b("limitedPicture", _limitedStoryBgTexture);
        b.Template("pageOriginal", _originalSectionTable), b.Template("sectionOriginal", _originalSectionBtn);
    }
    bool IsUseCommonBackground() override { return true; }
    void onFirstStart() override {
        IsShowFooterMenu = true;
        ChangeViewSceneParam back;
        back.MyPageMenuIndex = MyPageMenu::STORY_INDEX;
        back.IsCutCardMotion = true;
        Ui().CreateTopBar(gameObject(), Text("Story_0059"), ViewScene::MyPage, false, back);
        _leftButton->onClick.Set([this] { Turn(-1); });
        _rightButton->onClick.Set([this] { Turn(1); });
        ListenToFlicks(*_flickCollider);
        // The resting place of page 1. It has to be stored before ChangePage runs, which measures
        // each page's position from it.
        first_ = _sectionTableParent->LocalPosition();
        UIBase::onFirstStart();
    }
    void onClose() override {
        AnsweredScreen::onClose();
        effects_.Release();
    }

private:
    static SelectedStoryInfo& Story() { return *Data::SelectedStoryInfo; }
    static const std::vector<StorySectionPtr>& All() { return Data::StorySection->DataList; }
    static bool IsEntranceLimitedStory() { return Story().StoryEntranceType == StoryEntranceType::LimitedStory; }
    static std::string LimitedBackground(bool isFetch) {
        return GetAssetTypePath("bg_limited_story", AssetLoadPathType::UiStory, isFetch);
    }

    // Makes a selection for all stories if none exists yet, because the code after it follows that
    // pointer without a check.
    std::vector<TaskPtr> Ask() override {
        if (!Data::SelectedStoryInfo) Data::SelectedStoryInfo.Set(SelectedStoryInfo(StoryEntranceType::AllStory));
        // Read before the selection is cleared for this screen; Show displays it later.
        farewell_ = Story().ChapterData ? Story().ChapterData->LastChapterClearTextId : "";
        Story().ClearInfoForSectionSelectionScene();
        return {StorySectionTask(Story(), Data::IsDisplayStoryFirstTips)};
    }
    // Goes through the section list, so the list has to be filled before this is called.
    void AddFiles(Names& files) override {
        if (IsEntranceLimitedStory()) files.push_back(LimitedBackground(false));
        for (auto const& section : All())
            for (auto const* state : {"_off", "_on"}) files.push_back(PictureOf(*section, state, false));
    }
    void Show() override {
        // The badge flag must be cleared before UpdateBadges below, or the footer would still draw
        // the old state. During the first visit the flag is left as it is.
        if (!Data::IsDisplayStoryFirstTips) Data::MyPageNotifications->IsStoryBadge = false;
        if (auto* const footer = dynamic_cast<Footer*>(Ui().Footer())) {
            footer->UpdateCurrentIndex(MyPageMenu::STORY_INDEX);
            footer->UpdateBadges();
        }
        ShowLimitedBackground();
        CreateSectionButtons();
        // The indicator needs its page count before ChangePage tells it which page is current.
        _indicator->Init(Pages(), 1);
        ChangePage(1, false);
        // Comes after the buttons exist and page 1 is set, since it greys buttons and may move to
        // another page.
        if (Data::IsDisplayStoryFirstTips) LeadToMainStory();
        // When a requested section opens, this screen is being left, so the farewell dialog is
        // skipped.
        if (GoOnToWantedSection() || farewell_.empty()) return;
        Ui().OpenDialog({.title = Text("Common_0021"), .text = Text(farewell_), .button1 = Text("Common_0004")});
        farewell_.clear();
    }
    // Other screens can request a section, which then opens at once.
    bool GoOnToWantedSection() {
        auto const* const param = Ui().GetSceneParam<StorySelectPageParam>(ViewScene::StorySelectPage);
        // A copy of the id, because the scene parameter is replaced on the next line.
        auto const wanted = param ? param->SelectSectionId : std::nullopt;
        // Emptying the parameter uses up the request. Otherwise, coming back to this page would
        // open the same section again.
        Ui().OverrideSceneParam(ViewScene::StorySelectPage, StorySelectPageParam{});
        auto const section = std::ranges::find_if(All(), [&](auto& one) { return one->Id == wanted; });
        // An unknown section or one under maintenance leaves the player on this page. The request
        // is used up even then.
        if (!wanted || section == All().end() || (*section)->IsUnderMaintenance) return false;
        // Goes straight to the section, without the spoiler question that a tap would bring.
        ChangeViewBySectionData(*section, true);
        return true;
    }
    void ShowLimitedBackground() {
        _limitedStoryBgRoot->SetActive(IsEntranceLimitedStory());
        if (!IsEntranceLimitedStory()) return;
        _limitedStoryBgTexture->mainTexture = GameAssets::Load<engine::Texture>(LimitedBackground(true));
        // Runs when the effect has been made, by which time the page may be gone or the object
        // missing; either way nothing is attached. The files are held in effects_ until onClose
        // releases them.
        auto const take = [self = Ref(this)](engine::GameObject* made, const Effects2d::Names& files) {
            if (!self || !made) return;
            self->effects_.Load(files);
            made->SetParent(self->_limitedStoryBgRoot.Get(), false);
            made->SetLayer(self->_limitedStoryBgRoot->layer, true);
            made->SetActive(true);
        };
        StartRoutine(Effects2d::LoadAndInstantiate2dEffectCoroutine("cmn_bg_limited_story_1", take));
    }

    // On the first visit, new players can only open the main story.
    void LeadToMainStory() {
        auto const main =
            std::ranges::find(All(), StorySectionData::WAZAWAI_SECTION_ID, [](auto& one) { return one->Id; });
        // If the main story can't be opened, the first visit ends here, before the other stories
        // are greyed and the way back is closed.
        if (main == All().end() || (*main)->IsUnderMaintenance) return EndFirstVisit();
        // Turns a position counted from 0 into a page counted from 1: position 7 gives 7 / 6 + 1 =
        // 2. This must come before the arrows are hidden below, because ChangePage shows them
        // again.
        ChangePage(int(main - All().begin()) / MAX_NUM_BTN_IN_TABLE + 1, false);
        for (auto const& button : _sectionBtnList) {
            // Matches the object name that Add builds from the section's Id.
            if (button->name == "section1")
                FirstGuide::Get()->SetGuideEffect(*button, {0, 0, 0}, 0);
            else
                UIManager::SetObjectToGrey(*button, true);
        }
        // Turn checks this flag, so it stops flicks as well as the arrows. ChangePage itself does
        // not check it.
        _isDisableDragPage = true;
        for (auto const& turn : {_leftButton, _rightButton}) turn->gameObject().SetActive(false);
        if (auto* const bar = gameObject().GetComponentInChildren<TopBar>(true)) bar->SetBackButtonEnable(false);
    }
    // Called each time a section is opened. The exchange lets the first call through and makes
    // later ones do nothing while the flag stays false.
    static void EndFirstVisit() {
        if (!std::exchange(Data::IsDisplayStoryFirstTips, false)) return;
        if (auto* const guide = FirstGuide::Get()) guide->LeadToStory(false);
    }

    // ---- pages, placed side by side
    static int Pages() { return (int(All().size()) + MAX_NUM_BTN_IN_TABLE - 1) / MAX_NUM_BTN_IN_TABLE; }
    static bool IsValidPage(int page) { return page >= 1 && page <= Pages(); }
    // Takes -1 or 1 from the arrows, or the step from a flick. The sound plays after a real
    // change, so a flick past the last page stays silent.
    void Turn(int by) {
        if (_isDisableDragPage || !ChangePage(_currentPage + by, true)) return;
        Ui().PlaySe(SeType::SYS_SLIDE_BTN);
    }
    // Moves to a page counted from 1 and returns false if a move is still running or the page
    // doesn't exist. With no sections even page 1 is refused, and nothing changes.
    bool ChangePage(int page, bool isAnimation) {
        constexpr float MOVE_PAGE_DURATION = 0.2f;
        if (_isChangePage || !IsValidPage(page)) return false;
        _currentPage = page;
        // Blocks further turns until onComplete clears it, so quick taps can't pile up moves. A
        // jump without animation does not block.
        _isChangePage = isAnimation;
        // The target is computed from first_ and not from the present position, so errors can't
        // add up. Page 3 lies 2 * 1600 = 3200 to the left of it.
        engine::tween::MoveTo(*_sectionTableParent,
                              {.vector = first_ - engine::Vec3(float(page - 1) * PAGE_WIDTH, 0, 0),
                               .time = isAnimation ? MOVE_PAGE_DURATION : 0,
                               .isLocal = true,
                               .onComplete = [this] { _isChangePage = false; }});
        _leftButton->gameObject().SetActive(IsValidPage(page - 1));
        _rightButton->gameObject().SetActive(IsValidPage(page + 1));
        _indicator->UpdateIndicator(page);
        return true;
    }
    // Used for the background and for each section button, so a flick can begin on either. They
    // share flick_, and each new drag starts it afresh.
    void ListenToFlicks(engine::GameObject& object) {
        auto& finger = engine::EventListener::Get(object);
        finger.onDragStart.Set([this](auto&) { flick_.Begin(); });
        finger.onDrag.Set([this](auto&, engine::Vec2 way) {
            // A result of 0 means that this movement turns no page.
            if (int const by = flick_.Turn(way.x)) Turn(by);
        });
    }
    // Also clears up after an earlier Show. Destroying a page takes its buttons with it, as they
    // are its children, so the button list just needs emptying.
    void CreateSectionButtons() {
        for (auto const& page : _sectionTableList)
            if (page) page->gameObject().Destroy();
        _sectionTableList.clear();
        _sectionBtnList.clear();
        for (auto const& section : All()) {
            // True at 0, 6, 12 and so on, so a new page is begun just before the button that needs
            // it, and no empty page is left at the end.
            if (_sectionBtnList.size() % MAX_NUM_BTN_IN_TABLE == 0) {
                auto& page = engine::AddChild(*_sectionTableParent, *_originalSectionTable);
                page.SetActive(true);
                // The number of pages made so far gives the place: 0, 1600, 3200. The page must
                // therefore be added to the list after this line.
                page.SetLocalPosition({float(_sectionTableList.size()) * PAGE_WIDTH, 0, 0});
                _sectionTableList.emplace_back(*page.GetComponent<engine::Grid>());
            }
            Add(section, _sectionTableList.back()->gameObject());
        }
        // The grids are laid out once, when their buttons are all in place.
        for (auto const& page : _sectionTableList) page->Reposition();
    }
    // Relies on CreateSectionButtons to have made the page, and adds to _sectionBtnList, whose
    // size decides when the next page begins.
    void Add(const StorySectionPtr& section, engine::GameObject& page) {
        auto& object = engine::AddChild(page, *_originalSectionBtn);
        // LeadToMainStory finds the button by this name, so the two must change together.
        object.name = "section" + std::to_string(section->Id);
        object.SetActive(true);
        auto& button = *object.GetComponent<StorySectionBtn>();
        // Limited and event stories get no summary button.
        bool const isSide =
            section->StoryApiType == StoryApiType::LimitedStory || section->StoryApiType == StoryApiType::EventStory;
        // The callback keeps the section pointer and calls static methods, so it doesn't depend on
        // this page.
        button.SetData(
            *section,
            [section] {
                if (section->IsSpoiler)
                    CreateSpoilerConfirmationDialog(section);
                else
                    ChangeViewBySectionData(section);
            },
            isSide);
        ListenToFlicks(object);
        _sectionBtnList.emplace_back(object);
    }

    // ---- opening a story
    static void CreateSpoilerConfirmationDialog(const StorySectionPtr& section) {
        UiHost::Get().OpenDialog(
            {.title = Text("Story_0080"),
             .text = Text("Story_0076", {OneLine(section->Name), TitleText(section->SpoilerMessage)}),
             .isWrapText = true,
             .layout = DialogButtonLayout::BlueBtn_CancelBtn,
             .button1 = Text("Story_0081"),
             .onPushButton1 = [section] { ChangeViewBySectionData(section); }});
    }
    // The common end of taps, confirmed spoilers and requests. It stores the section first,
    // because the choice of the next screen reads the selection.
    static void ChangeViewBySectionData(const StorySectionPtr& section, bool isRedirect = false) {
        EndFirstVisit();
        Story().SectionData = section;
        // Tutorial stories have a fixed leader, so they skip leader selection. They also leave
        // before the battle kind is set and ignore isRedirect.
        if (section->IsTutorialCategory()) {
            Story().SetSectionChara(ClassCharacterMasterData::LOSARIA_CHARA_ID);
            return UiHost::Get().ChangeViewScene(ViewScene::AreaSelect);
        }
        GameMgr::GetIns()->GetDataMgr().Next.Kind = DataMgr::BattleType::Story;
        ChangeViewSceneParam how;
        // A redirect happens as soon as this page is shown, so it asks for no waiting time.
        if (isRedirect) how.WaitTime = 0;
        // Stories without a choice of leader go directly to their chapters.
        if (!section->IsLeaderSelect) return UiHost::Get().ChangeViewScene(Story().ChapterSelectionView(), how);
        UiHost::Get().ChangeViewScene(ViewScene::ClassSelectionPage, how, ClassSelectionPageParam::CreateStorySelect());
    }

    static constexpr float PAGE_WIDTH = 1600;  // wide enough to keep other pages off every screen
    Ref<engine::GameObject> _sectionTableParent, _flickCollider, _originalSectionTable, _originalSectionBtn,
        _limitedStoryBgRoot;
    Ref<engine::Picture> _limitedStoryBgTexture;
    Ref<engine::Button> _leftButton, _rightButton;
    Ref<UIPageIndicator> _indicator;
    std::vector<Ref<engine::Grid>> _sectionTableList;
    // In the order of the section list, across all pages.
    std::vector<Ref<engine::GameObject>> _sectionBtnList;
    AssetGroup effects_;
    PageFlick flick_;
    // Local position of the pages' parent when page 1 is in view.
    engine::Vec3 first_{0};
    // Counted from 1, like the page numbers given to ChangePage and the indicator.
    int _currentPage = 1;
    // The first is true while a page slides; the second stays true once the first-visit guide has
    // locked the page.
    bool _isChangePage = false, _isDisableDragPage = false;
    std::string farewell_;  // shown after the last chapter of a story
};
}  // namespace
// Ties the names used in the layouts to the types above. The button and the dialog are components
// within templates, while the page has a template of its own.
ScreenRows StorySectionRows() {
    using engine::TypeOf;
    return {.components = {{"StorySectionBtn", &TypeOf<StorySectionBtn>()},
                           {"StorySectionSummaryDialog", &TypeOf<StorySectionSummaryDialog>()}},
            .templates = {{"UI/StorySelectPage", &TypeOf<StorySelectPage>()}}};
}
}  // namespace quivel
