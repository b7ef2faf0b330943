namespace Game.Modes.StarryBase;

/// <summary>The player's entry, and since when to list its attacks: 0 for the occupation that it shows.</summary>
public sealed class UIStarryBaseWarReportModel(StarryBasePlayerInfoModel entry, long holdStartTime) : UIModel
{
    public StarryBasePlayerInfoModel playerInfoModel { get; } = entry;

    public long holdStartTime { get; } = holdStartTime;
}
