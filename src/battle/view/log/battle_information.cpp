// The page with numbers about one side: rows of a table, each with a condition and a value in the language of card
// texts.
#include <algorithm>

#include "battle/rule_types.h"
#include "battle/skill/filters/skill_filters.h"
#include "battle/skill/run/skill_base.h"
#include "battle/view/log/battle_log_window.h"
#include "battle/view/manager/shown_battle.h"
#include "framework/util/system_text.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "masterdata/cards/card_parameter.h"
#include "masterdata/master.h"

namespace battle {
static bool Holds(const std::string& condition, const SkillFilterVariable& call) {
    return condition.empty() ||
           SkillDeclaration::Of("(condition:" + condition + ")").ConditionFilterCollection.Filtering(call);
}
static int ValueOf(const std::string& text, const SkillFilterVariable& call) {
    SkillTextProblems ignored;
    SkillOptions const options("mission_info=" + text, ignored);
    return SkillOptionValue(options, call).GetInt(ContentKeyword::mission_info, 0);
}
static std::string Described(std::string_view id) { return std::string(quivel::SystemText::Current().Get(id)); }

void BattleLogWindow::AddInformation() {
    auto const& data = quivel::GameMgr::GetIns()->GetDataMgr();
    auto& side = battle_->GetBattle().GetBattlePlayer(IsPlayerShown());
    SkillFilterVariable const call(side, side.Class(), NothingHappened);
    auto const leader = battle_->Leader(IsPlayerShown());
    auto const classId = std::to_string(leader.ClassId());
    int const second = battle_->SetUp().Side(IsPlayerShown()).SubClassId;
    auto const& master = quivel::Master::Current();
    if (!master) return;
    for (auto const& row : master->GetBattleInfo({}, data.GetSelectDeckFormat(), IsPlayerShown())) {
        auto const isFor = [&](const std::string& clan) {
            return std::ranges::find(row.ClanIdList, clan) != row.ClanIdList.end();
        };
        if (classId != "0" && !isFor(classId) && !(leader.HasSecondClass() && isFor(std::to_string(second)))) continue;
        if (Holds(row.Condition, call)) AddNumber(Described(row.Desc), ValueOf(row.Value, call));
    }

    // Cards that act from the deck: their owner knows them.
    if ((IsPlayerShown() || battle_->IsAdminWatch()) && !side.DeckSkillCardList.Empty()) {
        AddHead(Described("Battle_0504"));
        auto groups = GetCardCountsByCardId(side.DeckSkillCardList);
        std::ranges::stable_sort(groups, [](auto& a, auto& b) {
            int const by = a.first->BaseParameter->Cost - b.first->BaseParameter->Cost;
            return by ? by < 0 : CompareIdInPlayCardLog(a.first->CardId(), b.first->CardId()) < 0;
        });
        for (auto [card, count] : groups) AddCard(*card, card->BaseParameter->CardName(), count);
    }
    AddFusions();
}

void BattleLogWindow::AddFusions() {
    auto& side = battle_->GetBattle().GetBattlePlayer(IsPlayerShown());
    std::vector<const BattleCardBase*> cards;
    if (IsPlayerShown()) {
        for (auto& card : side.HandCardList)
            if (!card.FusionIngredients().Empty()) cards.push_back(&card);
    } else {
        cards = battle_->BattleLog->Fusions(false).Cards;
    }
    auto const& order = battle_->BattleLog->Fusions(IsPlayerShown());
    std::ranges::stable_sort(cards, [&](auto* a, auto* b) {
        int const by = a->BaseParameter->Cost - b->BaseParameter->Cost;
        return by ? by < 0 : order.GetFusionOrder(*a, *b) < 0;
    });
    auto const& rows = quivel::Master::Current()->FusionBattleInfo;
    for (auto const* card : cards) {
        AddHead(Described("Battle_0509"));
        AddCard(*card, card->BaseParameter->CardName(), 0);
        SkillFilterVariable const call(side, *const_cast<BattleCardBase*>(card), NothingHappened);
        auto& held = _cacheFusionConditions[(IsPlayerShown() ? 1 : -1) * (card->Index + 1) * 1000 +
                                            card->FusionIngredients().Count()];
        bool const isNew = held.size() != rows.size();
        held.resize(rows.size());
        for (std::size_t i = 0; i < rows.size(); ++i) {
            if (rows[i].Condition.empty()) continue;
            if (isNew) held[i] = Holds(rows[i].Condition, call);
            if (held[i]) AddNumber(Described(rows[i].Desc), ValueOf(rows[i].Value, call));
        }
    }
}
}  // namespace battle
