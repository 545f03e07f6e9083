#pragma once
#include <initializer_list>
#include <type_traits>
#include <utility>

#include "framework/messages/GameMessageDefine.h"
#include "framework/messages/Message.h"

// The base of whatever hears the message bus: it hears what it asked for until it stops listening or is gone.
class MessageListener {
public:
    MessageListener() = default;
    MessageListener(const MessageListener&) = delete;

protected:
    ~MessageListener() { StopListening(); }

    // A method takes the payload that all of the ids carry, nothing, or the Message when it must know the id.
    template <class Owner, class Payload>
    void Listen(void (Owner::*method)(const Payload&),
                std::initializer_list<std::type_identity_t<MessageId<Payload>>> messageIDs) {
        const MessageManager::Executor executor(
            static_cast<Owner*>(this), method,
            [](auto call, const Message& message) { call(*message.Get(MessageId<Payload>{message.messageID})); });
        for (const int messageID : messageIDs) Listen(messageID, executor);
    }
    template <class Owner>
    void Listen(void (Owner::*method)(), std::initializer_list<int> messageIDs) {
        const MessageManager::Executor executor(static_cast<Owner*>(this), method,
                                                [](auto call, const Message&) { call(); });
        for (const int messageID : messageIDs) Listen(messageID, executor);
    }
    template <class Owner>
    void Listen(void (Owner::*method)(const Message&), std::initializer_list<int> messageIDs) {
        const MessageManager::Executor executor(static_cast<Owner*>(this), method);
        for (const int messageID : messageIDs) Listen(messageID, executor);
    }
    void StopListening();

private:
    void Listen(int messageID, MessageManager::Executor executor);

    std::vector<std::pair<int, MessageManager::Executor>> listening;
};
