/*
 * Reads and replaces files through POSIX descriptors. Reading continues until the system reports
 * the end; replacing writes a second file, syncs it, renames it over the old one and then syncs
 * the folder.
 */
#include "framework/util/files.h"

#include <fcntl.h>
#include <unistd.h>

#include <system_error>

namespace quivel {
namespace {
// Closes the descriptor on every way out, including exceptions.
struct File {
    int fd;
    ~File() {
        if (fd >= 0) close(fd);
    }
};
[[noreturn]] void Fail(const std::filesystem::path& path) {
    throw std::system_error(errno, std::generic_category(), path.string());
}
}  // namespace

std::optional<std::string> ReadFile(const std::filesystem::path& path) {
    File const file{open(path.c_str(), O_RDONLY | O_CLOEXEC)};
    if (file.fd < 0) return {};
    std::string content;
    std::error_code error;
    // Only a hint that saves allocations. If the size is unknown or the file grows, the loop still
    // reads to the end.
    if (auto const size = std::filesystem::file_size(path, error); !error) content.reserve(size + 1);
    for (std::size_t length = 0;; length = content.size()) {
        // Leaves room for at least 4096 bytes, since a read of length 0 would look like the end of
        // the file.
        content.resize(std::max<std::size_t>(content.capacity(), length + 4096));
        auto const got = read(file.fd, content.data() + length, content.size() - length);
        if (got < 0 && errno != EINTR) return {};
        content.resize(length + std::max<ssize_t>(got, 0));
        if (got == 0) return content;
    }
}

void ReplaceFile(const std::filesystem::path& path, std::string_view content) {
    auto const fresh = path.string() + ".new";
    {
        // O_TRUNC discards what an interrupted attempt may have left.
        File const file{open(fresh.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0600)};
        if (file.fd < 0) Fail(fresh);
        while (!content.empty()) {
            auto const written = write(file.fd, content.data(), content.size());
            if (written < 0 && errno != EINTR) Fail(fresh);
            // A write may take only part of the content. After an interruption by a signal nothing
            // is removed, and the loop tries again.
            content.remove_prefix(std::max<ssize_t>(written, 0));
        }
        // The content must be on the disk before the rename, or a crash could leave the final name
        // with incomplete data.
        if (fsync(file.fd) < 0) Fail(fresh);
    }
    std::filesystem::rename(fresh, path);
    File const folder{open(path.parent_path().empty() ? "." : path.parent_path().c_str(), O_RDONLY | O_CLOEXEC)};
    // Makes the rename itself durable. A failure is ignored, as the new file is already in place.
    if (folder.fd >= 0) fsync(folder.fd);
}
}  // namespace quivel
