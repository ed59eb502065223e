/*
 * Turns a JSON message of the battle server into the ReceiveData that OnlineBattle::Received()
 * holds. ConvertReceiveDataToMakeData hands the members with a known word to Read, which stores
 * plain values by a table and passes lists to the functions for cards, key actions and targets.
 * Helpers throw on bad values, and the entry point turns that into a false result. The order of
 * the members matters: the action type must be read before the key actions, and the key actions
 * before the cards, because later steps look at what earlier ones stored.
 */
#include "battle/online/receive/network_battle_receiver.h"

#include <algorithm>
#include <map>

#include "battle/online/moves/card_place.h"
#include "battle/online/online_battle.h"
#include "battle/rule_types.h"
#include "battle/skill/text/skill_build_info.h"
#include "battle/skill/text/skill_text.h"
#include "engine/data/json.h"
#include "net/realtime/real_time_network_agent.h"

namespace battle {
using engine::Json;
namespace {
constexpr int MostDraws = 100'000;  // far more than an operation needs; limits the time for bad messages

// Accepts numbers and texts that contain numbers. Anything else is an error.
int ConvertToInt(const Json& value) {
    if (value.IsBool()) throw std::runtime_error("a flag in place of a number");
    auto const number = ParseInt32(value.ToText());
    return number ? *number : throw std::runtime_error("no number");
}
std::vector<int> ConvertToListInt(const Json& values) {
    std::vector<int> numbers;
    for (auto const& value : values.Items()) numbers.push_back(ConvertToInt(value));
    return numbers;
}
bool IsOne(const Json& value) { return ConvertToInt(value) == 1; }

void AddPlace(CardDataModel& card, const Json& value) {
    card.ToStateList.push_back(NetworkCardPlaceState(ConvertToInt(value)));
}
// At least three parts are needed; with fewer, at() throws and the message counts as unreadable.
// In "12|4|1" the cuts are at 2 and 4, which gives skillCardIndex 12, publishedActiveSkillCount 4
// and skillMovementNum 1.
void NameSkill(CardDataModel& card, const Json& value) {  // for example "12|4|1"
    std::vector<int> parts;
    auto const text = value.ToText();
    for (std::size_t at = 0; at <= text.size();) {
        auto const end = std::min(text.find('|', at), text.size());
        parts.push_back(ConvertToInt(text.substr(at, end - at)));
        at = end + 1;
    }
    card.skillCardIndex = parts.at(0);
    card.publishedActiveSkillCount = parts.at(1);
    card.skillMovementNum = parts.at(2);
}
// ---- values that are stored as they are
void Convert(int& into, const Json& value) { into = ConvertToInt(value); }
void Convert(bool& into, const Json& value) { into = IsOne(value); }
void Convert(std::string& into, const Json& value) { into = value.ToText(); }
void Convert(std::vector<int>& into, const Json& value) { into = ConvertToListInt(value); }
template <class Enum>
requires std::is_enum_v<Enum>
void Convert(Enum& into, const Json& value) { into = Enum(ConvertToInt(value)); }
// An optional that stays empty means that the message had no such word, which differs from a 0
// that was sent. The overloads for int, text and lists must stay above this template, because
// argument-dependent lookup doesn't search this namespace for them.
template <class T>
void Convert(std::optional<T>& into, const Json& value) {
    T converted{};
    Convert(converted, value);
    into = std::move(converted);
}
template <auto Member, class Record>
void Store(Record& record, const Json& value) {
    Convert(record.*Member, value);
}
template <auto Member>
void StoreFound(CardDataModel& card, const Json& value) {  // if a skill found a number, its condition was true
    card.activate = 1;
    Convert(card.*Member, value);
}
template <class Record>
struct ParameterRow {
    NetworkParameter word;
    void (*read)(Record&, const Json& value);
};
template <class Record, std::size_t Size>
bool ReadBy(const ParameterRow<Record> (&rows)[Size], Record& record, NetworkParameter word, const Json& value) {
    auto const row = std::ranges::find(rows, word, &ParameterRow<Record>::word);
    if (row == std::end(rows)) return false;
    row->read(record, value);
    return true;
}

// Reads one value about a card.
void ReadCard(CardDataModel& card, NetworkParameter word, const Json& json) {
    using enum NetworkParameter;
    using Card = CardDataModel;
    // isSelf is turned round because the sender names the cards: 1 means the sender's own card, so
    // isOpponent becomes false. The words skill and skillCount both write
    // publishedActiveSkillCount, and the one read last stays.
    static constexpr ParameterRow<Card> rows[] = {
        {isSelf, [](Card& it, const Json& of) { it.isOpponent = !IsOne(of); }},
        {to, AddPlace},
        {skill, NameSkill},
        {cardId, Store<&Card::CardId>},
        {cost, Store<&Card::playCardCost>},
        {is_open, Store<&Card::IsOpen>},
        {addAtk, Store<&Card::AddAtk>},
        {setAtk, Store<&Card::SetAtk>},
        {addLife, Store<&Card::AddLife>},
        {setLife, Store<&Card::SetLife>},
        {clan, Store<&Card::Clan>},
        {tribe, Store<&Card::Tribe>},
        {activate, Store<&Card::activate>},
        {skillKeyCardIdx, Store<&Card::skillKeyCardIdxList>},
        {skillKeyCardId, Store<&Card::SkillKeyCardIdList>},
        {skillIdx, Store<&Card::SkillIndex>},
        {skillCount, Store<&Card::publishedActiveSkillCount>},
        {count, StoreFound<&Card::SkillValueCount>},
        {param, StoreFound<&Card::SkillValueParameter>},
        {callCount, StoreFound<&Card::SkillCallCount>},
        {attachTarget, Store<&Card::AttachTarget>},
        {highlander, Store<&Card::IsHighlander>},
        {spellboost, Store<&Card::Spellboost>},
        {addChantCount, Store<&Card::AddChantCount>},
        {setChantCount, Store<&Card::SetChantCount>},
        {troupeflare, Store<&Card::TroupeFlareCount>},
        {aeroLance, Store<&Card::AeroLanceCount>},
        {pos, Store<&Card::RedrawCardPosition>},
        {fusion, Store<&Card::FusionIngredientList>},
        {isInvoke, Store<&Card::IsInvoked>},
    };
    ReadBy(rows, card, word, json);
}
// Sorts the cards by their position in the hand.
std::vector<int> MakeReceiveCardIndexSortList(const Json& entries) {
    // The map sorts by place and refuses a place that is used twice. For example, places 2, 0 and
    // 1 with cards 7, 4 and 9 give the list 4, 9, 7.
    std::map<int, int> byPlace;
    for (auto const& entry : entries.Items())
        if (!byPlace.emplace(ConvertToInt(entry["pos"]), ConvertToInt(entry["idx"])).second)
            throw std::runtime_error("two cards in one place");
    std::vector<int> cards;
    for (auto const& [place, card] : byPlace) cards.push_back(card);
    return cards;
}
int GetSpinCount(const Json& value, int viewerId) {
    // A plain number applies to whoever receives the message. Otherwise a value for another
    // viewer, or one without "vid", counts as 0 draws.
    if (auto const number = ParseInt32(value.ToText())) return *number;
    auto const* const whose = value.Find("vid");  // the message contains the numbers of several clients
    return whose && whose->ToInt() == viewerId ? value.Get("value", 0) : 0;
}
// Does choosing a form change this card, instead of creating a new one?
bool IsTransformingChoice(const Battle& battle, int cardId, bool isEvolution) {
    auto const* const card = battle.Master->GetCardParameterFromId(cardId);
    if (!card) throw std::runtime_error("no such card");
    auto const& skills = battle.Master->SkillsOf(*card);
    auto const& form = isEvolution ? skills.evolveSkillBuildInfos : skills.normalSkillBuildInfos;
    // The first skill that targets the chosen cards decides; later ones aren't looked at. A form
    // without such a skill gives false.
    auto const choice = std::ranges::find_if(form, [](auto& skill) {
        return skill.Declaration->ApplyFilterCollection.TargetFilter.Is(ContentKeyword::chosen_cards);
    });
    return choice != form.end() && choice->Declaration->Keyword == SkillKeyword::transform;
}
}  // namespace

// One entry can describe several cards: "idxList" [3, 5] gives two records that share the entry's
// other values. If "idx" is present, "idxList" is ignored, and without both the result is empty.
std::vector<CardDataModel> NetworkBattleReceiver::MakeReceiveCardData(const Json& entry) const {
    std::vector<int> indexes;
    if (auto const* const one = entry.Find("idx"))
        indexes = {ConvertToInt(*one)};
    else if (auto const* const several = entry.Find("idxList"))
        indexes = ConvertToListInt(*several);
    auto const* const from = entry.Find("from");
    std::vector<CardDataModel> cards;
    for (std::size_t place = 0; place < indexes.size(); ++place) {
        auto& card = cards.emplace_back();
        card.Index = indexes[place];
        for (auto const& [key, value] : entry.Members())
            if (auto const parameter = quivel::FindParameter(key)) ReadCard(card, *parameter, value);
        // These go by place in the index list: with [3, 5] and alternatives [8], card 3 gets 8 and
        // card 5 keeps -1.
        if (auto const* const alternatives = entry.Find("randomTargetIdx");
            alternatives && place < alternatives->Size())
            card.RandomTargetIndex = ConvertToInt((*alternatives)[place]);
        // Must come after the loop over the members, because BelongsToReceiver() depends on
        // isSelf. Without "from", the place is looked up in the battle as it stands while the
        // message is being read.
        card.fromState =
            from ? NetworkCardPlaceState(ConvertToInt(*from))
                 : GetCardPlaceState(online_.GetBattle().GetBattlePlayer(card.BelongsToReceiver()), card.Index);
    }
    return cards;
}
// Splits the entries in two: answers about conditions and counts go to SkillConditionCheckList,
// the others are returned. Both knownList and uList come through here, so the answers of both
// gather in one list.
std::vector<CardDataModel> NetworkBattleReceiver::MakeReceiveCardDataList(const Json& entries) {
    auto& message = online_.Received();
    std::vector<CardDataModel> cards;
    for (auto const& entry : entries.Items()) {
        bool const isAnswer =
            entry.Has("activate") || entry.Has("count") || entry.Has("callCount") || entry.Has("param");
        auto& list = isAnswer ? message.SkillConditionCheckList : cards;
        for (auto& card : MakeReceiveCardData(entry)) list.push_back(std::move(card));
    }
    // Numbers the results of skills that ran several times.
    auto& answers = message.SkillConditionCheckList;
    // Three answers for card 5 with skill count 2 get 0, 1 and 2, and one with skill count 3
    // starts at 0 again. This replaces the number that NameSkill stored. Counting the whole list
    // anew leaves earlier answers unchanged, because new ones are added at the end.
    for (std::size_t i = 0; i < answers.size(); ++i)
        answers[i].skillMovementNum =
            int(std::count_if(answers.begin(), answers.begin() + std::ptrdiff_t(i), [&](auto& before) {
                return before.Index == answers[i].Index &&
                       before.publishedActiveSkillCount == answers[i].publishedActiveSkillCount;
            }));
    // For a card that was played in another form, stores that form and restores the original card.
    if (message.IsAcceleratedOrCrystallize() && !std::exchange(message._isSettingMutationAfterCardId, true)) {
        // The flag lets just the first list with a card do this. Otherwise a second list would
        // overwrite the stored form with its own first card.
        if (cards.empty()) {
            message._isSettingMutationAfterCardId = false;  // the next list contains it
        } else {
            // The new id must be saved before it is replaced. If transformBeforeCardId is 100 and
            // the first card has id 200, mutationAfterCardId becomes 200 and the card gets 100;
            // its playCardCost stays as sent.
            message.mutationAfterCardId = cards[0].CardId;
            message.mutationAfterCost = cards[0].playCardCost;
            cards[0].CardId = message.transformBeforeCardId;
        }
    }
    return cards;
}

void NetworkBattleReceiver::ReadKeyActions(const Json& entries) {
    auto& message = online_.Received();
    bool isAccelerated = false;
    for (auto const& entry : entries.Items()) {
        auto const type = KeyActionType(ConvertToInt(entry["type"]));
        message.keyActionType.push_back(type);
        // An Accelerated entry with an id protects it from Choice entries that follow: after
        // Accelerated 10 and Choice 20, transformBeforeCardId is still 10. Without one before it,
        // a Choice sets its own id.
        if (auto const* const id = entry.Find("cardId"); id && !(type == KeyActionType::Choice && isAccelerated)) {
            message.transformBeforeCardId = ConvertToInt(*id);
            isAccelerated = isAccelerated || type == KeyActionType::Accelerated;
        }
        if (type == KeyActionType::BurialRate) message.burialRateList = ConvertToListInt(entry["cardIdx"]);
        if (type != KeyActionType::Choice && type != KeyActionType::HaveBeforeSkillChoice &&
            type != KeyActionType::ChoiceEvolution)
            continue;
        // Cleared first, so a choice without "selectCard" leaves an empty list and the last of
        // several choices wins.
        message.choiceIdList.clear();
        if (auto const* const chosen = entry.Find("selectCard")) message.choiceIdList = ConvertToListInt(*chosen);
        // Decides which of the card's two skill lists is searched, so the action type must be
        // known by now; with NONE the normal skills are used.
        bool const isEvolution =
            message.actionType == PlayActionType::EVOLUTION || message.actionType == PlayActionType::EVOLUTION_SELECT;
        message.IsTransformChoice =
            message.IsTransformChoice ||
            IsTransformingChoice(online_.GetBattle(), message.transformBeforeCardId, isEvolution);
    }
}
std::vector<TargetData> NetworkBattleReceiver::CreateTargetList(const Json& entries) {
    std::vector<TargetData> targets;
    // The skill indexes belong to the target list that is read last; a second list in the same
    // message starts them anew.
    online_.Received().validateSkillIndexList.clear();
    for (auto const& entry : entries.Items()) {
        auto const list = [&](const char* key) {
            auto const* const values = entry.Find(key);
            return values ? ConvertToListInt(*values) : std::vector<int>();
        };
        targets.push_back(
            {entry.Get("targetIdx", 0), entry.Get("isSelf", 0) == 1, list("selectSkillIndex"), entry.Get("vid", 0)});
        for (int const skill : list("skillIndex")) online_.Received().validateSkillIndexList.push_back(skill);
    }
    return targets;
}

void NetworkBattleReceiver::Read(NetworkParameter word, const Json& json, bool isPlayer) {
    using enum NetworkParameter;
    using Data = ReceiveData;
    // These words describe the message itself, so isSelf and idx go to ReceiveData and not to a
    // card. isWin is true for any number but 0, while isSelf needs exactly 1.
    static constexpr ParameterRow<Data> rows[] = {
        {playIdx, Store<&Data::playCardIndex>},
        {idx, Store<&Data::idx>},
        {isSelf, Store<&Data::isSelf>},
        {type, Store<&Data::actionType>},
        {endType, Store<&Data::judgeEndType>},
        {result, Store<&Data::result>},
        {resultCode, Store<&Data::NodeResultCode>},
        {isWin, [](Data& it, const Json& of) { it.isWin = ConvertToInt(of) != 0; }},
        {targetUri,
         [](Data& it, const Json& of) {
             it.receiveUri = quivel::FindURI(of.ToText()).value_or(NetworkBattleURI::None);
         }},
        {self, [](Data& it, const Json& of) { it.selfIdxList = MakeReceiveCardIndexSortList(of); }},
        {oppo, [](Data& it, const Json& of) { it.oppoIdxList = MakeReceiveCardIndexSortList(of); }},
        {time, [](Data& it, const Json& of) { it._timeSent = of.ToLong(); }},
    };
    auto& message = online_.Received();
    if (ReadBy(rows, message, word, json)) return;
    switch (word) {
        case targetList:
            (isPlayer ? message.PlayerTargetDataList : message.OpponentTargetDataList) = CreateTargetList(json);
            break;
        case oppoTargetList:
            message.OpponentTargetDataList = CreateTargetList(json);
            break;
        case knownList:
            message.knownCardList = MakeReceiveCardDataList(json);
            break;
        case uList:
            message.unapprovedList = MakeReceiveCardDataList(json);
            break;
        case keyAction:
            ReadKeyActions(json);
            break;
        case chatStamp:
            if (json.IsObject())
                (isPlayer ? message.playChatStamp : message.oppoChatStamp) = ConvertToInt(json["stamp"]);
            break;
        // The two seeds aren't stored in the message but reach the battle at once, even if a later
        // member turns out to be unreadable.
        case idxChangeSeed:
            online_.GetBattle().CreateXorShift(ConvertToInt(json), -1);
            break;
        case oppoIdxChangeSeed:
            online_.GetBattle().CreateXorShift(-1, ConvertToInt(json));
            break;
        default:
            break;
    }
}
bool NetworkBattleReceiver::ConvertReceiveDataToMakeData(NetworkBattleURI uri, bool isNumbered, const Json& message,
                                                         bool isPlayer) {
    auto& into = online_.Received();
    // An unnumbered message writes into what is already there: values that it doesn't contain keep
    // their old content, and lists such as keyActionType and SkillConditionCheckList grow. dataUri
    // and spin are set after this step, because it would erase them.
    if (isNumbered) into = {};
    into.dataUri = uri;
    // Also done for unreadable messages, because both clients must use the same random numbers.
    if (auto const* const spin = message.Find("spin"))
        into.spin = std::clamp(GetSpinCount(*spin, online_.Agent().GetViewId()), 0, MostDraws);
    try {
        for (auto const& [key, value] : message.Members())
            if (auto const parameter = quivel::FindParameter(key)) Read(*parameter, value, isPlayer);
        return true;
    } catch (const std::exception&) {
        // What was read before the bad value stays in Received, together with dataUri and spin.
        online_.Trace("ConvertReciveDataToMakeData Error");
        return false;
    }
}
}  // namespace battle
