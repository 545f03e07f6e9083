/*
 * Sorts the Lua files of a folder into libraries, catalogs and single assets, and turns what they
 * return into Values. An Interpreter runs files in a Lua state and a Reader copies the result out
 * of it. Content keeps one entry per folded path, which Find fills on first use, either in
 * Content's own interpreter or from the thread that Prepare started with another one. Failures are
 * Lua errors inside Lua and exceptions outside, so functions that Lua calls turn one into the
 * other. Provided functions become globals when an interpreter is made, so they must be given
 * before that.
 */
#include "engine/AssetFiles.h"

#include <algorithm>
#include <cctype>
#include <chrono>
#include <filesystem>
#include <fstream>
#include <future>
#include <iterator>
#include <lua.hpp>
#include <map>
#include <optional>
#include <sstream>
#include <unordered_map>
#include <utility>

#include "engine/Embedded.h"
#include "engine/Log.h"
#include "engine/StartFault.h"

namespace fs = std::filesystem;

namespace {
constexpr int mostDepth = 60;

std::string Folded(std::string_view path) {
    std::string folded(path);
    for (char& c : folded) c = char(std::tolower(static_cast<unsigned char>(c)));
    return folded;
}

// Turns what lies in a Lua state into values. What stands in several places is read once and shared: a scene says "box"
// ten thousand times.
class Reader {
public:
    explicit Reader(lua_State* state) : state(state) {}

    Value Read(int index, int depth = 0) {
        switch (lua_type(state, index)) {
            case LUA_TBOOLEAN:
                return Value(lua_toboolean(state, index) != 0);
            case LUA_TNUMBER:
                return Value(double(lua_tonumber(state, index)));
            case LUA_TSTRING:
                return ReadText(index);
            case LUA_TTABLE:
                // ReadTable pushes onto the stack, which would shift a relative index such as -1.
                return ReadTable(lua_absindex(state, index), depth);
            default:
                return {};
        }
    }

private:
    Value ReadText(int index) {
        size_t length = 0;
        const char* text = lua_tolstring(state, index, &length);
        Value& known = read[text];  // Lua has each short text once
        if (known.IsNothing()) known = Value(std::string(text, length));
        return known;
    }
    Value ReadTable(int index, int depth) {
        Value& known = read[lua_topointer(state, index)];  // stays where it is while others are added
        if (!known.IsNothing()) return known;
        // A table becomes known only when it is complete, so one that holds itself is entered
        // again and again. The outermost has depth 0, and depth 61 throws.
        if (depth > mostDepth || !lua_checkstack(state, 8)) throw std::runtime_error("a table that holds itself");
        std::vector<Value> list;
        const lua_Unsigned length = lua_rawlen(state, index);
        list.reserve(length);
        for (lua_Unsigned i = 1; i <= length; i++) {
            lua_rawgeti(state, index, lua_Integer(i));
            list.push_back(Read(-1, depth + 1));
            lua_pop(state, 1);
        }
        // All nested reads share one vector as a stack. If the outer table has put 2 fields there,
        // this one adds its own from index 2 on, moves them out and leaves the 2 behind.
        const size_t outer = fields.size();
        lua_pushnil(state);
        while (lua_next(state, index)) {
            // Other keys are skipped; those from 1 to the length are in the list already.
            // lua_tostring would also turn a number key into a text in place, which confuses
            // lua_next.
            if (lua_type(state, -2) == LUA_TSTRING) {
                // Read before the field is added: a nested table puts its own fields at the end of
                // the vector and takes them off again.
                Value value = Read(-1, depth + 1);
                fields.emplace_back(lua_tostring(state, -2), std::move(value));
            }
            lua_pop(state, 1);
        }
        const auto own = fields.begin() + std::ptrdiff_t(outer);
        std::vector<Value::Named> named(std::make_move_iterator(own), std::make_move_iterator(fields.end()));
        fields.erase(own, fields.end());
        return known = Value::Table(std::move(list), std::move(named));
    }

