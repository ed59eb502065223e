/*
 * Fills a leader picker, lets the player gather several leaders for "random", and plays greetings.
 * Offer shares one list of usable ids with the click handler of the "random" item, which opens the
 * dialog with copies of that list and of ForChance. Only confirming the dialog writes a new
 * selection back to ForChance.
 */
#include "screens/shared/select_random_skin.h"

#include <algorithm>

#include "framework/assets/asset_paths.h"
#include "framework/data/numbers.h"
#include "game/dialog/dialog_base.h"
#include "game/game_mgr.h"
#include "game/pickers/image_selection.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_host.h"
#include "masterdata/master.h"
#include "screens/shared/choose_several.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;

static ImageSelection::PageItem LeaderItem(int skinId) {
    auto const path = [name = std::to_string(skinId)](bool isFetch) {
        return GetAssetTypePath(name, AssetLoadPathType::ClassCharaSkinThumbnail, isFetch);
    };
    return {._key = std::to_string(skinId), ._loadTexPath = path(false), ._fetchTexPath = path(true)};
}
void LeaderChoice::Offer(ImageSelection& selection, int classId) const {
    // Shared because the click handler below is created while this list is still empty; the loop
    // fills it afterwards, and the handler reads the full list at the click.
    auto const skins = std::make_shared<std::vector<int>>();
    selection.AddItem({._key = std::string(SKIN_SELECTED_RANDOM_KEY),
                       ._isDisplaySprite = true,
                       ._texts = {Text("Card_0256"), Text("Card_0257")},
                       .OnClick = [skins, chosen = ForChance] {
                           SelectRandomSkinDialog::Create(*skins, *chosen,
                                                          [chosen](std::vector<int> ids) { *chosen = std::move(ids); });
                       }});
    for (auto const& chara : Master::Current()->ClassCharacterList) {
        if (!chara.is_usable || !chara.IsAcquired || int(chara.class_id) != classId) continue;
        skins->push_back(chara.skin_id);
        auto item = LeaderItem(chara.skin_id);
        item._name = chara.chara_name;
        // Looks the leader up by id at each call, so the callbacks keep no reference into the
        // master data. A leader that is no longer found counts as not new.
        auto const row = [id = chara.skin_id] { return Master::Current()->GetCharaPrmBySkinId(id); };
        item._isNewItemMethod = [row] { return row() && row()->IsNew; };
        item._onDisplay = [row] {
            if (auto* const shown = row()) shown->UnsetNew();
        };
        selection.AddItem(std::move(item));
    }
}
// Copies the selection at the moment of this call, so call it before the player can change
// anything. The returned function writes into the shared vector, and the other holders see the old
// values again.
std::function<void()> LeaderChoice::Undo() const {
    return [chosen = ForChance, before = *ForChance] { *chosen = before; };
}

void LeaderGreeting::Play(int skinId) {
    constexpr auto greeting = Voice::EmotionType::LEADER_SELECT;
    auto* const game = GameMgr::GetIns();
    auto const sheet = Voice::GetEmotionCueSheet(greeting, skinId);
    if (!game || sheet.empty()) return;
    game->GetSoundMgr().StopVoiceAll();
    sheet_.Load({sheet}, [skinId](const AssetGroup::Names& missing) {
        // Loading may end later, so the game manager is fetched again. If the sheet is missing,
        // the greeting stays silent.
        if (auto* const now = GameMgr::GetIns(); now && missing.empty()) now->GetSoundMgr().PlayVoice(greeting, skinId);
    });
}

DialogBase* SelectRandomSkinDialog::Create(std::vector<int> usable, std::vector<int> selected,
                                           std::function<void(std::vector<int>)> onClickOk) {
    auto& host = UiHost::Get();
    auto* const dialog = host.OpenDialog({.size = DialogSize::XL, .title = Text("Card_0258")});
    if (!dialog) return nullptr;
    // Both lists are sorted before the items are built: selected {30, 10} and usable {20, 10, 30}
    // give the order 10, 30, 20.
    std::ranges::sort(selected);
    std::ranges::sort(usable);
    std::vector<std::string> keys;
    std::vector<ImageSelection::PageItem> items;  // selected leaders come first
    for (int const id : selected) keys.push_back(std::to_string(id)), items.push_back(LeaderItem(id));
    for (int const id : usable)
        if (!std::ranges::count(selected, id)) items.push_back(LeaderItem(id));
    ChooseSeveral(*dialog, dialog->Fill(host.Template("randomSkins")), std::move(items), keys,
                  [onClickOk = std::move(onClickOk)](const std::vector<std::string>& chosen) {
                      std::vector<int> ids;
                      for (auto& key : chosen)
                          if (auto const id = ParseInt(key)) ids.push_back(*id);
                      // Sorts numbers, not keys: as text, "1000" would come before "200".
                      std::ranges::sort(ids);
                      onClickOk(std::move(ids));
                  });
    return dialog;
}
}  // namespace quivel
