// Adapts labels to the colours of the quest screen. Each of the game's common colours is replaced by another. A second
// call changes nothing.
#pragma once
#include <span>

#include "engine/ui/widget.h"

namespace quivel {
struct AllLabelColorChanger {
    struct ColorSet {
        engine::Color from, FontColor, FrameColor;
        engine::Label::Effect Effect = engine::Label::Effect::None;
        engine::Vec2 EffectDistance{0};
        engine::Color ButtonFontColor{0, 0, 0, 0};  // for labels on buttons; transparent: the same as FontColor
        bool DontChangeEffect = false;
    };
    using Table = std::span<const ColorSet>;
    static const Table COLOR_TABLE, COLOR_TABLE_DETAIL, COLOR_TABLE_DECK_SELECTION,
        COLOR_TABLE_DECK_SELECTION_ROTATION_UNLIMITED, COLOR_TABLE_QUEST_BUTTON;
    static void ChangeAllLabel(engine::GameObject& root, Table = COLOR_TABLE);
};

// For a label with its own rules.
struct ColorOverwrite : engine::Component {
    enum class Change { No, Yes, UseDeckColorSet } ColorChange = Change::Yes;
    bool DontChangeEffectDistance = false, DontChangeEffectStyle = false;
    void Fields(engine::Binder&) override;
};
// For the root of a part with its own table of colours.
struct ColorTableChoice : engine::Component {
    enum class Of { DeckSelection, QuestButton, CardDetail } table = Of::DeckSelection;
    void Fields(engine::Binder& b) override { b("table", table, {"DeckSelection", "QuestButton", "CardDetail"}); }
};
}  // namespace quivel
