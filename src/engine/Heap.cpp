#include "engine/Heap.h"

#include <malloc.h>
#include <sys/mman.h>
#include <unistd.h>

#include <cstdint>
#include <cstdlib>

namespace {
constexpr int roomSize = 160 << 20;  // of addresses
constexpr uintptr_t hugePage = 2 << 20;
constexpr int largePiece = 512 << 10, mostThreshold = 32 << 20;
}  // namespace

Heap::Heap(bool hasWindow) {
    mallopt(M_ARENA_MAX, 2);  // each thread that helps for a moment would keep a heap of its own
    mallopt(M_MMAP_THRESHOLD, largePiece);
    if (hasWindow) MakeRoom();
}

void Heap::MakeRoom() {
    if (end) return;
    mallopt(M_MMAP_THRESHOLD, mostThreshold);
    mallopt(M_TRIM_THRESHOLD, 2 * roomSize);
    mallopt(M_TOP_PAD, roomSize);
    const uintptr_t before = reinterpret_cast<uintptr_t>(::sbrk(0));
    // Larger than any gap. Volatile, or the compiler leaves both calls out.
    void* volatile first = std::malloc(mostThreshold - largePiece);
    std::free(first);
    mallopt(M_TOP_PAD, largePiece);
    room = reinterpret_cast<char*>((before + hugePage - 1) & ~(hugePage - 1));
    end = static_cast<char*>(::sbrk(0));
    if (end > room) ::madvise(room, size_t(end - room), MADV_HUGEPAGE);
}

void Heap::Tidy() {
    mallopt(M_MMAP_THRESHOLD, largePiece);
    mallopt(M_TRIM_THRESHOLD, largePiece);
    // Or the system fills up what was given back.
    if (end > room) ::madvise(room, size_t(end - room), MADV_NOHUGEPAGE);
    room = end = nullptr;
    malloc_trim(0);
}
