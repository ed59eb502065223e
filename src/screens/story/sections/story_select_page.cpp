// The stories, six to a page. A tap leads to a story's leaders, or straight to its chapters.
#include "engine/ui/lists.h"
#include "framework/assets/asset_paths.h"
#include "framework/data/numbers.h"
#include "game/dialog/dialog_base.h"
#include "game/game_assets.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "game/ui/ui_manager.h"
#include "game/widgets/moving_parts.h"
#include "game/widgets/page_flick.h"
#include "masterdata/master.h"
#include "net/requests/home/my_page_tasks.h"
#include "net/requests/story/story_tasks.h"
#include "screens/battle/lessons.h"
#include "screens/decks/class_selection.h"
#include "screens/home/first_guide.h"
#include "screens/home/my_page_menu.h"
#include "screens/rows.h"
#include "screens/shared/answered_screen.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;

namespace {
std::string TitleText(std::string_view key) { return std::string(Master::Current()->GetStorySectionTitleText(key)); }
std::string OneLine(std::string text) {
    std::ranges::replace(text, '\n', ' ');
    return text;
}
std::string PictureOf(const StorySectionData& section, const char* state, bool isFetch) {
    return GetAssetTypePath(section.ImageName + state, AssetLoadPathType::UiStory, isFetch);
}

// What a story is about. Its picture comes when it is there.
class StorySectionSummaryDialog : public engine::Component {
public:
    void Fields(engine::Binder& b) override { b("backGround", _textureBackGround), b("summary", _labelSectionSummary); }
    static void Create(int sectionId) {
        auto const number = TwoDigits(sectionId);
        auto* const dialog = UiHost::Get().OpenDialog({.size = DialogSize::XL,
                                                       .title = TitleText("story_section_summary_title_" + number),
                                                       .layout = DialogButtonLayout::CloseBtn});
        if (!dialog) return;
        auto& self =
            *dialog->Fill(UiHost::Get().Template("storySectionSummary")).GetComponent<StorySectionSummaryDialog>();
        self._labelSectionSummary->text = TitleText("story_section_summary_text_" + number);
        auto const name = "bg_story_section_summary_" + number;
        constexpr auto type = AssetLoadPathType::UiStorySectionSummary;
        self.picture_.Load({GetAssetTypePath(name, type, false)}, [self = Ref(self), name] {
            if (self)
                self->_textureBackGround->mainTexture =
                    GameAssets::Load<engine::Texture>(GetAssetTypePath(name, type, true));
        });
    }

private:
    Ref<engine::Picture> _textureBackGround;
    Ref<engine::Label> _labelSectionSummary;
    AssetGroup picture_;
};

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
        bool const isCounted = section.ReleasedCharaCount >= 1 && !section.IsFinish;
        _labelSectionClearClassNum->gameObject().SetActive(isCounted);
        _labelSectionClearClassNum->text = Text(
            "Story_0063", {std::to_string(section.FinishedCharaCount), std::to_string(section.ReleasedCharaCount)});
        normal_ = GameAssets::Load<engine::Texture>(PictureOf(section, "_off", true));
        pressed_ = GameAssets::Load<engine::Texture>(PictureOf(section, "_on", true));
        _textureBtnImage->mainTexture = normal_;
        _textureCompleteImage->gameObject().SetActive(section.IsFinish);
        _labelNewMark->SetActive(section.IsNew);
        maintenance_->SetActive(section.IsUnderMaintenance);
        isClosed_ = section.IsUnderMaintenance;
        if (isClosed_) UIManager::SetObjectToGrey(_textureBtnImage->gameObject(), true);
        _btnSectionSummary->gameObject().SetActive(section.Id != 0 && !isLimitedOrEventStory);
        _btnSectionSummary->onClick.Set([id = section.Id] {
            UiHost::Get().PlaySe(SeType::SYS_TOGGLE_ON);
            StorySectionSummaryDialog::Create(id);
        });
    }
    void OnPress(bool isPressed) override { _textureBtnImage->mainTexture = isPressed ? pressed_ : normal_; }
    void OnClick() override {
        if (isClosed_) return;
        UiHost::Get().PlaySe(SeType::SYS_COMMON_BUTTON);
        onClick_();
    }
    void OnDrag(engine::Vec2 way) override {
        if (onDrag) onDrag(way);
    }
    std::function<void(engine::Vec2)> onDrag;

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

class StorySelectPage : public AnsweredScreen {
public:
    static constexpr int SECTIONS_PER_PAGE = 6;
    void Fields(engine::Binder& b) override {
        b("sections", sections_), b("left", _leftButton), b("right", _rightButton), b("indicator", _indicator);
        b.Template("sectionOriginal", _originalSectionBtn);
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
        UIBase::onFirstStart();
    }

private:
    static SelectedStoryInfo& Story() { return *Data::SelectedStoryInfo; }
    static const std::vector<StorySectionPtr>& All() { return Data::StorySection->DataList; }

