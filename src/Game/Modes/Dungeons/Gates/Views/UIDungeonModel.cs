namespace Game.Modes.Dungeons;

/// <param name="instanceItemMark">The unlock id of the dungeon to bring into view.</param>
public sealed class UIDungeonModel(int instanceItemMark) : UIModel
{
    public int InstanceItemMark { get; } = instanceItemMark;
}
