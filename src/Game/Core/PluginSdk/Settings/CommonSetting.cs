using VURUD.Plugin.CommSettings;

namespace VURUD.Plugin;

/// <summary>This game's settings asset.</summary>
public sealed class CommonSetting : CommSetting;
