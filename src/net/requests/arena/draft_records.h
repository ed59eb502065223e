// Drafted decks: the player chooses one of three leaders, and then fifteen times one of two pairs of cards. Arena,
// Grand Prix and rooms use the same data.
#pragma once
#include <vector>

namespace engine {
class Json;
}

namespace quivel {
// The offered leaders. In chaos drafts each leader has cards of several classes and a chaos id.
struct CandidateClass {
    struct Leader {
        int ClassId = 0;
        int ChaosId = 0, CharaId = 0;     // 0: no chaos id; 0: the leader that the player uses for this class
        std::vector<int> SourceClassIds;  // classes of the offered cards; empty: ClassId
    };
    CandidateClass() = default;
    explicit CandidateClass(const engine::Json& classInfo);  // works for both kinds of draft
    static Leader ReadLeader(const engine::Json&);           // for leaders with a chaos id
    std::vector<Leader> Leaders;
    int SelectedClassId = 0, SelectedChaosId = 0, SelectedCharaId = 0;  // 0 until a leader is chosen
    bool IsSelected() const { return SelectedClassId || SelectedChaosId; }
};

struct CandidateCard {  // an offered pair of cards
    int id = 0;         // sent to the server when this pair is chosen
    int turn = 0, setNum = 0, cardId1 = 0, cardId2 = 0;
    bool isSelected = false;
};
using CandidateCardInfo = std::vector<CandidateCard>;  // the left pair and the right pair
CandidateCardInfo ReadCandidateCards(const engine::Json& list);

struct TwoPickDeck {
    static constexpr int CardCount = 30;
    TwoPickDeck() = default;
    explicit TwoPickDeck(const engine::Json& deck);  // null gives an empty deck
    int entryId = 0, classId = 0, selectTurn = 0;
    bool isSelectCompleted = false;
    std::vector<int> cardIds;
};
}  // namespace quivel
