// How messages to the servers are enciphered and signed, and how the device's id is written.
#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

namespace quivel {
struct CryptError;  // a std::runtime_error: no Base64, a wrong length or padding

// The key of each message travels behind it (API) or before it (node), so this hides it only from the casual eye: what
// protects a message on its way is the connection.
struct CryptAES {
    // Bodies and answers of the API. What is deciphered has some zero bytes behind it.
    static std::string EncryptRJ256Api(std::string_view plain, std::string_view udid);
    static std::string DecryptRJ256Api(std::string_view cipherAndKey, std::string_view udid);
    // The same in Base64.
    static std::string encrypt(std::string_view text, std::string_view udid);
    static std::string decrypt(std::string_view base64, std::string_view udid);

    // Messages of battles, and files on the device.
    static std::string encryptForNode(std::string_view text);
    static std::string decryptForNode(std::string_view text);

    // The older form, with blocks of 256 bits: texts in Base64, which must not end in zero bytes; and bytes.
    static std::string EncryptRJ256(std::string_view text, std::string_view udid);
    static std::string DecryptRJ256(std::string_view base64, std::string_view udid);
    static std::string EncryptRJ256Bytes(std::string_view data, std::string_view udid);
    static std::string DecryptRJ256Bytes(std::string_view data, std::string_view udid);
};

struct Cryptographer {
    // Both are the server's, too. They come with the build.
    struct Settings {
        int udidOffset = 0;
        std::string md5Salt;
    };
    static void Use(Settings);
    static bool UseFile(const std::string& path);  // {"udid_offset", "md5_salt"}; false, with a log line: unreadable

    static std::string generateKeyString();          // 32 characters, new for each message
    static std::string MakeUdid();                   // a new device's id
    static std::string encode(std::string_view id);  // a device's id as headers and the saved data hold it
    static std::string decode(std::string_view text);
    static std::optional<std::string> ComputeHash(std::string_view data);  // SHA-1; none for an empty text
    static std::string ComputeSHA1(std::string_view seed) { return ComputeHash(seed).value_or(""); }
    static std::string MakeMd5(std::string_view input);  // salted
};
}  // namespace quivel
