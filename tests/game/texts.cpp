/*
 * Checks the text helpers of Global: where lines may break, which rules a language has, and where
 * a name label goes. Wrap sends text through a label and shows each break as '|'. The rules come
 * from the current SystemText and the language from CustomPreference, both shared by the whole
 * process, so the fixture resets them. Within the first test the order matters, because rules are
 * added step by step and hold for the checks that follow.
 */
#include "game/global/texts.h"

#include "framework/custom_preference.h"
#include "framework/util/system_text.h"
#include "game_world.h"

namespace quivel {
namespace {
struct Texts : GameTest {
    Texts() { SystemText::SetCurrent(std::make_unique<SystemText>()); }
    // Rules and language set by one test would otherwise change the results of the next.
    ~Texts() override {
        SystemText::SetCurrent(std::make_unique<SystemText>());
        CustomPreference::Reset();
    }
    // Wraps text into at most eight lines of six wide characters.
    std::string Wrap(std::string_view text) {
        auto& label = engine::GameObject::Create("label").AddComponent<engine::Label>();
        // Six characters of size 20 take 120 of the 125 units, and a seventh would need 140.
        label.fontSize = 20, label.width = 125, label.height = 400;
        auto wrapped = Global::GetConvertWrapText(label, text);
        for (char& c : wrapped)
            if (c == '\n') c = '|';
        return wrapped;
    }
};
}  // namespace

TEST_F(Texts, LinesNeitherBeginNorEndWithWhatMustNotStandThere) {
    // Uses characters without built-in rules, because the label already knows the usual ones.
    EXPECT_EQ(Wrap("あいうえおなかくけ"), "あいうえおな|かくけ") << "without rules";
    // None of these may begin a line. In the third case the break would fall before き, then before
    // か, and so moves back to な. The ] in the rules must not be found in color tags, which also
    // take no width.
    SystemText::Current().TextDictionary.Add("System_LineHeadWrap", "か]き");
    struct {
        const char *text, *wrapped;
    } const heads[] = {
        {"あいう", "あいう"},
        {"あいうえおなかくけ", "あいうえお|なかくけ"},
        {"あいうえなかきくけ", "あいうえ|なかきくけ"},
        {"[ff0000]あいうえおな[-]かくけ", "[ff0000]あいうえお|な[-]かくけ"},
    };
    for (auto& c : heads) EXPECT_EQ(Wrap(c.text), c.wrapped);
    // さ would be the sixth character and end the line, so it moves down to the next one.
    SystemText::Current().TextDictionary.Add("System_LineEndWrap", "さ(");
    EXPECT_EQ(Wrap("あいうえおさくけ"), "あいうえお|さくけ");
    EXPECT_EQ(Wrap("あいうえおさくけこたちつて"), "あいうえお|さくけこたち|つて");
    EXPECT_EQ(Wrap("ささささささあ"), "ささささささ|あ") << "a line with only such characters keeps them";
}

TEST_F(Texts, LanguagesHaveTheirRules) {
    // Kor breaks at words without being an alphabet language, so one answer can't be derived from
    // the other.
    struct {
        const char* language;
        bool isAlphabet, isWordBreak;
        const char* display;
    } const cases[] = {{"Jpn", false, false, "English"},
                       {"Eng", true, true, "English"},
                       {"Kor", false, true, "한국어"},
                       {"Cht", false, false, "繁體中文"}};
    for (auto& c : cases) {
        CustomPreference::SetTextLanguage(c.language);
        EXPECT_EQ(Global::IsAlphabetLanguage(), c.isAlphabet) << c.language;
        EXPECT_EQ(Global::IsWordBreakLanguage(), c.isWordBreak) << c.language;
        EXPECT_EQ(Global::GetDisplayLanguage(c.language), c.display);
    }
    EXPECT_EQ(Global::GetLanguageType("Japanese"), "Eng");
    // The tags go, and the reading inside the rub tag goes with them.
    EXPECT_EQ(Global::ConvertToWithoutBBCode("[b]a[/b][rub<き>]木[/rub]"), "a木");

    auto& label = engine::GameObject::Create("name", &engine::GameObject::Create("card")).AddComponent<engine::Label>();
    CustomPreference::SetTextLanguage("Jpn");
    // This call must leave the label at zero, because the position checked after the next call is
    // measured from there.
    Global::SetRepositionNameLabel(label, "[b]あいうえお[/b]", false);
    EXPECT_EQ(label.gameObject().LocalPosition(), engine::Vec3(0));
    CustomPreference::SetTextLanguage("Eng");
    Global::SetRepositionNameLabel(label, "Twelve chars", false);
    EXPECT_EQ(label.gameObject().LocalPosition(), engine::Vec3(75, 10, 0));
    EXPECT_EQ(label.fontSize, 32);
}
}  // namespace quivel
