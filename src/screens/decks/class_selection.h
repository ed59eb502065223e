// The player chooses a class: that of a new deck, of which DeckEdit knows all else (where decks have two, the second
// one, too), that of the computer opponent, or the leader whose story he reads.
#pragma once
#include <functional>
#include <vector>

#include "engine/ui/controls.h"
#include "game/formats/class_info.h"

namespace quivel {
struct ClassSelectionPageParam {
    enum class eMode { StorySelect, PracticeSelect, DeckEdit } Mode = eMode::DeckEdit;
    quivel::Format Format = quivel::Format::Rotation;
    std::vector<int> UsedClassIdList;                    // an event allows one deck for each class: these have theirs
    static ClassSelectionPageParam CreateStorySelect();  // the story is in Data::SelectedStoryInfo
    static void OpenForPractice();
    static void Open(quivel::Format format, std::vector<int> used = {});
};

// The picture of a class, by its present leader.
class ClassSelectionButton : public engine::Component {
public:
    const ClassCharacterMasterData* Chara = nullptr;
    int ClassId() const;
    static std::string Picture(const ClassCharacterMasterData&, bool isFetch);  // its file, or what lies in it
    void Init(const ClassCharacterMasterData& chara, std::function<void(ClassSelectionButton&)> OnClickClassButton,
              bool isShowUsedLabel, bool showNotificationIcon = false, bool isStoryClear = false);
    void InitEmpty();  // a leader who is still to come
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
