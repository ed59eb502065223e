// Two programs play each other over the sample server, each with what its own device knows. The first one asks the
// server for battles and starts the second.
#pragma once
#include <string>

#include "battle/duel/sample_cards.h"

namespace battle {
struct OnlineDuelOptions {
    std::string address;  // of the server, "127.0.0.1:4000"
    std::string program;  // this one, for the second player; "": this is him
    int games = 1, atOnce = 8, seed = 1;
    double speed = 1;  // as the server's
    bool isQuiet = false;
};
int PlayOnline(const OnlineDuelOptions&, const SampleCards&);  // 0: every battle had one winner
}  // namespace battle
