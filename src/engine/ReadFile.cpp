/*
 * Reads up to `most` bytes in parts of at most 64 KiB and turns a failed call into an exception
 * with its errno.
 */
#include "engine/ReadFile.h"

#include <fcntl.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <system_error>

std::string ReadFile(const std::string& path, size_t most) {
    const auto fail = [&] { throw std::system_error(errno, std::generic_category(), "can't read " + path); };
    const int file = ::open(path.c_str(), O_RDONLY | O_CLOEXEC);
    if (file < 0) fail();
    std::string text;
    ssize_t length = 1;
    for (char part[65536]; length > 0 && text.size() < most;) {
        length = ::read(file, part, std::min(sizeof part, most - text.size()));
        text.append(part, size_t(std::max<ssize_t>(length, 0)));
    }
    // close may change errno, which fail() puts into the exception.
    const int error = errno;
    ::close(file);
    errno = error;
    if (length < 0) fail();
    return text;
}
