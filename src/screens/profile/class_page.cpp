/*
 * Fills the page of one class from the player's stored data and lets them pick another leader for
 * it. Show stores the class id, and the picture loading, the picker and the update request all
 * work from that id. Texts are set at once, while the portrait and the level base stay invisible
 * until their files have loaded and then fade in. A new leader goes to the server first, and the
 * page is drawn again from the stored data when the reply arrives.
 */
#include <algorithm>

#include "engine/tween/tween.h"
#include "framework/assets/asset_paths.h"
#include "framework/data/numbers.h"
#include "game/dialog/dialog_base.h"
#include "game/game_assets.h"
#include "game/pickers/picker_dialogs.h"
#include "game/player/player_holdings.h"
#include "game/ui/ui_host.h"
#include "game/widgets/grouped_number.h"
#include "masterdata/master.h"
#include "masterdata/player_static_data.h"
#include "net/engine/network_manager.h"
#include "net/requests/home/profile_tasks.h"
#include "screens/profile/profile.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;
using Type = AssetLoadPathType;

static constexpr float FadeTime = 0.1f;
// Both path helpers are used in pairs: false gives the path handed to the loader, true the path
// from which the loaded texture is then fetched.
static std::string ProfilePicture(int skinId, bool isFetch) {
    return GetAssetTypePath("class_" + TwoDigits(skinId) + "_profile", Type::ClassCharaProfile, isFetch);
}

// The leading zero is fixed text, so class 3 gives "03". This fits ids of one digit only.
static std::string LevelPicture(int classId, bool isFetch) {
    return GetAssetTypePath("0" + std::to_string(classId), Type::ClassCharaIconLevel, isFetch);
}

void ClassPage::Create() {
    SkinSelection->Create();
    skinButton->onClick.Add([this] {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        ChangeSkin();
    });
}
// Each call also overwrites the list behind leaders_ with the saved one, so candidates picked for
// another class don't carry over.
void ClassPage::Show(int classId) {
    classId_ = classId;
    auto const& prm = PlayerHoldings::Current().GetClassPrm(classId);
    auto const exps = CharacterExps::GetClassCharacterExps(prm.ClassCharaLv, prm.ClassCharaExp);
    level->text = std::to_string(exps.ClassLv);
    nextExp->text = GroupedNumber(exps.ExpRequiredInLvUp);
    expGauge->SetValue(exps.ExpRatioInCurrentLv);
    winNum->text = GroupedNumber(prm.ClassCharaWin);
    *leaders_.ForChance = prm.LeaderSkinIdList;
    ShowLeader();
}
void ClassPage::ShowLeader() {
    auto const* chara = PlayerHoldings::Current().GetCharaPrmByClassId(classId_, true);
    classInfo->InitByCharaPrm(chara);
    // Hidden before the load starts, or the previous class's pictures would stay on screen until
    // the new ones arrive. Without a leader both simply remain hidden.
    leader->alpha = levelBase->alpha = 0;
    if (!chara) return;
    // The skin id is copied into the callback, which therefore doesn't need the chara pointer when
    // the load ends.
    picture_.Load({ProfilePicture(chara->skin_id, false), LevelPicture(classId_, false)}, [this, id = chara->skin_id] {
        auto const show = [](engine::Picture& picture, const std::string& path) {
            picture.mainTexture = GameAssets::Load<engine::Texture>(path);
            // A texture that can't be fetched starts no fade, so its picture stays at alpha 0.
            if (picture.mainTexture)
                engine::tween::ValueTo(
                    picture.gameObject(),
                    {.from = 0, .to = 1, .time = FadeTime, .onUpdate = [shown = Ref(picture)](float alpha) {
                         if (shown) shown->alpha = alpha;
                     }});
        };
        show(*leader, ProfilePicture(id, true));
        show(*levelBase, LevelPicture(classId_, true));
    });
}

// ---- changing the leader
void ClassPage::InitSkins() {
    auto& selection = *SkinSelection;
    selection.Reset();
    leaders_.Offer(selection, classId_);
    auto const& prm = PlayerHoldings::Current().GetClassPrm(classId_);
    auto const* now = PlayerHoldings::Current().GetCharaPrmByClassId(classId_, true);
    // The item's key is either the random key or the skin id as text, "0" if there is no leader.
    // Selecting it yields the page to open on, so the current choice is in view.
    selection.SetDisplayPage(selection.SelectItemWithKey(prm.IsRandomLeaderSkin
                                                             ? std::string(LeaderChoice::SKIN_SELECTED_RANDOM_KEY)
                                                             : std::to_string(now ? now->skin_id : 0)));
}
void ClassPage::ChangeSkin() {
    // The picker is refilled before each opening, because the class or its leader may have changed
    // since the last one.
    InitSkins();
    auto* const dialog = CreateImageSelectionDialog(*SkinSelection, "Profile_0029", DialogSize::L);
    if (!dialog) return;
    dialog->onPushButton1.Set([this] {
        auto const key = SkinSelection->GetSelectedItemKey();
        if (!key) return;
        auto const& prm = PlayerHoldings::Current().GetClassPrm(classId_);
        bool const isRandom = *key == LeaderChoice::SKIN_SELECTED_RANDOM_KEY;
        int const id = ParseInt(*key).value_or(0);
        auto const* now = PlayerHoldings::Current().GetCharaPrmByClassId(classId_, true);
        auto const& forChance = *leaders_.ForChance;
        // A random choice needs at least one candidate, so an empty list ends in a message and no
        // request.
        if (isRandom && forChance.empty())
            return void(UiHost::Get().OpenDialog({.title = Text("Profile_0029"), .text = Text("Profile_NoLeaders")}));
        // Nothing is sent if the choice equals the saved state. Random lists are compared in
        // order, so {1, 2} and {2, 1} count as different. Picking the current skin while random is
        // on is still sent, since it turns random off.
        if (isRandom ? prm.IsRandomLeaderSkin && prm.LeaderSkinIdList == forChance
                     : !prm.IsRandomLeaderSkin && now && now->skin_id == id)
            return;
        LeaderSkinUpdateParam const change{classId_, isRandom, id, isRandom ? forChance : std::vector<int>()};
        UiHost::Get().Run(
            NetworkManager::Connect(LeaderSkinUpdateTask(change), [self = Ref(this), shown = classId_](auto&&...) {
                if (!self) return;
                // Only the drawing depends on the class still being shown. The greeting below
                // plays for the changed class either way.
                if (self->classId_ == shown) self->ShowLeader();
                if (auto const* chara = PlayerHoldings::Current().GetCharaPrmByClassId(shown, true))
                    self->greeting_.Play(chara->skin_id);
            }));
    });
    // Undo() is called now, as the dialog opens, and what it returns runs if the player closes
    // without choosing.
    dialog->onCloseWithoutSelect.Set(leaders_.Undo());
}
void ClassPage::Fields(engine::Binder& b) {
    b("leader", leader), b("levelBase", levelBase), b("classInfo", classInfo), b("level", level), b("nextExp", nextExp);
    b("classWinNum", winNum), b("expGauge", expGauge), b("skinButton", skinButton), b("skinSelection", SkinSelection);
}
}  // namespace quivel
