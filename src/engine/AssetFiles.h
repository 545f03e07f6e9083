#pragma once
#include <functional>
#include <memory>
#include <string>
#include <string_view>

#include "engine/Value.h"

// The asset folder: Lua tables, found by path without file ending and without regard to letter case. Owned by App.
//
//   lib/*.lua           run first, in order of name: functions that all other files use
//   catalog/*.lua       each returns { ["some/path"] = table or function(path), ... }: many small assets in one file
//   some/path.lua       returns one asset
//
// Files for one game only wait until they are needed:
//
//   lib/NAME/*.lua      run when a file first asks for library "NAME", whose globals theirs become
//   catalog/NAME/*.lua  read when a path is found nowhere else
//
// Lua sees no files, no network and no system. A file that is wrong is reported once, with its line, and counts as
// missing.
class AssetFiles {
public:
    // A function of the game that asset files may call by this name, with one value and on any thread. Given before
    // the folder is opened.
    using Function = std::function<Value(const Value&)>;
    static void Provide(const std::string& name, Function function);

    explicit AssetFiles(const std::string& folder);
    static std::string GameFolder();
    // The first of the game's assets that isn't in the folder, or is empty: its path, or that of the whole folder that
    // is gone. Empty when all are there.
    static std::string Missing(const std::string& folder);
    ~AssetFiles();

    // The asset at the path, or null. It is run on first use and stays.
    const Value* Find(std::string_view path);
    // Reads a large file on another thread. Find waits for it.
    void Prepare(std::string_view path);
    bool IsComing(std::string_view path) const;  // and not there yet
    bool IsLoaded(std::string_view path) const;  // it was asked for before
    void Forget(std::string_view path);          // frees what Find gave; the next one reads it again

private:
    struct Content;
    std::unique_ptr<Content> content;
};
