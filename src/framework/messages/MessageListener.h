#pragma once
#include <initializer_list>
#include <utility>

#include "framework/messages/MessageManager.h"

// The base of whatever hears the message bus: it hears what it asked for until it stops listening or is gone.
class MessageListener {
public:
    MessageListener() = default;
    MessageListener(const MessageListener&) = delete;

protected:
    ~MessageListener() { StopListening(); }

    template <class Owner>
    void Listen(void (Owner::*method)(const Message&), std::initializer_list<int> messageIDs) {
        const MessageManager::Executor executor(static_cast<Owner*>(this), method);
        for (const int messageID : messageIDs) {
            MessageManager::GetInstance().Regist(messageID, executor);
            listening.emplace_back(messageID, executor);
        }
    }
    void StopListening() {
        for (const auto& [messageID, executor] : listening) MessageManager::GetInstance().UnRegist(messageID, executor);
        listening.clear();
    }

private:
    std::vector<std::pair<int, MessageManager::Executor>> listening;
};
