#include <gtest/gtest.h>

#include "engine/core/files.h"
#include "engine/core/world.h"
#include "engine/render/fonts.h"
#include "engine/render/markup.h"
#include "engine/render/text_layout.h"

using namespace engine;

namespace {
struct Text : testing::Test {
    World world;
    Label& Make(std::string text, int width, int height, Label::Overflow overflow = Label::Overflow::ClampContent) {
        auto& label = GameObject::Create("label").AddComponent<Label>();
        label.text = std::move(text);
        label.fontSize = 20;
        label.width = width, label.height = height;
        label.overflow = overflow;
        return label;
    }
};
}  // namespace

TEST_F(Text, LinesBreakWhereReadersExpectIt) {
    struct Case {
        const char *text, *wrapped;
        int width;
    } cases[] = {
        {"one two three", "one two\nthree", 80},
        {"plain", "plain", 80},
        {"日本語の文章です", "日本語の\n文章です", 80},
        {"あいうえ。おか", "あいう\nえ。おか", 80},              // no line may begin with a full stop
        {"あいう「えお」", "あいう\n「えお」", 80},              // no line may end with an opening bracket
        {"한국어 문장은 단어로", "한국어\n문장은\n단어로", 80},  // Korean wraps between words
        {"a\n\nb", "a\n\nb", 80},
        {"Donaudampfschifffahrt", "Donaudam\npfschifff\nahrt", 80},
        {"[FF0000]one two[-] three", "[FF0000]one two[-]\nthree", 80},
        {"\u200Bone\n\u200Btwo", "\u200Bone\n\u200Btwo", 80},  // invisible marks stay where they are
        {"", "", 80},
    };
    for (auto& c : cases) {
        std::string wrapped;
        Make("", c.width, 400).Wrap(c.text, wrapped);
        if (std::string_view(c.text).starts_with("Donau")) {  // may break anywhere, but must not lose letters
            EXPECT_NE(wrapped.find('\n'), wrapped.npos);
            std::erase(wrapped, '\n');
            EXPECT_EQ(wrapped, c.text);
            continue;
        }
        EXPECT_EQ(wrapped, c.wrapped);
    }
}

// The content's fonts are added again after each return to the title.
TEST_F(Text, AFontThatIsKnownIsKept) {
    auto const bytes = ReadFile("/usr/share/fonts/truetype/noto/NotoSans-Regular.ttf").value();
    fonts::Add("own", bytes);
    auto const version = fonts::Version();
    auto const face = fonts::Shape(U"a", "own").at(0).face;
    fonts::Add("own", bytes);
    EXPECT_EQ(fonts::Version(), version);
    fonts::Add("own", "");
    EXPECT_NE(fonts::Shape(U"a", "own").at(0).face, face);
}

TEST_F(Text, WrappingTellsWhetherAllFits) {
    std::string wrapped;
    auto& label = Make("", 80, 20);
    EXPECT_TRUE(label.Wrap("one two", wrapped));
    EXPECT_FALSE(label.Wrap("one two three", wrapped));
    EXPECT_TRUE(label.Wrap("one two three", wrapped, 50));
    label.overflow = Label::Overflow::ResizeHeight;
    EXPECT_TRUE(label.Wrap("one two three", wrapped));
}

TEST_F(Text, LabelsShrinkGrowOrCutTheirText) {
    auto& shrunk = Make("Dragonknight", 80, 40, Label::Overflow::ShrinkContent);
    EXPECT_LT(shrunk.PrintedFontSize(), 20);
    EXPECT_LE(shrunk.PrintedSize().x, 100);
    int const printed = shrunk.PrintedFontSize();
    shrunk.fontSize = std::numeric_limits<int>::max();  // layouts may contain anything
    EXPECT_EQ(shrunk.PrintedFontSize(), printed);
    EXPECT_EQ(shrunk.ProcessedText().find('\n'), std::string::npos);

    auto& free = Make("one two three four", 10, 10, Label::Overflow::ResizeFreely);
    const Vec2 size = free.PrintedSize();
    EXPECT_EQ(free.width, int(std::ceil(size.x)));
    EXPECT_EQ(free.height, 20);
    free.fontSize = 10;
    EXPECT_NEAR(free.LocalRect().width, size.x / 2, 1);  // without a call that measures the text
    EXPECT_NEAR(free.PrintedSize().x, size.x / 2, 0.1f);

    auto& tall = Make("one two three", 80, 10, Label::Overflow::ResizeHeight);
    tall.PrintedSize();
    EXPECT_EQ(tall.width, 80);
    EXPECT_EQ(tall.height, 20 + 24);

    auto& cut = Make("one two three four five six", 80, 20);
    EXPECT_EQ(cut.ProcessedText(), "one two");
    cut.height = 200;
    cut.maxLineCount = 2;
    EXPECT_EQ(cut.ProcessedText(), "one two\nthree");
    cut.text = "one\n\ntwo";
    EXPECT_EQ(cut.ProcessedText(), "one\n") << "the last visible line is empty";
}

