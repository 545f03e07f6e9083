/*
 * Keeps texts by key as files and lets a thread write them. Set puts a text in the writer's list
 * and returns; functions that look at files or drop a text wait for the thread first, so they
 * never meet a half-done write. A text that failed stays in the list, where reads find it before
 * the files, and is tried again after the next Set. The mutex guards the list, the fault and
 * isRunning; `folder` and `replaced` rely on the waiting instead.
 */
#include "engine/Prefs.h"

#include <fcntl.h>
#include <fmt/format.h>
#include <sys/file.h>
#include <unistd.h>

#include <algorithm>
#include <cctype>
#include <cerrno>
#include <filesystem>
#include <map>
#include <mutex>
#include <thread>
#include <utility>
#include <vector>

#include "engine/Log.h"
#include "engine/SavedFile.h"
#include "engine/StartFault.h"

namespace fs = std::filesystem;

namespace {
std::string folder = ".";
int lock = -1;
Prefs::News news = Prefs::News::None;
bool isFailureTold = false;
std::map<std::string, SavedFile::Replaced, std::less<>> replaced;  // what becomes of the file at the next writing

[[noreturn]] void FailToOpen(const std::string& path, const std::string& why) {
    throw StartFault("start_save", path + ": " + why);
}

SavedFile FileOf(std::string_view key) { return SavedFile(Prefs::PathOf(key)); }

// Writes what waits, in order, and ends. What can't be written goes on waiting.
class Writer {
public:
    ~Writer() { Wait(); }

    void Add(std::string_view key, std::string_view text) {
        const std::scoped_lock guard(mutex);
        // One entry a key: a newer text takes the place of one that still waits, so "1" and then
        // "2" may write "2" alone.
        const auto known = std::ranges::find(waiting, key, &Text::key);
        if (known == waiting.end())
            waiting.push_back({std::string(key), std::string(text)});
        else
            known->text = text;
        if (isRunning) return;
        // The old thread cleared isRunning as its last act under the mutex, so joining it here
        // can't deadlock. Assigning to a std::thread that is still joinable would end the program.
        if (thread.joinable()) thread.join();
        isRunning = true;
        thread = std::thread([this] { Run(); });
    }
    // After this, what is left in `waiting` could not be written, and no other thread touches it,
    // so callers go on without the mutex.
    void Wait() {
        if (thread.joinable()) thread.join();
    }
    const std::string* Unwritten(std::string_view key) {  // after Wait
        const auto known = std::ranges::find(waiting, key, &Text::key);
        return known == waiting.end() ? nullptr : &known->text;
    }
    void Forget(std::string_view key) {
        Wait();
        std::erase_if(waiting, [&](const Text& text) { return text.key == key; });
        replaced.erase(std::string(key));
    }
    void ForgetAll() {
        Wait();
        waiting.clear();
        replaced.clear();
    }
    std::string TakeFault() {
        const std::scoped_lock guard(mutex);
        return std::exchange(fault, {});
    }

private:
    struct Text {
        std::string key, text;
    };

    void Run() {
        std::unique_lock guard(mutex);
        for (size_t next = 0; next < waiting.size();) {
            // A copy, since Add may change the text or move the entries while the disk is busy
            // without the mutex.
            const Text text = waiting[next];
            guard.unlock();
            std::string why;
            try {
                // The first writing of a key since Open finds no entry and takes KeptAsStart,
                // later ones Kept, or Dropped after Read met a damaged file. Kept is set only once
                // Write has returned.
                SavedFile::Replaced& old =
                    replaced.try_emplace(text.key, SavedFile::Replaced::KeptAsStart).first->second;
                FileOf(text.key).Write(text.text, old);
                old = SavedFile::Replaced::Kept;
            } catch (const std::exception& e) {
                why = e.what();
            }
            guard.lock();
            if (!why.empty()) {
                fault = why;
                next++;
            } else if (waiting[next].text == text.text) {
                waiting.erase(waiting.begin() + int(next));
            }
        }
        isRunning = false;
    }

    std::mutex mutex;
    std::thread thread;
    std::vector<Text> waiting;
    std::string fault;
    bool isRunning = false;
};
// Declared after `folder` and `replaced`, so destroyed before them: its destructor waits for the
// thread, which uses both.
Writer writer;
}  // namespace

