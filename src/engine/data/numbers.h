// Division and rounding with the same results on every machine.
#pragma once
#include <cmath>
#include <concepts>
#include <limits>
#include <stdexcept>

namespace engine {
// Rounds towards zero. Throws if it divides by zero, or the lowest number by -1.
template <std::signed_integral T>
constexpr T Divide(T number, T by) {
    if (by == 0) throw std::domain_error("division by zero");
    if (by == -1 && number == std::numeric_limits<T>::min()) throw std::overflow_error("division leaves the range");
    return T(number / by);
}
template <std::signed_integral T>
constexpr T Remainder(T number, T by) {
    if (by == 0) throw std::domain_error("division by zero");
    return by == -1 ? T(0) : T(number % by);
}

// Cuts off the fraction. Numbers outside the range give its nearest end; NaN gives 0.
template <std::signed_integral T = int>
constexpr T ToWhole(double number) {
    // a power of two, so it is exact, unlike the highest number
    constexpr double below = -double(std::numeric_limits<T>::min());
    if (number != number) return 0;
    if (number >= below) return std::numeric_limits<T>::max();
    return number <= -below ? std::numeric_limits<T>::min() : T(number);
}

template <std::signed_integral T = int>
T RoundHalfToEven(double number) {
    double const down = std::floor(number), rest = number - down;
    return ToWhole<T>(rest < 0.5 || (rest == 0.5 && std::fmod(down, 2) == 0) ? down : down + 1);
}
template <std::signed_integral T = int>
T RoundHalfAway(double number) {
    return ToWhole<T>(std::round(number));
}
}  // namespace engine
