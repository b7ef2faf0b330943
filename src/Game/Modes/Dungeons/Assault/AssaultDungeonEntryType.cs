namespace Game.Modes.Dungeons;

public enum AssaultDungeonEntryType
{
    /// <summary>Strengthens the team for the rest of the run.</summary>
    BuffInDungeon = 1,

    /// <summary>Shapes the ring that the run ends in.</summary>
    Ring = 2,
}
