#include "ref.h"

#include <cstdlib>
#include <new>

namespace engine {
namespace {
std::uint32_t noLives[1] = {0};
std::uint32_t used = 1, room = 1;  // numbers of slots
std::uint32_t* freeSlots = nullptr;
std::uint32_t freeCount = 0;
}  // namespace

constinit std::uint32_t* Referable::lives_ = noLives;

void ThrowNone() { throw NoneError("a reference to nothing was used"); }

Referable::Referable() {
    std::uint32_t slot;
    if (freeCount) {
        slot = freeSlots[--freeCount];
    } else {
        if (used == room) {
            std::uint32_t const more = room < 1024 ? 1024 : room * 2;
            auto* lives = static_cast<std::uint32_t*>(std::realloc(lives_ == noLives ? nullptr : lives_, more * 4));
            auto* slots = static_cast<std::uint32_t*>(std::realloc(freeSlots, more * 4));
            if (!lives || !slots) throw std::bad_alloc();
            lives[0] = 0;
            lives_ = lives;
            freeSlots = slots;
            room = more;
        }
        slot = used++;
        lives_[slot] = 1;
    }
    handle_ = {slot, lives_[slot]};
}

void Referable::Retire() {
    if (!handle_.slot) return;
    ++lives_[handle_.slot];
    freeSlots[freeCount++] = handle_.slot;
    handle_ = {};
}

Referable::~Referable() { Retire(); }
}  // namespace engine
