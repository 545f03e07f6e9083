/*
 * Replaces one file as a whole and keeps older versions beside it under marked names. A write
 * fills a fresh file first, then gives the present one its older names, and a last rename puts the
 * fresh one in its place. Records get a checksum on the way out; reading checks it and takes it
 * off again. Most failures of the system become exceptions built from errno, while those of
 * keeping an older version are passed over.
 */
#include "engine/SavedFile.h"

#include <fcntl.h>
#include <fmt/format.h>
#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <ctime>
#include <filesystem>
#include <system_error>

#include "engine/Json.h"
#include "engine/ReadFile.h"

namespace fs = std::filesystem;

namespace {
constexpr std::string_view olderMarks[] = {"before", "start", "hour", "next-hour", "day"};
constexpr size_t longest = 1 << 20;
constexpr std::string_view sumStart = "\"checksum\":\"", sumEnd = "\"}";
// 12 characters before the digits, 16 digits and 2 after them: the last 30 characters of a record.
constexpr size_t sumDigits = 16, sumLength = sumStart.size() + sumDigits + sumEnd.size();

// Takes errno as it stands, so nothing that may change it belongs between the failed call and this
// one.
[[noreturn]] void Fail(const std::string& what) { throw std::system_error(errno, std::generic_category(), what); }

class File {
public:
    File(const std::string& path, int flags) : number(::open(path.c_str(), flags | O_CLOEXEC, 0666)) {
        if (number < 0) Fail(path);
    }
    ~File() { ::close(number); }
    File(const File&) = delete;
    const int number;
};

void WriteNew(const std::string& path, std::string_view text) {
    const File file(path, O_WRONLY | O_CREAT | O_TRUNC);
    // One call may take only a part of the text; the loop goes on with the rest.
    while (!text.empty()) {
        const ssize_t length = ::write(file.number, text.data(), text.size());
        if (length < 0) Fail(path);
        text.remove_prefix(size_t(length));
    }
    // The content must be on the disk before Write renames the file, or a power cut could leave
    // the name with nothing behind it.
    if (::fsync(file.number) != 0) Fail(path);
}

std::time_t TimeOf(const std::string& path) {  // of the last change; 0: there is no such file
    struct stat info {};
    return ::stat(path.c_str(), &info) == 0 ? info.st_mtime : 0;
}

std::string TextOfTime(std::time_t time, const char* format) {
    std::tm local{};
    char text[32];
    return {text, std::strftime(text, sizeof text, format, localtime_r(&time, &local))};
}

// The end counts too, so a record that has lost its beginning is still parsed, and refused.
bool IsJson(std::string_view text) { return text.starts_with('{') || text.starts_with('[') || text.ends_with('}'); }

std::string SumOf(std::string_view text) {  // FNV-1a
    uint64_t sum = 0xcbf29ce484222325;
    // Without the cast, characters above 127 would be widened as negative numbers where char is
    // signed, and the sum would differ.
    for (const char c : text) sum = (sum ^ uint8_t(c)) * 0x100000001b3;
    return fmt::format("{:016x}", sum);
}

std::string WithSum(std::string_view text) {
    if (!text.starts_with('{') || !text.ends_with('}')) return std::string(text);
    text.remove_suffix(1);
    // {"a":1} becomes {"a":1,"checksum":"..."}, with the sum taken over {"a":1 without its brace.
    // An empty object gets no comma.
    return fmt::format("{}{}{}{}{}", text, text == "{" ? "" : ",", sumStart, SumOf(text), sumEnd);
}

bool HasSum(std::string_view text) {
    return text.size() > sumLength && text.ends_with(sumEnd) &&
           text.substr(text.size() - sumLength).starts_with(sumStart);
}

std::string WithoutSum(std::string_view text) {
    if (!HasSum(text)) return std::string(text);
    text.remove_suffix(sumLength);
    if (text.ends_with(',')) text.remove_suffix(1);
    return std::string(text) + '}';
}
}  // namespace

std::string SavedFile::Beside(std::string_view mark) const {
    return fmt::format("{}.{}.json", fs::path(path).replace_extension().string(), mark);
}

// A name that tells when it was given.
std::string SavedFile::FreeName(std::string_view mark) const {
    const std::string time = std::string(mark) + TextOfTime(std::time(nullptr), "%Y-%m-%d-%H%M%S");
    std::string name = time;
    // A link that points nowhere counts as taken too. A second name within the same second ends in
    // "-2".
    for (int i = 2; fs::exists(fs::symlink_status(Beside(name))); i++) name = fmt::format("{}-{}", time, i);
    return name;
}

bool SavedFile::Exists() const {
    struct stat info {};
    if (::lstat(path.c_str(), &info) != 0) {
        if (errno == ENOENT) return false;
        Fail(path);
    }
    ReadFile(path, 1);
    return true;
}

