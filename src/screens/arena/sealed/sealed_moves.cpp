/*
 * Takes a sealed run to the deck editor, either directly or by way of the pack opening, and builds
 * the texts that list the packs. Both ways set IsKept in the shared Data::SealedData before the
 * scene changes, because SealedController deletes the run on closing if it isn't set. The opening
 * ends by calling GoToSealedDeckEdit, so the two ways meet there. Data::SealedData must exist
 * before either is called.
 */
#include "screens/arena/sealed/sealed_moves.h"

#include <algorithm>

#include "engine/ui/widget.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/decks/deck_edit.h"
#include "game/ui/ui_manager.h"
#include "masterdata/master.h"
#include "net/ask_server.h"
#include "net/requests/arena/sealed_tasks.h"
#include "screens/deck_editor/deck_save.h"
#include "screens/shared/texts.h"
#include "screens/shop/opening/card_pack_manager.h"

namespace quivel {
void GoToSealedDeckEdit() {
    auto& run = *Data::SealedData;
    run.IsKept = true;
    DeckSave::SealedUpdate = SealedUpdateDeckTask;
    // Must come before the scene change, since SealedDeckEdit asks DeckEdit for the format in its
    // Start and hides itself if that isn't Sealed.
    DeckEdit::SetDeckEditParameter(run.Deck, nullptr, false);
    UIBase::Ui().ChangeViewScene(ViewScene::DeckCardEdit);
}

// ---- the packs

static std::int64_t SealedSleeveOf(const CardPack& opened) {
    auto const master = CardMaster::GetInstance(CardMaster::CardMasterId::Default);
    auto const* const card = master ? master->GetCardParameterFromId(opened.card_id) : nullptr;
    if (!card) return opened.SleeveId;
    if (card->IsPhantomCard()) return SealedData::PHANTOM_CARD_SLEEVE_ID;
    // Needs Data::PackInfo, so this may run only after PackInfoTask has been answered. Pack ids
    // are numbers and set ids are text, so pack 12 matches the set "12".
    for (auto const& pack : Data::PackInfo->dataList)
        if (std::to_string(pack->PackId) == card->CardSetId) return pack->SleeveId;
    return opened.SleeveId;
}
void GoToSealedCardPackOpen() {
    auto const show = [] {
        auto& run = *Data::SealedData;
        run.IsKept = true;
        PackConfig box;  // all packs are shown in the box of the first one
        auto const& told = Data::ArenaData->SealedMyPageResponseData;
        if (told && !told->CardPackIdList.empty()) box.PackId = told->CardPackIdList.front();
        PackShow packs{.pack = std::make_shared<PackConfig>(std::move(box)),
                       .opened = {.pack_list = run.GachaCardList, .IsSpecialEffect = run.IsSpecialEffect},
                       .isAutoOpen = PlayerPrefsWrapper::GetValue(PlayerPrefsWrapper::CARDPACK_CARD_AUTO_OPEN),
                       .onEnd = [](bool /*isSkipped*/) { GoToSealedDeckEdit(); }};
        // The packs share one box although their sets may differ, so the sleeve is chosen card by
        // card.
        for (auto& card : packs.opened.pack_list) card.SleeveId = SealedSleeveOf(card);
        // The fade may end after this function has returned, so the callback holds its own copy of
        // the packs.
        UIBase::Ui().CreatFadeClose([packs] { CardPackManager::Start(packs); });
    };
    // If the looks of the packs can't be loaded, the opening is skipped. The player still gets the cards.
    AskServer(PackInfoTask.At(ApiType::ArenaSealedGetCardPackInfo), show, GoToSealedDeckEdit);
}

// Names each set once, with a number if it comes more than once. The separator follows every set
// because the phantom pack's name closes the list: packs 5, 5, 7 give 5 with the number 2, then 7,
// then the phantom pack. Without an answer from the server only the phantom pack is named.
static std::string SealedPacks(std::string_view between) {
    std::string list;
    auto const& told = Data::ArenaData->SealedMyPageResponseData;
    auto const packs = told ? told->CardPackIdList : std::vector<int>();
    for (auto at = packs.begin(); at != packs.end(); ++at) {
        // Looks for the same id before this position, so only its first place in the list gets
        // through.
        if (std::find(packs.begin(), at, *at) != at) continue;
        auto const* const set = Master::Current()->CardSetNameMgr.Get(std::to_string(*at));
        auto const name = set ? set->LongName : std::to_string(*at);
        int const count = int(std::ranges::count(packs, *at));
        list += (count > 1 ? Text("Sealed_Entry_0006", {name, count}) : name) + std::string(between);
    }
    return list + Text("PhantomCardPackName_long");
}
std::string SealedPackNote() { return SealedPacks(" / "); }
void ShowSealedPacks(engine::GameObject& place) {
    auto& object = engine::GameObject::Create("packs", &place);
    object.SetLayer(place.layer, true);
    auto& label = object.AddComponent<engine::Label>();
    label.SetSize(700, 120);
    label.depth = 4;
    label.fontSize = 20;
    // The number of sets varies, so a long list shrinks to fit the label's size.
    label.overflow = engine::Label::Overflow::ShrinkContent;
    label.color = {0.85f, 0.82f, 0.94f};
    label.text = Text("Sealed_Entry_0005") + "\n" + SealedPacks("\n");
}
}  // namespace quivel
