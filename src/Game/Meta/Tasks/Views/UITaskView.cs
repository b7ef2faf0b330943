/*
 * Adds to the task bar what is special to the main task: collecting it, leading to its place, and
 * sliding between the task and the guest heroes. The page count is the guests plus one for the
 * task, and ShowGuests rebuilds pages, dots and slides together whenever the guests change. A
 * tutorial hint can put a hand on the bar, which holds the slides until the hand goes.
 */
using static Game.Meta.TaskTypeEnum;

namespace Game.Meta;

/// <summary>The bar on the main screen with the current main task, which shares its place with the guest heroes.</summary>
public sealed class UITaskView() : TaskBarView(TaskModuleEnum.MainTask)
{
    private const string PointAtButtonEvent = "3";

    /// <summary>
    /// Only these types jump to their feature, and only if TaskJumps knows a way for the task.
    /// </summary>
    private static readonly TaskTypeEnum[] LeadingTypes =
    [
        PassSpecifiedLevel, TotleTimesOfSummonEquip, TotleTimesOfSummonSkill, TotleTimesOfSummonPartner, TimesOfSummonToy,
        TimesOfIntensifyRing, TimesOfDecomposeRing, TimesOfIntensifySockedDiamond, TimesOfSummonSocketDiamond,
        TheNumOfCatchAnyFish, TheTimesOfSlefChallengeInTheArena,
    ];

    // The bar leads to none of these, but names the place; all other tasks are done in the street.
    private static readonly Dictionary<TaskTypeEnum, string> Places = new()
    {
        [IntensifyColossus] = "home_tab_role",
        [TotalTimesOfGetAnyRelic] = "界面文字key07",
        [TimesOfGetOnHookAward] = "entry_idle",
        [TimesOfCompleteResearch] = "castle_research",
        [NumOfDestroyMiningCell] = "castle_mine",
    };

    /// <summary>Whether a guide's hand rests on the bar.</summary>
    public bool IsPointedAt => Ui.Hand.Active;

    protected override int TaskID => TaskSystem.GetInstance().CurrentID_mainTask;

    private static LimitedRolesPackageSystem Guests => LimitedRolesPackageSystem.GetInstance();

    protected override void OnLoadedFunction()
    {
        base.OnLoadedFunction();
        Ui.Slides.OnSwitchTarget.Add(LightDot);
        // The hand appears only for this event with "maintask" as the first argument, whatever
        // follows it. Any other tutorial event takes the hand away.
        MSG_TUTORIAL_EVENT.Listen(ViewScope, (information, arguments) =>
        {
            // Only the latest hint is shown, wherever it points.
            Ui.Hand.Active = information == PointAtButtonEvent && arguments is ["maintask", ..];
            if (Ui.Hand.Active)
            {
                Ui.Slides.TaskSwitch2Complete();
            }
        });
    }

    protected override void OnOpenFunction()
    {
        base.OnOpenFunction();
        MSG_MAIN_TASK_NOTIFY_REFRESH.Listen(OpenScope, (_, _) => Refresh());
        MSG_LIMITED_ROLES_ENTRY_MODEL_CHANGED.Listen(OpenScope, ShowGuests);
        Ui.Slides.OnOpen();
    }

    protected override void RefreshLocalizationFunction()
    {
        base.RefreshLocalizationFunction();
        ShowGuests();
    }

    protected override void UpdateFunction(float deltaTime)
    {
        base.UpdateFunction(deltaTime);
        // Copied on each update, so the slides are released soon after OnTap, or another hint,
        // hides the hand.
        Ui.Slides.IsHeld = Ui.Hand.Active;
    }

    protected override void OnTaskCompleted() => Ui.Slides.TaskSwitch2Complete();

    protected override bool Collect(Vector2 flyFrom)
    {
        // The position has to be stored before the collecting call, which takes no argument for
        // it.
        TaskSystem.GetInstance().FlyingStarPosition_mainTaskAward = flyFrom;
        return TaskSystem.GetInstance().CollectMainTaskAward();
    }

    protected override void ShowTheWay(TaskTableData task)
    {
        // The first match decides. A leading type without a jump matches none of the later cases
        // and ends at the general tip.
        if (LeadingTypes.Contains(task.taskType) && TaskJumps.Exists(task))
        {
            TaskJumps.Jump(task);
        }
        else if (task.taskType == IntensifyAttribute)
        {
            // Here the two conditions of the task tell the guide where to point.
            SoftGuide.PointAt(task.taskCondition_1, task.taskCondition_2);
        }
        else if (Places.TryGetValue(task.taskType, out var place))
        {
            UICommonTools.ShowTips("task_place", Localization.Format(place));
        }
        else
        {
            UICommonTools.ShowTips("task_keep_stomping");
        }
    }

    private void ShowGuests()
    {
        Ui.Guests.Show(Guests.EntryModels, (page, guest) =>
        {
            page.Root.Name = $"Guest{guest.id}";
            page.Portrait.Show(guest.promotionRes);
            page.HeroName.Key = TableDatas.GetLeadNameKey(guest.roleID);
            page.Timer.CountDown(() => Guests.SecondsLeft(guest), TimeHelper.GeneralTimeFormat_3Parts);
            page.Point.Watch(() => Guests.CheckInRedpoint(guest));
            // ShowGuests runs again for the same pages, so the handler is set and not added;
            // otherwise handlers could pile up and one tap open several views.
            page.Root.Clicked.Set(() => UIManager.GetInstance().Open<UILimitedRolesPackageView>(
                new UILimitedRolesPackageModel(guest.id) { ignorePopupQueue = true }));
        });

        // The task alone needs no dots.
        var pages = Guests.EntryModels.Count + 1;
        // Two guests make three pages and three dots; without guests there is one page and no dot.
        Ui.Dots.Count = pages > 1 ? pages : 0;
        Ui.Slides.SetItemViews(pages);
        // Comes last, since it needs the new dots and the target that the slides have after their
        // page count changed.
        LightDot(Ui.Slides.TargetIndex);
    }

    private void LightDot(int page)
    {
        // Dots and pages share their index. Each dot is set, so the one lit before goes out.
        foreach (var (index, dot) in Ui.Dots.Index())
        {
            dot.Light.Active = index == page;
        }
    }
}
