// Creates a gathering: the player sets the rules and chooses decks. After the request, the gathering's screen opens.
#pragma once
namespace quivel {
void CreateGathering();
}
