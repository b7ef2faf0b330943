namespace Game.Battle;

/// <summary>The level progress. Only <see cref="LevelSystem"/> writes it; everyone else reads <see cref="LevelHelper"/>.</summary>
public sealed class LevelData : ArchiveStore<LevelData, RTSLevelData>
{
    /// <summary>The level being played, of any type.</summary>
    public int CurrentEpisodeID
    {
        get => Data.CurrentEpisodeID;
        set => Data.CurrentEpisodeID = value;
    }

    /// <summary>Where the main line resumes. Moving it also moves the level being played.</summary>
    public int CurrentEpisodeIDOfMainType
    {
        get => Data.CurrentEpisodeIDOfMainType;
        set => Data.CurrentEpisodeID = Data.CurrentEpisodeIDOfMainType = value;
    }

    public int MAXEpisodeIDOfMainType
    {
        get => Data.MaxEpisodeIDOfMainType;
        set => Data.MaxEpisodeIDOfMainType = value;
    }

    /// <summary>Whether the main line goes on to the boss or repeats its streets.</summary>
    public int CurrentEpisodeMode
    {
        get => Data.CurrentEpisodeMode;
        set
        {
            if (value != Data.CurrentEpisodeMode)
            {
                Data.CurrentEpisodeMode = value;
            }
        }
    }

    /// <summary>Moves the main line to a level, and the furthest level with it when it lies beyond.</summary>
    public void AdvanceTo(int levelID)
    {
        MAXEpisodeIDOfMainType = Math.Max(MAXEpisodeIDOfMainType, levelID);
        CurrentEpisodeIDOfMainType = levelID;
    }

    public override void ChangeUser() => Unload();

    protected override RTSLevelData CreateData()
    {
        var data = base.CreateData();
        var first = LevelCatalogue.FirstMainLevel?.levelID ?? LevelTableData.None;
        data.CurrentEpisodeID = data.CurrentEpisodeIDOfMainType = data.MaxEpisodeIDOfMainType = first;
        return data;
    }
}