    lua_State* state;
    std::vector<Value::Named> fields;             // of the tables that are being read, the innermost last
    std::unordered_map<const void*, Value> read;  // texts and tables
};

// Leaves exactly one Lua value on the stack, the reverse of Reader. List items move up by one:
// value[0] becomes item 1.
void Push(lua_State* state, const Value& value) {
    luaL_checkstack(state, 4, nullptr);
    if (value.IsNumber()) return lua_pushnumber(state, value.Double());
    if (value.IsText()) return void(lua_pushlstring(state, value.Text().data(), value.Text().size()));
    if (value.IsNothing()) return lua_pushnil(state);
    if (!value.IsTable()) return lua_pushboolean(state, value.Bool());
    lua_createtable(state, int(value.Size()), int(value.Names().size()));
    for (size_t i = 0; i < value.Size(); i++) Push(state, value[i]), lua_rawseti(state, -2, lua_Integer(i) + 1);
    for (const auto& [name, field] : value.Names()) Push(state, field), lua_setfield(state, -2, name.c_str());
}

// Made at the first call, so Provide also works while other globals are being initialised. A map
// never moves its entries, so interpreters can keep pointers to the functions.
std::map<std::string, AssetFiles::Function>& Functions() {
    static std::map<std::string, AssetFiles::Function> functions;
    return functions;
}

// Leaves the answer on the stack, or false and the reason: an exception must not leave through Lua.
bool Answer(lua_State* state, const AssetFiles::Function& function) try {
    Push(state, function(Reader(state).Read(1)));
    return true;
} catch (const std::exception& error) {
    lua_pushstring(state, error.what());
    return false;
}

// lua_error jumps away without returning. It is called only after Answer has returned, when its
// C++ objects are already destroyed.
int CallFunction(lua_State* state) {
    const void* function = lua_touserdata(state, lua_upvalueindex(1));
    return Answer(state, *static_cast<const AssetFiles::Function*>(function)) ? 1 : lua_error(state);
}
}  // namespace

void AssetFiles::Provide(const std::string& name, Function function) { Functions()[name] = std::move(function); }

namespace {
using Files = std::vector<std::pair<fs::path, std::string>>;  // with their names in the folder

struct Libraries {
    Files common;
    std::map<std::string, Files> named;  // wait to be asked for
};

// A Lua state in which the libraries were run.
class Interpreter {
public:
    // Only one of them has to say what is wrong with the libraries.
    Interpreter(const Libraries& newLibraries, bool tells) : libraries(newLibraries) {
        constexpr int growth = 1000;  // percent, before garbage is looked for: most of a scene is none
        // The next collection starts when memory has grown to about ten times what the last one
        // left, 5 MB to 50 MB for example. The zeros leave the other settings as they are.
        lua_gc(state, LUA_GCINC, growth, 0, 0);
        for (const auto& [name, open] :
             std::initializer_list<std::pair<const char*, lua_CFunction>>{{LUA_GNAME, luaopen_base},
                                                                          {LUA_TABLIBNAME, luaopen_table},
                                                                          {LUA_STRLIBNAME, luaopen_string},
                                                                          {LUA_MATHLIBNAME, luaopen_math},
                                                                          {LUA_UTF8LIBNAME, luaopen_utf8}}) {
            luaL_requiref(state, name, open, 1);
            lua_pop(state, 1);
        }
        // The base library brought these along. They go before any asset code runs, so no file can
        // keep a copy.
        for (const char* name : {"dofile", "loadfile", "load", "print", "collectgarbage"}) {
            lua_pushnil(state);
            lua_setglobal(state, name);
        }
        // Lua keeps this address for GiveLibrary, so an interpreter must stay where it was made.
        lua_pushlightuserdata(state, this);
        lua_pushcclosure(state, GiveLibrary, 1);
        lua_setglobal(state, "library");
        for (auto& [name, function] : Functions()) {
            lua_pushlightuserdata(state, &function);
            lua_pushcclosure(state, CallFunction, 1);
            lua_setglobal(state, name.c_str());
        }
        for (const auto& [file, name] : libraries.common) {
            // Each file is caught by itself, so the libraries after a broken one still run.
            try {
                Run(file, name), lua_pop(state, 1);
            } catch (const std::exception&) {
                if (tells) log_detail::CaughtIn(name);
            }
        }
    }
    Interpreter(const Interpreter&) = delete;
    ~Interpreter() { lua_close(state); }

