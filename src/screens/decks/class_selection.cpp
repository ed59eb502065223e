/*
 * Runs the screen where the player picks a class for a deck or for practice, or a leader for a
 * story. A scene parameter brings the mode, the format and the classes already used; onFirstStart
 * copies it before anything depends on it. Each opening first asks the server if the mode needs
 * it, then loads the pictures, and only then creates the buttons. Taps change the selection that
 * the page keeps, and the decide button reads it to go on to the editor, the difficulty dialog or
 * the chapters.
 */
#include "screens/decks/class_selection.h"

#include <algorithm>

#include "engine/tween/tween.h"
#include "engine/ui/controls.h"
#include "framework/assets/asset_paths.h"
#include "framework/assets/resources_manager.h"
#include "framework/data/numbers.h"
#include "game/decks/deck_edit.h"
#include "game/formats/format_behavior.h"
#include "game/game_assets.h"
#include "game/global/texts.h"
#include "game/player/data_mgr.h"
#include "game/player/player_holdings.h"
#include "game/prefab_mgr.h"
#include "game/ui/ui_manager.h"
#include "masterdata/class_character.h"
#include "net/ask_server.h"
#include "net/requests/practice/practice_tasks.h"
#include "net/requests/story/story_tasks.h"
#include "screens/deck_editor/rotation/my_rotation_dialogs.h"
#include "screens/decks/confirm/practice.h"
#include "screens/decks/deck_list_ui.h"
#include "screens/home/my_page_menu.h"
#include "screens/shared/home_places.h"
#include "screens/shared/texts.h"
#include "screens/story/first_steps/ending.h"

