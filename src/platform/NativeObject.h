#pragma once
#include <any>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

// An object of the platform's native side: its methods are called by name. Answers come later, on the main thread,
// through the listener that was handed over.
class NativeObject {
public:
    using Ref = std::shared_ptr<NativeObject>;
    using Arguments = std::vector<std::any>;
    virtual ~NativeObject() = default;
    virtual std::any Call(std::string_view method, const Arguments& arguments = {}) = 0;

    // A class, as an object with its static methods; throws when the platform has none of that name.
    static Ref FindClass(std::string_view name);
    static void RegisterClass(std::string name, std::function<Ref()> make);
};
