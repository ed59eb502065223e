// The screen of quests has colours of its own, and everything that is shown on it takes them: each label whose colour
// is one of the game's usual ones gets that colour's counterpart. Doing it again changes nothing.
#pragma once
#include <span>

#include "engine/ui/widget.h"

namespace quivel {
struct AllLabelColorChanger {
    struct ColorSet {
        engine::Color from, FontColor, FrameColor;
        engine::Label::Effect Effect = engine::Label::Effect::None;
        engine::Vec2 EffectDistance{0};
        engine::Color ButtonFontColor{0, 0, 0, 0};  // for labels on buttons; transparent: the same
        bool DontChangeEffect = false;
    };
    using Table = std::span<const ColorSet>;
    static const Table COLOR_TABLE, COLOR_TABLE_DETAIL, COLOR_TABLE_DECK_SELECTION,
        COLOR_TABLE_DECK_SELECTION_ROTATION_UNLIMITED, COLOR_TABLE_QUEST_BUTTON;
    static void ChangeAllLabel(engine::GameObject& root, Table = COLOR_TABLE);
};

// On a label that doesn't simply follow.
struct ColorOverwrite : engine::Component {
    enum class Change { No, Yes, UseDeckColorSet } ColorChange = Change::Yes;
    bool DontChangeEffectDistance = false, DontChangeEffectStyle = false;
    void Fields(engine::Binder&) override;
};
// On the root of a part of the screen that has a table of its own.
struct ColorTableChoice : engine::Component {
    enum class Of { DeckSelection, QuestButton, CardDetail } table = Of::DeckSelection;
    void Fields(engine::Binder& b) override { b("table", table, {"DeckSelection", "QuestButton", "CardDetail"}); }
};
}  // namespace quivel
