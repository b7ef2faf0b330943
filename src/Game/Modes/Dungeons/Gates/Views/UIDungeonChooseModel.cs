namespace Game.Modes.Dungeons;

public sealed class UIDungeonChooseModel(int typeID, int? enterLevelNumber = null) : UIModel
{
    public int TypeID { get; } = typeID;

    /// <summary>Without one the first uncleared level is offered.</summary>
    public int? EnterLevelNumber { get; } = enterLevelNumber;
}
