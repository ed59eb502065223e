/*
 * Makes a model's effects appear at its bones during the right motion. Start looks up the bones
 * and lets the effects load their instances; PlayEffect then starts those of a motion, LateUpdate
 * moves the ones in play to their bones, and UpdateInfo hides them when another motion begins.
 * _isPlay marks an instance that has to follow its bone, and plays_ numbers the plays so that
 * delayed routines can tell whether they are outdated. DestroyEffect removes the instances and
 * empties the list.
 */
#include "effect_3d_information.h"

#include "battle/show/battle_manager_base.h"
#include "battle/view/loaded_effects.h"
#include "engine/core/log.h"

namespace battle {
using engine::GameObject, engine::Ref;
using EffectsOfModel = Effect3dInformation;

// ModelBone is the index into this table, so both must keep the same order. The check below
// compares just the number of entries and wouldn't notice two swapped names.
static constexpr std::string_view BONES[] = {"Hip",        "Waist",           "Chest",        "Neck",    "Head",
                                             "Shoulder_L", "Arm_L",           "Elbow_L",      "Wrist_L", "Shoulder_R",
                                             "Arm_R",      "Elbow_R",         "Wrist_R",      "Eye_L",   "Eye_R",
                                             "Mouth_Root", "Prop_Under_Root", "Prop_Top_Root"};
static_assert(std::size(BONES) == std::size_t(EffectsOfModel::ModelBone::Bone_Max));

// Tests an object before its children, depth first. "Head" would also match "HeadAttach", but a
// bone is found before the parts that hang below it.
GameObject* EffectsOfModel::GetChildren(Object& from, std::string_view boneName) {
    if (from.name.find(boneName) != std::string::npos) return &from;
    for (auto* child : from.Children())
        if (auto* found = GetChildren(*child, boneName)) return found;
    return nullptr;
}

// None is 1000 and thus beyond the list, so it leads to the model's root, as does a bone that
// Start didn't find.
GameObject* EffectsOfModel::BoneOf(ModelBone bone) const {
    auto const at = std::size_t(bone);
    return at < _boneList.size() && _boneList[at] ? _boneList[at].Get() : ModelRoot.Get();
}

void EffectsOfModel::Start() {
    auto const find = [](const Ref<Object>& root, std::string_view name) {
        return root ? GetChildren(*root, name) : nullptr;
    };
    for (std::size_t i = 0; i < _boneList.size(); ++i) {
        auto name = BONES[i];
        Object* found = find(ModelRoot, name);
        if (!found) found = find(FaceRoot, name);
        // The prop is searched last, and its objects go without the prefix: "Prop_Top_Root" is
        // looked up there as "Top_Root".
        if (!found && PropRoot) {
            if (name.starts_with("Prop_")) name.remove_prefix(5);
            found = find(PropRoot, name);
        }
        _boneList[i] = found;
    }
    for (auto* effect : gameObject().GetComponentsInChildren<EffectData>(true)) {
        EffectsList.push_back(*effect);
        effect->Load(*this);
    }
}

void EffectsOfModel::PlayEffect(MotionType type) {
    for (auto const& effect : EffectsList)
        if (effect && effect->PlayMotionType == type) effect->Play(*this);
}

// Motions are tried in the order of their values. If one name contains another, the motion with
// the lower value wins.
std::optional<EffectsOfModel::MotionType> EffectsOfModel::ReportOf(std::string_view clip) {
    for (int i = int(MotionType::idle); i <= int(MotionType::z_think); ++i)
        if (clip.find(quivel::ClassCharaPrm::NameOf(MotionType(i))) != clip.npos) return MotionType(i);
    return {};
}

void EffectsOfModel::UpdateInfo(MotionType now) {
    for (auto const& effect : EffectsList) {
        if (!effect) continue;
        // The effect's own motion takes the same way through ReportOf as a clip's name, so both
        // end at the same value even if an earlier motion's name is part of it.
        auto const own = ReportOf(quivel::ClassCharaPrm::NameOf(effect->PlayMotionType));
        // another motion has begun
        if (effect->_effectInstance && effect->_isPlay && now != own && now != effect->_nowMotionType)
            effect->_effectInstance->SetActive(false);
        effect->_nowMotionType = now;
    }
}

void EffectsOfModel::LateUpdate() {
    for (auto const& effect : EffectsList) {
        if (!effect || !effect->_effectInstance || !effect->_isPlay) continue;
        if (!effect->_attachRoot) effect->_attachRoot = BoneOf(effect->AttachBone);
        if (!effect->_attachRoot) continue;
        auto& object = *effect->_effectInstance;
        // The rotation must be set before the position, because Offset is turned by the object's
        // new rotation and so follows the effect's own axes.
        object.SetRotation(effect->_attachRoot->Rotation() * engine::FromEuler(effect->RotateOffset));
        object.SetPosition(effect->_attachRoot->Position() + object.Rotation() * effect->Offset);
    }
}

void EffectsOfModel::DestroyEffect() {
    for (auto const& effect : EffectsList)
        if (effect && effect->_effectInstance) effect->_effectInstance->Destroy();
    EffectsList.clear();
}

void EffectsOfModel::Fields(engine::Binder& b) {
    b("ModelRoot", ModelRoot), b.Optional("FaceRoot", FaceRoot), b.Optional("PropRoot", PropRoot);
}

// ---- a single effect
// It is shown for a moment after loading, while the leader isn't visible yet, so that its first use doesn't stutter.
void EffectsOfModel::EffectData::Load(Effect3dInformation& info) {
    auto* const battle = BattleManagerBase::GetIns();
    if (!battle || EffectPath.empty()) return;
    Sequence all = MakeVfx<WaitLoadEffectVfx>(EffectPath, [self = Ref(*this), info = Ref(info)](Object& object) {
        // If the leader is gone when the effect arrives, nobody else would delete the object.
        if (!self || !info) return object.Destroy();
        object.SetParent(info->gameObject().Parent());
        object.SetLayer(0, true);
        self->_effectInstance = object;
    });
    all.Add(InstantVfx::Create([self = Ref(*this)] {
        // A real play may have begun during loading. Then plays_ isn't 0, and this trial neither
        // shows nor hides the instance.
        if (self && self->_effectInstance && !self->plays_)
            self->_effectInstance->SetActive(true), self->_isPlay = true;
    }));
    all.Add(WaitVfx::Create(0.1f));
    all.Add(InstantVfx::Create([self = Ref(*this)] {
        if (self && self->_effectInstance && !self->plays_)
            self->_effectInstance->SetActive(false), self->_isPlay = false;
    }));
    battle->PlayNow(std::move(all));
}

void EffectsOfModel::EffectData::Play(Effect3dInformation& info) {
    if (!_effectInstance) {
        if (DelayTime > 0) engine::LogError("Play effect play error! " + EffectPath);
        return;
    }
    // The number is taken before the delay. If play 2 begins while play 1 is still waiting, plays_
    // is 2 and the routine of play 1 ends without showing anything.
    int const play = ++plays_;
    if (DelayTime <= 0) return Show(info, play);
    // The lambda has no captures on purpose: a coroutine keeps its parameters in its own frame,
    // whereas captures would stay in the lambda object.
    static constexpr auto later = [](Ref<EffectData> self, Ref<Effect3dInformation> info, float delay,
                                     int play) -> engine::Routine {
        co_await engine::Seconds(delay);
        if (self && info && self->plays_ == play) self->Show(*info, play);
    };
    info.StartRoutine(later(*this, info, DelayTime, play));
}

void EffectsOfModel::EffectData::Show(Effect3dInformation& info, int play) {
    if (!_effectInstance) return;
    _effectInstance->SetActive(true);
    _isPlay = true;
    // Without a play time no routine is started, and UpdateInfo hides the effect at the next
    // motion.
    if (PlayTime <= 0) return;
    static constexpr auto stop = [](Ref<EffectData> self, float time, int play) -> engine::Routine {
        co_await engine::Seconds(time);
        if (!self || !self->_effectInstance || self->plays_ != play) co_return;
        self->_effectInstance->SetActive(false);
        self->_isPlay = false;
    };
    info.StartRoutine(stop(*this, PlayTime, play));
}

// Enums pass through the binder as names and are turned back afterwards: "Waist" is at index 1 and
// becomes ModelBone(1). A name that isn't in BONES gives None, while an unknown motion leaves
// PlayMotionType as it was.
void EffectsOfModel::EffectData::Fields(engine::Binder& b) {
    std::string bone(AttachBone == ModelBone::None ? "" : BONES[std::size_t(AttachBone)]);
    b("AttachBone", bone);
    auto const* const found = std::ranges::find(BONES, bone);
    AttachBone = found == std::end(BONES) ? ModelBone::None : ModelBone(found - BONES);
    std::string motion(quivel::ClassCharaPrm::NameOf(PlayMotionType));
    b("PlayMotionType", motion);
    for (int i = int(MotionType::idle); i <= int(MotionType::z_think); ++i)
        if (quivel::ClassCharaPrm::NameOf(MotionType(i)) == motion) PlayMotionType = MotionType(i);
    b("Offset", Offset), b("RotateOffset", RotateOffset);
    b("DelayTime", DelayTime), b("PlayTime", PlayTime), b("EffectPath", EffectPath);
}
}  // namespace battle
