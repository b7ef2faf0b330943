/*
 * Keeps the assault run and its team in the save. StartDungeon draws the tags of all steps; for
 * each step a pick is stored by index and its entry added, and AddCompletedProgress moves on,
 * until StopDungeon clears the run. The team is edited in UIRoleIDs, but battles read the saved
 * members, so LoadFromRts comes before an edit and SaveToRts after it.
 */
using System.Diagnostics.CodeAnalysis;

namespace Game.Modes.Dungeons;

/// <summary>The run of the assault dungeon: its steps and picks, and its team, whose fallen stay down until it is over.</summary>
public sealed class AssaultDungeonProxy : ArchiveStore<AssaultDungeonProxy, RTSAssaultV2Data>, IMultiRoleBattle
{
    public const int MaxProgressID = 15;
    public const int MaxRoleCount = 9;
    /// <summary>
    /// Stands for no run as progress, for no pick as a tag index, and for nobody as a member index.
    /// </summary>
    public const int None = -1;

    /// <summary>
    /// The row of BaseConfig that holds the limit, not the limit itself.
    /// </summary>
    private const int MaxQualityRow = 340;
    private const int MaxLevelRow = 341;

    public static int MaxLevel => BaseConfig.Int(MaxLevelRow);

    public static int MaxQuality => BaseConfig.Int(MaxQualityRow);

    public Signal MemberFell { get; } = new();

    /// <summary>The team as the picker edits it.</summary>
    public List<int> UIRoleIDs { get; private set; } = [];

    /// <summary>
    /// Steps count from 1: with 0 completed this is 1. It is 0 without a run and 16 after the last
    /// step, and neither has tags.
    /// </summary>
    public int CurrentStep => Data.CompletedProgressID + 1;

    /// <summary>The tag picked for the current step, if any.</summary>
    public RTSAssaultTag? Picked => TryGetTag(CurrentStep, GetProgressStatus(CurrentStep), out var tag) ? tag : null;

    private static AssaultDungeonCacheData Draws => TableCache.Get<AssaultDungeonCacheData>();

    /// <summary>
    /// Set the level before StartDungeon, because the ring values of the tags are worked out from
    /// it as they are drawn.
    /// </summary>
    public void SetLevel(int level) => Data.Lv = level;

    public int GetCurrenLevel() => Data.Lv;

    public void StartDungeon(bool isQuicklyFarm)
    {
        (Data.CompletedProgressID, Data.IsPlayedAd, Data.IsQuicklyFarm) = (0, false, isQuicklyFarm);
        CreateAllTags();
    }

    /// <summary>
    /// Leaves the team as it is, with its fallen marks, which ResetRoles clears.
    /// </summary>
    public void StopDungeon()
    {
        (Data.Lv, Data.CompletedProgressID, Data.IsPlayedAd) = (0, None, false);
        Data.Tags.Clear();
        Data.ProgressStatusDic.Clear();
        Data.Entries.Clear();
    }

    /// <summary>
    /// A fresh run has 0 completed steps and counts as started; only None is below that.
    /// </summary>
    public bool HasStartedDungeon() => Data.CompletedProgressID >= 0;

    public bool IsQuicklyFarm() => Data.IsQuicklyFarm;

    public bool IsPlayedAd() => Data.IsPlayedAd;

    public int GetCompletedProgressID() => Data.CompletedProgressID;

    /// <summary>
    /// Clears the ad flag too, so it tells of the current step alone.
    /// </summary>
    public void AddCompletedProgress() => (Data.CompletedProgressID, Data.IsPlayedAd) = (CurrentStep, false);

    public bool IsProgressAllCompleted() => Data.CompletedProgressID >= MaxProgressID;

    /// <summary>Draws new tags for the current step; a pick that was made stays until it is dropped.</summary>
    public void RefreshCurrentTags(bool isAd)
    {
        // The flag is only ever switched on here, so a later refresh without an ad does not undo
        // it.
        Data.IsPlayedAd |= isAd;
        if (HasStartedDungeon() && !IsProgressAllCompleted())
        {
            // A pick is stored as an index, so one that is kept now points at the new tag in that
            // place.
            Data.Tags.Modify(CurrentStep, CreateTags(CurrentStep, isAd));
        }
    }

    public int GetTagCount(int step) => Data.Tags.TryGetValue(step, out var tags) ? tags.Count() : 0;

    public bool TryGetTag(int step, int index, [NotNullWhen(true)] out RTSAssaultTag? tag)
    {
        // The range check comes first, so None, or a step without tags, gives null and Data.Tags
        // is not read.
        tag = index >= 0 && index < GetTagCount(step) ? Data.Tags[step][index] : null;
        return tag != null;
    }

    /// <summary>The index of the tag picked at a step.</summary>
    public int GetProgressStatus(int step) => Data.ProgressStatusDic.GetValueOrDefault(step, None);

    /// <summary>
    /// When deselecting, the index is ignored and None is stored.
    /// </summary>
    public void SetProgressStatus(int step, bool isSelected, int index) =>
        Data.ProgressStatusDic.Modify(step, isSelected ? index : None);

    /// <summary>Drops the pick of the current step.</summary>
    public void TryRemoveTempSeleted()
    {
        // A completed step keeps one entry, so those beyond that number belong to the open pick
        // and go from the end: with 3 steps completed, the fourth entry is removed. Without a run
        // the limit is 0, not -1, and the loop stops at an empty list.
        while (GetHavedEntriesCount() > Math.Max(0, Data.CompletedProgressID))
        {
            RemoveHavedEntry(GetHavedEntriesCount() - 1);
        }

        for (var step = CurrentStep; step <= MaxProgressID; step++)
        {
            SetProgressStatus(step, isSelected: false, None);
        }
    }

