/*
 * Compares the asset number of the offered version with the one this installation holds, raises a
 * global download flag when the offer is higher, and then runs the callback even if the offer was
 * missing or malformed.
 */
namespace Game.Net;

/// <summary>Has the hot update download the asset files when the server's are newer; never stops the start-up.</summary>
public sealed class UpgradeResourceStrategy : IUpgradeProcess
{
    public void Execute(UpgradeResponse ur, Action action)
    {
        MarkDownload(ur.data?.resources);
        action();
    }

    private static void MarkDownload(UpgradeResponseGroup.Res? resources)
    {
        if (resources is null)
        {
            Log.Error("resObj or resObj's config is null, please check it again!");
            return;
        }

        if (!VersionUtility.IsCompleteVersion(resources.ver))
        {
            Log.Error("UpgradeResourceStrategy has something wrong!");
            return;
        }

        var remote = VersionUtility.ParseCompleteVersionAndClipResVersion(resources.ver, VersionInfo.VersionField.Resources);
        var local = GameVersion.GetInstance().ResourcesVersionController.ResourceVersionInfo;
        if (resources.is_up && (local is null || local.Value < remote.Value))
        {
            Settings.MUST_DOWNLOAD = true;
        }
    }
}
