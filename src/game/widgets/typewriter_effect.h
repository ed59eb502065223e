// Beside a label: shows its text character by character. The label is hidden until that begins, and markup is never
// typed out. Give the label its text, set the speed, then:
//     typing.onFinished.Set([this] { … });
//     typing.ResetToBeginning();  …  typing.Finish();  // a tap shows all of it
#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/ui/scroll_view.h"
#include "engine/ui/widget.h"

namespace quivel {
class TypewriterEffect : public engine::Component {
public:
    int charsPerSecond = 20;
    float fadeInTime = 0;                                 // of each character; 0: it is there at once
    float delayOnPeriod = 0, delayOnNewLine = 0;          // more seconds after a sentence or a line
    engine::Ref<engine::ScrollView> scrollView;           // follows the text as it grows
    bool keepFullDimensions = false;                      // the label is as large as the whole text from the beginning
    engine::Event<void()> onFinished;                     // all is shown, by itself or by Finish
    static inline engine::Ref<TypewriterEffect> current;  // whose onFinished runs

    void ResetToBeginning();  // what was being typed is finished first
    void Finish();
    bool isActive() const { return mActive; }
    // A label that its owner has made invisible stays so until the next beginning.
    bool IsSetAlpha = false;

    void Awake() override;
    void OnEnable() override { mReset = mActive = true; }
    void OnDisable() override { Finish(); }
    void Update() override { Step(); }
    void Fields(engine::Binder&) override;

    // Readings fade together with the characters below them.
    static std::string InsertFadeTagInRubyText(std::string_view text);

private:
    struct FadeEntry {
        std::size_t index;  // in the full text
        std::string text;
        float alpha = 0;
    };
    void Step();
    void Begin();
    void Release(double now);
    float DelayAfter(std::size_t character) const;
    void ShowFading();
    void Show(std::string text);
    void Complete();
    engine::Ref<engine::Label> mLabel;
    std::string mFullText;
    std::size_t mCurrentOffset = 0;   // of what is released, markup included
    std::optional<double> mNextChar;  // when the next one is due
    std::vector<FadeEntry> mFade;
    float _labelAlpha = 1;
    bool mReset = true, mActive = false;
};
}  // namespace quivel
