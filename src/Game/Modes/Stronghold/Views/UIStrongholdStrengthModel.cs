/*
 * Carries the boost that the strength window shows and extends.
 */
namespace Game.Modes.Stronghold;

public sealed class UIStrongholdStrengthModel(StrongholdBoost boost) : UIModel
{
    public StrongholdBoost Boost { get; } = boost;
}
