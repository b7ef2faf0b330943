namespace Game.Modes.StarryBase;

/// <summary>An occupation of the player's, as their entry showed it, and what there is to say or ask about its end.</summary>
public sealed class UIStarryBaseStarPopupModel(UIStarryBaseStarPopupModel.Type type, StarryBasePlayerInfoModel entry) : UIModel
{
    public enum Type
    {
        ActiveEndOccupation = 0,
        LostStarryBase = 1,
        CompleteOccupation = 2,
        ActiveEndOccupationThenOccupyNew = 3,
    }

    public Type type { get; } = type;

    public StarryBasePlayerInfoModel playerInfoModel { get; } = entry;

    /// <summary>When the lost occupation began.</summary>
    public long holdStartTime { get; init; }

    public int starID_lostStarryBase { get; init; }

    /// <summary>The star to move to.</summary>
    public int starID_new { get; init; }

    /// <summary>Runs after the move, also if the new star was gone.</summary>
    public Action? onActiveEndOccupationThenOccupyNewCB { get; init; }
}
