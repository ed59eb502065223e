/*
 * Lets the player choose what home shows as its background: the deck, one owned picture, or a
 * random one out of several. Data::MyPage->BGInfo holds the current choice; it must be loaded, as
 * the dialog starts from it. The dialog for random backgrounds changes just a list shared with the
 * first dialog, and Decide sends key and list to the server when the decision button is pressed.
 * BGInfo and the caller get the new choice after the server has accepted it. DecideRandomBG draws
 * one ID from such a list.
 */
#include "screens/home/background/background_dialogs.h"

#include <algorithm>
#include <random>

#include "game/pickers/picker_dialogs.h"
#include "game/ui/ui_host.h"
#include "masterdata/master.h"
#include "masterdata/player_records.h"
#include "net/ask_server.h"
#include "screens/shared/choose_several.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/dialog_content.h"

namespace quivel {
namespace {
// These share the item keys with the IDs of backgrounds. Decide takes any other key that isn't
// empty for an ID, so no background may have the ID deck or random.
constexpr std::string_view DECK_BUTTON_KEY = "deck", RANDOM_BUTTON_KEY = "random";
constexpr std::string_view FIRST_SELECT_SKIN[] = {"1211410310", "1212410310", "1213410310", "1214410310",
                                                  "1215410310", "1216410310", "1217410310", "1218410310"};
using Ids = std::vector<std::string>;

bool IsOwned(const std::string& id) {
    return std::ranges::count(PlayerRecords::Current().AcquiredMyPageBGList, id) > 0;
}
Ids OwnedBackgrounds() {
    Ids owned;
    for (auto const* const row : Master::Current()->MyPageCustomBGMasterList())
        if (IsOwned(row->Id)) owned.push_back(row->Id);
    return owned;
}
ImageSelection::PageItem ItemOf(const std::string& id, AssetLoadPathType type) {
    return {._key = id,
            ._isNewItemMethod = [] { return true; },
            ._loadTexPath = GetAssetTypePath(id, type, false),
            ._fetchTexPath = GetAssetTypePath(id, type, true)};
}
Ids FirstChoice() {  // used until the player has made a choice
    Ids ids;
    for (auto const id : FIRST_SELECT_SKIN)
        if (IsOwned(std::string(id))) ids.emplace_back(id);
    // With none of the first eight owned, all owned backgrounds are used; the result is empty if
    // there are none.
    return ids.empty() ? OwnedBackgrounds() : ids;
}

void Decide(const std::string& key, const Ids& randomIds, const BackgroundChosen& onDecide) {
    auto const type = key == DECK_BUTTON_KEY || key.empty() ? BGType::Deck
                      : key == RANDOM_BUTTON_KEY            ? BGType::RandomBG
                                                            : BGType::CustomBG;
    auto const& now = Data::MyPage->BGInfo;
    // Nothing is sent if nothing has changed. The key matters for a single background, but the
    // list counts for each type and in its order: {A, B} against {B, A} is a change.
    if (type == now.BGType && (type != BGType::CustomBG || key == now.Id) && randomIds == now.RandomIdList) return;
    auto const id = type == BGType::CustomBG ? key : std::string();
    AskServer(MyPageSettingUpdateTask(type, id, randomIds),
              [=] {
                  Data::MyPage->BGInfo = {type, id, randomIds};
                  if (onDecide) onDecide(type, id, randomIds);
              },
              {});
}
}  // namespace

void MyPageBGCustomDialog::Create(BackgroundChosen onDecide) {
    auto* const dialog = UiHost::Get().OpenDialog(
        {.size = DialogSize::XL, .title = Text("MyPage_0102"), .layout = DialogButtonLayout::DecisionBtn});
    if (!dialog) return;
    auto& selection = FillDialog<ImageSelection>(*dialog, "UI/layoutParts/MyPage/MyPageBGCustomDialog");
    auto const& now = Data::MyPage->BGInfo;
    // Changes made in the random dialog stay in this list until the decision button is pressed;
    // closing this dialog without it drops them.
    auto const randomIds = std::make_shared<Ids>(now.RandomIdList.empty() ? FirstChoice() : now.RandomIdList);
    selection.Create();
    selection.AddItem({._key = std::string(DECK_BUTTON_KEY),
                       ._isDisplaySprite = true,
                       ._spriteName = "choice_deck",
                       ._texts = {Text("MyPage_0104"), Text("MyPage_0105")}});
    selection.AddItem({._key = std::string(RANDOM_BUTTON_KEY),
                       ._isDisplaySprite = true,
                       ._spriteName = "choice_random",
                       ._texts = {Text("MyPage_0106"), Text("MyPage_0107")},
                       .OnClick = [randomIds] {
                           MyPageBGRandomSelectDialog::Create(*randomIds,
                                                              [randomIds](Ids ids) { *randomIds = std::move(ids); });
                       }});
    std::string chosen(now.BGType == BGType::RandomBG ? RANDOM_BUTTON_KEY : DECK_BUTTON_KEY);
    for (auto const& id : OwnedBackgrounds()) {
        // If the current background is no longer owned, the deck stays selected.
        if (id == now.Id && now.BGType == BGType::CustomBG) chosen = id;
        selection.AddItem(ItemOf(id, AssetLoadPathType::MyPageBackGroundIcon));
    }
    selection.SetDisplayPage(selection.SelectItemWithKey(chosen));
    selection.Open();
    dialog->onPushButton1.Set([selection = engine::Ref(selection), randomIds, onDecide = std::move(onDecide)] {
        if (selection) Decide(selection->GetSelectedItemKey().value_or(""), *randomIds, onDecide);
    });
}

void MyPageBGRandomSelectDialog::Create(const Ids& current, std::function<void(Ids)> onDecide) {
    auto* const dialog = UiHost::Get().OpenDialog({.size = DialogSize::XL, .title = Text("MyPage_0103")});
    if (!dialog) return;
    std::vector<ImageSelection::PageItem> items;
    // Chosen ones come first: with A, B, C and D in the master data, C chosen and A and B owned,
    // the items are C, A, B. D is left out.
    auto const add = [&](bool areChosen) {
        for (auto const* const row : Master::Current()->MyPageCustomBGMasterList())
            if (bool const isChosen = std::ranges::count(current, row->Id) > 0;
                isChosen == areChosen && (isChosen || IsOwned(row->Id)))
                items.push_back(ItemOf(row->Id, AssetLoadPathType::MyPageBackGroundRandomSelectIcon));
    };
    add(true), add(false);
    auto& content =
        FillDialog<ImageSelection>(*dialog, "UI/layoutParts/MyPage/MyPageBGRandomSelectDialog").gameObject();
    ChooseSeveral(*dialog, content, std::move(items), current, std::move(onDecide));
}

std::string DecideRandomBG(const Ids& ids) {
    Ids known;
    for (auto const& id : ids)
        if (Master::Current()->MyPageCustomBGMaster.Has(id)) known.push_back(id);
    if (known.empty()) return "";
    static std::mt19937 chance{std::random_device{}()};  // separate from the random generators of battles
    // Both ends are included, hence size - 1. An empty list has returned above, as 0 - 1 would
    // wrap around to a huge index.
    return known[std::uniform_int_distribution<std::size_t>(0, known.size() - 1)(chance)];
}
}  // namespace quivel
