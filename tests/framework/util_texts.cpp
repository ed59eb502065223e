/*
 * Checks the path of a text from its file to the screen, and the conversions used along the way.
 * LocalizeJson reads one language out of a JSON file into a TextMap, and SystemText loads such
 * files, looks up keys and fills values into their places. For Korean, HangulManager then picks
 * the particles that fit the words before them. The remaining tests cover what players type, time
 * spans, Base64 and EzCrypt round trips, and records stored as XML.
 */
#include <gtest/gtest.h>

#include "engine/core/log.h"
#include "framework/util/hangul_manager.h"
#include "framework/util/system_text.h"
#include "framework/util/utility.h"
#include "framework/util/xml_util.h"

using namespace quivel;

TEST(Texts, TypedByPlayers) {
    // A colour tag vanishes, but other brackets become full-width. Characters that can't be shown
    // turn into ■, one for each visible character: the thumb and its skin tone are two code points
    // and give a single ■.
    EXPECT_EQ(Utility::ConvertInputText("[ff00AA]a-1 漢かｱ\"\\`[b]é👍🏽"), "a－1　■かｱ”■’［b］■■");
    // This check has a different set from the conversion above: it takes 漢, which became ■ there,
    // and refuses ｱ, which was kept.
    EXPECT_TRUE(Utility::IsEnableCharSet("漢"));
    EXPECT_TRUE(Utility::IsEnableCharSet("a"));
    EXPECT_FALSE(Utility::IsEnableCharSet("ｱ"));
    EXPECT_FALSE(Utility::IsEnableCharSet("👍"));
    // Matches may overlap: they start at 0, 1 and 2.
    EXPECT_EQ(Utility::CountString("aaaa", "aa"), 3);
    // The two largest units are shown, and whole days are dropped: 90000 seconds are 25 hours and
    // read as one. The first entry spells out std::pair because the braces after it have no type
    // from which the list could be deduced.
    for (auto [seconds, text] : {std::pair{42, "42秒"},
                                 {59, "59秒"},
                                 {60, "1分00秒"},
                                 {125, "2分05秒"},
                                 {3600, "1時間00分"},
                                 {3725, "1時間02分"},
                                 {90000, "1時間00分"}})
        EXPECT_EQ(Utility::LongToTimeSpanString(seconds), text);
}

TEST(Texts, HashesAndCodes) {
    // Empty input still gives a full hash of 32 hex digits in lower case.
    EXPECT_EQ(Utility::CreateHash(""), "d41d8cd98f00b204e9800998ecf8427e");
    // Lengths of 0, 1, 2 and 3 bytes go through each kind of Base64 padding. The Japanese word has
    // 9 bytes in UTF-8 but 6 in Shift_JIS, so the second round trip really changes the encoding.
    for (std::string_view text : {"", "a", "ab", "abc", "カード"}) {
        EXPECT_EQ(DecodeBase64(EncodeBase64(text)), text);
        EXPECT_EQ(Base64str("Shift_JIS").Decode(Base64str("Shift_JIS").Encode(text)), text);
    }
    // Line breaks inside Base64 are skipped, but another foreign character such as "*" makes the
    // whole text fail.
    EXPECT_EQ(DecodeBase64("YW\nJj\n"), "abc");
    EXPECT_FALSE(DecodeBase64("a*c="));
    Utility::EzCrypt const crypt(-77);
    auto const scrambled = crypt.Encode("Viewer_100.x-Z");
    ASSERT_TRUE(scrambled);
    // The result is two characters longer than the 14 put in.
    EXPECT_EQ(scrambled->size(), 16u);
    EXPECT_EQ(crypt.Decode(*scrambled), "Viewer_100.x-Z");
    // A blank is outside the characters that can be scrambled, so there is no result.
    EXPECT_FALSE(crypt.Encode("a b"));
}

