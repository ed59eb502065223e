// The large cards on home's tabs, each with a picture, a title and a glow. The cards of a tab fly in together, sway
// while idle, and spin when they are pressed.
#pragma once
#include <string>
#include <vector>

#include "engine/ui/controls.h"
#include "engine/ui/layout.h"
#include "masterdata/network_define.h"

namespace quivel {
// Covers a panel or a button during maintenance.
class CardPanelMaintenancePlate : public engine::Component {
public:
    void SetDepth(int depth) { _sprite->depth = depth, _label->depth = depth + 1; }
    void Fields(engine::Binder& b) override { b("sprite", _sprite), b("label", _label); }
    // Disables the button and shows its plate, which is created at first use and kept in `plate`.
    static void SetMaintenanceVisible(bool isMaintenance, engine::Button&,
                                      engine::Ref<CardPanelMaintenancePlate>& plate, int buttonLabelDepth);
    static CardPanelMaintenancePlate& Make(engine::GameObject& above);

private:
    engine::Ref<engine::Sprite> _sprite;
    engine::Ref<engine::Label> _label;
};

// The ribbon behind a card's text. It is as wide as the text, and hidden if there is none.
class CardRibbon : public engine::Component {
public:
    void LateUpdate() override;
    void Fields(engine::Binder& b) override { b("label", label_); }

private:
    engine::Ref<engine::Label> label_;
};

class MyPageCardPanel : public engine::Component {
public:
    virtual std::string GetResourcePath(bool isFetch) const;  // isFetch: the asset in the file; "" if there is none
    virtual void CheckMaintenanceType();
    void AttachCardPanelTexture();  // call this when the file is loaded
    void SetTitle(std::string_view title) { _titleLabel->text = title; }
    void RestartEffect();
    void StopEffect() { _effect->SetActive(false); }
    engine::Vec3 SavePosition() { return _savedPosition = gameObject().LocalPosition(); }
    void RestoreSavedPosition() { gameObject().SetLocalPosition(_savedPosition); }
    engine::Button& Button() const { return gameObject().NeedComponent<engine::Button>(); }
    int Index = 0;  // index in the tab

    void Fields(engine::Binder&) override;

protected:
    int maintenanceType = NetworkDefine::INVALID_VALUE;  // maintenance of this type closes it

private:
    void SetMaintenance(bool isClosed);
    engine::Ref<engine::Picture> _texture;
    engine::Ref<engine::Label> _titleLabel;
    engine::Ref<engine::GameObject> _effect;
    engine::Ref<CardPanelMaintenancePlate> _maintenancePlate;
    std::string _filePath, maintenanceTypeList_;  // "2017,2056": also closed if all of these are under maintenance
    engine::Vec3 _savedPosition{0};
    bool isClosed_ = false;
};

class MyPageCardPanelAnimation : public engine::Component {
public:
    enum class State { Start, Move, Color, End };
    void SetCardPanelList(const std::vector<engine::Ref<MyPageCardPanel>>&);  // one to three panels
    void UpdateCardPanelDefaultPosition(std::vector<engine::Vec3> positions);
    void StartCardPanelAnimation(bool isCutCardMotion);
    void StopMove();  // ends the animation at the current positions, fully visible
    void OnClicked(int i, bool isPlaySe);
    bool IsCardMoving() const { return ClickRotateTime > 0 || _state != State::End; }
    static float RestingTilt(int index, int count);

    void Update() override;

private:
    struct Card {
        engine::Ref<MyPageCardPanel> panel;
        engine::Vec3 defaultPosition{0};
        float swayClock = 0;
        int swayWay = 1;
    };
    void InitializeSway();
    void SetAlpha(float) const;
    void FlyIn();
    void Sway(float seconds);
    std::vector<Card> cards_;
    State _state = State::End;
    float _timer = 0, ClickRotateTime = 0, ClickRotateTimeTotal = 1;
    int ClickIndex = -1;
    bool _isCutCardMotion = false;
};
}  // namespace quivel