namespace quivel {
using engine::Ref;

static constexpr int NoClass = int(ClanType::NONE);
// Serves both steps of loading: with isFetch false it gives the path for the list of files to
// load, with true the path for getting the loaded texture. Both steps must use the same type and
// character, or the texture asked for isn't among the loaded files.
static std::string SelectionPicture(AssetLoadPathType type, const ClassCharacterMasterData& chara, bool isFetch) {
    return GetAssetTypePath(TwoDigits(chara.skin_id), type, isFetch);
}

void ClassSelectionPageParam::Open(quivel::Format format, std::vector<int> used) {
    UiHost::Get().ChangeViewScene(ViewScene::ClassSelectionPage, {},
                                  ClassSelectionPageParam{.Format = format, .UsedClassIdList = std::move(used)});
}
// Only builds the parameter and leaves the change of scene to the caller, unlike the two functions
// that open the screen themselves.
ClassSelectionPageParam ClassSelectionPageParam::CreateStorySelect() {
    return {.Mode = eMode::StorySelect, .Format = Format::None};
}
void ClassSelectionPageParam::OpenForPractice() {
    UiHost::Get().ChangeViewScene(ViewScene::ClassSelectionPage, {},
                                  ClassSelectionPageParam{.Mode = eMode::PracticeSelect, .Format = Format::None});
}

// Needs Chara, which Init sets and InitEmpty doesn't. So don't call this for an empty button.
int ClassSelectionButton::ClassId() const { return int(Chara->class_id); }
std::string ClassSelectionButton::Picture(const ClassCharacterMasterData& chara, bool isFetch) {
    return SelectionPicture(AssetLoadPathType::ClassCharaButton, chara, isFetch);
}
void ClassSelectionButton::Init(const ClassCharacterMasterData& chara,
                                std::function<void(ClassSelectionButton&)> OnClickClassButton, bool isShowUsedLabel,
                                bool showNotificationIcon, bool isStoryClear) {
    Chara = &chara;
    _texture->gameObject().name = "class" + std::to_string(ClassId());
    _texture->mainTexture = GameAssets::Load<engine::Texture>(Picture(chara, true));
    // The handler gets the button itself, so the page can use one handler for all classes and
    // still know which was tapped.
    _button->onClick.Set([this, OnClickClassButton = std::move(OnClickClassButton)] { OnClickClassButton(*this); });
    _usedLabel->gameObject().SetActive(isShowUsedLabel);
    // The icon and the label for a finished story are optional, as a template may lack them. The
    // label for used classes is required.
    if (_notificationIcon) _notificationIcon->SetActive(showNotificationIcon);
    if (_storyClearLabel) _storyClearLabel->SetActive(isStoryClear);
    if (isShowUsedLabel) UIManager::SetObjectToGrey(_texture->gameObject(), true);
}
// Makes a placeholder: the object stays active and takes a cell in the grid, but shows no picture
// or marks and gets no click handler.
void ClassSelectionButton::InitEmpty() {
    _texture->gameObject().SetActive(false);
    for (auto* part : {&_usedLabel->gameObject(), _notificationIcon.Get(), _storyClearLabel.Get()})
        if (part) part->SetActive(false);
}
void ClassSelectionButton::SetGrey(bool isGrey) { UIManager::SetObjectToGrey(_texture->gameObject(), isGrey); }

class ClassSelectionPage : public UIBase {
public:
    void Fields(engine::Binder& b) override {
        b("selectClassInfo", _selectClassInfo), b("selectClassDescriptionLabel", _selectClassDescriptionLabel);
        b("selectCharaTexture", _selectCharaTexture), b("selectMarkSprite", _selectMarkSprite);
        b("selectMarkMainClass", _selectMarkMainClass), b("selectMarkSubClass", _selectMarkSubClass);
        b("storyProgress", _storyProgressLabel), b("storyAnnotation", _storyAnnotationLabel);
        b("classButtonGrid", _classButtonGrid), b("decideButton", _decideButton),
            b("effectDecideButton", _effectDecideButton);
        b("useSubClassMessageObj", _useSubClassMessageObj), b.Template("classButtonParts", _classButtonParts);
    }
    bool IsUseCommonBackground() override { return true; }
    void onFirstStart() override {
        IsShowFooterMenu = true;
        // If the scene was opened without a parameter, the defaults of param_ apply.
        if (auto const* param = Ui().GetSceneParam<ClassSelectionPageParam>(ViewScene::ClassSelectionPage))
            param_ = *param;
        // Depends on the format, so it has to follow the copy of the parameter. The title below
        // and the way of choosing depend on it in turn.
        _useSubClass = FormatBehaviorManager::GetDefaultBehaviour(param_.Format).UseSubClass();
        Ui().RemoveNowSceneBackButtonParameter();
        if (IsPractice())
            Ui().CreateTopBar(gameObject(), Text("Story_0016"), ViewScene::MyPage, false,
                              HomePlaces::PracticeTypeSelect());
        else if (IsStory())
            Ui().CreateTopBar(gameObject(), Text("Story_0001"), BackFromStory(), false);
        else
            Ui().CreateTopBar(gameObject(), Text(_useSubClass ? "Story_0078" : "Story_0001"), ViewScene::DeckList,
                              false);
        _decideButton->onClick.Set([this] { OnDecideButtonClick(); });
        UIBase::onFirstStart();
    }
    void onOpen() override {
        UIBase::onOpen();
        _useSubClassMessageObj->SetActive(_useSubClass);
        // Only a deck's classes can be loaded at once. A story first needs the player's progress
        // with its leaders, and practice needs the answer that says which classes get a
        // notification icon.
        if (IsStory()) return LoadStory();
        if (!IsPractice()) return LoadClasses();
        auto const task = PracticeInfoTask();
        // The callback keeps only the address of the answer inside the task, so the task has to
        // live until the callback has run. The page may be gone by then, which the Ref detects.
        AskServer(
            task,
            [self = Ref(this), answer = &task->answer] {
                if (!self) return;
                self->opponents_ = std::move(*answer);
                self->LoadClasses();
            },
            [] { Ui().ChangeViewScene(ViewScene::MyPage); });
    }
    void onClose() override {
        UIBase::onClose();
        // The pictures are held only while the screen is open; onOpen loads them again.
        files_.Release();
    }

private:
    bool IsPractice() const { return param_.Mode == ClassSelectionPageParam::eMode::PracticeSelect; }
    bool IsStory() const { return param_.Mode == ClassSelectionPageParam::eMode::StorySelect; }
    // The deck is for an official event, so the player stays in the arena.
    bool IsForEvent() const { return !IsStory() && DeckEdit::Current().conventionDeckList; }

