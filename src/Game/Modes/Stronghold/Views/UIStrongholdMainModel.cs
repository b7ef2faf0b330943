/*
 * Carries the tab that the main view selects on opening.
 */
namespace Game.Modes.Stronghold;

public sealed class UIStrongholdMainModel(int tab) : UIModel
{
    public const int AltarsTab = 0;
    public const int SacrificeTab = 1;

    public int tab { get; } = tab;
}
