/*
 * Applies a temporary look to a target and puts the old one back on disabling. The base class runs
 * the cycle: Awake saves the original, OnEnable or a setter requests a change, Update applies it
 * and OnDisable undoes it. Subclasses supply the target and the values to save and write.
 * UISpriteAtlasOverwriter stands apart: it scans its targets in LateUpdate and records the old
 * atlas of the sprites it changes.
 */
#include "game/widgets/parameter_overwriters.h"

#include <algorithm>

namespace quivel {
using engine::Color;
using engine::Label;

// ---- steps for all types
void ParameterOverwriterBase::Awake() {
    if (Target()) SaveOriginalParameters();
}
void ParameterOverwriterBase::OnEnable() { _state = State::RequestOverwrite; }
void ParameterOverwriterBase::RequestOverwrite() {
    // On a disabled component a setter just stores its value; OnEnable makes the request later.
    if (Enabled()) _state = State::RequestOverwrite;
}
void ParameterOverwriterBase::Update() {
    if (_state != State::RequestOverwrite) return;
    auto const* const target = Target();
    // The request stays pending while the target is missing or hidden, and is tried again in the
    // next Update.
    if (!target || !target->gameObject().ActiveInHierarchy()) return;
    OverwriteParameters();
    _state = State::Overwrote;
}
void ParameterOverwriterBase::OnDisable() {
    // Without an applied change there is nothing to restore, and writing the saved look could
    // discard changes made by other code.
    if (_state == State::Overwrote && Target()) UndoParameters();
    _state = State::None;
}
bool ParameterOverwriterBase::ColorTryParse(std::string_view colorId, Color& color) {
    auto const id = ColorCode::Parse(colorId);
    // The colour isn't touched on failure. Callers rely on this and pass in the present colour as
    // the fallback.
    if (!id) return false;
    auto const [r, g, b, a] = ColorCode::Get(*id);
    color = {r, g, b, a};
    return true;
}
void ParameterOverwriterBase::Take(std::string& colorId, ColorId id) {
    colorId = ColorCode::NameOf(id);
    RequestOverwrite();
}

// ---- labels
const engine::Component* LabelOverwriter::Target() {
    // Looked up again on later calls for as long as no label is found.
    if (!_targetLabel) _targetLabel = gameObject().GetComponent<Label>();
    return _targetLabel.Get();
}
void UILabelColorOverwriter::Fields(engine::Binder& b) {
    b.Optional("targetLabel", _targetLabel), b("colorId", _colorId);
}

void UILabelEffectOverwriter::SetEffectStyle(Label::Effect style) {
    _effectStyle = style;
    RequestOverwrite();
}
void UILabelEffectOverwriter::SetEffectDistance(engine::Vec2 distance) {
    _effectDistance = distance;
    RequestOverwrite();
}
void UILabelEffectOverwriter::SaveOriginalParameters() {
    original_ = {_targetLabel->effect, _targetLabel->effectColor, _targetLabel->effectDistance};
}
void UILabelEffectOverwriter::OverwriteParameters() {
    // Starts from the label's present colour, which remains if the name can't be parsed; style and
    // distance still apply.
    Look look{_effectStyle, _targetLabel->effectColor, _effectDistance};
    ColorTryParse(_effectColorId, look.color);
    Wear(look);
}
void UILabelEffectOverwriter::Wear(const Look& look) {
    _targetLabel->effect = look.style, _targetLabel->effectColor = look.color,
    _targetLabel->effectDistance = look.distance;
}
void UILabelEffectOverwriter::Fields(engine::Binder& b) {
    b.Optional("targetLabel", _targetLabel);
    b("effectStyle", _effectStyle, {"None", "Shadow", "Outline", "Outline8"});
    b("effectColorId", _effectColorId), b("effectDistance", _effectDistance);
}

void UILabelGradientOverwriter::SetApplyGradient(bool isOn) {
    _applyGradient = isOn;
    RequestOverwrite();
}
void UILabelGradientOverwriter::SaveOriginalParameters() {
    original_ = {_targetLabel->gradient, _targetLabel->gradientTop, _targetLabel->gradientBottom};
}
void UILabelGradientOverwriter::OverwriteParameters() {
    Look look{_applyGradient, _targetLabel->gradientTop, _targetLabel->gradientBottom};
    // The two names are parsed independently, so one unknown name doesn't stop the other colour
    // from changing.
    ColorTryParse(_gradientTopColorId, look.top), ColorTryParse(_gradientBottomColorId, look.bottom);
    Wear(look);
}
void UILabelGradientOverwriter::Wear(const Look& look) {
    _targetLabel->gradient = look.isOn, _targetLabel->gradientTop = look.top,
    _targetLabel->gradientBottom = look.bottom;
}
void UILabelGradientOverwriter::Fields(engine::Binder& b) {
    b.Optional("targetLabel", _targetLabel), b("applyGradient", _applyGradient);
    b("gradientTopColorId", _gradientTopColorId), b("gradientBottomColorId", _gradientBottomColorId);
}

// ---- particles
const engine::Component* ParticleSystemColorOverwriter::Target() {
    if (!_targetParticleSystem) _targetParticleSystem = gameObject().GetComponent<engine::ParticleSystem>();
    return _targetParticleSystem.Get();
}
void ParticleSystemColorOverwriter::SaveOriginalParameters() { original_ = _targetParticleSystem->startColor; }
void ParticleSystemColorOverwriter::UndoParameters() { _targetParticleSystem->startColor = original_; }
void ParticleSystemColorOverwriter::OverwriteParameters() {
    ColorTryParse(_startColorId, _targetParticleSystem->startColor);
}
void ParticleSystemColorOverwriter::Fields(engine::Binder& b) {
    b.Optional("targetParticleSystem", _targetParticleSystem), b("startColorId", _startColorId);
}

// ---- atlases of several sprites
std::vector<engine::Sprite*> UISpriteAtlasOverwriter::TargetObject::Sprites() const {
    if (!_rootObject) return {};
    if (_includeChildren) return _rootObject->GetComponentsInChildren<engine::Sprite>(true);
    auto* const own = _rootObject->GetComponent<engine::Sprite>();
    return own ? std::vector{own} : std::vector<engine::Sprite*>();
}
void UISpriteAtlasOverwriter::Init(engine::Ref<engine::Atlas> atlas, std::vector<TargetObject> targetObjects) {
    // Must come before the new atlas and targets are stored, so that sprites outside the new
    // targets don't keep the former atlas.
    UndoParameters();
    _atlas = atlas, _targetObjects = std::move(targetObjects);
}
void UISpriteAtlasOverwriter::AddExceptionObjects(const std::vector<TargetObject>& objects) {
    _exceptionObjects.insert(_exceptionObjects.end(), objects.begin(), objects.end());
}
void UISpriteAtlasOverwriter::UndoParameters() {
    // The list is emptied as it is taken, so a second call does nothing. Sprites destroyed in the
    // meantime are skipped.
    for (auto& pair : std::exchange(_originalSpriteAtlasPairs, {}))
        if (pair.Sprite) pair.Sprite->atlas = pair.Atlas;
}
void UISpriteAtlasOverwriter::LateUpdate() {
    if (!_atlas) return;
    std::erase_if(_exceptionObjects, [](auto& exception) { return !exception._rootObject; });
    std::vector<engine::Sprite*> kept;
    for (auto const& exception : _exceptionObjects)
        for (auto* const sprite : exception.Sprites()) kept.push_back(sprite);
    // binary_search below needs sorted pointers.
    std::ranges::sort(kept);
    for (auto const& target : _targetObjects)
        for (auto* const sprite : target.Sprites()) {
            // The first test also protects the record: without it, the next frame would store the
            // new atlas as the original. For a sprite named "a", an atlas that has no "a" is
            // passed over, so its image isn't lost.
            if (sprite->atlas == _atlas || !_atlas->Find(sprite->spriteName) ||
                std::ranges::binary_search(kept, sprite))
                continue;
            // The old atlas has to be recorded before the assignment replaces it.
            _originalSpriteAtlasPairs.push_back({*sprite, sprite->atlas});
            sprite->atlas = _atlas;
        }
}
}  // namespace quivel
