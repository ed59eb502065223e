#include <gtest/gtest.h>

#include "engine/core/log.h"
#include "engine/data/json.h"
#include "engine/data/numbers.h"
#include "engine/text/pattern.h"
#include "engine/text/unicode.h"

namespace engine {
namespace {
TEST(Numbers, DivisionAndRoundingAreTheSameEverywhere) {
    EXPECT_EQ(Divide(-7, 2), -3);
    EXPECT_THROW(Divide(1, 0), std::domain_error);
    EXPECT_THROW(Divide(INT_MIN, -1), std::overflow_error);
    EXPECT_EQ(Remainder(INT_MIN, -1), 0);
    struct {
        double number;
        int whole, even, away;
    } const cases[] = {{2.5, 2, 2, 3},
                       {-2.5, -2, -2, -3},
                       {3.5, 3, 4, 4},
                       {-0.5, 0, 0, -1},
                       {0.49999999999999994, 0, 0, 0},
                       {1e20, INT_MAX, INT_MAX, INT_MAX},
                       {-1e20, INT_MIN, INT_MIN, INT_MIN},
                       {NAN, 0, 0, 0},
                       {2147483647.0, INT_MAX, INT_MAX, INT_MAX}};
    for (auto& c : cases) {
        EXPECT_EQ(ToWhole(c.number), c.whole) << c.number;
        EXPECT_EQ(RoundHalfToEven(c.number), c.even) << c.number;
        EXPECT_EQ(RoundHalfAway(c.number), c.away) << c.number;
    }
    EXPECT_EQ(ToWhole<std::int64_t>(1e19), INT64_MAX);
}

TEST(Unicode, PositionsCount16BitUnits) {
    std::string_view const text = "a𠮷あb";  // these characters have 1, 2, 1 and 1 units
    EXPECT_EQ(Utf16Length(text), 5u);
    EXPECT_EQ(Utf16Substring(text, 1, 2), "𠮷");
    EXPECT_EQ(Utf16Substring(text, 3), "あb");
    EXPECT_EQ(Utf16Substring(text, 9), "");
    EXPECT_EQ(Utf16Find(text, "b"), 4u);
    EXPECT_EQ(Utf16Find(text, "a", 1), std::string_view::npos);
    EXPECT_EQ(Utf16Length("\xFF\xC3"), 2u);  // invalid bytes
}

TEST(Unicode, WhatCannotBeSeen) {
    for (auto* const text : {"", " \t", "\u3000", "\u200b", "\u2060\u00ad", "\u3164", "\u2800", "\x7f", "\xff"})
        EXPECT_FALSE(IsSeen(text)) << text;
    for (auto* const text : {"a", "\u200b.", "\u30c9", "\U0001f43b"}) EXPECT_TRUE(IsSeen(text)) << text;
}

TEST(Unicode, SearchIgnoresOnlyTheKindOfKana) {
    EXPECT_EQ(FoldKana("ドラゴン"), FoldKana("どらごん"));
    EXPECT_EQ(FoldKana("ト\u3099ラ"), FoldKana("ドラ"));  // the voicing mark as a character of its own
    EXPECT_NE(FoldKana("ドラ"), FoldKana("ﾄﾞﾗ"));
    EXPECT_NE(FoldKana("A"), FoldKana("a"));
}

TEST(Pattern, FindsNamedGroupsAndReplaces) {
    Pattern const pattern(R"(\[(?<tag>[a-z]+)(=(?<value>[^\]]*))?\])");
    auto const match = pattern.Find("あ[url=x][b]");
    ASSERT_TRUE(match);
    EXPECT_EQ(match->Start(), 3u);
    EXPECT_EQ((*match)["value"], "x");
    EXPECT_FALSE(pattern.FindAll("[url=x][b]")[1].Has("value"));
    EXPECT_EQ(pattern.Replace("[b]か[i]", [](auto& m) { return "<" + std::string(m["tag"]) + ">"; }), "<b>か<i>");
    EXPECT_EQ(Pattern("x*").Replace("かか", "-"), "-か-か-");
    EXPECT_THROW(Pattern("("), std::invalid_argument);
    EXPECT_THROW((*match)["none"], std::out_of_range);
    auto const sink = SetLogSink([](auto, auto) {});
    std::string hard(200'000, 'a');
    hard.back() = 'b';
    EXPECT_FALSE(Pattern("(a+)+$").Find(hard));  // either stops trying or finds no match
    SetLogSink(sink);
}

TEST(Json, KeepsOrderAndConvertsWhatConverts) {
    auto json = Json::Parse(R"({"z": 1, "a": "12", "f": 2.5, "t": true, "n": null, "list": [1, "2"], "z": 3})");
    EXPECT_EQ(json.Dump(), R"({"z":3,"a":"12","f":2.5,"t":true,"n":null,"list":[1,"2"]})");
    EXPECT_EQ(json["a"].ToInt(), 12);
    EXPECT_EQ(json["f"].ToInt(), 2);
    EXPECT_EQ(json["t"].ToInt(), 1);
    EXPECT_EQ(json["list"][1].ToLong(), 2);
    EXPECT_EQ(json.Get("missing", 7), 7);
    EXPECT_EQ(json["list"].Get("a", 7), 7);
    EXPECT_THROW(json["missing"], std::out_of_range);
    EXPECT_THROW(json["list"][2], std::out_of_range);
    json.Remove("a");
    EXPECT_FALSE(json.Has("a"));
    auto const sink = SetLogSink([](auto, auto) {});
    EXPECT_EQ(json["list"].ToInt(), 0);
    EXPECT_EQ(Json(4294967301).ToInt(), 0);  // must not wrap around to 5
    SetLogSink(sink);
}

TEST(Json, ForeignNumbersStayWithinTheirLimits) {
    EXPECT_EQ(Json(3).ToIntWithin(3, 4), 3);
    EXPECT_EQ(Json("4").ToIntWithin(3, 4), 4);
    for (const Json& bad : {Json(2), Json(5), Json(4294967299), Json("4x"), Json(3.5), Json(true), Json()})
        EXPECT_THROW(bad.ToIntWithin(3, 4), JsonError) << bad.Dump();
}

TEST(Json, LargeObjectsFindTheirMembers) {
    Json json;
    for (int i = 0; i < 1000; ++i) json.Set("key" + std::to_string(i), i);
    json.Remove("key500");
    json.Set("key500", -1);
    EXPECT_EQ(json["key499"].ToInt(), 499);
    EXPECT_EQ(json["key999"].ToInt(), 999);
    EXPECT_EQ(json.Members().back().key, "key500");
    EXPECT_EQ(Json::Parse(json.Dump()), json);
    EXPECT_FALSE(json.Has("key1000"));
}

TEST(Json, MessagePackKeepsEverything) {
    auto const json =
        Json::Parse(R"({"id": 123456789012, "low": -5, "name": "あ", "list": [true, null, 1.5, {}], "empty": []})");
    EXPECT_EQ(Json::FromMessagePack(json.ToMessagePack() + "rest"), json);
    EXPECT_EQ(Json::FromMessagePack("\xc4\x03"
                                    "abc")
                  .ToText(),
              "abc");  // binary data
}

TEST(Json, RefusesWhatIsBroken) {
    for (auto* text : {"", "{", "[1,]", "{} x", "nul"}) EXPECT_THROW(Json::Parse(text), JsonError) << text;
    EXPECT_THROW(Json::Parse(std::string(100'000, '[')), JsonError);
    EXPECT_THROW(Json::FromMessagePack(std::string(100'000, '\x91')), JsonError);
    // claims to be a list with 4 billion elements
    EXPECT_THROW(Json::FromMessagePack("\xdd\xff\xff\xff\xff"), JsonError);
    EXPECT_FALSE(Json::TryParse("]"));
}
}  // namespace
}  // namespace engine
