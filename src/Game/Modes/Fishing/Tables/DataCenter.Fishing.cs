/*
 * Gives static access to the pond and illustration configs, calling Get anew on each read.
 */
using Game.Modes.Fishing;

namespace Game.Config;

public static partial class DataCenter
{
    public static FishingLevelsConfig FishingLevelsConfigData => Get<FishingLevelsConfig>();

    public static FishingIllustrationsConfig FishingIllustrationsConfigData => Get<FishingIllustrationsConfig>();
}
