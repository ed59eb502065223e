// The statistics page of the battle log: rows of a table with conditions and values that are written like card texts.
#include <algorithm>

#include "battle/rule_types.h"
#include "battle/skill/filters/skill_filters.h"
#include "battle/skill/run/skill_base.h"
#include "battle/view/log/battle_info_filter.h"
#include "battle/view/log/battle_log_window.h"
#include "battle/view/manager/shown_battle.h"
#include "framework/util/system_text.h"
#include "game/player/player_state.h"
#include "game/player/side_leader.h"
#include "masterdata/cards/card_parameter.h"
#include "masterdata/master.h"
#include "net/requests/arena/arena_data.h"
#include "net/rooms/room_connect_controller.h"

namespace battle {
// The text becomes an option under mission_info, the same keyword that Value reads back, so the
// two must agree. Problems found while parsing go into a local object and are dropped, so the
// caller learns nothing of them.
static SkillOptions ValueOf(const std::string& text) {
    SkillTextProblems ignored;
    return SkillOptions("mission_info=" + text, ignored);
}
BattleInfoFilter::BattleInfoFilter(const quivel::BattleInformation& row)
    : Priority(row.Priority), Desc(row.Desc), OptionValue(ValueOf(row.Value)) {
    // An empty text leaves Condition null, which Holds takes as fulfilled. Otherwise only the
    // address of the declaration is stored, so the object behind the reference from Of has to
    // outlive this filter and its copies.
    if (!row.Condition.empty()) Condition = &SkillDeclaration::Of("(condition:" + row.Condition + ")");
}
bool BattleInfoFilter::Holds(const SkillFilterVariable& call) const {
    return !Condition || Condition->ConditionFilterCollection.Filtering(call);
}
int BattleInfoFilter::Value(const SkillFilterVariable& call) const {
    return SkillOptionValue(OptionValue, call).GetInt(ContentKeyword::mission_info, 0);
}
// Chooses the table for the current format, because drafts use the cards of all sets or of a cube.
static const std::vector<quivel::BattleInformation>& TableOf(const quivel::Master& master, const BattleSetup& battle,
                                                             bool isPlayer) {
    using Kind = quivel::Master::BattleInfoKind;
    using Draft = quivel::TwoPickFormat;
    auto const format = quivel::PlayerState::Current().CurrentFormat;
    // The order of the tests matters: a single player battle gets its own table even if it is also
    // a draft. CurrentFormat only matters for these three returns; the drafts further down ask for
    // TwoPick instead.
    if (battle.Is(BattleTraits::Single)) return master.GetBattleInfo(Kind::SinglePlayer, format, isPlayer);
    if (battle.Kind == BattleType::Sealed) return master.GetBattleInfo(Kind::Sealed, format, isPlayer);
    if (!battle.Is(BattleTraits::Draft)) return master.GetBattleInfo(Kind::Other, format, isPlayer);
    auto const& room = quivel::RoomMatch::RoomConnectController::Current();
    auto drafted = room ? room->BattleParameterInstance.TwoPickFormat : Draft::Normal;
    // In this kind of battle the arena's rule replaces the format of the room. Without arena data,
    // or with a rule other than TwoPickChaos, it counts as a cube draft.
    if (battle.Kind == BattleType::ColosseumTwoPick) {
        using Rule = quivel::ArenaColosseum::eRule;
        bool const isChaos =
            quivel::Data::ArenaData && quivel::Data::ArenaData->ColosseumData.Rule == Rule::TwoPickChaos;
        drafted = isChaos ? Draft::Chaos : Draft::Cube;
    }
    return master.GetBattleInfo(drafted == Draft::Chaos  ? Kind::TwoPickChaos
                                : drafted == Draft::Cube ? Kind::TwoPickCube
                                                         : Kind::Other,
                                quivel::Format::TwoPick, isPlayer);
}
// The result keeps the order of the table and isn't sorted by Priority. Without master data it is
// empty.
std::vector<BattleInfoFilter> BattleInfoFiltersOf(const ShownBattle& battle, bool isPlayer) {
    std::vector<BattleInfoFilter> all;
    auto const& master = quivel::Master::Current();
    if (!master) return all;
    auto const leader = battle.Leader(isPlayer);
    auto const classId = std::to_string(leader.ClassId());
    auto const second = std::to_string(battle.SetUp().Side(isPlayer).SubClassId);
    for (auto const& row : TableOf(*master, battle.SetUp(), isPlayer)) {
        auto const isFor = [&](const std::string& clan) { return std::ranges::count(row.ClanIdList, clan) > 0; };
        // Class 0 takes every row. With classes 3 and 5, a row for "5" is added only if the leader
        // has a second class, and a row that names both is still added once.
        if (classId == "0" || isFor(classId) || (leader.HasSecondClass() && isFor(second))) all.emplace_back(row);
    }
    return all;
}
static std::string Described(std::string_view id) { return std::string(quivel::SystemText::Current().Get(id)); }

void BattleLogWindow::AddInformation() {
    auto& side = battle_->GetBattle().GetBattlePlayer(IsPlayerShown());
    SkillFilterVariable const call(side, side.Class(), NothingHappened);
    auto const* recorded = battle_->RecordedBattleInfo(IsPlayerShown());
    for (auto const& filter : BattleInfoFiltersOf(*battle_, IsPlayerShown())) {
        // Recorded numbers take precedence: they are looked up by Priority, a row without an entry
        // is skipped, and its condition isn't evaluated. Without a record, condition and value are
        // worked out from the battle as it is now.
        if (recorded ? !recorded->contains(filter.Priority) : !filter.Holds(call)) continue;
        AddNumber(Described(filter.Desc), recorded ? recorded->at(filter.Priority) : filter.Value(call));
    }

    // Cards with abilities in the deck are only listed for their owner.
    if ((IsPlayerShown() || battle_->IsAdminWatch()) && !side.DeckSkillCardList.Empty()) {
        AddHead(Described("Battle_0504"));
        auto groups = GetCardCountsByCardId(side.DeckSkillCardList);
        std::ranges::stable_sort(groups, [](auto& a, auto& b) {
            int const by = a.first->BaseParameter->Cost - b.first->BaseParameter->Cost;
            return by ? by < 0 : CompareIdInPlayCardLog(a.first->CardId(), b.first->CardId()) < 0;
        });
        for (auto [card, count] : groups) AddCard(*card, card->BaseParameter->CardName(), count, {card->CardId(), 0});
    }
    AddFusions();
}

void BattleLogWindow::AddFusions() {
    auto& side = battle_->GetBattle().GetBattlePlayer(IsPlayerShown());
    std::vector<const BattleCardBase*> cards;
    // The player's fused cards are taken from the hand, so one that has left it is no longer
    // listed. The opponent's come from the log instead.
    if (IsPlayerShown()) {
        for (auto& card : side.HandCardList)
            if (!card.FusionIngredients().Empty()) cards.push_back(&card);
    } else {
        cards = battle_->BattleLog->Fusions(false).Cards;
    }
    auto const& order = battle_->BattleLog->Fusions(IsPlayerShown());
    // The order of fusion only decides between cards of equal cost whose ids compare equal.
    std::ranges::stable_sort(cards, [&](auto* a, auto* b) {
        int by = a->BaseParameter->Cost - b->BaseParameter->Cost;
        if (!by) by = CompareIdInPlayCardLog(a->CardId(), b->CardId());
        return by ? by < 0 : order.GetFusionOrder(*a, *b) < 0;
    });
    auto const& rows = quivel::Master::Current()->FusionBattleInfo;
    SkillConditionCheckerOption inHand;  // these numbers are valid wherever the card is
    inHand.IsSkipPrivateCardCheck = true;
    for (auto const* card : cards) {
        AddHead(Described("Battle_0509"));
        AddCard(*card, card->BaseParameter->CardName(), 0, {0, card->Index});
        SkillFilterVariable const call(side, *const_cast<BattleCardBase*>(card), inHand);
        // A card that is fused again may fulfil other conditions, so the number of its ingredients is part of the key.
        int const key = (IsPlayerShown() ? 1 : -1) * (card->Index + 1) * 1000 + card->FusionIngredients().Count();
        // Index 4 with 2 ingredients gives 5002 for the player and -4998 for the opponent; the + 1
        // keeps index 0 of the two sides apart. A new key yields an empty vector, so a size that
        // differs from the table's marks the first visit.
        auto& held = _cacheFusionConditions[key];
        bool const isNew = held.size() != rows.size();
        held.resize(rows.size());
        for (std::size_t i = 0; i < rows.size(); ++i) {
            // A row without a condition is left out here, although BattleInfoFilter itself would
            // treat it as fulfilled.
            if (rows[i].Condition.empty()) continue;
            BattleInfoFilter const filter(rows[i]);
            // Conditions are settled once for each key, while values are computed again at every
            // build. A card thus keeps its set of rows while their numbers follow the battle.
            if (isNew) held[i] = filter.Holds(call);
            if (held[i]) AddNumber(Described(filter.Desc), filter.Value(call));
        }
    }
}
}  // namespace battle