    // Runs a file and leaves its result on the stack. Its globals are those of the table at `globals`, if that is
    // given.
    void Run(const fs::path& file, const std::string& name, int globals = 0) {
        std::ifstream in(file, std::ios::binary);
        const std::string text{std::istreambuf_iterator<char>(in), {}};
        // The "@" makes Lua name the file and line in its messages, and "t" refuses precompiled
        // chunks.
        if (luaL_loadbufferx(state, text.data(), text.size(), ("@" + name).c_str(), "t") != LUA_OK) Throw();
        // The first upvalue of a loaded chunk is its table of globals. 0 is no valid stack index,
        // so it can stand for none.
        if (globals) {
            lua_pushvalue(state, globals);
            lua_setupvalue(state, -2, 1);
        }
        // Exactly one result is asked for: a file that returns nothing leaves nil.
        if (lua_pcall(state, 0, 1, 0) != LUA_OK) Throw();
    }
    Value Take() {  // what lies on the stack
        // A new Reader each time, because it knows texts and tables by address, and Lua may reuse
        // an address once its garbage is collected.
        Value value = Reader(state).Read(-1);
        lua_pop(state, 1);
        return value;
    }
    [[noreturn]] void Throw() {
        const char* text = lua_tostring(state, -1);
        // Copied before the pop, after which Lua may free the text. An error value such as a table
        // has none.
        std::string message = text ? text : "an error without text";
        lua_pop(state, 1);
        throw std::runtime_error(message);
    }

    lua_State* const state = luaL_newstate();

private:
    // library "zoo": a table that also knows all that lib/*.lua made. Made once.
    static int GiveLibrary(lua_State* state) {
        const char* name = luaL_checkstring(state, 1);
        // From here on the slots are fixed: 1 is the name, 2 the table of finished libraries, 3
        // the new library.
        lua_settop(state, 1);
        luaL_getsubtable(state, LUA_REGISTRYINDEX, "libraries");
        if (lua_getfield(state, 2, name) == LUA_TTABLE) return 1;
        lua_settop(state, 2);
        lua_newtable(state);
        // The metatable sends reads of unknown names on to the real globals, while what the
        // library defines stays in its own table.
        lua_newtable(state);
        lua_pushglobaltable(state);
        lua_setfield(state, -2, "__index");
        lua_setmetatable(state, 3);
        if (!static_cast<Interpreter*>(lua_touserdata(state, lua_upvalueindex(1)))->RunLibrary(name, 3))
            return lua_error(state);
        // Stored only after every file has run, so a library that failed is tried again when next
        // asked for.
        lua_pushvalue(state, 3);
        lua_setfield(state, 2, name);
        return 1;
    }
    // False with the reason on the stack: an exception must not leave through Lua.
    bool RunLibrary(const std::string& name, int globals) try {
        const auto library = libraries.named.find(name);
        if (library == libraries.named.end()) throw std::runtime_error("no library " + name);
        // All files of the library share one table of globals, so later ones see what earlier ones
        // defined.
        for (const auto& [file, path] : library->second) Run(file, path, globals), lua_pop(state, 1);
        return true;
    } catch (const std::exception& error) {
        lua_pushstring(state, error.what());
        return false;
    }

    const Libraries& libraries;
};
}  // namespace

