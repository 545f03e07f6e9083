/*
 * Records each registration made with the message manager, so that StopListening can withdraw the
 * same pairs of id and executor.
 */
#include "framework/messages/MessageListener.h"

void MessageListener::Listen(int messageID, MessageManager::Executor executor) {
    MessageManager::GetInstance().Regist(messageID, executor);
    listening.emplace_back(messageID, executor);
}

void MessageListener::StopListening() {
    for (const auto& [messageID, executor] : listening) MessageManager::GetInstance().UnRegist(messageID, executor);
    listening.clear();
}
