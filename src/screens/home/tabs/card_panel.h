// The large cards on home's tabs: each a picture, a title and a glow. Those of one tab fly in together, sway while
// nobody touches them, and spin when they are pressed.
#pragma once
#include <string>
#include <vector>

#include "engine/ui/controls.h"
#include "engine/ui/layout.h"
#include "masterdata/network_define.h"

namespace quivel {
// Lies over a panel or a button whose subject is closed for a while.
class CardPanelMaintenancePlate : public engine::Component {
public:
    void SetDepth(int depth) { _sprite->depth = depth, _label->depth = depth + 1; }
    void Fields(engine::Binder& b) override { b("sprite", _sprite), b("label", _label); }
    // The button is grey below its plate, which is made when it is first needed and kept in `plate`.
    static void SetMaintenanceVisible(bool isMaintenance, engine::Button&,
                                      engine::Ref<CardPanelMaintenancePlate>& plate, int buttonLabelDepth);
    static CardPanelMaintenancePlate& Make(engine::GameObject& above);

private:
    engine::Ref<engine::Sprite> _sprite;
    engine::Ref<engine::Label> _label;
};

// Lies below a text on a card and is as wide as that; there is none where nothing is written.
class CardRibbon : public engine::Component {
public:
    void LateUpdate() override;
    void Fields(engine::Binder& b) override { b("label", label_); }

private:
    engine::Ref<engine::Label> label_;
};

class MyPageCardPanel : public engine::Component {
public:
    virtual std::string GetResourcePath(bool isFetch) const;  // its picture's file, or what lies in it; "": it has none
    virtual void CheckMaintenanceType();
    void AttachCardPanelTexture();  // once the file is loaded
    void SetTitle(std::string_view title) { _titleLabel->text = title; }
    void RestartEffect();
    void StopEffect() { _effect->SetActive(false); }
    engine::Vec3 SavePosition() { return _savedPosition = gameObject().LocalPosition(); }
    void RestoreSavedPosition() { gameObject().SetLocalPosition(_savedPosition); }
    engine::Button& Button() const { return gameObject().NeedComponent<engine::Button>(); }
    int Index = 0;  // its place in the tab

    void Fields(engine::Binder&) override;

protected:
    int maintenanceType = NetworkDefine::INVALID_VALUE;  // closes it; none: nothing does

private:
    void SetMaintenance(bool isClosed);
    engine::Ref<engine::Picture> _texture;
    engine::Ref<engine::Label> _titleLabel;
    engine::Ref<engine::GameObject> _effect;
    engine::Ref<CardPanelMaintenancePlate> _maintenancePlate;
    std::string _filePath, maintenanceTypeList_;  // "2017,2056": it is closed, too, when all of these are
    engine::Vec3 _savedPosition{0};
    bool isClosed_ = false;
};

class MyPageCardPanelAnimation : public engine::Component {
public:
    enum class State { Start, Move, Color, End };
    void SetCardPanelList(const std::vector<engine::Ref<MyPageCardPanel>>&);  // one to three
    void UpdateCardPanelDefaultPosition(std::vector<engine::Vec3> positions);
    void StartCardPanelAnimation(bool isCutCardMotion);
    void StopMove();  // at once where they are, and seen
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
