/*
 * Feeds small CSV texts to the reader in three ways and compares the rows that come out.
 * ConvertCSV keeps rows of different widths and throws on bad quoting, ConvertCSV_Array also
 * throws when a row is wider than the first, and CsvTable::Tolerant drops bad rows and logs them.
 * Show flattens a table into one string, so that a whole result fits into one comparison.
 */
#include <gtest/gtest.h>

#include "engine/core/log.h"
#include "framework/util/utility.h"

using namespace quivel;

namespace {
// Returns the cells separated by "|" and the rows ended by ";".
std::string Show(const CsvTable& table) {
    std::string text;
    for (CsvRow row : table) {
        // The separator goes in front of a cell, so an empty last cell still shows: "a," becomes
        // "a|;". A table without rows gives "".
        for (std::size_t i = 0; i < row.size(); ++i) text.append(i ? "|" : "").append(row[i]);
        text += ";";
    }
    return text;
}
}  // namespace

// A line end at the end of the text adds no row, and blank lines are skipped. Unquoted cells lose
// the blanks around them, quoted cells keep those inside the quotes. Byte order marks are dropped
// at the very start, but one that follows a blank line is content.
TEST(Csv, Reads) {
    struct {
        std::string_view csv, rows;
        bool removeTitle = false;
    } const cases[] = {
        {"a,b\r\nc,d", "a|b;c|d;"},
        {"a,b\nc,d\n", "a|b;c|d;"},
        {"a,b\rc,d\r", "a|b;c|d;"},
        {" a b ,\t\"x y \" , c", "a b|x y |c;"},
        {R"("a,b","line)"
         "\r\n"
         R"(two","say ""hi""")",
         "a,b|line\r\ntwo|say \"hi\";"},
        {R"("","""")", "|\";"},
        {"a,\n,b\nc,,d,", "a|;|b;c||d|;"},
        {"\n  \n\xEF\xBB\xBFnot a mark", "\xEF\xBB\xBFnot a mark;"},
        {"\xEF\xBB\xBF\xEF\xBB\xBF\n \t\nid,name\n\n1,x\n", "1|x;", true},
        {"id,name", "", true},
        {"", ""},
        {"\xEF\xBB\xBF", ""},
    };
    for (auto& c : cases) EXPECT_EQ(Show(Utility::ConvertCSV(std::string(c.csv), c.removeTitle)), c.rows) << c.csv;
}

TEST(Csv, RefusesWhatIsNoTable) {
    struct {
        // A string_view makes the comparison with what() go by characters; two char pointers would
        // be compared as addresses.
        std::string_view csv, message;
    } const cases[] = {
        {"a\"b", "不正なCSV"},
        {"\"a\" \"b\"", "不正なCSV"},
        {"a\n\"b", "不正なCSV"},
        {"\"a\"b", "Could not parse CSV: extra character found outside quotation."},
    };
    for (auto& c : cases) {
        try {
            Utility::ConvertCSV(std::string(c.csv), false);
            // Reached when nothing was thrown. It records the failure and lets the loop go on to
            // the next case.
            ADD_FAILURE() << c.csv;
        } catch (const CsvError& error) { EXPECT_EQ(error.what(), c.message) << c.csv; }
    }
}

TEST(Csv, RowsOfOneWidth) {
    // The two leading line ends are blank rows and don't count, so "a,b,c" is the first row and
    // sets the width to three.
    auto const table = Utility::ConvertCSV_Array("\r\r a,b,c\rd,\"\"\r", false);
    ASSERT_EQ(table.size(), 2u);
    EXPECT_EQ(table[1].size(), 2u);  // the third cell is missing, the second one is empty
    EXPECT_THROW(Utility::ConvertCSV_Array("a,b\nc,d,e\n", false), CsvError);
}

TEST(Csv, OneBadRowCostsOnlyItself) {
    std::vector<std::string> log;
    auto const former = engine::SetLogSink([&](engine::LogLevel, std::string_view line) { log.emplace_back(line); });
    // Three rows are bad: 2 has text after its closing quote, 3 has three cells under a title of
    // two, and 5 never closes its quote. Row 6 survives, so an open quote ends with its line here.
    auto const table = CsvTable::Tolerant(
        "id,name\n1,\"say \"\"a\"\"\"\n2,\"x\"\"y\" z\n\n3,c,more\n4,d\n5,\"open\n6,f\n", true, "table");
    // The sink writes to the local log, so it has to be replaced before that vector is destroyed.
    engine::SetLogSink(former);
    EXPECT_EQ(Show(table), "1|say \"a\";4|d;6|f;");
    EXPECT_EQ(log.size(), 3u);
}
