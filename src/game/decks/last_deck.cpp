#include "game/decks/last_deck.h"

#include <algorithm>

#include "framework/util/player_prefs_wrapper.h"
#include "framework/util/system_text.h"
#include "game/formats/format_behavior.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "game/player/player_state.h"

namespace quivel {
using Prefs = PlayerPrefsWrapper;

namespace {
struct Row {
    Format format;
    const Prefs::IntEntry *id, *isDefault;
    bool isTrialKept, isCleared;
};
constexpr Row rows[] = {
    {Format::Rotation, &Prefs::LAST_SELECT_DECK_ID_ROTATION, &Prefs::LAST_SELECT_IS_DEFDECK_ROTATION, true, true},
    {Format::Unlimited, &Prefs::LAST_SELECT_DECK_ID_UNLIMITED, &Prefs::LAST_SELECT_IS_DEFDECK_UNLIMITED, true, true},
    {Format::MyRotation, &Prefs::LAST_SELECT_DECK_ID_MY_ROTATION, nullptr, true, true},
    {Format::Crossover, &Prefs::LAST_SELECT_DECK_ID_CROSSOVER, nullptr, true, true},
    {Format::PreRotation, &Prefs::LAST_SELECT_DECK_ID_PRE_ROTATION, nullptr, false, false},
};
const Row* Find(Format format) {
    auto const* row = std::ranges::find(rows, format, &Row::format);
    return row == std::end(rows) ? nullptr : row;
}
}  // namespace

void LastDeck::SaveLastSelectDeck(int deckId, bool isDefaultDeck, bool isTrialDeck, Format format) {
    if (!FormatBehaviorManager::GetDefaultBehaviour(format).IsSavableLastSelectDeck()) return;
    if (auto const* row = Find(format)) {
        if (row->isDefault) Prefs::SetValue(*row->isDefault, isDefaultDeck);
        Prefs::SetValue(*row->id, deckId);
        if (row->isTrialKept) Prefs::SetValue(Prefs::LAST_BATTLE_IS_TRIALDECK, isTrialDeck);
    }
    Prefs::SetValue(Prefs::LAST_SELECT_DECK_FORMAT, int(format));
}
void LastDeck::SaveLastSelectDeck(const DeckData& deck) {
    SaveLastSelectDeck(deck.GetDeckID(), deck.IsDefaultDeck(), deck.IsDeckAttributeMatch(DeckAttributeType::TrialDeck),
                       deck.Format);
}
void LastDeck::ClearLastSelectDeck(Format format) {
    auto const* row = Find(format);
    if (!row || !row->isCleared) return;
    if (row->isDefault) Prefs::SetValue(*row->isDefault, false);
    Prefs::SetValue(*row->id, -1);
}
bool LastDeck::IsKeptFor(Format format) { return Find(format); }
int LastDeck::IdFor(Format format) {
    auto const* row = Find(format);
    return row ? Prefs::GetValue(*row->id) : 0;
}

void LastDeck::DataMgrSaveLastSelectDeckData(const DeckData& deck) {
    auto& data = GameMgr::GetIns()->GetDataMgr();
    data.SetSelectDeckId(deck.GetDeckID());
    data.SetPlayerCharaIdBySkinId(deck.GetSkinId(false));
    auto const cards = deck.GetCardIdList();
    data.Next.Player.Deck = cards ? *cards : std::vector<int>();
    data.Next.Player.SubClassId = deck.GetDeckSubClassID();
    data.Next.Player.RotationId = deck.MyRotationId;
    data.SetPlayerSleeveId(deck.GetDeckSleeveID());
    data.LastSelectDeckAttributeType = deck.DeckAttributeType;
    data.SetSelectDeckFormat(deck.Format);
}

void TakeIntoBattle(const DeckData& deck, battle::BattleType type, bool isOfEvent) {
    auto& data = GameMgr::GetIns()->GetDataMgr();
    data.Prepare(type);
    data.Load();
    // otherwise it was drafted or borrowed
    bool const isChosen = deck.Format == Format::None || LastDeck::IsKeptFor(deck.Format);
    if (isChosen && !isOfEvent) LastDeck::SaveLastSelectDeck(deck);
    LastDeck::DataMgrSaveLastSelectDeckData(deck);
    data.SetEnemySleeveId(DeckData::DEFAULT_SLEEVE_ID);
    PlayerState::Current().SetCurrentFormat(deck.Format);
    CardMaster::SetBattleCardMasterId(FormatBehaviorManager::GetDefaultBehaviour(deck.Format).CardMasterId());
}
std::string DeckListHeader(DeckAttributeType type, int pageNum) {
    auto const text = [](std::string_view key) { return std::string(SystemText::Current().Get(key)); };
    auto const number = std::to_string(pageNum);
    switch (type) {
        case DeckAttributeType::CustomDeck:
            return text("Card_0005") + number;
        case DeckAttributeType::BuildDeck:
            return text("Story_0056") + number;
        case DeckAttributeType::TrialDeck:
            return text("Card_0255") + number;
        case DeckAttributeType::DefaultDeck:
            return text("Card_0004");
        case DeckAttributeType::SampleDeck:
            return text("Card_0293");
        default:
            return "";
    }
}
}  // namespace quivel