std::vector<std::string> SavedFile::Copies() const {
    std::vector<std::string> copies;
    for (const std::string_view mark : olderMarks)
        if (TimeOf(Beside(mark)) != 0) copies.push_back(Beside(mark));
    // Versions of the same age keep the order of olderMarks. The file itself goes first, whatever
    // its time.
    std::ranges::stable_sort(copies, std::greater(), TimeOf);
    if (Exists()) copies.insert(copies.begin(), path);
    return copies;
}

std::string SavedFile::TextOf(const std::string& copy, bool isDamagedToo) {
    const std::string text = ReadFile(copy, longest + 1), content = WithoutSum(text);
    if (isDamagedToo) return content;
    if (text.empty()) throw std::runtime_error("it is empty");
    if (text.size() > longest) throw std::runtime_error("it is too long");
    if (text.find('\0') != text.npos) throw std::runtime_error("it has holes");
    // The sum is put on again and the whole text compared. A text without one passes this line.
    if (HasSum(text) && WithSum(content) != text) throw std::runtime_error("its checksum is wrong");
    if (IsJson(text)) json::Parse(text);
    return content;
}

// The older file and this one are the same one on the disk until the next is written.
void SavedFile::Keep(std::string_view mark) const {
    // The older name changes only by the rename, so it holds either its last version or the new
    // one, never half a copy. If both names already are the same file, rename leaves both, and the
    // last line removes the extra one.
    const std::string older = Beside(mark), fresh = older + ".new";
    std::error_code error;
    fs::remove(fresh, error);
    fs::create_hard_link(fs::canonical(path, error), fresh, error);
    // Where no link can be made, a copy does. It gets the time of the original, because Copies,
    // KeepForHour and Write judge versions by their time.
    if (error && fs::copy_file(path, fresh, error)) fs::last_write_time(fresh, fs::last_write_time(path, error), error);
    if (!error) fs::rename(fresh, older, error);
    fs::remove(fresh, error);
}

// One waits beside that of an hour ago, and takes its place when it is half an hour old itself.
void SavedFile::KeepForHour() const {
    constexpr std::time_t halfHour = 1800;
    const std::string next = Beside("next-hour");
    // A version from 10:00 waits until 10:30, then becomes "hour", and the present file waits
    // next. A missing one has time 0 and so counts as old; abs lets one from far in the future go
    // as well, after the clock was put back.
    if (std::abs(std::time(nullptr) - TimeOf(next)) < halfHour) return;
    std::error_code error;  // the first time there is none
    fs::rename(next, Beside("hour"), error);
    Keep("next-hour");
}

void SavedFile::Write(std::string_view text, Replaced replaced) const {
    // A link stays a link: the file it points to is replaced. The fresh file lies in the same
    // folder, since rename can't cross file systems.
    const std::string target = fs::is_symlink(path) ? fs::canonical(path).string() : path, fresh = target + ".new";
    WriteNew(fresh, WithSum(text));
    if (const std::time_t last = TimeOf(target); last == 0) {
        SetAside();  // what is left of an earlier game
    } else if (replaced != Replaced::Dropped) {
        constexpr const char* day = "%F";
        if (replaced == Replaced::KeptAsStart) Keep("start");
        KeepForHour();
        // With the last change at 23:50 and this one at 00:05, the last is kept as that of its
        // day. All of these Keep calls must come before the rename below, while the path still
        // names the old version.
        if (TextOfTime(last, day) != TextOfTime(TimeOf(fresh), day)) Keep("day");
        Keep("before");
    }
    if (std::rename(fresh.c_str(), target.c_str()) != 0) Fail(target);
    const File folder(fs::path(target).parent_path(), O_RDONLY | O_DIRECTORY);
    // The rename itself is on the disk only when the folder is.
    if (::fsync(folder.number) != 0) Fail(target);
}

std::string SavedFile::CopyDamaged() const {
    const std::string mark = FreeName("damaged-");
    Keep(mark);
    return Beside(mark);
}

void SavedFile::SetAside() const {
    // The new name takes marks as well: game.json moves to game.2024-01-31-120000.json, and its
    // "day" to game.2024-01-31-120000.day.json.
    const SavedFile kept(Beside(FreeName("")));
    for (const std::string_view mark : olderMarks)
        if (TimeOf(Beside(mark)) != 0) fs::rename(Beside(mark), kept.Beside(mark));
    if (fs::exists(fs::symlink_status(path))) fs::rename(path, kept.path);
}

void SavedFile::Delete() const {
    // The file goes last, so it is still there if removing an older one throws.
    for (const std::string_view mark : olderMarks) fs::remove(Beside(mark));
    fs::remove(path);
}
