// Two programs play each other over the sample server. Each only knows what its own client may know. The first program
// asks the server for battles and starts the second one.
#pragma once
#include <string>

#include "battle/duel/sample_cards.h"

namespace battle {
struct OnlineDuelOptions {
    std::string address;  // of the server, for example "127.0.0.1:4000"
    std::string program;  // this program's path, to start the second player; empty: this is the second player
    int games = 1, atOnce = 8, seed = 1;
    double speed = 1;  // the same as the server's
    bool isQuiet = false;
};
int PlayOnline(const OnlineDuelOptions&, const SampleCards&);  // 0: every battle had a winner
}  // namespace battle
