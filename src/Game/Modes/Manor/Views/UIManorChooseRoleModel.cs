namespace Game.Modes.Manor;

/// <param name="levelID">The battle to start.</param>
public sealed class UIManorChooseRoleModel(int levelID) : UIModel
{
    public int LevelID { get; } = levelID;
}
