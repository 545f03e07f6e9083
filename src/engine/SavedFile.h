#pragma once
#include <string>
#include <string_view>
#include <vector>

// A file of the player that is never lost. It is replaced as a whole, and older ones stay beside it: the one before,
// that of this start, of an hour ago (half an hour at least), and the last of the day before. Records carry a checksum,
// as one more member at their end: it tells of damage that still reads.
class SavedFile {
public:
    explicit SavedFile(std::string path) : path(std::move(path)) {}

    bool Exists() const;                      // throws when it can't be opened
    std::vector<std::string> Copies() const;  // the file and its older ones, the newest first
    static std::string TextOf(const std::string& copy, bool isDamagedToo = false);  // else it throws when it is damaged

    // The text is on the disk then; when this throws, the file is as it was. What is replaced becomes an older one.
    enum class Replaced { Kept, KeptAsStart, Dropped };
    void Write(std::string_view text, Replaced replaced) const;
    std::string CopyDamaged() const;  // to a name of its own, which it returns
    void SetAside() const;            // with its older ones, to a name of their own
    void Delete() const;

private:
    std::string Beside(std::string_view mark) const;
    std::string FreeName(std::string_view mark) const;
    void Keep(std::string_view mark) const;
    void KeepForHour() const;

    std::string path;
};
