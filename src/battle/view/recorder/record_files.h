// The files that recordings of battles live in, enciphered JSON documents. They are written on another thread, each one
// whole or not at all, and the newest document of a path wins. Everything else first waits for what is still to be
// written, so that no late write brings back what was deleted.
#pragma once
#include <functional>
#include <optional>
#include <string>

#include "engine/data/json.h"

namespace battle {
struct RecordFiles {
    static void Write(const std::string& path, engine::Json document);  // makes missing folders; failures are logged

    // None, with a line in the log: missing, cut or altered. Whoever can decipher can also forge, so what is read is
    // outside input.
    static std::optional<engine::Json> Read(const std::string& path);
    static bool Exists(const std::string& path);
    static void Delete(const std::string& path);                         // a file, or a folder with all that is in it
    static bool Rename(const std::string& from, const std::string& to);  // false, logged: it stays where it was
    static void Flush();

    // For what takes longer: work for that thread, in its turn. It may use nothing here but WriteNow.
    static void Behind(std::function<void()> work);
    static void WriteNow(const std::string& path, const engine::Json& document);  // throws when it can't
};
}  // namespace battle
