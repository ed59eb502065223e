// The video menu, and the rules of the service that receives the videos.
#pragma once
#include <array>

#include "engine/ui/controls.h"
#include "game/settings/setting_base.h"

namespace quivel {
class DialogBase;

class VideoHostingSettingRoot : public engine::Component {
public:
    static DialogBase* Create();
    void Start() override;
    void Fields(engine::Binder&) override;

private:
    void Click(int button);
    std::vector<engine::Ref<engine::Button>> _button;
    std::vector<engine::Ref<engine::Label>> _buttonLabel;
    engine::Ref<DialogBase> _parent;
};

class VideoHostingNicoNicoNotification : public engine::Component {
public:
    static DialogBase* Create();
    void Start() override;
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Toggle> _toggleAgree;
    engine::Ref<engine::Button> _buttonNicoNico, _buttonNicoNama;
    engine::Ref<engine::Label> _buttonLabelNicoNico, _buttonLabelNicoNama, _buttonLabelAgree, _labelDialogBody;
    engine::Ref<DialogBase> _parent;
};

// Settings before a recording, and actions during one. Empty if the device has no recorder.
class VideoSetting : public Dialog::Setting::SettingBase {
protected:
    void Create() override;

private:
    using ItemToggle = Dialog::Setting::ItemToggle;
    using ItemButton = Dialog::Setting::ItemButton;
    void Add(ID);
    void CreateMode(ID);
    void CreateOption(ID);
    void CreateGrid_RecordButton();
    void ChangeMode(ID, bool isOn);
    static void ChangeSpriteNameRecordPlayPause(ItemButton&);
};
}  // namespace quivel
