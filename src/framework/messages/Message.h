#pragma once
#include <fmt/format.h>

#include <concepts>
#include <string>
#include <string_view>
#include <utility>

#include "engine/Fields.h"
#include "framework/messages/MessageId.h"
#include "framework/messages/MessageManager.h"
#include "framework/ObjectPool.h"

// What travels on the message bus: a payload under an id. The bus owns it from Send until its handlers have run; then
// it is used again, so handlers copy what they keep.
class Message : public IObjectPoolable {
public:
    int messageID = 0;
    // What it carries; null when it travels under another id.
    template <class Payload, std::same_as<MessageId<Payload>>... Others>
    const Payload* Get(MessageId<Payload> id, Others... others) const;
    virtual std::string ToString() const = 0;
    virtual void Release() = 0;
};

// A payload is a plain struct. Its Fields are what the log tells of it.
namespace message_text {
// The name of a class as it is written.
template <class T>
constexpr std::string_view NameOf() {
    std::string_view text = __PRETTY_FUNCTION__;
    text.remove_prefix(text.find("T = ") + 4);
    return text.substr(0, text.find_first_of(";]"));
}

std::string TextOf(const auto& field) {
    using T = std::remove_cvref_t<decltype(field)>;
    if constexpr (std::is_enum_v<T>)
        return std::to_string(int(field));
    else if constexpr (requires { field.ToString(); })
        return field.ToString();
    else if constexpr (requires { field.z; })
        return "(" + TextOf(field.x) + " " + TextOf(field.y) + " " + TextOf(field.z) + ")";
    else if constexpr (requires {
                           field.size();
                           field.begin();
                       } &&
                       !std::is_same_v<T, std::string>)
        return std::to_string(field.size()) + " entries";
    else
        return fmt::to_string(field);
}
}  // namespace message_text

template <class Payload>
class PooledMessage final : public Message {
public:
    Payload payload;

    static ObjectPool<PooledMessage>& Pool() {
        static ObjectPool<PooledMessage> pool;
        return pool;
    }
    void Release() override { Pool().Delete(this); }

    std::string ToString() const override {
        std::string text(message_text::NameOf<Payload>());
        const char* before = " ";
        const auto tell = [&](std::string_view name, const auto& value) {
            text.append(std::exchange(before, ", ")).append(name).append("=").append(message_text::TextOf(value));
        };
        if constexpr (requires { Payload::tellsID; }) tell("messageID", messageID);
        if constexpr (HasFields<Payload>) ForEachField(payload, tell);
        return text;
    }
};

template <class Payload, std::same_as<MessageId<Payload>>... Others>
const Payload* Message::Get(MessageId<Payload> id, Others... others) const {
    const bool isIt = messageID == id || (... || (messageID == others));
    return isIt ? &static_cast<const PooledMessage<Payload>&>(*this).payload : nullptr;
}

// Posts a message. The id knows its payload; what is left out of it is empty:
//     Send(GameMessageDefine::BatherApplyService, {entityID, buildingID, TypeQueue::Hide, -1});
template <class Payload>
void Send(MessageId<Payload> id, const std::type_identity_t<Payload>& payload = {}) {
    PooledMessage<Payload>* message = PooledMessage<Payload>::Pool().New();
    message->messageID = id;
    message->payload = payload;  // copied: its lists keep their memory from one message to the next
    MessageManager::GetInstance().Post(message);
}
