// The tables that are read at start, and how each becomes part of the master. Each table is one row.
#pragma once
#include <span>
#include <string_view>

#include "masterdata/cards/csv_columns.h"
#include "masterdata/master.h"

namespace quivel {
struct MasterTables {
    struct Row {
        std::string_view path;
        bool isRequired;
        void (*read)(Master&, CsvColumns&);  // reads one line; if it throws, the line is skipped and logged
    };
    static std::span<const Row> All();  // in the order in which they are read
};
}  // namespace quivel
