// Effects that a leader with depth carries with him: each is tied to a part of his model and shows with one of his
// motions. The model's template lists them as objects with an EffectData each. Bodies: effect_3d_information.cpp.
#pragma once
#include <array>
#include <optional>
#include <string>
#include <string_view>

#include "engine/core/component.h"
#include "engine/core/game_object.h"
#include "game/decks/class_chara_prm.h"

namespace battle {
class Effect3dInformation : public engine::Component {
public:
    using Object = engine::GameObject;
    using MotionType = quivel::ClassCharaPrm::MotionType;
    enum class ModelBone {
        Hip,
        Waist,
        Chest,
        Neck,
        Head,
        Shoulder_L,
        Arm_L,
        Elbow_L,
        Wrist_L,
        Shoulder_R,
        Arm_R,
        Elbow_R,
        Wrist_R,
        Eye_L,
        Eye_R,
        Mouth_Root,
        Prop_Under_Root,
        Prop_Top_Root,
        Bone_Max,
        None = 1000
    };

    struct EffectData : engine::Component {
        ModelBone AttachBone = ModelBone::None;  // the model itself
        engine::Vec3 Offset{0}, RotateOffset{0};
        MotionType PlayMotionType = MotionType::extra;
        float DelayTime = 0, PlayTime = 0;  // 0: until he does something else
        std::string EffectPath;
        void Fields(engine::Binder&) override;

    private:
        friend Effect3dInformation;
        void Load(Effect3dInformation&);
        void Play(Effect3dInformation&);
        void Show(Effect3dInformation&, int play);
        engine::Ref<Object> _effectInstance, _attachRoot;
        MotionType _nowMotionType = MotionType::idle;
        bool _isPlay = false;
        int plays_ = 0;  // an earlier play doesn't end a later one
    };

    engine::Ref<Object> ModelRoot, FaceRoot, PropRoot;
    void PlayEffect(MotionType);
    void UpdateInfo(MotionType now);  // once a frame
    void DestroyEffect();
    Object* BoneOf(ModelBone) const;
    // The first motion whose name a clip's name contains: extra_2 counts as extra.
    static std::optional<MotionType> ReportOf(std::string_view clip);
    static Object* GetChildren(Object& from, std::string_view boneName);  // the first whose name contains it

    void Start() override;
    void LateUpdate() override;
    void Fields(engine::Binder&) override;

private:
    std::array<engine::Ref<Object>, std::size_t(ModelBone::Bone_Max)> _boneList;
    std::vector<engine::Ref<EffectData>> EffectsList;
};
}  // namespace battle
