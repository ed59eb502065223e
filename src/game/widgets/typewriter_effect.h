// Shows the text of the label on its object character by character. The label is hidden until it starts. Tags are never
// visible. Set the label's text and the speed, then:
//     typing.onFinished.Set([this] { … });
//     typing.ResetToBeginning();
//     typing.Finish();  // after a tap: shows everything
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
    float fadeInTime = 0;                                 // for each character; 0: appears at once
    float delayOnPeriod = 0, delayOnNewLine = 0;          // additional seconds after a sentence or a line
    engine::Ref<engine::ScrollView> scrollView;           // scrolls with the text
    bool keepFullDimensions = false;                      // the label has the size of the whole text from the start
    engine::Event<void()> onFinished;                     // the whole text is visible, by itself or after Finish
    static inline engine::Ref<TypewriterEffect> current;  // the one whose onFinished runs

    void ResetToBeginning();  // finishes the current text first
    void Finish();
    bool isActive() const { return mActive; }
    // If the owner has hidden the label, it stays hidden until the next start.
    bool IsSetAlpha = false;

    void Awake() override;
    void OnEnable() override { mReset = mActive = true; }
    void OnDisable() override { Finish(); }
    void Update() override { Step(); }
    void Fields(engine::Binder&) override;

    // Readings fade in with the characters below them.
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
    std::size_t mCurrentOffset = 0;   // end of the visible part, including tags
    std::optional<double> mNextChar;  // time of the next character
    std::vector<FadeEntry> mFade;
    float _labelAlpha = 1;
    bool mReset = true, mActive = false;
};
}  // namespace quivel
