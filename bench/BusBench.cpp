#include <benchmark/benchmark.h>

#include "Allocations.h"
#include "framework/messages/BathMessages.h"

// A frame's traffic of a full house: 100 requests, each heard by 100 customers. Nothing is allocated once the pools are
// warm.
static void PostAndDispatch(benchmark::State& state) {
    struct Customer {
        int heard = 0;
        void Hear(const Message&) { heard++; }
    };
    MessageManager& bus = MessageManager::GetInstance();
    std::vector<Customer> customers(100);
    for (Customer& customer : customers)
        for (const int id : {GameMessageDefine::BatherApplyService, GameMessageDefine::BatherApplyServiceHold})
            bus.Regist(id, &Customer::Hear, &customer);
    const std::vector<int> rooms{1003, 1004, 1006, 1007};
    const auto frame = [&] {
        for (int i = 0; i < 50; i++) {
            BathService::Send(GameMessageDefine::BatherApplyService, i, 1003, TypeQueue::Hide, -1);
            BathEntityAndIntList::Send(GameMessageDefine::BatherApplyServiceHold, i, rooms);
        }
        bus.Tick();
    };
    frame();
    const size_t before = Allocations();
    for (auto _ : state) frame();
    state.counters["allocations"] = double(Allocations() - before);
    for (Customer& customer : customers)
        for (const int id : {GameMessageDefine::BatherApplyService, GameMessageDefine::BatherApplyServiceHold})
            bus.UnRegist(id, &Customer::Hear, &customer);
}
BENCHMARK(PostAndDispatch);
