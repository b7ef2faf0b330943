/*
 * Carries the ID of the faction whose details are shown.
 */
namespace Game.Modes.BlocWar;

public sealed class UIFactionclashRankDetailModel(int faction) : UIModel
{
    public int Id { get; } = faction;
}