TEST(Texts, KoreanParticlesAndNumerals) {
    // Particles depend on the last sound: 책 ends in a consonant and takes 을, 사과 in a vowel and
    // takes 를. For @e a final ㄹ counts like a vowel, hence 서울로. Digits go by how they are read, 3
    // as 삼 and 2 as 이. Inside [num], 1 to 99 become native numerals; 0, 100 and "1,050" stay
    // digits, but "1, 10" is a list of two. Unknown codes and unclosed tags are left alone.
    for (auto [text, result] : {std::pair{"책@c", "책을"},
                                {"사과@c", "사과를"},
                                {"집@e", "집으로"},
                                {"서울@e", "서울로"},
                                {"학교@e", "학교로"},
                                {"3@c 2@c", "3을 2를"},
                                {"A@a", "A가"},
                                {"@a@", "@a@"},
                                {"x@z", "x@z"},
                                {"[num]21[/num]", "스물하나"},
                                {"[num]100[/num]", "100"},
                                {"[num]0[/num]", "0"},
                                {"[num]1,050[/num]", "1,050"},
                                {"a[num]1, 10[/num]b[num]99[/num]c", "a하나, 열b아흔아홉c"},
                                {"[num]3[/num]@c", "셋을"},
                                {"[num]3", "[num]3"}})
        EXPECT_EQ(HangulManager::ConvertRule(text), result);
    HangulManager::DecomposedHangul const syllable(U'한');
    EXPECT_EQ(syllable.Chosung, U'ㅎ');
    EXPECT_EQ(syllable.Jungsung, U'ㅏ');
    EXPECT_EQ(syllable.Jongsung, U'ㄴ');
}

TEST(Texts, PlacesForValues) {
    SystemText texts;
    // The array behind an initializer_list lives until the call to this lambda is over, so the
    // values outlast Convert.
    auto const convert = [&](std::string_view text, std::initializer_list<TextValue> values) {
        return texts.Convert(text, TextValues(values.begin(), values.size()));
    };
    // A place stays as written when its index is past the end, its value is nullopt, or its form
    // is unknown, such as {0@a} with a single word. {+0} adds the sign, and {-0@card@cards} gives
    // the word without the number.
    struct {
        std::string_view text, result;
    } const cases[] = {
        {"{0} and {1}", "3 and Ann"},
        {"{+0}{1}!{0}", "+3Ann!3"},
        {"{0@card@cards}, {-0@card@cards}", "3 cards, cards"},
        {"{2}{3}{x}{}{0@a}", "{2}{3}{x}{}{0@a}"},
        {"a { b {0} } c", "a { b 3 } c"},
    };
    for (auto& c : cases) EXPECT_EQ(convert(c.text, {3, "Ann", std::nullopt}), c.result) << c.text;
    EXPECT_EQ(convert("{0@card@cards}", {1}), "1 card");
    EXPECT_EQ(convert("{0@card@cards}", {0}), "0 cards");
    // Braces in a value, such as a player's name, are not replaced.
    EXPECT_EQ(convert("{0} beats {1}", {"{1}", "{0@a@b}"}), "{1} beats {0@a@b}");
    // The value has to be filled in before the particle is chosen, since @c depends on the last
    // letter of 책.
    texts.RegionCode = "Kor";
    EXPECT_EQ(convert("{0}@c", {"책"}), "책을");
}

TEST(Texts, OneLanguageOfMany) {
    constexpr std::string_view file =
        "\xEF\xBB\xBF"
        R"({"any": {
        "Jpn": {"A": "あ \"\\", "B": "い"},
        "Eng": {" A ": "say \"a\"\n\tb", "B": "[pcsp]tap|click", "C": "", " A ": "again"},
        "Kor": {broken}}})";
    auto const former = engine::SetLogSink([](engine::LogLevel, std::string_view) {});
    TextMap english, none;
    // The Kor block is broken, but reading Eng doesn't fail because of it.
    LocalizeJson::Parse(english, "Eng", file, true);
    engine::SetLogSink(former);
    // Four entries give three keys: " A " is trimmed to "A", and when it comes a second time the
    // first value stays.
    ASSERT_EQ(english.size(), 3u);
    // Of the two escapes, \n becomes a line break while \t stays a backslash and a letter.
    EXPECT_EQ(english.Get("A"), "say \"a\"\n\\tb");
    EXPECT_EQ(english.Get("B"), "click");
    EXPECT_EQ(english.begin()[2].key, "C");
    EXPECT_THROW(LocalizeJson::Parse(none, "Kor", file), LocalizeJson::Error);
    EXPECT_NO_THROW(LocalizeJson::Parse(none, "Fre", R"({"any": {"Jpn": {"A": "あ"}}})"));
    // A missing language and a text that is cut off are both accepted and add nothing, unlike the
    // broken block above.
    EXPECT_NO_THROW(LocalizeJson::Parse(none, "Jpn", R"({"any": {"Jpn": {"A": "cut)"));
    EXPECT_TRUE(none.empty());
    try {
        LocalizeJson::Parse(none, "Jpn", R"({"あ": 5})");
        ADD_FAILURE();
    } catch (const LocalizeJson::Error& error) {
        // The position counts characters, not bytes: あ takes three bytes, so the 5 is at byte 8
        // but at character 6.
        EXPECT_STREQ(error.what(),
                     "Could not parse localize JSON: invalid '5' at position 6, state ObjectAwait, "
                     "around '{\"あ\": 5}'");
    }
}