    // ---- the leaders of a story, and the player's progress with each
    static ViewScene BackFromStory() {
        // If the only section goes straight to its leaders, a list of stories would offer no
        // choice, so the way back skips it. With no data, or with several sections, the list is
        // used.
        auto const& sections = Data::StorySection ? Data::StorySection->DataList : std::vector<StorySectionPtr>();
        return sections.size() == 1 && sections.front()->IsLeaderSelect ? ViewScene::MyPage
                                                                        : ViewScene::StorySelectPage;
    }
    // The order matters: the farewell and the ending depend on the chapter that was just played,
    // so they are taken before the story's data is cleared for this screen. The ending gets its
    // own copy of the story for the same reason.
    void LoadStory() {
        auto& story = *Data::SelectedStoryInfo;
        farewell_ = story.ChapterData ? story.ChapterData->LastChapterClearTextId : "";
        ended_ = IsEndingDue(story) ? std::optional(story) : std::nullopt;
        story.ClearInfoForLeaderSelectionScene();
        auto const giveUp = [] { Ui().ChangeViewScene(ViewScene::StorySelectPage); };
        auto task = StoryLeaderSelectTask(story);
        // If no request can be made, the player returns to the list of stories, just as when the
        // request fails.
        if (!task) return giveUp();
        AskServer(
            std::move(task),
            [self = Ref(this)] {
                // The leaders and their progress are read from Data::StoryLeaderSelect, so the
                // classes are loaded only after the answer.
                if (self) self->LoadClasses();
            },
            giveUp);
    }
    void ShowStoryProgress(const ClassCharacterMasterData& chara) {
        auto const* leader =
            IsStory() ? Data::StoryLeaderSelect->FindLeaderSelectDataByClassId(int(chara.class_id)) : nullptr;
        // Outside a story there is no leader, so the label is hidden, as it is for a leader whose
        // story is finished.
        _storyProgressLabel->gameObject().SetActive(leader && !leader->IsFinished);
        if (!leader || leader->IsFinished) return;
        auto const& now = leader->CurrentChapter;  // "3", or "3b" after a branch
        // Splits the chapter into its number and its branch. For "3b" the digits are "3" and the
        // rest is "b"; with section 2 and character 5 the key is "Route_2_5_b", and its text is
        // put before the 3. For "3" no other character is found, so the digits are the whole
        // string and the key isn't used.
        auto const digits = now.substr(0, now.find_first_not_of("0123456789"));
        auto const way = "Route_" + std::to_string(Data::SelectedStoryInfo->SectionId()) + "_" +
                         std::to_string(leader->CharaId) + "_" + now.substr(digits.size());
        _storyProgressLabel->text = Text("Story_0050", {digits == now ? now : Text(way) + " " + digits});
    }
    void AfterFadeIn() {
        // Practice and event decks leave the footer's current entry as it is.
        if (auto* const footer = Ui().Footer(); footer && !IsPractice() && !IsForEvent())
            footer->UpdateCurrentIndex(IsStory() ? MyPageMenu::STORY_INDEX : MyPageMenu::DECK_INDEX);
        // What is kept is the id of a text, and it is empty unless a last chapter was just
        // cleared. The exchange takes the ending out of the page, so it can't be played a second
        // time.
        if (!farewell_.empty())
            Ui().OpenDialog({.title = Text("Common_0021"),
                             .text = Text(farewell_),
                             .button1 = Text("Common_0004"),
                             .onClose = [ended = std::exchange(ended_, std::nullopt)] {
                                 // The player may have left while the dialog was open, and then
                                 // the ending must not start over another screen.
                                 if (ended && Ui().GetCurrentScene() == ViewScene::ClassSelectionPage)
                                     ShowEnding(*ended);
                             }});
        farewell_.clear();
    }

