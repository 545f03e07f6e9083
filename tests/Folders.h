#pragma once
#include <fmt/format.h>
#include <unistd.h>

#include <filesystem>

#include "engine/AssetFiles.h"

// The small assets, plays and saves that stand beside the tests.
inline std::string TestFiles(const std::string& name) { return AssetFiles::GameFolder() + "/../tests/" + name; }

// Where the programs were built.
inline std::string ProgramFolder() { return std::filesystem::read_symlink("/proc/self/exe").parent_path(); }

// A place for what a test writes. It is gone when the tests end.
inline std::string Scratch(const std::string& name) {
    struct Folder {
        std::filesystem::path path = std::filesystem::temp_directory_path() / fmt::format("bathhouse-{}", getpid());
        Folder() { std::filesystem::create_directories(path); }
        ~Folder() {
            std::error_code ignored;
            std::filesystem::remove_all(path, ignored);
        }
    };
    static const Folder folder;
    return folder.path / name;
}
