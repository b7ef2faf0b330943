namespace Game.Modes.Dungeons;

public sealed class UIAssaultDungeonChooseRoleModel(int level, bool isQuicklyFarm) : UIModel
{
    public int Level { get; } = level;

    public bool IsQuicklyFarm { get; } = isQuicklyFarm;
}
