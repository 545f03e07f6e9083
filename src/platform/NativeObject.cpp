/*
 * Keeps a table from class names to the functions that give the class object; registering a name
 * again replaces its function.
 */
#include "platform/NativeObject.h"

#include <map>
#include <stdexcept>

namespace {
// Built at first use, so it is there even for a registration during static initialisation.
std::map<std::string, std::function<NativeObject::Ref()>, std::less<>>& Classes() {
    static std::map<std::string, std::function<NativeObject::Ref()>, std::less<>> classes;
    return classes;
}
}  // namespace

NativeObject::Ref NativeObject::FindClass(std::string_view name) {
    const auto found = Classes().find(name);
    if (found == Classes().end()) throw std::runtime_error("there is no native class " + std::string(name));
    return found->second();
}

void NativeObject::RegisterClass(std::string name, std::function<Ref()> make) {
    Classes()[std::move(name)] = std::move(make);
}
