/*
 * Translates the parameters of a room into deck counts, a battle type, texts and request paths. It
 * keeps no state: the answers come from constant tables and a few conditions, whose order decides
 * when several apply. RuleOf supplies the row for a rule, and GetWinTypeString reads its text key
 * from there. GetTopBarString gets a text number through TitleOf, which passes drafts on to
 * TitleOfDraft. A rule or combination without a text is logged and gives an empty string.
 */
#include "net/rooms/room_rules.h"

#include <algorithm>
#include <cstdio>

#include "engine/core/log.h"
#include "framework/util/system_text.h"

namespace quivel::RoomMatch {
using Rule = RoomBattleRule;
using ServerType = BattleParameter::ServerBattleType;

// The table is static because callers get a reference into it. A rule that isn't listed gets the
// first row, which means one deck and no series. In the rows with bans one more deck is chosen
// than plays: Bo5Ban takes 4 and plays 3, which leaves one for the ban.
const RuleRow& RuleOf(Rule rule) {
    static constexpr RuleRow rows[] = {
        {Rule::None, 1, 1, false, false, {}},
        {Rule::Bo1, 1, 1, false, false, "RoomBattle_0079"},
        {Rule::Bo3, 2, 2, true, false, "RoomBattle_0077"},
        {Rule::Bo5, 3, 3, true, false, "RoomBattle_0078"},
        {Rule::Bo3Ban, 3, 2, true, true, "RoomBattle_0150"},
        {Rule::Bo5Ban, 4, 3, true, true, "RoomBattle_0151"},
    };
    auto const row = std::ranges::find(rows, rule, &RuleRow::Rule);
    return row == std::end(rows) ? rows[0] : *row;
}
bool IsShowHighRankRoomRuleFormat(const BattleParameter& p) {
    // Drafts count whether or not they are played in a room, hence the two battle types.
    return p.DeckFormat == Format::MyRotation || p.DeckFormat == Format::Hof || p.DeckFormat == Format::Windfall ||
           p.BattleType == ServerType::TwoPick || p.BattleType == ServerType::RoomTwoPick;
}
battle::BattleType RoomRuleToBattleType(const BattleParameter& p) {
    if (p.BattleType != ServerType::RoomTwoPick) return battle::BattleType::RoomBattle;
    // Cube and Chaos have no battle type of their own here and share RoomTwoPick with normal
    // drafts.
    return p.TwoPickFormat == TwoPickFormat::Backdraft ? battle::BattleType::TwoPickBackdraft
                                                       : battle::BattleType::RoomTwoPick;
}

// ---- texts

static std::string Text(std::string_view key) { return std::string(SystemText::Current().Get(key)); }

std::string RoomRuleSetting::GetBattleTypeString(const BattleParameter& p) {
    if (p.BattleType != ServerType::RoomTwoPick) return Text("Battle_0463");
    switch (p.TwoPickFormat) {
        case TwoPickFormat::Backdraft:
            return Text("RoomBattle_0080");
        case TwoPickFormat::Cube:
            return Text("RoomBattle_0113");
        case TwoPickFormat::Chaos:
            return Text("Chaos_FormatName");
        default:
            return Text("RoomBattle_0093");
    }
}
std::string RoomRuleSetting::GetWinTypeString(Rule rule) {
    auto const key = RuleOf(rule).WinTypeText;
    // The key is empty for Rule::None and also for a rule without a row, since RuleOf answers both
    // with the same row.
    if (key.empty()) engine::LogError("未知のルール：" + std::to_string(int(rule)));
    return key.empty() ? std::string() : Text(key);
}

namespace {
struct Title {  // numbers of the texts "RoomBattle_…" for normal rooms and for tournaments
    int room, tournament;
};
// TitleOf uses the distance of a rule from Bo1 as the index, so the columns must stay in the order
// of the enum's values.
struct FormatTitles {
    Format format;
    Title byRule[5];  // from a single game to a best of five with bans
};
constexpr FormatTitles formatTitles[] = {
    {Format::Rotation, {{108, 135}, {82, 136}, {83, 137}, {152, 158}, {153, 159}}},
    {Format::Unlimited, {{109, 138}, {110, 139}, {111, 140}, {154, 160}, {155, 161}}},
    {Format::PreRotation, {{125, 141}, {126, 142}, {127, 143}, {156, 162}, {157, 163}}},
    {Format::MyRotation, {{195, 200}, {196, 201}, {197, 202}, {198, 203}, {199, 204}}},
    {Format::Crossover, {{175, 180}, {176, 181}, {177, 182}, {178, 183}, {179, 184}}},
};
// The order of the checks matters. Cube comes before the series, so a best of three with Cube
// keeps 112. The series come before Backdraft, so a best of three with Backdraft gets 131 and not
// 81.
Title TitleOfDraft(const BattleParameter& p) {
    if (p.TwoPickFormat == TwoPickFormat::Cube) return {112, 149};
    if (p.Rule == Rule::Bo5) return {132, 146};
    if (p.Rule == Rule::Bo3) return {131, 145};
    return p.TwoPickFormat == TwoPickFormat::Backdraft ? Title{81, 147} : Title{54, 144};
}
Title TitleOf(const BattleParameter& p) {  // 0: no title
    if (p.BattleType == ServerType::RoomTwoPick) return TitleOfDraft(p);
    // Hof and Windfall have one title for every rule, so they are handled before the table.
    if (p.DeckFormat == Format::Hof) return {124, 148};
    if (p.DeckFormat == Format::Windfall) return {169, 169};
    auto const row = std::ranges::find(formatTitles, p.DeckFormat, &FormatTitles::format);
    int const rule = int(p.Rule) - int(Rule::Bo1);
    // The missing row must be tested first, because the later parts read through row. For Rotation
    // with Bo1 the index is 0, which gives 108 for a room and 135 for a tournament.
    if (row == std::end(formatTitles) || rule < 0 || rule >= int(std::size(row->byRule))) return {};
    return row->byRule[rule];
}
}  // namespace
std::string RoomRuleSetting::GetTopBarString(const BattleParameter& p, bool isTournament) {
    bool const isSeries = p.Rule == Rule::Bo3 || p.Rule == Rule::Bo5;
    // These titles have keys without a number, so they can't come from TitleOf. A Chaos series
    // goes on and gets the same title as other draft series.
    if (p.BattleType == ServerType::RoomTwoPick && p.TwoPickFormat == TwoPickFormat::Chaos && !isSeries)
        return Text(isTournament ? "Chaos_ConventionRoomTitle" : "Chaos_RoomTitle");
    auto const title = TitleOf(p);
    if (int const number = isTournament ? title.tournament : title.room) {
        char key[24];
        // Pads to four digits: 54 becomes "RoomBattle_0054". The buffer has room for any int.
        std::snprintf(key, sizeof key, "RoomBattle_%04d", number);
        return Text(key);
    }
    engine::LogError("unknown BattleParameter\n  BattleType : " + std::to_string(int(p.BattleType)) +
                     "\n  DeckParameter : " + std::to_string(int(p.DeckFormat)) + "\n  Rule : " +
                     std::to_string(int(p.Rule)) + "\n  TwoPickFormat : " + std::to_string(int(p.TwoPickFormat)));
    return {};
}

// ---- request paths for drafts

ApiType::Type TwoPickApi(TwoPickFormat format, Rule rule, TwoPickStep step) {
    using A = ApiType;
    // clang-format off
    static constexpr A::Type normal[] = {A::OpenRoomBattle2PickBattleDoMatching, A::OpenRoom2PickMatchFinish,
        A::OpenRoom2PickBattleDeckReset, A::OpenRoom2PickBattleBeginCreateDeck, A::OpenRoom2PickBattleSelectClass,
        A::OpenRoom2PickBattleSelectCard};
    // In this and the other tables the entries must follow the order of TwoPickStep, because the
    // step's number is the index. ResetDeck is 2 and finds the third entry.
    static constexpr A::Type multi[] = {A::OpenRoomBattle2PickMultiBattleDoMatching,
        A::OpenRoom2PickMultiBattleMatchFinish, A::OpenRoom2PickMultiBattleDeckReset,
        A::OpenRoom2PickMultiBattleBeginCreateDeck, A::OpenRoom2PickMultiBattleSelectClass,
        A::OpenRoom2PickMultiBattleSelectCard};
    static constexpr A::Type backdraft[] = {A::OpenRoomBattle2PickDraftBattleDoMatching,
        A::OpenRoom2PickDraftMatchFinish, A::OpenRoom2PickDraftBattleDeckReset,
        A::OpenRoom2PickDraftBattleBeginCreateDeck, A::OpenRoom2PickDraftBattleSelectClass,
        A::OpenRoom2PickDraftBattleSelectCard};
    static constexpr A::Type cube[] = {A::OpenRoom2PickCubeBattleDoMatching, A::OpenRoom2PickCubeBattleFinish,
        A::OpenRoom2PickCubeBattleResetDeck, A::OpenRoom2PickCubeBattleBeginCreateDeck,
        A::OpenRoom2PickCubeBattleSelectClass, A::OpenRoom2PickCubeBattleSelectCardSet};
    static constexpr A::Type chaos[] = {A::OpenRoom2PickChaosBattleDoMatching, A::OpenRoom2PickChaosBattleFinish,
        A::OpenRoom2PickChaosBattleResetDeck, A::OpenRoom2PickChaosBattleBeginCreateDeck,
        A::OpenRoom2PickChaosBattleSelectClass, A::OpenRoom2PickChaosBattleSelectCardSet};
    // clang-format on
    bool const isSeries = rule == Rule::Bo3 || rule == Rule::Bo5;
    // The format is asked before the rule. A Bo3 with Cube therefore uses the cube table, and the
    // rule chooses between multi and normal only if none of the three special formats applies.
    auto const& table = format == TwoPickFormat::Backdraft ? backdraft
                        : format == TwoPickFormat::Cube    ? cube
                        : format == TwoPickFormat::Chaos   ? chaos
                        : isSeries                         ? multi
                                                           : normal;
    return table[int(step)];
}
}  // namespace quivel::RoomMatch