TEST_F(Text, TagsAndReadingsTakeNoRoom) {
    const auto width = [&](const char* text) { return Make(text, 500, 40).PrintedSize().x; };
    const float plain = width("漢字と");
    for (auto* text :
         {"[rub<かんじ>]漢字[/rub]と", "[FF8000]漢字[-]と", "[80]漢[u]字[/u]と", "漢>]字と", "[url=a]漢字[/url]と"})
        EXPECT_FLOAT_EQ(width(text), plain) << text;
    EXPECT_GT(width("[GG0000]漢字と"), plain);  // an invalid tag is shown as text
    auto& raw = Make("[b]x", 500, 40);
    raw.supportEncoding = false;
    EXPECT_GT(raw.PrintedSize().x, width("x") * 2);

    // The reading aid stands above the middle of its text.
    const auto& layout = Make("[rub<か>]漢字[/rub]", 500, 40).Layout();
    ASSERT_EQ(layout.glyphs.size(), 3u);
    const auto middle = [&](int i) {
        return layout.glyphs[std::size_t(i)].pen.x + layout.glyphs[std::size_t(i)].size / 2;
    };
    EXPECT_NEAR(middle(0), (middle(1) + middle(2)) / 2, 0.1f);
    EXPECT_GT(layout.glyphs[0].pen.y, layout.glyphs[1].pen.y + 10);
}

TEST_F(Text, WhatPlayersWriteIsNoMarkup) {
    for (const char* name :
         {"[00]Ann", "[b]Ann[/b]", "[ff0000]Ann[-]", "Ann>]", "[rub<a>]Ann[/rub]", "[url=x", "[[c]"}) {
        auto& raw = Make(name, 500, 40);
        raw.supportEncoding = false;
        auto& label = Make("", 500, 40);
        label.ShowPlain(name);
        EXPECT_EQ(label.PrintedSize(), raw.PrintedSize()) << name;
        std::string sentence;
        label.Wrap("[u]" + Label::Plain(name) + "[/u]", sentence);
        label.text = sentence;
        EXPECT_EQ(label.PrintedSize(), raw.PrintedSize()) << "within a sentence: " << name;
    }
}

TEST_F(Text, LinksAnswerWhereTheyStand) {
    auto& label = Make("漢漢[url=http://a]字字[/url]漢", 100, 20);
    EXPECT_EQ(label.UrlAt({-40, 0}), "");
    EXPECT_EQ(label.UrlAt({0, 0}), "http://a");
    EXPECT_EQ(label.UrlAt({40, 0}), "");
}

TEST(Markup, EachTagChangesItsPart) {
    struct Case {
        const char* text;
        std::size_t read;
        bool readings = false;
    } cases[] = {
        {"[-]", 3},
        {"[b]x", 3},
        {"[/b]", 4},
        {"[80]", 4},
        {"[sub]", 5},
        {"[/sup]", 6},
        {"[/url]", 6},
        {"[ff8000]", 8},
        {"[ff800080]", 10},
        {"[fg8000]", 0},
        {"[x]", 0},
        {"[b", 0},
        {"x[b]", 0},
        {">]x", 2},
        {"[url=a]b", 7},
        {"[url=a", 6},
        {"[rub<ab>]c", 9},
        {"[rub<ab", 5},
        {"[rub<ab>]c", 9, true},
        {"", 0},
    };
    for (auto& c : cases) {
        TextStyle style;
        std::size_t at = 0;
        EXPECT_EQ(ParseSymbol(c.text, at, style, c.readings), c.read > 0) << c.text;
        EXPECT_EQ(at, c.read) << c.text;
    }
    TextStyle style;
    std::size_t at = 0;
    const std::string_view text = "[80][00FF00][-][-][rub<x>]";
    while (ParseSymbol(text, at, style, true)) {}
    EXPECT_NEAR(style.alpha, 128 / 255.0f, 1e-6f);
    EXPECT_EQ(style.colors.size(), 1u);  // the first color is never removed
    EXPECT_EQ(style.reading, "x");
}
