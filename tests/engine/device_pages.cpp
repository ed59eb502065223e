#include <gtest/gtest.h>

#include <algorithm>

#include "engine/assets/png.h"
#include "engine/device/page.h"
#include "engine/device/web_view.h"
#include "engine/net/fake_transport.h"
#include "engine/ui/scroll_view.h"
#include "ui_screen.h"

namespace engine {
namespace {
constexpr char Url[] = "http://game.example/news/list?lang=Eng";
Page Make(std::string_view html) {
    return Page(html, Url, 600, 400, "", [](const std::string&) { return Vec2(64, 32); });
}

TEST(Pages, PutWordsInLinesAndKnowWhereLinksLead) {
    auto page = Make(
        "<title>News</title><h1>A &amp; [b]B</h1><p>one <b>two</b> three</p><a href='detail?id=3'>on</a><img "
        "src='/lamp.png'>");
    std::vector<std::string> words;
    for (auto const& line : page.Lines()) words.push_back(line.text);
    EXPECT_EQ(words, (std::vector<std::string>{"A & [b]B", "one", "two", "three", "on"}));
    EXPECT_TRUE(page.Lines()[0].fontSize > page.Lines()[1].fontSize && page.Lines()[2].isBold);
    EXPECT_EQ(page.Lines().back().link, "detail?id=3");
    EXPECT_EQ(page.Lines()[3].link, "");
    auto const& link = page.Lines().back().rect;
    EXPECT_EQ(page.LinkAt({link.x + 5, link.y + link.height / 2}), "detail?id=3");
    EXPECT_EQ(page.LinkAt({link.x + 5, page.Lines()[0].rect.y + 5}), "");
    EXPECT_EQ(page.Resolve("detail?id=3"), "http://game.example/news/detail?id=3");
    ASSERT_EQ(page.Drawings().size(), 1u);
    EXPECT_EQ(page.Drawings()[0].url, "http://game.example/lamp.png");
    EXPECT_EQ(page.Drawings()[0].rect.width, 64);
}

TEST(Pages, KeepLongLinesTogether) {
    std::string const text =
        "A new card set has come ashore. Its packs are in the shop, and eight new roads begin on the beach.";
    for (int size = 13; size < 30; ++size) {
        Page const page("<p style='font-size:" + std::to_string(size) + "px'>" + text, Url, 2000, 400, "", {});
        ASSERT_EQ(page.Lines().size(), 1u) << size;
        EXPECT_EQ(page.Lines()[0].text, text);
    }
}

TEST(Pages, KeepTheTextOfWhateverIsNestedTooDeep) {
    std::string deep;
    for (int i = 0; i < 5000; ++i) deep += "<div>";
    auto const page = Make(deep + "bottom");
    ASSERT_EQ(page.Lines().size(), 1u);
    EXPECT_EQ(page.Lines()[0].text, "bottom");
    for (auto const broken : {"", "<", "<<<a href=", "</p></p><table><li>", "<a href='x'>\xff\xfe"}) Make(broken);

    std::string tables;  // each nested table used to double the time
    for (int i = 0; i < 300; ++i) tables += "<table><tr><td>";
    EXPECT_EQ(Make(tables + "bottom").Lines().at(0).text, "bottom");
    EXPECT_EQ(Make("<table><tr><td colspan=2000000000>a<td rowspan=-1>b</table>").Lines().size(), 2u);

    std::string rules, within;  // matching these rules used to take exponential time
    for (int i = 0; i < 240; ++i) rules += "* * ";
    for (int i = 0; i < 190; ++i) within += "<div>";
    for (int i = 0; i < 300; ++i) within += "<p>x</p>";
    for (auto const& [before, behind] : {std::pair("", ""), {"@media all{", "}"}})
        EXPECT_EQ(Make("<style>" + (before + rules) + "{color:red}" + behind + "</style>" + within).Lines().size(),
                  300u);
    std::string beside;
    for (int i = 0; i < 1000; ++i) beside += "<p>x</p>";
    for (auto const* rule : {"b ~ p ~ p{}", "p:nth-last-child(3n){}", "i ~ *{}"}) {
        std::string many;
        for (int i = 0; i < 1000; ++i) many += rule;
        EXPECT_EQ(Make("<style>" + many + "</style>" + beside).Lines().size(), 1000u) << rule;
    }
}

// Each of these pages once overflowed the stack or took minutes.
TEST(Pages, SurviveExtremeNesting) {
    auto const times = [](int count, const std::string& text) {
        std::string all;
        for (int i = 0; i < count; ++i) all += text;
        return all;
    };
    std::string attributes;
    for (int i = 0; i < 400'000; ++i) attributes += " a" + std::to_string(i);
    struct {
        std::string html;
        bool isShown;  // false: the page may be refused, depending on the machine
    } const cases[] = {
        {"<style>" + times(14'000, "@media{") + "</style>", true},
        {"<style>" + times(49'000, "a ") + "{{}</style>", true},
        {"<style>p{}<</**//style>" + times(3'000, "<div>") + "</style>", true},
        {times(25'000, "<div></b><!-- ></div>-->"), false},
        {"<svg>" + times(400'000, "<td>") + "</svg></table>", false},
        {"<p title='>'" + attributes + ">", false},
    };
    for (auto const& c : cases) {
        auto const page = Make(c.html + "bottom");
        bool const isShown = !page.Lines().empty() && page.Lines().back().text.ends_with("bottom");
        EXPECT_TRUE(isShown || !c.isShown) << c.html.substr(0, 30);
    }
}

TEST(Pages, TakeOrdinaryOnesAsTheyAre) {
    std::string rules, rows;
    for (int i = 0; i < 300; ++i) rules += ".kind" + std::to_string(i) + " td{padding:2px}\n";
    for (int i = 0; i < 150; ++i) rows += "<tr><td>card<td>1%\n";  // closing tags are optional
    auto const page = Make("<style media=print>td{color:#00f}</style><style>@import url(more.css);" + rules +
                           "/* What stands in tables, on pages of every kind */ @font-face{src:x} @media screen{td{"
                           "color:#f00}} @media print{td{color:#0f0}}</style><table>" +
                           rows + "</table><h2>more</h2>");
    ASSERT_EQ(page.Lines().size(), 301u);
    EXPECT_EQ(page.Lines()[299].text, "1%");
    EXPECT_EQ(page.Lines()[299].color, (Color{1, 0, 0, 1}));
}

using ShownPages = Interface;

TEST_F(ShownPages, StayWhereTheyAreReadWhenTheirPicturesCome) {
    auto const server = std::make_shared<FakeTransport>();
    server->Add(".png", WritePng({8, 8, std::vector<std::uint8_t>(256, 255)}));
    server->rows[0].held = true;
    std::string text;
    for (int i = 0; i < 300; ++i) text += "<p>paragraph " + std::to_string(i) + "</p>";
    server->Add("game.example", text + "<img src='/lamp.png'>");
    SetHttpTransport(server);
    auto& view = GameObject::Create("view", root.Get()).AddComponent<WebView>();
    view.SetVisibility(true);
    view.LoadURL(Url);
    Frames(1);
    auto const page = [] { return FindComponents<ScrollView>().at(0); };
    EXPECT_LT(FindComponents<Label>().size(), 150u) << "only lines near the visible part need labels";
    page()->SetDragAmount(0, 0.5f);
    Frames(1);
    float const passed = page()->gameObject().LocalPosition().y;
    EXPECT_GT(passed, 2000);
    server->Release();
    Frames(1);
    EXPECT_NEAR(page()->gameObject().LocalPosition().y, passed, 1);
    view.LoadURL("http://game.example/other");
    Frames(1);
    EXPECT_LT(page()->gameObject().LocalPosition().y, 700) << "a new page begins at its top";
    SetHttpTransport(nullptr);
}
}  // namespace
}  // namespace engine
