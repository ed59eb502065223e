#include "battle/memory/arena.h"

#include <sys/mman.h>

#include <atomic>
#include <iterator>
#include <mutex>
#include <stdexcept>
#include <vector>

namespace battle {
void ThrowNone() { throw std::logic_error("there is no such object"); }
void ThrowForeign() { throw std::logic_error("a link may not leave its battle"); }
void ThrowOutside() {
    throw std::logic_error("Vec, Cards and Text live in battle objects only: elsewhere use CardList");
}
void ThrowGone() { throw std::logic_error("the battle of this object is over"); }
void ThrowRange() { throw std::out_of_range("no such position"); }
void ThrowFull() { throw std::length_error("the battle has outgrown its memory"); }

namespace {
// Keeps unused blocks for the next copy, because mapping new memory is slower than copying into it.
struct Blocks {
    std::mutex lock;
    std::vector<Arena::Head*> idle;
    std::uintptr_t next;
    std::atomic<std::uint32_t> lives{0};

    Blocks() {
        void* raw = mmap(nullptr, Arena::RangeBytes + Arena::Span, PROT_NONE,
                         MAP_PRIVATE | MAP_ANONYMOUS | MAP_NORESERVE, -1, 0);
        if (raw == MAP_FAILED) throw std::bad_alloc();
        next = Arena::base = (reinterpret_cast<std::uintptr_t>(raw) + Arena::Span - 1) & ~(Arena::Span - 1);
    }
    Arena::Head* Take() {
        std::lock_guard guard(lock);
        if (!idle.empty()) {
            auto* block = idle.back();
            idle.pop_back();
            return block;
        }
        auto* block = reinterpret_cast<Arena::Head*>(next);
        if (next - Arena::base >= Arena::RangeBytes || mprotect(block, Arena::Span, PROT_READ | PROT_WRITE))
            throw std::bad_alloc();
        next += Arena::Span;
        return block;
    }
    void Give(Arena::Head* block) {
        block->life = 0;
        std::lock_guard guard(lock);
        idle.push_back(block);
    }
    std::uint32_t NewLife() { return lives.fetch_add(1, std::memory_order_relaxed) + 1; }
};
Blocks& Pool() {
    static Blocks& pool = *new Blocks;
    return pool;
}
}  // namespace

std::uintptr_t Arena::base = 0;

Arena::Arena() : head_(Pool().Take()) {
    *head_ = Head{};
    head_->used = FirstOffset;
    head_->life = Pool().NewLife();
}
Arena::Arena(const Arena& other) : head_(Pool().Take()) { *this = other; }
Arena& Arena::operator=(const Arena& other) {
    std::memcpy(static_cast<void*>(head_), other.head_, other.head_->used);
    head_->life = Pool().NewLife();
    return *this;
}
Arena::~Arena() {
    if (head_) Pool().Give(head_);
}

void* Arena::TakeBuffer(Head& head, unsigned size) {
    if (size >= std::size(head.spare)) ThrowFull();
    if (std::uint32_t const at = head.spare[size]) {
        void* buffer = reinterpret_cast<std::byte*>(&head) + at;
        std::memcpy(&head.spare[size], buffer, sizeof(std::uint32_t));
        return buffer;
    }
    return Take(head, std::size_t{32} << size);
}
void Arena::ReturnBuffer(Head& head, void* buffer, unsigned size) {
    std::memcpy(buffer, &head.spare[size], sizeof(std::uint32_t));
    head.spare[size] = Offset(buffer);
}

bool Arena::HoldsPlainPointer() const {
    // Only checks the part of the range that is in use. Two neighbouring numbers may look like an address in the rest.
    auto const taken = Pool().next - base;
    auto const* word = reinterpret_cast<const std::uintptr_t*>(head_);
    for (auto const* end = word + head_->used / sizeof *word; word != end; ++word)
        if (*word - base < taken) return true;
    return false;
}
}  // namespace battle