    std::vector<TaskPtr> Ask() override {
        if (!Data::SelectedStoryInfo) Data::SelectedStoryInfo.Set(SelectedStoryInfo(StoryEntranceType::AllStory));
        farewell_ = Story().ChapterData ? Story().ChapterData->LastChapterClearTextId : "";
        Story().ClearInfoForSectionSelectionScene();
        return {StorySectionTask(Story(), Data::IsDisplayStoryFirstTips)};
    }
    void AddFiles(Names& files) override {
        for (auto const& section : All())
            for (auto const* state : {"_off", "_on"}) files.push_back(PictureOf(*section, state, false));
    }
    void Show() override {
        Data::MyPageNotifications->IsStoryBadge = false;
        if (auto* const footer = Ui().Footer()) footer->UpdateCurrentIndex(MyPageMenu::STORY_INDEX);
        _indicator->Init(Pages(), 1);
        ShowPage(1);
        if (Data::IsDisplayStoryFirstTips) LeadToMainStory();
        if (farewell_.empty()) return;
        Ui().OpenDialog({.title = Text("Common_0021"), .text = Text(farewell_), .button1 = Text("Common_0004")});
        farewell_.clear();
    }

    // On his first visit a newcomer can only begin the main story.
    void LeadToMainStory() {
        auto const main =
            std::ranges::find(All(), StorySectionData::WAZAWAI_SECTION_ID, [](auto& one) { return one->Id; });
        if (main == All().end() || (*main)->IsUnderMaintenance) return EndFirstVisit();
        ShowPage(int(main - All().begin()) / SECTIONS_PER_PAGE + 1);
        for (auto const& button : _sectionBtnList) {
            if (button->name == "section1")
                FirstGuide::Get()->SetGuideEffect(*button, {0, 0, 0}, 0);
            else
                UIManager::SetObjectToGrey(*button, true);
        }
        for (auto const& turn : {_leftButton, _rightButton}) turn->gameObject().SetActive(false);
    }
    static void EndFirstVisit() {
        if (!std::exchange(Data::IsDisplayStoryFirstTips, false)) return;
        if (auto* const guide = FirstGuide::Get()) guide->LeadToStory(false);
    }

    // ---- pages
    static int Pages() { return (int(All().size()) + SECTIONS_PER_PAGE - 1) / SECTIONS_PER_PAGE; }
    bool IsValidPage(int page) const { return page >= 1 && page <= Pages(); }
    void Turn(int by) {
        if (!IsValidPage(_currentPage + by)) return;
        Ui().PlaySe(SeType::SYS_SLIDE_BTN);
        ShowPage(_currentPage + by);
    }
    void ShowPage(int page) {
        for (auto const& button : _sectionBtnList)
            if (button) button->Destroy();
        _sectionBtnList.clear();
        _currentPage = page;
        auto const first = std::size_t(page - 1) * SECTIONS_PER_PAGE;
        for (auto i = first; i < std::min(All().size(), first + SECTIONS_PER_PAGE); ++i) Add(All()[i]);
        sections_->Reposition();
        _leftButton->gameObject().SetActive(IsValidPage(page - 1));
        _rightButton->gameObject().SetActive(IsValidPage(page + 1));
        _indicator->UpdateIndicator(page);
    }
    void Add(const StorySectionPtr& section) {
        auto& object = engine::AddChild(sections_->gameObject(), *_originalSectionBtn);
        object.name = "section" + std::to_string(section->Id);
        object.SetActive(true);
        auto& button = *object.GetComponent<StorySectionBtn>();
        bool const isSide =
            section->StoryApiType == StoryApiType::LimitedStory || section->StoryApiType == StoryApiType::EventStory;
        button.SetData(
            *section,
            [this, section] {
                if (section->IsSpoiler)
                    Warn(section);
                else
                    ChangeViewBySectionData(section);
            },
            isSide);
        button.onDrag = [this](engine::Vec2 way) {
            if (int const turn = flick_.Turn(way.x)) Turn(turn);
        };
        _sectionBtnList.emplace_back(object);
    }

    // ---- into a story
    static void Warn(const StorySectionPtr& section) {
        UiHost::Get().OpenDialog(
            {.title = Text("Story_0080"),
             .text = Text("Story_0076", {OneLine(section->Name), TitleText(section->SpoilerMessage)}),
             .isWrapText = true,
             .layout = DialogButtonLayout::BlueBtn_CancelBtn,
             .button1 = Text("Story_0081"),
             .onPushButton1 = [section] { ChangeViewBySectionData(section); }});
    }
    static void ChangeViewBySectionData(const StorySectionPtr& section) {
        bool const isFirstVisit = Data::IsDisplayStoryFirstTips;
        EndFirstVisit();
        if (section->IsTutorialCategory()) return ChooseLesson();
        Story().SectionData = section;
        GameMgr::GetIns()->GetDataMgr().Next.Kind = DataMgr::BattleType::Story;
        if (section->IsLeaderSelect) {
            Data::IsDisplayStoryFirstTips = isFirstVisit;  // the leaders are explained, too
            return UiHost::Get().ChangeViewScene(ViewScene::ClassSelectionPage, {},
                                                 ClassSelectionPageParam::CreateStorySelect());
        }
        UiHost::Get().ChangeViewScene(Story().ChapterSelectionView());
    }

    Ref<engine::Grid> sections_;
    Ref<engine::Button> _leftButton, _rightButton;
    Ref<UIPageIndicator> _indicator;
    Ref<engine::GameObject> _originalSectionBtn;
    std::vector<Ref<engine::GameObject>> _sectionBtnList;
    PageFlick flick_;
    int _currentPage = 1;
    std::string farewell_;  // after the last chapter of a story
};
}  // namespace
ScreenRows StorySectionRows() {
    using engine::TypeOf;
    return {.components = {{"StorySectionBtn", &TypeOf<StorySectionBtn>()},
                           {"StorySectionSummaryDialog", &TypeOf<StorySectionSummaryDialog>()}},
            .templates = {{"UI/StorySelectPage", &TypeOf<StorySelectPage>()}}};
}
}  // namespace quivel
