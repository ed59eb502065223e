// Effects that belong to a 3D leader. Each follows a part of the model and is shown during one of its motions. The
// model's template lists them as objects with an EffectData.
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
        ModelBone AttachBone = ModelBone::None;  // None: the model itself
        engine::Vec3 Offset{0}, RotateOffset{0};
        MotionType PlayMotionType = MotionType::extra;
        float DelayTime = 0, PlayTime = 0;  // 0: until the next motion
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
        int plays_ = 0;  // counts plays, so that the end of an earlier play doesn't hide a later one
    };

    engine::Ref<Object> ModelRoot, FaceRoot, PropRoot;
    void PlayEffect(MotionType);
    void UpdateInfo(MotionType now);  // call it once a frame
    void DestroyEffect();
    Object* BoneOf(ModelBone) const;
    // Returns the first motion whose name is part of the clip's name, so extra_2 counts as extra.
    static std::optional<MotionType> ReportOf(std::string_view clip);
    // the first child whose name contains boneName
    static Object* GetChildren(Object& from, std::string_view boneName);

    void Start() override;
    void LateUpdate() override;
    void Fields(engine::Binder&) override;

private:
    std::array<engine::Ref<Object>, std::size_t(ModelBone::Bone_Max)> _boneList;
    std::vector<engine::Ref<EffectData>> EffectsList;
};
}  // namespace battle
