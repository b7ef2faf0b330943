namespace Game.Modes.StarryBase;

/// <summary>A theft from under a shield, which goes on only if the player still wants it.</summary>
public sealed class UIStarryBaseStarUnderProtectionTipsModel(int targetStarID, Action<int> stealCB) : UIModel
{
    public int targetStarID { get; } = targetStarID;

    public Action<int> stealCB { get; } = stealCB;

    /// <summary>The theft is paid by a video.</summary>
    public bool isAdButton { get; init; }
}
