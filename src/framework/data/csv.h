// Tables as text: cells between commas, rows between line ends, quotes around what holds either.
#pragma once
#include <memory>
#include <span>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

namespace quivel {
struct CsvError : std::runtime_error {
    using std::runtime_error::runtime_error;
};

// A row may be shorter than others: the missing cells are absent, not empty.
using CsvRow = std::span<const std::string_view>;

// Reads row by row without copying: the cells point into the text, in which doubled quotes become one.
class CsvReader {
public:
    explicit CsvReader(std::string& text, bool removeTitle = false);
    // False at the end. Throws CsvError for a row that can't be read; the next call goes on with the line after it.
    bool Next();
    CsvRow Row() const { return row_; }

private:
    bool ReadRow();
    void ReadQuoted();
    char *at_, *end_, *line_ = nullptr;
    bool removeTitle_;
    std::vector<std::string_view> row_;
    std::vector<std::size_t> doubled_;  // cells of this row that hold doubled quotes
};

// All rows of a text, which it keeps.
class CsvTable {
public:
    CsvTable() = default;
    // Throws CsvError at the first row that can't be read.
    CsvTable(std::string text, bool removeTitle);
    // The rows that can be read and are no wider than the first line; the others are logged under the table's name.
    static CsvTable Tolerant(std::string text, bool removeTitle, std::string_view name);

    std::size_t size() const { return ends_.size(); }
    bool empty() const { return ends_.empty(); }
    std::size_t Width() const { return width_; }  // of the first line, the title; known for tolerant tables
    CsvRow operator[](std::size_t i) const {
        auto const from = i ? ends_[i - 1] : 0;
        return {cells_.data() + from, ends_[i] - from};
    }
    struct Iterator {
        const CsvTable* table;
        std::size_t i;
        CsvRow operator*() const { return (*table)[i]; }
        Iterator& operator++() { return ++i, *this; }
        bool operator==(const Iterator&) const = default;
    };
    Iterator begin() const { return {this, 0}; }
    Iterator end() const { return {this, size()}; }

private:
    void Add(CsvRow);
    std::unique_ptr<std::string> text_;
    std::vector<std::string_view> cells_;
    std::vector<std::size_t> ends_;
    std::size_t width_ = 0;
};
}  // namespace quivel