    // Gives the characters in the order of the buttons: for a story the order of its leader ids,
    // otherwise classes 1 to ClassCount.
    std::vector<const ClassCharacterMasterData*> Charas() const {
        std::vector<const ClassCharacterMasterData*> all;
        if (IsStory()) {
            for (int const id : Data::StoryLeaderSelect->LeaderCharaIds())
                all.push_back(DataMgr::GetCharaPrmByCharaId(id));
        } else {
            for (int classId = 1; classId <= ClassCount; ++classId)
                all.push_back(PlayerHoldings::Current().GetCharaPrmByClassId(classId, !IsPractice()));
        }
        // The pictures and buttons dereference every entry, so characters without data are dropped
        // here. In a story their places are later filled with empty buttons.
        std::erase(all, nullptr);
        return all;
    }
    void LoadClasses() {
        std::vector<std::string> files;
        _classCharacterMasterDatas = Charas();
        for (auto const* chara : _classCharacterMasterDatas) {
            // Two files for each character: the button's picture and the large portrait. Eight
            // characters give 16 paths.
            for (auto const type : {AssetLoadPathType::ClassCharaButton, AssetLoadPathType::ClassCharaBase})
                files.push_back(SelectionPicture(type, *chara, false));
        }
        // The buttons get their textures as soon as they are created, so this has to wait for the
        // files. The scene is reported as ready once the buttons exist, and the farewell dialog
        // comes after that.
        files_.Load(std::move(files), [self = Ref(this)] {
            if (!self) return;
            self->CreateClassButton();
            Ui().OnReadyViewScene();
            self->AfterFadeIn();
        });
    }
    bool IsFinished(const ClassCharacterMasterData& chara) const {
        auto const* leader =
            IsStory() ? Data::StoryLeaderSelect->FindLeaderSelectDataByClassId(int(chara.class_id)) : nullptr;
        return leader && leader->IsFinished;
    }
    bool IsUsed(int classId) const { return std::ranges::count(param_.UsedClassIdList, classId); }
    // Builds the buttons anew on each opening, so it first removes the old ones and forgets the
    // selection. The resets also matter for the end of this method: SelectClass and
    // ViewClassCharaInfo return early if their class is already current, and would then show
    // nothing.
    void CreateClassButton() {
        for (auto const& button : _classSelectionButtonList) button->gameObject().Destroy();
        for (auto const& button : emptyButtons_) button->gameObject().Destroy();
        _classSelectionButtonList.clear();
        emptyButtons_.clear();
        _selectCharaMasterData = nullptr;
        _selectMainClass = _selectSubClass = _displayClass = NoClass;
        ClassSelectionButton* first = nullptr;
        for (auto const* chara : _classCharacterMasterDatas) {
            auto& object = engine::AddChild(_classButtonGrid->gameObject(), *_classButtonParts);
            object.SetActive(true);
            auto& button = *object.GetComponent<ClassSelectionButton>();
            bool const isUsed = IsUsed(int(chara->class_id));
            button.Init(
                *chara,
                [this](ClassSelectionButton& clicked) {
                    Ui().PlaySe(SeType::SYS_TOGGLE_ON);
                    if (_useSubClass)
                        SelectClassForUseSubClass(clicked);
                    else
                        SelectClass(clicked);
                },
                isUsed, std::ranges::count(opponents_.CampaignClassIdList, int(chara->class_id)) > 0,
                IsFinished(*chara));
            _classSelectionButtonList.emplace_back(button);
            // The first class that isn't used yet becomes the one shown at the start.
            if (!first && !isUsed) first = &button;
        }
        // A story may have more leaders than can be shown now. With a LeaderCount of 8 and 6
        // characters, two empty buttons fill the grid and the annotation appears.
        int const missing =
            IsStory() ? Data::StoryLeaderSelect->LeaderCount - int(_classCharacterMasterDatas.size()) : 0;
        for (int i = 0; i < missing; ++i) {
            auto& object = engine::AddChild(_classButtonGrid->gameObject(), *_classButtonParts);
            object.SetActive(true);
            auto& button = *object.GetComponent<ClassSelectionButton>();
            button.InitEmpty();
            emptyButtons_.emplace_back(button);
        }
        _storyAnnotationLabel->gameObject().SetActive(missing > 0);
        _storyProgressLabel->gameObject().SetActive(false);
        // Must come before a class is selected, because the mark copies the position of its
        // button.
        _classButtonGrid->Reposition();
        _selectMarkSprite->gameObject().SetActive(false);
        _selectMarkMainClass->gameObject().SetActive(false);
        _selectMarkSubClass->gameObject().SetActive(false);
        SetActiveDecideButton(false);
        // If every class is used, nothing is selected and the decide button stays grey.
        if (!first) return;
        // With two classes to choose, the first one is only shown, and the player makes both
        // choices. With one class it is selected right away, so the player can continue without a
        // tap.
        if (_useSubClass)
            ViewClassCharaInfo(*first->Chara);
        else
            SelectClass(*first);
    }

