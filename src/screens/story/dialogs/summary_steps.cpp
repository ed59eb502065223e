// The dialogs before a chapter: why it is locked, the choice of an episode, the story so far, and the download of
// voices.
#include "engine/ui/lists.h"
#include "framework/assets/asset_manager.h"
#include "framework/assets/asset_paths.h"
#include "framework/assets/download_consent.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/game_assets.h"
#include "game/player/data_mgr.h"
#include "game/settings/setting_items.h"
#include "game/ui/ui_manager.h"
#include "masterdata/class_character.h"
#include "screens/decks/class_selection.h"
#include "screens/shared/texts.h"
#include "screens/story/dialogs/summary_parts.h"
#include "screens/story/start/processing.h"

namespace quivel {
using engine::Ref;
using Prefs = PlayerPrefsWrapper;

namespace {
// Shows the story so far, the allowed classes or leaders, and the settings for this chapter.
class StorySummaryDialog : public engine::Component {
public:
    void Fields(engine::Binder& b) override {
        b("summaryLabel", _summaryLabel), b("toggles", toggles_), b("toggleBattleSkip", _toggleBattleSkip),
            b("toggleMovieSubtitles", _toggleMovieSubtitles), b("classes", classes_), b("charas", charas_),
            b("selectMark", _selectMarkSprite);
        b.Template("classOriginal", _classIconNameOriginal), b.Template("charaOriginal", _charaSelectionButton);
    }
    void SetSummary(std::string_view summary, const StoryChapterData& chapter, bool areClassesShown) {
        _summaryLabel->text = std::string(summary);
        ShowToggle(*_toggleBattleSkip, chapter.IsEnableBattleSkip, Prefs::IS_SKIP_CLEARED_STORY_BATTLE, "Story_0035");
        ShowToggle(*_toggleMovieSubtitles, chapter.ExistsStoryMovie, Prefs::MOVIE_SUBTITLES, "OtherConfig_0064");
        toggles_->Reposition();
        _selectMarkSprite->gameObject().SetActive(false);
        if (!areClassesShown) return;
        for (int const id : chapter.AvailableDeckClassList()) {
            auto& icon = engine::AddChild(classes_->gameObject(), *_classIconNameOriginal);
            icon.SetActive(true);
            icon.GetComponent<ClassIconName>()->SetClass(id);
        }
        classes_->Reposition();
    }
    using Take = std::function<void(SelectedStoryInfo::Chara)>;
    void ChooseAmong(const StoryChapterData& chapter, Take take) {
        take_ = std::move(take);
        AssetGroup::Names files;
        std::vector<SelectedStoryInfo::Chara> all;
        for (int const id : chapter.CharaIdList())
            if (auto const* chara = DataMgr::GetCharaPrmByCharaId(id)) {
                all.push_back(chara);
                files.push_back(ClassSelectionButton::Picture(*chara, false));
            }
        files_.Load(std::move(files), [self = Ref(this), all = std::move(all)] {
            if (self) self->ShowCharas(all);
        });
    }

private:
    static void ShowToggle(Dialog::Setting::ItemToggle& toggle, bool isShown, const Prefs::IntEntry& setting,
                           std::string_view text) {
        toggle.gameObject().SetActive(isShown);
        if (!isShown) return;
        toggle.Init();
        toggle.SetTitleLabel(Text(text));
        toggle.SetValue(Prefs::GetBool(setting));
        toggle.AddChangeCallback([&toggle, setting] { Prefs::SetBool(setting, toggle.GetValue()); });
    }
    void ShowCharas(const std::vector<SelectedStoryInfo::Chara>& all) {
        for (auto const* chara : all) {
            auto& object = engine::AddChild(charas_->gameObject(), *_charaSelectionButton);
            object.SetActive(true);
            auto& button = *object.GetComponent<ClassSelectionButton>();
            button.Init(
                *chara,
                [this](ClassSelectionButton& clicked) {
                    UiHost::Get().PlaySe(SeType::SYS_TOGGLE_ON);
                    SelectChara(clicked);
                },
                false);
            if (!first_) first_ = button;
        }
        charas_->Reposition();
        if (first_) SelectChara(*first_);
    }
    void SelectChara(ClassSelectionButton& button) {
        if (chosen_ == button.Chara) return;
        chosen_ = button.Chara;
        _selectMarkSprite->gameObject().SetPosition(button.gameObject().Position());
        _selectMarkSprite->gameObject().SetActive(true);
        take_(chosen_);
    }
    Ref<engine::Label> _summaryLabel;
    Ref<engine::Grid> toggles_, classes_, charas_;
    Ref<Dialog::Setting::ItemToggle> _toggleBattleSkip, _toggleMovieSubtitles;
    Ref<engine::GameObject> _classIconNameOriginal, _charaSelectionButton;
    Ref<engine::Sprite> _selectMarkSprite;
    Ref<ClassSelectionButton> first_;
    SelectedStoryInfo::Chara chosen_ = nullptr;
    Take take_;
    AssetGroup files_;
};

// The picture on an episode's button. It changes while the button is pressed.
class SubChapterStorySectionBtn : public engine::PointerTarget {
public:
    std::string name;
    std::string PathOf(bool isPressed, bool isFetch) const {
        return GetAssetTypePath(name + (isPressed ? "_on" : "_off"), AssetLoadPathType::StorySubChapterBtnTexture,
                                isFetch);
    }
    void ShowPicture() { OnPress(false); }
    void OnPress(bool isPressed) override {
        _btnTexture->mainTexture = GameAssets::Load<engine::Texture>(PathOf(isPressed, true));
        gameObject().GetComponent<engine::Sprite>()->SetEnabled(!_btnTexture->mainTexture);  // the fallback
    }
    void Fields(engine::Binder& b) override { b("picture", _btnTexture); }

private:
    Ref<engine::Picture> _btnTexture;
};
// The episodes of a chapter, below a button for all of them.
class StoryChapterSelectDialog : public engine::Component {
public:
    void Fields(engine::Binder& b) override {
        b("descriptionText", _descriptionText), b("objRoot", _objRoot);
        b.Template("original", _originalObject);
    }
    void Initialize(const ScenarioSummary& summary, const StoryChapterData& chapter, std::function<void(int)> read) {
        auto const pictureOf = [&chapter](int part) {
            auto const& story = *Data::SelectedStoryInfo;
            return "btn_story_select_" + ScenarioId::GetScenarioId(story.SectionId(), story.SectionClassId(),
                                                                   chapter.ChapterId, part, ScenarioPart::FirstHalf);
        };
        _descriptionText->text = Text("Story_0074", {chapter.ChapterId, chapter.NextChapterId});
        bool isAnyClosed = false;
        for (auto const& part : chapter.SubChapterDatas) isAnyClosed |= part.IsMaintenanceChapter;
        Add("readAll", Text("Story_0075"), false, isAnyClosed, pictureOf(StoryChapterData::SUB_CHAPTER_ALL),
            [read] { read(StoryChapterData::SUB_CHAPTER_ALL); });
        for (auto const& part : chapter.SubChapterDatas)
            Add("episode" + std::to_string(part.SubChapterId),
                summary.GetData(chapter.ChapterId, part.SubChapterId).Title,
                part.ClearStatus == StoryChapterData::ChapterClearStatus::Cleared, part.IsMaintenanceChapter,
                pictureOf(part.SubChapterId), [read, id = part.SubChapterId] { read(id); });
        _objRoot->Reposition();
        AssetGroup::Names files;
        for (auto const& button : buttons_)
            for (bool const isPressed : {false, true}) files.push_back(button->PathOf(isPressed, false));
        files_.Load(std::move(files), [self = Ref(this)] {
            if (!self) return;
            for (auto const& button : self->buttons_) button->ShowPicture();
        });
    }

private:
    void Add(std::string name, const std::string& title, bool isCleared, bool isClosed, std::string picture,
             std::function<void()> onClick) {
        auto& row = engine::AddChild(_objRoot->gameObject(), *_originalObject);
        row.name = std::move(name);
        row.SetActive(true);
        buttons_.emplace_back(*row.GetComponent<SubChapterStorySectionBtn>())->name = std::move(picture);
        auto const label = [&](const char* part) { return row.Find(part)->GetComponent<engine::Label>(); };
        label("clearLabel")->text = Text("Common_0138");
        label("clearLabel")->gameObject().SetActive(isCleared);
        label("title")->text = isClosed ? Text("System_0022") : title;
        if (isClosed) return UIManager::SetObjectToGrey(row, true);
        row.GetComponent<engine::Button>()->onClick.Set([onClick = std::move(onClick)] {
            UiHost::Get().PlaySe(SeType::SYS_COMMON_BUTTON);
            onClick();
        });
    }
    Ref<engine::Label> _descriptionText;
    Ref<engine::Grid> _objRoot;
    Ref<engine::GameObject> _originalObject;
    std::vector<Ref<SubChapterStorySectionBtn>> buttons_;
    AssetGroup files_;
};
}  // namespace
std::vector<engine::ComponentRow> StorySummaryComponents() {
    return {{"StorySummaryDialog", &engine::TypeOf<StorySummaryDialog>()},
            {"StoryChapterSelectDialog", &engine::TypeOf<StoryChapterSelectDialog>()},
            {"SubChapterStorySectionBtn", &engine::TypeOf<SubChapterStorySectionBtn>()}};
}

namespace SelectionProcessing {
void UnlockConditionDialogDisplay(const ParameterPtr& run, Next next) {
    auto const& chapter = *run->ChapterData;
    if (!chapter.IsLocked && !chapter.IsNotReleasedDisplayChapter) return next();
    DialogSpec spec{.title = Text("Story_UnlockConditionDialog_Title"),
                    .text = Text("Story_UnlockConditionDialog_Text", {chapter.UnlockConditionText})};
    if (Data::SelectedStoryInfo->StoryEntranceType != StoryEntranceType::EventStory) {
        UiHost::Get().OpenDialog(spec);
        return;
    }
    spec.layout = DialogButtonLayout::BlueBtn_CancelBtn;
    spec.button1 = Text("Story_UnlockConditionDialog_QuestButton");
    spec.onPushButton1 = [] { UiHost::Get().ChangeViewScene(ViewScene::QuestSelectionPage); };
    if (auto* const dialog = UiHost::Get().OpenDialog(spec)) dialog->ClickSe_Btn1 = SeType::SYS_BTN_DECIDE_TRANS;
}

void SubChapterSelectionDialogDisplay(const ParameterPtr& run, Next next) {
    run->SubChapterSelectionDialog = {};
    run->SubChapterId.reset();
    if (!run->ChapterData->ExistsSubChapter()) return next();
    auto* const dialog = UiHost::Get().OpenDialog(
        {.size = DialogSize::XL, .title = Text("Story_0073"), .layout = DialogButtonLayout::CloseBtn});
    if (!dialog) return;
    auto& list = *dialog->Fill(UiHost::Get().Template("storyEpisodes")).GetComponent<StoryChapterSelectDialog>();
    list.Initialize(*run->Summary, *run->ChapterData, [run, next = std::move(next), dialog = Ref(*dialog)](int part) {
        run->SubChapterSelectionDialog = dialog;
        run->SubChapterId = part;
        next();
    });
}

void SummaryDialogDisplay(const ParameterPtr& run, Next next) {
    run->IsPlayVoice.reset();
    run->CharaDataSelectedInSummaryDialog = nullptr;
    auto const& chapter = *run->ChapterData;
    auto const& story = *Data::SelectedStoryInfo;
    bool const isChoice = chapter.IsDuplicateDeckClass(), isLesson = story.IsTutorialCategory();
    auto* const dialog = UiHost::Get().OpenDialog(
        {.size = isChoice ? DialogSize::XL : DialogSize::M,
         .title = run->Summary->GetData(chapter.ChapterId, run->SubChapterId).Title,
         .layout = isLesson ? DialogButtonLayout::BlueBtn_CancelBtn : DialogButtonLayout::GrayBtn_CancelBtn_BlueBtn});
    if (!dialog) return;
    auto const begin = [run, next = std::move(next), isChoice](bool withVoices) {
        if (isChoice && !run->CharaDataSelectedInSummaryDialog) return;  // the leaders' pictures are still loading
        run->IsPlayVoice = withVoices;
        if (run->SubChapterSelectionDialog) run->SubChapterSelectionDialog->CloseWithoutSelect();
        run->SubChapterSelectionDialog = {};
        next();
    };
    if (isLesson)  // there are no voices to download
        dialog->SetButtonText(Text("Dia_ChapterSelect_001_Button"));
    else
        dialog->SetButtonText(Text("Story_0066"), Text("Common_0005"), Text("Dia_ChapterSelect_001_Button"));
    dialog->ClickSe_Btn1 = dialog->ClickSe_Btn3 = SeType::NONE;
    dialog->onPushButton1.Set([begin] { begin(false); });
    if (!isLesson) dialog->onPushButton3.Set([begin] { begin(true); });
    if (run->OnSummaryCancel) {
        dialog->onPushButton2.Set(run->OnSummaryCancel);
        dialog->onCloseWithoutSelect.Set(run->OnSummaryCancel);
    }

    auto& content = *dialog->Fill(UiHost::Get().Template(isChoice ? "storySummaryWithCharas" : "storySummary"))
                         .GetComponent<StorySummaryDialog>();
    bool const areClassesShown =
        !isChoice && story.SectionData && !story.SectionData->IsLeaderSelect && chapter.ExistsBattle;
    content.SetSummary(run->Summary->GetData(chapter.ChapterId, run->SubChapterId).PastSummary, chapter,
                       areClassesShown);
    if (isChoice)
        content.ChooseAmong(chapter,
                            [run](SelectedStoryInfo::Chara chara) { run->CharaDataSelectedInSummaryDialog = chara; });
}

void DownloadInfoGetter(const ParameterPtr& run, Next next) {
    run->TemporaryVoiceDownloadInfo = nullptr;
    if (!run->IsPlayVoice.value_or(false)) return next();
    auto const& chapter = *run->ChapterData;
    auto const clan = run->ChapterCharaData ? std::optional(int(run->ChapterCharaData->class_id)) : std::nullopt;
    ScenarioTemporaryVoice::GetDownloadInfo(
        {Data::SelectedStoryInfo->SectionId(), clan, chapter.ChapterId, run->SubChapterId,
         chapter.ExistsSecondHalfStory},
        [run, next = std::move(next)](std::shared_ptr<const ScenarioTemporaryVoice::DownloadInfo> info) {
            if (info->NeedsDownload()) run->TemporaryVoiceDownloadInfo = std::move(info);
            next();
        });
}
void DownloadConfirmDialogDisplay(const ParameterPtr& run, Next next) {
    auto const& voices = run->TemporaryVoiceDownloadInfo;
    // If there is a deck, its confirmation also asks about voices.
    if (!voices || run->DeckData || !NeedsConsent(voices->TotalSize)) return next();
    UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
    auto* const dialog =
        UiHost::Get().OpenDialog({.title = Text("Story_0069"),
                                  .text = Text("Story_0065", {AssetManager::GetSuffixByDigit(voices->TotalSize)}),
                                  .layout = DialogButtonLayout::BlueBtn_CancelBtn,
                                  .button1 = Text("Story_0068"),
                                  .onPushButton1 = std::move(next)});
    if (dialog) dialog->ClickSe_Btn1 = SeType::NONE;
}
}  // namespace SelectionProcessing
}  // namespace quivel
