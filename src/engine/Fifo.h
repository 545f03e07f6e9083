/*
 * A ring buffer: the oldest element is at `first`, and indexes wrap round. With 16 slots and
 * `first` at 14, index 3 is slot 1.
 */
#pragma once
#include <cstddef>
#include <utility>
#include <vector>

// A queue that allocates nothing once it has grown.
template <class T>
class Fifo {
public:
    bool IsEmpty() const { return count == 0; }
    std::size_t Size() const { return count; }
    T& operator[](std::size_t index) { return ring[(first + index) % ring.size()]; }
    const T& operator[](std::size_t index) const { return ring[(first + index) % ring.size()]; }
    void Push(T value) {
        if (count == ring.size()) {
            std::vector<T> larger(ring.empty() ? 16 : 2 * ring.size());
            // Unrolls the ring in queue order, so `first` can restart at 0.
            for (std::size_t i = 0; i < count; i++) larger[i] = std::move((*this)[i]);
            ring = std::move(larger);
            first = 0;
        }
        ring[(first + count++) % ring.size()] = std::move(value);
    }
    // Needs a queue that isn't empty.
    T Pop() {
        T value = std::move(ring[first]);
        first = (first + 1) % ring.size();
        count--;
        return value;
    }
    // Keeps the storage, and old elements live on until overwritten.
    void Clear() { first = count = 0; }

private:
    std::vector<T> ring;
    std::size_t first = 0, count = 0;
};