    // ---- choosing one class
    void SelectClass(ClassSelectionButton& button) {
        // Another tap on the chosen class keeps it, unlike in the mode with two classes.
        if (_selectCharaMasterData == button.Chara) return;
        _selectCharaMasterData = button.Chara;
        MoveMark(*_selectMarkSprite, button);
        ViewClassCharaInfo(*_selectCharaMasterData);
        ShowStoryProgress(*_selectCharaMasterData);
        SetActiveDecideButton(true);
    }
    static void MoveMark(engine::Sprite& mark, const ClassSelectionButton& button) {
        // Uses world positions, so the mark and the button needn't have the same parent.
        mark.gameObject().SetPosition(button.gameObject().Position());
        mark.gameObject().SetActive(true);
    }
    void ViewClassCharaInfo(const ClassCharacterMasterData& chara) {
        int const classId = int(chara.class_id);
        // Keeps the portrait from sliding in again when its class is already shown.
        if (_displayClass == classId) return;
        _displayClass = classId;
        _selectClassInfo->InitByCharaPrm(&chara);
        // The key ends in the class id with two digits: class 3 gives "Class_Selection_0003".
        _selectClassDescriptionLabel->text =
            Global::GetConvertWrapText(*_selectClassDescriptionLabel, Text("Class_Selection_00" + TwoDigits(classId)));
        _selectCharaTexture->mainTexture =
            GameAssets::Load<engine::Texture>(SelectionPicture(AssetLoadPathType::ClassCharaBase, chara, true));
        auto& portrait = _selectCharaTexture->gameObject();
        // After a quick change of class the former slide may still be running, and it would move
        // the portrait along with the new one. The new slide then starts from the left and covers
        // 30 units in a tenth of a second.
        engine::tween::Stop(portrait);
        portrait.SetLocalPosition(_charaMoveStartPos);
        engine::tween::MoveTo(
            portrait,
            {.vector = _charaMoveEndPos, .time = _charaMoveTime, .ease = engine::Ease::Linear, .isLocal = true});
    }

    // ---- choosing two classes; tapping a chosen one again deselects it
    void SelectClassForUseSubClass(ClassSelectionButton& button) {
        int const classId = button.ClassId();
        auto const takeBack = [](int& choice, engine::Sprite& mark) {
            mark.gameObject().SetActive(false);
            choice = NoClass;
        };
        if (classId == _selectMainClass)
            takeBack(_selectMainClass, *_selectMarkMainClass);
        else if (classId == _selectSubClass)
            takeBack(_selectSubClass, *_selectMarkSubClass);
        else if (_selectMainClass == NoClass || _selectSubClass == NoClass) {
            bool const isMain = _selectMainClass == NoClass;
            (isMain ? _selectMainClass : _selectSubClass) = classId;
            MoveMark(isMain ? *_selectMarkMainClass : *_selectMarkSubClass, button);
            ViewClassCharaInfo(*button.Chara);
        } else {
            // Both places are taken, so a third class is ignored until one of the two is tapped
            // again.
            return;
        }
        bool const isWhole = _selectMainClass != NoClass && _selectSubClass != NoClass;
        // Once both are chosen, the other classes turn grey, and they light up again when one is
        // taken back. Used classes are left out, because SetGrey(false) would make them look
        // available.
        for (auto const& other : _classSelectionButtonList)
            if (int const id = other->ClassId(); !IsUsed(id) && id != _selectMainClass && id != _selectSubClass)
                other->SetGrey(isWhole);
        SetActiveDecideButton(isWhole);
    }

