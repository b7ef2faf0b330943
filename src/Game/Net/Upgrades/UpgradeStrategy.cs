/*
 * Reports the decided upgrade type as an analytics event and returns a new strategy object that
 * acts on it.
 */
namespace Game.Net;

/// <summary>Chooses what to do about the answer to the version check.</summary>
public static class UpgradeStrategy
{
    public static IUpgradeProcess? ApplyUpgradeProcess(Upgrade.UpgradeType type)
    {
        BIEventHelper.SendEvent($"CheckUpgrade_{type}");
        // Nil, which stands for an unusable response, has no arm and gives null, so a caller must
        // check before calling Execute.
        return type switch
        {
            Upgrade.UpgradeType.None => new UpgradeNoneStrategy(),
            Upgrade.UpgradeType.Force => new UpgradeForceStrategy(),
            Upgrade.UpgradeType.Soft => new UpgradeSoftStrategy(),
            Upgrade.UpgradeType.Resources => new UpgradeResourceStrategy(),
            _ => null,
        };
    }
}
