/*
 * Turns the server's JSON into a gathering with its rule, and manages the decks that a player
 * prepares for it. GatheringInfo builds its GatheringRule from the same answer, and
 * GatheringEntrySetting takes such a rule to make as many empty decks as it demands. The rule can
 * also go to the player prefs and back; on loading, the saved format is checked against the
 * formats that are offered at that moment.
 */
#include "net/requests/gathering/gathering_info.h"

#include <algorithm>

#include "engine/data/json.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/decks/my_rotation.h"
#include "game/widgets/convert_time.h"
#include "masterdata/cards/card_rules.h"
#include "masterdata/network_define.h"
#include "net/requests/data.h"
#include "net/rooms/room_rules.h"

namespace quivel {
using engine::Json;
using Prefs = PlayerPrefsWrapper;
using Define = NetworkDefine;

// ---- the rule

GatheringRule::GatheringRule(const Json& gathering, const Json& config) {
    // Without battle parameters the constructor throws, so no half-filled rule or GatheringInfo
    // comes into being. BattleTimeHour and BattleStartUtcTime aren't read here and keep their
    // defaults.
    auto const battle = BattleParameter::JsonToBattleParameter(gathering);
    if (!battle) throw engine::JsonError("a gathering doesn't say what is played there");
    BattleParameterInstance = *battle;
    MaxMember = gathering["join_member_limit"].ToInt();
    IsOwnerEntryBattle = gathering["is_master_joined"].ToInt() == 1;
    WatchSetting = eWatchSetting(gathering["watch_type"].ToInt());
    Type = eType(gathering["gathering_type"].ToInt());
    // Type must be set before this, as IsTournament looks at it. A tournament is limited to
    // registered decks whatever is_deck_entry says, a free battle only if the value is 1.
    IsEntryDeckOnly = IsTournament() || config.Get("is_deck_entry", 0) == 1;
    if (auto* const format = config.Find("format")) TournamentType = eTournamentType(format->ToIntWithin(0, 2));
    IsReset = config.Get("is_reset", 0) == 1;
}
int GatheringRule::DeckCount() const { return RoomMatch::RuleOf(BattleParameterInstance.Rule).SelectDeckCount; }

void GatheringRule::SaveToPlayerPrefs() const {
    // BattleStartUtcTime isn't saved, nor is the battle type, which LoadFromPlayerPrefs sets to
    // Gathering by itself. A setting that is added here needs its counterpart there.
    Prefs::SetValue(Prefs::GATHERING_MAX_MEMBER, MaxMember);
    Prefs::SetValue(Prefs::GATHERING_FORMAT, int(BattleParameterInstance.DeckFormat));
    Prefs::SetValue(Prefs::GATHERING_BATTLE_STYLE, int(BattleParameterInstance.Rule));
    Prefs::SetValue(Prefs::GATHERING_BATTLE_TYPE, int(Type));
    Prefs::SetValue(Prefs::GATHERING_BATTLE_TORNAMENT_TYPE, int(TournamentType));
    Prefs::SetBool(Prefs::GATHERING_IS_RESET, IsReset);
    Prefs::SetBool(Prefs::GATHERING_OWNER_ENTRY_BATTLE, IsOwnerEntryBattle);
    Prefs::SetValue(Prefs::GATHERING_WATCH_SETTING, int(WatchSetting));
    Prefs::SetValue(Prefs::GATHERING_BATTLE_HOUR, BattleTimeHour);
    Prefs::SetBool(Prefs::GATHERING_IS_ENTRY_DECK_ONLY, IsEntryDeckOnly);
}
void GatheringRule::LoadFromPlayerPrefs() {
    MaxMember = Prefs::GetValue(Prefs::GATHERING_MAX_MEMBER);
    auto const format = Format(Prefs::GetValue(Prefs::GATHERING_FORMAT));
    auto const offered = GatheringFormat::Offered();
    // The saved format may be out of its period or under maintenance by now. If Crossover was
    // saved and its period is over, no row is found, isOpen is false and Rotation is taken. The
    // test for the end comes first, because without a row there is nothing to ask.
    auto const row = std::ranges::find(offered, format, &GatheringFormat::format);
    bool const isOpen = row != offered.end() && !row->IsClosed();
    BattleParameterInstance = {.BattleType = BattleParameter::ServerBattleType::Gathering,
                               .DeckFormat = isOpen ? format : Format::Rotation,
                               .Rule = RoomBattleRule(Prefs::GetValue(Prefs::GATHERING_BATTLE_STYLE))};
    IsOwnerEntryBattle = Prefs::GetBool(Prefs::GATHERING_OWNER_ENTRY_BATTLE);
    WatchSetting = eWatchSetting(Prefs::GetValue(Prefs::GATHERING_WATCH_SETTING));
    BattleTimeHour = Prefs::GetValue(Prefs::GATHERING_BATTLE_HOUR);
    IsEntryDeckOnly = Prefs::GetBool(Prefs::GATHERING_IS_ENTRY_DECK_ONLY);
    Type = eType(Prefs::GetValue(Prefs::GATHERING_BATTLE_TYPE));
    TournamentType = eTournamentType(Prefs::GetValue(Prefs::GATHERING_BATTLE_TORNAMENT_TYPE));
    IsReset = Prefs::GetBool(Prefs::GATHERING_IS_RESET);
}

// ---- formats

std::span<const GatheringFormat> GatheringFormat::All() {
    // Offered returns the formats in this order. The table is static, so the span stays valid
    // after the return. The conditions are functions, so they are evaluated at each call and not
    // when the table is made.
    static constexpr GatheringFormat formats[] = {
        {Format::Rotation, 0, nullptr},
        {Format::Unlimited, 0, nullptr},
        {Format::PreRotation, 0,
         [] {
             // Needs a prerelease that is also marked as pre-rotation; next is tested first
             // because it may be empty.
             auto const& next = CardRules::Current().prerelease;
             return next && next->isPreRotation;
         }},
        {Format::Crossover, Define::GATHERING_CROSSOVER,
         [] { return CardRules::Current().crossover.IsWithinGatheringPeriod(); }},
        {Format::MyRotation, Define::GATHERING_MYROTATION,
         [] { return MyRotationAllInfo::Current().IsWithinGatheringPeriod(); }},
    };
    return formats;
}
// Formats under maintenance are kept, so callers must ask IsClosed as well, as LoadFromPlayerPrefs
// does.
std::vector<GatheringFormat> GatheringFormat::Offered() {
    std::vector<GatheringFormat> offered;
    for (auto const& one : All())
        if (!one.isOffered || one.isOffered()) offered.push_back(one);
    return offered;
}
// Crossover is also closed while its rooms are.
bool GatheringFormat::IsClosed() const {
    // The code 0 skips the first check, so Rotation, Unlimited and PreRotation are never closed.
    return (maintenance && Data::IsMaintenance(maintenance)) ||
           (format == Format::Crossover && Data::IsMaintenance(Define::ROOM_FORMAT_CROSSOVER));
}

// ---- one gathering

GatheringInfo::GatheringInfo(const Json& data)
    : Rule(data["gathering"], data["gathering_config"]), Id(data["gathering"]["id"].ToText()) {
    using Time = ConvertTime::FORMAT;
    auto const& told = data["gathering"];
    int const owner = told["master_viewer_id"].ToInt();
    // The range starts at 1 because 0 is NONE, the state of a default GatheringInfo.
    State = eState(told["status"].ToIntWithin(1, 3));
    // A gathering read from JSON gets OWNER or GUEST, so IsIn is true even for one that was merely
    // looked up by its id.
    Role = owner == PlayerStaticData::UserViewerID() ? GatheringRule::eRole::OWNER : GatheringRule::eRole::GUEST;
    CurrentMemberCount = told["join_member_count"].ToInt();
    // The list is optional; without it MemberList stays empty whatever CurrentMemberCount says.
    // The owner is marked by comparing ids, since building a member from JSON leaves IsOwner
    // false.
    if (auto* const members = data.Find("members"))
        for (auto const& member : members->Items())
            MemberList.emplace_back(member).IsOwner = member["viewer_id"].ToInt() == owner;
    OwnerInfo = GatheringUserInfo(told["master_user"]);
    OwnerInfo.IsOwner = true;
    BattleStartTime = ConvertTime::ToLocal(told["battle_begin_time"].ToText(), Time::TIME_DATE_LONG);
    BattleStartTimeShort = ConvertTime::ToLocal(told["battle_begin_time"].ToText(), Time::TIME_DATE_SHORT);
    if (auto* const end = told.Find("battle_end_time"))
        FinishTime = ConvertTime::ToLocal(end->ToText(), Time::TIME_DATE_LONG);
    IsGatheringFinish = told.Get("is_battle_finished", 0) != 0;
    Description = told["description"].ToText();
}

// ---- registered decks

static DeckPtr EmptyDeck(Format format, int deckId) {
    // The type marks the place as empty, and the id keeps its number, so GetDeck still finds it.
    auto deck = std::make_shared<DeckData>(format, DeckAttributeType::Invalid);
    deck->SetDeckID(deckId);
    return deck;
}
GatheringEntrySetting::GatheringEntrySetting(const GatheringRule& rule) : Rule(rule) {
    // Ids start at 1: a rule with 3 decks gives the ids 1, 2 and 3.
    for (int i = 1; i <= rule.DeckCount(); ++i)
        DeckList.push_back(EmptyDeck(rule.BattleParameterInstance.DeckFormat, i));
}
DeckPtr GatheringEntrySetting::GetDeck(int deckId) const {
    auto const deck = std::ranges::find(DeckList, deckId, [](auto& one) { return one->GetDeckID(); });
    return deck == DeckList.end() ? nullptr : *deck;
}
void GatheringEntrySetting::RemoveDeck(int deckId) {
    // Replaces the pointer instead of emptying the deck, so others who share the old deck keep it
    // unchanged. The number of places stays the same.
    for (auto& deck : DeckList)
        if (deck->GetDeckID() == deckId) deck = EmptyDeck(deck->Format, deckId);
}
void GatheringEntrySetting::DeckOrderChange(std::span<const int> order) {
    // The sort key is the deck's position in order; ids that aren't in it get order.size() and
    // land behind. With decks 1, 2, 3 and order {3} the keys are 1, 1, 0, which gives 3, 1, 2. The
    // sort must be stable to keep 1 before 2.
    std::ranges::stable_sort(
        DeckList, {}, [&](const DeckPtr& deck) { return std::ranges::find(order, deck->GetDeckID()) - order.begin(); });
    // Renumbering has to wait until the sort is done, because the sort goes by the old ids. In the
    // example the former deck 3 now has the id 1, so ids remembered from before the call no longer
    // fit.
    for (std::size_t i = 0; i < DeckList.size(); ++i) DeckList[i]->SetDeckID(int(i) + 1);
}
bool GatheringEntrySetting::IsEntryDeckOk() const {
    // The card list is tested before completeness, so a deck without one counts as not ready. An
    // empty DeckList gives true.
    return std::ranges::all_of(DeckList, [](auto& deck) { return deck->GetCardIdList() && deck->GetDeckIsComplete(); });
}
}  // namespace quivel
