// The options from the command line.
#pragma once
#include <optional>
#include <string>
#include <vector>

namespace quivel {
struct Options {
    bool headless = false, isHelp = false, printStandIns = false, areSoundsLogged = false;
    bool hasPrologue = false;  // new players begin with the prologue instead of at home; always so in a window
    int frames = -1;           // ends after this many frames; -1: no limit
    std::string until;         // ends when this screen is open
    std::string capture;       // file for a screenshot at the end
    int width = 1280, height = 720;
    bool isSizeGiven = false;
    std::string data;  // folder for everything that the program stores
    // shares the server's clock, at most this many times as fast as real time; 0: runs alone, as fast as it can
    int speed = 0;
    int seed = -1;         // -1: random
    std::string language;  // "": the stored one
    std::string input;     // file with a script
    std::string content;   // folder with packed content; "": the sample
    std::string server;    // its address; "": starts the sample server, and ends it with the program

    // If an option is wrong, returns none and describes it in `problem`.
    static std::optional<Options> Read(const std::vector<std::string>& arguments, std::string& problem);
    static const char* Help();
};
}  // namespace quivel
