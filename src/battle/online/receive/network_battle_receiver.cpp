#include "battle/online/receive/network_battle_receiver.h"

#include <algorithm>
#include <map>

#include "battle/online/moves/lookup.h"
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
// Reads one value about a card. A number that a skill found means that its condition was true.
void ReadCard(CardDataModel& card, NetworkParameter word, const Json& told, std::size_t place) {
    using enum NetworkParameter;
    auto const number = [&] { return ConvertToInt(told); };
    auto const found = [&](auto& into) {
        card.activate = 1;
        into = number();
    };
    switch (word) {
        case isSelf:
            card.isOpponent = !IsOne(told);
            break;
        case to:
            AddPlace(card, told);
            break;
        case cardId:
            card.CardId = number();
            break;
        case cost:
            card.playCardCost = number();
            break;
        case is_open:
            card.IsOpen = IsOne(told);
            break;
        case addAtk:
            card.AddAtk = number();
            break;
        case setAtk:
            card.SetAtk = number();
            break;
        case addLife:
            card.AddLife = number();
            break;
        case setLife:
            card.SetLife = number();
            break;
        case clan:
            card.Clan = number();
            break;
        case tribe:
            card.Tribe = told.ToText();
            break;
        case skill:
            NameSkill(card, told);
            break;
        case activate:
            card.activate = number();
            break;
        case skillKeyCardIdx:
            card.skillKeyCardIdxList = ConvertToListInt(told);
            break;
        case skillKeyCardId:
            card.SkillKeyCardIdList = ConvertToListInt(told);
            break;
        case skillIdx:
            card.SkillIndex = number();
            break;
        case skillCount:
            card.publishedActiveSkillCount = number();
            break;
        case count:
            found(card.SkillValueCount);
            break;
        case param:
            found(card.SkillValueParameter);
            break;
        case callCount:
            found(card.SkillCallCount);
            break;
        case attachTarget:
            card.AttachTarget = told.ToText();
            break;
        case highlander:
            card.IsHighlander = IsOne(told);
            break;
        case spellboost:
            card.Spellboost = number();
            break;
        case addChantCount:
            card.AddChantCount = number();
            break;
        case setChantCount:
            card.SetChantCount = number();
            break;
        case troupeflare:
            card.TroupeFlareCount = number();
            break;
        case aeroLance:
            card.AeroLanceCount = number();
            break;
        case randomTargetIdx:
            if (place < told.Size()) card.RandomTargetIndex = ConvertToInt(told[place]);
            break;
        case pos:
            card.RedrawCardPosition = number();
            break;
        case fusion:
            card.FusionIngredientList = ConvertToListInt(told);
            break;
        case isInvoke:
            card.IsInvoked = IsOne(told);
            break;
        default:
            break;
    }
}
// Sorts the cards by their position in the hand.
std::vector<int> MakeReceiveCardIndexSortList(const Json& entries) {
    std::map<int, int> byPlace;
    for (auto const& entry : entries.Items())
        if (!byPlace.emplace(ConvertToInt(entry["pos"]), ConvertToInt(entry["idx"])).second)
            throw std::runtime_error("two cards in one place");
    std::vector<int> cards;
    for (auto const& [place, card] : byPlace) cards.push_back(card);
    return cards;
}
int GetSpinCount(const Json& value, int viewerId) {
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
    auto const choice = std::ranges::find_if(form, [](auto& skill) {
        return skill.Declaration->ApplyFilterCollection.TargetFilter.Is(ContentKeyword::chosen_cards);
    });
    return choice != form.end() && choice->Declaration->Keyword == SkillKeyword::transform;
}
}  // namespace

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
            if (auto const parameter = quivel::FindParameter(key)) ReadCard(card, *parameter, value, place);
        card.fromState = from ? NetworkCardPlaceState(ConvertToInt(*from))
                              : GetCardPlaceState(online_.GetBattle().GetBattlePlayer(card.isOpponent), card.Index);
    }
    return cards;
}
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
    for (std::size_t i = 0; i < answers.size(); ++i)
        answers[i].skillMovementNum =
            int(std::count_if(answers.begin(), answers.begin() + std::ptrdiff_t(i), [&](auto& before) {
                return before.Index == answers[i].Index &&
                       before.publishedActiveSkillCount == answers[i].publishedActiveSkillCount;
            }));
    // For a card that was played in another form, stores that form and restores the original card.
    if (message.IsAcceleratedOrCrystallize() && !std::exchange(message._isSettingMutationAfterCardId, true)) {
        if (cards.empty()) {
            message._isSettingMutationAfterCardId = false;  // the next list contains it
        } else {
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
        if (auto const* const id = entry.Find("cardId"); id && !(type == KeyActionType::Choice && isAccelerated)) {
            message.transformBeforeCardId = ConvertToInt(*id);
            isAccelerated = isAccelerated || type == KeyActionType::Accelerated;
        }
        if (type == KeyActionType::BurialRate) message.burialRateList = ConvertToListInt(entry["cardIdx"]);
        if (type != KeyActionType::Choice && type != KeyActionType::HaveBeforeSkillChoice &&
            type != KeyActionType::ChoiceEvolution)
            continue;
        message.choiceIdList.clear();
        if (auto const* const chosen = entry.Find("selectCard")) message.choiceIdList = ConvertToListInt(*chosen);
        bool const isEvolution =
            message.actionType == PlayActionType::EVOLUTION || message.actionType == PlayActionType::EVOLUTION_SELECT;
        message.IsTransformChoice =
            message.IsTransformChoice ||
            IsTransformingChoice(online_.GetBattle(), message.transformBeforeCardId, isEvolution);
    }
}
std::vector<TargetData> NetworkBattleReceiver::CreateTargetList(const Json& entries) {
    std::vector<TargetData> targets;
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

void NetworkBattleReceiver::Read(NetworkParameter word, const Json& told, bool isPlayer) {
    using enum NetworkParameter;
    auto& message = online_.Received();
    auto const number = [&] { return ConvertToInt(told); };
    switch (word) {
        case playIdx:
            message.playCardIndex = number();
            break;
        case idx:
            message.idx = number();
            break;
        case isSelf:
            message.isSelf = IsOne(told);
            break;
        case type:
            message.actionType = PlayActionType(number());
            break;
        case targetList:
            (isPlayer ? message.PlayerTargetDataList : message.OpponentTargetDataList) = CreateTargetList(told);
            break;
        case oppoTargetList:
            message.OpponentTargetDataList = CreateTargetList(told);
            break;
        case knownList:
            message.knownCardList = MakeReceiveCardDataList(told);
            break;
        case uList:
            message.unapprovedList = MakeReceiveCardDataList(told);
            break;
        case chatStamp:
            if (told.IsObject())
                (isPlayer ? message.playChatStamp : message.oppoChatStamp) = ConvertToInt(told["stamp"]);
            break;
        case endType:
            message.judgeEndType = JudgeEndType(number());
            break;
        case result:
            message.result = RESULT_CODE(number());
            break;
        case targetUri:
            message.receiveUri = quivel::FindURI(told.ToText()).value_or(NetworkBattleURI::None);
            break;
        case keyAction:
            ReadKeyActions(told);
            break;
        case idxChangeSeed:
            online_.GetBattle().CreateXorShift(number(), -1);
            break;
        case oppoIdxChangeSeed:
            online_.GetBattle().CreateXorShift(-1, number());
            break;
        case resultCode:
            message.NodeResultCode = ReceiveNodeResultCode(number());
            break;
        case isWin:
            message.isWin = number() != 0;
            break;
        case self:
            message.selfIdxList = MakeReceiveCardIndexSortList(told);
            break;
        case oppo:
            message.oppoIdxList = MakeReceiveCardIndexSortList(told);
            break;
        case time:
            message._timeSent = told.ToLong();
            break;
        default:
            break;
    }
}
bool NetworkBattleReceiver::ConvertReceiveDataToMakeData(NetworkBattleURI uri, bool isNumbered, const Json& message,
                                                         bool isPlayer) {
    auto& into = online_.Received();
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
        online_.Trace("ConvertReciveDataToMakeData Error");
        return false;
    }
}
}  // namespace battle
