namespace Game.Modes.Manor;

/// <param name="itemConfigID">The row of table "manor_buildingtype" that heads the screen.</param>
public sealed class UIManorChallengeItemModel(int itemConfigID) : UIModel
{
    public int ItemConfigID { get; } = itemConfigID;
}
