// How each table of the start-up becomes a part of the master: one row for each.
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
        void (*read)(Master&, CsvColumns&);  // one line; what it throws for is skipped and logged
    };
    static std::span<const Row> All();  // in the order in which they are read
};
}  // namespace quivel
