#include <algorithm>

#include "framework/assets/asset_paths.h"
#include "framework/data/numbers.h"
#include "game/dialog/dialog_base.h"
#include "game/game_assets.h"
#include "game/pickers/picker_dialogs.h"
#include "game/player/player_holdings.h"
#include "game/ui/ui_host.h"
#include "masterdata/master.h"
#include "masterdata/player_static_data.h"
#include "net/engine/network_manager.h"
#include "net/requests/home/profile_tasks.h"
#include "screens/profile/profile.h"
#include "screens/shared/select_random_skin.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;
using Type = AssetLoadPathType;

static constexpr std::string_view SKIN_SELECTED_RANDOM_KEY = "skin_random";
static constexpr int SKIN_RANDOM_SELECT_DIALOG_DEPTH = 200;
static std::string ProfilePicture(int skinId, bool isFetch) {
    return GetAssetTypePath("class_" + std::string(skinId < 10 ? "0" : "") + std::to_string(skinId) + "_profile",
                            Type::ClassCharaProfile, isFetch);
}

void ClassPage::Create() {
    SkinSelection->Create(0);
    skinButton->onClick.Add([this] {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        ChangeSkin();
    });
}
void ClassPage::Show(int classId) {
    classId_ = classId;
    auto const& prm = PlayerHoldings::Current().GetClassPrm(classId);
    auto const exps = CharacterExps::GetClassCharacterExps(prm.ClassCharaLv, prm.ClassCharaExp);
    className->text = ClassCharaPrm::GetNameText(classId);
    level->text = std::to_string(exps.ClassLv);
    nextExp->text = std::to_string(exps.ExpRequiredInLvUp);
    expGauge->SetValue(exps.ExpRatioInCurrentLv);
    winNum->text = std::to_string(prm.ClassCharaWin);
    _selectRandomSkinIdList = prm.LeaderSkinIdList;
    ShowLeader();
}
void ClassPage::ShowLeader() {
    auto const* chara = PlayerHoldings::Current().GetCharaPrmByClassId(classId_, true);
    leader->alpha = 0;
    if (!chara) return;
    leaderName->text = chara->chara_name;
    picture_.Load({ProfilePicture(chara->skin_id, false)}, [this, id = chara->skin_id] {
        leader->mainTexture = GameAssets::Load<engine::Texture>(ProfilePicture(id, true));
        leader->alpha = leader->mainTexture ? 1 : 0;
    });
}

// ---- another leader
void ClassPage::InitSkins() {
    auto& selection = *SkinSelection;
    selection.Reset();
    _usableSkinList.clear();
    selection.AddItem({._key = std::string(SKIN_SELECTED_RANDOM_KEY),
                       ._isDisplaySprite = true,
                       ._texts = {Text("Card_0256"), Text("Card_0257")},
                       .OnClick = [this] {
                           SelectRandomSkinDialog::Create(_usableSkinList, _selectRandomSkinIdList, [self = Ref(this)](std::vector<int> ids) {
                               if (self) self->_selectRandomSkinIdList = std::move(ids);
                           }, SKIN_RANDOM_SELECT_DIALOG_DEPTH);
                       }});
    for (auto& chara : Master::Current()->ClassCharacterList) {
        if (!chara.is_usable || !chara.IsAcquired || int(chara.class_id) != classId_) continue;
        _usableSkinList.push_back(chara.skin_id);
        auto const path = [id = chara.skin_id](bool isFetch) {
            return GetAssetTypePath((id < 10 ? "0" : "") + std::to_string(id), Type::ClassCharaSkinThumbnail, isFetch);
        };
        selection.AddItem({._key = std::to_string(chara.skin_id),
                           ._loadTexPath = path(false),
                           ._fetchTexPath = path(true),
                           ._name = chara.chara_name});
    }
    auto const& prm = PlayerHoldings::Current().GetClassPrm(classId_);
    auto const* now = PlayerHoldings::Current().GetCharaPrmByClassId(classId_, true);
    selection.SetDisplayPage(selection.SelectItemWithKey(
        prm.IsRandomLeaderSkin ? std::string(SKIN_SELECTED_RANDOM_KEY) : std::to_string(now ? now->skin_id : 0)));
}
void ClassPage::ChangeSkin() {
    InitSkins();
    auto* const dialog = CreateImageSelectionDialog(*SkinSelection, "Profile_0029", DialogSize::L);
    if (!dialog) return;
    dialog->onPushButton1.Set([this] {
        auto const key = SkinSelection->GetSelectedItemKey();
        if (!key) return;
        auto const& prm = PlayerHoldings::Current().GetClassPrm(classId_);
        bool const isRandom = *key == SKIN_SELECTED_RANDOM_KEY;
        int const id = ParseInt(*key).value_or(0);
        auto const* now = PlayerHoldings::Current().GetCharaPrmByClassId(classId_, true);
        if (isRandom ? _selectRandomSkinIdList.empty() || (prm.IsRandomLeaderSkin && prm.LeaderSkinIdList == _selectRandomSkinIdList)
                     : !prm.IsRandomLeaderSkin && now && now->skin_id == id)
            return;
        LeaderSkinUpdateParam const change{classId_, isRandom, id, isRandom ? _selectRandomSkinIdList : std::vector<int>()};
        UiHost::Get().Run(NetworkManager::Connect(LeaderSkinUpdateTask(change), [self = Ref(this), shown = classId_](auto&&...) {
            if (self && self->classId_ == shown) self->ShowLeader();
        }));
    });
    dialog->onCloseWithoutSelect.Set([self = Ref(this), before = _selectRandomSkinIdList] {
        if (self) self->_selectRandomSkinIdList = before;
    });
}
void ClassPage::Fields(engine::Binder& b) {
    b("leader", leader), b("className", className), b("leaderName", leaderName), b("level", level), b("nextExp", nextExp);
    b("classWinNum", winNum), b("expGauge", expGauge), b("skinButton", skinButton), b("skinSelection", SkinSelection);
}
}  // namespace quivel
