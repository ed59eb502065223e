// The player opens a gathering: its rule, his decks for it, and the request. Then its screen opens.
#pragma once
namespace quivel {
void CreateGathering();
}
