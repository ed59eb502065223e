/*
 * Plays battles between two processes, several at a time. Given a program path, the process asks
 * the server for a battle, takes the first seat and writes the second as a JSON line to the other
 * process, whose standard input is a pipe. Without a path, it reads its seats from such lines.
 * Both use the same loop, which seats players while slots are free, moves one shared world on,
 * updates the players and counts their results.
 */
#include "battle/online/console/online_duel.h"

#include <netinet/in.h>
#include <sys/socket.h>
#include <unistd.h>

#include <chrono>
#include <cstdio>
#include <deque>
#include <functional>
#include <iostream>
#include <map>
#include <mutex>
#include <thread>

#include "battle/flow/agreement.h"
#include "battle/online/console/console_player.h"
#include "battle/rule_types.h"
#include "engine/core/world.h"
#include "engine/data/json.h"

namespace battle {
using engine::Json;
namespace {
// Sends a request that the sample server only answers on this machine.
Json AskServer(const std::string& address, const std::string& path, const Json& body) {
    sockaddr_in place{};
    place.sin_family = AF_INET;
    place.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    place.sin_port = htons(std::uint16_t(std::stoi(address.substr(address.find(':') + 1))));
    int const line = socket(AF_INET, SOCK_STREAM, 0);
    std::string const text = body.Dump(), request = "POST /" + path +
                                                    " HTTP/1.0\r\nContent-Length: " + std::to_string(text.size()) +
                                                    "\r\n\r\n" + text;
    std::string answer;
    bool const isSent = connect(line, reinterpret_cast<sockaddr*>(&place), sizeof place) == 0 &&
                        write(line, request.data(), request.size()) == ssize_t(request.size());
    char part[4096];
    // An HTTP/1.0 answer ends when the server closes the connection, so this reads until there is
    // nothing more.
    for (ssize_t size; isSent && (size = read(line, part, sizeof part)) > 0;) answer.append(part, std::size_t(size));
    close(line);
    auto const start = answer.find("\r\n\r\n");
    // A failed connection, an incomplete write and an answer without a blank line after its
    // headers all end here.
    if (start == answer.npos) throw std::runtime_error("no server answers at " + address);
    return Json::Parse(std::string_view(answer).substr(start + 4));
}

OnlineSeat ReadSeat(const Json& asked) {
    return {asked["battle_id"].ToText(), asked["udid"].ToText(), asked["session_id"].ToText(),
            asked["viewer_id"].ToInt()};
}

// Runs all battles of one program, several at a time.
class OnlineDuel {
public:
    OnlineDuel(const OnlineDuelOptions& options, const SampleCards& sample) : options_(options), sample_(sample) {}
    // `next` returns nothing while no battle is ready, and sets isLast after the final one.
    int Run(const std::function<std::optional<OnlineSeat>(bool& isLast)>& next) {
        auto before = std::chrono::steady_clock::now();
        // After the last seat was handed out, the loop goes on until the remaining players have
        // their results.
        for (bool isLast = false; !isLast || !players_.empty();) {
            while (!isLast && int(players_.size()) < options_.atOnce) {
                auto const seat = next(isLast);
                // No seat may just mean that none has arrived yet. Leaving the inner loop keeps
                // the seated players moving, and the next pass asks again.
                if (!seat) break;
                Sit(*seat);
            }
            std::this_thread::sleep_for(std::chrono::microseconds(500));
            auto const now = std::chrono::steady_clock::now();
            // The world moves by the real time since the previous pass, times the speed: 2 ms at
            // speed 10 become 0.02 seconds.
            world_.Step(
                float(std::chrono::duration<double>(now - std::exchange(before, now)).count() * options_.speed));
            for (auto& player : players_) player->Update();
            // A player leaves in the pass in which its result is counted, so no battle counts
            // twice and its slot is free in the next pass.
            std::erase_if(players_, [this](auto& player) {
                if (player->Result) ++results_[*player->Result];
                return player->Result.has_value();
            });
        }
        int undecided = 0;
        for (auto const& [result, count] : results_) {
            std::printf("%s: result %d in %d battles\n", Who(), int(result), count);
            if (int(result) < int(RESULT_CODE::LifeWin)) undecided += count;
        }
        return undecided ? 1 : 0;
    }

private:
    const char* Who() const { return options_.program.empty() ? "two" : "one"; }
    void Sit(const OnlineSeat& seat) {
        // Adding to the end of a deque leaves references to its older elements valid, which a
        // vector wouldn't guarantee.
        auto& host = hosts_.emplace_back();
        host.address = options_.address;
        host.seat = seat;
        host.speed = options_.speed;
        auto& player = players_.emplace_back(std::make_unique<ConsolePlayer>(host, sample_.Cards, options_.seed++));
        if (options_.isQuiet) return;
        // The id is copied because the seat belongs to one pass of the loop in Run, while this
        // callback lives longer.
        player->OnTurnEnd = [this, id = seat.battleId](const Battle& battle) {
            std::printf("%s, battle %s: %d draws, %s\n", Who(), id.c_str(), battle.stableRandomCount,
                        GetConsistency(battle).Dump().c_str());
        };
    }
    OnlineDuelOptions options_;
    // Not a copy, so the caller must keep the cards alive as long as the duel.
    const SampleCards& sample_;
    std::deque<ConsolePlayer::Host> hosts_;
    engine::World world_;
    // Declared after the hosts and the world, so the players are destroyed before them.
    std::vector<std::unique_ptr<ConsolePlayer>> players_;
    std::map<RESULT_CODE, int> results_;
};

// Reads the battles from the first program in a thread of its own, so that running battles don't have to wait.
class ReceivedSeats {
public:
    ReceivedSeats() : reader_([this] { Read(); }) {}
    std::optional<OnlineSeat> Next(bool& isLast) {
        std::lock_guard const hold(lock_);
        // The end is reported once the input is over and the queue is empty, so seats that are
        // still queued aren't lost.
        isLast = isEnd_ && seats_.empty();
        if (seats_.empty()) return {};
        auto seat = std::move(seats_.front());
        seats_.pop_front();
        return seat;
    }

private:
    void Read() {
        for (std::string line; std::getline(std::cin, line);) {
            auto seat = ReadSeat(Json::Parse(line));
            std::lock_guard const hold(lock_);
            seats_.push_back(std::move(seat));
        }
        std::lock_guard const hold(lock_);
        isEnd_ = true;
    }
    std::mutex lock_;
    std::deque<OnlineSeat> seats_;
    bool isEnd_ = false;
    // Must stay the last member: the thread uses the others as soon as it starts, and its
    // destructor joins it before they are destroyed.
    std::jthread reader_;
};
}  // namespace

int PlayOnline(const OnlineDuelOptions& options, const SampleCards& sample) {
    OnlineDuel duel(options, sample);
    if (options.program.empty()) {
        ReceivedSeats seats;
        return duel.Run([&](bool& isLast) { return seats.Next(isLast); });
    }
    auto* const other = popen(options.program.c_str(), "w");
    if (!other) throw std::runtime_error("the second player can't be started");
    int const decks = int(sample.Decks.size() + sample.MoreDecks.size());
    int const own = duel.Run([&, game = 0](bool& isLast) mutable -> std::optional<OnlineSeat> {
        // The end comes one call after the last battle: with 2 games, the third call sets isLast.
        if ((isLast = game == options.games)) return {};
        auto const deckOf = [&](int which) { return Member("deck", which % decks); };
        // Goes through the pairs of decks. With 3 decks, games 0 to 2 pair decks 0 to 2 with deck
        // 0, game 3 pairs deck 0 with deck 1, and game 9 starts over.
        auto const battle = AskServer(options.address, "admin/battle",
                                      Member("players", Json::Array{deckOf(game), deckOf(game / decks)}));
        ++game;
        auto seats = battle["players"];
        OnlineSeat seat;
        for (int i : {0, 1}) {
            auto one = seats[i];
            one.Set("battle_id", battle["battle_id"]);
            if (i == 0)
                seat = ReadSeat(one);
            else
                std::fprintf(other, "%s\n", one.Dump().c_str());
        }
        // Without this, the line could stay in the buffer while the first player already waits for
        // its opponent.
        std::fflush(other);
        return seat;
    });
    // Closing the pipe is what tells the other program that no more seats follow. It then finishes
    // its battles, and pclose waits for its exit status.
    return pclose(other) ? 1 : own;
}
}  // namespace battle
