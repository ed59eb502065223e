// What a leader says, and how he looks while he says it. Each side of a seen battle has such an object, from its
// beginning to its end: `battle.Emotion(isPlayer)`. Making an effect shows nothing; play it with
// `battle.PlayNow(effect)`.
//
//     battle.PlayNow(battle.Emotion(false).PlayEmotion(EmotionType::THANK));            // a row of his own table
//     battle.PlayNow(battle.Emotion(false).PlayEmotion(motion, face, voiceId, text));   // whatever he is to say
//     battle.Emotion(false).OnReceive.Set([](EmotionType theirs) { return answer; });   // what the player says to him
//
// An opponent whose emotes the player doesn't want to see keeps silent by himself, and so does everybody while a battle
// is restored. Bodies: emotion.cpp; the wheel with the own side's emotes: emote_wheel.cpp, emote_touch.cpp.
#pragma once
#include <memory>
#include <span>
#include <string>

#include "battle/model/vfx.h"
#include "engine/core/event.h"
#include "engine/core/game_object.h"
#include "game/decks/class_chara_prm.h"

namespace battle {
class ShownBattle;
using EmotionType = quivel::ClassCharaPrm::EmotionType;

class IEmotion {
public:
    using MotionType = quivel::ClassCharaPrm::MotionType;
    using FaceType = quivel::ClassCharaPrm::FaceType;
    static constexpr float DEFAULT_HIDE_TEXT_TIME = 1.5f;  // 0: as long as he speaks
    virtual ~IEmotion() = default;

    virtual Vfx PlayEmotion(EmotionType, float /*hideTextTime*/ = DEFAULT_HIDE_TEXT_TIME) { return {}; }
    // The text may be empty, or "NONE": no balloon.
    virtual Vfx PlayEmotion(MotionType, FaceType, const std::string& /*voiceId*/, const std::string& /*text*/) {
        return {};
    }
    virtual Vfx ReceiveOpponentEmotion(EmotionType) { return {}; }  // the other side has shown this one
    virtual engine::Vec3 LeaderPosition() const { return {}; }

    engine::Event<Vfx(EmotionType)> OnPlay;     // of his table; what it answers is shown with it
    engine::Event<Vfx(EmotionType)> OnReceive;  // the same, of what the other side says
    bool Enable = false;
};

// The own side's, with the wheel from which the player picks one.
class IPlayerEmotion : public IEmotion {
public:
    using Object = engine::GameObject;
    virtual std::span<const engine::Ref<Object>> IconObjects() const { return {}; }  // none before they are loaded
    virtual Vfx LoadResource() { return {}; }
    virtual Vfx ShowButtons() { return {}; }
    virtual Vfx HideButtons(Object* /*chosen: it stays a little longer*/ = nullptr) { return {}; }
    virtual void CancelShowButtons() {}
    virtual void ResetPlayCount() {}  // his turn begins: he may emote again
    virtual void AddPlayCount() {}
    virtual void FocusIcon(Object*) {}  // none: no icon
    virtual void UnfocusAllIcons() {}
    virtual Vfx PlayEmotionFromIconObject(Object*) { return {}; }
    virtual std::string GetVoiceTextFromIconObject(Object*) const { return {}; }
    virtual bool IsContainsEmotionType(EmotionType) const { return false; }
    virtual void DebugLogNotHiddenEmoteButton() {}  // a line in the log if the wheel stands there for no reason
};
using NullEmotion = IEmotion;
using NullPlayerEmotion = IPlayerEmotion;

std::unique_ptr<IPlayerEmotion> MakePlayerEmotion(ShownBattle&);
std::unique_ptr<IEmotion> MakeEnemyEmotion(ShownBattle&);
}  // namespace battle
