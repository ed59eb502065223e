// The part of TutorialGuidance with the dialogs and the button that skips the lesson.
#include <algorithm>
#include <span>

#include "battle/show/vfx_mgr.h"
#include "battle/view/detail/detail_mgr.h"
#include "battle/view/lessons/tutorial_battle_mgr.h"
#include "battle/view/lessons/tutorial_guidance.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/sides/battle_player_view.h"
#include "engine/core/log.h"
#include "engine/render/particles.h"
#include "engine/ui/wexel_objs.h"
#include "framework/assets/asset_paths.h"
#include "framework/data/numbers.h"
#include "framework/util/system_text.h"
#include "game/dialog/dialog_base.h"
#include "game/effects/effect_mgr.h"
#include "game/game_assets.h"
#include "game/game_mgr.h"
#include "game/prefab_mgr.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_manager.h"
#include "masterdata/master.h"
#include "masterdata/tutorial_rows.h"

namespace battle {
using quivel::GameMgr, quivel::UiHost;
using Rows = std::vector<quivel::TutorialData>;
static std::string LessonText(std::string_view key) { return std::string(quivel::SystemText::Current().Get(key)); }
static const Rows* RowsOf(int lesson) {
    // Null stands for missing master data as well as for a lesson without rows.
    auto const master = quivel::Master::Current();
    return master ? master->TutorialDictionary.Find(lesson) : nullptr;
}
static engine::GameObject* OriginalOf(const std::string& path) {
    auto& prefabs = GameMgr::GetIns()->GetPrefabMgr();
    prefabs.Load(path);
    return prefabs.Get(path);
}

// The number only counts dialogs with a picture.
std::string TutorialGuidance::PictureOf(int number, bool isFetch) const {
    // Lesson 2 with picture 3 gives tutorial_how_to_battle_2_3. Story lessons are numbered after
    // the regular ones, so REGULAR_TUTORIALS_COUNT + 1 gives tutorial_how_to_class_1, with the
    // picture number behind it.
    int const lesson = battle_.Script().TutorialNumber;
    auto const name = battle_.IsStoryTutorial()
                          ? "tutorial_how_to_class_" + std::to_string(lesson - Lesson::REGULAR_TUTORIALS_COUNT)
                          : "tutorial_how_to_battle_" + std::to_string(lesson);
    return FileOf(name + "_" + std::to_string(number), isFetch);
}
std::string TutorialGuidance::FileOf(const std::string& name, bool isFetch) const {
    using enum quivel::AssetLoadPathType;
    return GetAssetTypePath(name, battle_.IsStoryTutorial() ? StoryTutorial : Tutorial, isFetch);
}
// The list ends at the first empty name.
static std::span<const std::string> EffectsOf(const quivel::TutorialData& row) {
    return {row.effect_path.begin(), std::ranges::find(row.effect_path, "")};
}
void TutorialGuidance::PlayOnPicture(const quivel::TutorialData& row, engine::GameObject& picture) const {
    std::vector<Object> effects;
    // The positions form one flat list of x and y in turn. With 10, -5, 30 and two effects, the
    // first goes to (10, -5) and the second to (30, 0), because an entry that is missing or isn't
    // a number counts as 0. An unreadable entry is still used up, so later pairs don't shift.
    auto place = row.effect_position.begin();
    auto const next = [&] {
        return place == row.effect_position.end() ? 0.0f : float(quivel::ParseInt(*place++).value_or(0));
    };
    for (auto const& name : EffectsOf(row)) {
        auto& effect = engine::MakeEffect(FileOf(name, true), &picture);
        float const x = next(), y = next();
        effect.SetLocalPosition({x, y, -1});
        effect.SetLayer(picture.layer, true);
        effects.emplace_back(effect);
    }
    if (effects.empty()) return;
    // they were hidden until their materials were loaded
    ShownBattle::Effects().SetUIParticleShader(effects, [effects] {
        for (auto const& effect : effects)
            if (effect) effect->SetActive(true);
    });
}

void TutorialGuidance::MakeParts() {
    if (auto const* rows = RowsOf(battle_.Script().TutorialNumber)) {
        quivel::AssetGroup::Names files;
        int pictures = 0;
        for (auto const& row : *rows) {
            if (row.popup_type == quivel::TutorialData::POPUP_TYPE::TutorialPopupTypeD) continue;
            // This count must follow the same rule as TutorialImageCount in CreateTutorialDialog,
            // or a dialog asks for a picture that wasn't loaded. With popup types D, A and B, the
            // second row gets picture 1 and the third picture 2. isFetch is false here and true
            // where the file is used.
            files.push_back(PictureOf(++pictures, false));
            for (auto const& effect : EffectsOf(row)) files.push_back(FileOf(effect, false));
        }
        if (!files.empty()) pictures_.Load(std::move(files));
    }
    ShownBattle::Effects().InitCommonEffect("Json/EffectTutorialData", {.isBattle = true, .isBattleEffect = true});
    auto const make = [](const char* path) -> Object {
        auto* original = OriginalOf(path);
        if (!original) return {};
        auto& made = UiHost::Get().Add(UiHost::Layer::View, *original);
        if (auto* ui = quivel::UIManager::GetInstance()) ui->AttachAtlas(made, true);
        made.SetActive(false);
        return made;
    };
    if (auto const& menu = battle_.Scene.MenuButtonObject) menu->SetActive(false);
    text_ = make("Prefab/UI/Tutorial/DragAndDropText");
    skip_ = make("Prefab/UI/Tutorial/BtnSkipTutorial");
    if (!skip_) return;
    if (auto* label = skip_->GetComponentInChildren<engine::Label>(true))
        label->text = LessonText("Dia_Tutorial_001_Button");
    if (auto* button = skip_->GetComponentInChildren<engine::Button>(true))
        button->onClick.Set([this] { AskToSkip(); });
}

// ---- skipping the lesson
void TutorialGuidance::ShowSkipButton(bool isShown) {
    if (skip_) skip_->SetActive(isShown && !isStopped_);
}
void TutorialGuidance::EnableSkip(bool isOn) {
    // Kept apart from the button, because AskToSkip is also reached through AskToLeave, where a
    // disabled button wouldn't stop it.
    canSkip_ = isOn;
    auto* button = skip_ ? skip_->GetComponentInChildren<engine::Button>(true) : nullptr;
    if (button) button->SetIsEnabled(isOn);
}
void TutorialGuidance::AskToSkip() {
    if (isStopped_ || !canSkip_) return;
    ShownBattle::Sound().PlaySe(quivel::SeType::SYS_COMMON_BUTTON);
    UiHost::Get().OpenDialog({.title = LessonText("Tutorial_0008"),
                              .text = LessonText("Tutorial_0009"),
                              .layout = quivel::DialogButtonLayout::BlueBtn_CancelBtn,
                              .button1 = LessonText("Dia_Tutorial_001_Button"),
                              .onPushButton1 =
                                  [&battle = battle_] {
                                      // The question can still be open when the battle is gone.
                                      // The address is compared first, since that doesn't touch
                                      // the object, and IsDisposed is asked only if this is still
                                      // the current battle.
                                      if (ShownBattle::GetIns() == &battle && !battle.IsDisposed())
                                          battle.SkipTutorial();
                                  },
                              .onClose = [lock = TouchLock(battle_)] { lock.End(); },
                              .tier = quivel::DialogTier::Question});
}

// ---- dialogs
void TutorialGuidance::RaisePoints(bool isAbove) {
    auto* points = battle_.PlayerView().StatusPanelControl().GetPPPanel();
    // pointsLayer_ has a value exactly while the panel is raised, so a repeated call changes
    // nothing. Otherwise a second raise would remember the dialog layer as the panel's own.
    if (!points || isAbove == pointsLayer_.has_value()) return;
    constexpr int amongOthers = 1, aboveDialogs = 100;
    auto* panel = points->GetComponent<engine::Panel>();
    if (!panel) panel = &points->AddComponent<engine::Panel>();
    panel->sortingOrder = isAbove ? aboveDialogs : amongOthers;
    // When raising, this reads the present layer, say 5, and pointsLayer_ keeps it. When lowering,
    // it is the kept 5, which is put back before the value is cleared.
    int const own = pointsLayer_.value_or(points->layer);
    points->SetLayer(isAbove ? UiHost::Get().GetLayer(UiHost::Layer::Front).layer : own, true);
    pointsLayer_ = isAbove ? std::optional(own) : std::nullopt;
    points->SetActive(false);  // so that its widgets find the new panel
    points->SetActive(true);
}
void TutorialGuidance::CloseCurrentDialog() {
    // _dialog is emptied before closing, so that handlers run by the closing don't come across the
    // old dialog or have a new one cleared.
    if (auto* dialog = std::exchange(_dialog, {}).Get(); dialog && dialog->IsOpen()) dialog->CloseWithoutSelect();
}
void TutorialGuidance::CreateTutorialDialog(std::function<void()> onClose) {
    // Used for a closed dialog and for one that couldn't be shown, so the lesson goes on in both
    // cases. The step is completed before onClose runs, and a battle that is gone gets neither.
    auto const close = [this, &battle = battle_, onClose = std::move(onClose)] {
        if (ShownBattle::GetIns() != &battle || battle.IsDisposed()) return;
        RaisePoints(false);
        battle.VfxMgr->RegisterSequentialVfx(battle.ExecuteTutorialAction(ActionType::POPUP));
        if (onClose) onClose();
    };
    auto const* rows = RowsOf(battle_.Script().TutorialNumber);
    // The count rises even if the row is missing, so the following popups keep their rows. A count
    // of 0 takes the first row, which the log calls dialog 1.
    auto const number = std::size_t(TutorialPopupCount++);
    bool const isThere = rows && number < rows->size();
    if (!isThere)
        engine::LogError("lesson " + std::to_string(battle_.Script().TutorialNumber) + " has no dialog " +
                         std::to_string(number + 1));
    auto* dialog = isThere ? UiHost::Get().CreateDialogClose() : nullptr;
    if (!dialog) return close();  // continue without a dialog that can't be shown

    battle_.DetailMgr->Hide();
    auto const& row = (*rows)[number];
    using Type = quivel::TutorialData::POPUP_TYPE;
    bool const hasPicture = row.popup_type != Type::TutorialPopupTypeD;
    dialog->SetSize(hasPicture ? quivel::DialogSize::M : quivel::DialogSize::S);
    constexpr int besidePoints = 770;  // leaves the play points visible, because some dialogs explain them
    if (hasPicture) dialog->SetDimensionsFinal(besidePoints, dialog->WindowSprite->height);
    dialog->SetTitleLabel(row.popup_title);
    dialog->SetButtonLayout(quivel::DialogButtonLayout::OkBtn);
    dialog->SetBackViewToNotCloseDialog();
    // The lock begins with the creation of this handler, so it covers the time the dialog is open.
    // It ends before close begins the next step, which may need the player's touch.
    dialog->OnClose.Add([close, lock = TouchLock(battle_)] {
        lock.End();
        close();
    });
    _dialog = dialog;
    auto const* step = battle_.CurrentAction();
    if (step && Has(step->Then, Then::LowerPoints)) RaisePoints(true);

    // The letter is the type's value added to 'A', so 0 loads TutorialPopupTypeA and 1 loads
    // TutorialPopupTypeB. The enumerators have to keep the order of the prefab letters.
    auto* original = OriginalOf(std::string("Prefab/UI/Tutorial/TutorialPopupType") + char('A' + int(row.popup_type)));
    // Without the prefab the dialog still explains the step, with its first text alone.
    if (!original) return dialog->SetText(row.text1, true);
    auto& inside = dialog->Fill(*original).NeedComponent<engine::WexelObjs>();
    if (hasPicture) {
        auto& picture = inside.Get<engine::Picture>(0);
        picture.mainTexture = quivel::GameAssets::Load<engine::Texture>(PictureOf(++TutorialImageCount, true));
        PlayOnPicture(row, picture.gameObject());
    }
    inside.Get<engine::Label>(0).text = row.text1;
    // Type B is the one with three texts. The others end with the first.
    if (row.popup_type != Type::TutorialPopupTypeB) return;
    inside.Get<engine::Label>(1).text = row.text2;
    inside.Get<engine::Label>(2).text = row.text3;
}
}  // namespace battle
