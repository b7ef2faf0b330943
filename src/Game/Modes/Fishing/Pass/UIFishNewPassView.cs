/*
 * Supplies the shared pass screen with the fishing pass: its rules, text prefix, header and task
 * descriptions, plus a tip when a period ends while the screen is open.
 */
namespace Game.Modes.Fishing;

/// <summary>The fishing pass.</summary>
public sealed class UIFishNewPassView : GuidePassView
{
    private const int Host = 111;

    protected override IGuidePass Pass => Rules;

    protected override string TextPrefix => "钓鱼指南";

    private static FishNewPassSystem Rules => FishNewPassSystem.GetInstance();

    protected override void OnOpenFunction()
    {
        base.OnOpenFunction();
        MSG_FISH_NEW_PASS_END.Listen(OpenScope, () => UICommonTools.ShowTips("钓鱼指南重置系统飘字"));
    }

    protected override void ShowHeader(EventHeader header, string titleKey)
    {
        header.ShowScenery("FishingQuay");
        // The time is passed as a function, so the countdown can follow the new end once a period
        // turns over.
        header.Show(titleKey, "pass_fishing_desc", Host, () => Rules.LeftTime);
        header.TimeLeft.CountDown(() => Rules.LeftTime, TimeHelper.GetHaveHourTimeFormat, "钓鱼指南剩余时间");
    }

    protected override string Describe(NewPassTaskTableData task) =>
        TaskSystem.GetInstance().TaskCheckFunction.GetDescOnPaper(task.taskID, task.taskModuleEnum);
}
