// What the emotes of both sides share. Implemented in emotion.cpp.
#pragma once
#include "battle/view/emotes/emotion.h"

namespace quivel {
struct Emotion;
}
namespace battle {
class BattleCardView;
class BattlePlayerBase;
struct IClassCharacter;

// T: IEmotion for the opponent, IPlayerEmotion for the player.
template <class T>
class EmotionBase : public T {
public:
    using typename T::FaceType;
    using typename T::MotionType;
    EmotionBase(ShownBattle& battle, bool isPlayer) : battle_(battle), isPlayer_(isPlayer) { this->Enable = true; }

    Vfx PlayEmotion(EmotionType type, float hideTextTime) override;
    Vfx PlayEmotion(MotionType motion, FaceType face, const std::string& voiceId, const std::string& text) override {
        return Perform(motion, face, voiceId, text, T::DEFAULT_HIDE_TEXT_TIME, false);
    }
    engine::Vec3 LeaderPosition() const override;

protected:
    virtual Vfx Perform(MotionType, FaceType, const std::string& voiceId, const std::string& text, float hideTextTime,
                        bool forcePlay);
    const quivel::Emotion* Row(EmotionType) const;  // none if the leader's table lacks it
    BattlePlayerBase& Side() const;
    IClassCharacter* Leader() const;  // none before the table exists
    bool IsSilent() const;

    ShownBattle& battle_;
    const bool isPlayer_;
};
}  // namespace battle
