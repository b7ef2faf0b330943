/*
 * Tells the team screen whether Enter starts a quick farm run.
 */
namespace Game.Modes.Dungeons;

public sealed class UIAssaultDungeonChooseRoleModel(bool isQuicklyFarm) : UIModel
{
    public bool IsQuicklyFarm { get; } = isQuicklyFarm;
}
