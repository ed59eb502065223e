// These components change the look of a label, of particles or of several sprites while they are enabled, and restore
// it afterwards. Screens with their own theme use them for shared parts. Colours are given by name.
#pragma once
#include <string>
#include <vector>

#include "engine/render/particles.h"
#include "engine/ui/widget.h"
#include "masterdata/items.h"

namespace quivel {
class ParameterOverwriterBase : public engine::Component {
public:
    using ColorId = ColorCode::eColorCodeId;
    void RequestOverwrite();  // in the next frame in which the target is visible
    void Awake() override;
    void OnEnable() override;
    void Update() override;
    void OnDisable() override;

protected:
    virtual const engine::Component* Target() = 0;  // null: nothing to change
    // called once; later changes by other code are lost when the look is restored
    virtual void SaveOriginalParameters() = 0;
    virtual void UndoParameters() = 0;
    virtual void OverwriteParameters() = 0;
    // Returns false if the name is empty or unknown.
    static bool ColorTryParse(std::string_view colorId, engine::Color& color);
    void Take(std::string& colorId, ColorId id);

private:
    enum class State { None, RequestOverwrite, Overwrote } _state = State::None;
};

// For labels. If the label isn't set, uses the one on the same object.
class LabelOverwriter : public ParameterOverwriterBase {
protected:
    const engine::Component* Target() override;
    engine::Ref<engine::Label> _targetLabel;
};

class UILabelColorOverwriter : public LabelOverwriter {
public:
    void SetColorId(ColorId id) { Take(_colorId, id); }
    void Fields(engine::Binder&) override;

private:
    void SaveOriginalParameters() override { original_ = _targetLabel->color; }
    void UndoParameters() override { _targetLabel->color = original_; }
    void OverwriteParameters() override { ColorTryParse(_colorId, _targetLabel->color); }
    std::string _colorId;
    engine::Color original_;
};

class UILabelEffectOverwriter : public LabelOverwriter {
public:
    void SetEffectStyle(engine::Label::Effect);
    void SetEffectColorId(ColorId id) { Take(_effectColorId, id); }
    void SetEffectDistance(engine::Vec2);
    void Fields(engine::Binder&) override;

private:
    struct Look {
        engine::Label::Effect style = engine::Label::Effect::None;
        engine::Color color;
        engine::Vec2 distance{1, 1};
    };
    void SaveOriginalParameters() override;
    void UndoParameters() override { Wear(original_); }
    void OverwriteParameters() override;
    void Wear(const Look&);
    engine::Label::Effect _effectStyle = engine::Label::Effect::None;
    std::string _effectColorId;
    engine::Vec2 _effectDistance{1, 1};
    Look original_;
};

class UILabelGradientOverwriter : public LabelOverwriter {
public:
    void SetApplyGradient(bool);
    void SetGradientTopColorId(ColorId id) { Take(_gradientTopColorId, id); }
    void SetGradientBottomColorId(ColorId id) { Take(_gradientBottomColorId, id); }
    void Fields(engine::Binder&) override;

private:
    struct Look {
        bool isOn = false;
        engine::Color top, bottom;
    };
    void SaveOriginalParameters() override;
    void UndoParameters() override { Wear(original_); }
    void OverwriteParameters() override;
    void Wear(const Look&);
    bool _applyGradient = true;
    std::string _gradientTopColorId, _gradientBottomColorId;
    Look original_;
};

class ParticleSystemColorOverwriter : public ParameterOverwriterBase {
public:
    void SetStartColorId(ColorId id) { Take(_startColorId, id); }
    void Fields(engine::Binder&) override;

private:
    const engine::Component* Target() override;
    void SaveOriginalParameters() override;
    void UndoParameters() override;
    void OverwriteParameters() override;
    engine::Ref<engine::ParticleSystem> _targetParticleSystem;
    std::string _startColorId;
    engine::Color original_;
};

// Changes the atlas of all sprites below some objects, if the new atlas has a sprite with the same name. Also applies
// to sprites that are added later.
class UISpriteAtlasOverwriter : public engine::Component {
public:
    struct TargetObject {
        engine::Ref<engine::GameObject> _rootObject;
        bool _includeChildren = true;
        std::vector<engine::Sprite*> Sprites() const;
    };
    void Init(engine::Ref<engine::Atlas> atlas, std::vector<TargetObject> targetObjects);
    void AddExceptionObjects(const std::vector<TargetObject>&);  // sprites below these objects keep their atlas
    void UndoParameters();
    void LateUpdate() override;
    void OnDisable() override { UndoParameters(); }

private:
    struct SpriteAtlasPair {
        engine::Ref<engine::Sprite> Sprite;
        engine::Ref<engine::Atlas> Atlas;
    };
    engine::Ref<engine::Atlas> _atlas;
    std::vector<TargetObject> _targetObjects, _exceptionObjects;
    std::vector<SpriteAtlasPair> _originalSpriteAtlasPairs;
};
}  // namespace quivel
