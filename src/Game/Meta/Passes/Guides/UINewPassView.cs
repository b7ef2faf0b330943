/*
 * Fits GuidePassView to the rookie pass: the pass comes from NewPassSystem, and the header with
 * its remaining time from the NEWPASS activity while one is playing. Jump opens this screen, or
 * the hero cards when no such activity is playing.
 */
namespace Game.Meta;

/// <summary>The rookie pass.</summary>
public sealed class UINewPassView : GuidePassView
{
    public const string Texts = "指南";

    protected override IGuidePass Pass => NewPassSystem.GetInstance();

    protected override string TextPrefix => Texts;

    protected override long CurrentRun => ActivitySystem.SalePeriodOf(ActivityType.NEWPASS);

    private static ActivityBundle? Activity => ActivitySystem.GetInstance().GetPlayingActivityBundle(ActivityType.NEWPASS);

    public override UIModel? CreateSample()
    {
        // The activity is started because ShowHeader needs one that is playing; the screen takes
        // no model, hence the null.
        ActivitySystem.GetInstance().StartNow(ActivityIds.GuidePass);
        return null;
    }

    /// <summary>To the pass, which runs once, or afterwards to the cards, where its hero is still found.</summary>
    [Jump(SystemIds.ActivityPass)]
    internal static void Jump(object? args)
    {
        if (Activity == null)
        {
            UIManagerExtension.InterfaceJumpFunction(SystemIds.RoleCardGacha);
            return;
        }

        UIManagerExtension.GoTo<UINewPassView>();
    }

    protected override void ShowHeader(EventHeader header, string titleKey)
    {
        // Without a playing activity the header is left as it stands.
        if (Activity is { } activity)
        {
            header.Show(titleKey, activity.activityInfo.descKey, activity.activityInfo, () => activity.LeftTime);
        }
    }

    protected override string Describe(NewPassTaskTableData task) => LevelCatalogue.Find(task.taskCondition_1)?.NumberedName ?? "";
}
