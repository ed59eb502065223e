/*
 * Checks the forms in which messages, texts and device ids are encrypted, and the table of request
 * paths. Most tests encrypt and decrypt again, while published vectors pin the block cipher
 * itself, since a round trip alone would also pass if both directions shared a mistake. Broken
 * input must end in an exception for the message forms, but a device id that is too short is
 * handed back unchanged.
 */
#include <gtest/gtest.h>

#include "framework/util/utility.h"
#include "net/cipher/crypt_aes.h"
#include "net/cipher/rijndael.h"
#include "net/engine/api_type.h"

using namespace quivel;

namespace {
constexpr std::string_view udid = "0f8fad5b-d9cb-469f-a165-70867728950e";
}

TEST(Cipher, KeepsTheFormOfMessages) {
    // The lengths lie on both sides of the 16-byte block border, where padding goes wrong most
    // easily.
    for (std::size_t length : {0, 1, 15, 16, 100}) {
        std::string const plain(length, 'x');
        auto const message = CryptAES::EncryptRJ256Api(plain, udid);
        // Padding adds 1 to 16 bytes, so a text that fills its block gains another one: 15 becomes
        // 16, but 16 becomes 32. The message carries 32 bytes more, and decryption leaves the zero
        // bytes at the end for the caller.
        auto const padded = length / 16 * 16 + 16;
        EXPECT_EQ(message.size(), padded + 32);
        EXPECT_EQ(CryptAES::DecryptRJ256Api(message, udid), plain + std::string(padded - length, '\0'));
    }
    EXPECT_NE(CryptAES::EncryptRJ256Api("a", udid), CryptAES::EncryptRJ256Api("a", udid))
        << "each message has its own key";
    EXPECT_EQ(CryptAES::decryptForNode(CryptAES::encryptForNode("盤面")), "盤面");
    // The last of these is proper Base64, but its three bytes are too few for a message.
    for (std::string_view broken : {"", "short", "no Base64 !!", "QUJD"}) {
        EXPECT_ANY_THROW(CryptAES::decrypt(broken, udid)) << broken;
        EXPECT_ANY_THROW(CryptAES::decryptForNode(broken)) << broken;
    }
}

TEST(Cipher, ReadsItsOlderForm) {
    // Published test vectors for blocks and keys of 256 bits.
    auto const bytes = [](std::string_view hex) {
        // A block has 32 bytes, so the text must hold 64 hex digits.
        Rijndael256::Block block;
        for (std::size_t i = 0; i < block.size(); ++i)
            block[i] = std::uint8_t(std::stoi(std::string(hex.substr(i * 2, 2)), nullptr, 16));
        return block;
    };
    Rijndael256 const cipher(bytes("2b7e151628aed2a6abf7158809cf4f3c762e7160f38b4da56a784d9045190cfe"));
    auto const plain = bytes("3243f6a8885a308d313198a2e03707344a4093822299f31d0082efa98ec4e6c8");
    auto block = plain;
    cipher.Encipher(block);
    EXPECT_EQ(block, bytes("a49406115dfb30a40418aafa4869b7c6a886ff31602a7dd19c889dc64f7e4e7a"));
    // Both directions work in place, so the same block returns to the plain text.
    cipher.Decipher(block);
    EXPECT_EQ(block, plain);
    for (std::size_t length : {0, 1, 28, 32, 100}) {
        std::string const text(length, 'x');
        // This form gives back the exact text, without the zero bytes that the newer form leaves.
        EXPECT_EQ(CryptAES::DecryptRJ256(CryptAES::EncryptRJ256(text, udid), udid), text);
        EXPECT_EQ(CryptAES::DecryptRJ256Bytes(CryptAES::EncryptRJ256Bytes(text, udid), udid), text);
    }
    // Two whole blocks have a fitting length, yet the content must be rejected as well.
    EXPECT_ANY_THROW(CryptAES::DecryptRJ256Bytes(std::string(64, 'x'), udid));
}

TEST(Cipher, WritesDeviceIds) {
    // The settings are shared by the calls below, so they must come first.
    Cryptographer::Use({7, "saltsaltsal"});
    auto const text = Cryptographer::encode("abc");
    EXPECT_EQ(text.size(), 48u);
    // The text starts with the length of the original in four digits.
    EXPECT_TRUE(text.starts_with("0003"));
    EXPECT_EQ(Cryptographer::decode(text), "abc");
    EXPECT_EQ(Cryptographer::decode(Cryptographer::encode(udid)), udid);
    EXPECT_EQ(Cryptographer::decode("ab"), "ab");
    auto const made = Cryptographer::MakeUdid();
    EXPECT_EQ(made.size(), 36u);
    // In a random UUID of version 4, the character at index 14 is the version digit.
    EXPECT_EQ(made[14], '4');
    EXPECT_EQ(Cryptographer::ComputeSHA1("abc"), "a9993e364706816aba3e25717850c26c9cd0d89d");
    // Empty input gives an empty string and not the digest of zero bytes.
    EXPECT_EQ(Cryptographer::ComputeSHA1(""), "");
    EXPECT_EQ(Cryptographer::ComputeHash(""), std::nullopt);
    // The salt is appended to the text before hashing.
    EXPECT_EQ(Cryptographer::MakeMd5("abc"), Utility::CreateHash("abcsaltsaltsal"));
}

TEST(ApiPaths, StandForOneRequestEach) {
    // The set drops repeated paths, so it only reaches the same size as the count if no two
    // requests share one.
    std::set<std::string_view> paths;
    int count = 0;
    for (int type = 0; type < ApiType::Count; ++type)
        if (auto const path = ApiType::ApiList(ApiType::Type(type)); !path.empty()) ++count, paths.insert(path);
    EXPECT_EQ(count, 471);  // no path may get lost; raise the number when you add a request
    EXPECT_EQ(paths.size(), 471u);
    EXPECT_EQ(ApiType::ApiList(ApiType::LotteryReceive), "lottery/Receive");
    // A type beyond the table gives an empty path.
    EXPECT_EQ(ApiType::ApiList(ApiType::Type(5000)), "");
    EXPECT_TRUE(NetworkUtil::IsSystemError(1000) && NetworkUtil::IsSystemError(2299));
    // The range of system errors ends at 2299, and negative codes stay outside.
    EXPECT_FALSE(NetworkUtil::IsSystemError(-1) || NetworkUtil::IsSystemError(2300));
}
