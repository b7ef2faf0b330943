/*
 * Adds the property through which BTBase looks up trees by name.
 */
namespace Game.Config;

public static partial class DataCenter
{
    public static BehaviorData BehaviorData => Get<BehaviorData>();
}
