// What layout files may name of the game's common parts, and which component each of their templates begins with.
#pragma once

namespace quivel {
void AddGameComponents();
}
