namespace Game.Modes.Dungeons;

/// <summary>Between the fights of an assault: the way up, step by step, and what has been picked so far.</summary>
public sealed class UIAssaultDungeonChooseTagView : UIBaseView<UIAssaultDungeonChooseTagComponents, UIAssaultDungeonChooseTagModel>
{
    private const int RefreshAd = 506;

    private static AssaultDungeonProxy Run => AssaultDungeonProxy.GetInstance();

    private static UIManager Views => UIManager.GetInstance();

    public override UIModel CreateSample()
    {
        Run.SetTeam([RoleProxy.GetInstance().CurrentRoleID]);
        Run.StartDungeon(1, isQuicklyFarm: true);
        Run.Pick(0);
        Run.AddCompletedProgress();
        return new UIAssaultDungeonChooseTagModel();
    }

    public override void Dismiss() => Views.Open<UIInfoView>(new UIInfoModel
    {
        TitleKey = "UIKey_Dungeon4_Fight_EscapeWarning",
        ContentKey = "UIKey_Dungeon4_Fight_EscapeMsg",
        BtnKey = "UIKey_Dungeon4_Fight_Runaway",
        OnClickBtn = OnComfirmExit,
    });

    protected override void OnLoadedFunction()
    {
        Ui.Enter.Clicked.Add(OnClickEnter);
        Ui.Redraw.Clicked.Add(OnClickAd);
    }

    protected override void OnOpenFunction()
    {
        Pause();
        MSG_HIDE_FLOATAGE.Post();
        Run.TryRemoveTempSeleted();
        ShowCurrentStep(glides: false);
        if (Run.GetCompletedProgressID() == 0)
        {
            Views.Open<UIAssaultDungeonChooseTagInitView>();
        }
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Steps.Show(Run.GetCompletedProgressID());
        Ui.Way.Show<UIAssaultDungeonChooseTagComponents.Step, int>(
            [.. Enumerable.Range(1, AssaultDungeonProxy.MaxProgressID).Reverse()], ShowStep);
        Ui.RingFrame.Show(TableDatas.GetRow("quality", UIAssaultDungeonHelper.RingQuality).Text("QualityBox"));
        Ui.RingEntries.Text = DescribeHeld(buffs: false);
        Ui.TeamEntries.Text = DescribeHeld(buffs: true);
        Ui.Enter.Interactable = Run.Picked != null;
        Ui.Redraw.Active = !Run.Data.IsPlayedAd && !AdProxy.GetInstance().ReachUpperLimit_TodayPlayTimes(RefreshAd);
        Ui.Redraw.Show(RefreshAd, Localization.Format("UIKey_Dungeon4_PanelStyleStage_Refresh"));
    }

    protected override void OnCloseFunction() => Model.SettlementFun?.Invoke();

    private static string DescribeHeld(bool buffs) => string.Join('\n', Run.Data.Entries.Index().Reverse()
        .Where(held => AssaultEntry.Of(held.Item).IsBuff == buffs)
        .Select(held => held.Index == Run.Data.Entries.Count() - 1
            ? $"<color=#2F9A4F>{UIAssaultDungeonHelper.Describe(held.Item)}</color>"
            : UIAssaultDungeonHelper.Describe(held.Item)));

    private void ShowCurrentStep(bool glides)
    {
        RefreshLocalizationFunction();
        Ui.Way.GotoItem(Math.Max(0, AssaultDungeonProxy.MaxProgressID - Run.CurrentStep - 1), glides);
    }

    private void ShowStep(UIAssaultDungeonChooseTagComponents.Step row, int step)
    {
        var isCurrent = step == Run.CurrentStep;
        row.Root.Name = $"Step{step}";
        row.Number.Text = $"{step}";
        row.Cards.Show([.. Run.TagsOf(step).Index()], (card, offer) =>
        {
            var isBuff = AssaultEntry.Of(offer.Item.Entry).IsBuff;
            var isPicked = Run.GetProgressStatus(step) == offer.Index;
            card.Root.Name = $"Tag{offer.Index}";
            card.Root.Alpha = isCurrent ? 1 : step < Run.CurrentStep && !isPicked ? 0.2f : 0.6f;
            card.Root.Interactable = isCurrent;
            card.Root.Clicked.Set(() => Pick(offer.Index, isBuff));
            card.Tint.Color = Theme.ColorOf(!isCurrent ? "common-light" : isBuff ? "rare-light" : "legendary-light");
            card.Foe.Figure = Rows<AssaultTag>.Get(offer.Item.ID).TagIcon;
            card.Kind.Show(isBuff ? "icon-fist" : "icon-ring");
            card.Title.Key = isBuff ? "UIKey_Dungeon4_PanelStyleStage_EnhanceMonster" : "UIKey_Dungeon4_PanelStyleStage_EnhanceReward";
            card.Prize.Text = isCurrent || isPicked ? UIAssaultDungeonHelper.Describe(offer.Item.Entry) : "?";
            card.Chosen.Active = isPicked;
        });
    }

    private void Pick(int index, bool isBuff)
    {
        Run.Pick(index);
        RefreshLocalizationFunction();
        (isBuff ? Ui.TeamIcon : Ui.RingFrame).Bump(1.35f);
    }

    private void OnClickEnter()
    {
        if (Run.Picked is not { } tag)
        {
            return;
        }

        var level = LevelCatalogue.Find(Rows<AssaultTag>.Get(tag.ID).LevelID)!;
        if (Run.Data.IsQuicklyFarm)
        {
            FarmQuickly(level);
            return;
        }

        // Resumed first: the next level starts unpaused.
        Resume();
        CloseSelf();
        MSG_LEVEL_GOTO_EPISODE_SINGLE.Post(level.levelID);
    }

    private void FarmQuickly(LevelTableData level)
    {
        Run.AddCompletedProgress();
        if (!Run.IsProgressAllCompleted())
        {
            ShowCurrentStep(glides: true);
            return;
        }

        CloseSelf();
        DungeonSettlementHelper.SettlementResult(level, DungeonSettlementResult.Successed, isQuicklyFarm: true);
        MSG_TASK_COMPLETE_DUNGEON_SWEEP.Post(level.levelType);
    }

    private void OnClickAd()
    {
        if (UIAssaultDungeonHelper.HasPrivilege)
        {
            Redraw();
            return;
        }

        UIVideoPopupModel.Offer(RefreshAd, Localization.Format("assault_redraw_offer"), Redraw);
    }

    private void Redraw()
    {
        Run.RefreshCurrentTags();
        ShowCurrentStep(glides: true);
    }

    private void OnComfirmExit()
    {
        CloseSelf();
        if (Run.HasStartedDungeon())
        {
            UIAssaultDungeonHelper.ShowResult(UIAssaultDungeonHelper.FinalSettlement(DungeonSettlementResult.Retreated));
        }
    }
}
