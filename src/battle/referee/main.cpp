// Referees for all battles of the sample server. Reads one line of JSON per request and answers with one line:
//     {"battle": "7", "start": {…}}                 {}
//     {"battle": "7", "by": 0, "message": {…}}      {"tell": {…}, "next": 1, "results": [0, 0], …} or
//                                                   {"refused": "why"}; seconds: the time limit of a new turn
//     {"battle": "7", "by": 1, "heard": […]}        {"battleCode": {…}}: the checksums that this client should have,
//                                                   see online/console/witness.h
//     {"battle": "7", "end": true}                  {}
#include <iostream>
#include <memory>
#include <unordered_map>

#include "battle/duel/sample_cards.h"
#include "battle/flow/agreement.h"
#include "battle/online/console/witness.h"
#include "battle/referee/battle_messages.h"
#include "battle/time_limits.h"
#include "engine/data/json.h"

using namespace battle;
using engine::Json;

namespace {
// Each battle needs part of the memory range that is reserved for battles.
constexpr std::size_t MostBattles = 1000;

class Referees {
public:
    explicit Referees(const char* content) : cards_(content) {}
    Json Answer(const Json& asked) {
        auto const id = asked["battle"].ToText();
        if (asked.Has("end")) return battles_.erase(id), Json::EmptyObject();
        if (auto const* start = asked.Find("start")) {
            battles_.erase(id);
            if (battles_.size() >= MostBattles) throw std::runtime_error("no room for another battle");
            battles_.emplace(id, std::make_unique<Judged>(cards_.Cards, ReadStart(*start)));
            return Json::EmptyObject();
        }
        auto const found = battles_.find(id);
        if (found == battles_.end()) throw std::runtime_error("no such battle");
        auto& battle = *found->second;
        bool const isOne = asked["by"].ToInt() == 0;
        if (auto const* heard = asked.Find("heard")) return AskWitness(cards_.Cards, battle.start, isOne, *heard);
        return Judge(battle.referee, asked["message"], isOne);
    }

private:
    struct Judged {
        Judged(const ICardSource& cards, RefereeStart begun) : start(std::move(begun)), referee(cards, start) {}
        RefereeStart start;
        Referee referee;
    };
    static Json Judge(Referee& referee, const Json& message, bool isOne) {
        auto const uri = message["uri"].ToText();
        bool const isEnd = uri == "TurnEnd" || uri == "TurnEndFinal";
        Json answer, tell = Json::EmptyObject();
        if (!isEnd || (uri == "TurnEnd" && !referee.HasEnded(isOne))) {
            auto const action = ReadAction(message, isOne);
            if (!referee.IsLegal(action.Done)) throw std::runtime_error("not allowed: " + Name(action.Done));
            if (action.Done.Type == OperationType::TURNSTART) answer.Set("seconds", TURN_TIME_LIMIT);
            tell = WriteTold(message, referee.Judge(action.Done, action.FromDeck), referee, isOne);
        }
        if (isEnd) {
            if (uri == "TurnEndFinal" && !referee.Result(true)) throw std::runtime_error("the battle goes on");
            tell.Set("type", message.Get("type", 0));
            if (int const owed = referee.TakeOwed()) tell.Set("spin", tell.Get("spin", 0) + owed);
            answer.Set("battleCode", GetConsistency(*referee));
            answer.Set("draws", referee->stableRandomCount);
        }
        answer.Set("tell", std::move(tell));
        answer.Set("next", referee.IsOnesTurn() ? 0 : 1);
        answer.Set("results", Json::Array{referee.Result(true), referee.Result(false)});
        return answer;
    }
    static std::string Name(const Operation& done) {
        return done.Type == OperationType::TURNSTART ? "start" : done.ToString();
    }
    SampleCards cards_;
    std::unordered_map<std::string, std::unique_ptr<Judged>> battles_;
};
}  // namespace

int main(int argc, char** argv) {
    if (argc != 2) return std::cerr << "referee CONTENT: the packed content\n", 2;
    std::ios::sync_with_stdio(false);
    Referees referees(argv[1]);
    for (std::string line; std::getline(std::cin, line);) {
        Json answer;
        try {
            answer = referees.Answer(Json::Parse(line));
        } catch (const std::exception& fault) {
            answer = {};
            answer.Set("refused", fault.what());
        }
        std::cout << answer.Dump() << '\n' << std::flush;
    }
}
