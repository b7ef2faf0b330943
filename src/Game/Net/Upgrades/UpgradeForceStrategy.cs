namespace Game.Net;

/// <summary>Stops the game at a dialog whose only way out is the store.</summary>
public sealed class UpgradeForceStrategy : IUpgradeProcess
{
    /// <summary>For a save that the newer client <paramref name="ver"/> has written.</summary>
    public static void ShowForceUpgrade(string ver)
    {
        UpgradeDialogs.ShowNewerSave(ver, () => GoToStore("click_save_force_upgrade"));
        BIEventHelper.SendEvent("show_save_force_upgrade");
    }

    public void Execute(UpgradeResponse ur, Action action)
    {
        UpgradeDialogs.ShowStoreUpdate(ur, () => GoToStore("click_force_upgrade"), onLater: null);
        BIEventHelper.SendEvent("show_force_upgrade");
    }

    private static void GoToStore(string analyticsEvent)
    {
        BIEventHelper.SendEvent(analyticsEvent);
        WebPage.OpenStorePage();
    }
}
