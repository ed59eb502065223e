#include <gtest/gtest.h>

#include "framework/util/utility.h"
#include "net/engine/api_type.h"
#include "net/engine/crypt_aes.h"

using namespace quivel;

namespace {
constexpr std::string_view udid = "0f8fad5b-d9cb-469f-a165-70867728950e";
}

TEST(Cipher, KeepsTheFormOfMessages) {
    for (std::size_t length : {0, 1, 15, 16, 100}) {
        std::string const plain(length, 'x');
        auto const message = CryptAES::EncryptRJ256Api(plain, udid);
        auto const padded = length / 16 * 16 + 16;
        EXPECT_EQ(message.size(), padded + 32);
        EXPECT_EQ(CryptAES::DecryptRJ256Api(message, udid), plain + std::string(padded - length, '\0'));
    }
    EXPECT_NE(CryptAES::EncryptRJ256Api("a", udid), CryptAES::EncryptRJ256Api("a", udid)) << "a key for each message";
    EXPECT_EQ(CryptAES::decryptForNode(CryptAES::encryptForNode("盤面")), "盤面");
    for (std::string_view broken : {"", "short", "no Base64 !!", "QUJD"}) {
        EXPECT_ANY_THROW(CryptAES::decrypt(broken, udid)) << broken;
        EXPECT_ANY_THROW(CryptAES::decryptForNode(broken)) << broken;
    }
}

TEST(Cipher, WritesDeviceIds) {
    Cryptographer::Use({7, "saltsaltsal"});
    auto const text = Cryptographer::encode("abc");
    EXPECT_EQ(text.size(), 48u);
    EXPECT_TRUE(text.starts_with("0003"));
    EXPECT_EQ(Cryptographer::decode(text), "abc");
    EXPECT_EQ(Cryptographer::decode(Cryptographer::encode(udid)), udid);
    EXPECT_EQ(Cryptographer::decode("ab"), "ab");
    auto const made = Cryptographer::MakeUdid();
    EXPECT_EQ(made.size(), 36u);
    EXPECT_EQ(made[14], '4');
    EXPECT_EQ(Cryptographer::ComputeSHA1("abc"), "a9993e364706816aba3e25717850c26c9cd0d89d");
    EXPECT_EQ(Cryptographer::ComputeSHA1(""), "");
    EXPECT_EQ(Cryptographer::ComputeHash(""), std::nullopt);
    EXPECT_EQ(Cryptographer::MakeMd5("abc"), Utility::CreateHash("abcsaltsaltsal"));
}

TEST(ApiPaths, StandForOneRequestEach) {
    std::set<std::string_view> paths;
    int count = 0;
    for (int type = 0; type < ApiType::Count; ++type)
        if (auto const path = ApiType::ApiList(ApiType::Type(type)); !path.empty()) ++count, paths.insert(path);
    EXPECT_EQ(count, 471);
    EXPECT_EQ(paths.size(), 471u);
    EXPECT_EQ(ApiType::ApiList(ApiType::LotteryReceive), "lottery/Receive");
    EXPECT_EQ(ApiType::ApiList(ApiType::Type(5000)), "");
    EXPECT_TRUE(NetworkUtil::IsSystemError(1000) && NetworkUtil::IsSystemError(2299));
    EXPECT_FALSE(NetworkUtil::IsSystemError(-1) || NetworkUtil::IsSystemError(2300));
}
