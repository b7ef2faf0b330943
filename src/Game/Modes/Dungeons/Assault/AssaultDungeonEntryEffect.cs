namespace Game.Modes.Dungeons;

/// <summary>What an entry does to the ring.</summary>
public enum AssaultDungeonEntryEffect
{
    Property = 1,
    Quality = 2,
}
