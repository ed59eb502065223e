/*
 * Hands a page to the separate program page_layout and turns its answer back into a Page. LayOut
 * packs the Source as MessagePack, Run passes it in as standard input and collects standard
 * output, both through memory files, and Page::From unpacks the result. The fields travel by
 * position and without names, so ToJson and From must change together, and both programs must
 * agree on the order. The calling thread waits until the program has ended.
 */
#include "page.h"

#include <fcntl.h>
#include <spawn.h>
#include <sys/mman.h>
#include <sys/wait.h>
#include <unistd.h>

#include <cerrno>
#include <filesystem>
#include <utility>

#include "engine/core/files.h"
#include "engine/core/log.h"
#include "engine/data/json.h"

extern char** environ;

namespace engine {
namespace {
// A file that exists only in memory.
class MemoryFile {
public:
    ~MemoryFile() { close(number); }
    // Opening this path gives a new read position at the start, while number shares its position
    // with the child that wrote the file.
    std::string Path() const { return "/proc/self/fd/" + std::to_string(number); }
    int const number = memfd_create("page", MFD_CLOEXEC);
};

// Starts the program, and returns what it wrote, or none if it failed.
std::optional<std::string> Run(const std::string& program, std::string_view input) {
    MemoryFile const from, to;
    // pwrite leaves the file position at 0. The child shares that position, so after a plain write
    // it would start reading at the end.
    if (pwrite(from.number, input.data(), input.size(), 0) != ssize_t(input.size())) return {};
    posix_spawn_file_actions_t files;
    posix_spawn_file_actions_init(&files);
    posix_spawn_file_actions_adddup2(&files, from.number, STDIN_FILENO);
    posix_spawn_file_actions_adddup2(&files, to.number, STDOUT_FILENO);
    // If the program crashes, its messages stay out of the log.
    posix_spawn_file_actions_addopen(&files, STDERR_FILENO, "/dev/null", O_WRONLY, 0);
    std::string name = program;
    char* const arguments[] = {name.data(), nullptr};
    pid_t process = 0;
    bool const isStarted = posix_spawn(&process, program.c_str(), &files, nullptr, arguments, environ) == 0;
    posix_spawn_file_actions_destroy(&files);
    int state = 0;
    if (!isStarted) return {};
    while (waitpid(process, &state, 0) < 0)
        if (errno != EINTR) return {};
    // state is 0 just for a normal exit with code 0; a crash gives another value, and the output
    // is then ignored.
    return state == 0 ? ReadFile(to.Path()) : std::nullopt;
}
}  // namespace

// ---- for the game and for page_layout, which exchange these as data

Json Page::Source::ToJson() const {
    Json loaded;
    for (auto const& [address, size] : sizes) loaded.Add(Json::Array{address, size.x, size.y});
    return Json::Array{html, url, style, language, width, height, loaded};
}
Page::Source Page::Source::From(const Json& json) {
    Source source{json[0].ToText(), json[1].ToText(), json[2].ToText(),
                  json[3].ToText(), json[4].ToInt(),  json[5].ToInt()};
    for (auto const& loaded : json[6].Items())
        source.sizes[loaded[0].ToText()] = {loaded[1].ToFloat(), loaded[2].ToFloat()};
    return source;
}
Json Page::ToJson() const {
    Json all = Json::EmptyArray();
    for (auto const& p : parts)
        all.Add(Json::Array{p.rect.x, p.rect.y, p.rect.width, p.rect.height, ToRgba(p.color), p.text, p.tags,
                            p.fontSize, p.picture, p.link});
    return Json::Array{height, pictures, all};
}
Page Page::From(const Json& json) {
    Page page{.height = json[0].ToInt()};
    for (auto const& address : json[1].Items()) page.pictures.push_back(address.ToText());
    // The colour is read as a long value, because one with the highest bit set, such as
    // 0xFFFFFFFF, doesn't fit in a 32-bit int.
    for (auto const& p : json[2].Items())
        page.parts.push_back({{p[0].ToFloat(), p[1].ToFloat(), p[2].ToFloat(), p[3].ToFloat()},
                              FromRgba(std::uint32_t(p[4].ToLong())),
                              p[5].ToText(),
                              p[6].ToText(),
                              p[7].ToInt(),
                              p[8].ToText(),
                              p[9].ToText()});
    return page;
}

std::optional<Page> Page::LayOut(const Source& source) {
    // The link names the running program, so page_layout is looked for beside it, whatever the
    // working directory is.
    auto const program = std::filesystem::read_symlink("/proc/self/exe").parent_path() / "page_layout";
    auto const answer = Run(program, source.ToJson().ToMessagePack());
    if (answer) return From(Json::FromMessagePack(*answer));
    LogWarning("a page can't be laid out: " + source.url.substr(0, source.url.find('?')));  // without the session's id
    return {};
}
}  // namespace engine
