// A scene as its tables tell it: who and what appears in it, and its commands. Those up to the next end of a group happen
// together; then the scene waits for the player, for a time, or for nothing.
#pragma once
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "game/scenario/scene_rules.h"

namespace quivel {
struct SceneCommand {
    enum Type {  // by the numbers in the tables
        GroupEnd = -1,
        BgmVolume = 0,
        BgmPlay,
        BgmStop,
        BgmCrossFade,
        EnvironmentSoundVolume,
        EnvironmentSoundPlay,
        EnvironmentSoundStop,
        VoicePlay,
        SePlay,
        SeStop,
        Background,
        Character,
        Effect,
        Message = 15,
        Wait,
        FadeInBlack,
        FadeOutBlack,
        FadeInWhite,
        FadeOutWhite,
        BackgroundStaging,
        Animation,
        MovieVolume = 24,
        MoviePlay,
        BackgroundShake = 27,
        Camera3d,
        Effect3d,
        MessageWindowShow,
        ViewChange,
        ForceEnd,
        TagRegister,
        TagJump,
        Choice,
        Narration,
        SkipEnd
    };
    int type = GroupEnd;
    std::map<int, std::string> args;         // by the key's number; those that are missing are unset
    const std::string* Find(int key) const;  // none: unset
    std::string Text(int key) const;         // "": unset
    float Number(int key, float none) const;
    bool IsTrue(int key) const { return Text(key) == "0"; }  // so the tables mean it
    float Delay() const;                                     // seconds after its group has begun
    bool IsCancelledLate() const;                            // a delayed one that the player has outrun never happens
    bool IsForOlderRules() const;                            // it says something that only they know
    bool IsText() const { return type == Message || type == Narration || type == Choice; }
    std::string TextId() const { return Text(type == Message ? 1 : 0); }
};

struct SceneScript {
    struct Speaker {
        std::string NameTextId, CharacterId;  // "-": none
    };
    struct Background {
        std::string back, front;   // their files; "-": none
        std::string filter = "-";  // over everybody, where older rules hold
    };
    struct Character {
        std::string file, group;  // of a group the speaker stands in front
    };
    struct Effect {
        std::string file;
        float fadeOutTime = 0;
        std::string followee;  // the character whom it follows; "-": nobody
    };
    struct Shake {
        int times;  // 0: until the next group
        float cycleTime, x, y;
    };
    // Rows that can't be read are logged and left out.
    static SceneScript Read(const std::string& params, const std::string& texts, const std::string& names,
                            const std::string& shakes = "");
    const SceneRules& Rules() const { return isForOlderRules ? olderSceneRules : newerSceneRules; }

    bool isForOlderRules = false;                                // some of its commands are
    std::map<std::string, std::string> bgms, environmentSounds;  // their files, by id
    std::map<std::string, Background> backgrounds;
    std::map<std::string, Character> characters;
    std::map<std::string, Effect> effects, characterEffects, effects3d;
    std::map<std::string, Speaker> speakers;
    std::map<std::string, Shake> shakes;
    std::vector<std::string> voices, movies;
    std::vector<SceneCommand> commands;
    std::map<std::string, int> tags;  // the command where each stands
    std::map<std::string, std::string> texts, names;
    std::string TextOf(const std::string& id) const;
    std::string NameOf(const std::string& speaker) const;

    // ---- in which order they happen
    static constexpr int None = -1;
    struct Group {
        std::vector<const SceneCommand*> commands;
        int next = None;  // where the one after it begins; none: this is the last
    };
    Group GroupAt(int begin) const;  // along jumps; one that goes in circles ends there
    int PlaceOf(const std::string& tag) const;
    enum class SkipEndTiming { None, ScenarioEnd, Choice, EndMark };
    static SkipEndTiming SkipEndOf(const SceneCommand&);  // none: he skips on over it
    SkipEndTiming FindSkipEndTiming(int begin) const;     // where the player gets to if he skips from there on

private:
    template <class Visit>
    int Walk(int begin, Visit visit) const;
};
}  // namespace quivel
