// The local player drafts a deck in a room. Each step is a request. After the server's answer, the other player is told
// the number of cards, and spectators see the owner's draft.
#include "game/player/player_holdings.h"
#include "masterdata/class_character.h"
#include "net/requests/rooms/draft_tasks.h"
#include "net/rooms/room_connect_controller.h"

namespace quivel::RoomMatch {
using engine::Json;
using Own = PlayerControllerForOwn;

// The path depends on the room's format and rule as well as on the step, so it is worked out anew
// for each request.
static ApiType::Type DraftPath(const RoomConnectController& room, TwoPickStep step) {
    return TwoPickApi(room.BattleParameterInstance.TwoPickFormat, room.BattleParameterInstance.Rule, step);
}
// Tells the room nothing by itself, unlike the three steps below. Both functions go to ConnectAPI
// unchanged.
void Own::SendDeckReset(std::function<void()> done, std::function<void()> failed) {
    ConnectAPI(OpenRoom2PickBattleDeckResetTask.At(DraftPath(_roomConnectController, TwoPickStep::ResetDeck)),
               std::move(done), std::move(failed));
}
void Own::Send2PickBeginDeckCreateAPIAfterEmit(std::function<void()> done, std::function<void()> failed) {
    auto const path = DraftPath(_roomConnectController, TwoPickStep::BeginCreateDeck);
    // Runs only when the request succeeds. The message is built from Data::RoomTwoPickInfo, which
    // holds the server's answer, so sending it earlier would describe the previous state. It also
    // goes out before done, which may be empty. After a failure the room is told nothing.
    auto const begun = [this, done = std::move(done)] {
        Emit2PickBeginDeckCreate();
        if (done) done();
    };
    ConnectAPI(OpenRoom2PickBattleBeginDeckCreateTask.At(path), begun, std::move(failed));
}
void Own::Send2PickSelectClassAPIAfterEmit(int id, std::function<void()> done, std::function<void()> failed) {
    auto const path = DraftPath(_roomConnectController, TwoPickStep::SelectClass);
    // In a chaos format the id is a chaos id and needs its own task. Otherwise it is a class id.
    // The path is the same in both cases.
    auto const& request = _roomConnectController.IsChaosFormat() ? OpenRoom2PickChaosBattleSelectClassTask
                                                                 : OpenRoom2PickBattleSelectClassTask;
    auto const chosen = [this, done = std::move(done)] {
        Emit2PickSelectClass();
        if (done) done();
    };
    ConnectAPI(request.At(path, id), chosen, std::move(failed));
}
// The id names an offered set of two cards, not a single card. As in the steps above, the room
// hears of the choice only after the server has accepted it.
void Own::Send2PickSelectCardAPIAfterEmit(int id, std::function<void()> done, std::function<void()> failed) {
    auto const path = DraftPath(_roomConnectController, TwoPickStep::SelectCardSet);
    auto const chosen = [this, done = std::move(done)] {
        Emit2PickSelectCard();
        if (done) done();
    };
    ConnectAPI(OpenRoom2PickBattleSelectCardTask.At(path, id), chosen, std::move(failed));
}

// ---- messages to the room; they are also repeated if the server lacks them after a reconnect

static int LeaderOf(int classId, int ClassCharacterMasterData::*which) {
    // The caller picks the field through the member pointer, so one lookup serves both chara_id
    // and skin_id. If nothing is found for the class, the class id itself is returned and the
    // message still carries a number.
    auto const* const leader = PlayerHoldings::Current().GetCharaPrmByClassId(classId, true);
    return leader ? leader->*which : classId;
}
// Keeps the order of the candidates. Without candidates the result is an empty list, so the key is
// still present in the message.
static Json Offered(const CandidateCardInfo& pairs) {
    Json::Array list;
    for (auto const& pair : pairs)
        list.push_back(Saying({{"id", pair.id},
                               {"turn", pair.turn},
                               {"setNum", pair.setNum},
                               {"cardId1", pair.cardId1},
                               {"cardId2", pair.cardId2},
                               {"isSelected", pair.isSelected}}));
    return list;
}
void Own::Emit2PickBeginDeckCreate() {
    // The visitor only reports that the step has happened, without the classes offered.
    if (!Target->IsOwner) return EmitMsg(ROOM_URI::BeginCreateDeck);
    auto offered = Json::EmptyObject();
    int number = 0;
    for (auto const& leader : Data::RoomTwoPickInfo->Candidates.Leaders) {
        // The capture is evaluated once per leader, so all keys of that leader share one suffix.
        // Counting starts at 1: the first leader gives class_id_1 and chara_id_1, the second
        // class_id_2 and chara_id_2.
        auto const key = [end = "_" + std::to_string(++number)](const char* name) { return name + end; };
        bool const isChaos = leader.ChaosId;
        offered.Set(key("class_id"), leader.ClassId);
        offered.Set(key("chara_id"),
                    isChaos ? leader.CharaId : LeaderOf(leader.ClassId, &ClassCharacterMasterData::chara_id));
        // The chaos keys are left out for an ordinary leader, not sent as 0.
        if (!isChaos) continue;
        offered.Set(key("chaos_id"), leader.ChaosId);
        offered.Set(key("usable_class_ids"), leader.SourceClassIds);
    }
    EmitMsg(ROOM_URI::BeginCreateDeck, Saying({{"candidate_class_ids", std::move(offered)}}));
}
void Own::Emit2PickSelectClass() {
    // A visitor's choice of class is not sent to the room at all. The request's done function
    // still runs.
    if (!Target->IsOwner) return;
    auto const& draft = *Data::RoomTwoPickInfo;
    auto const& chosen = draft.Candidates;
    // A chaos id of 0 means an ordinary class, whose character is looked up from the player's
    // holdings. Otherwise the character comes with the draft data.
    bool const isChaos = chosen.SelectedChaosId;
    auto leader = Saying(
        {{"selected_class_id", chosen.SelectedClassId},
         {"selected_chara_id",
          isChaos ? chosen.SelectedCharaId : LeaderOf(chosen.SelectedClassId, &ClassCharacterMasterData::chara_id)}});
    if (isChaos) leader.Set("selected_chaos_id", chosen.SelectedChaosId);
    EmitMsg(ROOM_URI::SelectClass, Saying({{"class_info", std::move(leader)},
                                           {"deck_info", Saying({{"selected_card_ids", draft.deckData.cardIds}})},
                                           {"candidate_card_list", Offered(draft.candidateCards)}}));
}
// Both seats send this, but only the owner's message contains the cards. A visitor's contains just
// the number of cards and, at the end, isFinish.
void Own::Emit2PickSelectCard() {
    auto const& draft = *Data::RoomTwoPickInfo;
    auto const& deck = draft.deckData;
    auto said = Json::EmptyObject();
    if (Target->IsOwner) {
        int const skin = draft.Candidates.SelectedChaosId ? draft.Candidates.SelectedCharaId
                                                          : LeaderOf(deck.classId, &ClassCharacterMasterData::skin_id);
        said = Saying({{"deck_info", Saying({{"entryId", deck.entryId},
                                             {"classId", deck.classId},
                                             {"skinId", skin},
                                             {"cardIds", deck.cardIds},
                                             {"isSelectCompleted", deck.isSelectCompleted},
                                             {"selectTurn", deck.selectTurn}})},
                       {"candidate_card_list", Offered(draft.candidateCards)}});
    }
    // Must follow the block above, which replaces the whole object. With 6 card ids in the deck,
    // deckNumber is 6 for either seat.
    said.Set("deckNumber", int(deck.cardIds.size()));
    // The key is missing until the deck is complete; it is never sent as 0.
    if (deck.isSelectCompleted) said.Set("isFinish", 1);
    EmitMsg(ROOM_URI::SelectCardSet, std::move(said));
}
void Own::EmitRetry2PickDeckCreate() {
    EmitMsg(ROOM_URI::RoomNotify, Saying({{"notify", Saying({{"retry_deck_create", 0}})}}));
}

// ---- for spectators; only the owner sends these

void Own::SendDraftChoiceDeckForWatch(const std::vector<DeckData>& decks) {
    if (!Target->IsOwner) return;
    Json::Array cards, skins, classes;
    // The three lists run in parallel: entry i of each describes the same deck.
    for (auto const& deck : decks) {
        auto const ids = deck.GetCardIdList();
        // A deck without a card list still adds an empty entry. Skipping it would shift the later
        // decks against skinId and classId.
        cards.push_back(ids ? Json(*ids) : Json::EmptyArray());
        skins.push_back(deck.GetSkinId(false));
        classes.push_back(deck.GetDeckClassID());
    }
    auto told = Saying({{"cardIds", std::move(cards)}, {"skinId", std::move(skins)}, {"classId", std::move(classes)}});
    // One value for the whole message, not one per deck.
    if (_roomConnectController.IsChaosFormat()) told.Set("chaosId", Data::RoomTwoPickInfo->Candidates.SelectedChaosId);
    EmitMsg(ROOM_URI::DeckNotify, Saying({{"deck_info", std::move(told)}}));
}
void Own::SendOpponentResetForWatch() {
    if (Target->IsOwner) EmitMsg(ROOM_URI::RoomNotify, Saying({{"notify", Saying({{"draftDeckReset", 0}})}}));
}
}  // namespace quivel::RoomMatch
