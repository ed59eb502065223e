#include "net/cipher/rijndael.h"

#include <algorithm>

namespace quivel {
namespace {
using Byte = std::uint8_t;
using Block = Rijndael256::Block;

constexpr Byte Double(Byte a) { return Byte(a << 1 ^ (a & 0x80 ? 0x1b : 0)); }
constexpr Byte Multiply(Byte a, Byte b) {
    Byte product = 0;
    for (; b; b >>= 1, a = Double(a))
        if (b & 1) product ^= a;
    return product;
}

struct Boxes {
    std::array<Byte, 256> forth{}, back{};
    constexpr Boxes() {
        // 3 generates the field, so p takes the value of each element, and q that of its inverse.
        Byte p = 1, q = 1;
        do {
            p ^= Double(p);
            q ^= Byte(q << 1), q ^= Byte(q << 2), q ^= Byte(q << 4);
            if (q & 0x80) q ^= 0x09;
            auto const turned = [q](int by) { return Byte(q << by | q >> (8 - by)); };
            forth[p] = Byte(q ^ turned(1) ^ turned(2) ^ turned(3) ^ turned(4) ^ 0x63);
        } while (p != 1);
        forth[0] = 0x63;
        for (int i = 0; i < 256; ++i) back[forth[std::size_t(i)]] = Byte(i);
    }
};
constexpr Boxes boxes;
constexpr std::size_t columns = 8, shifts[] = {0, 1, 3, 4};  // columns by which each row is shifted

void Add(Block& block, const Block& key) {
    for (std::size_t i = 0; i < block.size(); ++i) block[i] ^= key[i];
}
void Mix(Block& block, const std::array<Byte, 4>& by) {
    for (std::size_t c = 0; c < block.size(); c += 4) {
        std::array<Byte, 4> const in{block[c], block[c + 1], block[c + 2], block[c + 3]};
        for (std::size_t r = 0; r < 4; ++r)
            block[c + r] = Byte(Multiply(in[r], by[0]) ^ Multiply(in[(r + 1) % 4], by[1]) ^
                                Multiply(in[(r + 2) % 4], by[2]) ^ Multiply(in[(r + 3) % 4], by[3]));
    }
}
}  // namespace

Rijndael256::Rijndael256(std::span<const Byte, size> key) {
    std::array<std::array<Byte, 4>, columns*(rounds + 1)> words;
    Byte constant = 1;
    for (std::size_t i = 0; i < words.size(); ++i) {
        if (i < columns) {
            std::copy_n(&key[i * 4], 4, words[i].begin());
            continue;
        }
        auto word = words[i - 1];
        if (i % columns == 0) std::rotate(word.begin(), word.begin() + 1, word.end());
        if (i % columns == 0 || i % columns == 4)
            for (auto& byte : word) byte = boxes.forth[byte];
        if (i % columns == 0) word[0] ^= constant, constant = Double(constant);
        for (std::size_t b = 0; b < 4; ++b) words[i][b] = word[b] ^ words[i - columns][b];
    }
    for (std::size_t i = 0; i < words.size(); ++i)
        std::copy_n(words[i].begin(), 4, &keys_[i / columns][i % columns * 4]);
}

void Rijndael256::Encipher(Block& block) const {
    Add(block, keys_[0]);
    for (std::size_t round = 1; round <= rounds; ++round) {
        Block const in = block;
        for (std::size_t i = 0; i < size; ++i) block[i] = boxes.forth[in[(i + shifts[i % 4] * 4) % size]];
        if (round < rounds) Mix(block, {2, 3, 1, 1});
        Add(block, keys_[round]);
    }
}
void Rijndael256::Decipher(Block& block) const {
    for (std::size_t round = rounds; round > 0; --round) {
        Add(block, keys_[round]);
        if (round < rounds) Mix(block, {14, 11, 13, 9});
        Block const in = block;
        for (std::size_t i = 0; i < size; ++i) block[(i + shifts[i % 4] * 4) % size] = boxes.back[in[i]];
    }
    Add(block, keys_[0]);
}
}  // namespace quivel
