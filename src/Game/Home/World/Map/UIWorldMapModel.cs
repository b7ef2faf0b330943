namespace Game.Home;

/// <summary>With a next land the map plays the journey there; without one it is only looked at.</summary>
public sealed class UIWorldMapModel(int currentMainLandID, int nextMainLandID = 0) : UIModel
{
    /// <summary>As the current land of a journey: the hero comes from nowhere, and the map itself is skipped.</summary>
    public const int NoLand = -1;

    public int currentMainLandID { get; } = currentMainLandID;

    public int nextMainLandID { get; } = nextMainLandID;

    public bool isJump2NextMainLand => nextMainLandID > 0;
}
