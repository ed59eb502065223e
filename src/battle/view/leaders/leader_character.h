// The leader of a side as the others see it, and what all kinds of leaders do the same way: voice, balloon, and the
// line that tells that an opponent is away. Making an effect shows nothing; playing it does. Bodies:
// leader_character.cpp. Kinds: spine_character.cpp, leaders3d/class_3d_character.cpp.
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
    virtual Vfx CreateLoadResouceVfx() { return {}; }       // builds it, hidden
    virtual void PlayMotion(MotionType) {}
    virtual void ResetMotion() {}
    virtual MotionType GetMotion() const { return MotionType::idle; }  // the last one that was asked for
    virtual void ChangeFace(FaceType) {}
    virtual void SetAnimationEnable(bool) {}
    virtual bool IsAnimationEnable() const { return false; }
    virtual bool IsNoEvolveShift() const { return false; }    // stays in its frame when a card evolves
    virtual bool IsOpponentReverse() const { return false; }  // mirrored on the other side

    virtual Vfx CreateLoadVoiceResource(std::string_view /*voiceId*/) { return {}; }
    virtual Vfx PlayVoice(std::string_view /*voiceId*/, bool /*forcePlay*/) { return {}; }
    virtual Vfx PlaySkinEvolveSe(std::string_view /*skinId*/, std::string_view /*suffix*/) { return {}; }
    virtual Vfx ShowVoiceMessage(std::string /*text*/) { return {}; }
    virtual Vfx HideVoiceMessage() { return {}; }  // one that is made later stays

    // The flags change at once, what is shown when the effect is played.
    virtual bool IsWaiting() const { return false; }
    virtual bool IsRecovery() const { return false; }
    virtual Vfx SetWaiting(bool) { return {}; }   // the opponent is away
    virtual Vfx SetRecovery(bool) { return {}; }  // the opponent is coming back
    virtual Vfx ResetStatusInfo() { return {}; }
    virtual Vfx UpdateEnviromentMessage() { return {}; }
};
using NullClassCharacter = IClassCharacter;

class ClassCharacterBase : public IClassCharacter {
public:
    explicit ClassCharacterBase(bool isPlayer) : isPlayer_(isPlayer) {}
    ~ClassCharacterBase() override;  // with its labels
    Object* GameObject() const final { return object_.Get(); }

    Vfx CreateLoadVoiceResource(std::string_view voiceId) final;
    Vfx PlayVoice(std::string_view voiceId, bool forcePlay) final;
    Vfx PlaySkinEvolveSe(std::string_view skinId, std::string_view suffix) final;
    Vfx ShowVoiceMessage(std::string text) final;
    Vfx HideVoiceMessage() final;
    bool IsWaiting() const final { return isWaiting_; }
    bool IsRecovery() const final { return isRecovery_; }
    Vfx SetWaiting(bool flag) final;
    Vfx SetRecovery(bool flag) final;
    Vfx ResetStatusInfo() final;
    Vfx UpdateEnviromentMessage() final;

    // ---- of each kind
    virtual void SetUp(Object& card) { object_ = card; }  // the card that its effects show it on, where there is one
    virtual void ClearResourceObject() {}
    virtual void OutFrame() {}  // steps out of its frame while a card evolves
    virtual void IntoFrame() {}
    virtual float GetCurrentClipTime() const { return 0; }
    virtual bool GetCurrentClipIsName(MotionType) const { return false; }
    virtual engine::Vec2 MessagePosition() const;  // of balloon and line, on the screen

    const bool isPlayer_;

    static const quivel::ClassCharacterMasterData* CharaOf(bool isPlayer);  // none without a game

protected:
    const quivel::ClassCharacterMasterData* Chara() const { return CharaOf(isPlayer_); }
    void MakeLabels();  // hidden, unless the opponent is away already
    // What is behind him, and the frame before him: special looks have one of their own, by the name of their family.
    void ShowNiche(std::string_view picture, const std::string& frame = {});

private:
    // Effects may outlive the leader: they ask whether it is still there.
    std::shared_ptr<ClassCharacterBase*> self_ = std::make_shared<ClassCharacterBase*>(this);
    template <class F>
    Vfx Step(F action);
    void Show(Object* label, std::string_view text) const;
    void Place(Object& label) const;
    engine::Ref<Object> object_, _emotionLabel, _enviromentLabel;
    int messages_ = 0, shownMessage_ = 0;  // made so far, and which of them was shown last
    bool isWaiting_ = false, isRecovery_ = false;
};

// As the skin of that side wants it.
std::unique_ptr<ClassCharacterBase> MakeSpineCharacter(bool isPlayer);
std::unique_ptr<ClassCharacterBase> Make3dCharacter(bool isPlayer);  // leaders3d/

// What the views of the leaders' cards own: picks the kind of leader by the side's skin.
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
