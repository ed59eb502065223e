// Encrypted JSON files for recorded battles. Another thread writes them. A file is replaced as a whole, and the newest
// document of a path wins. The other functions first wait for pending writes, so that a late write can't restore a
// deleted file.
#pragma once
#include <functional>
#include <optional>
#include <string>

#include "engine/data/json.h"

namespace battle {
struct RecordFiles {
    static void Write(const std::string& path, engine::Json document);  // creates missing folders; errors are logged

    // Returns none, and logs it, if the file is missing or damaged. Check the content, because anyone who can decrypt
    // the file can also forge it.
    static std::optional<engine::Json> Read(const std::string& path);
    static bool Exists(const std::string& path);
    static void Delete(const std::string& path);  // a file, or a folder with its content
    // false if it failed; the file is unchanged and the error is logged
    static bool Rename(const std::string& from, const std::string& to);
    static void Flush();

    // Runs longer work on the writing thread, after pending writes. Of this class, it may only call WriteNow.
    static void Behind(std::function<void()> work);
    static void WriteNow(const std::string& path, const engine::Json& document);  // throws if it fails
};
}  // namespace battle
