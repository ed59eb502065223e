/*
 * Reveals a label's text step by step, driven by Update. A start only sets mReset, and the next
 * Step calls Begin, which reads the text from the label. Release then advances mCurrentOffset by
 * the clock, and Show writes the visible part back to the label. With a fade, new characters wait
 * in mFade, and ShowFading writes them with their current alpha. Both the natural end and Finish
 * go through Complete, which calls onFinished.
 */
#include "game/widgets/typewriter_effect.h"

#include <algorithm>
#include <cmath>
#include <cstdio>

#include "engine/core/world.h"
#include "engine/render/markup.h"
#include "engine/text/pattern.h"
#include "engine/text/unicode.h"

namespace quivel {
// Hides the label through its alpha and keeps the old value, which Begin restores while IsSetAlpha
// is set.
void TypewriterEffect::Awake() {
    mLabel = gameObject().GetComponent<engine::Label>();
    if (!mLabel) return;
    _labelAlpha = mLabel->alpha;
    mLabel->alpha = 0;
    IsSetAlpha = true;
}
void TypewriterEffect::ResetToBeginning() {
    Finish();
    mReset = mActive = true;
    // Shows the first character now instead of at the next Update.
    Step();
}
void TypewriterEffect::Finish() {
    if (!mActive) return;
    // If a start is requested but hasn't begun, mFullText still belongs to the former text, so the
    // label is left alone.
    if (!mReset) {
        mFade.clear();
        mCurrentOffset = mFullText.size();
        if (mLabel) mLabel->text = mFullText;
    }
    if (keepFullDimensions && scrollView) scrollView->UpdateScrollbars();
    Complete();
}
// Inactive before the event, because subscribers may start it again.
void TypewriterEffect::Complete() {
    mActive = false;
    // Keeps the former value, because a subscriber may finish another effect inside this call.
    auto const former = std::exchange(current, engine::Ref(*this));
    onFinished();
    current = former;
}

void TypewriterEffect::Begin() {
    mReset = false;
    mCurrentOffset = 0;
    mNextChar.reset();
    mFade.clear();
    mLabel = gameObject().GetComponent<engine::Label>();
    mFullText = mLabel ? mLabel->ProcessedText() : "";
    if (mLabel && std::exchange(IsSetAlpha, false)) mLabel->alpha = _labelAlpha;
    if (keepFullDimensions && scrollView) scrollView->UpdateScrollbars();
}
void TypewriterEffect::Step() {
    if (!mActive) return;
    if (mReset) Begin();
    // Also covers a missing label, for which Begin leaves the text empty, so mLabel can be used
    // below.
    if (mFullText.empty()) return;
    Release(engine::World::Get().clock().unscaledTime);
    if (mCurrentOffset >= mFullText.size()) {
        mLabel->text = mFullText;
        return Complete();
    }
    if (!mFade.empty()) ShowFading();
}
void TypewriterEffect::Release(double now) {
    charsPerSecond = std::max(charsPerSecond, 1);
    // A late frame releases several characters: at 20 per second, a frame of 0.1 seconds releases
    // about two. The next time is counted from the planned one, so delays don't add up.
    while (mCurrentOffset < mFullText.size() && mNextChar.value_or(now) <= now) {
        std::size_t const start = mCurrentOffset;
        engine::TextStyle ignored;
        // Passes over tags without using time. They join the next character's fade entry, because
        // start lies before them.
        while (mLabel->supportEncoding && engine::ParseSymbol(mFullText, mCurrentOffset, ignored)) {}
        if (mCurrentOffset >= mFullText.size()) break;
        std::size_t const character = mCurrentOffset;
        // Takes a whole UTF-8 character, because its further bytes have the form 10xxxxxx. An é
        // advances by two bytes.
        do ++mCurrentOffset;
        while (mCurrentOffset < mFullText.size() && (mFullText[mCurrentOffset] & 0xC0) == 0x80);
        mNextChar = mNextChar.value_or(now) + DelayAfter(character);
        if (fadeInTime > 0)
            mFade.push_back({start, mFullText.substr(start, mCurrentOffset - start)});
        else
            Show(mFullText.substr(0, mCurrentOffset));
    }
}
float TypewriterEffect::DelayAfter(std::size_t character) const {
    char const c = mFullText[character];
    // The point in 3.5 causes no pause, but one before a space or at the end does. The cast keeps
    // bytes above 127 from counting as negative and so as spaces.
    bool const isLast =
        character + 1 >= mFullText.size() || static_cast<unsigned char>(mFullText[character + 1]) <= ' ';
    float const delay = 1 / float(charsPerSecond);
    if (c == '\n') return delay + delayOnNewLine;
    return isLast && (c == '.' || c == '!' || c == '?') ? delay + delayOnPeriod : delay;
}
void TypewriterEffect::ShowFading() {
    float const grown = engine::World::Get().clock().unscaledDeltaTime / fadeInTime;
    for (auto& entry : mFade) entry.alpha += grown;
    std::erase_if(mFade, [](auto& entry) { return entry.alpha >= 1; });
    // Entries grow equally, so the oldest finish first and the rest follow this prefix without
    // gaps. When none are left, the text is written once more without fade tags.
    std::string text = mFullText.substr(0, mFade.empty() ? mCurrentOffset : mFade.front().index);
    for (auto const& entry : mFade) {
        char tag[8];
        // An alpha of 0.5 gives 127.5, rounded to 128, and so the tag [80].
        std::snprintf(tag, sizeof tag, "[%02X]", unsigned(std::lround(std::clamp(entry.alpha, 0.f, 1.f) * 255)));
        text += tag + entry.text;
    }
    Show(std::move(text));
}
void TypewriterEffect::Show(std::string text) {
    // The remaining text follows with alpha 0, so it takes up its space unseen.
    if (keepFullDimensions) text += "[00]" + mFullText.substr(mCurrentOffset);
    mLabel->text = mFade.empty() || !mLabel->m_bQuivelRuby ? std::move(text) : InsertFadeTagInRubyText(text);
    if (!keepFullDimensions && scrollView) scrollView->UpdateScrollbars();
}

std::string TypewriterEffect::InsertFadeTagInRubyText(std::string_view text) {
    static const engine::Pattern fadeTag(R"(\[[a-fA-F0-9][a-fA-F0-9]\])"),
        readings(R"(\[rub<(?<ruby>.*?)>\](?<text>.*?)\[/rub\])");
    constexpr std::size_t tagLength = 4;
    return readings.Replace(text, [&](const engine::Pattern::Match& match) {
        auto const ruby = match["ruby"], base = match["text"];
        auto const tags = fadeTag.FindAll(base);
        // Lengths leave out the tags, four characters each. A base text of nothing but tags is
        // returned unchanged, which also avoids a division by zero below.
        auto const length = engine::Utf16Length(base) - tagLength * tags.size();
        if (tags.empty() || length == 0) return std::string(match[0]);
        std::string reading;
        std::size_t from = 0;
        for (std::size_t i = 0; i < tags.size(); ++i) {
            // Places each tag at the same proportion of the reading. For the base text
            // [80]ab[40]cd and the reading wxyz, the second tag has 2 of 4 characters before it,
            // so the reading becomes [80]wx[40]yz.
            auto const before = engine::Utf16Length(base.substr(0, tags[i].Start())) - tagLength * i;
            auto const cut = engine::Utf16Offset(ruby, before * engine::Utf16Length(ruby) / length);
            reading += ruby.substr(from, cut - from);
            reading += tags[i][0];
            from = cut;
        }
        reading += ruby.substr(from);
        // Repeats the last fade tag before this ruby, or [FF] if there is none, so that the
        // reading's last alpha doesn't carry over into the base text.
        auto const former = fadeTag.FindAll(text.substr(0, match.Start()));
        return "[rub<" + reading + ">]" + (former.empty() ? "[FF]" : std::string(former.back()[0])) +
               std::string(base) + "[/rub]";
    });
}

void TypewriterEffect::Fields(engine::Binder& b) {
    b("charsPerSecond", charsPerSecond), b("fadeInTime", fadeInTime), b("delayOnPeriod", delayOnPeriod);
    b("delayOnNewLine", delayOnNewLine), b("keepFullDimensions", keepFullDimensions);
    b.Optional("scrollView", scrollView);
}
}  // namespace quivel
