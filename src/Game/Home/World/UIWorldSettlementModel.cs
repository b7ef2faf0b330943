namespace Game.Home;

/// <summary>The land that has been cleared, and what follows when its screen has closed.</summary>
public sealed class UIWorldSettlementModel(int mainLandID, Action? callback = null) : UIModel
{
    public int mainLandID { get; } = mainLandID;

    public Action? callback { get; } = callback;
}
