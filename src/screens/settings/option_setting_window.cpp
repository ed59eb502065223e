/*
 * Builds the options window, largely from tables of rows, and sends the account's flags to the
 * server after it closes. Create() notes the scene, makes toggles of the rows that fit it, adds
 * the battlefield items by hand and shows one category at a time. A toggle writes its new value at
 * once, to a preference of the device or to a flag in the loaded account data, and some then call
 * a function that applies it. OnDestroy() compares the flags with those at opening. The mouse
 * shortcuts at the end are static and need no window.
 */
#include "screens/settings/option_setting_window.h"

#include <algorithm>

#include "engine/core/world.h"
#include "framework/boot/quality_manager.h"
#include "framework/boot/set_up.h"
#include "framework/custom_preference.h"
#include "framework/media/other_app_bgm_interlocking.h"
#include "framework/toolbox.h"
#include "framework/util/local_log.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/dialog/dialog_base.h"
#include "game/settings/running_battle.h"
#include "game/ui/ui_manager.h"
#include "game/widgets/fade_utility.h"
#include "net/engine/network_manager.h"
#include "net/requests/account/load_detail.h"
#include "net/requests/account/user_tasks.h"
#include "screens/settings/battle_stage_choice.h"
#include "screens/shared/texts.h"

namespace quivel {
using Prefs = PlayerPrefsWrapper;
using engine::GameObject;

// ---- the rows; each is a setting of this device, or a flag of the player's account
struct OptionSettingWindow::Row {
    // OutsideBattle still includes rooms, while OutsideBattleAndRooms leaves just Scene::Normal.
    enum Where : unsigned char { Always, OutsideBattle, OutsideBattleAndRooms };
    Name name;
    std::string_view title;  // key of its text
    bool hasLine;
    Where where = Always;
    // A row has either entry or flag. SCREEN_FIX and MOVIE_SUBTITLES have neither, as methods of
    // their own create them. CreateRows() dereferences entry for every other row without a flag,
    // so a new row with neither needs its own branch there.
    const Prefs::IntEntry* entry = nullptr;
    bool UserConfig::*flag = nullptr;
    void (*onChange)(bool isOn) = nullptr;  // called after the new value was stored
};

// The first-battle settings call this too, so it can run while no options window exists.
void ShowFrames(bool isFast) {
    int const rate = isFast ? SystemDefine::_maxFrameRate : SystemDefine::_defaultFrameRate;
    engine::World::Get().SetTargetFrameRate(rate);
    if (Toolbox::QualityManager) Toolbox::QualityManager->SetFrameRate(rate);
}
static void GiveWayToOtherMusic(bool isOn) {
    if (auto const interlocking = OtherAppBgmInterlocking::instance) interlocking->SetEnableOtherAppBgmInterlock(isOn);
}
static void LogSettings(bool) { LocalLog::AccumulateSettingLog(); }
// The hook may be empty, and calling an empty one would fail. The new value is then just stored.
static void MoveLeaders(bool isOn) {
    if (RunningBattleSettings::SetLeaderAnimation) RunningBattleSettings::SetLeaderAnimation(isOn);
}
// The hook isn't passed the new value. CreateRows() has stored it before this runs, so it can be
// read from the preferences.
static void ShowFixedCosts(bool) {
    if (RunningBattleSettings::ApplyFixedUseCostInfo) RunningBattleSettings::ApplyFixedUseCostInfo();
}
static void ShowStatusPanels(bool) {
    if (RunningBattleSettings::UpdateStatusPanels) RunningBattleSettings::UpdateStatusPanels();
}
static void ChooseScheme(bool isOn) {
    CustomPreference::SetOptionalNodeSceme();
    LogSettings(isOn);
}

// The tables are static, so the references to rows that the toggles' callbacks keep stay valid
// after this call and after the loop in CreateRows().
std::span<const OptionSettingWindow::Row> OptionSettingWindow::Rows(Category category) {
    static constexpr Row soundVisual[] = {
        {"FPS", "OtherConfig_0045", true, Row::Always, &Prefs::FRAMERATE, nullptr, ShowFrames},
        {ID::SCREEN_FIX, "", true},
        {ID::FULLSCREEN, "OtherConfig_FullScreen", true, Row::Always, &QualityManager::FULLSCREEN, nullptr,
         QualityManager::ShowFullScreen},
        {ID::MOVIE_SUBTITLES, "", true},
        {"PLAY_BGM_ON_OTHER_BGM", "OtherConfig_0073", false, Row::Always, &Prefs::BGM_STOP_WITH_OTHER_APPLICATION,
         nullptr, GiveWayToOtherMusic},
    };
    static constexpr Row battle[] = {
        {"BATTLE_EFFECT_DISPLAY", "OtherConfig_0010", true, Row::Always, &Prefs::SHOW_BATTLE_EFFECT, nullptr,
         LogSettings},
        {"SHOW_FOIL_CARD_ANIMATION", "OtherConfig_0067", true, Row::OutsideBattle, &Prefs::SHOW_FOIL_CARD_ANIMATION},
        {"LEADER_ANIMATION_DISPLAY", "OtherConfig_0031", true, Row::Always, &Prefs::SHOW_LEADER_ANIMATION, nullptr,
         MoveLeaders},
        {"OPPONENT_SHOW_DEFAULT_SKIN", "OtherConfig_0066", true, Row::OutsideBattle,
         &Prefs::SHOW_OPPONENT_DEFAULT_SKIN},
        {"TURN_END_CONFIRM", "OtherConfig_0004", true, Row::Always, &Prefs::CONFIRM_TURN_END, nullptr, LogSettings},
        {"EVOLVE_CONFIRM", "OtherConfig_0025", true, Row::Always, &Prefs::CONFIRM_EVOLVE, nullptr, LogSettings},
        {"SHOW_FUSION_CARD_PLAY_DIALOG", "OtherConfig_0072", true, Row::Always, &Prefs::SHOW_FUSION_CARD_PLAY_DIALOG},
        {"FIXEDUSE_COST_INFO", "OtherConfig_0059", true, Row::Always, &Prefs::FIXEDUSE_COST_INFO, nullptr,
         ShowFixedCosts},
        {"SHOW_SIDE_LOG", "OtherConfig_0062", true, Row::Always, &Prefs::SHOW_SIDE_LOG},
        {"SHOW_PANEL_ALWAYS", "OtherConfig_0061", true, Row::Always, &Prefs::SHOW_PANEL_ALWAYS, nullptr,
         ShowStatusPanels},
        {ID::OPPONENT_MESSAGE_DISPLAY, "OtherConfig_0005", false, Row::Always, &Prefs::SHOW_OTHER_PLAYER_EMOTE},
        {"SELECT_WSS", "OtherConfig_0060", true, Row::OutsideBattleAndRooms, &Prefs::IS_SELECT_WSS, nullptr,
         ChooseScheme},
        {"SELECT_IPV6", "OtherConfig_0083", false, Row::OutsideBattleAndRooms, &Prefs::IS_SELECT_IPV6},
    };
    static constexpr Row other[] = {
        {"PURCHASE_ALERT", "OtherConfig_0065", true, Row::OutsideBattleAndRooms, &Prefs::PURCHASE_ALERT},
        {ID::INVITATION_FRIEND_ROOM, "OtherConfig_0037", true, Row::OutsideBattle, nullptr,
         &UserConfig::ReceivedInvite},
        {ID::INVITATION_IN_BATTLE, "OtherConfig_0038", false, Row::OutsideBattle, nullptr,
         &UserConfig::ReceivedInviteInBattle},
        {ID::INVITATION_IN_OFFLINE, "OtherConfig_0039", true, Row::OutsideBattle, nullptr,
         &UserConfig::ReceivedInviteInOffline},
        {"RECEIVED_FRIEND_APPLY", "OtherConfig_0068", true, Row::OutsideBattle, nullptr,
         &UserConfig::ReceivedFriendApply},
        {ID::BATTLE_PASS_SHOW_RESULT, "BattlePass_0011", true, Row::Always, &Prefs::BATTLE_PASS_SHOW_RESULT},
        {"QRCode", "OtherConfig_0081", false, Row::Always, &Prefs::SHOWQRCODE},
    };
    switch (category) {
        case Category::SOUND_VISUAL:
            return soundVisual;
        case Category::BATTLE:
            return battle;
        case Category::OTHER:
            return other;
        // STAGE has no table, because its items depend on each other; CreateStageItem() builds
        // them.
        default:
            return {};
    }
}

// ---- the account's flags, and whether they still have to be sent
static UserConfig& Config() { return Data::Load->data->userConfig; }
// SendFlags() passes these on by position, so a change of the order here must be made there as
// well.
static std::array<bool, 4> Flags() {
    auto const& config = Config();
    return {config.ReceivedInvite, config.ReceivedInviteInBattle, config.ReceivedInviteInOffline,
            config.ReceivedFriendApply};
}
// A weak pointer, so it doesn't keep old account data alive. Once other data is loaded, it no
// longer equals Data::Load->data and causes no further request.
static std::weak_ptr<LoadDetail> unsent;  // set until the server has the flags; a restart loads them again
static void SendFlags() {
    auto const flags = Flags();
    // Marked before the request starts. If no answer comes, the mark stays, and closing the window
    // again sends the flags even if nothing was toggled in between.
    unsent = Data::Load->data;
    UiHost::Get().Run(
        NetworkManager::Connect(InviteConfigUpdateTask(flags[0], flags[1], flags[2], flags[3]), [flags](auto&&...) {
            // Example: ReceivedInvite is sent as true, and the player turns it off before the
            // answer comes. The flags now differ from the copy that was sent, so the mark stays
            // and the next closing sends them again.
            if (flags == Flags()) unsent.reset();
        }));
}

OptionSettingWindow::Scene OptionSettingWindow::SceneNow() {
    auto const scene = UiHost::Get().GetCurrentScene();
    return scene == ViewScene::Battle ? Scene::Battle : scene == ViewScene::Room ? Scene::Room : Scene::Normal;
}

void OptionSettingWindow::CreateRows(Category category) {
    auto* const parent = roots_[std::size_t(category)].Get();
    for (auto const& row : Rows(category)) {
        // Example: a room leaves out PURCHASE_ALERT but keeps INVITATION_FRIEND_ROOM; a battle
        // leaves out both.
        if ((row.where != Row::Always && scene_ == Scene::Battle) ||
            (row.where == Row::OutsideBattleAndRooms && scene_ == Scene::Room))
            continue;
        // The screen of a phone can be turned, and a window can fill the screen.
        if (row.name == (QualityManager::HasWindow() ? ID::SCREEN_FIX : ID::FULLSCREEN)) continue;
        if (row.name == ID::SCREEN_FIX) {
            CreateToggle_ScreenFix(row.hasLine, parent);
        } else if (row.name == ID::MOVIE_SUBTITLES) {
            CreateToggle_MovieSubtitles(row.hasLine, parent);
        } else if (row.flag) {
            // The change goes into the loaded account data and isn't sent from here; OnDestroy()
            // sends all four flags together. INVITATION_FRIEND_ROOM also changes the looks of the
            // two rows after it, but not their flags.
            CreateStoredToggle(row.name, row.title, row.hasLine, parent, Config().*row.flag, [this, &row](bool isOn) {
                Config().*row.flag = isOn;
                if (row.name != ID::INVITATION_FRIEND_ROOM) return;
                _SetItemToggleLooks(ID::INVITATION_IN_BATTLE, isOn);
                _SetItemToggleLooks(ID::INVITATION_IN_OFFLINE, isOn);
            });
        } else {
            // Battles and rooms leave out the two rows after this one, so it comes last there and
            // needs no line. On MyPage they follow it, so the line is added.
            bool const hasLine = row.hasLine || (row.name == ID::OPPONENT_MESSAGE_DISPLAY &&
                                                 UiHost::Get().GetCurrentScene() == ViewScene::MyPage);
            CreateStoredToggle(row.name, row.title, hasLine, parent, Prefs::GetBool(*row.entry), [&row](bool isOn) {
                // This also covers Update(), which shows a value that was already stored
                // elsewhere: it isn't stored or applied a second time.
                if (Prefs::GetBool(*row.entry) == isOn) return;  // the toggle also reports its first state
                Prefs::SetBool(*row.entry, isOn);
                if (row.onChange) row.onChange(isOn);
            });
        }
    }
    // FindItem() isn't told a category, so the check makes this run just once, after the rows of
    // OTHER were created. In battles the invitation rows don't exist; the cast then gives null and
    // they are passed over.
    for (auto const id : {ID::INVITATION_IN_BATTLE, ID::INVITATION_IN_OFFLINE, ID::BATTLE_PASS_SHOW_RESULT})
        if (auto* item = dynamic_cast<Dialog::Setting::ItemToggle*>(FindItem(id));
            item && category == Category::OTHER) {
            item->SetButtonEnable(false);
            if (id != ID::BATTLE_PASS_SHOW_RESULT) item->SetTitleTextLocalPos(CHILD_STATE_LABEL_POS);
        }
}

void OptionSettingWindow::Create() {
    // This has to come first, because CreateRows() and CategoryButton() read scene_.
    scene_ = SceneNow();
    CreateSoundItem(roots_[std::size_t(Category::SOUND_VISUAL)].Get());
    CreateRows(Category::SOUND_VISUAL);
    CreateRows(Category::BATTLE);
    CreateStageItem();
    CreateRows(Category::OTHER);
    ChangeCategory(Category::SOUND_VISUAL, false);
    // Some scenes have no button for a category, and CategoryButton() gives null there. The
    // callback outlives the loop, so it keeps its own copy of i.
    for (int i = 0; i < int(Category::Count); ++i)
        if (auto* button = CategoryButton(Category(i)))
            button->onClick.Add([this, i] { ChangeCategory(Category(i), true); });
    for (int i = 0; i < int(Scene::Count); ++i) sceneRoots_[std::size_t(i)]->SetActive(i == int(scene_));
    // A flag that is turned on and off again equals this copy in the end, so it causes no request
    // by itself.
    startFlags_ = Flags();
}

engine::Button* OptionSettingWindow::CategoryButton(Category category) const {
    return buttons_[std::size_t(scene_)][std::size_t(category)].Get();
}
// Example: with isEnable, a name ending in _off gets _on instead. A name without the unwanted part
// is set again as it was. Every occurrence is replaced, and the search goes on behind the
// replacement.
static void RenameBtnSprite(engine::Button& button, bool isEnable) {
    std::string name = button.normalSprite;
    std::string_view const from = isEnable ? "_off" : "_on", to = isEnable ? "_on" : "_off";
    for (std::size_t at = 0; (at = name.find(from, at)) != name.npos; at += to.size())
        name.replace(at, from.size(), to);
    button.SetNormalSprite(name);
}
void OptionSettingWindow::ChangeCategory(Category category, bool playSE) {
    // Pressing the button of the category that is already open gives no sound and no fade, but the
    // scroll position is still reset.
    bool const isTurned = playSE && category != _currentCategory;
    if (isTurned) UiHost::Get().PlaySe(SeType::SYS_TOGGLE_ON);
    _currentCategory = category;
    for (int i = 0; i < int(Category::Count); ++i) {
        roots_[std::size_t(i)]->SetActive(i == int(category));
        if (auto* button = CategoryButton(Category(i))) RenameBtnSprite(*button, i == int(category));
    }
    if (isTurned) FadeUtility::FadeInGameObject(*roots_[std::size_t(category)]);
    ResetScroll();
}

// ---- battlefields
void OptionSettingWindow::CreateStageItem() {
    using Dialog::Setting::ItemToggle;
    auto* const parent = roots_[std::size_t(Category::STAGE)].Get();
    CreateStoredToggle(ID::SIMPLE_STAGE, "OtherConfig_0022", true, parent, Prefs::GetBool(Prefs::SIMPLE_STAGE),
                       [this](bool isOn) {
                           Prefs::SetBool(Prefs::SIMPLE_STAGE, isOn);
                           UpdateStageSettingView();
                       });
    CreateStoredToggle(ID::USE_STAGE_SELECT, "OtherConfig_0078", true, parent, Prefs::GetBool(Prefs::USE_OFF_STAGE),
                       [this](bool isOn) {
                           Prefs::SetBool(Prefs::USE_OFF_STAGE, isOn);
                           // The toggle can report its first state before this button exists. The
                           // cast then gives null, and UpdateStageSettingView() sets the button's
                           // look at the end of CreateStageItem().
                           if (auto* choice = dynamic_cast<Dialog::Setting::ItemButton*>(FindItem(ID::STAGE_SELECT)))
                               choice->SetToGrey(!isOn || Prefs::GetBool(Prefs::SIMPLE_STAGE));
                       });
    auto& choice = CreateButton(ID::STAGE_SELECT, true, parent);
    choice.SetSpriteName("btn_common_02_m_off", false, true);
    choice.SetSpriteNameOnPress("btn_common_02_m_on");
    choice.SetLabelPos({STAGE_SELECT_LABEL_POSITION_X, 0, 0});
    choice.SetSpritePos({STAGE_SELECT_SPRITE_POSITION_X, 0, 0});
    choice.SetValue(Text("Dia_StageChoice_001"));
    choice.SetSubLabelPos({-180, 0, 0});
    choice.SetSubLabelText(Text("OtherConfig_0075"));
    choice.AddChangeCallback([this] {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        CreateStageChoiceWindow();
    });
    UpdateStageSettingView();
}
// SIMPLE_STAGE wins over the selection: the button looks normal only with SIMPLE_STAGE off and
// USE_STAGE_SELECT on, and is grey in the other three cases. Only looks change here, so the
// player's choice for USE_STAGE_SELECT is still there when SIMPLE_STAGE is turned off again.
void OptionSettingWindow::UpdateStageSettingView() {
    using Dialog::Setting::ItemToggle;
    auto* simple = dynamic_cast<ItemToggle*>(FindItem(ID::SIMPLE_STAGE));
    auto* select = dynamic_cast<ItemToggle*>(FindItem(ID::USE_STAGE_SELECT));
    auto* choice = dynamic_cast<Dialog::Setting::ItemButton*>(FindItem(ID::STAGE_SELECT));
    // A report from the first toggle can arrive before the other two items are made.
    if (!simple || !select || !choice) return;
    bool const isSimple = simple->GetValue();
    select->SetLabelLooks(!isSimple);
    select->SetToggleLooks(!isSimple);
    choice->SetToGrey(isSimple || !select->GetValue());
}
void OptionSettingWindow::CreateStageChoiceWindow() {
    auto& made = engine::Instantiate(*_activeStageSelectWindow);
    engine::Ref<BattleStageChoiceWindow> const window = made.GetComponent<BattleStageChoiceWindow>();
    // Loading may end after the options were closed, so the callback keeps checked references to
    // both objects instead of a plain this.
    window->LoadResource([self = engine::Ref(this), window] {
        if (!window) return;
        auto* const dialog = self ? UiHost::Get().CreateDialogClose(false, false) : nullptr;
        // No dialog has taken over the new window at this point, so it is destroyed here if the
        // options are gone or no dialog could be made.
        if (!dialog) return window->gameObject().Destroy();
        dialog->SetSize(DialogSize::XL);
        dialog->SetButtonLayout(DialogButtonLayout::OkBtn);
        dialog->SetTitleLabel(Text("Dia_StageChoice_001"));
        dialog->SetObj(window->gameObject());
        window->gameObject().SetActive(true);
        // Added before Initialize(), so that a report made in there would already reach the
        // dialog. The button is disabled while all battlefields are off, which keeps the player
        // from saving that choice.
        window->OnAllOff.Add([dialog = engine::Ref(dialog)](bool isAllOff) {
            if (dialog) dialog->SetButtonDisable(isAllOff);
        });
        window->Initialize();
        // A reference of its own, so that the options dialog can be shown again without going
        // through self.
        auto const options = self->_dialogObject;
        auto const show = [options](bool isShown) {
            if (!options) return;
            options->SetDisp(isShown);
            if (options->backView) options->backView->SetActive(isShown);
        };
        show(false);
        dialog->SetBackViewToNotCloseDialog();
        dialog->onPushButton1.Add([window] {
            if (window) window->SaveSetting();
        });
        // Bringing the options back is tied to closing and not to the button that saves, so it
        // doesn't depend on whether the player saved.
        dialog->OnClose.Add([show] { show(true); });
    });
}

// F11 changes this setting, too.
void OptionSettingWindow::Update() {
    // Devices without a window have no FULLSCREEN row, so nothing is found and nothing happens.
    if (auto* const fullScreen = dynamic_cast<Dialog::Setting::ItemToggle*>(FindItem(ID::FULLSCREEN)))
        fullScreen->SetValue(Prefs::GetBool(QualityManager::FULLSCREEN));
}

// ---- closing
void OptionSettingWindow::OnDestroy() {
    SettingBase::OnDestroy();
    // The UI host can already be gone when the program ends. It is checked first, because
    // SendFlags() needs it.
    if (UiHost::Find() && (unsent.lock() == Data::Load->data || startFlags_ != Flags())) SendFlags();
}
void OptionSettingWindow::Fields(engine::Binder& b) {
    SettingBase::Fields(b);
    // The indexes here and below are the numbers of Category and Scene, so a new order in those
    // enums has to be followed here.
    b("_soundVisualRoot", roots_[0]), b("_battleRoot", roots_[1]), b("_stageRoot", roots_[2]),
        b("_otherRoot", roots_[3]);
    b("_normalSceneRoot", sceneRoots_[0]), b("_battleSceneRoot", sceneRoots_[1]), b("_roomSceneRoot", sceneRoots_[2]);
    // Battles have no buttons for STAGE and OTHER, and rooms have none for STAGE. Those places
    // stay null, which the callers of CategoryButton() check.
    auto &normal = buttons_[0], &battle = buttons_[1], &room = buttons_[2];
    b("_buttonSoundVisual", normal[0]), b("_buttonBattle", normal[1]), b("_buttonStage", normal[2]);
    b("_buttonOther", normal[3]);
    b("_buttonSoundVisualForBattleScene", battle[0]), b("_buttonBattleForBattleScene", battle[1]);
    b("_buttonSoundVisualForRoomScene", room[0]), b("_buttonBattleForRoomScene", room[1]);
    b("_buttonOtherForRoomScene", room[3]);
    b.Template("_activeStageSelectWindow", _activeStageSelectWindow);
}

// ---- settings that battles use
static std::optional<int> shortcuts[3];  // kept until the program ends
// Has the same order as shortcuts; the functions below pass 0, 1 and 2 as indexes into both.
static constexpr const Prefs::IntEntry* ShortcutEntries[] = {
    &Prefs::MOUSE_SHORTCUT_PLAY, &Prefs::MOUSE_SHORTCUT_EVOLUTION, &Prefs::MOUSE_SHORTCUT_DETAIL};
static int ShortcutOf(int which) {
    auto& kept = shortcuts[which];
    // An optional tells "not read yet" from 0, which is a real choice. After the first read the
    // preference isn't looked at again, so changes have to go through KeepShortcut() to be seen.
    if (!kept) kept = Prefs::GetValue(*ShortcutEntries[which]);
    return *kept;
}
static void KeepShortcut(int which, int value) {
    Prefs::SetValue(*ShortcutEntries[which], value);
    shortcuts[which] = value;
}
// What is stored is the number of the enumerator, so the order in both enums must stay as it is.
// They aren't interchangeable: RightClick is 1 in Shortcut but 0 in ShortcutDetail.
OptionSettingWindow::Shortcut OptionSettingWindow::ShortcutPlay() { return Shortcut(ShortcutOf(0)); }
OptionSettingWindow::Shortcut OptionSettingWindow::ShortcutEvolution() { return Shortcut(ShortcutOf(1)); }
OptionSettingWindow::ShortcutDetail OptionSettingWindow::ShortcutDetailPanel() { return ShortcutDetail(ShortcutOf(2)); }
void OptionSettingWindow::SetShortcutPlay(Shortcut value) { KeepShortcut(0, int(value)); }
void OptionSettingWindow::SetShortcutEvolution(Shortcut value) { KeepShortcut(1, int(value)); }
void OptionSettingWindow::SetShortcutDetailPanel(ShortcutDetail value) { KeepShortcut(2, int(value)); }
int OptionSettingWindow::GetBattleDetailPanelSizePercent() {
    // Each step takes off ten percent: 0 gives 100, 3 gives 70 and 5 gives 50. Values outside
    // count as the nearest step, so 9 also gives 50 and -1 gives 100.
    return 100 - 10 * std::clamp(Prefs::GetValue(Prefs::BATTLE_DETAIL_PANEL_SIZE), 0, 5);
}
}  // namespace quivel
