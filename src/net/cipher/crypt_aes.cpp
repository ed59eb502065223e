#include "net/cipher/crypt_aes.h"

#include <openssl/crypto.h>
#include <openssl/evp.h>
#include <openssl/rand.h>

#include <array>
#include <memory>
#include <stdexcept>

#include "engine/core/files.h"
#include "engine/core/log.h"
#include "engine/data/base64.h"
#include "engine/data/json.h"
#include "net/cipher/rijndael.h"

namespace quivel {
using engine::DecodeBase64;
using engine::EncodeBase64;

struct CryptError : std::runtime_error {
    using std::runtime_error::runtime_error;
};

namespace {
constexpr std::size_t keyLength = 32, ivLength = 16;

Cryptographer::Settings& Shared() {
    static Cryptographer::Settings settings;
    return settings;
}

template <std::size_t Count>
std::array<unsigned char, Count> RandomBytes() {
    std::array<unsigned char, Count> bytes;
    if (RAND_bytes(bytes.data(), int(Count)) != 1) throw CryptError("the system gives no random numbers");
    return bytes;
}

const unsigned char* Bytes(std::string_view text) { return reinterpret_cast<const unsigned char*>(text.data()); }

// AES with 256-bit keys in CBC mode, with padding.
std::string Run(bool isEncipher, std::string_view data, std::string_view key, std::string_view iv) {
    if (key.size() != keyLength || iv.size() != ivLength) throw CryptError("a key of the wrong length");
    std::unique_ptr<EVP_CIPHER_CTX, void (*)(EVP_CIPHER_CTX*)> const context(EVP_CIPHER_CTX_new(), EVP_CIPHER_CTX_free);
    std::string out(data.size() + ivLength, '\0');
    auto* const to = reinterpret_cast<unsigned char*>(out.data());
    int length = 0, rest = 0;
    bool const isDone =
        context &&
        EVP_CipherInit_ex(context.get(), EVP_aes_256_cbc(), nullptr, Bytes(key), Bytes(iv), isEncipher) == 1 &&
        EVP_CipherUpdate(context.get(), to, &length, Bytes(data), int(data.size())) == 1 &&
        EVP_CipherFinal_ex(context.get(), to + length, &rest) == 1;
    if (!isDone) {
        OPENSSL_thread_stop();  // frees the thread's error state, which would leak otherwise
        throw CryptError("the text can't be deciphered");
    }
    out.resize(std::size_t(length + rest));
    return out;
}

std::string VectorOf(std::string_view udid, std::size_t length) {
    std::string iv;
    for (char const c : udid)
        if (c != '-' && iv.size() < length) iv += c;
    return iv;
}
std::string ApiVector(std::string_view udid) { return VectorOf(udid, ivLength); }

// CBC mode with blocks of 256 bits. The data must consist of whole blocks.
std::string RunBlocks(bool isEncipher, std::string_view data, std::string_view key, std::string_view iv) {
    constexpr auto size = Rijndael256::size;
    if (key.size() != size || iv.size() != size || data.size() % size != 0)
        throw CryptError("a message of the wrong length");
    Rijndael256 const cipher(std::span<const unsigned char, size>(Bytes(key), size));
    std::string out;
    std::string before(iv);
    for (std::size_t at = 0; at < data.size(); at += size) {
        Rijndael256::Block block;
        std::copy_n(Bytes(data) + at, size, block.begin());
        auto const mix = [&] {
            for (std::size_t i = 0; i < size; ++i) block[i] ^= static_cast<unsigned char>(before[i]);
        };
        if (isEncipher)
            mix(), cipher.Encipher(block);
        else
            cipher.Decipher(block), mix();
        out.append(reinterpret_cast<const char*>(block.data()), size);
        before = isEncipher ? out.substr(at, size) : std::string(data.substr(at, size));
    }
    return out;
}

std::string Decode64(std::string_view base64) {
    auto bytes = DecodeBase64(base64);
    if (!bytes) throw CryptError("no Base64 text");
    return *std::move(bytes);
}

std::string Digest(const EVP_MD* kind, std::string_view data) {
    std::array<unsigned char, EVP_MAX_MD_SIZE> bytes;
    unsigned length = 0;
    EVP_Digest(data.data(), data.size(), bytes.data(), &length, kind, nullptr);
    std::string text;
    for (unsigned i = 0; i < length; ++i) {
        text += "0123456789abcdef"[bytes[i] >> 4];
        text += "0123456789abcdef"[bytes[i] & 15];
    }
    return text;
}

char RandomDigit() { return char('1' + RandomBytes<1>()[0] % 8); }
}  // namespace

std::string CryptAES::EncryptRJ256Api(std::string_view plain, std::string_view udid) {
    auto const key = Cryptographer::generateKeyString();
    return Run(true, plain, key, ApiVector(udid)) + key;
}
std::string CryptAES::DecryptRJ256Api(std::string_view data, std::string_view udid) {
    if (data.size() < keyLength) throw CryptError("a message without a key");
    auto const cipher = data.substr(0, data.size() - keyLength);
    auto plain = Run(false, cipher, data.substr(cipher.size()), ApiVector(udid));
    plain.resize(cipher.size());
    return plain;
}
std::string CryptAES::encrypt(std::string_view text, std::string_view udid) {
    return EncodeBase64(EncryptRJ256Api(text, udid));
}
std::string CryptAES::decrypt(std::string_view base64, std::string_view udid) {
    return DecryptRJ256Api(Decode64(base64), udid);
}

std::string CryptAES::encryptForNode(std::string_view text) {
    auto const key = Cryptographer::generateKeyString();
    return key + EncodeBase64(Run(true, text, key, key.substr(0, ivLength)));
}
std::string CryptAES::decryptForNode(std::string_view text) {
    auto const key = text.substr(0, keyLength);
    return Run(false, Decode64(text.substr(key.size())), key, key.substr(0, ivLength));
}

std::string CryptAES::EncryptRJ256(std::string_view text, std::string_view udid) {
    std::string padded(text);
    padded.resize((text.size() + Rijndael256::size - 1) / Rijndael256::size * Rijndael256::size);
    auto const key = Cryptographer::generateKeyString();
    return EncodeBase64(RunBlocks(true, padded, key, VectorOf(udid, keyLength)) + key);
}
std::string CryptAES::DecryptRJ256(std::string_view base64, std::string_view udid) {
    auto const data = Decode64(base64);
    if (data.size() < keyLength) throw CryptError("a message without a key");
    auto const length = data.size() - keyLength;
    auto text =
        RunBlocks(false, std::string_view(data).substr(0, length), data.substr(length), VectorOf(udid, keyLength));
    text.erase(text.find_last_not_of('\0') + 1);
    return text;
}

// Adds the length (four bytes, lowest first) before the data, and padding whose bytes contain its length.
std::string CryptAES::EncryptRJ256Bytes(std::string_view data, std::string_view udid) {
    std::string padded;
    for (int shift = 0; shift < 32; shift += 8) padded += char(data.size() >> shift & 255);
    padded += data;
    padded.append(std::size_t(Rijndael256::size - padded.size() % Rijndael256::size),
                  char(Rijndael256::size - padded.size() % Rijndael256::size));
    auto const key = Cryptographer::generateKeyString();
    return RunBlocks(true, padded, key, VectorOf(udid, keyLength)) + key;
}
std::string CryptAES::DecryptRJ256Bytes(std::string_view data, std::string_view udid) {
    if (data.size() < keyLength) throw CryptError("a message without a key");
    auto const cipher = data.substr(0, data.size() - keyLength);
    auto const plain = RunBlocks(false, cipher, data.substr(cipher.size()), VectorOf(udid, keyLength));
    std::size_t length = 0;
    for (std::size_t i = 0; i < 4 && i < plain.size(); ++i)
        length |= std::size_t(static_cast<unsigned char>(plain[i])) << 8 * i;
    if (plain.size() < 4 || length > plain.size() - 4) throw CryptError("a message of the wrong length");
    return plain.substr(4, length);
}

void Cryptographer::Use(Settings settings) { Shared() = std::move(settings); }
bool Cryptographer::UseFile(const std::string& path) {
    auto const text = engine::ReadFile(path);
    auto const json = text ? engine::Json::TryParse(*text) : std::nullopt;
    if (!json || !json->Has("udid_offset") || !json->Has("md5_salt")) {
        engine::LogError("The settings of the servers can't be read: " + path);
        return false;
    }
    Use({(*json)["udid_offset"].ToInt(), (*json)["md5_salt"].ToText()});
    return true;
}

std::string Cryptographer::generateKeyString() {
    auto const bytes = RandomBytes<keyLength / 4 * 3>();
    return EncodeBase64({reinterpret_cast<const char*>(bytes.data()), bytes.size()});
}

std::string Cryptographer::MakeUdid() {
    auto bytes = RandomBytes<16>();
    bytes[6] = (bytes[6] & 0x0f) | 0x40;  // marks it as a random UUID (version 4)
    bytes[8] = (bytes[8] & 0x3f) | 0x80;
    std::string id;
    for (std::size_t i = 0; i < bytes.size(); ++i) {
        if (i == 4 || i == 6 || i == 8 || i == 10) id += '-';
        id += "0123456789abcdef"[bytes[i] >> 4];
        id += "0123456789abcdef"[bytes[i] & 15];
    }
    return id;
}

// Writes the length and then each character, shifted by the offset, between random digits.
std::string Cryptographer::encode(std::string_view id) {
    std::string text;
    for (int shift = 12; shift >= 0; shift -= 4) text += "0123456789abcdef"[id.size() >> shift & 15];
    for (char const c : id) {
        text += RandomDigit();
        text += RandomDigit();
        text += char(c + Shared().udidOffset);
        text += RandomDigit();
    }
    for (int i = 0; i < 32; ++i) text += RandomDigit();
    return text;
}
std::string Cryptographer::decode(std::string_view text) {
    if (text.size() <= 3) return std::string(text);
    std::size_t length = 0;
    for (char const c : text.substr(0, 4))
        length = length * 16 + std::size_t(c <= '9' ? c - '0' : (c | 32) - 'a' + 10) % 16;
    std::string id;
    for (std::size_t i = 6; i < text.size() && id.size() < length; i += 4) id += char(text[i] - Shared().udidOffset);
    return id;
}

std::optional<std::string> Cryptographer::ComputeHash(std::string_view data) {
    if (data.empty()) return {};
    return Digest(EVP_sha1(), data);
}
std::string Cryptographer::MakeMd5(std::string_view input) {
    return Digest(EVP_md5(), std::string(input) + Shared().md5Salt);
}
}  // namespace quivel