TEST(Texts, LoadOnceAndCount) {
    std::vector<std::string> paths;
    // Stands in for the files: it notes each path and answers with one key named after the file,
    // so the count of keys below shows how many files were read. The paths vector is declared
    // first because it is captured by reference.
    SystemText texts("Eng", [&](std::string_view path) -> std::optional<std::string> {
        paths.emplace_back(path);
        auto const name = std::string(path.substr(path.rfind('/') + 1));
        return R"({"f": {"Eng": {"Tips_)" + name + R"(": "{0}!"}}})";
    });
    EXPECT_EQ(paths.size(), 3u);
    texts.Initialize();
    // The constructor has read three files, and Initialize adds thirty without reading those three
    // again.
    EXPECT_EQ(paths.size(), 33u);
    EXPECT_EQ(paths[0], "Json/Text/systemtext");
    EXPECT_EQ(texts.Count("Tips_"), 33);
    EXPECT_EQ(texts.Get("Tips_cardtext", {"x"}), "x!");
    EXPECT_EQ(texts.Get("no such key"), "");
    EXPECT_EQ(texts.RegionCodeLangType(), LANG_TYPE::Eng);
}

TEST(Texts, ManyKeysStayWhereTheyAre) {
    TextMap map;
    map.Add("first", "1");
    auto const first = map.Get("first");
    // The values differ in length, from one character up to 303, so that they don't fit evenly
    // into blocks of storage.
    for (int i = 0; i < 5000; ++i) map.Add(std::to_string(i), std::string(i % 300, 'x') + std::to_string(i));
    map.Add("long", std::string(100000, 'y'));
    map.Add("after", "z");
    map.Set("17", "new");
    // Fetched before the map grew, this text must still be intact after thousands of additions.
    EXPECT_EQ(first, "1");
    // 4999 % 300 is 199, plus the four digits of the number itself.
    EXPECT_EQ(map.Get("4999").size(), 4999u % 300 + 4);
    EXPECT_EQ(map.Get("17"), "new");
    EXPECT_EQ(map.Get("after"), "z");
    // Entries keep the order in which they were added: "first" is at 0, the numbers at 1 to 5000.
    // Setting "17" changed its value without adding an entry.
    EXPECT_EQ(map.begin()[5001].key, "long");
    EXPECT_FALSE(map.Add("4999", ""));
}

TEST(Texts, RecordsAsXml) {
    auto const file = testing::TempDir() + "record.xml";
    // The value has characters that are markup in XML, so writing must escape them and reading
    // must undo it.
    XmlUtil::Serialize(file, {"Param", {{"a", "1 < 2 & \"x\""}, {"b", ""}}});
    auto const object = XmlUtil::Deserialize(file);
    ASSERT_TRUE(object);
    EXPECT_EQ(object->name, "Param");
    EXPECT_EQ(*object->Find("a"), "1 < 2 & \"x\"");
    EXPECT_EQ(*object->Find("b"), "");
    // Find returns nullptr for a missing field, which keeps it apart from a field that is present
    // but empty.
    EXPECT_EQ(object->Find("c"), nullptr);
    // The declaration, the comment and the attribute are passed over. Both numeric references, hex
    // 41 and decimal 66, and the CDATA part are joined into one value.
    EXPECT_EQ(*XmlUtil::Parse("<?xml?><!-- c --><P x='1'><v>&#x41;&#66;<![CDATA[<]]></v><w/></P>")->Find("v"), "AB<");
    // Blank text is no error but gives no object, whereas text with no element in it, like "P"
    // below, throws.
    EXPECT_FALSE(XmlUtil::Parse(" "));
    for (auto text : {"<P>", "<P><a></b></P>", "<P><a>&what;</a></P>", "P"})
        EXPECT_THROW(XmlUtil::Parse(text), XmlUtil::Error) << text;
    // Besides tidying up, this makes the next line read a file that doesn't exist.
    std::remove(file.c_str());
    EXPECT_THROW(XmlUtil::Deserialize(file), XmlUtil::Error);
}
