/*
 * Tells UITowerRerollView which slot, counted from 0, to reroll.
 */
namespace Game.Modes.Towers;

public sealed class UITowerRerollModel(int slot) : UIModel
{
    public int SwitchIndex { get; } = slot;
}
