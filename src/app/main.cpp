#include <cstdio>

#include "app/program.h"

int main(int count, char** values) {
    std::string problem;
    auto const options = quivel::Options::Read({values + 1, values + count}, problem);
    if (!options) return std::fprintf(stderr, "%s\n%s", problem.c_str(), quivel::Options::Help()), 2;
    if (options->isHelp) return std::printf("%s", quivel::Options::Help()), 0;
    return quivel::RunProgram(*options);
}
