// A chest with rewards, in one of six grades that depend on the number of wins. Open() moves it forward, lets it burst
// into light and then calls back. Touches are blocked in the meantime.
//     box->Show(wins);
//     box->Open([self] { … show the content … });
// Present() is for screens without a chest. It appears with a caption, opens and disappears:
//     TreasureBox::Present(Text("MyPage_0111"), 5, [] { … });
#pragma once
#include <functional>
#include <memory>
#include <string>

#include "engine/ui/widget.h"
#include "game/sound/se_type.h"

namespace quivel {
class TreasureBox : public engine::Component {  // "UI/layoutParts/TreasureBox"
public:
    static constexpr int Grades = 6;
    static std::string SpriteName(int grade, bool isOpen = false);  // from 0; other numbers use the nearest grade
    void Show(int grade, bool isOpen = false);
    void Open(std::function<void()> opened);
    void Close();  // closes it again at its old position, because the player must still choose the content
    int Grade() const { return grade_; }
    bool IsOpening() const { return keys_ != nullptr; }
    engine::GameObject& Light() const { return *light_; }  // active while it is open; screens can add effects to it
    // Returns the object that shows it. If the caller destroys that early, `opened` isn't called. cue: the sound of a
    // campaign, instead of the default.
    static engine::GameObject& Present(std::string_view caption, int grade, std::function<void()> opened,
                                       std::string_view cue = "");
    // Shows a chest that reaches a higher grade and stays closed. before: -1 if there was none.
    struct Growth {
        int before, now;
        SeType sound;
        float seconds;  // how long the new one is visible
    };
    static void PresentGrowth(std::string_view caption, Growth, std::function<void()> done);

    SeType openSe = SeType::SYS_2PICK_BOX_OPEN;

    void Awake() override { home_ = sprite_->gameObject().LocalPosition(); }
    void OnDisable() override { Free(); }
    void Fields(engine::Binder&) override;

private:
    static engine::Routine Opening(engine::Ref<TreasureBox>, std::function<void()> opened);
    static engine::Routine Growing(engine::Ref<TreasureBox>, Growth, std::function<void()> done);
    void Begin();  // blocks all touches until Free
    void Free();
    engine::Ref<engine::Sprite> sprite_;
    engine::Ref<engine::GameObject> light_;
    engine::Ref<engine::GameObject> cover_;    // blocks touches
    engine::Ref<engine::GameObject> forward_;  // position where it opens
    std::shared_ptr<void> keys_;               // disables the back key while it exists
    engine::RunningRoutine opening_;
    engine::Vec3 home_{0};
    int grade_ = 0;
};
}  // namespace quivel
