/*
 * Splits a text into rows of cells that point into the text itself. CsvReader::Next lets ReadRow
 * and ReadQuoted find the cells, and then shortens doubled quotes inside the buffer. CsvTable
 * copies these views, not the characters, into one list, either strictly or leaving out bad rows.
 * The views are only valid while the buffer stays in place.
 */
#include "framework/data/csv.h"

#include <array>
#include <cstring>
#include <utility>

#include "engine/core/log.h"

namespace quivel {
namespace {
// Characters that end the scan of an unquoted cell. The index must be an unsigned char, because
// bytes of Japanese text can be negative as char.
constexpr auto stopsPlain = [] {
    std::array<bool, 256> stops{};
    for (unsigned char c : {',', '\n', '\r', '"'}) stops[c] = true;
    return stops;
}();
bool IsBlank(char c) { return c == ' ' || c == '\t'; }
bool IsLineEnd(char c) { return c == '\n' || c == '\r'; }
}  // namespace

// Skips byte order marks, even repeated ones, which would otherwise become part of the first cell.
CsvReader::CsvReader(std::string& text, bool removeTitle)
    : at_(text.data()), end_(at_ + text.size()), removeTitle_(removeTitle) {
    while (end_ - at_ >= 3 && !std::memcmp(at_, "\xEF\xBB\xBF", 3)) at_ += 3;
}

bool CsvReader::Next() {
    while (at_ < end_ && IsLineEnd(*at_)) ++at_;
    line_ = at_;
    try {
        if (!ReadRow()) return false;
        // The flag is cleared before the call, so this recurses only once.
        if (std::exchange(removeTitle_, false)) return Next();
    } catch (const CsvError&) {
        // Goes back to the start of the row, because at_ may be null or many lines further on
        // after an unclosed quote. So such a quote costs one line and not the rest of the text.
        for (at_ = line_; at_ < end_ && !IsLineEnd(*at_);) ++at_;
        // A bad title still counts as the title.
        removeTitle_ = false;
        throw;
    }
    // Change the text only now, so that a bad row stays as it was.
    for (std::size_t i : doubled_) {
        char* const cell = const_cast<char*>(row_[i].data());
        std::size_t length = 0;
        // Copies one quote of each pair and jumps over the other: the four characters a""b become
        // a"b with length 3.
        for (std::size_t k = 0; k < row_[i].size(); ++k) {
            cell[length++] = cell[k];
            if (cell[k] == '"') ++k;
        }
        row_[i] = {cell, length};
    }
    return true;
}

bool CsvReader::ReadRow() {
    row_.clear();
    doubled_.clear();
    for (;;) {
        while (at_ < end_ && IsBlank(*at_)) ++at_;
        if (at_ == end_ || IsLineEnd(*at_)) {
            if (!row_.empty()) {
                // "a," has two cells, the second one empty.
                row_.emplace_back("", 0);  // the line ends with a comma
                return true;
            }
            if (at_ == end_) return false;
            // Moves line_ along, so that recovery starts at the row's own line.
            line_ = ++at_;  // skip an empty line
            continue;
        }
        if (*at_ == '"') {
            ReadQuoted();
        } else {
            char* const start = at_;
            while (at_ < end_ && !stopsPlain[static_cast<unsigned char>(*at_)]) ++at_;
            if (at_ < end_ && *at_ == '"') throw CsvError("不正なCSV");
            char* last = at_;
            while (last > start && IsBlank(last[-1])) --last;
            row_.emplace_back(start, last - start);
        }
        if (at_ == end_ || IsLineEnd(*at_)) return true;
        ++at_;  // skip the comma
    }
}

// Looks only for quotes, so commas and line ends between them belong to the cell.
void CsvReader::ReadQuoted() {
    char* const start = ++at_;
    for (bool doubled = false;; ++at_) {
        at_ = static_cast<char*>(std::memchr(at_, '"', end_ - at_));
        if (!at_) throw CsvError("不正なCSV");
        if (at_ + 1 < end_ && at_[1] == '"') {
            doubled = true;
            ++at_;
            continue;
        }
        // Must come before the cell is added, while the size is still the new cell's index.
        if (doubled) doubled_.push_back(row_.size());
        row_.emplace_back(start, at_ - start);
        break;
    }
    do ++at_;
    while (at_ < end_ && IsBlank(*at_));
    if (at_ == end_ || *at_ == ',' || IsLineEnd(*at_)) return;
    throw CsvError(*at_ == '"' ? "不正なCSV" : "Could not parse CSV: extra character found outside quotation.");
}

void CsvTable::Add(CsvRow row) {
    // All rows share one list, and ends_ marks where each stops: rows of 3 and 2 cells give 3 and
    // 5.
    cells_.insert(cells_.end(), row.begin(), row.end());
    ends_.push_back(cells_.size());
}

// The string lives behind a pointer because a short string keeps its characters inside the object,
// and moving the table would leave the cells pointing to the old place.
CsvTable::CsvTable(std::string text, bool removeTitle) : text_(std::make_unique<std::string>(std::move(text))) {
    for (CsvReader reader(*text_, removeTitle); reader.Next();) Add(reader.Row());
}

CsvTable CsvTable::Tolerant(std::string text, bool removeTitle, std::string_view name) {
    CsvTable table;
    table.text_ = std::make_unique<std::string>(std::move(text));
    // The reader isn't told about the title, because its width is needed below.
    CsvReader reader(*table.text_);
    auto& width = table.width_;
    // Counts rows, not lines: empty lines have no number.
    for (int number = 1;; ++number) {
        bool const isTitle = std::exchange(removeTitle, false);
        try {
            if (!reader.Next()) return table;
            // Taken from the first readable row. A row has at least one cell, so 0 means not set
            // yet.
            if (!width) width = reader.Row().size();
            if (isTitle) continue;
            if (reader.Row().size() > width) throw CsvError("more cells than the first line");
            table.Add(reader.Row());
        } catch (const CsvError& error) {
            engine::LogWarning(std::string(name) + ": row " + std::to_string(number) + " skipped: " + error.what());
        }
    }
}
}  // namespace quivel
