// Computes an MD5 hash, piece by piece.
#pragma once
#include <openssl/evp.h>

#include <string>
#include <string_view>

namespace engine {
class Md5 {
public:
    Md5() : isThere_(context_ && EVP_DigestInit_ex(context_, EVP_md5(), nullptr)) {}
    ~Md5() { EVP_MD_CTX_free(context_); }
    Md5(const Md5&) = delete;

    void Take(std::string_view bytes) {
        if (isThere_) EVP_DigestUpdate(context_, bytes.data(), bytes.size());
    }
    // Returns the hash in lower-case hexadecimal, or "" if the system's OpenSSL has no MD5. Call this once, at the end.
    std::string Text() {
        unsigned char digest[EVP_MAX_MD_SIZE];
        unsigned size = 0;
        if (isThere_) EVP_DigestFinal_ex(context_, digest, &size);
        std::string text;
        for (unsigned i = 0; i < size; ++i)
            for (int const half : {digest[i] >> 4, digest[i] & 15}) text += "0123456789abcdef"[half];
        return text;
    }

private:
    EVP_MD_CTX* context_ = EVP_MD_CTX_new();
    bool isThere_;
};
}  // namespace engine
