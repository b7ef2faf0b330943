using System.Globalization;

namespace Game.Events.Fair;

/// <summary>The theme gold that has piled up while the player was outside the theme; its pop-up pays it.</summary>
public sealed class UIActivityThemeOnHookAwardModel(OperationData goldPerMinute, long minutes) : UIModel
{
    private const int LongestAbsenceConfig = 10;

    public int awardCoinType => GameConstants.CURRENCY_TYPE_ACTIVITY_THEME_GOLD;

    public OperationData awardCoinValue => goldPerMinute * minutes;

    public string speed => goldPerMinute.ToString();

    public string time => minutes.ToString(CultureInfo.InvariantCulture);

    /// <summary>What is owed now; null for a first visit and for less than a minute away.</summary>
    public static UIActivityThemeOnHookAwardModel? For(RTSActivityThemeItemData run)
    {
        var level = LevelTableDataCenter.GetInstance().GetLevelTableData(run.CurrentEpisodeID);
        if (run.LastLeaveTime < 1 || level == null || OnHookSystemData.GetTableData(level.dropID) is not { } yield)
        {
            return null;
        }

        var seconds = Math.Min(BaseConfig.Long(LongestAbsenceConfig), TimeHelper.GetTimeStamp() - run.LastLeaveTime);
        return seconds < TimeHelper.SecondsPerMinute ? null : new(yield.dropGoldCountPerMin, seconds / TimeHelper.SecondsPerMinute);
    }
}
