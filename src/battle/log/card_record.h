// Lists of the cards that a side played, lost or fused.
#pragma once
#include <vector>

#include "battle/log/log_line.h"

namespace battle {
enum class BattleLogList : std::uint8_t { PlayCardLog, Destruction };

class LoggedCards {
public:
    static constexpr int MAX_COST_NUM = 30;
    struct Row {  // all copies of a card, including premium ones
        int Cost, Id;
        int Count;
        const BattleCardBase* Card;  // the first copy
    };
    void Add(const BattleCardBase&, BattleLogList);  // ignores cards with a cost above MAX_COST_NUM
    void Clear() { rows_.clear(), Cards.clear(); }
    const std::vector<Row>& Rows() const { return rows_; }  // in display order: by cost, then by kind and id

    std::vector<const BattleCardBase*> Cards;  // every copy in the order in which it was added, for replays

private:
    std::vector<Row> rows_;
};
int CompareIdInPlayCardLog(int a, int b);

class FusionRecord {  // each card once, ordered by its latest fusion
public:
    void Add(const BattleCardBase&);
    void Clear() { Cards.clear(); }
    int GetFusionOrder(const BattleCardBase& a, const BattleCardBase& b) const;
    std::vector<const BattleCardBase*> Cards;
};

// Counts equal cards per side, in the order of their first appearance.
std::vector<std::pair<BattleCardBase*, int>> GetCardCountsByCardId(const CardList&);
}  // namespace battle
