// Rijndael with blocks of 256 bits, which AES doesn't have. The older message format uses it.
#pragma once
#include <array>
#include <cstdint>
#include <span>

namespace quivel {
class Rijndael256 {
public:
    static constexpr std::size_t size = 32;  // size of a block and of a key, in bytes
    using Block = std::array<std::uint8_t, size>;
    explicit Rijndael256(std::span<const std::uint8_t, size> key);
    void Encipher(Block&) const;
    void Decipher(Block&) const;

private:
    static constexpr int rounds = 14;
    std::array<Block, rounds + 1> keys_;
};
}  // namespace quivel
