// The sample's cards say nothing that the skill language does not know.
#include <gtest/gtest.h>

#include <fstream>
#include <sstream>

#include "battle/skill/text/skill_build_info.h"

namespace battle {
namespace {
std::vector<std::string> Split(std::string_view text, std::string_view at) {
    std::vector<std::string> parts;
    for (size_t end; (end = text.find(at)) != text.npos; text.remove_prefix(end + at.size()))
        parts.emplace_back(text.substr(0, end));
    parts.emplace_back(text);
    return parts;
}

// The cells of a line; a quoted one may hold commas.
std::vector<std::string> Cells(std::string const& line) {
    std::vector<std::string> cells(1);
    bool quoted = false;
    for (char const c : line) {
        if (c == '"')
            quoted = !quoted;
        else if (c == ',' && !quoted)
            cells.emplace_back();
        else
            cells.back() += c;
    }
    return cells;
}
}  // namespace

TEST(SampleCards, EverySkillIsUnderstood) {
    std::ifstream file(SOURCE_DIR "/build/content/api/card_master.csv");
    int skills = 0;
    for (std::string line; std::getline(file, line);) {
        auto const cells = Cells(line);
        ASSERT_EQ(cells.size(), 77u) << line;
        if (cells[17].empty()) continue;
        for (size_t half = 0; half < Split(cells[17], "//").size(); ++half) {
            auto const part = [&](int column, size_t i) { return Split(Split(cells[column], "//")[half], ",")[i]; };
            for (size_t i = 0; i < Split(Split(cells[17], "//")[half], ",").size(); ++i, ++skills) {
                auto const& skill =
                    SkillDeclaration::Of(part(17, i), part(18, i), part(19, i), part(20, i), part(21, i), part(22, i));
                std::ostringstream problems;
                for (auto const& problem : skill.Problems) problems << problem.column << " " << problem.text << "; ";
                EXPECT_TRUE(skill.Problems.empty()) << cells[0] << " " << skill.type << ": " << problems.str();
                EXPECT_EQ(skill.Keyword == SkillKeyword::none, part(17, i) == "none") << cells[0] << " " << skill.type;
                for (int column = 19; column < 23; ++column)  // whoever counts its Spellboosts also shows them
                    EXPECT_TRUE(skill.HasSpellCharge || part(column, i).find("charge_count") == std::string::npos)
                        << cells[0] << " " << skill.type;
                EXPECT_EQ(skill.Timings == TimingMask{}, part(18, i) == "none") << cells[0] << " " << skill.timing;
            }
        }
    }
    EXPECT_GT(skills, 60);
}
}  // namespace battle
