// Small helpers: tables, hashes, times as text, and texts from players.
#pragma once
#include <chrono>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

#include "engine/data/base64.h"
#include "framework/data/csv.h"

namespace quivel {
struct Utility {
    // Both throw CsvError for a bad text. ConvertCSV_Array also throws if a row is wider than the first one.
    static CsvTable ConvertCSV(std::string csvText, bool removeTitle) { return {std::move(csvText), removeTitle}; }
    static CsvTable ConvertCSV_Array(std::string csvText, bool removeTitle);

    static std::string CreateHash(std::string_view bytes);  // MD5 in lower-case hexadecimal
    // the same for a file, on any thread; "" if it can't be read
    static std::string CreateHashOfFile(const std::string& path);
    static std::int64_t GetUnixTimeMilliSeconds(std::chrono::system_clock::time_point);
    static std::int64_t GetUnixTime(std::chrono::system_clock::time_point);
    static std::string LongToTimeSpanString(std::int64_t seconds);       // "1時間02分", "2分05秒", "42秒"
    static int CountString(std::string_view in, std::string_view find);  // includes overlapping matches
    static std::string_view GetRegionString() { return "JP"; }
    static std::string_view GetRuntimePlatform();  // name of a folder on the content server

    static std::string StripColorTag(std::string_view);  // removes tags such as "[RRGGBB]"
    // converts a player's text to characters that the game can show
    static std::string ConvertInputText(std::string_view);
    static bool IsEnableCharSet2(std::string_view element);
    // returns the full-width form of ASCII symbols
    static std::string_view ConvertSymbolCode(std::string_view element);
    static bool IsEnableCharSet(std::string_view element);
    static std::string ToShiftJisByte(std::string_view);

    // Limits how many routines can do something at the same time. Never blocks. Main thread only.
    class LeanSemaphore {
    public:
        explicit LeanSemaphore(int maxAcquire) : value(maxAcquire), max(maxAcquire) {}
        bool TryWait() { return value >= 1 ? --value, true : false; }
        void Post() { ++value; }
        void Reset() { value = max; }
        void Reset(int maxAcquire) { value = max = maxAcquire; }
        int value, max;
    };

    // Scrambles short texts of letters, digits, '.', '_' and '-'. This is no real encryption.
    class EzCrypt {
    public:
        explicit EzCrypt(std::int32_t key) : key_(key) {}
        std::optional<std::string> Encode(std::string_view src) const;  // none if the text contains other characters
        std::optional<std::string> Decode(std::string_view src) const;

    private:
        std::int32_t key_;
    };
};

// Base64 of texts in a certain encoding.
class Base64str {
public:
    explicit Base64str(std::string encoding = "UTF-8") : enc_(std::move(encoding)) {}
    std::string Encode(std::string_view str) const;
    std::string Decode(std::string_view base64) const;

private:
    std::string enc_;
};
using engine::DecodeBase64;
using engine::EncodeBase64;
}  // namespace quivel