struct AssetFiles::Content {
    // An entry is untouched, coming, loaded or failed. The value is optional because an asset may
    // return nil, which still counts as loaded.
    struct Entry {
        std::string path;  // as written
        fs::path file{};   // or, when empty, a value of a catalog:
        int reference = LUA_NOREF;
        std::optional<Value> value{};  // once it was asked for
        bool failed = false;
        std::future<Value> coming{};  // from another thread
    };
    explicit Content(Libraries found) : libraries(std::move(found)), lua(libraries, true) {}

    // Declared first, so it outlives what refers to it: the interpreter, and the threads of
    // Prepare, since the destructor of a future from std::async waits for its thread.
    const Libraries libraries;
    Interpreter lua;
    std::map<std::string, Entry> entries;  // by folded path
    Files lateCatalogs;

    // The first entry with a path wins and a later one is only reported.
    void Add(Entry entry) {
        const std::string folded = Folded(entry.path);
        if (const auto [known, isNew] = entries.emplace(folded, std::move(entry)); !isNew)
            Log::Exception("two assets have the path {}", known->second.path);
    }
    void AddCatalogs(const Files& files) {
        for (const auto& [file, name] : files) Guarded(name, [&] { AddCatalog(file, name); });
    }
    void AddCatalog(const fs::path& file, const std::string& name) {
        lua.Run(file, name);
        lua_State* state = lua.state;
        if (!lua_istable(state, -1)) throw std::runtime_error(name + ": a catalog returns a table of assets by path");
        lua_pushnil(state);
        while (lua_next(state, -2)) {
            if (lua_type(state, -2) == LUA_TSTRING) {
                const std::string path = lua_tostring(state, -2);
                // luaL_ref pops the value and keeps it from being collected; the key stays on the
                // stack for lua_next.
                Add({.path = path, .reference = luaL_ref(state, LUA_REGISTRYINDEX)});
            } else {
                lua_pop(state, 1);
            }
        }
        lua_pop(state, 1);
    }
    Value Load(Entry& entry) {
        // Waits for the thread and throws again what it threw. The future is invalid afterwards,
        // so a load after Forget runs the file here.
        if (entry.coming.valid()) return entry.coming.get();
        if (!entry.file.empty()) {
            lua.Run(entry.file, entry.path + ".lua");
        } else {
            lua_rawgeti(lua.state, LUA_REGISTRYINDEX, entry.reference);
            // A function in a catalog is called with its path, so one function can serve many
            // paths. The reference is kept, so it can be called again after Forget.
            if (lua_isfunction(lua.state, -1)) {
                lua_pushstring(lua.state, entry.path.c_str());
                if (lua_pcall(lua.state, 1, 1, 0) != LUA_OK) lua.Throw();
            }
        }
        return lua.Take();
    }
};

AssetFiles::AssetFiles(const std::string& folder) {
    std::error_code failed;
    std::vector<fs::path> files;
    for (fs::recursive_directory_iterator it(folder, failed), end; !failed && it != end; it.increment(failed))
        if (it->path().extension() == ".lua") files.push_back(it->path());
    if (failed || files.empty()) throw StartFault("start_assets", folder);
    // The order in which a directory is listed is unspecified, but libraries build on earlier ones
    // and the first of two equal paths wins.
    std::sort(files.begin(), files.end());
    Libraries libraries;
    Files catalogs, lateCatalogs, others;
    for (const fs::path& file : files) {
        const std::string name = file.lexically_relative(folder).generic_string();
        // The search starts behind "lib/": in "lib/zoo/bear.lua" the slash is at 7, so the library
        // is "zoo". Without a second slash the file is common.
        if (const size_t slash = name.find('/', 4); name.starts_with("lib/"))
            (slash == name.npos ? libraries.common : libraries.named[name.substr(4, slash - 4)])
                .emplace_back(file, name);
        else if (name.starts_with("catalog/"))
            (name.find('/', 8) == name.npos ? catalogs : lateCatalogs).emplace_back(file, name);
        else
            others.emplace_back(file, name);
    }
    content = std::make_unique<Content>(std::move(libraries));
    // Cuts off ".lua". Files are added before catalogs, so a file wins over a catalog entry with
    // the same path.
    for (const auto& [file, name] : others) content->Add({.path = name.substr(0, name.size() - 4), .file = file});
    content->AddCatalogs(catalogs);
    content->lateCatalogs = std::move(lateCatalogs);
}

