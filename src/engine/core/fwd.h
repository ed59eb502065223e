/*
 * Names the engine's types for headers that need no full definitions.
 */
#pragma once

namespace engine {
class Binder;
class Component;
class GameObject;
class Routine;
class RunningRoutine;
class SettingsStore;
class World;
template <class T>
class Ref;
template <class Signature>
class Event;
}  // namespace engine
