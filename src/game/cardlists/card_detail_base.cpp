/*
 * Lays out a card's text on panels that grow with their number of lines up to a limit, beyond
 * which they scroll. For a follower, CardDetailBase fills two panels with their own limits, lets
 * ShareLines move unused lines from one to the other and lays out again the panel whose limit
 * changed. Other cards use a single panel and hide those two. Keyword touches are attached
 * separately, from the text that the labels hold at that moment.
 */
#include "game/cardlists/card_detail_base.h"

#include <algorithm>
#include <cmath>

#include "game/global/texts.h"
#include "game/keywords/keyword_help.h"
#include "game/keywords/keyword_texts.h"

namespace quivel {
// The centre lies half the height below the top, so the upper edge stays in place. The soft
// borders are added outside the height: with 100 and a softness of 4, the area reaches from 4 down
// to -104.
void FitScrollView(engine::ScrollView& view, float height) {
    auto& panel = view.GetPanel();
    panel.clipSize.y = height + 2 * panel.clipSoftness.y;
    panel.clipCenter.y = -height / 2;
    if (view.verticalScrollBar)
        view.verticalScrollBar->gameObject().NeedComponent<engine::Widget>().height = int(height);
}

int DetailPanelInfo::SetDescLabelText(std::string_view text, int maxLine, int buttonHeight, bool resetScrollPosition) {
    constexpr int below = 16;
    auto& label = *_detailLabel;
    // The label needs its new text first, because the line count and printed size below are taken
    // from it.
    label.text = Global::GetConvertWrapText(label, text);
    int const lines = text.empty() ? 0 : Global::GetTextLineCount(label.ProcessedText());
    // The height of the visible lines only: 6 lines printed 120 high with a maxLine of 4 give 80.
    // An empty text has 0 lines, which avoids a division by zero and hides the scroll view.
    float const height = lines ? label.PrintedSize().y * float(std::min(lines, maxLine)) / float(lines) : 0;
    FitScrollView(*_scrollView, height);
    _scrollView->gameObject().SetActive(lines > 0);
    if (auto const& bar = _scrollView->verticalScrollBar) bar->gameObject().SetActive(lines > maxLine);
    // With textTop 40, a height of 80 and buttons of 65 this is 40 + 80 + 16 + 65 = 201. Rounding
    // up keeps a fraction from being cut off.
    _bg->SetSize(_bg->width, textTop + int(std::ceil(height)) + below + buttonHeight);
    if (resetScrollPosition) _scrollView->ResetPosition();
    _scrollView->UpdateScrollbars();
    // The full count, even above maxLine, because ShareLines has to know how many lines are
    // wanted.
    return lines;
}
void DetailPanelInfo::Fields(engine::Binder& b) {
    b("detailLabel", _detailLabel), b("scrollView", _scrollView), b("bg", _bg);
    b.Optional("nameLabel", _nameLabel), b.Optional("costLabel", _costLabel), b.Optional("classLabel", _classLabel);
    b.Optional("titleLabel", titleLabel), b.Optional("atkLabel", atkLabel), b.Optional("lifeLabel", lifeLabel);
    b.Optional("costSprite", _costSprite), b.Optional("logImage", _logImage), b.Optional("LightFrame", lightFrame);
    b("maxLine", _maxLine), b("textTop", textTop);
}

// Lines move only if one text has some to spare and the other has none. With budgets of 4, texts
// of 2 and 6 lines give {4, 6}: the second gets the 2 spare lines, and the two still show no more
// than 8 together. If both texts are too long, each keeps its budget and scrolls.
SharedLines ShareLines(int baseLines, int evolvedLines, int baseBudget, int evolvedBudget) {
    int const baseFree = baseBudget - baseLines, evolvedFree = evolvedBudget - evolvedLines;
    if (baseFree > 0 && evolvedFree <= 0) return {baseBudget, std::min(evolvedLines, evolvedBudget + baseFree)};
    if (baseFree <= 0 && evolvedFree > 0) return {std::min(baseLines, baseBudget + evolvedFree), evolvedBudget};
    return {baseBudget, evolvedBudget};
}
void CardDetailBase::SetFollowerDetailLabel(std::string_view skillDisc, std::string_view evoSkillDisc, bool hasButtons,
                                            bool resetScrollPosition) {
    int const buttons = hasButtons ? EVO_BUTTON_OFFSET : 0;
    auto &base = *_followerPanel, &evolved = *_followerEvoPanel;
    _nonFollowerPanel->gameObject().SetActive(false);
    for (auto* panel : {&base, &evolved}) panel->gameObject().SetActive(true);
    // The first pass uses each panel's own limit, just to learn the line counts. At most one of
    // the two limits then differs, and only that panel is laid out again. Space for buttons is
    // added to the evolved panel alone.
    int const a = base.SetDescLabelText(skillDisc, base._maxLine, 0, resetScrollPosition);
    int const b = evolved.SetDescLabelText(evoSkillDisc, evolved._maxLine, buttons, resetScrollPosition);
    auto const lines = ShareLines(a, b, base._maxLine, evolved._maxLine);
    if (lines.base != base._maxLine) base.SetDescLabelText(skillDisc, lines.base, 0, resetScrollPosition);
    if (lines.evolved != evolved._maxLine)
        evolved.SetDescLabelText(evoSkillDisc, lines.evolved, buttons, resetScrollPosition);
}
void CardDetailBase::SetDescLabelText(std::string_view text, bool hasButtons, bool resetScrollPosition) {
    for (auto* panel : {&_followerPanel, &_followerEvoPanel}) (*panel)->gameObject().SetActive(false);
    _nonFollowerPanel->gameObject().SetActive(true);
    _nonFollowerPanel->SetDescLabelText(text, _nonFollowerPanel->_maxLine, hasButtons ? EVO_BUTTON_OFFSET : 0,
                                        resetScrollPosition);
}
// Call this after the texts are set, and again after each change, since it looks for keywords in
// the labels' current text.
void CardDetailBase::SetDetailKeywordEvent(const std::function<void(const engine::Label&)>& touched) {
    for (auto* panel : {&_followerPanel, &_followerEvoPanel, &_nonFollowerPanel}) {
        auto& label = *(*panel)->_detailLabel;
        auto& listener = engine::EventListener::Get(label.gameObject());
        // Clearing comes before the check below, so repeated calls don't add up and a label
        // without keywords loses its old handler.
        listener.onClick.Clear(), listener.onPress.Clear(), listener.onDragStart.Clear();
        if (!touched || keywords::GetKeyWordIndexList(label.text).empty()) continue;
        KeywordHelp::SetKeyWordColor(label);
        // The handler outlives this call, so it keeps its own copy of `touched` and its own
        // reference to the label.
        listener.onClick.Add([touched, said = engine::Ref(label)](engine::GameObject&) { touched(*said); });
    }
}
void CardDetailBase::Fields(engine::Binder& b) {
    b("FollowerPanel", _followerPanel), b("EvoPanel", _followerEvoPanel), b("NonFollowerPanel", _nonFollowerPanel);
}
}  // namespace quivel
