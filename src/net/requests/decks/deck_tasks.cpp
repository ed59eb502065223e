/*
 * Fills the requests about decks and cards, and turns their answers into return values or changes
 * to stored data. The Write methods put parameters into a NetworkTask; the Read functions get the
 * answer together with the same parameters, which tell them the format or event list that it
 * belongs to. Ordinary decks are stored through DeckListUtility, whereas event decks are changed
 * in the ConventionDeckList that the request carries. Two tasks are built by hand, because one
 * reads into a list given by the caller and the other receives a picture instead of JSON.
 */
#include "net/requests/decks/deck_tasks.h"

#include <algorithm>

#include "engine/assets/photo.h"
#include "engine/core/log.h"
#include "engine/data/json.h"
#include "engine/net/http.h"
#include "framework/util/utility.h"
#include "game/player/player_holdings.h"

namespace quivel {
using engine::Json;

// ---- parameters

void DeckUpdateTaskParam::WriteDeck(NetworkTask& task) const {
    // Ordinary and event updates share these fields; each caller then adds the rotation in its own
    // way.
    task.SetNumber("deck_no", deck_no);
    task.SetNumber("class_id", class_id);
    // Without a value the field is left out, not sent as zero.
    if (sub_class_id) task.SetNumber("sub_class_id", *sub_class_id);
    task.SetNumber("leader_skin_id", leader_skin_id);
    task.SetFlag("is_random_leader_skin", is_random_leader_skin);
    task.SetNumbers("leader_skin_id_list", leader_skin_id_list);
    task.SetNumber("sleeve_id", sleeve_id);
    task.SetText("deck_name", deck_name);
    task.SetNumber("is_delete", is_delete);
    task.SetNumbers("card_id_array", card_id_array);
}
void DeckUpdateTaskParam::Write(NetworkTask& task) const {
    WriteDeck(task);
    SetParameter(task, "deck_format", deck_format);
    // Unlike sub_class_id, this key is present even without a value; an empty Json value then
    // takes its place.
    task.SetJson("rotation_id", rotation_id ? Json(*rotation_id) : Json());
}

// Only the event's id is sent. The list must not be null here, and it stays in the request so that
// the readers can update it.
void ConventionDecks::Write(NetworkTask& task) const { task.SetText("tournament_id", list->Conventioninfo.Id); }
void DeckConventionUpdateTaskParam::Write(NetworkTask& task) const {
    decks.Write(task);
    deck.WriteDeck(task);
    // A deck with a sub class sends no rotation at all. Otherwise the field is text, and a missing
    // rotation becomes "" rather than the empty Json value of an ordinary update.
    if (!deck.sub_class_id) task.SetText("rotation_id", deck.rotation_id.value_or(""));
}

void DeckAutoCreateTaskParam::Write(NetworkTask& task) const {
    SetParameter(task, "deck_format", deck_format);
    task.SetNumber("class_id", class_id);
    if (sub_class_id) task.SetNumber("sub_class_id", *sub_class_id);
    task.SetNumbers("chosen_card_ids", chosen_card_ids);
    task.SetNumber("tournament_id", tournament_id);
    // An empty rotation_id is still sent as long as there is no sub class.
    if (!sub_class_id) task.SetText("rotation_id", rotation_id);
}

void CardNumbers::Write(NetworkTask& task) const {
    // Maps each card id to the text "num,held". A card with cardId 101, num 2 and held 3 gives
    // "101": "2,3". The finished object is sent as text, so the server gets JSON inside a string
    // field.
    auto numbers = Json::EmptyObject();
    for (auto& card : cards)
        numbers.Set(std::to_string(card.cardId), std::to_string(card.num) + "," + std::to_string(card.held));
    task.SetText("card_id_number_array", numbers.Dump());
}

void DeckCodeParam::Write(NetworkTask& task) const {
    task.SetNumber("clan", clan);
    if (sub_clan) task.SetNumber("sub_clan", *sub_clan);
    task.SetNumber("deck_format", int(deck_format));
    task.SetNumbers("cardID", cardID);
    // This key is sent even without cards, whereas sub_clan and rotation_id are left out when they
    // are unset. GenerateDeckImageTask relies on that when it adds its own empty rotation.
    task.SetJson("phantomCardID", phantomCardID ? Json(*phantomCardID) : Json());
    if (rotation_id) task.SetText("rotation_id", *rotation_id);
}

// ---- answers

DeckGroupListData ReadDeckInfo(const Json& data, const Format& format) {
    // Each request that uses this reader also renews the cards under maintenance, not just the
    // decks.
    PlayerHoldings::Current().SetMaintenanceCardIds(data["maintenance_card_list"]);
    // Replaces the stored lists as a whole and returns a copy of that object.
    return DeckListUtility::CurrentDeckListParamData() = {data, format};
}
int ReadEmptyDeckID(const Json& data, const Format&) { return data["empty_deck_num"].ToInt(); }

AchievedInfo ReadDeckUpdate(const Json& data, const DeckUpdateTaskParam& param) {
    // This part is optional; without it the result is built from an empty Json value. The decks
    // are parsed in either case.
    auto* const achieved = data.Find("achieved_info");
    AchievedInfo info(achieved ? *achieved : Json());
    DeckListUtility::ParseDeckInfoResponceData(data, param.deck_format);
    return info;
}
void ReadDecks(const Json& data, const std::vector<int>&, const Format& format) {
    DeckListUtility::ParseDeckInfoResponceData(data, format);
}

namespace {
// Shared by the four single-deck changes. The format comes from the request, so it must be the one
// that the deck is stored under.
void ReadDeck(const Json& data, Format format) {
    DeckListUtility::DeckUpdate(data["user_deck"], format, DeckAttributeType::CustomDeck);
}
}  // namespace
// The readers receive the request's parameters in the order in which it declares them, so unused
// ones must stay in the signature.
void ReadDeckWithName(const Json& data, const int&, const std::string&, const Format& format) {
    ReadDeck(data, format);
}
void ReadDeckWithSleeve(const Json& data, const int&, const std::int64_t&, const Format& format) {
    ReadDeck(data, format);
}
void ReadDeckWithSkin(const Json& data, const int&, const int&, const Format& format) { ReadDeck(data, format); }
// Besides updating the deck, hands back the skin named in the answer, so that the caller needn't
// look it up.
int ReadDeckWithRandomSkin(const Json& data, const Format& format, const int&, const std::vector<int>&) {
    ReadDeck(data, format);
    return data["user_deck"]["leader_skin_id"].ToInt();
}

// ---- registered decks of an event

std::shared_ptr<AnsweredTask<std::shared_ptr<ConventionDeckList>>> DeckConventionInfoTask(
    int deck_no, const ConventionInfo& info, std::shared_ptr<ConventionDeckList> list) {
    // A list passed in is updated in place, so everyone who shares the pointer sees the new decks.
    if (!list) list = std::make_shared<ConventionDeckList>();
    auto task = std::make_shared<AnsweredTask<std::shared_ptr<ConventionDeckList>>>(ApiType::DeckInfoConvention);
    task->SetText("tournament_id", info.Id);
    task->SetNumber("deck_no", deck_no);
    // The event info is copied and the list pointer is kept in the lambda, because the answer
    // arrives after this function has returned.
    task->read = [info, list = std::move(list)](const Json& data) {
        list->Parse(data, info);
        return list;
    };
    return task;
}
void ReadConventionDecks(const Json& data, const DeckConventionUpdateTaskParam& param) {
    // The request is const, but the list behind its pointer is not, which is how the answer
    // reaches the caller's list.
    param.decks.list->ParseDeckListJson(data["user_deck_list"]);
}

namespace {
// Changes the deck that the answer contains. Does nothing if the list lacks it.
void Change(const Json& data, const ConventionDecks& decks,
            const std::function<void(DeckData&, const Json& row)>& change) {
    auto& row = data["user_deck"];
    // Looks up the deck by the number in the answer, not by the one in the request.
    auto const deck = decks.list->DeckList.find(row["deck_no"].ToInt());
    if (deck == decks.list->DeckList.end()) return engine::LogError("更新対象デッキがありません");
    change(deck->second, row);
}
}  // namespace
void ReadConventionName(const Json& data, const ConventionDecks& decks, const int&, const std::string&) {
    // Takes the name from the answer, so the list shows what the server stored even if that
    // differs from the name sent.
    Change(data, decks, [](auto& deck, auto& row) { deck.SetDeckName(row["deck_name"].ToText()); });
}
void ReadConventionSleeve(const Json& data, const ConventionDecks& decks, const int&, const std::int64_t&) {
    Change(data, decks, [](auto& deck, auto& row) { deck.SetDeckSleeveID(row["sleeve_id"].ToLong()); });
}
void ReadConventionSkin(const Json& data, const ConventionDecks& decks, const int&, const int&) {
    Change(data, decks, [](auto& deck, auto& row) {
        deck.SetSkinId(row["leader_skin_id"].ToInt());
        // Choosing one skin ends the random choice; without this the deck would still count as
        // random.
        deck.IsSkinRandom = false;
    });
}
int ReadConventionRandomSkin(const Json& data, const ConventionDecks& decks, const int&, const std::vector<int>&) {
    // Read outside Change, so the skin is returned even if the list lacks the deck.
    int const drawn = data["user_deck"]["leader_skin_id"].ToInt();
    Change(data, decks, [](auto& deck, auto& row) {
        // Builds a new list instead of changing the old one, so whoever still holds the earlier
        // pointer keeps its contents.
        auto const skins = std::make_shared<std::vector<int>>();
        for (auto& id : row["leader_skin_id_list"].Items()) skins->push_back(id.ToInt());
        deck.SelectRandomSkinIdList = skins;
        deck.IsSkinRandom = true;
    });
    return drawn;
}

std::vector<int> ReadAutoDeck(const Json& data, const DeckAutoCreateTaskParam&) {
    std::vector<int> cards;
    // The data is itself the array of ids. Order and repeated ids are kept, because each copy of a
    // card has its own entry.
    for (auto& id : data.Items()) cards.push_back(id.ToInt());
    return cards;
}

void IntroducedSeries::Write(NetworkTask& task) const {
    // The value -1 never goes out; leaving the field out is what requests the latest series.
    if (id != LATEST_SERIES_ID) task.SetNumber("series_id", id);
}
IntroducedDecks ReadDeckIntroduction(const Json& data, const IntroducedSeries&) {
    IntroducedDecks read;
    read.DisplaySeriesId = data["series_id"].ToInt();
    read.DisplayFormat = ParseApiFormat(data["display_format"].ToInt());
    // Each deck has its own try, so a faulty row costs only that deck. The push comes last, after
    // all parts were read, so no half-read deck gets into the list.
    for (auto& row : data["display_deck_list"].Items()) try {
            DeckData deck(Format::Max, DeckAttributeType::Invalid);
            deck.Initialize(row);
            read.decks.push_back({std::move(deck), row["player_name"].ToText(), row["introduction"].ToText(),
                                  row["thumbnail_card_id"].ToInt()});
        } catch (const std::exception& error) {
            engine::LogError("An introduced deck is left out: " + std::string(error.what()));
        }
    // Ids and names are pushed in pairs, so the same index in both lists means the same series.
    for (auto& row : data["series_list"].Items()) {
        read.ResultDeckSeriesIdList.push_back(row["series_id"].ToInt());
        read.ResultDeckSeriesNameList.push_back(row["series_name"].ToText());
    }
    if (auto* const others = data.Find("alternative_list")) {
        // Created even if the list has no rows, so an empty map differs from a missing list. If a
        // format occurs twice, the later name wins.
        auto& map = read.AlternativeFormatAndSeries.emplace();
        for (auto& row : others->Items())
            map[ParseApiFormat(row["alternative_format"].ToInt())] = row["alternative_series_name"].ToText();
    }
    return read;
}
bool IntroducedDecks::IsExistClass(int classType, Format format) const {
    // Both conditions must hold for the same deck. With class 1 in one format and class 2 in
    // another, asking for class 1 in the second format gives false.
    return std::any_of(decks.begin(), decks.end(), [&](auto& data) {
        return data.Deck.GetDeckClassID() == classType && data.Deck.Format == format;
    });
}
bool IntroducedDecks::IsExistFormat(Format format) const {
    return std::any_of(decks.begin(), decks.end(), [&](auto& data) { return data.Deck.Format == format; });
}

void ReadProtectedCard(const Json&, const int& cardId, const bool& isProtected) {
    auto& favourites = PlayerHoldings::Current().FavoriteCardList;
    // Removing first keeps a card from being listed twice when it is protected again. Protecting 7
    // in the list 5, 7, 9 gives 5, 9, 7.
    std::erase(favourites, cardId);
    if (isProtected) favourites.push_back(cardId);
}

std::string ReadDeckCode(const Json& data, const DeckCodeParam&) {
    auto& code = data["deck_code"];
    // Rejects an answer whose code has another type, so that no converted value is shown as a deck
    // code.
    if (!code.IsText()) throw std::runtime_error("the deck code is no text");
    return code.ToText();
}
DeckDataFromCode ReadDeckDataFromCode(const Json& data, const std::string&) {
    auto& deck = data["deck"];
    DeckDataFromCode read;
    read.ClanId = deck["clan"].ToInt();
    // Passing the current value as the default keeps NONE if the answer has no sub_clan. The next
    // line derives its flag from this value, so the order matters.
    read.SubClanId = deck.Get("sub_clan", read.SubClanId);
    read.IsSubClanSet = CardBasePrm::ClanTypeIsUseable(ClanType(read.SubClanId));
    // A missing id and a null one both leave the optional empty.
    if (auto* const id = deck.Find("rotation_id"); id && !id->IsNull()) read.MyRotationId = id->ToText();
    for (auto& id : deck["cardID"].Items()) read.CardIds.push_back(id.ToInt());
    return read;
}

// The answer is the picture itself.
std::shared_ptr<AnsweredTask<DeckImage>> GenerateDeckImageTask(const DeckCodeParam& deck) {
    auto task = std::make_shared<AnsweredTask<DeckImage>>(ApiType::GenerateDeckImage, deckBuilder);
    deck.Write(*task);
    // Write has left the field out if there is no rotation, and pictures without a sub clan need
    // it as an empty value. A rotation that is set must not be overwritten here.
    if (!deck.sub_clan && !deck.rotation_id) task->SetJson("rotation_id", Json());
    // The task owns this callback, so a shared pointer in it would make the task own itself and
    // never be freed.
    task->CallbackOnHttpRequestDone = [raw = task.get()](const engine::HttpAnswer& answer) {
        auto const picture = engine::ReadPhoto(answer.body);  // throws if it is no picture
        // The picture is encoded again, so ImageBytes is a PNG file whatever image type arrived.
        // If the message can't be decoded, it becomes empty and the picture is still returned.
        raw->answer = {engine::WritePng(picture), DecodeBase64(answer.Header("X-TWITTER-MESSAGE")).value_or("")};
    };
    return task;
}
}  // namespace quivel
