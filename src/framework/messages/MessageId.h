#pragma once

// The number under which a message travels, and the struct that it carries.
template <class Payload>
struct MessageId {
    int number;
    constexpr operator int() const { return number; }
};
