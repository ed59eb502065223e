// The stage on which a battle stands. One class runs them all: each is a row (field_rows.h) with the names of its parts
// and the steps of its opening, its toy and its shaking. The battle owns it; Dispose ends all that it has begun.
//     auto field = BackGroundBase::Make(fieldId, bgmId);
//     field->CreateField(camera, battle3DContainer, cutInContainer);   // then wait for IsLoadDone or HasFailed
// Bodies: field.cpp, loading in field_loading.cpp, the steps in field_steps.cpp.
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
class FieldParts {  // by name, in the order in which they were added
public:
    void Add(std::string_view name, T* part) {
        if (part) all_.emplace_back(name, part);
    }
    T* Find(std::string_view name) const {  // none: the stage has no such part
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
    // The simple stage stands in for one that doesn't exist. bgmId: the music's number, or OWN_BGM.
    static std::unique_ptr<BackGroundBase> Make(int fieldId, std::string_view bgmId = OWN_BGM);
    BackGroundBase(const FieldRow&, std::string_view bgmId);
    ~BackGroundBase();
    BackGroundBase(const BackGroundBase&) = delete;

    int FieldId() const;
    int FieldEffectId() const;  // whose effects, sounds and music it has: variants borrow them

    // ---- once, while the battle loads. The camera's pose of that moment is the one that it rests in.
    void CreateField(BattleCamera& battleCamera, Object& battle3DContainer, Object* cutInContainer);
    bool IsLoadDone = false;  // it is built
    bool HasFailed = false;   // its files are missing: the battle cannot be shown

    // ---- played
    void PlayBgm();
    void StartFieldOpening();              // the camera comes flying; about four seconds
    void StartFieldSetEffect(Vec3 pos);    // something heavy has landed there
    void Touch(engine::Vec2 screenPoint);  // one of the next two, where nothing lies above the stage
    void StartFieldTapEffect(int areaId, Vec3 pos);
    void StartFieldGimic(Object& obj);                        // a toy of the stage: its tag tells which
    void StartFieldShake();                                   // a leader has fallen
    void UpdateFieldRandom();                                 // once a frame: what moves by itself
    std::function<bool()> isTouchable = [] { return true; };  // whether the player may play with it now
    void Dispose();                                           // it is gone at once

    // ---- its parts
    Object* Field() const { return field_.Get(); }
    Object* Model() const { return model_.Get(); }
    void Dim(bool isDark);  // behind what the player shall look at; lit again only if it was dark
    FieldParts<Object> _fieldObjDictionary;
    FieldParts<engine::Animator> m_FieldAnimatorDictionary;
    FieldParts<engine::ParticleSystem> _fieldParticleSystemDictionary;
    std::vector<std::string> GimicAudioList;  // names of sounds
    std::map<std::string, int, std::less<>> _gimicCntDictionary{
        {"FieldGimic1", 0}, {"FieldGimic2", 0}, {"FieldGimic3", 0}};

    static std::string GetFieldIdString(int id);               // "05", "1004"
    static std::string GetFieldIdString(std::string_view id);  // of a text; unchanged when it is no number

private:
    friend FieldRun;
    engine::Routine RunSteps(const std::vector<FieldStep>* steps, std::string gimic);  // steps: those of its row
    void PlayFieldSe(std::string_view cue) const;                                      // of its own sheet
    bool IsFieldRandom = false;    // it does things by itself, from its opening on
    float m_RandomActionTime = 0;  // seconds until then
    engine::Routine LoadField();
    void BattleFieldBuild();
    void ShowPicture(Object& part);
    std::string MusicName() const;
    void Run(engine::Routine);

    const FieldRow* row_;
    std::string _bgmId;
    BattleCamera* _battleCamera = nullptr;
    engine::Ref<Object> field_, model_, particles_;
    engine::Ref<engine::Component> routines_;               // their host
    std::shared_ptr<int> alive_ = std::make_shared<int>();  // loads may end after the battle
};

float FieldChance();        // 0 to 1, for what is only seen: no other draw depends on it
void AddFieldComponents();  // those that stages' layouts name
}  // namespace battle
