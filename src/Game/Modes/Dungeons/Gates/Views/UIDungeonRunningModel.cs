namespace Game.Modes.Dungeons;

public sealed class UIDungeonRunningModel(LevelTableData level) : UIModel
{
    public LevelTableData Level { get; } = level;
}
