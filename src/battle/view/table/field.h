// The stage on which a battle takes place. One class runs all stages. A row (field_rows.h) names the parts of each and
// the steps of its opening, its touchable part and its shaking. The battle owns the stage.
//   auto field = BackGroundBase::Make(fieldId, bgmId);
//   field->CreateField(camera, battle3DContainer, cutInContainer);  // then wait for IsLoadDone or HasFailed
// Loading is implemented in field_loading.cpp, the steps in field_steps.cpp.
#pragma once
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/game_object.h"

namespace engine {
class Animator;
class ParticleSystem;
}  // namespace engine

namespace battle {
class BattleCamera;
struct FieldRow;  // field_rows.h
struct FieldRun;  // field_steps.cpp
struct FieldStep;

template <class T>
class FieldParts {  // parts by name, in the order in which they were added
public:
    void Add(std::string_view name, T* part) {
        if (part) all_.emplace_back(name, part);
    }
    T* Find(std::string_view name) const {  // none if the stage has no such part
        for (auto& [key, part] : all_)
            if (key == name) return part.Get();
        return nullptr;
    }
    const std::vector<std::pair<std::string, engine::Ref<T>>>& All() const { return all_; }
    void Clear() { all_.clear(); }

private:
    std::vector<std::pair<std::string, engine::Ref<T>>> all_;
};

class BackGroundBase {
public:
    using Object = engine::GameObject;
    using Vec3 = engine::Vec3;
    static constexpr int SIMPLE_STAGE_ID = 9;
    static constexpr std::string_view OWN_BGM = "NONE";
    // An unknown id gets the simple stage. bgmId: the number of the music, or OWN_BGM.
    static std::unique_ptr<BackGroundBase> Make(int fieldId, std::string_view bgmId = OWN_BGM);
    BackGroundBase(const FieldRow&, std::string_view bgmId);
    ~BackGroundBase();
    BackGroundBase(const BackGroundBase&) = delete;

    int FieldId() const;
    int FieldEffectId() const;  // the stage whose effects, sounds and music are used; variants share them

    // ---- called once while the battle loads; the camera's current pose becomes its resting pose
    void CreateField(BattleCamera& battleCamera, Object& battle3DContainer, Object* cutInContainer);
    bool IsLoadDone = false;  // it is built
    bool HasFailed = false;   // files are missing, so the battle can't be shown

    // ---- during the battle
    void PlayBgm();
    void StartFieldOpening();              // moves the camera to the table; takes about four seconds
    void StartFieldSetEffect(Vec3 pos);    // a heavy card has landed there
    void Touch(engine::Vec2 screenPoint);  // calls one of the next two functions, unless something lies above the stage
    void StartFieldTapEffect(int areaId, Vec3 pos);
    void StartFieldGimic(Object& obj);  // the player touches a part that moves; its tag says which
    void StartFieldShake();             // when a leader is destroyed
    void UpdateFieldRandom();           // once a frame: plays idle animations
    std::function<bool()> isTouchable = [] { return true; };  // whether the player may touch the stage now
    void Dispose();                                           // removes the stage at once

    // ---- its parts
    Object* Field() const { return field_.Get(); }
    Object* Model() const { return model_.Get(); }
    void Dim(bool isDark);  // darkens the stage behind something important
    FieldParts<Object> _fieldObjDictionary;
    FieldParts<engine::Animator> m_FieldAnimatorDictionary;
    FieldParts<engine::ParticleSystem> _fieldParticleSystemDictionary;
    std::vector<std::string> GimicAudioList;  // names of sounds
    std::map<std::string, int, std::less<>> _gimicCntDictionary{
        {"FieldGimic1", 0}, {"FieldGimic2", 0}, {"FieldGimic3", 0}};

    static std::string GetFieldIdString(int id);               // "05", "1004"
    static std::string GetFieldIdString(std::string_view id);  // unchanged if the text is no number

private:
    friend FieldRun;
    // steps must belong to the stage's row
    engine::Routine RunSteps(const std::vector<FieldStep>* steps, std::string gimic);
    void PlayFieldSe(std::string_view cue) const;  // from the stage's own sound sheet
    bool IsFieldRandom = false;                    // idle animations run, from the opening on
    float m_RandomActionTime = 0;                  // seconds until the next idle animation
    engine::Routine LoadField();
    void BattleFieldBuild();
    void ShowPicture(Object& part);
    std::string MusicName() const;
    void Run(engine::Routine);

    const FieldRow* row_;
    std::string _bgmId;
    BattleCamera* _battleCamera = nullptr;
    engine::Ref<Object> field_, model_, particles_;
    engine::Ref<engine::Component> routines_;               // the object that runs the routines
    std::shared_ptr<int> alive_ = std::make_shared<int>();  // files may arrive after the stage was deleted
};

float FieldChance();        // a random number from 0 to 1, only for visuals; it doesn't touch the battle's generators
void AddFieldComponents();  // registers the components that layouts of stages name
}  // namespace battle