void Prefs::Open(std::string newFolder) {
    // Before `folder` changes, or waiting texts would land in the new one.
    writer.ForgetAll();
    // Gives up the old lock. Opening the same folder again would otherwise be refused by the
    // program's own lock.
    if (lock >= 0) ::close(lock);
    folder = std::move(newFolder);
    isFailureTold = false;
    std::error_code error;
    fs::create_directories(folder, error);
    lock = ::open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
    if (lock < 0 && errno == ENOENT) return;  // nor can it be made: every write says so
    if (lock < 0) FailToOpen(folder, std::generic_category().message(errno));
    if (::flock(lock, LOCK_EX | LOCK_NB) != 0 && errno == EWOULDBLOCK) throw StartFault("start_running", folder);
    for (const fs::directory_entry& file : fs::directory_iterator(folder))
        if (file.path().extension() == ".json" && !file.path().stem().has_extension()) try {
                SavedFile(file.path()).Exists();
            } catch (const std::system_error& e) {
                FailToOpen(file.path(), e.code().message());
            }
}

const std::string& Prefs::Folder() { return folder; }

std::string Prefs::PathOf(std::string_view key) {
    std::string name;
    for (const char c : key) {
        // The percent sign is escaped too, so different keys get different names: "a.b" becomes
        // "a%2eb", and "a%2eb" becomes "a%252eb".
        const bool plain = std::isalnum(static_cast<unsigned char>(c)) || c == '_' || c == '-';
        name += plain ? std::string(1, c) : fmt::format("%{:02x}", static_cast<unsigned char>(c));
    }
    return folder + "/" + name + ".json";
}

bool Prefs::Has(std::string_view key) {
    writer.Wait();
    return writer.Unwritten(key) || FileOf(key).Exists();
}

std::string Prefs::Get(std::string_view key) {
    std::string found;
    Read(key, [&](const std::string& text) { found = text; });
    return found;
}

bool Prefs::Read(std::string_view key, const Use& use, bool isDamagedToo) {
    if (!Has(key)) return false;
    if (const std::string* text = writer.Unwritten(key)) return use(*text), true;
    const SavedFile file = FileOf(key);
    const std::string path = PathOf(key);
    const auto isUsed = [&](const std::string& copy) {
        try {
            use(SavedFile::TextOf(copy, isDamagedToo));
            return true;
        } catch (const std::exception& e) {
            Log::Warning("{} can't be used: {}", copy, e.what());
            return false;
        }
    };
    const std::vector<std::string> copies = file.Copies();
    // Stops at the first copy that `use` takes; `use` may have thrown on newer ones before, so it
    // must bear being called again.
    const auto used = std::ranges::find_if(copies, isUsed);
    const bool isFound = used != copies.end();
    // Ends quietly when the newest file was taken, or when none was and the caller may still ask
    // for damaged ones. Otherwise the damaged file is copied, and the player hears of it.
    if (isFound ? *used == path && !isDamagedToo : !isDamagedToo) return isFound;
    Log::Warning("{} is damaged and kept as {}; the game goes on with {}", path, file.CopyDamaged(),
                 isFound ? *used : "a new one");
    news = isDamagedToo ? News::DamagedRead : News::OlderRead;
    replaced[std::string(key)] = SavedFile::Replaced::Dropped;
    return isFound;
}

void Prefs::Set(std::string_view key, std::string_view text) { writer.Add(key, text); }
void Prefs::Wait() { writer.Wait(); }

void Prefs::SetAside(std::string_view key) {
    // Drops a waiting text first, or a later write would bring the key back.
    writer.Forget(key);
    try {
        FileOf(key).SetAside();
    } catch (const std::system_error&) {
        throw StartFault("start_fresh", folder);
    }
}

void Prefs::Delete(std::string_view key) {
    writer.Forget(key);
    FileOf(key).Delete();
}

Prefs::News Prefs::TakeNews() {
    if (const std::string fault = writer.TakeFault(); !fault.empty()) {
        Log::Warning("can't save: {}", fault);
        // Faults go to the log each time, but to the player once until the next Open.
        if (!std::exchange(isFailureTold, true)) news = News::CantWrite;
    }
    return std::exchange(news, News::None);
}
