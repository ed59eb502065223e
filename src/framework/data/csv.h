// Tables as text. Commas separate cells, line ends separate rows, and cells that contain either are in quotes.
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

// Rows can have different lengths. Missing cells don't exist, they aren't empty.
using CsvRow = std::span<const std::string_view>;

// Reads row by row without copying. Cells point into the text, which is changed: doubled quotes become single ones.
class CsvReader {
public:
    explicit CsvReader(std::string& text, bool removeTitle = false);
    // Returns false at the end. Throws CsvError for a bad row; the next call continues after its line.
    bool Next();
    CsvRow Row() const { return row_; }

private:
    bool ReadRow();
    void ReadQuoted();
    char *at_, *end_, *line_ = nullptr;
    bool removeTitle_;
    std::vector<std::string_view> row_;
    std::vector<std::size_t> doubled_;  // cells of this row with doubled quotes
};

// All rows of a text. It owns the text.
class CsvTable {
public:
    CsvTable() = default;
    // Throws CsvError at the first bad row.
    CsvTable(std::string text, bool removeTitle);
    // Leaves out bad rows and rows wider than the first line. They are logged with the table's name.
    static CsvTable Tolerant(std::string text, bool removeTitle, std::string_view name);

    std::size_t size() const { return ends_.size(); }
    bool empty() const { return ends_.empty(); }
    std::size_t Width() const { return width_; }  // width of the first line, the title; only set for tolerant tables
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
