/*
 * Owns the saved research data and is where its levels and running state change. StartResearching
 * records id and start time, ResearchingFastforward shortens the wait, and CompletedResearching
 * ends it through AddLevel, which posts MSG_RESEARCHING_DONE. Payment, prerequisites and remaining
 * time are for the callers to check beforehand.
 */
namespace Game.Growth;

/// <summary>Keeps the level of every study, and the one research that may run.</summary>
public sealed class ResearchProxy : ArchiveStore<ResearchProxy, RTSResearch>
{
    public bool IsResearching() => Data.IsResearching;

    public int GetResearchingID() => Data.ResearchingID;

    /// <summary>A research that was started under a wrong clock starts over now.</summary>
    public long GetResearchingTimeStamp()
    {
        if (WrongClock.HasMade(Data.ResearchingStamp))
        {
            // Reading the stamp can thus write to the saved data, which restarts the full waiting
            // time.
            Data.ResearchingStamp = TimeHelper.GetTimeStamp();
        }

        return Data.ResearchingStamp;
    }

    public void StartResearching(int id)
    {
        Data.IsResearching = true;
        Data.ResearchingID = id;
        Data.ResearchingStamp = TimeHelper.GetTimeStamp();
    }

    public void ResearchingFastforward(int sec)
    {
        if (Data.IsResearching)
        {
            // Moving the start back brings the end closer: a start at 1000 with 600 seconds to go
            // ends at 1600, and after 300 are taken off, at 1300.
            Data.ResearchingStamp -= sec;
        }
    }

    public void CompletedResearching()
    {
        // Cleared before AddLevel posts its message, so listeners already find no research
        // running.
        Data.IsResearching = false;
        AddLevel(Data.ResearchingID, 1);
    }

    public void AddLevel(int id, int level)
    {
        if (Data.Data.TryGetValue(id, out var item))
        {
            item.Lv += level;
        }
        else
        {
            // The first level gained creates the entry, with that level as its start.
            Data.Data.Add(id, new RTSResearchItem(false, level, false));
        }

        MSG_RESEARCHING_DONE.Post(id);
    }

    public int GetLevel(int id) => Data.Data.GetValueOrDefault(id)?.Lv ?? 0;

    /// <summary>Lowers a saved level that lies above the table's last.</summary>
    public bool IsMaxLevel(int id)
    {
        if (!Data.Data.TryGetValue(id, out var item))
        {
            return false;
        }

        var max = StudyCacheData.Current.GetMaxLevel(id);
        // Happens when the table has fewer levels than the save; a study without level rows has a
        // maximum of 0.
        if (item.Lv > max)
        {
            item.Lv = max;
        }

        return item.Lv >= max;
    }

    public int GetResearchingDoneCount()
    {
        var levels = 0;
        foreach (var item in Data.Data.Values())
        {
            levels += Math.Max(0, item.Lv);
        }

        return levels;
    }

    public override void ChangeUser() => Unload();
}
