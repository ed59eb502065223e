// Whole battles, one per file in recorded/: its cards, its moves, and the state of both sides after each turn. They
// catch changes that no other test expects. After an intended change of rules, run the test with QUIVEL_RECORD=1. It
// replays the moves and rewrites the states. If a file has no moves yet, it also makes them up, so a new battle only
// needs cards and decks.
#include <gtest/gtest.h>

#include <algorithm>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <sstream>

#include "battle/duel/random_player.h"
#include "battle/duel/sample_cards.h"
#include "battle/flow/battle_flow.h"

namespace battle {
namespace {
using std::string;

// Replays each recorded battle and compares the resulting text with the recorded one, turn by
// turn. Read splits a file at its first turn line: above it is the head with seed, cards and
// decks, below it are moves and states. PlayAgain starts a battle from the head, performs the
// moves and returns text in the same layout, with the states written by Standing. The test
// compares both texts, or writes the new one back under the unchanged head. Read, PlayAgain and
// Standing share this layout, so a change to it must be made in all of them.
struct RecordedCards : ICardSource {
    struct Card {
        CardParameter row;
        CardSkillsBuildInfo skills;
    };
    std::map<int, Card> all;
    // The pointer leads into the map and stays valid when more cards are added, because std::map
    // doesn't move its entries.
    const CardParameter* GetCardParameterFromId(int id) const override {
        auto const at = all.find(id);
        return at == all.end() ? nullptr : &at->second.row;
    }
    const CardSkillsBuildInfo& SkillsOf(const CardParameter& card) const override { return all.at(card.CardId).skills; }
};

struct Recording {
    string title;
    int seed = 1;
    // Index 0 is mine, index 1 is theirs.
    SampleDeck decks[2];
    RecordedCards cards;
    string head;                // everything before the moves
    std::vector<string> moves;  // such as "play p3 > e5 #100", "attack p3 > e0", "evolve p3", "end"
    std::vector<string> turns;  // text of each turn: its moves and the resulting state
};

// Neighbouring separators give an empty column: "a |  | b" becomes "a", "" and "b".
std::vector<string> Columns(const string& line) {
    std::vector<string> columns(1);
    for (std::size_t i = 0; i < line.size(); ++i) {
        if (line.compare(i, 3, " | ") == 0)
            columns.emplace_back(), i += 2;
        else
            columns.back() += line[i];
    }
    return columns;
}
// Every word other than the three compared here counts as CHANT_FIELD, even a misspelt one.
quivel::CharaType KindOf(const string& word) {
    return word == "NORMAL"  ? quivel::CharaType::NORMAL
           : word == "SPELL" ? quivel::CharaType::SPELL
           : word == "FIELD" ? quivel::CharaType::FIELD
                             : quivel::CharaType::CHANT_FIELD;
}
// Format: card ID KIND CLASS COST ATTACK LIFE EVOLVED-ATTACK EVOLVED-LIFE COUNTDOWN TRIBE
void ReadCard(std::istream& words, RecordedCards& cards, int& id) {
    string kind, tribe;
    int clan = 0;
    CardParameter row;
    words >> id >> kind >> clan >> row.Cost >> row.Atk >> row.Life >> row.EvoAtk >> row.EvoLife >> row.ChantCount >>
        tribe;
    row.CardId = row.NormalCardId = row.BaseCardId = id;
    row.CharType = KindOf(kind);
    row.Clan = quivel::ClanType(clan);
    row.Tribe = CardParameter::CreateTribeList(tribe);
    cards.all[id].row = row;
}
Recording Read(const std::filesystem::path& path) {
    Recording r;
    std::ifstream file(path);
    string line, turn;
    bool isHead = true;
    // The variable card keeps its value from line to line. It holds the ID from the last card
    // line, and the skill and evolved lines that follow are added to that card.
    for (int card = 0; std::getline(file, line);) {
        std::istringstream words(line);
        string word;
        words >> word;
        if (word == "turn") isHead = false;
        if (!isHead) {
            // The text gathered so far is a finished turn. At the first turn line there is none
            // yet, and the last turn is added after the loop.
            if (word == "turn" && !turn.empty()) r.turns.push_back(std::exchange(turn, {}));
            turn += line + "\n";
            // Exactly two spaces mark a move. Standing indents by four or six, so its lines stay
            // in the turn's text but aren't taken for moves.
            if (line.starts_with("  ") && !line.starts_with("   ")) r.moves.push_back(line.substr(2));
            continue;
        }
        r.head += line + "\n";
        if (word == "seed")
            words >> r.seed;
        else if (word == "card")
            ReadCard(words, r.cards, card);
        else if (word == "skill" || word == "evolved") {
            // Skips the word and one space. A line with fewer than six columns makes at() throw.
            auto const c = Columns(line.substr(line.find(word) + word.size() + 1));
            auto& skills = r.cards.all[card].skills;
            (word == "skill" ? skills.normalSkillBuildInfos : skills.evolveSkillBuildInfos)
                .push_back({&SkillDeclaration::Of(c.at(0), c.at(1), c.at(2), c.at(3), c.at(4), c.at(5)), {}});
        } else if (word == "mine" || word == "theirs") {
            auto& deck = r.decks[word == "theirs"];
            words >> deck.Clan;
            // The rest of the line is pairs of ID and count: "7 3 9 2" becomes 7, 7, 7, 9, 9.
            for (int id, count; words >> id >> count;) deck.Cards.insert(deck.Cards.end(), std::size_t(count), id);
        }
    }
    if (!turn.empty()) r.turns.push_back(turn);
    return r;
}

// ---- the state of a side
string Standing(const BattlePlayerBase& side) {
    std::ostringstream out;
    auto const& leader = side.Class();
    out << "    " << (side.IsPlayer ? "mine  " : "theirs") << " life " << leader.Life() << "/" << leader.MaxLife()
        << " pp " << side.Pp << "/" << side.PpTotal << " ep " << side.CurrentEpCount << " deck "
        << side.DeckCardList.Count() << " cemetery " << side.CemeteryList.Count();
    auto const zone = [&](const char* name, const CardList& cards) {
        out << "\n      " << name << ":";
        for (auto& card : cards) {
            // The leader is in the same list as the cards in play, and its life is already in the
            // line above.
            if (card.IsClass()) continue;
            // Only the last six digits of the ID are written: 101112010 becomes 112010.
            out << " " << card.Index << "=" << card.CardId() % 1000000 << "(" << card.Cost();
            if (card.IsUnit()) out << " " << card.Atk() << "/" << card.Life();
            out << ")";
        }
    };
    zone("play", side.ClassAndInPlayCardList);
    zone("hand", side.HandCardList);
    // The deck is listed card by card, so a different order shows up before anything is drawn.
    zone("deck", side.DeckCardList);
    out << "\n";
    return out.str();
}
string Standing(const Battle& battle) { return Standing(*battle.BattlePlayer) + Standing(*battle.BattleEnemy); }

std::vector<string> PlayAgain(const Recording& r) {
    IBattleContext nobody;
    BattleState state(r.seed, r.cards, nobody);
    StartBattle(*state, r.decks[0], r.decks[1], r.seed);
    Chance chance(std::uint64_t(r.seed));
    std::vector<string> turns;
    constexpr std::size_t longest = 600;
    // The limit of 600 made-up moves is only checked between turns. A turn that begins after 599
    // moves is still played to its end.
    for (std::size_t i = 0; !state->IsBattleEnd() && i < (r.moves.empty() ? longest : r.moves.size());) {
        auto const& side = state->TurnPlayer();
        // This copy is needed because side refers to the live player. If the same side gets
        // another turn with a new number, the inner loop ends and that turn gets its own text.
        int const turn = side.Turn;
        string told = "turn " + std::to_string(turn) + (side.IsPlayer ? " mine\n" : " theirs\n");
        do {
            // Illegal moves do nothing, and the recorded state then differs.
            auto const move = r.moves.empty() ? ChooseNext(*state, chance) : Operation::Parse(r.moves[i]);
            told += "  " + move.ToString() + "\n";
            PlayToEnd(Perform(*state, move));
            ++i;
        } while (!state->IsBattleEnd() && side.IsSelfTurn && side.Turn == turn &&
                 (r.moves.empty() || i < r.moves.size()));
        turns.push_back(told + Standing(*state));
    }
    return turns;
}

TEST(RecordedRules, HaveNotChanged) {
    // Any value of the variable starts recording, even 0.
    bool const isRecording = std::getenv("QUIVEL_RECORD");
    int count = 0;
    for (auto const& file : std::filesystem::directory_iterator(SOURCE_DIR "/tests/battle/recorded")) {
        auto const recording = Read(file.path());
        auto const turns = PlayAgain(recording);
        ++count;
        if (isRecording) {
            // Opening the file empties it, so Read must have finished before. To get new moves for
            // an old battle, delete everything from its first turn line on and record again.
            std::ofstream out(file.path());
            out << recording.head;
            for (auto const& turn : turns) out << turn;
            continue;
        }
        ASSERT_FALSE(recording.turns.empty()) << file.path() << " has no moves yet: QUIVEL_RECORD=1 makes them";
        // Only the first differing turn is reported, since later ones usually differ as a result.
        // The failure doesn't end the test, so the other files are still checked.
        for (std::size_t i = 0; i < std::min(turns.size(), recording.turns.size()); ++i)
            if (turns[i] != recording.turns[i]) {
                ADD_FAILURE() << file.path() << "\nwas\n" << recording.turns[i] << "is\n" << turns[i];
                break;
            }
        EXPECT_EQ(turns.size(), recording.turns.size()) << file.path();
    }
    // Without this, an empty folder would pass.
    EXPECT_GE(count, 10);
}
}  // namespace
}  // namespace battle
