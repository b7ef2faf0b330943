namespace Game.Guides;

// The run of one guide, step by step.
public sealed partial class Tutorial
{
    // It points at a video, which is not shown to those who have bought the videos away.
    private const int VideoStep = 29003;

    // A lesson in wearing a skill, and what is left of it for those who wear one already.
    private const int SkillStep = 1301, AutoStep = 1309;

    // Where the lessons in placing a partner and in wearing a weapon begin, at their time and when they are offered again.
    private const int PlacePartnerStep = 1401, LatePartnerStep = 1411, WearWeaponStep = 1201, LateWeaponStep = 1211;

    // It points at the page of traits, on which the first of them may just have been earned.
    private const int TraitsStep = 3201;

    // They speak of the free summon, of a key, and of the gold in the idle chest.
    private const int SummonStep = 4701, LateSummonStep = 4711, GateStep = 1601, LateGateStep = 1611, IdleStep = 3001;

    private readonly Scope _run = new();
    private readonly LevelHold _hold = new();

    public Guide? curTutorial { get; private set; }

    /// <summary>The step on show; none in the pause between two.</summary>
    public TutorialStep? curStep { get; private set; }

    private static TutorialProxy Store => TutorialProxy.GetInstance();

    private static bool WearsSkill => Systems.skillmentSystem.ProxyLogic.Slots.Any(slot => slot.skillId > 0);

    private static SystemsManager Systems => SystemsManager.GetInstance();

    /// <summary>Leaves the current step, and enters the next after the pause that lets its screen open.</summary>
    public void ToNextStep()
    {
        if (curStep is not { } step)
        {
            return;
        }

        if (step.IsLast || (step.NextID == VideoStep && AdProxy.GetInstance().IsAdVip))
        {
            EndTutorial(success: true);
            return;
        }

        LeaveStep();
        if (step.SavePoint)
        {
            Store.SetCompletionCount(step.RelateId);
        }

        if (step.ContentType is TutorialStep.Content.IMAGE_TEXT or TutorialStep.Content.SOFT_TIP)
        {
            EnterStep(step.NextID);
            return;
        }

        Tween.Timer(step.WaitTime, () => EnterStep(step.NextID)).Unscaled().OwnedBy(_run);
    }

    public void EndTutorial(bool success, string info = "")
    {
        if (curTutorial is not { } guide)
        {
            return;
        }

        var step = curStep;
        Forget();
        Views.Close<UITutorialView>();
        if (!success)
        {
            Log.Warning($"Tutorial {guide.ID} Failed : {info}");
        }
        else
        {
            Complete(guide, step);
        }

        MSG_TUTORIAL_END.Post(success, guide.ID, guide.Trigger, guide.Param1, guide.Param2);
    }

    private static void Complete(Guide guide, TutorialStep? lastStep)
    {
        if (lastStep is { SavePoint: true } && lastStep.RelateId != guide.ID)
        {
            CountRun(lastStep.RelateId);
        }

        BIEventHelper.SendTutorialEnd(guide.ID);
        CountRun(guide.ID);
    }

    private static void CountRun(string guideID)
    {
        Store.SetCompletionCount(guideID);
        SystemManagement.Report(SystemConditionType.TUTORIAL_END, UIHelper.ParseInt(guideID));
    }

    // Whoever has found it alone would undo it by tapping where the lesson points, or has used up what it promises.
    private static bool IsLearnt(int firstStepId) => firstStepId switch
    {
        AutoStep => Player.GetInstance().Skill_autoRelease,
        PlacePartnerStep or LatePartnerStep => Systems.Partner.all.Exists(partner => partner.present),
        WearWeaponStep or LateWeaponStep => Systems.EquipmentSystem.IsWearingAnyoneEquipment(GameConstants.EQUIPMENT_TYPE_WEAPON),
        SummonStep or LateSummonStep => !SummonSystem.GetInstance().IsFirstSummon(GameConstants.PROP_TYPE_EQUIPMENT),
        GateStep or LateGateStep => !CoinProxy.GetInstance().CanAfford(GameConstants.CURRENCY_TYPE_DIAMOND_INSTANCE_KEY, 1),
        IdleStep => OnHookSystem.GetInstance().GetCalculateAwardOnHookTime() == 0,
        TraitsStep => Views.PanelIsOpen<UITraitView>(),
        _ => false,
    };

    private static TutorialStep LastStepFrom(TutorialStep step)
    {
        while (!step.IsLast)
        {
            step = Rows<TutorialStep>.Get(step.NextID);
        }

        return step;
    }

    private static void FireFirstEvent(TutorialStep step)
    {
        if (step.FirstEvent == TutorialStep.EventType.UISubOpen)
        {
            MSG_TUTORIAL_UI_SUBOPEN.Post();
        }
        else if (step.FirstEvent == TutorialStep.EventType.UIDrag)
        {
            step.OpenView?.OnUIDrag(step.FirstEventArgs);
        }
    }

    private void BeginTutorial(Guide guide)
    {
        if (_isSkipped || !guide.HasRunsLeft || guide.IsNeedless)
        {
            return;
        }

        (curTutorial, Views.InTutorial) = (guide, true);
        BIEventHelper.SendTutorial(guide.ID);
        EnterStep(guide.FirstStepId == SkillStep && WearsSkill ? AutoStep : guide.FirstStepId);
    }

    private void EnterStep(int stepId)
    {
        if (Rows<TutorialStep>.Find(stepId) is not { } step)
        {
            EndTutorial(success: false, "GetTutorialData Failed");
            return;
        }

        if (IsLearnt(stepId))
        {
            curStep = LastStepFrom(step);
            EndTutorial(success: true);
            return;
        }

        (curStep, Views.TutorialStepID) = (step, step.ID);
        _hold.IsWanted = step.IsPause;
        if (step.IsReturnToMainView)
        {
            UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        }

        if (Views.PanelIsOpen(UIManager.DebugConsole))
        {
            Views.GetPanelView(UIManager.DebugConsole)!.Dismiss();
        }

        FireFirstEvent(step);
        Show(step);
    }

    private void Show(TutorialStep step)
    {
        switch (step.ContentType)
        {
            case TutorialStep.Content.CLICK_AREA or TutorialStep.Content.IMAGE_TEXT:
                Views.Open<UITutorialView>(new UITutorialModel(step));
                break;
            case TutorialStep.Content.SOFT_TIP:
                MSG_TUTORIAL_EVENT.Post(step.Information, step.Parameter.Split('&', StringSplitOptions.RemoveEmptyEntries));
                GoOnUnseen();
                break;
            case TutorialStep.Content.OPEN_VIEW:
                MSG_TUTORIAL_OPEN_VIEW.Post(step.ViewId);
                GoOnUnseen();
                break;
            default:
                EndTutorial(success: false, "GetTutorialData invalid ContentType");
                break;
        }
    }

    private void GoOnUnseen()
    {
        Views.Close<UITutorialView>();
        ToNextStep();
    }

    private void LeaveStep()
    {
        _hold.IsWanted = false;
        curStep = null;
    }

    private void Forget()
    {
        _run.Dispose();
        LeaveStep();
        (curTutorial, Views.InTutorial, Views.TutorialStepID) = (null, false, 0);
    }
}
