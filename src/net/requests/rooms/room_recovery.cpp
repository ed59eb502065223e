/*
 * Rebuilds a room from one recovery answer. ReadRoomRecovery first takes what may accompany a
 * refusal, stops there if result_reason isn't 0, and otherwise fills in the room, its rules and
 * the other player. The static helpers then add series, decks and draft to the same
 * RoomRecoveryAnswer; they rely on fields set earlier, so the order of the calls matters.
 */
#include "net/requests/rooms/room_recovery.h"

#include "engine/data/json.h"
#include "framework/util/system_text.h"
#include "masterdata/player_static_data.h"

namespace quivel::RoomMatch {
using engine::Json;

static void ReadSeries(const Json& data, RoomRecoveryAnswer& room) {
    auto* const results = data.Find("battle_result");
    // Both viewer ids serve as keys below, so without an opponent the series stays empty.
    if (!results || !room.OpponentInfo) return;
    int const own = PlayerStaticData::UserViewerID(), other = room.OpponentInfo->ViewerId;
    room.SelfResults = GetResultMap(*results, "my_battle_result");
    room.OpponentResults = GetResultMap(*results, "opponent_battle_result");
    // Each map is keyed by the viewer id of the adversary: own results are looked up under other,
    // the opponent's under own.
    room.SelfWinClassIdList = ConvertResultMap(room.SelfResults, other);
    room.OpponentWinClassIdList = ConvertResultMap(room.OpponentResults, own);
    // True when the two histories differ in length, such as 2 results against 1. Indexing adds an
    // empty list for a missing id, so that side counts as 0.
    room.IsNeedClearOwnerWinClassHistory = room.SelfResults[other].size() != room.OpponentResults[own].size();
}
static void ReadDecks(const Json& data, RoomRecoveryAnswer& room) {
    auto const each = [&](const char* list, auto use) {
        auto* const decks = data.Find(list);
        // Decks are members named from 1 on: a Size() of 3 reads deck1, deck2 and deck3. Without
        // the list the loop doesn't start.
        for (std::size_t i = 1; decks && i <= decks->Size(); ++i) use((*decks)["deck" + std::to_string(i)]);
    };
    each("selfDeck", [&](const Json& deck) { room.SelfDeckNumbers.push_back(deck["deck_no"].ToInt()); });
    each("oppoDeckList", [&](const Json& told) {
        // Battle is dereferenced here, so it must be set before ReadDecks is called.
        auto& deck = room.OpponentDeckList.emplace_back(room.Battle->DeckFormat, DeckAttributeType::Invalid);
        deck.SetDeckSleeveID(told.Get("sleeve_id", DeckData::DEFAULT_SLEEVE_ID));
        deck.SetDeckClassID(told["class_id"].ToInt());
        deck.SetSkinId(told.Get("leader_skin_id", 0));
        // The deck is already in the list, so the first one gets id 1.
        deck.SetDeckID(int(room.OpponentDeckList.size()));
        if (told.Has("sub_class_id")) deck.SetDeckSubClassID(told["sub_class_id"].ToInt());
        deck.MyRotationId = told.Get("rotation_id", "");
        if (told.Has("card_id_array")) deck.ParseCardIdList(told);
    });
    auto const banned = [&](const char* key, std::size_t decks) {
        auto* const ban = data.Find(key);
        int const place = ban && ban->IsObject() ? (*ban)["entry_num"].ToInt() : 0;
        // A place outside the list counts as no ban: with 3 decks, 3 stays and 4 becomes 0.
        return place >= 1 && place <= int(decks) ? place : 0;
    };
    // Comes after both lists are filled, as their sizes bound the places.
    room.OpponentBan = banned("ban_deck", room.OpponentDeckList.size());
    room.SelfBan = banned("oppo_ban_deck", room.SelfDeckNumbers.size());
}
static void ReadDraft(const Json& data, RoomRecoveryAnswer& room) {
    if (auto* const leaders = data.Find("class_info"); leaders && leaders->IsObject())
        room.Candidates = CandidateClass(*leaders);
    if (auto* const pairs = data.Find("candidate_card_list")) room.CandidateCards = ReadCandidateCards(*pairs);
    if (auto* const deck = data.Find("deck_info")) room.TwoPickSelectedDeck = TwoPickDeck(*deck);
    room.IsTwoPickFinishBattle = data.Get("used_deck", 0) == 1;
    room.OpponentCardCount = data.Get("opponent_card_count", 0);
    // A deck without cards leaves the optional unset.
    if (auto* const deck = data.Find("self_deck_info"))
        if (TwoPickDeck chosen(*deck); !chosen.cardIds.empty()) room.TwoPickDraftEnemyChoiceDeck = std::move(chosen);
}

DialogSpec DialogAbout(const FinishedBattle& left) {
    auto const [title, text] = left.GetMessage();
    return {.title = std::string(SystemText::Current().Get(title)),
            .text = std::string(SystemText::Current().Get(text))};
}
RoomRecoveryAnswer ReadRoomRecovery(const Json& data) {
    RoomRecoveryAnswer room;
    room.ResultReason = data["result_reason"].ToInt();
    if (auto* const gathering = data.Find("gathering"))
        room.Gathering = std::make_shared<const GatheringInfo>(*gathering);
    if (data.Has("is_win")) room.LeftBattle = {1, data["is_win"].ToInt()};
    // A refusal keeps the gathering and the left battle; Battle and the rest stay at their
    // defaults.
    if (room.ResultReason != 0) return room;
    // Assigns just the RoomMade part, so the fields set above survive.
    static_cast<RoomMade&>(room) = ReadMadeRoom(data);
    room.Battle = BattleParameter::JsonToBattleParameter(data);
    if (!room.Battle) throw engine::JsonError("a room without rules");
    room.SkipSeqNumber = data.Get("seq", 0);
    int const turn = data.Get("turn_select", int(FirstTurn::RANDOM));
    // 0, negative numbers and anything from MAX on keep the default, RANDOM.
    if (turn > 0 && turn < int(FirstTurn::MAX)) room.FirstTurnType = FirstTurn(turn);
    room.OwnerWin = data.Get("owner_win", 0);
    room.GuestWin = data.Get("guest_win", 0);
    room.IsOwner = data.Get("ownerId", 0) == PlayerStaticData::UserViewerID();
    room.IsConvention = data.Has("tournament");
    if (room.IsConvention) room.Convention = ConventionInfo(data["tournament"]);
    room.IsFriend = data.Get("is_friend", 0) == 1;
    room.Guilds = RoomGuilds(data);
    auto const *other = data.Find("oppo_info"), *invited = data.Find("invite_info");
    // A player in the room takes precedence over an invitation. For an invited one, is_friend
    // comes from invite_info and replaces the value read above.
    if (other && !other->IsNull()) {
        room.OpponentInfo = RoomPerson(*other);
        room.IsOwnerSelectRematch = data.Get("is_rematch", 0) == 1;
    } else if (invited && !invited->IsNull()) {
        room.InviteData = RoomPerson(*invited);
        room.IsFriend = invited->Get("is_friend", 0) == 1;
    }
    ReadSeries(data, room);
    ReadDecks(data, room);
    if (room.Battle->BattleType == BattleParameter::ServerBattleType::RoomTwoPick) ReadDraft(data, room);
    return room;
}
}  // namespace quivel::RoomMatch