    public void AddHavedEntry(int id, float buffValue, float ringValue) =>
        Data.Entries.Add(new RTSEntry { ID = id, BuffValue = buffValue, RingValue = ringValue });

    public void RemoveHavedEntry(int index) => Data.Entries.RemoveAt(index);

    public int GetHavedEntriesCount() => Data.Entries.Count();

    /// <summary>The quality of the run's ring by its entries alone, or by the first few of them.</summary>
    public int GetQualityEntryID(int entries = int.MaxValue) =>
        Math.Min(MaxQuality, 1 + Data.Entries.Take(entries).Count(entry => AssaultEntry.Of(entry).RaisesQuality));

    /// <summary>
    /// Takes over the IDs alone; who has fallen stays in the saved members.
    /// </summary>
    public void LoadFromRts() => UIRoleIDs = [.. Data.TeamMembers.Select(member => member.ID)];

    /// <summary>
    /// Builds the members anew from their IDs, so fallen marks are not carried over, even for those
    /// who stay in the team.
    /// </summary>
    public void SaveToRts()
    {
        Data.TeamMembers.Clear();
        UIRoleIDs.ForEach(id => Data.TeamMembers.Add(new RTSMember { ID = id }));
    }

    public void ResetRoles()
    {
        foreach (var member in Data.TeamMembers)
        {
            member.IsDead = false;
        }
    }

    public int GetRoleCount()
    {
        if (Data.TeamMembers.Count() > MaxRoleCount)
        {
            Log.Error("Too Many Members");
        }

        return Math.Min(Data.TeamMembers.Count(), MaxRoleCount);
    }

    public int GetRoleID(int index) => Data.TeamMembers[index].ID;

    /// <summary>
    /// Searches in team order, and gives None when all have fallen or the team is empty.
    /// </summary>
    public int GetFirstLivingRoleIndex()
    {
        for (var i = 0; i < Data.TeamMembers.Count(); i++)
        {
            if (!IsRoleDead(i))
            {
                return i;
            }
        }

        return None;
    }

    public bool IsRoleDead(int index) => Data.TeamMembers[index].IsDead;

    public bool RoleDead(int index)
    {
        Data.TeamMembers[index].IsDead = true;
        // Raised after the mark is set, so listeners already find the member dead.
        MemberFell.Raise();
        return true;
    }

    /// <summary>
    /// Moves picks held as a list, one per step, into the dictionary keyed by step. The list is
    /// copied and then emptied, so the next call returns at once.
    /// </summary>
    public override void OnFinished()
    {
        var legacyPicks = Data.ProgressStatus.ToList();
        if (legacyPicks.Count == 0)
        {
            return;
        }

        Data.ProgressStatus.Clear();
        // A list of any other length cannot be matched to the 15 steps, so the run is ended
        // instead.
        if (legacyPicks.Count != MaxProgressID)
        {
            StopDungeon();
            return;
        }

        foreach (var (index, pick) in legacyPicks.Index())
        {
            // The list counts from 0 and steps from 1: the pick at index 0 goes to step 1, the one
            // at 14 to step 15.
            Data.ProgressStatusDic.Modify(index + 1, pick);
        }
    }

    /// <summary>
    /// Draws all steps at once, with the level saved at that moment, and marks them as not picked.
    /// Both dictionaries are emptied first because the steps are added, not replaced.
    /// </summary>
    private void CreateAllTags()
    {
        Data.Tags.Clear();
        Data.ProgressStatusDic.Clear();
        for (var step = 1; step <= MaxProgressID; step++)
        {
            Data.Tags.Add(step, CreateTags(step, isAd: false));
            Data.ProgressStatusDic.Add(step, None);
        }
    }

    /// <summary>
    /// Gives up to TagNum different tags, fewer if the library has fewer. An ad refresh draws from
    /// a library of its own.
    /// </summary>
    private KwdList<RTSAssaultTag> CreateTags(int step, bool isAd)
    {
        var stage = Rows<AssaultStage>.Get(step);
        var tags = new KwdList<RTSAssaultTag>();
        foreach (var id in Draws.GetRandomLevel(isAd ? stage.TagLvLibAd : stage.TagLvLibInit, stage.TagNum))
        {
            tags.Add(new RTSAssaultTag { ID = id, Entry = CreateEntryData(Rows<AssaultTag>.Get(id)) });
        }

        return tags;
    }

    /// <summary>
    /// Fills at most one of the two values. An entry that raises quality keeps both at 0 and counts
    /// through GetQualityEntryID.
    /// </summary>
    private RTSEntry CreateEntryData(AssaultTag tag)
    {
        // Relies on the tag's library having an entry to draw, as the first result is taken
        // without a check.
        var row = Rows<AssaultEntry>.Get(Draws.GetRandomEntry(tag.TagEntryLibID, 1)[0]);
        return new RTSEntry
        {
            ID = row.ID,
            BuffValue = !row.IsBuff ? 0 : tag.IsBoss ? Draws.GetRandomBossValue(row.ID) : Draws.GetRandomCommonValue(row.ID),
            RingValue = row.IsBuff || row.RaisesQuality ? 0 : Draws.GetRandomRingValue(row.ID, Data.Lv),
        };
    }
}
