// A scene as its tables tell it: who and what appears in it, and its steps, each a few commands that happen together.
#pragma once
#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace quivel {
struct SceneCommand {
    enum Type {  // by the numbers in the tables
        BgmPlay = 1,
        BgmStop = 2,
        SePlay = 8,
        Background = 10,
        Character = 11,
        Message = 15,
        Wait = 16,
        ForceEnd = 32,
        TagRegister = 33,
        TagJump = 34,
        Choice = 35,
        Narration = 36,
        SkipEnd = 37
    };
    int type = 0;
    std::map<int, std::string> args;         // by the key's number; those that are missing are unset
    const std::string* Find(int key) const;  // none: unset
    std::string Text(int key) const;         // "": unset
    float Number(int key, float none) const;
    bool IsTrue(int key) const { return Text(key) == "0"; }  // so the tables mean it
};

struct SceneScript {
    struct Speaker {
        std::string NameTextId, CharacterId;  // "-": none
    };
    // Rows that can't be read are logged and left out.
    static SceneScript Read(const std::string& params, const std::string& texts, const std::string& names);

    std::map<std::string, std::string> bgms, backgrounds, characters;  // their files, by id
    std::map<std::string, Speaker> speakers;
    std::vector<std::vector<SceneCommand>> steps;
    std::map<std::string, std::size_t> tags;  // the step that begins there
    std::map<std::string, std::string> texts;
    std::string TextOf(const std::string& id) const;
};
}  // namespace quivel
