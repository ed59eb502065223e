// Reads the cells of a row one by one. Throws FormatError if a cell is missing or isn't a number.
#pragma once
#include <string>
#include <string_view>

#include "framework/data/csv.h"
#include "framework/data/numbers.h"

namespace quivel {
// Walks through a row from left to right. Each read moves next_ on by one cell, so callers must
// read or skip the cells in the order of the table. Size and Cells cover the whole row, however
// much has been read. The file name is only a view, so its text must outlive this object.
class CsvColumns {
public:
    CsvColumns(CsvRow columns, std::string_view fileName) : columns_(columns), fileName_(fileName) {}

    std::string_view NextValue() {
        if (next_ < columns_.size()) return columns_[next_++];
        throw FormatError(std::string(fileName_) + ": a row ends after " + std::to_string(next_) + " cells");
    }
    int Int() { return ToNumber(NextValue()); }
    // An empty cell is still consumed, so the next read stays on its own column. A missing cell
    // throws here, too.
    int IntOr(int whenEmpty) {
        auto const cell = NextValue();
        return cell.empty() ? whenEmpty : ToNumber(cell);
    }
    std::int64_t Long() { return ToNumber<std::int64_t>(NextValue()); }
    float Float() { return ToFloat(NextValue()); }
    bool Flag() { return Int() != 0; }
    // Stricter than Flag: a 2 is true there, but false here.
    bool IsOne() { return Int() == 1; }
    std::string Text() { return std::string(NextValue()); }
    void Skip() { NextValue(); }
    CsvRow Cells() const { return columns_; }
    std::size_t Size() const { return columns_.size(); }
    bool AtEnd() const { return next_ >= columns_.size(); }

private:
    CsvRow columns_;
    std::string_view fileName_;
    std::size_t next_ = 0;
};
}  // namespace quivel
