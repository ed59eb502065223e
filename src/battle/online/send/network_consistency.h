// What the server compares after each turn; its referee weighs alike.
#pragma once
#include "battle/flow/agreement.h"