    // ---- continuing: to the editor, or to the AI's difficulty
    void SetActiveDecideButton(bool isActive) {
        // Only the way to the editor depends on the editor's template. Practice and stories lead
        // elsewhere, so they don't wait for it.
        isActive &= IsPractice() || IsStory() || IsTemplate("UI/DeckCardEdit");
        UIManager::SetObjectToGrey(_decideButton->gameObject(), !isActive);
        _effectDecideButton->SetActive(isActive);
    }
    // Needs a finished selection. The mode with two classes never sets _selectCharaMasterData, so
    // there the classes come from the two ids; the other ways dereference that pointer.
    void OnDecideButtonClick() {
        if (IsPractice()) {
            Ui().PlaySe(SeType::SYS_BTN_DECIDE);
            return ShowSelectDifficultyDialog(int(_selectCharaMasterData->class_id), opponents_);
        }
        if (IsStory()) {
            // The leader is stored before the story is asked for its chapter view, so the next
            // screen finds the choice.
            Data::SelectedStoryInfo->SetSectionChara(_selectCharaMasterData->chara_id);
            Ui().PlaySe(SeType::SYS_BTN_DECIDE_TRANS);
            return Ui().ChangeViewScene(Data::SelectedStoryInfo->ChapterSelectionView());
        }
        ClassSet const classes = _useSubClass ? ClassSet{_selectMainClass, _selectSubClass}
                                              : ClassSet{int(_selectCharaMasterData->class_id)};
        // Captures values and not the page, since it may run later from the rotation dialog. The
        // editor's data is set before the change of scene, so it is there when the editor opens.
        auto const edit = [classes, isForEvent = IsForEvent()](std::shared_ptr<const MyRotationInfo> rotation) {
            ChangeViewSceneParam how;
            how.IsUpdateFooterMenuTexture = !isForEvent;
            DeckEdit::Current().ClassSet = classes;
            DeckEdit::Current().MyRotationInfo = std::move(rotation);
            Ui().ChangeViewScene(ViewScene::DeckCardEdit, std::move(how));
        };
        // The rotation is still to be chosen, so the sound for a change of scene is left to the
        // dialog's button. If the dialog is closed without a decision, the player stays here and
        // DeckEdit keeps its data.
        if (param_.Format == Format::MyRotation) {
            Ui().PlaySe(SeType::SYS_BTN_DECIDE);
            MyRotationPeriodSelectDialog::Create(nullptr, classes.mainClass, edit);
            return;
        }
        Ui().PlaySe(SeType::SYS_BTN_DECIDE_TRANS);
        // Other formats pass null, which also clears a rotation left from an earlier deck.
        edit(nullptr);
    }

    static constexpr engine::Vec3 _charaMoveStartPos{252, -50, 0}, _charaMoveEndPos{282, -50, 0};
    static constexpr float _charaMoveTime = 0.1f;
    Ref<ClassInfoParts> _selectClassInfo;
    Ref<engine::Label> _selectClassDescriptionLabel, _storyProgressLabel, _storyAnnotationLabel;
    Ref<engine::Picture> _selectCharaTexture;
    Ref<engine::Sprite> _selectMarkSprite, _selectMarkMainClass, _selectMarkSubClass;
    Ref<engine::Grid> _classButtonGrid;
    Ref<engine::Button> _decideButton;
    Ref<engine::GameObject> _classButtonParts, _effectDecideButton, _useSubClassMessageObj;
    ClassSelectionPageParam param_;
    bool _useSubClass = false;
    PracticeDataMgr opponents_;
    std::vector<const ClassCharacterMasterData*> _classCharacterMasterDatas;
    // The choice if one class is needed, and null until then.
    const ClassCharacterMasterData* _selectCharaMasterData = nullptr;
    // The displayed class can differ from the chosen ones: with two classes, the portrait stays
    // when its class is taken back.
    int _selectMainClass = NoClass, _selectSubClass = NoClass, _displayClass = NoClass;
    // Empty buttons have their own list, so loops that ask each button for its class don't meet
    // them.
    std::vector<Ref<ClassSelectionButton>> _classSelectionButtonList, emptyButtons_;
    std::string farewell_;                    // shown after the last chapter of a story
    std::optional<SelectedStoryInfo> ended_;  // its ending is played after the farewell
    AssetGroup files_;
};

// The page's class is defined only in this source file, so other code gets at its type through
// this function.
const engine::ComponentType& ClassSelectionPageType() { return engine::TypeOf<ClassSelectionPage>(); }
const engine::ComponentType& ClassSelectionButtonType() { return engine::TypeOf<ClassSelectionButton>(); }
}  // namespace quivel
