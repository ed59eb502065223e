#include "resources.h"

#include <filesystem>
#include <map>
#include <optional>

#include "background.h"
#include "engine/core/files.h"
#include "engine/core/log.h"
#include "engine/render/renderer.h"
#include "engine/text/unicode.h"
#include "loader.h"
#include "photo.h"
#include "unread_picture.h"

namespace engine {
namespace {
namespace fs = std::filesystem;

// The kind of a file depends on its ending. Longer endings come first.
struct Ending {
    std::string_view ending, kind;
};
constexpr Ending endings[] = {
    {".template.json", "template"},
    {".material.json", "material"},
    {".mesh.json", "mesh"},
    {".figure.json", "figure"},
    {".motions.json", "motions"},
    {".sprite.json", ""},
    {".atlas.json", "atlas"},
    {".sprite.png", "sprite"},
    {".json", "text"},
    {".txt", "text"},
    {".csv", "text"},
    {".xml", "text"},
    {".png", "texture"},
    {".ttf", "font"},
    {".otf", "font"},
    {".ogg", "sound"},
};

struct Source {
    std::string name, path;  // full path; path in the folder, without ending
    std::string_view kind;
};
struct File : Source {
    std::unique_ptr<Asset> asset;
    bool tried = false;
};

struct Folder {
    std::multimap<std::string, File, std::less<>> files;  // by lower-case path
    static Folder& Get() {
        static Folder folder;
        return folder;
    }
};

bool IsPicture(const Source& file) { return file.kind == "texture" || file.kind == "sprite"; }

// Runs on any thread. Of a picture without pixels, only the size is read.
Decoded ReadAndDecode(const Source& file, bool withPixels) {
    auto bytes = ReadFile(file.name);
    if (!bytes) throw std::runtime_error("can't be read");
    Container::Entry entry{file.path, std::string(file.kind), 0, 0, {}, {}};
    if (file.kind == "sprite")
        if (auto const more = ReadFile(fs::path(file.name).replace_extension(".json")))
            if (auto const json = Json::Parse(*more); auto* border = json.Find("border"))
                for (std::size_t i = 0; i < 4; ++i) entry.border[i] = (*border)[i].ToFloat();
    if (withPixels || !IsPicture(file)) return Decode(entry, std::move(*bytes));
    Decoded decoded{.path = entry.path, .kind = entry.kind, .border = entry.border};
    decoded.image = ReadPicture(*bytes, false);
    return decoded;
}

// decode: returns the decoded file, or throws
template <class Function>
void Load(File& file, Function decode) {
    file.tried = true;  // set it first, because an atlas that names itself would load forever
    try {
        std::vector<Decoded> decoded;
        decoded.push_back(decode());
        if (file.kind == "atlas" || file.kind == "figure") LoadResource<Texture>(decoded[0].json["texture"].ToText());
        if (file.kind == "material")
            if (auto* textures = decoded[0].json.Find("textures"))
                for (auto& t : textures->Members()) LoadResource<Texture>(t.value.ToText());
        auto made = MakeAssets(std::move(decoded));
        if (!made.empty()) file.asset = std::move(made[0]);
    } catch (const std::exception& e) { LogError(file.name + ": " + e.what()); }
}

Texture* PictureOf(const File& file) { return dynamic_cast<Texture*>(file.asset.get()); }
File* FindUnreadPicture(const std::string& path) {
    auto const [from, to] = Folder::Get().files.equal_range(path);
    for (auto at = from; at != to; ++at) {
        auto& file = at->second;
        if (!IsPicture(file)) continue;
        auto const* const loaded = PictureOf(file);
        if (loaded ? !loaded->gpu && loaded->pixels.empty() : !file.tried) return &file;
    }
    return nullptr;
}
void Refill(Texture& texture, Decoded decoded) {
    if (decoded.image.width == texture.width && decoded.image.height == texture.height)
        texture.pixels = std::move(decoded.image.pixels);
}
}  // namespace

void SetResourceFolder(const std::string& folder) {
    auto& files = Folder::Get().files;
    files.clear();
    std::error_code error;
    for (fs::recursive_directory_iterator at(folder, error), end; !error && at != end; at.increment(error)) {
        if (!at->is_regular_file(error)) continue;
        std::string const path = at->path().lexically_relative(folder).generic_string();
        for (auto& [ending, kind] : endings)
            if (path.ends_with(ending)) {
                std::string const plain = path.substr(0, path.size() - ending.size());
                if (!kind.empty())
                    files.emplace(ToLowerCase(plain), File{{at->path().string(), plain, kind}, nullptr, false});
                break;
            }
    }
    if (error) LogError("resources: " + folder + ": " + error.message());
}

std::vector<Asset*> LoadResources(std::string_view path) {
    std::vector<Asset*> found;
    auto const [from, to] = Folder::Get().files.equal_range(ToLowerCase(path));
    for (auto at = from; at != to; ++at) {
        if (auto& file = at->second; !file.tried) Load(file, [&file] { return ReadAndDecode(file, false); });
        if (at->second.asset) found.push_back(at->second.asset.get());
    }
    return found;
}

Routine LoadPicturesAhead(std::vector<std::string> paths) {
    if (!arePicturesSeen) co_return;
    for (auto& path : paths) {
        path = ToLowerCase(path);
        auto const* const source = FindUnreadPicture(path);
        if (!source) continue;
        auto const decoded = std::make_shared<Pending<std::optional<Decoded>>>();
        RunInBackground([decoded, source = Source(*source)] {
            try {
                decoded->result = ReadAndDecode(source, true);
            } catch (const std::exception&) {}  // logged when something needs the picture
            return [decoded] { decoded->isDone = true; };
        });
        co_await decoded;
        auto* const file = FindUnreadPicture(path);
        if (!file || !decoded->result) continue;
        if (auto* const texture = PictureOf(*file)) {
            Refill(*texture, std::move(*decoded->result));
            if (auto* const renderer = Renderer::Current()) renderer->Take(*texture);
        } else {
            Load(*file, [&decoded] { return std::move(*decoded->result); });
        }
    }
}

void ReleaseResources(std::string_view start) {
    std::string const path = ToLowerCase(start);
    auto const& files = Folder::Get().files;
    for (auto at = files.lower_bound(path); at != files.end() && at->first.starts_with(path); ++at) {
        auto* const texture = PictureOf(at->second);
        if (!texture) continue;
        std::vector<std::uint8_t>().swap(texture->pixels);
        texture->gpu = 0;  // the renderer frees its copy
    }
}

void ReadPixels(Texture& texture) {
    auto const [from, to] = Folder::Get().files.equal_range(ToLowerCase(texture.path));
    for (auto at = from; at != to; ++at)
        if (at->second.asset.get() == &texture) try {
                Refill(texture, ReadAndDecode(at->second, true));
            } catch (const std::exception& e) { LogError(at->second.name + ": " + e.what()); }
}

std::vector<std::string> ResourcePaths(std::string_view folder) {
    std::vector<std::string> paths;
    std::string below = ToLowerCase(folder);
    if (!below.empty() && !below.ends_with('/')) below += '/';
    auto const& files = Folder::Get().files;
    for (auto at = files.lower_bound(below); at != files.end() && at->first.starts_with(below); ++at)
        if (paths.empty() || paths.back() != at->first) paths.push_back(at->first);
    return paths;
}
}  // namespace engine
