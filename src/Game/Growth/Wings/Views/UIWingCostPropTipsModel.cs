namespace Game.Growth;

/// <summary>The material that a skin of the wings asks, tapped at a point of the canvas.</summary>
public sealed class UIWingCostPropTipsModel(int avatarID, int itemID, Vector2 point) : UIModel
{
    public int AvatarID => avatarID;

    public int ItemID => itemID;

    public Vector2 Point => point;
}
