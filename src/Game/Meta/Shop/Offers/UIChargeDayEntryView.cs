/*
 * Shows the red point while the day's gift is untaken or the coins suffice for the chest.
 */
namespace Game.Meta;

public sealed class UIChargeDayEntryView : EntranceEntry
{
    protected override bool HasRedpoint =>
        !ChargeDaySystem.GetInstance().HasBuyPackage(0) || ChargeDaySystem.GetInstance().CouldReceivePackage();
}