std::string AssetFiles::GameFolder() { return BATH_ASSETS; }

std::string AssetFiles::Missing(const std::string& folder) {
    std::istringstream names{std::string(EmbeddedFile("assets.txt"))};
    for (std::string name; std::getline(names, name);) {
        std::error_code failed;
        fs::path missing = fs::path(folder) / name;
        // On an error file_size returns the largest number, not 0, so the error has to be checked
        // as well.
        if (fs::file_size(missing, failed) > 0 && !failed) continue;
        // Climbs while the parent is gone or empty, but not above the asset folder, to name the
        // highest folder that is missing.
        const auto isGone = [&](const fs::path& path) {
            return !fs::exists(path, failed) || fs::is_empty(path, failed);
        };
        while (missing != folder && isGone(missing.parent_path())) missing = missing.parent_path();
        return missing;
    }
    return {};
}

// Defined here because the unique_ptr can only delete Content where that type is complete.
AssetFiles::~AssetFiles() = default;

const Value* AssetFiles::Find(std::string_view path) {
    const std::string folded = Folded(path);
    auto found = content->entries.find(folded);
    if (found == content->entries.end() && !content->lateCatalogs.empty()) {
        // The list is emptied before it is read, so the late catalogs are read at most once,
        // however many paths are missing.
        content->AddCatalogs(std::exchange(content->lateCatalogs, {}));
        found = content->entries.find(folded);
    }
    if (found == content->entries.end() || found->second.failed) return nullptr;
    Content::Entry& entry = found->second;
    if (!entry.value) {
        // A failure is remembered, so later calls return null without running the file again.
        entry.failed = !Guarded("asset " + entry.path, [&] { entry.value = content->Load(entry); });
        if (entry.failed) return nullptr;
    }
    // Stays valid until Forget, even when late catalogs add entries, since the map doesn't move
    // them.
    return &*entry.value;
}

void AssetFiles::Prepare(std::string_view path) {
    const auto found = content->entries.find(Folded(path));
    if (found == content->entries.end()) return;
    Content::Entry& entry = found->second;
    // Catalog entries have no file: their values live in the main Lua state, which a second thread
    // must not use.
    if (entry.value || entry.failed || entry.coming.valid() || entry.file.empty()) return;
    // The thread gets an interpreter of its own and copies of the names, and shares only the
    // libraries, which are const.
    entry.coming = std::async(std::launch::async,
                              [&libraries = content->libraries, file = entry.file, name = entry.path + ".lua"] {
                                  Interpreter lua(libraries, false);
                                  lua.Run(file, name);
                                  return lua.Take();
                              });
}

bool AssetFiles::IsComing(std::string_view path) const {
    const auto found = content->entries.find(Folded(path));
    // A wait of zero seconds only asks. Once the thread is done this is false, although IsLoaded
    // stays false until Find takes the result.
    return found != content->entries.end() && found->second.coming.valid() &&
           found->second.coming.wait_for(std::chrono::seconds(0)) != std::future_status::ready;
}

bool AssetFiles::IsLoaded(std::string_view path) const {
    const auto found = content->entries.find(Folded(path));
    // A failed asset counts too, as Find answers for it at once.
    return found != content->entries.end() && (found->second.value || found->second.failed);
}

void AssetFiles::Forget(std::string_view path) {
    const auto found = content->entries.find(Folded(path));
    // Pointers from Find end here. A failure stays remembered, and a result still coming is kept
    // for the next Find.
    if (found != content->entries.end()) found->second.value.reset();
    lua_gc(content->lua.state, LUA_GCCOLLECT);
}
