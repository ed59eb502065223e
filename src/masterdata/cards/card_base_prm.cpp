#include "masterdata/cards/card_base_prm.h"

#include <iterator>

#include "framework/data/numbers.h"

namespace quivel {
namespace {
constexpr std::string_view charaNames[] = {"CLASS", "NORMAL", "FIELD", "CHANT_FIELD", "SPELL", "EVOLUTION"};
static_assert(std::size(charaNames) == int(CharaType::MAX));
constexpr std::string_view tribeNames[] = {"ALL",     "LORD",    "LEGION", "WHITE_RITUAL", "TESSARO", "ARTIFACT",
                                           "LOOTING", "MACHINE", "FOOD",   "LEVIN",        "NATURE",  "BANQUET",
                                           "HERO",    "ARMED",   "CHESS",  "HELLBOUND",    "SCHOOL"};
static_assert(std::size(tribeNames) == int(TribeType::MAX));

struct TribeWord {
    std::string_view word;
    TribeType tribe;
};
constexpr TribeWord tribeWords[] = {  // conditions list their tribes in this order
    {"all", TribeType::ALL},         {"legion", TribeType::LEGION},
    {"lord", TribeType::LORD},       {"white_ritual", TribeType::WHITE_RITUAL},
    {"tessaro", TribeType::TESSARO}, {"artifact", TribeType::ARTIFACT},
    {"looting", TribeType::LOOTING}, {"machine", TribeType::MACHINE},
    {"food", TribeType::FOOD},       {"levin", TribeType::LEVIN},
    {"nature", TribeType::NATURE},   {"banquet", TribeType::BANQUET},
    {"hero", TribeType::HERO},       {"armed", TribeType::ARMED},
    {"chess", TribeType::CHESS},     {"hellbound", TribeType::HELLBOUND},
    {"school", TribeType::SCHOOL}};
static_assert(std::size(tribeWords) == std::size(tribeNames));

constexpr std::string_view clanWords[] = {"all",   "elf",     "royal",  "witch",  "dragon",
                                          "necro", "vampire", "bishop", "nemesis"};
}  // namespace

const std::vector<TribeType>& CardBasePrm::DefaultType() {
    static const std::vector<TribeType> only{TribeType::ALL};
    return only;
}

CharaType CardBasePrm::ToStrCharaType(std::string_view name) {
    for (std::size_t i = 0; i < std::size(charaNames); ++i)
        if (charaNames[i] == name) return CharaType(i);
    auto const number = ParseInt(name);
    return number && *number >= 0 && *number < int(CharaType::MAX) ? CharaType(*number) : CharaType::NONE;
}

ClanType CardBasePrm::ToStrClanType(std::string_view number) { return ClanType(ToNumber(number)); }

TribeType CardBasePrm::ToStrTribeType(std::string_view name) {
    for (std::size_t i = 0; i < std::size(tribeNames); ++i)
        if (tribeNames[i] == name) return TribeType(i);
    return TribeType::NONE;
}

std::string_view CardBasePrm::NameOf(TribeType tribe) {
    return tribe < TribeType::MAX ? tribeNames[std::size_t(tribe)] : "NONE";
}

bool CardBasePrm::ToBoolIsFoil(std::string_view number) { return ToNumber(number) == 1; }

ClanType CardBasePrm::GetClanType(std::string_view text) {
    for (;;) {
        auto const end = text.find_first_of(".=");
        for (std::size_t i = 0; i < std::size(clanWords); ++i)
            if (clanWords[i] == text.substr(0, end)) return ClanType(i);
        if (end == text.npos) return ClanType::NONE;
        text.remove_prefix(end + 1);
    }
}

std::vector<TribeType> CardBasePrm::CreateTribeTypeList(std::string_view text, bool isTribeCheck, bool isNotEqual) {
    std::string const prefix = !isTribeCheck ? "" : isNotEqual ? "tribe!=" : "tribe=";
    std::vector<TribeType> tribes;
    for (auto& [word, tribe] : tribeWords)
        if (text.find(prefix + std::string(word)) != text.npos) tribes.push_back(tribe);
    if (tribes.empty()) tribes.push_back(TribeType::MAX);
    return tribes;
}
}  // namespace quivel
