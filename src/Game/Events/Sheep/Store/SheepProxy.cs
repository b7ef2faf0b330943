namespace Game.Events.Sheep;

/// <summary>Keeps every move of an unfinished heap, so that the player finds it as they left it.</summary>
public sealed class SheepProxy : ArchiveStore<SheepProxy, RTSSheep>
{
    /// <summary>The level that is being played, or was last.</summary>
    public int currentLevelId
    {
        get => Data.CurrnetLevelId;
        set => Data.CurrnetLevelId = value;
    }

    /// <summary>Whether a level has not been begun, or has been finished.</summary>
    public bool IsNewLevel(int levelId) => !Data.LevelDatas.TryGetValue(levelId, out var level) || SheepLevelData.IsOver(level);

    public void InitLevel(int levelId, RTSSheepLevel level) => Data.LevelDatas[levelId] = level;

    /// <summary>Resumes a heap, or deals it afresh.</summary>
    public SheepLevelData CreateLevelData(SheepLevelConfig config)
    {
        currentLevelId = config.id;
        if (IsNewLevel(config.id))
        {
            var level = new RTSSheepLevel();
            SheepLevelData.ResetRts(level, config);
            InitLevel(config.id, level);
        }

        return new SheepLevelData(config, Data.LevelDatas[config.id]);
    }

    public void RemoveLevel(int levelId)
    {
        currentLevelId = 0;
        Data.LevelDatas.TryRemove(levelId);
    }

    public void Close()
    {
        Data.LevelDatas.Clear();
        currentLevelId = -1;
    }
}
