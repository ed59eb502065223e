/*
 * Stores which deck, leader and format the player took into a battle. OnChangeSceneBattle narrows
 * the cases down by early returns, so the order of its checks decides which values are written. It
 * reads the setup as well as the current selection in DataMgr, so that selection must still belong
 * to this battle when it is called.
 */
#include "battle/view/manager/last_battle.h"

#include "battle/view/manager/battle_kinds.h"
#include "engine/data/json.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/decks/last_deck.h"
#include "game/formats/format_behavior.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "game/player/player_state.h"
#include "net/requests/story/selected_story.h"
#include "net/rooms/room_connect_controller.h"

namespace quivel {
using Prefs = PlayerPrefsWrapper;
using battle::BattleTraits, battle::BattleKind, battle::BattleType;

static DataMgr& LastData() { return GameMgr::GetIns()->GetDataMgr(); }
static bool IsTrialDeck() { return LastData().IsLastSelectDeckAttributeType(DeckAttributeType::TrialDeck); }
static void SaveDeck() {
    auto const& data = LastData();
    LastDeck::SaveLastSelectDeck(data.GetSelectDeckId(), data.GetSelectDefDeck(), IsTrialDeck(),
                                 PlayerState::Current().CurrentFormat);
}
static void SaveCardList(std::string_view cards, std::string_view sleeve) {
    Prefs::SetValue(Prefs::LAST_BATTLE_DECK_CARD_LIST, cards);
    Prefs::SetValue(Prefs::LAST_BATTLE_DECK_SLEEVE_ID, sleeve);
}
// Decks of official events have numbers of their own, and their rooms remember them. If a room's battle is resumed after
// a restart, there is no room yet. Other rooms' decks were stored when the battle began.
static bool IsOfEventOrResumed(const battle::BattleSetup& battle) {
    auto const& room = RoomMatch::RoomConnectController::Current();
    // A missing room counts as resumed, so the caller stores nothing more for it.
    return battle.Is(BattleTraits::Room) && (!room || room->IsConvention);
}
// The home screen only shows a deck that the player can always use.
static bool IsShownAtHome(const battle::BattleSetup& battle) {
    auto const& data = LastData();
    if (data.IsLastSelectDeckAttributeType(DeckAttributeType::BuildDeck) || battle.Mode.IsPuzzleQuest) return false;
    // Cards are counted by the rules of the selected deck's format, which is read separately from
    // the player's current format.
    auto const& rules = FormatBehaviorManager::GetDefaultBehaviour(data.GetSelectDeckFormat());
    return !DeckData::ContainsNonPossessionCard(battle.Player.Deck,
                                                [&](int id) { return rules.GetPossessionCardNum(id, true); });
}

// The short form for formats with decks of their own. It takes the leader from DataMgr, not from
// the setup, and writes neither the home screen's values nor the card list here.
void BattleSceneChangeUtility::SaveLastBattleInfoWithoutMyPageDisplay() {
    SaveDeck();
    Prefs::SetValue(Prefs::LAST_BATTLE_LEADER_ID, LastData().GetPlayerCharaId());
    Prefs::SetValue(Prefs::LAST_BATTLE_DECK_ID, LastData().GetSelectDeckId());
}
// A deck that was put together for one event isn't among the player's decks, so its cards are kept.
static void SaveEventDeck(const battle::SideSetup& player) {
    engine::Json::Array cards;
    // One number for each copy: a deck with card 101 twice lists 101 twice.
    for (int const id : player.Deck) cards.push_back(engine::Json(id));
    SaveCardList(engine::Json(std::move(cards)).Dump(), std::to_string(SideLeader(player).SleeveId()));
    // Both flags are cleared because an earlier battle may have set them. The deck and leader
    // numbers aren't written for an event deck.
    Prefs::SetBool(Prefs::LAST_BATTLE_IS_DEFDECK, false);
    Prefs::SetBool(Prefs::LAST_BATTLE_IS_TRIALDECK, false);
}
void BattleSceneChangeUtility::OnChangeSceneBattle(const battle::BattleSetup& battle) {
    auto& data = LastData();
    auto const format = data.GetSelectDeckFormat();
    auto const kept = KindOf(battle).Deck;
    if (kept == BattleKind::Keeps::Nothing || battle.Mode.IsWatchBattle) return;
    // This comes before the checks of rooms and formats, so a single battle stores its format even
    // if one of the later returns ends the method.
    if (battle.Is(BattleTraits::Single))
        Prefs::SetValue(Prefs::LAST_BATTLE_DECK_FORMAT_FOR_SINGLE_RECOVER, int(format));
    if (battle.Kind == BattleType::RoomBattle && PlayerState::Current().CurrentFormat == Format::None) return;
    if (IsOfEventOrResumed(battle)) return;
    bool const isEventDeck = kept == BattleKind::Keeps::Cards;
    bool const isOwnFormat =
        format == Format::PreRotation || format == Format::Crossover || format == Format::MyRotation;
    // An event deck in one of these formats goes on, since its cards have to be kept as a list.
    if (isOwnFormat && !isEventDeck) return SaveLastBattleInfoWithoutMyPageDisplay();
    // With a deck that the story fixes, the selection is set to -1 and nothing more is stored, so
    // the values of the last chosen deck stay.
    if (battle.Kind == BattleType::Story && Data::SelectedStoryInfo && Data::SelectedStoryInfo->IsFixedDeck())
        return data.SetSelectDeckId(-1);
    if (isEventDeck) return SaveEventDeck(battle.Player);
    // Quests leave out this one step, but their flags, deck number and leader are still stored
    // below.
    if (!battle.Is(BattleTraits::Quests)) SaveDeck();
    Prefs::SetBool(Prefs::LAST_BATTLE_IS_DEFDECK, data.GetSelectDefDeck());
    Prefs::SetBool(Prefs::LAST_BATTLE_IS_TRIALDECK, IsTrialDeck());
    Prefs::SetValue(Prefs::LAST_BATTLE_DECK_ID, data.GetSelectDeckId());
    Prefs::SetValue(Prefs::LAST_BATTLE_LEADER_ID, battle.Player.CharaId);
    // If the deck can't be shown, these three values stay as they were, so an earlier deck remains
    // the one for the home screen.
    if (IsShownAtHome(battle)) {
        Prefs::SetValue(Prefs::LAST_BATTLE_DECK_FORMAT_FOR_MYPAGE, int(format));
        Prefs::SetValue(Prefs::LAST_BATTLE_DECK_ID_FOR_MYPAGE, data.GetSelectDeckId());
        Prefs::SetBool(Prefs::LAST_BATTLE_IS_DEFAULT_DECK_FOR_MYPAGE, data.GetSelectDefDeck());
    }
    // Empties what SaveEventDeck may have left from an earlier battle, as this deck is stored by
    // its number.
    SaveCardList("", "");
    // What follows concerns story battles and quests alone.
    if (battle.Kind != BattleType::Story && !battle.Is(BattleTraits::Quests)) return;
    Data::StoryInfo->IsStoryBattleDone = true;
    Prefs::SetValue(Prefs::LAST_SELECT_IS_BUILD_DECK,
                    int(data.IsLastSelectDeckAttributeType(DeckAttributeType::BuildDeck)));
}
}  // namespace quivel
