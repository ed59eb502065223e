#include <cstdio>
#include <exception>

#include "app/program.h"

int main(int count, char** values) try {
    quivel::GiveBackMemory();
    std::string problem;
    auto const options = quivel::Options::Read({values + 1, values + count}, problem);
    if (!options) return std::fprintf(stderr, "%s\n%s", problem.c_str(), quivel::Options::Help()), 2;
    if (options->isHelp) return std::printf("%s", quivel::Options::Help()), 0;
    return quivel::RunProgram(*options);
} catch (const std::exception& e) { return std::fprintf(stderr, "the program cannot go on: %s\n", e.what()), 1; }
