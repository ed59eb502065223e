// Requests and shows a table of all colosseum rounds: dates, number of battles, and what it takes to advance.
#pragma once

namespace quivel {
void OpenColosseumDetail();
}  // namespace quivel
