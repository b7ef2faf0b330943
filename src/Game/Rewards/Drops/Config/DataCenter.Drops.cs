/*
 * Gives DataCenter a shortcut to the loaded drop table.
 */
namespace Game.Config;

public static partial class DataCenter
{
    public static DropConfig DropConfigData => Get<DropConfig>();
}
