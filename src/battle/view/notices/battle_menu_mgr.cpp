/*
 * Fills the battle menu for the battle being shown and runs it until something ends it.
 * DisplayBattleMenu is the way in: it fills both sides, the title and the reward, gives the
 * buttons their actions and then calls Open for the entrance. The ways out are Close and the
 * handlers made by leaveFor. Both test and set isClosed_, so at most one action runs per menu,
 * however many presses arrive. Fields must have bound the layout's parts before, because most are
 * used without a check.
 */
#include "battle/view/notices/battle_menu_mgr.h"

#include "battle/rule_types.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/opening/winner_reward.h"
#include "engine/tween/tween.h"
#include "framework/assets/asset_paths.h"
#include "framework/assets/resources_manager.h"
#include "framework/data/numbers.h"
#include "framework/toolbox.h"
#include "framework/util/player_prefs_wrapper.h"
#include "framework/util/system_text.h"
#include "game/formats/class_info.h"
#include "game/formats/my_rotation_parts.h"
#include "game/game_assets.h"
#include "game/player/player_state.h"
#include "game/player/side_leader.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_manager.h"
#include "game/ui/ui_util.h"
#include "masterdata/class_character.h"

namespace battle {
using engine::Vec3;
namespace tween = engine::tween;

// Both sides use the same part names with "P" or "E" at the end, so "CharPanel" is bound as
// "CharPanelP" and "CharPanelE".
void BattleMenuMgr::Fields(engine::Binder& b) {
    for (auto* side : {&P, &E}) {
        std::string const end = side == &P ? "P" : "E";
        side->Bind(b, end);
        b("CharPanel" + end, side->CharPanel);
        b("CharTexture" + end, side->CharTexture);
        b("ClassInfo" + end, side->ClassInfo);
        b("MyRotationInfo" + end, side->MyRotationInfo);
    }
    b("UserPanel", UserPanel);
    b("_titleLine", _titleLine), b("_format", _format), b("_roomIDLabel", _roomIDLabel);
    b("_formatLabel", _formatLabel), b("_formatIcon", _formatIcon);
    b("_retireButton", _retireButton), b("_retireButtonLabel", _retireButtonLabel);
    b("_settingButton", _settingButton), b("_settingButtonLabel", _settingButtonLabel);
    b("_backButton", _backButton), b("_backButtonLabel", _backButtonLabel);
    b("_questMissionButton", _questMissionButton), b("_questMissionButtonLabel", _questMissionButtonLabel);
    b("_backSpriteButton", _backSpriteButton);
    b("_vsRoot", _vsRoot), b("_winnerRewardRoot", _winnerRewardRoot);
    b("_winnerRewardBox", _winnerRewardBox), b("_winnerRewardNameLabel", _winnerRewardNameLabel);
}

static std::string MenuText(std::string_view key) { return std::string(quivel::SystemText::Current().Get(key)); }
static void PlayMenuSe(quivel::SeType type) { ShownBattle::Sound().PlaySe(type); }

// isClosed_ isn't reset here, so one instance serves for one opening. Open comes last because it
// takes the present positions of the parts as the goals of its slides.
void BattleMenuMgr::DisplayBattleMenu(const ShownBattle& shown, Actions actions) {
    for (bool isPlayer : {true, false}) {
        auto& side = isPlayer ? P : E;
        side.Show(shown.SetUp(), isPlayer);
        if (shown.SetUp().Is(BattleTraits::Single)) side.RankIcon->gameObject().SetActive(false);
        ShowLeader(side, shown, isPlayer);
    }
    ShowTitle(shown.SetUp());
    SetupRankWinnerReward(shown);
    auto const& battle = shown.GetBattle();
    _retireButtonLabel->text = MenuText(battle.IsReplayBattle  ? "Common_0149"
                                        : battle.IsWatchBattle ? "Common_0147"
                                                               : "Common_0051");
    _settingButtonLabel->text = MenuText("Common_0209");
    _backButtonLabel->text = MenuText("Battle_0406");
    _questMissionButtonLabel->text = MenuText("Quest_0013");
    // Calling an empty std::function throws, and leaveFor doesn't test its action, so the button
    // is hidden when no action was given. This must be read before the action is moved out below.
    _questMissionButton->gameObject().SetActive(bool(actions.questMission));

    backAction_ = std::move(actions.back);
    // The menu is marked closed and destroyed before the action runs, so a Close called from the
    // action returns at once, and backAction_ doesn't run as well.
    auto const leaveFor = [this](Action action) {
        return [this, action = std::move(action)] {
            if (std::exchange(isClosed_, true)) return;
            PlayMenuSe(quivel::SeType::SYS_BTN_DECIDE);
            gameObject().Destroy();
            action();
        };
    };
    _retireButton->onClick.Set(leaveFor(std::move(actions.retire)));
    _settingButton->onClick.Set(leaveFor(std::move(actions.setting)));
    _questMissionButton->onClick.Set(leaveFor(std::move(actions.questMission)));
    for (auto* button : {&_backButton, &_backSpriteButton}) (*button)->onClick.Set([this] { Close(); });
    Open();
}
// backAction_ is moved into a local first, so it runs at most once and stays alive during its own
// call. It runs before Destroy, while the handlers of the other buttons destroy the menu first. An
// empty action is skipped.
void BattleMenuMgr::Close(bool isWithoutSE) {
    if (std::exchange(isClosed_, true)) return;
    if (!isWithoutSE) PlayMenuSe(quivel::SeType::SYS_BTN_CANCEL);
    if (auto const back = std::exchange(backAction_, {})) back();
    gameObject().Destroy();
}
void BattleMenuMgr::SetSettingButtonDisable() {
    quivel::UIManager::SetObjectToGrey(_settingButton->gameObject(), true);
}

void BattleMenuMgr::Open() {
    // from is an offset from the resting place: a panel that rests at x = -200 and gets -300
    // starts at -500 and slides right for 0.3 seconds.
    auto const slide = [](engine::GameObject& part, Vec3 from) {
        tween::MoveFrom(part, {.vector = part.LocalPosition() + from,
                               .time = OPEN_DURATION_TIME,
                               .ease = engine::Ease::OutExpo,
                               .isLocal = true});
    };
    slide(*UserPanel, {0, -50, 0});
    slide(*P.CharPanel, {-300, 0, 0});
    slide(*E.CharPanel, {300, 0, 0});
    if (auto* panel = gameObject().GetComponent<engine::Panel>()) panel->alpha = 0;
    tween::AlphaTo(gameObject(), {.to = 1, .time = OPEN_DURATION_TIME, .ease = engine::Ease::Linear});
}

// The picture of an evolved skin may not be loaded yet. It is shown when it is ready and released with the battle.
void BattleMenuMgr::ShowLeader(Side& side, const ShownBattle& shown, bool isPlayer) {
    using quivel::AssetLoadPathType, quivel::GameAssets;
    auto const leader = shown.Leader(isPlayer);
    auto const* chara = leader.Chara();
    side.ClassInfo->InitByCharaPrm(chara, {}, shown.SetUp().Side(isPlayer).ChaosId);
    if (leader.HasSecondClass()) side.ClassInfo->SetSubClass(shown.SetUp().Side(isPlayer).SubClassId);
    // A second class takes precedence: such a leader gets nullptr here, even if it has a
    // MyRotation.
    side.MyRotationInfo->SetMyRotationInfo(leader.HasSecondClass() ? nullptr : leader.MyRotation().get());
    auto const& battle = shown.GetBattle();
    bool const isEvolved = (isPlayer ? battle.BattlePlayer : battle.BattleEnemy)->IsSkinEvolved();
    auto const type = isEvolved ? AssetLoadPathType::ClassCharaEvolve : AssetLoadPathType::ClassCharaBase;
    std::string const skin = quivel::TwoDigits(leader.SkinId());
    if (!isPlayer && chara && chara->battle_skin_reverse == 0) {  // mirrored, so that the two leaders face each other
        // The picture is read from its right edge backwards: x = 0 and width = 1 become x = 1 and
        // width = -1. A second run would turn it back, so this must happen once per menu.
        auto const& whole = side.CharTexture->uvRect;
        side.CharTexture->uvRect = {whole.x + whole.width, whole.y, -whole.width, whole.height};
    }
    std::vector<std::string> const bundles{GetAssetTypePath(skin, type, false)};
    // The menu may be gone when the picture is ready, so the callback holds the picture as a Ref,
    // tests it and doesn't capture this.
    GameAssets::LoadGroup(bundles, [picture = side.CharTexture, bundles, art = GetAssetTypePath(skin, type, true)] {
        auto* const resources = quivel::Toolbox::ResourcesManager.Get();
        // Without the manager or a battle there is no list left that would release the bundle
        // later, so it is given back at once.
        if (!resources || !ShownBattle::GetIns()) return GameAssets::RemoveGroup(bundles);
        // Noted before the picture is tested, because the bundle is loaded and must be released
        // even if the menu was closed meanwhile.
        resources->BattleListAssetPathList.push_back(bundles[0]);
        if (picture) picture->mainTexture = GameAssets::Load<engine::Texture>(art);
    });
}
void BattleMenuMgr::SetupRankWinnerReward(const ShownBattle& shown) {
    auto const reward = AnnouncedReward(shown);
    // Exactly one of the two roots is active. The return below also keeps an empty reward from
    // being read.
    _winnerRewardRoot->SetActive(reward.has_value());
    _vsRoot->SetActive(!reward);
    if (!reward) return;
    _winnerRewardNameLabel->text = reward->RewardString;
    _winnerRewardBox->spriteName = reward->GetBoxSpriteName();
    _winnerRewardBox->gameObject().SetLocalPosition(reward->GetBattleMenuBoxPosition());
}
// Shows the format and the room number, because friends tell each other the number.
void BattleMenuMgr::ShowTitle(const BattleSetup& battle) {
    using Prefs = quivel::PlayerPrefsWrapper;
    auto const format = quivel::PlayerState::Current().CurrentFormat;
    bool const hasFormat = format != quivel::Format::None && battle.Is(BattleTraits::FormatIcon);
    bool const isInRoom = battle.Is(BattleTraits::Room) && !battle.Mode.IsReplayBattle;
    std::string const room = isInRoom ? Prefs::GetValue(Prefs::ROOM_MATCH_DISPLAY_ID) : "";
    _format->SetActive(hasFormat);
    // The line serves both the format and the number, so it disappears when neither is shown.
    _titleLine->SetActive(hasFormat || !room.empty());
    if (!room.empty())
        _roomIDLabel->text = quivel::SystemText::Current().Get("RoomBattle_Number", {engine::Label::Plain(room)});
    if (!hasFormat) return;
    _formatLabel->text = quivel::UIUtil::GetFormatName(format);
    _formatIcon->spriteName = quivel::UIUtil::GetFormatSmallSpriteName(format);
}
}  // namespace battle
