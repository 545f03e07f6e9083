#pragma once
#include <algorithm>
#include <atomic>
#include <thread>
#include <vector>

// Calls work(first, last) for slices of [begin, end), on all cores; returns when all are done.
template <class Work>
void InParallel(int begin, int end, int slice, const Work& work) {
    std::atomic<int> next{begin};
    const auto run = [&] {
        for (int first; (first = next.fetch_add(slice)) < end;) work(first, std::min(first + slice, end));
    };
    const int slices = (end - begin + slice - 1) / slice;
    const int helpers = std::min(int(std::thread::hardware_concurrency()), slices) - 1;
    std::vector<std::jthread> threads;
    for (int i = 0; i < helpers; i++) threads.emplace_back(run);
    run();
}
