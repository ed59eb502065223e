/*
 * Loads whole files into strings and swaps new content into place through a temporary file beside
 * the target. A failed read gives an empty optional, a failed write a log entry and false. The two
 * functions share no state.
 */
#include "files.h"

#include <fcntl.h>
#include <unistd.h>

#include <cerrno>
#include <cstring>
#include <filesystem>
#include <fstream>

#include "log.h"

namespace engine {
std::optional<std::string> ReadFile(const std::string& path) {
    std::error_code error;
    if (!std::filesystem::is_regular_file(path, error)) return std::nullopt;
    std::ifstream in(path, std::ios::binary);
    if (!in) return std::nullopt;
    std::string content;
    // Asks for one byte more than the size, so that an unchanged file of 10 bytes ends within a
    // request for 11 and one pass is enough. If all 11 arrive, further passes follow.
    auto const size = std::filesystem::file_size(path, error);
    // the file may have grown in the meantime
    for (std::size_t room = error ? 65536 : std::size_t(size) + 1; in; room = 65536) {
        auto const before = content.size();
        content.resize(before + room);
        in.read(content.data() + before, std::streamsize(room));
        content.resize(before + std::size_t(in.gcount()));
    }
    return in.bad() ? std::nullopt : std::optional(std::move(content));
}

bool ReplaceFile(const std::string& path, std::string_view content) {
    auto fail = [&](const std::string& fresh) {
        LogError("cannot write " + path + ": " + std::strerror(errno));
        if (!fresh.empty()) ::unlink(fresh.c_str());
        return false;
    };
    std::error_code error;
    if (auto const folder = std::filesystem::path(path).parent_path(); !folder.empty())
        std::filesystem::create_directories(folder, error);
    std::string const fresh = path + ".new";
    int const file = ::open(fresh.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0600);
    if (file < 0) return fail({});
    bool ok = true;
    while (ok && !content.empty()) {
        auto const done = ::write(file, content.data(), content.size());
        if (done > 0)
            content.remove_prefix(std::size_t(done));
        else
            ok = done < 0 && errno == EINTR;
    }
    // Flushed before the rename, so that the final name never stands for data still waiting to be
    // written.
    ok = ok && ::fsync(file) == 0;
    // Kept because close may overwrite errno, which fail reports.
    int const why = errno;
    if (::close(file) != 0 && ok) return fail(fresh);
    if (!ok) errno = why;
    if (!ok || std::rename(fresh.c_str(), path.c_str()) != 0) return fail(fresh);
    return true;
}
}  // namespace engine
