/*
 * Keeps one record per entered level, made with a count of 0 and raised by one on each pass, so a
 * missing key means never entered and a zero count means entered but not passed. AddExperience
 * goes through AddVisit first, because the record must exist before it is raised. The same count
 * answers the LEVEL_COMPLETE condition registered in OfferProgress.
 */
namespace Game.Battle;

/// <summary>The store of visits and passes of every level.</summary>
public sealed class LevelReminder : ArchiveStore<LevelReminder, RTSLevelExperienceData>, ILevelReminderProxy
{
    public bool HadReminded(int levelID) => Data.Experience.ContainsKey(levelID);

    public bool IsOnlyVisit(int levelID) => HadReminded(levelID) && PassCount(levelID) == 0;

    public int PassCount(int levelID) => Data.Experience.GetValueOrDefault(levelID)?.Count ?? 0;

    public void AddVisit(int levelID)
    {
        if (!HadReminded(levelID))
        {
            Data.Experience.Add(levelID, new RTSExperienceDetails { LevelID = levelID });
        }
    }

    public void AddExperience(int levelID)
    {
        AddVisit(levelID);
        Data.Experience[levelID].Count++;
    }

    public void RemoveExperience(params IEnumerable<int> levelIDs)
    {
        foreach (var levelID in levelIDs)
        {
            Data.Experience.TryRemove(levelID);
        }
    }

    /// <summary>Credits the last level of every land behind the player, in case its record is missing.</summary>
    public override void OnFinished()
    {
        var current = LevelHelper.GetInstance().CurrentEpisodeIDOfMainType;
        // The strict comparison leaves out the land end the player stands on, and the zero-count
        // test keeps a second run from adding another pass.
        foreach (var landEnd in LevelCatalogue.Lands.GetAllMaxLevelID().Where(id => id < current && PassCount(id) == 0))
        {
            AddExperience(landEnd);
        }
    }

    public override void ChangeUser() => Unload();

    [GameStep(GamePhase.Ceremony, 4)]
    private void OfferProgress() =>
        SystemManagement.GetInstance().SetProgressSource(SystemConditionType.LEVEL_COMPLETE, levelID => PassCount(levelID) > 0);
}
