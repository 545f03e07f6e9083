#pragma once
#include <fmt/format.h>

#include <stdexcept>
#include <string>
#include <string_view>
#include <utility>

#include "engine/Fields.h"
#include "framework/messages/MessageManager.h"
#include "framework/ObjectPool.h"

// What travels on the message bus. The bus owns a message from Send until its handlers have run; then it goes back to
// its class's pool, so handlers copy what they keep.
class Message : public IObjectPoolable {
public:
    int messageID = 0;
    virtual void Release() = 0;
    virtual std::string ToString() const = 0;

    // As the class that is sent under this id.
    template <class T>
    const T& As() const {
        return static_cast<const T&>(*this);
    }
};

// How the fields of a message are filled and written.
namespace message_fields {
template <class Field, class Arg>
void Take(Field& field, const Arg& arg) {
    if constexpr (std::is_assignable_v<Field&, const Arg&>)
        field = arg;
    else
        throw std::logic_error("a message was sent with a value that its field can't hold");
}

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
        return fmt::to_string(int(field));
    else if constexpr (requires { field.ToString(); })
        return field.ToString();
    else if constexpr (requires {
                           field.size();
                           field.begin();
                       } &&
                       !std::is_same_v<T, std::string>)
        return fmt::format("{} entries", field.size());
    else
        return fmt::format("{}", field);
}
}  // namespace message_fields

// The common shape of all messages. A message lists its fields; Send takes the id and the fields in that order, and the
// rest stays empty:
//     BathService::Send(GameMessageDefine::BatherApplyService, entityID, buildingID, TypeQueue::Hide, -1);
template <class T>
class PooledMessage : public Message {
public:
    template <class... Args>
    static void Send(int messageID, const Args&... args) {
        std::unique_ptr<T> message(Pool().New());
        message->messageID = messageID;
        size_t fieldIndex = 0;
        ForEachField(*message, [&](std::string_view, auto& field) {
            [[maybe_unused]] size_t index = 0;
            ((index++ == fieldIndex ? message_fields::Take(field, args) : void()), ...);
            if (fieldIndex >= sizeof...(args)) field = {};  // the object was another message before
            fieldIndex++;
        });
        MessageManager::GetInstance().Send(message.release());
    }
    void Release() override { Pool().Delete(static_cast<T*>(this)); }

    std::string ToString() const override {  // pointers are left out
        std::string text(message_fields::NameOf<T>());
        const char* before = " ";
        ForEachField(static_cast<const T&>(*this), [&](std::string_view name, const auto& field) {
            if constexpr (!std::is_pointer_v<std::remove_cvref_t<decltype(field)>>)
                text += fmt::format("{}{}={}", std::exchange(before, ", "), name, message_fields::TextOf(field));
        });
        return text;
    }

private:
    static ObjectPool<T>& Pool() {
        static ObjectPool<T> pool;
        return pool;
    }
};
