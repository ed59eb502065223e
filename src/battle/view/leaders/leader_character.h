// Interface of a side's leader, and what all types of leader share: voice, speech balloon, and the message that the
// opponent is away. Functions return effects, which must be played. The types are in spine_character.cpp and
// leaders3d/class_3d_character.cpp.
#pragma once
#include <memory>
#include <string>
#include <string_view>

#include "battle/model/vfx.h"
#include "engine/core/game_object.h"
#include "game/decks/class_chara_prm.h"
#include "leader_sounds.h"

namespace quivel {
class DataMgr;
struct ClassCharacterMasterData;
}  // namespace quivel

namespace battle {
struct IClassCharacter {
    using Object = engine::GameObject;
    using MotionType = quivel::ClassCharaPrm::MotionType;
    using FaceType = quivel::ClassCharaPrm::FaceType;
    virtual ~IClassCharacter() = default;

    virtual Object* GameObject() const { return nullptr; }  // its card on the table; none before it is loaded
    virtual Vfx CreateLoadResouceVfx() { return {}; }       // loads and builds it, hidden
    virtual void PlayMotion(MotionType) {}
    virtual void ResetMotion() {}
    virtual MotionType GetMotion() const { return MotionType::idle; }  // the last one that was requested
    virtual void ChangeFace(FaceType) {}
    virtual void ShowLife(int /*life*/) {}  // with few life points, the leader looks worried
    virtual void SetAnimationEnable(bool) {}
    virtual bool IsAnimationEnable() const { return false; }
    virtual bool IsNoEvolveShift() const { return false; }  // the leader stays in its frame when a card evolves

    virtual Vfx CreateLoadVoiceResource(std::string_view /*voiceId*/) { return {}; }
    virtual Vfx PlayVoice(std::string_view /*voiceId*/, bool /*forcePlay*/) { return {}; }
    virtual Vfx PlaySkinEvolveSe(std::string_view /*skinId*/, std::string_view /*suffix*/) { return {}; }
    virtual Vfx ShowVoiceMessage(std::string /*text*/) { return {}; }
    virtual Vfx HideVoiceMessage() { return {}; }      // doesn't hide a message that was created later
    virtual bool HasBalloon() const { return false; }  // of any message

    // The flags change at once, the message changes when the effect is played.
    virtual bool IsWaiting() const { return false; }
    virtual bool IsRecovery() const { return false; }
    virtual Vfx SetWaiting(bool) { return {}; }   // the opponent's connection is lost
    virtual Vfx SetRecovery(bool) { return {}; }  // the opponent is reconnecting
    virtual Vfx ResetStatusInfo() { return {}; }
    virtual Vfx UpdateEnviromentMessage() { return {}; }
};

class ClassCharacterBase : public IClassCharacter {
public:
    explicit ClassCharacterBase(bool isPlayer) : isPlayer_(isPlayer) {}
    ~ClassCharacterBase() override;  // also deletes its labels
    Object* GameObject() const final { return object_.Get(); }
    void ShowLife(int life) final {
        static constexpr int worriesAt = 8;
        isNearlyBeaten_ = life <= worriesAt;
        ShowCalmFace();
    }

    Vfx CreateLoadVoiceResource(std::string_view voiceId) final;
    Vfx PlayVoice(std::string_view voiceId, bool forcePlay) final;
    Vfx PlaySkinEvolveSe(std::string_view skinId, std::string_view suffix) final;
    Vfx ShowVoiceMessage(std::string text) final;
    Vfx HideVoiceMessage() final;
    bool HasBalloon() const final;
    bool IsWaiting() const final { return isWaiting_; }
    bool IsRecovery() const final { return isRecovery_; }
    Vfx SetWaiting(bool flag) final;
    Vfx SetRecovery(bool flag) final;
    Vfx ResetStatusInfo() final;
    Vfx UpdateEnviromentMessage() final;

    // ---- differences between types
    virtual void SetUp(Object& card) { object_ = card; }  // the card that shows the leader
    virtual void ClearResourceObject() {}
    virtual void OutFrame() { isCardEvolving_ = true; }  // leaves the frame while a card evolves
    virtual void IntoFrame() { isCardEvolving_ = false; }
    virtual float GetCurrentClipTime() const { return 0; }
    virtual bool GetCurrentClipIsName(MotionType) const { return false; }
    virtual engine::Vec2 MessagePosition() const;  // position of balloon and message on the screen

    const bool isPlayer_;

    static const quivel::ClassCharacterMasterData* CharaOf(bool isPlayer);  // none if no game is running

protected:
    // The face at rest. Empty: the usual one. Words last longer than gestures, and the mouth stays open until their end.
    // If the player has switched leaders' animations off, the face stays as it is, too.
    std::string_view CalmFace() const {
        if (!IsAnimationEnable()) return "";
        if (isSpeaking_) return isCardEvolving_ ? "proud" : "speaking";
        return isNearlyBeaten_ ? "worried" : "";
    }
    virtual void ShowCalmFace() {}  // also called when the figure is there
    bool isBesideCard_ = false;     // a figure that stands beside an evolving card
    bool isCardEvolving_ = false;   // wherever the leader stands
    const quivel::ClassCharacterMasterData* Chara() const { return CharaOf(isPlayer_); }
    void MakeLabels();  // hidden, unless the opponent is away already
    // Some families of skins have their own theatre box: the sprite "leader_box_" and `look`. All others keep the usual one.
    void ShowBoxOf(const std::string& look);

private:
    // Effects may outlive the leader and use this to check.
    std::shared_ptr<ClassCharacterBase*> self_ = std::make_shared<ClassCharacterBase*>(this);
    template <class F>
    Vfx Step(F action);
    void Show(Object* label, std::string_view text) const;
    void Place(Object& label) const;
    void SetSpeaking(bool isSpeaking) {
        isSpeaking_ = isSpeaking;
        ShowCalmFace();
    }
    engine::Ref<Object> object_, _emotionLabel, _enviromentLabel;
    bool isNearlyBeaten_ = false, isSpeaking_ = false;
    int messages_ = 0, shownMessage_ = 0;  // number of messages created, and the last one shown
    bool isWaiting_ = false, isRecovery_ = false;
};

// Make the type of leader that the side's skin needs.
std::unique_ptr<ClassCharacterBase> MakeSpineCharacter(bool isPlayer);
std::unique_ptr<ClassCharacterBase> Make3dCharacter(bool isPlayer);  // leaders3d/

// Owns the leader of a side. Makes the right type for the side's skin.
class PlayerClassCharacter {
public:
    explicit PlayerClassCharacter(bool isPlayer);
    ClassCharacterBase& _class() const { return *class_; }
    void OutFrame() { class_->OutFrame(); }
    void IntoFrame() { class_->IntoFrame(); }
    float GetCurrentClipTime() const { return class_->GetCurrentClipTime(); }
    bool GetCurrentClipIsName(IClassCharacter::MotionType motion) const { return class_->GetCurrentClipIsName(motion); }
    void ClearSpineObject() { class_->ClearResourceObject(); }

private:
    std::unique_ptr<ClassCharacterBase> class_;
};
}  // namespace battle
