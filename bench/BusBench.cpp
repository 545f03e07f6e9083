/*
 * Times one frame of messages: fifty service messages and fifty searches are sent, then a single
 * Tick of the message manager passes them to a hundred listeners.
 */
#include <benchmark/benchmark.h>

#include "Allocations.h"
#include "framework/messages/BathMessages.h"
#include "framework/messages/MessageListener.h"

// A frame's traffic of a full house: 100 requests, each heard by 100 customers. Nothing is allocated once the pools are
// warm.
static void PostAndDispatch(benchmark::State& state) {
    struct Customer : MessageListener {
        int heard = 0;
        Customer() {
            Listen(&Customer::OnService, {GameMessageDefine::BatherApplyService});
            Listen(&Customer::OnSearch, {GameMessageDefine::BatherApplyServiceHold});
        }
        void OnService(const BathService& service) { heard += service.entityID; }
        void OnSearch() { heard++; }
    };
    const std::vector<Customer> customers(100);
    BathEntityAndIntList search{0, {1003, 1004, 1006, 1007}};
    const auto frame = [&] {
        for (int i = 0; i < 50; i++) {
            Send(GameMessageDefine::BatherApplyService, {i, 1003, TypeQueue::Hide, -1});
            // One search is reused with a new entityID, so that building its list of four isn't
            // measured.
            search.entityID = i;
            Send(GameMessageDefine::BatherApplyServiceHold, search);
        }
        MessageManager::GetInstance().Tick();
    };
    frame();
    const size_t before = Allocations();
    for (auto _ : state) frame();
    // The sum over all measured frames: one allocation in each of 1000 frames would show as 1000.
    state.counters["allocations"] = double(Allocations() - before);
}
BENCHMARK(PostAndDispatch);
