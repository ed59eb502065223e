// Requests about the player's decks and cards, and about deck codes and pictures.
#pragma once
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "game/decks/convention_decks.h"
#include "game/decks/deck_groups.h"
#include "game/formats/format_behavior.h"
#include "net/requests/home/achieved_info.h"
#include "net/requests/request.h"

namespace quivel {
// ---- lists of decks; Format::All returns those of all formats
DeckGroupListData ReadDeckInfo(const engine::Json&, const Format&);
// The name in braces is the field that carries the parameter. This request and the next two differ
// only in the ApiType: they share a reader, so each of them replaces the same stored lists.
inline constexpr Request<DeckGroupListData(Format)> DeckInfoTask{ApiType::DeckInfo, {"deck_format"}, ReadDeckInfo};
inline constexpr Request<DeckGroupListData(Format)> RoomDeckInfoTask{
    ApiType::OpenRoomDeckInfo, {"deck_format"}, ReadDeckInfo};
inline constexpr Request<DeckGroupListData(Format)> DeckMyListTask{ApiType::DeckMyList, {"deck_format"}, ReadDeckInfo};

// Returns the number as the server gave it; the format only matters for the request.
int ReadEmptyDeckID(const engine::Json&, const Format&);
inline constexpr Request<int(Format)> EmptyDeckInfoTask{// number of a free slot; 0: none
                                                        ApiType::EmptyDeckInfo,
                                                        {"deck_format"},
                                                        ReadEmptyDeckID};

// ---- changes; the answers update the stored decks
struct DeckUpdateTaskParam {
    // Values for is_delete, which is sent as a number with each update. An ordinary save leaves it
    // at 0.
    static constexpr int IS_DECK_DELETE_OFF = 0, IS_DECK_DELETE_ON = 1;
    int deck_no = 0, class_id = 0;
    // Left out of the request if unset. In an event's update it also decides whether a rotation is
    // sent.
    std::optional<int> sub_class_id;
    int leader_skin_id = 0;
    // The flag, the single skin and the list are all sent in each update, whichever of them is in
    // use.
    bool is_random_leader_skin = false;
    std::vector<int> leader_skin_id_list;
    // Sleeve ids have 64 bits here and in the sleeve requests, unlike the ids of skins and cards,
    // which are int.
    std::int64_t sleeve_id = DeckData::DEFAULT_SLEEVE_ID;
    std::string deck_name;
    int is_delete = IS_DECK_DELETE_OFF;
    std::vector<int> card_id_array;  // one entry for each copy
    // The answer is parsed with this format too, so it must be set to the deck's own format if
    // that isn't Rotation.
    Format deck_format = Format::Rotation;
    // An ordinary update sends an empty Json value if this is unset; an event's update sends an
    // empty text, or nothing if there is a sub class.
    std::optional<std::string> rotation_id;
    void Write(NetworkTask&) const;
    void WriteDeck(NetworkTask&) const;  // everything except format and rotation
};
// Returns what the save has achieved; the decks go into the stored lists as a side effect.
AchievedInfo ReadDeckUpdate(const engine::Json&, const DeckUpdateTaskParam&);
// The field names are empty because the parameter type fills the task with its own Write method.
inline constexpr Request<AchievedInfo(DeckUpdateTaskParam)> DeckUpdateTask{ApiType::DeckUpdate, {}, ReadDeckUpdate};

// Reordering and deleting share this reader. It ignores the numbers that were sent and parses the
// decks in the answer with the requested format.
void ReadDecks(const engine::Json&, const std::vector<int>&, const Format&);
inline constexpr Request<void(std::vector<int>, Format)> DeckOrderTask{
    ApiType::DeckOrder, {"deck_order", "deck_format"}, ReadDecks};
inline constexpr Request<void(std::vector<int>, Format)> DeckDeleteTask{
    ApiType::DeckDelete, {"deck_no_list", "deck_format"}, ReadDecks};

// The parameters of these readers follow those of their requests one by one. Changing the order in
// a Request means changing its reader and its field names as well.
void ReadDeckWithName(const engine::Json&, const int&, const std::string&, const Format&);
void ReadDeckWithSleeve(const engine::Json&, const int&, const std::int64_t&, const Format&);
void ReadDeckWithSkin(const engine::Json&, const int&, const int&, const Format&);
// Here the format comes first, unlike in the other three changes.
int ReadDeckWithRandomSkin(const engine::Json&, const Format&, const int&, const std::vector<int>&);
inline constexpr Request<void(int, std::string, Format)> DeckNameUpdateTask{
    ApiType::DeckNameUpdate, {"deck_no", "deck_name", "deck_format"}, ReadDeckWithName};
inline constexpr Request<void(int, std::int64_t, Format)> DeckUpdateSleeveTask{
    ApiType::DeckUpdateSleeve, {"deck_no", "sleeve_id", "deck_format"}, ReadDeckWithSleeve};
inline constexpr Request<void(int, int, Format)> DeckLeaderSkinUpdateTask{
    ApiType::DeckLeaderSkinUpdate, {"deck_no", "leader_skin_id", "deck_format"}, ReadDeckWithSkin};
inline constexpr Request<int(Format, int, std::vector<int>)> DeckRandomLeaderSkinUpdateTask{
    // returns the random skin
    ApiType::DeckRandomLeaderSkinUpdate,
    {"deck_format", "deck_no", "leader_skin_id_list"},
    ReadDeckWithRandomSkin};
// Has no reader, so it declares nothing to take from the answer.
inline constexpr Request<void(int, int)> DeckSetTask{ApiType::DeckSet, {"deck_no", "class_id"}};

// ---- registered decks of an event; answers update the list in the request
struct ConventionDecks {
    // Must be set before the request is written, because the event's id is read from it. Being
    // shared, it lets a reader change the caller's list although the request is const.
    std::shared_ptr<ConventionDeckList> list;
    void Write(NetworkTask&) const;
};
// Returns the given list, or a new one.
std::shared_ptr<AnsweredTask<std::shared_ptr<ConventionDeckList>>> DeckConventionInfoTask(
    int deck_no, const ConventionInfo&, std::shared_ptr<ConventionDeckList> = nullptr);

// Reuses the fields of an ordinary update. The deck_format inside it is neither sent nor used for
// the answer; the event's id takes its place.
struct DeckConventionUpdateTaskParam {
    ConventionDecks decks;
    DeckUpdateTaskParam deck;
    void Write(NetworkTask&) const;
};
// Parses the answer's list of decks into the shared list, whereas the readers below change one
// deck in it.
void ReadConventionDecks(const engine::Json&, const DeckConventionUpdateTaskParam&);
inline constexpr Request<void(DeckConventionUpdateTaskParam)> DeckConventionUpdateTask{
    ApiType::DeckUpdateConvention, {}, ReadConventionDecks};

// These need no format, since the event's list already determines which decks are meant. They
// change only a deck that the list contains.
void ReadConventionName(const engine::Json&, const ConventionDecks&, const int&, const std::string&);
void ReadConventionSleeve(const engine::Json&, const ConventionDecks&, const int&, const std::int64_t&);
void ReadConventionSkin(const engine::Json&, const ConventionDecks&, const int&, const int&);
int ReadConventionRandomSkin(const engine::Json&, const ConventionDecks&, const int&, const std::vector<int>&);
// The empty name belongs to ConventionDecks, which writes its own field; the other names match the
// remaining parameters in order.
inline constexpr Request<void(ConventionDecks, int, std::string)> DeckConventionNameUpdateTask{
    ApiType::DeckNameUpdateConvention, {"", "deck_no", "deck_name"}, ReadConventionName};
inline constexpr Request<void(ConventionDecks, int, std::int64_t)> DeckConventionUpdateSleeveTask{
    ApiType::DeckUpdateSleeveConvention, {"", "deck_no", "sleeve_id"}, ReadConventionSleeve};
inline constexpr Request<void(ConventionDecks, int, int)> DeckConventionLeaderSkinUpdateTask{
    ApiType::DeckLeaderSkinUpdateConvention, {"", "deck_no", "leader_skin_id"}, ReadConventionSkin};
inline constexpr Request<int(ConventionDecks, int, std::vector<int>)> DeckConventionRandomLeaderSkinUpdateTask{
    // returns the random skin
    ApiType::DeckRandomLeaderSkinUpdateConvention,
    {"", "deck_no", "leader_skin_id_list"},
    ReadConventionRandomSkin};

// ---- auto-build: returns the cards of the completed deck
struct DeckAutoCreateTaskParam {
    Format deck_format = Format::Rotation;
    int class_id = 0;
    std::optional<int> sub_class_id;  // if set, no rotation is sent
    // Cards that the player has picked already; the list is sent even if it is empty.
    std::vector<int> chosen_card_ids;
    // Sent in every case, so 0 goes out when no event is set.
    int tournament_id = 0;
    // Not optional, unlike in the other parameter types: an empty text stands for no rotation and
    // is sent as such.
    std::string rotation_id;
    void Write(NetworkTask&) const;
};
std::vector<int> ReadAutoDeck(const engine::Json&, const DeckAutoCreateTaskParam&);
inline constexpr Request<std::vector<int>(DeckAutoCreateTaskParam)> DeckAutoCreateTask{
    ApiType::DeckAutoCreate, {}, ReadAutoDeck};

// ---- decks introduced by other players
struct IntroducedDecks {
    struct IntroductionData {
        DeckData Deck;
        std::string PlayerName, Detail;
        int TopCardId = 0;
    };
    // Holds only the decks that could be read, so it may be shorter than the list in the answer.
    std::vector<IntroductionData> decks;
    // Runs parallel to the list of names: an index found in one is valid in the other.
    std::vector<int> ResultDeckSeriesIdList;
    std::vector<std::string> ResultDeckSeriesNameList;
    // The series that the answer really shows. This is how a caller learns the id after asking for
    // the latest one.
    int DisplaySeriesId = 0;
    Format DisplayFormat = Format::None;
    // Empty if the answer has no such list, which is different from a list without entries.
    std::optional<std::map<Format, std::string>> AlternativeFormatAndSeries;
    // True only if a single deck has both the class and the format; false if there are no decks.
    bool IsExistClass(int classType, Format format) const;
    bool IsExistFormat(Format format) const;
};
struct IntroducedSeries {
    static constexpr int LATEST_SERIES_ID = -1;  // the server chooses
    // A default-constructed value asks for the latest series, since Write then sends no id.
    int id = LATEST_SERIES_ID;
    void Write(NetworkTask&) const;
};
IntroducedDecks ReadDeckIntroduction(const engine::Json&, const IntroducedSeries&);
inline constexpr Request<IntroducedDecks(IntroducedSeries)> DeckIntroductionTask{
    ApiType::DeckIntroduction, {}, ReadDeckIntroduction};

// ---- creating and destroying cards: how many of each, and how many the player has
struct CardNumbers {
    struct Card {
        // Initializers in braces fill these by position, so the order matters: num goes before
        // held, as in the text that is sent.
        int cardId, num, held;
    };
    std::vector<Card> cards;
    void Write(NetworkTask&) const;
};
// Creating and destroying take the same parameters and differ only in the ApiType, so a mix-up of
// the two would still compile.
inline constexpr Request<void(CardNumbers)> CardCreateTask{ApiType::CardCreate, {}, nullptr, spending};
inline constexpr Request<void(CardNumbers)> CardDestructTask{ApiType::CardDestruct, {}, nullptr, spending};
// All three parameters are int, so the compiler can't notice swapped arguments; they go in the
// order of the names below.
inline constexpr Request<void(int, int, int)> PremiumCardConversionTask{
    // turns copies into premium cards, for one orb each
    ApiType::PremiumCardConversion,
    {"base_card_id", "base_card_number", "create_number"},
    nullptr};
// Updates the favourites from the request's own values, because the answer isn't looked at.
void ReadProtectedCard(const engine::Json&, const int& cardId, const bool& isProtected);
inline constexpr Request<void(int, bool)> CardProtectTask{
    ApiType::CardProtect, {"card_id", "is_protected"}, ReadProtectedCard};

// ---- deck codes and pictures; they use a separate server
struct DeckCodeParam {
    int clan = 0;
    std::optional<int> sub_clan;
    // A type of its own, not Format, so a deck's format has to be converted before it is put here.
    SubmitDeckType deck_format = SubmitDeckType::NORMAL;
    std::vector<int> cardID;  // one entry for each copy
    // If unset, the field is still sent, with an empty Json value.
    std::optional<std::vector<int>> phantomCardID;
    // If unset, a deck code request leaves the field out, while a picture request without a sub
    // clan sends it empty.
    std::optional<std::string> rotation_id;
    void Write(NetworkTask&) const;
};
struct DeckDataFromCode {
    // SubClanId stays NONE if the code has no sub clan, so check IsSubClanSet before using it.
    int ClanId = 0, SubClanId = int(ClanType::NONE);
    // Derived from the value of SubClanId, not from whether the answer had the field.
    bool IsSubClanSet = false;
    std::optional<std::string> MyRotationId;
    std::vector<int> CardIds;
};
// Switches encryption off. Requests for codes and pictures must pass it, since the default traits
// are meant for the other requests.
inline constexpr RequestTraits deckBuilder{.isEncrypted = false};
std::string ReadDeckCode(const engine::Json&, const DeckCodeParam&);
DeckDataFromCode ReadDeckDataFromCode(const engine::Json&, const std::string& code);
inline constexpr Request<std::string(DeckCodeParam)> GenerateDeckCodeTask{
    ApiType::GenerateDeckCode, {}, ReadDeckCode, deckBuilder};
inline constexpr Request<DeckDataFromCode(std::string)> GetDeckDataFromCodeTask{
    ApiType::GetDeckInfoFromDeckCode, {"deck_code"}, ReadDeckDataFromCode, deckBuilder};

// Checks whether pictures can be made now.
inline constexpr Request<void()> GenerateDeckImageMaintenanceTask{ApiType::GenerateDeckImageMaintenance};
struct DeckImage {
    std::string ImageBytes, TwitterMessage;  // a PNG file, and a text for sharing it
};
// A function instead of a Request constant, because the body of the answer is an image and the
// message comes in a header, so no JSON reader fits.
std::shared_ptr<AnsweredTask<DeckImage>> GenerateDeckImageTask(const DeckCodeParam&);
}  // namespace quivel
