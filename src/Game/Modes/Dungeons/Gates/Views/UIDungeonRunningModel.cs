namespace Game.Modes.Dungeons;

public sealed class UIDungeonRunningModel(LevelTableData level) : UIModel
{
    public LevelTableData Level { get; } = level;

    /// <summary>Whether the farewell romp has been won, so that the player may go on.</summary>
    public bool IsWon { get; set; }
}
