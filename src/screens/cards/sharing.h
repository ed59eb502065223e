// Passing a text on, with a picture where a program of the device takes one; else a page of the browser takes the text.
#pragma once
#include <functional>
#include <string>
#include <string_view>

namespace quivel {
struct DeckCodeParam;

struct Twitter {
    static void Post(std::string_view text, std::string_view url, std::string_view tags,
                     std::string_view imageFilename = {});
    // The deck's server draws the picture and writes the text.
    static void TweetDataFromPortal(const DeckCodeParam&);
    // With a picture. What can't be had is told, and then nothing is posted, nor is it done.
    static void TweetWithScreenshot(std::string_view text, std::string_view url, std::string_view tags);
    static void TweetWithDownloadImage(std::string text, std::string url, std::string tags, std::string imageUrl,
                                       std::function<void()> done = {});
    static void TweetWithSavedImage(std::string_view text, std::string_view tags, const std::string& imagePath,
                                    const std::function<void()>& done = {});
    static void OnResult(std::string_view result);  // how the other program has ended: "1,…" is well
    static std::string GetImagePath();              // the last picture that was passed on
    // tags: parted by ","
    static std::string MakeIntentUrl(std::string_view text, std::string_view url, std::string_view tags);
    static std::string FormatText(std::string_view text, std::string_view url, std::string_view tags);
};
}  // namespace quivel
