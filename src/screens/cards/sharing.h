// Shares a text, with a picture if the device has a program that accepts one. Otherwise a web page takes the text.
#pragma once
#include <functional>
#include <string>
#include <string_view>

namespace quivel {
struct DeckCodeParam;

struct Twitter {
    static void Post(std::string_view text, std::string_view url, std::string_view tags,
                     std::string_view imageFilename = {});
    // The server for deck codes draws the picture and writes the text.
    static void TweetDataFromPortal(const DeckCodeParam&);
    // These share a picture, too. If the picture can't be had, the player sees an error, nothing is shared, and `done`
    // isn't called.
    static void TweetWithScreenshot(std::string_view text, std::string_view url, std::string_view tags);
    static void TweetWithDownloadImage(std::string text, std::string url, std::string tags, std::string imageUrl,
                                       std::function<void()> done = {});
    static void TweetWithSavedImage(std::string_view text, std::string_view tags, const std::string& imagePath,
                                    const std::function<void()>& done = {});
    static void OnResult(std::string_view result);  // result of the other program; it starts with "1," on success
    static std::string GetImagePath();              // path of the last shared picture
    // tags: separated by ","
    static std::string MakeIntentUrl(std::string_view text, std::string_view url, std::string_view tags);
    static std::string FormatText(std::string_view text, std::string_view url, std::string_view tags);
};
}  // namespace quivel
