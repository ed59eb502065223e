#include <gtest/gtest.h>

#include <algorithm>
#include <chrono>
#include <future>
#include <thread>

#include "engine/assets/png.h"
#include "engine/core/log.h"
#include "engine/device/page.h"
#include "engine/device/web_view.h"
#include "engine/net/fake_transport.h"
#include "engine/ui/scroll_view.h"
#include "ui_screen.h"

namespace engine {
namespace {
constexpr char Url[] = "http://game.example/news/list?lang=Eng";
Page LayOut(const std::string& html, int width = 600) {
    auto const page = Page::LayOut({.html = html,
                                    .url = Url,
                                    .width = width,
                                    .height = 400,
                                    .sizes = {{"http://game.example/lamp.png", {64, 32}}}});
    EXPECT_TRUE(page) << html.substr(0, 60);
    return page.value_or(Page());
}
std::vector<Page::Part> Texts(const Page& page) {
    auto parts = page.parts;
    std::erase_if(parts, [](auto& part) { return part.text.empty(); });
    return parts;
}
std::string Times(int count, std::string_view text) {
    std::string all;
    for (int i = 0; i < count; ++i) all += text;
    return all;
}

TEST(Pages, PutWordsInLinesAndKnowWhereLinksLead) {
    auto const page = LayOut(
        "<title>News</title><h1>A &amp; [b]B</h1><p>one <b>two</b> three</p><a href='detail?id=3'>on</a><a "
        "href='say:hello'><img src='/lamp.png'></a><img src='https://b.example/new.png'>");
    auto const texts = Texts(page);
    std::vector<std::string> words;
    for (auto const& text : texts) words.push_back(text.text + "|" + text.tags + "|" + text.link);
    EXPECT_EQ(words, (std::vector<std::string>{"A & [b]B|b|", "one||", "two|b|", "three||",
                                               "on|u|http://game.example/news/detail?id=3"}));
    EXPECT_GT(texts[0].fontSize, texts[1].fontSize);
    auto const picture = std::ranges::find(page.parts, "http://game.example/lamp.png", &Page::Part::picture);
    ASSERT_NE(picture, page.parts.end());
    EXPECT_EQ(picture->rect.width, 64);
    EXPECT_EQ(picture->link, "say:hello") << "a message to the game";
    EXPECT_EQ(page.pictures, (std::vector<std::string>{"http://game.example/lamp.png", "https://b.example/new.png"}));
}

TEST(Pages, LeadOnFromTheWholeAreaOfALink) {
    auto const page = LayOut("<a href='on' style='display:block;padding:20px'>on</a>");
    ASSERT_FALSE(page.parts.empty());
    EXPECT_EQ(page.parts[0].link, "http://game.example/news/on");
    EXPECT_EQ(page.parts[0].rect.width, 600);
}

TEST(Pages, KeepLongLinesTogether) {
    std::string const text =
        "A new card set has come ashore. Its packs are in the shop, and eight new roads begin on the beach.";
    std::string all;
    for (int size = 13; size < 30; ++size) all += "<p style='font-size:" + std::to_string(size) + "px'>" + text;
    auto const lines = Texts(LayOut(all, 2000));
    EXPECT_EQ(lines.size(), 17u);
    for (auto const& line : lines) EXPECT_EQ(line.text, text);
}

TEST(Pages, ShowWhatIsUnusualOrBroken) {
    auto const nested = LayOut(Times(200, "<div>") + "bottom");
    ASSERT_EQ(Texts(nested).size(), 1u);
    for (auto const broken : {"<", "<<<a href=", "</p></p><table><li>", "<a href='x'>\xff\xfe"}) LayOut(broken);

    std::string rules;
    for (int i = 0; i < 300; ++i) rules += ".kind" + std::to_string(i) + " td{padding:2px}\n";
    auto const page = Texts(LayOut("<style media=print>td{color:#00f}</style><style>@import url(more.css);" + rules +
                                   "/* What stands in tables */ @font-face{src:x} @media screen{td{color:#f00}} @media "
                                   "print{td{color:#0f0}}</style><table>" +
                                   Times(150, "<tr><td>card<td>1%\n") + "</table><h2>more</h2>"));
    ASSERT_EQ(page.size(), 301u);
    EXPECT_EQ(page[299].text, "1%");
    EXPECT_EQ(page[299].color, (Color{1, 0, 0, 1}));
}

// Without limits, each of these pages takes hours, all memory, or more than the stack.
TEST(Pages, GiveUpOnEndlessOnes) {
    SetLogSink([](LogLevel, std::string_view) {});
    std::vector<std::future<std::optional<Page>>> pages;
    for (auto const& html :
         {Times(60, "<div style='display:table-cell'>"), Times(60, "<table><tr><td>"),
          "<style>" + Times(240, "* * ") + "{color:red}</style>" + Times(190, "<div>") + Times(300, "<p>x</p>"),
          std::string("<table><tr><td colspan=2000000000>"), "<svg>" + Times(400'000, "<td>")})
        pages.push_back(std::async(std::launch::async, Page::LayOut,
                                   Page::Source{.html = html + "bottom", .url = Url, .width = 600, .height = 400}));
    for (auto& page : pages) EXPECT_FALSE(page.get());
    SetLogSink(nullptr);
}

struct ShownPages : Interface {
    ShownPages() {
        SetHttpTransport(server);
        view.Init({.error = [this](auto& text) { error = text; }});
        view.SetVisibility(true);
    }
    ~ShownPages() override { SetHttpTransport(nullptr); }
    void Load(std::string_view url) {
        error.clear();
        view.LoadURL(url);
        WaitForLayout();
    }
    void WaitForLayout() {
        auto const former = page;
        auto const find = [&] {
            auto const all = FindComponents<ScrollView>();
            page = all.empty() ? nullptr : all[0];
            return page && page != former;
        };
        for (int i = 0; i < 10'000 && !find() && error.empty(); ++i)
            Frames(1), std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    float Scrolled() const { return page->gameObject().LocalPosition().y; }
    Ref<ScrollView> page;
    std::shared_ptr<FakeTransport> server = std::make_shared<FakeTransport>();
    WebView& view = GameObject::Create("view", root.Get()).AddComponent<WebView>();
    std::string error;
};

TEST_F(ShownPages, StayWhereTheyAreReadWhenTheirPicturesCome) {
    server->Add(".png", WritePng({8, 8, std::vector<std::uint8_t>(256, 255)}));
    server->rows[0].held = true;
    server->Add("game.example", Times(300, "<p>paragraph") + "<img src='/lamp.png'>");
    Load(Url);
    EXPECT_LT(FindComponents<Label>().size(), 150u) << "only lines near the visible part need labels";
    page->SetDragAmount(0, 0.5f);
    float const scrolled = Scrolled();
    EXPECT_GT(scrolled, 2000);
    server->Release();
    WaitForLayout();
    EXPECT_NEAR(Scrolled(), scrolled, 1);
    page->SetDragAmount(0, 1);
    EXPECT_EQ(FindComponents<Picture>().at(0)->width, 8) << "the page makes room for the picture";
    Load("http://game.example/other");
    EXPECT_LT(Scrolled(), 700) << "a new page begins at its top";
    EXPECT_EQ(error, "");
}

TEST_F(ShownPages, DontComeBackAfterTheNextOne) {
    server->Add("second", "<p>second</p>");
    server->rows[0].held = true;
    server->Add("game.example", "<p>first</p>");
    Load(Url);
    view.LoadURL("http://game.example/second");
    view.SetMargins({.left = 10});  // lays out the first page again
    server->Release();
    Frames(1);
    WaitForLayout();
    EXPECT_EQ(FindComponents<Label>().at(0)->text, "second");
}

TEST_F(ShownPages, GlideOnWhileTheyAreClosed) {
    server->Add("game.example", Times(300, "<p>paragraph"));
    Load(Url);
    view.Clear();
    ASSERT_TRUE(page) << "it exists until the end of the frame";
    EXPECT_NO_THROW(page->MoveRelative({0, 10}));
}

TEST_F(ShownPages, SayWhenTheyCantBeLaidOut) {
    server->Add("endless", "<table><tr><td colspan=2000000000>");
    server->Add("game.example", "<p>page</p>");
    Load("http://game.example/endless");
    EXPECT_NE(error, "");
    Load(Url);
    EXPECT_EQ(FindComponents<Label>().at(0)->text, "page");
}
}  // namespace
}  // namespace engine
