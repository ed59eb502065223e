// The player chooses a class on this screen: for a new deck (described by DeckEdit, with a second class if the format
// needs one), for the AI opponent, or for the leader whose story to read.
#pragma once
#include <functional>
#include <vector>

#include "engine/ui/controls.h"
#include "game/formats/class_info.h"

namespace quivel {
struct ClassSelectionPageParam {
    enum class eMode { StorySelect, PracticeSelect, DeckEdit } Mode = eMode::DeckEdit;
    quivel::Format Format = quivel::Format::Rotation;
    std::vector<int> UsedClassIdList;  // events allow one deck per class; these classes already have one
    static ClassSelectionPageParam CreateStorySelect();  // takes the story from Data::SelectedStoryInfo
    static void OpenForPractice();
    static void Open(quivel::Format format, std::vector<int> used = {});
};

// A button with the picture of a class's current leader.
class ClassSelectionButton : public engine::Component {
public:
    const ClassCharacterMasterData* Chara = nullptr;
    int ClassId() const;
    static std::string Picture(const ClassCharacterMasterData&, bool isFetch);  // isFetch: the asset in the file
    void Init(const ClassCharacterMasterData& chara, std::function<void(ClassSelectionButton&)> OnClickClassButton,
              bool isShowUsedLabel, bool showNotificationIcon = false, bool isStoryClear = false);
    void InitEmpty();  // for a leader who isn't available yet
    void SetGrey(bool isGrey);
    void Fields(engine::Binder& b) override {
        b("texture", _texture), b("texture", _button), b("usedLabel", _usedLabel);
        b.Optional("notificationIcon", _notificationIcon), b.Optional("storyClear", _storyClearLabel);
    }

private:
    engine::Ref<engine::Picture> _texture;
    engine::Ref<engine::Button> _button;
    engine::Ref<engine::Label> _usedLabel;
    engine::Ref<engine::GameObject> _notificationIcon, _storyClearLabel;
};
}  // namespace quivel
