// Tells AddressSanitizer which parts of an arena are in use. To it, an arena is one large block, so it would miss a
// pointer to a removed element or a freed buffer. In other builds these functions do nothing.
#pragma once
#include <cstddef>
#include <cstring>

#if defined(__SANITIZE_ADDRESS__)
#define BATTLE_ARENA_IS_WATCHED 1
#elif defined(__has_feature)
#if __has_feature(address_sanitizer)
#define BATTLE_ARENA_IS_WATCHED 1
#endif
#endif

#ifdef BATTLE_ARENA_IS_WATCHED
#include <sanitizer/asan_interface.h>
#include <sanitizer/common_interface_defs.h>
#define BATTLE_UNWATCHED __attribute__((no_sanitize("address")))
#else
#define BATTLE_UNWATCHED
#endif

namespace battle::sanitizer {
#ifdef BATTLE_ARENA_IS_WATCHED
inline void Forbid(const void* from, std::size_t bytes) { __asan_poison_memory_region(from, bytes); }
inline void Allow(const void* from, std::size_t bytes) { __asan_unpoison_memory_region(from, bytes); }
// The list in this buffer ended at `before`, and ends at `now` from now on. Both ends of the buffer are multiples of 8.
inline void MoveEnd(const void* buffer, const void* bufferEnd, const void* before, const void* now) {
    __sanitizer_annotate_contiguous_container(buffer, bufferEnd, before, now);
}
// Copies the start of an arena, and what is forbidden there.
void CopyArena(void* to, const void* from, std::size_t bytes);
#else
inline void Forbid(const void*, std::size_t) {}
inline void Allow(const void*, std::size_t) {}
inline void MoveEnd(const void*, const void*, const void*, const void*) {}
inline void CopyArena(void* to, const void* from, std::size_t bytes) { std::memcpy(to, from, bytes); }
#endif
}  // namespace battle::sanitizer
