/*
 * Carries the index of the tapped slot to the spirit picker.
 */
namespace Game.Events.Holy;

public sealed class UIHolySelectMysticModel(int slotIndex) : UIModel
{
    public int slotIndex { get; } = slotIndex;
}
