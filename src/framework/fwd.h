#pragma once

namespace quivel {
class AssetHandle;
class AssetManager;
class AudioManager;
class BootNetwork;
class BootSystem;
class DeviceManager;
class MovieManager;
class QualityManager;
class ResourcesManager;
class SavedataHolder;
class SceneManager;
struct AssetErrorState;
struct AssetRequestContext;

// Of the game above.
class GameMgr;
class NetworkManager;
class RealTimeNetworkAgent;
class SetUp;
class UIManager;
}  // namespace quivel
