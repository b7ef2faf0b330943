namespace Game.Modes.Dungeons;

/// <summary>The run of the assault dungeon: its steps and picks, and its team, whose fallen stay down until it is over.</summary>
public sealed class AssaultDungeonProxy : ArchiveStore<AssaultDungeonProxy, RTSAssaultV2Data>, IMultiRoleBattle
{
    public const int MaxProgressID = 15;
    public const int MaxRoleCount = 9;
    public const int None = -1;

    private const int MaxLevelRow = 341;

    public static int MaxLevel => BaseConfig.Int(MaxLevelRow);

    public Signal MemberFell { get; } = new();

    public int CurrentStep => Data.CompletedProgressID + 1;

    /// <summary>The tag picked for the current step, if any.</summary>
    public RTSAssaultTag? Picked => TagsOf(CurrentStep).ElementAtOrDefault(GetProgressStatus(CurrentStep));

    public int GetCurrenLevel() => Data.Lv;

    public int GetCompletedProgressID() => Data.CompletedProgressID;

    public bool HasStartedDungeon() => Data.CompletedProgressID >= 0;

    public bool IsProgressAllCompleted() => Data.CompletedProgressID >= MaxProgressID;

    public List<RTSAssaultTag> TagsOf(int step) => Data.Tags.TryGetValue(step, out var tags) ? [.. tags] : [];

    public int GetProgressStatus(int step) => Data.ProgressStatusDic.GetValueOrDefault(step, None);

    public void SetTeam(IEnumerable<int> roleIDs)
    {
        Data.TeamMembers.Clear();
        foreach (var id in roleIDs)
        {
            Data.TeamMembers.Add(new RTSMember { ID = id });
        }
    }

    public void StartDungeon(int level, bool isQuicklyFarm)
    {
        StopDungeon();
        (Data.Lv, Data.CompletedProgressID, Data.IsQuicklyFarm) = (level, 0, isQuicklyFarm);
        for (var step = 1; step <= MaxProgressID; step++)
        {
            Data.Tags.Add(step, AssaultDraws.CreateTags(step, level, isRefresh: false));
        }
    }

    public void StopDungeon()
    {
        (Data.Lv, Data.CompletedProgressID, Data.IsPlayedAd) = (0, None, false);
        Data.Tags.Clear();
        Data.ProgressStatusDic.Clear();
        Data.Entries.Clear();
    }

    /// <summary>Holds the entry of a tag of the current step, in place of an earlier pick.</summary>
    public void Pick(int index)
    {
        TryRemoveTempSeleted();
        var entry = TagsOf(CurrentStep)[index].Entry;
        Data.Entries.Add(new RTSEntry { ID = entry.ID, BuffValue = entry.BuffValue, RingValue = entry.RingValue });
        Data.ProgressStatusDic.Modify(CurrentStep, index);
    }

    public void TryRemoveTempSeleted()
    {
        while (Data.Entries.Count() > Math.Max(0, Data.CompletedProgressID))
        {
            Data.Entries.RemoveAt(Data.Entries.Count() - 1);
        }

        Data.ProgressStatusDic.TryRemove(CurrentStep);
    }

    public void AddCompletedProgress() => (Data.CompletedProgressID, Data.IsPlayedAd) = (CurrentStep, false);

    public void RefreshCurrentTags()
    {
        Data.IsPlayedAd = true;
        if (HasStartedDungeon() && !IsProgressAllCompleted())
        {
            TryRemoveTempSeleted();
            Data.Tags.Modify(CurrentStep, AssaultDraws.CreateTags(CurrentStep, Data.Lv, isRefresh: true));
        }
    }

    public int GetRoleCount() => Math.Min(Data.TeamMembers.Count(), MaxRoleCount);

    public int GetRoleID(int index) => Data.TeamMembers[index].ID;

    public int GetFirstLivingRoleIndex() => Data.TeamMembers.Take(MaxRoleCount).ToList().FindIndex(member => !member.IsDead);

    public bool RoleDead(int index)
    {
        Data.TeamMembers[index].IsDead = true;
        MemberFell.Raise();
        return true;
    }

    public override void OnFinished()
    {
        var legacyPicks = Data.ProgressStatus.ToList();
        if (legacyPicks.Count == 0)
        {
            return;
        }

        Data.ProgressStatus.Clear();
        if (legacyPicks.Count != MaxProgressID)
        {
            StopDungeon();
            return;
        }

        foreach (var (index, pick) in legacyPicks.Index())
        {
            Data.ProgressStatusDic.Modify(index + 1, pick);
        }
    }
}
