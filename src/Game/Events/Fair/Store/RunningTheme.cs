/*
 * Passes reads and writes of progress on to the current run of ActivityThemeProxy. The run is
 * looked up at each access and not kept here, so a switch of theme takes effect at once. Entering
 * only posts a message, and the scene change is left to its listeners.
 */
namespace Game.Events.Fair;

/// <summary>The run of the theme as fights and heroes know it.</summary>
public sealed class RunningTheme : ThemeProgress
{
    public override IProgressSystems Systems => SystemsManager_ActivityTheme.GetInstance();

    public override int CurrentEpisodeID
    {
        get => Run.CurrentEpisodeID;
        set => Run.CurrentEpisodeID = value;
    }

    public override int CurrentEpisodeMode
    {
        get => Run.CurrentEpisodeMode;
        set => Run.CurrentEpisodeMode = value;
    }

    public override bool AutoReleaseSkill
    {
        get => Run.AutoReleaseSkill;
        set => Run.AutoReleaseSkill = value;
    }

    public override int CurrentRoleID => Run.RoleData.CurrentRoleID;

    public override int SpecialRoleID => Run.SpecialRoleID;

    private static RTSActivityThemeItemData Run => ActivityThemeProxy.CurrentStorageHelper;

    /// <summary>
    /// True means that the request was posted; false, that the theme can't be played now.
    /// </summary>
    public override bool TryEnter()
    {
        if (!ActivityThemeSystem.IsPlayable)
        {
            return false;
        }

        MSG_GAMESTATE_TRANS_2_ACTIVITY_THEME.Post(Run.ThemeID);
        return true;
    }

    public override void BookStarPackage(string paymentID)
    {
        // The price joins the run's total only while a theme is running, but the purchase is
        // reported either way.
        if (Battlefield.IsThemeRunning)
        {
            ThemeSpending.Add(paymentID);
        }

        BIEventHelper.SendActivityThemeEvent_Common(BIEventEnum.eActivityThemeCommonEventType.BuyRoleRisingStarPackageSuccessed);
    }
}
