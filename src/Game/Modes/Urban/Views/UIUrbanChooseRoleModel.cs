namespace Game.Modes.Urban;

public sealed class UIUrbanChooseRoleModel(int levelID, int itemID) : UIModel
{
    public int LevelID { get; } = levelID;

    /// <summary>The map item that is fought.</summary>
    public int ItemID { get; } = itemID;
}
