#include "engine/Prefs.h"

#include <fcntl.h>
#include <fmt/format.h>
#include <unistd.h>

#include <cctype>
#include <cerrno>
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <iterator>
#include <system_error>

namespace fs = std::filesystem;

namespace {
std::string folder = ".";

[[noreturn]] void Fail(const std::string& path) {
    throw std::system_error(errno, std::generic_category(), "can't write " + path);
}

void Sync(const std::string& path, int flags) {
    const int file = ::open(path.c_str(), flags | O_CLOEXEC);
    if (file < 0) Fail(path);
    const bool done = ::fsync(file) == 0;
    ::close(file);
    if (!done) Fail(path);
}
}  // namespace

void Prefs::Open(std::string newFolder) {
    fs::create_directories(newFolder);
    folder = std::move(newFolder);
}

const std::string& Prefs::Folder() { return folder; }

std::string Prefs::PathOf(std::string_view key) {
    std::string name;
    for (const char c : key) {
        const bool plain = std::isalnum(static_cast<unsigned char>(c)) || c == '_' || c == '-';
        name += plain ? std::string(1, c) : fmt::format("%{:02x}", static_cast<unsigned char>(c));
    }
    return folder + "/" + name + ".json";
}

std::string Prefs::Get(std::string_view key) {
    std::ifstream in(PathOf(key), std::ios::binary);
    return {std::istreambuf_iterator<char>(in), {}};
}

bool Prefs::Has(std::string_view key) { return fs::exists(PathOf(key)); }

void Prefs::Set(std::string_view key, std::string_view text) {
    const std::string path = PathOf(key), temporary = path + ".new";
    {
        std::ofstream out(temporary, std::ios::binary | std::ios::trunc);
        out.write(text.data(), std::streamsize(text.size()));
        out.close();
        if (!out) Fail(temporary);
    }
    Sync(temporary, O_RDONLY);
    if (std::rename(temporary.c_str(), path.c_str()) != 0) Fail(path);
    Sync(folder, O_RDONLY | O_DIRECTORY);
}

void Prefs::Delete(std::string_view key) { fs::remove(PathOf(key)); }
