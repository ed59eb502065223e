/*
 * Holds the one shared PlayerRecords, created at the first call.
 */
#include "masterdata/player_records.h"

namespace quivel {
PlayerRecords& PlayerRecords::Current() {
    static PlayerRecords records;
    return records;
}
}  // namespace quivel
