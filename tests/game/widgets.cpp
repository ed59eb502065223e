// Small common controls.
#include <gtest/gtest.h>

#include "engine/core/world.h"
#include "framework/data/numbers.h"
#include "framework/util/system_text.h"
#include "game/game_components.h"
#include "game/panels/notificaton_animation.h"
#include "game/widgets/convert_time.h"
#include "game/widgets/marks.h"
#include "game/widgets/typewriter_effect.h"
#include "masterdata/player_static_data.h"

namespace quivel {
using engine::GameObject;
using engine::Vec3;

TEST(ConvertTime, WritesTimesAsPlayersReadThem) {
    struct Case {
        DateFields at;
        std::string_view pattern, text;
    };
    // Exactly 0:00 and 12:00 become "12 midnight" and "12 noon", while 0:05 is an ordinary "12:05
    // a.m.". Signs that are no pattern letters, such as 年, are copied as they are.
    for (auto const& [at, pattern, text] :
         {Case{{2026, 3, 7, 0, 0}, "MMM d, yyyy, h:mm tt", "Mar 7, 2026, 12 midnight"},
          Case{{2026, 3, 7, 12, 0}, "h:mm tt", "12 noon"}, Case{{2026, 3, 7, 0, 5}, "h:mm tt", "12:05 a.m."},
          Case{{2026, 11, 17, 21, 30}, "MMMM d h:mm tt", "November 17 9:30 p.m."},
          Case{{2026, 3, 7, 9, 5}, "yyyy年M月d日 H:mm", "2026年3月7日 9:05"},
          Case{{2026, 3, 7, 9, 5}, "yy/MM/dd HH:mm:ss", "26/03/07 09:05:00"}})
        EXPECT_EQ(ConvertTime::Format(at, pattern), text);
}

// Replaces each text by the name of its key.
struct TimeTexts : testing::Test {
    TimeTexts() {
        // The texts are shared by all tests of the process, so they are kept here and put back by
        // the destructor.
        former = std::move(SystemText::Current());
        auto& texts = SystemText::Current().TextDictionary;
        // A result such as "Mission_0062 1" then tells both which key was chosen and which number
        // was filled in.
        for (auto const* key :
             {"OtherFriend_JustNow", "OtherFriend_0008", "OtherFriend_0009", "OtherFriend_0010", "Mission_0060",
              "Mission_0061", "Mission_0062", "MyPage_0056", "MyPage_0057", "MyPage_0058"})
            texts.Set(key, std::string(key) + " {0}");
        texts.Set("System_Between", "{0} to {1}"), texts.Set("System_0064", "{0}, then {1}");
        texts.Set("System_TimeDateLong", "d HH:mm");
        // A fixed zone nine hours ahead of UTC makes the expected times the same on every machine.
        // The new zone takes effect through tzset.
        setenv("TZ", "Asia/Tokyo", 1), tzset();
        // The tests move this clock by hand. uptime is already 100 here, because members are
        // initialized before the constructor's body runs.
        TimeUtil::SetUptime([this] { return uptime; });
        PlayerStaticData::UserTime.Set(1'800'000'000);
    }
    ~TimeTexts() override {
        SystemText::Current() = std::move(former);
        unsetenv("TZ"), tzset();
        // The clock function holds a pointer to this fixture, so it must be gone before the
        // fixture is.
        TimeUtil::SetUptime(nullptr);
        PlayerStaticData::UserTime = {};
    }
    SystemText former;
    double uptime = 100;
};
using std::chrono::hours, std::chrono::minutes, std::chrono::seconds;

TEST_F(TimeTexts, ServersWriteUtcAndPlayersReadTheirOwnTime) {
    using enum ConvertTime::FORMAT;
    // A date without a time is midnight in UTC, which is 09:00 in Tokyo.
    DateTime const begin = TimeUtil::ParseServerTime("2026-01-31");
    // 18:00 UTC is 03:00 of the next day in Tokyo. The next text names its own offset, so its
    // 18:00 stays 18:00.
    EXPECT_EQ(ConvertTime::ToLocal("2026-01-31 18:00:00", TIME_DATE_LONG), "1 03:00");
    EXPECT_EQ(ConvertTime::ToLocal("2026-01-31T18:00:00+09:00", TIME_DATE_LONG), "31 18:00");
    EXPECT_EQ(ConvertTime::GetLocalPeriod(begin, "2026-02-01 00:30:00", TIME_DATE_LONG), "31 09:00 to 1 09:30");
    // An end that isn't a time is shown as it was written, with the text for that case, while
    // ToLocal throws for such input.
    EXPECT_EQ(ConvertTime::GetLocalPeriod(begin, "the end of days", TIME_DATE_LONG), "31 09:00, then the end of days");
    EXPECT_THROW(ConvertTime::ToLocal("soon", TIME_DATE_LONG), FormatError);
}
// Each span is used both as time gone by and as time left. Time gone by is rounded down, so 59
// minutes give 59. Minutes left count one more than the whole ones: 59 seconds give 1, 58 minutes
// give 59, and 59 minutes already count as 1 under the next key. A negative span gives the same
// texts as one of a few seconds.
TEST_F(TimeTexts, TellHowLongAgoAndHowLongStill) {
    struct {
        ConvertTime::Span span;
        std::string_view ago, left;
    } const cases[] = {{minutes(-5), "OtherFriend_JustNow {0}", "Mission_0062 1"},
                       {seconds(59), "OtherFriend_JustNow {0}", "Mission_0062 1"},
                       {minutes(58), "OtherFriend_0008 58", "Mission_0062 59"},
                       {minutes(59), "OtherFriend_0008 59", "Mission_0060 1"},
                       {hours(23) + minutes(59), "OtherFriend_0009 23", "Mission_0060 23"},
                       {hours(27), "OtherFriend_0010 1", "Mission_0061 1"}};
    for (auto const& c : cases) {
        EXPECT_EQ(ConvertTime::DateTimeToAgoText(PlayerStaticData::UserTime.GetNowTime() - c.span), c.ago);
        EXPECT_EQ(ConvertTime::GetRemainingTime(c.span), c.left);
    }
}
TEST_F(TimeTexts, ACountdownGoesOnWithoutTheServer) {
    // From midnight of the 30th to 18:00 of the 31st are 24 + 18 = 42 hours, counted from the
    // uptime of 100.
    RemainTime const end("2026-01-31 18:00:00", TimeUtil::ToUnixTimeDouble(TimeUtil::ParseServerTime("2026-01-30")));
    // 90000 seconds are 25 hours and show as 1. The minutes again count one more, so 60 seconds
    // show 2 and 59 show 1. The text stays at 1 when the time is over.
    for (auto const& [left, text] : {std::pair{90000, "MyPage_0056 1"},
                                     {3600, "MyPage_0057 1"},
                                     {60, "MyPage_0058 2"},
                                     {59, "MyPage_0058 1"},
                                     {0, "MyPage_0058 1"},
                                     {-5, "MyPage_0058 1"}}) {
        // Moves the clock to where exactly left seconds remain. A negative value lies after the
        // end, where Second() stays at 0.
        uptime = 100 + 42 * 3600 - left;
        EXPECT_EQ(end.Second(), std::max(left, 0));
        EXPECT_EQ(end.GetShowText(), text) << left;
    }
}

// A label whose text appears at 20 characters per second.
struct Typing {
    explicit Typing(std::string text) {
        // The object stays inactive while it is set up, so a test decides when the typing starts.
        object.SetActive(false);
        label.text = std::move(text);
        // Wide enough that no line break gets into the short texts.
        label.width = 2000;
        typing = object.AddComponent<TypewriterEffect>();
        typing->onFinished.Add([this] { ++finished; });
    }
    void Wait(float seconds) {
        // Rounds to whole steps of 0.01 seconds. Without the 0.5 a product just below 12 would be
        // cut to 11.
        for (int i = 0; i < int(seconds * 100 + 0.5f); ++i) world.Step(0.01f);
    }
    // Declared first, so it exists before the objects are created in it and outlives the
    // references to them.
    engine::World world;
    GameObject& object = GameObject::Create("text");
    engine::Label& label = object.AddComponent<engine::Label>();
    engine::Ref<TypewriterEffect> typing;
    int finished = 0;
};
TEST(Typewriter, TypesCharactersNotMarkup) {
    Typing text("[FF0000]Ab[-][rub<か>]漢字[/rub]. C.d!");
    EXPECT_EQ(text.label.alpha, 1);
    text.object.SetActive(true);
    EXPECT_EQ(text.label.alpha, 0);  // hidden until the typing begins
    text.typing->delayOnPeriod = 1;
    text.typing->ResetToBeginning();
    // The count is set back to zero here, so the 1 expected further down belongs to the new typing
    // alone.
    EXPECT_EQ(std::exchange(text.finished, 0), 1);  // ends the typing that was waiting to begin
    EXPECT_EQ(text.label.alpha, 1);
    EXPECT_EQ(text.label.text, "[FF0000]A");
    // Each character takes 0.05 seconds, so two more have appeared. The tags before 漢 come with it
    // and cost no time, and its reading is there at once.
    text.Wait(0.12f);
    EXPECT_EQ(text.label.text, "[FF0000]Ab[-][rub<か>]漢");
    // This would be enough for eight characters, but the typing stops after 字 and the period.
    text.Wait(0.4f);
    EXPECT_EQ(text.label.text, "[FF0000]Ab[-][rub<か>]漢字[/rub].") << "a pause at the end of a sentence";
    // The pause ends after about 1.2 seconds in all, and the last five characters need 0.25 more.
    // A second pause, after "C.", would not fit into this time, so a period followed by a letter
    // causes none.
    text.Wait(1);
    EXPECT_EQ(text.finished, 1);
    EXPECT_FALSE(text.typing->isActive());
    // Finishing what has already ended must not call the listeners again.
    text.typing->Finish();
    EXPECT_EQ(text.finished, 1);
}
TEST(Typewriter, MayBeginAnewFromItsOwnEndAndFadesCharactersIn) {
    Typing text("abcd");
    text.object.SetActive(true);
    text.typing->fadeInTime = 0.1f;
    text.typing->keepFullDimensions = true;
    // Runs after the listener that counts, so it sees 1 at the first end and begins anew. The
    // condition keeps the second end from starting a third round.
    text.typing->onFinished.Add([&] {
        if (text.finished == 1) text.typing->ResetToBeginning();
    });
    // By now a and b are appearing and carry fade tags. c and d are already in the text with alpha
    // 00, because keepFullDimensions gives the label its final size from the start.
    text.Wait(0.08f);
    EXPECT_TRUE(text.label.text.starts_with("[")) << text.label.text;
    EXPECT_TRUE(text.label.text.ends_with("[00]cd")) << text.label.text;
    // The listener restarts the typing inside this call, so Finish must not switch the effect off
    // afterwards.
    text.typing->Finish();
    EXPECT_TRUE(text.typing->isActive());
    text.Wait(1);
    EXPECT_EQ(text.finished, 2);
    EXPECT_EQ(text.label.text, "abcd");
}
// The alpha tags of the characters are spread over the reading: with 漢 at 80 and 字 at 40, か gets
// 80 and な gets 40. After the reading the alpha from before it is restored, FF if there was none
// and 20 in the second case. Without alpha tags, or without characters below the reading, the text
// stays as it is.
TEST(Typewriter, ReadingsFadeWithWhatTheyStandAbove) {
    for (auto const& [text, faded] :
         {std::pair{"[rub<かな>][80]漢[40]字[/rub]", "[rub<[80]か[40]な>][FF][80]漢[40]字[/rub]"},
          {"[20]a[rub<かな>]漢[40]字[/rub]", "[20]a[rub<か[40]な>][20]漢[40]字[/rub]"},
          {"[rub<かな>]漢字[/rub]", "[rub<かな>]漢字[/rub]"},
          {"[rub<かな>][80][/rub]", "[rub<かな>][80][/rub]"}})
        EXPECT_EQ(TypewriterEffect::InsertFadeTagInRubyText(text), faded);
}

TEST(Marks, GlowFromTheSideThatIsAskedFor) {
    engine::World world;
    auto& object = GameObject::Create("mark");
    object.AddComponent<engine::Sprite>();
    auto& tween = object.AddComponent<engine::AlphaTween>();
    tween.from = 0.2f, tween.to = 0.8f;
    // Whichever way the tween was played before, the start must depend on isIncrease alone: 0.2
    // when the glow grows, 0.8 when it fades.
    for (bool const isForward : {true, false})
        for (bool const isIncrease : {true, false}) {
            tween.Play(isForward);
            TweenAlphaExtension::PlayPingPong(tween, isIncrease);
            EXPECT_FLOAT_EQ(tween.Value(), isIncrease ? 0.2f : 0.8f) << isForward;
        }
}
}  // namespace quivel
