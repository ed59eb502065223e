// A scene from its tables: the characters and other things in it, and its commands. All commands up to the next
// GroupEnd run together. Then the scene waits for the player or for some time, or continues at once.
#pragma once
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "game/scenario/scene_rules.h"

namespace quivel {
struct SceneCommand {
    enum Type {  // with the numbers from the tables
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
    std::map<int, std::string> args;         // by number of the key; missing ones are unset
    const std::string* Find(int key) const;  // null if it is unset
    std::string Text(int key) const;         // "" if it is unset
    float Number(int key, float none) const;
    bool IsTrue(int key) const { return Text(key) == "0"; }  // the tables use 0 for yes
    float Delay() const;                                     // seconds after the start of its group
    bool IsCancelledLate() const;  // if the player continues before its delay is over, it never runs
    bool IsForOlderRules() const;  // uses something that only the older rules have
    bool IsText() const { return type == Message || type == Narration || type == Choice; }
    std::string TextId() const { return Text(type == Message ? 1 : 0); }
};

// Keys of the arguments of commands that have many. Only the older rules use ValidPeriod, ValidTimeSec and PosOffset.
struct CharacterKey {
    static constexpr int DefineId = 0, IsActive = 1, ValidPeriod = 2, ValidTimeSec = 3, PositionX = 4, PositionY = 5,
                         SortingLayerIndex = 6, IsHorizontalDirectionDefault = 7, Scale = 8, Skin = 9, Motion = 10,
                         SkinOnEndVoice = 11, MotionOnEndVoice = 12, ExecutionDelayTime = 13,
                         IsCancelDelayExecution = 15, PosOffsetX = 16, PosOffsetY = 17, PosOffsetZ = 18;
};
struct EffectKey {
    static constexpr int Type = 0, DefineId = 1, IsActive = 2, ValidPeriod = 3, ValidTimeSec = 4, PositionX = 5,
                         PositionY = 6, IsHorizontalDirectionDefault = 7, Scale = CharacterKey::Scale,
                         FolloweeCharacterId = 9, SortingLayerIndex = 12, ExecutionDelayTime = 13, IsVisible = 14,
                         IsCancelDelayExecution = 16, PosOffsetX = 17, PosOffsetY = 18, PosOffsetZ = 19;
};
struct Effect3dKey {
    static constexpr int DefineId = 0, IsActive = 1, PositionX = 3, RotationX = 6, Scale = 9, ExecutionDelayTime = 10;
};
struct Camera3dKey {
    static constexpr int IsActive = 0, PositionX = 1, RotationX = 4, FieldOfView = 7, NearClip = 8, FarClip = 9,
                         ExecutionDelayTime = 10;
};
struct ChoiceKey {
    static constexpr int TextId = 0, JumpDestinationTag = 1, IsFailure = 2, UnlockChapterId = 3;
};

struct SceneScript {
    struct Speaker {
        std::string NameTextId, CharacterId;  // "-": none
    };
    struct Background {
        std::string back, front;   // names of files; "-": none
        std::string filter = "-";  // above all characters; only in the older rules
    };
    struct Character {
        std::string file, group;  // in a group, the speaker stands in front
    };
    struct Effect {
        std::string file;
        float fadeOutTime = 0;
        std::string followee;  // the character that it follows; "-": none
    };
    struct Shake {
        int times;  // 0: until the next group
        float cycleTime, x, y;
    };
    // Bad rows are logged and left out.
    static SceneScript Read(const std::string& params, const std::string& texts, const std::string& names,
                            const std::string& shakes = "");
    const SceneRules& Rules() const { return isForOlderRules ? olderSceneRules : newerSceneRules; }

    bool isForOlderRules = false;                                // some of its commands need them
    std::map<std::string, std::string> bgms, environmentSounds;  // names of files, by id
    std::map<std::string, Background> backgrounds;
    std::map<std::string, Character> characters;
    std::map<std::string, Effect> effects, characterEffects, effects3d;
    std::map<std::string, Speaker> speakers;
    std::map<std::string, Shake> shakes;
    std::vector<std::string> voices, movies;
    std::vector<SceneCommand> commands;
    std::map<std::string, int> tags;  // index of the command after each tag
    std::map<std::string, std::string> texts, names;
    std::string TextOf(const std::string& id) const;
    std::string NameOf(const std::string& speaker) const;

    // ---- order of the commands
    static constexpr int None = -1;
    struct Group {
        std::vector<const SceneCommand*> commands;
        int next = None;  // index of the next group; None: this is the last one
    };
    Group GroupAt(int begin) const;  // follows jumps; ends if they form a circle
    int PlaceOf(const std::string& tag) const;
    enum class SkipEndTiming { None, ScenarioEnd, Choice, EndMark };
    static SkipEndTiming SkipEndOf(const SceneCommand&);  // None: skipping continues after this command
    SkipEndTiming FindSkipEndTiming(int begin) const;     // where skipping from this command ends

private:
    template <class Visit>
    int Walk(int begin, Visit visit) const;
};
}  // namespace quivel
