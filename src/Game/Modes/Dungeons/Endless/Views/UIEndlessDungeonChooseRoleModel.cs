/*
 * Tells the hero picker which level to start on Enter.
 */
namespace Game.Modes.Dungeons;

public sealed class UIEndlessDungeonChooseRoleModel(int levelID) : UIModel
{
    public int LevelID { get; } = levelID;
}
