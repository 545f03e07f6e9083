#pragma once
#include <functional>
#include <string>
#include <string_view>

// What the program remembers between two starts: texts by key, one file a key, in a folder that one program at a time
// uses. Each has older ones beside it, which take its place when it is damaged. A thread of its own writes them, so
// that no frame waits for the disk; whenever the program or the device stops, a file is whole.
class Prefs {
public:
    // Throws when another program uses the folder, or when a file in it can't be read: it may be somebody's only game.
    static void Open(std::string folder);
    static const std::string& Folder();
    static std::string PathOf(std::string_view key);

    static bool Has(std::string_view key);
    static std::string Get(std::string_view key);  // empty when there is none
    // Hands the texts of the key to `use`, the newest first, until it takes one; it throws when it can't. False: there
    // is none that it takes. With isDamagedToo they come as they are, also those that are known to be damaged.
    using Use = std::function<void(const std::string& text)>;
    static bool Read(std::string_view key, const Use& use, bool isDamagedToo = false);

    static void Set(std::string_view key, std::string_view text);  // what can't be written is tried again at the next
    static void Wait();                                            // until all is written that can be
    static void SetAside(std::string_view key);                    // the files stay, under a name of their own
    static void Delete(std::string_view key);

    // What happened to the files since the last call, for the player.
    enum class News { None, OlderRead, DamagedRead, CantWrite };
    static News TakeNews();
};
