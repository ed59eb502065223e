// Encrypts and signs messages to the servers, and encodes the device's id.
#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

namespace quivel {
struct CryptError;  // a std::runtime_error: invalid Base64, length or padding

// The key is sent with each message, after it (API) or before it (node). So this only obfuscates the content. The
// connection's encryption protects it.
struct CryptAES {
    // For requests to the API and their answers. Decrypted data ends with some zero bytes.
    static std::string EncryptRJ256Api(std::string_view plain, std::string_view udid);
    static std::string DecryptRJ256Api(std::string_view cipherAndKey, std::string_view udid);
    // The same in Base64.
    static std::string encrypt(std::string_view text, std::string_view udid);
    static std::string decrypt(std::string_view base64, std::string_view udid);

    // For messages of battles and files on the device.
    static std::string encryptForNode(std::string_view text);
    static std::string decryptForNode(std::string_view text);

    // The older format with blocks of 256 bits, for texts in Base64 and for bytes. Texts must not end with zero bytes.
    static std::string EncryptRJ256(std::string_view text, std::string_view udid);
    static std::string DecryptRJ256(std::string_view base64, std::string_view udid);
    static std::string EncryptRJ256Bytes(std::string_view data, std::string_view udid);
    static std::string DecryptRJ256Bytes(std::string_view data, std::string_view udid);
};

struct Cryptographer {
    // These values are shared with the server and come with the build.
    struct Settings {
        int udidOffset = 0;
        std::string md5Salt;
    };
    static void Use(Settings);
    // file: {"udid_offset", "md5_salt"}; false if it can't be read (logged)
    static bool UseFile(const std::string& path);

    static std::string generateKeyString();          // 32 random characters; use a new key for each message
    static std::string MakeUdid();                   // makes an id for a new device
    static std::string encode(std::string_view id);  // the form of the id in headers and in saved data
    static std::string decode(std::string_view text);
    static std::optional<std::string> ComputeHash(std::string_view data);  // SHA-1; none for an empty text
    static std::string ComputeSHA1(std::string_view seed) { return ComputeHash(seed).value_or(""); }
    static std::string MakeMd5(std::string_view input);  // with the salt
};
}  // namespace quivel
