// A file with many named blobs and an index: bundles and cue sheets (docs/formats.md).
#pragma once
#include <array>
#include <cstdint>
#include <memory>
#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

namespace engine {
struct ContainerError : std::runtime_error {
    using std::runtime_error::runtime_error;
};

class Container {
public:
    struct Entry {
        std::string path, kind;
        std::uint64_t offset = 0, size = 0;  // offset from the start of the file; unpacked size
        std::optional<std::uint64_t> packed;
        std::array<float, 4> border{};  // left, bottom, right, top
    };
    explicit Container(const std::string& file);  // throws ContainerError if the file is missing or broken
    ~Container();
    Container(const Container&) = delete;

    const std::vector<Entry>& Entries() const { return entries_; }
    const Entry* Find(std::string_view path) const;  // case-sensitive
    std::string Read(const Entry&) const;            // from any thread; throws ContainerError
    std::string ReadStart(const Entry&) const;       // enough to read the size of a picture
    const std::string& File() const { return file_; }

private:
    std::string ReadBytes(std::uint64_t offset, std::uint64_t size) const;
    std::string file_;
    int handle_;
    std::uint64_t fileSize_ = 0;
    std::vector<Entry> entries_;
};
}  // namespace engine
