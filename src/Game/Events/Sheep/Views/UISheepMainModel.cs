/*
 * Carries the level to play to the main screen.
 */
namespace Game.Events.Sheep;

public sealed class UISheepMainModel(SheepLevelData level) : UIModel
{
    public SheepLevelData Level { get; } = level;
}
