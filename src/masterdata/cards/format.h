// The formats, which decide the rules for decks, and the two classes of a crossover deck.
#pragma once

namespace quivel {
// clang-format off
enum class Format {
    Rotation, Unlimited, None, Max = None, PreRotation, Sealed, MyRotation, TwoPick = 10, Hof = 31, Windfall = 33,
    All = 100, Crossover = 104
};
// clang-format on
enum class ClassType { None, MainClass, SubClass };
}  // namespace quivel
