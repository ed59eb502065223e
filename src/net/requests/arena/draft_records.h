// Decks that are drafted: one of three leaders, then fifteen times one of two pairs of cards. The arena, the colosseum
// and rooms tell them alike.
#pragma once
#include <vector>

namespace engine {
class Json;
}

namespace quivel {
// The leaders that are offered. In some drafts each comes with cards of several classes: those have a chaos id.
struct CandidateClass {
    struct Leader {
        int ClassId = 0;
        int ChaosId = 0, CharaId = 0;     // 0: none, and the leader that the player has chosen for his class
        std::vector<int> SourceClassIds;  // whose cards there are; none: those of ClassId
    };
    CandidateClass() = default;
    explicit CandidateClass(const engine::Json& classInfo);  // of either kind
    static Leader ReadLeader(const engine::Json&);           // one with a chaos id
    std::vector<Leader> Leaders;
    int SelectedClassId = 0, SelectedChaosId = 0, SelectedCharaId = 0;  // 0 while none is chosen
    bool IsSelected() const { return SelectedClassId || SelectedChaosId; }
};

struct CandidateCard {  // a pair of cards
    int id = 0;         // tells the server which one was chosen
    int turn = 0, setNum = 0, cardId1 = 0, cardId2 = 0;
    bool isSelected = false;
};
using CandidateCardInfo = std::vector<CandidateCard>;  // the left one, the right one
CandidateCardInfo ReadCandidateCards(const engine::Json& list);

struct TwoPickDeck {
    static constexpr int CardCount = 30;
    TwoPickDeck() = default;
    explicit TwoPickDeck(const engine::Json& deck);  // an empty one for null
    int entryId = 0, classId = 0, selectTurn = 0;
    bool isSelectCompleted = false;
    std::vector<int> cardIds;
};
}  // namespace quivel
