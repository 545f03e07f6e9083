#pragma once
#include <functional>
#include <unordered_map>
#include <vector>

#include "engine/Fifo.h"
#include "engine/Handler.h"
#include "framework/Singleton.h"

class Message;

// The one message bus: a queue that is drained once a frame. What handlers post is dispatched in the same drain, in the
// order of posting; for one message the handlers run in the order of their registration.
class MessageManager : public Singleton<MessageManager> {
public:
    using Executor = Handler<const Message&>;
    MessageManager();
    ~MessageManager();

    void Regist(int messageID, Executor executor);    // listed at most once per id
    void UnRegist(int messageID, Executor executor);  // removed with the next dispatch of the id
    template <class T, class Base>
    void Regist(int messageID, void (Base::*method)(const Message&), T* object) {
        Regist(messageID, Executor(object, method));
    }
    template <class T, class Base>
    void UnRegist(int messageID, void (Base::*method)(const Message&), T* object) {
        UnRegist(messageID, Executor(object, method));
    }

    void Post(Message* message) { messages.Push(message); }  // for Send in Message.h
    void Tick();

    // Sees every message before its handlers do: the message log of tests.
    void SetObserver(std::function<void(const Message&)> callback) { observer = std::move(callback); }

    // Nobody calls these yet.
    // Called with the id of a message that nobody was ever registered for.
    void SetCallbackNotFoundMessage(std::function<void(int)> callback) {
        callbackNotFoundMessage = std::move(callback);
    }

private:
    struct ActionMessage {
        Executor executor;
        bool isVaild, remove;
    };
    void Dispatch(Message& message);

    Fifo<Message*> messages;
    std::unordered_map<int, std::vector<ActionMessage>> executorDic;
    std::function<void(int)> callbackNotFoundMessage;
    std::function<void(const Message&)> observer;
};
