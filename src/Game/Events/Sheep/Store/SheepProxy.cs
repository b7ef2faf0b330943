namespace Game.Events.Sheep;

/// <summary>Keeps every move of an unfinished heap, so that the player finds it as they left it.</summary>
public sealed class SheepProxy : ArchiveStore<SheepProxy, RTSSheep>
{
    /// <summary>Resumes a heap, or deals it afresh when it is new or over.</summary>
    public SheepLevelData CreateLevelData(SheepLevelConfig config)
    {
        Data.CurrnetLevelId = config.ID;
        if (Data.LevelDatas.TryGetValue(config.ID, out var saved) && new SheepLevelData(config, saved) is { IsOver: false } begun)
        {
            return begun;
        }

        var level = new SheepLevelData(config, Data.LevelDatas[config.ID] = new RTSSheepLevel());
        level.Restart();
        return level;
    }

    public void RemoveLevel(int levelId)
    {
        Data.CurrnetLevelId = 0;
        Data.LevelDatas.TryRemove(levelId);
    }

    public void Close()
    {
        Data.LevelDatas.Clear();
        Data.CurrnetLevelId = -1;
    }
}
