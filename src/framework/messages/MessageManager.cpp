/*
 * Queues messages and hands each one to the executors registered under its id. Tick drains the
 * queue, Dispatch calls the handlers, and the message is then released. Unregistering only marks
 * an entry; a later pass removes it.
 */
#include "framework/messages/MessageManager.h"

#include "engine/Log.h"
#include "framework/messages/Message.h"

MessageManager::MessageManager() = default;

MessageManager::~MessageManager() {
    while (!messages.IsEmpty()) messages.Pop()->Release();
}

void MessageManager::Regist(int messageID, Executor executor) {
    auto& list = executorDic[messageID];
    // A marked entry for the same executor is revived in its old place instead of being listed
    // twice.
    bool found = false;
    for (ActionMessage& entry : list)
        if (entry.executor == executor) found = entry.isVaild = true;
    if (!found) list.push_back({executor, true, false});
}

void MessageManager::UnRegist(int messageID, Executor executor) {
    const auto list = executorDic.find(messageID);
    if (list == executorDic.end()) return;
    // Erasing here would shift entries under a Dispatch that is walking this list.
    for (ActionMessage& entry : list->second)
        if (entry.executor == executor) entry.isVaild = false;
}

void MessageManager::Tick() {
    while (!messages.IsEmpty()) Dispatch(*messages.Pop());
}

void MessageManager::Dispatch(Message& message) {
    if (observer) observer(message);
    const auto found = executorDic.find(message.messageID);
    if (found == executorDic.end()) {
        if (callbackNotFoundMessage) callbackNotFoundMessage(message.messageID);
        message.Release();
        return;
    }
    // Handlers may register others for this id: go by index and look the list up through its stable place in the table.
    auto& list = found->second;
    bool remove = false;
    for (size_t i = 0; i < list.size(); i++) {
        if (list[i].isVaild) {
            // Copied, because a handler that registers another may make the list move its entries.
            const Executor executor = list[i].executor;
            Guarded(
                [&] { return fmt::format("the handling of message {}: {}", message.messageID, message.ToString()); },
                [&] { executor(message); });
        } else {
            remove = list[i].remove = true;
        }
    }
    // Handlers and the text for Guarded read the message, so it is released after the last of
    // them.
    message.Release();
    if (remove) std::erase_if(list, [](const ActionMessage& entry) { return entry.remove; });
}
