// Emotes of a leader: voice, text, face and animation. Each side of a shown battle has one: `battle.Emotion(isPlayer)`.
// Functions return effects; play them with `battle.PlayNow(effect)`.
//
//   battle.PlayNow(battle.Emotion(false).PlayEmotion(EmotionType::THANK));            // from the leader's table
//   battle.PlayNow(battle.Emotion(false).PlayEmotion(motion, face, voiceId, text));   // any other line
//   battle.Emotion(false).OnReceive.Set([](EmotionType theirs) { return answer; });   // answers the player
//
// The effects are empty while a battle is restored, and for opponents whose emotes the player has switched off. The
// icons of the player's emotes are in emote_wheel.cpp and emote_touch.cpp.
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
    static constexpr float DEFAULT_HIDE_TEXT_TIME = 1.5f;  // 0: until the voice ends
    virtual ~IEmotion() = default;

    virtual Vfx PlayEmotion(EmotionType, float /*hideTextTime*/ = DEFAULT_HIDE_TEXT_TIME) { return {}; }
    // If text is empty or "NONE", no balloon is shown.
    virtual Vfx PlayEmotion(MotionType, FaceType, const std::string& /*voiceId*/, const std::string& /*text*/) {
        return {};
    }
    virtual Vfx ReceiveOpponentEmotion(EmotionType) { return {}; }  // called when the other side has used an emote
    virtual engine::Vec3 LeaderPosition() const { return {}; }

    // called for emotes from the table; returned effects are shown with the emote
    engine::Event<Vfx(EmotionType)> OnPlay;
    engine::Event<Vfx(EmotionType)> OnReceive;  // the same for emotes of the other side
    bool Enable = false;
};

// The player's emotes, with icons to choose from.
class IPlayerEmotion : public IEmotion {
public:
    using Object = engine::GameObject;
    virtual std::span<const engine::Ref<Object>> IconObjects() const { return {}; }  // empty until they are loaded
    virtual Vfx LoadResource() { return {}; }
    virtual Vfx ShowButtons() { return {}; }
    virtual Vfx HideButtons(Object* /*chosen: it stays a little longer*/ = nullptr) { return {}; }
    virtual void CancelShowButtons() {}
    virtual void ResetPlayCount() {}  // when the player's turn begins, because the limit is per turn
    virtual void AddPlayCount() {}
    virtual void FocusIcon(Object*) {}  // none: removes the focus
    virtual void UnfocusAllIcons() {}
    virtual Vfx PlayEmotionFromIconObject(Object*) { return {}; }
    virtual std::string GetVoiceTextFromIconObject(Object*) const { return {}; }
    virtual bool IsContainsEmotionType(EmotionType) const { return false; }
    virtual void DebugLogNotHiddenEmoteButton() {}  // logs an error if the icons are visible without a touch
};
using NullEmotion = IEmotion;
using NullPlayerEmotion = IPlayerEmotion;

std::unique_ptr<IPlayerEmotion> MakePlayerEmotion(ShownBattle&);
std::unique_ptr<IEmotion> MakeEnemyEmotion(ShownBattle&);
}  // namespace battle
