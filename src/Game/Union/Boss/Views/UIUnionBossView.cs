namespace Game.Union;

/// <summary>Today's bosses on one tab; on the other the limited boss, or the drums that wake it.</summary>
public sealed class UIUnionBossView : UnionView<UIUnionBossComponents>
{
    private const int NamedSponsors = 3;

    private static UnionBossProxy Bosses => UnionBossProxy.GetInstance();

    private bool IsLimitTab => Ui.Tabs.Selected == UIUnionBossModel.LimitTab - 1;

    public static void Show(bool limitBoss) =>
        Views.Open<UIUnionBossView>(new UIUnionBossModel(limitBoss ? UIUnionBossModel.LimitTab : UIUnionBossModel.DailyTab));

    protected override void OnLoadedFunction()
    {
        Ui.Attack.Clicked.Add(OnClickChooseHeroButton);
        Ui.Schedule.Clicked.Add(() => Views.Open<UIUnionBossHelperView>());
        Ui.Sign.Clicked.Add(() => Bosses.ReqSign(isVip: false));
        Ui.VipSign.Buys(() => Bosses.ReqSign(isVip: true));
        Ui.Wake.Clicked.Add(Bosses.OpenLimitBoss);
        Ui.DailyDot.Watch(() => Bosses.CouldAttack(limitBoss: false));
        Ui.LimitDot.Watch(Bosses.HasLimitBossNews);
    }

    protected override void OnOpened()
    {
        Ui.Tabs.Select(((Args as UIUnionBossModel)?.openTab ?? UIUnionBossModel.DailyTab) - 1);
        Ui.Tabs.Changed.Add(OpenScope, _ => Reload());
        MSG_ACTIVITY_UNION_LimitBossState.Listen(OpenScope, Reload);
        MSG_ACTIVITY_UNION_LimitBossSign.Listen(OpenScope, () => Ui.Drum.Bump(1.3f));
        OpenScope.EverySecond(RefreshLocalizationFunction);
        Reload();
    }

    protected override void RefreshLocalizationFunction()
    {
        var (boss, isAsleep) = (Bosses.BossOf(IsLimitTab), IsLimitTab && !Bosses.IsEnterBossState());
        Ui.Figure.Figure = boss.Mod;
        Ui.Figure.Color = isAsleep || Bosses.ShieldOf(IsLimitTab) < 1 ? Theme.ColorOf("dormant") : Color.White;
        Ui.WeakIcon.Show(boss.WeakIcon);
        Ui.Weakness.Text = boss.WeakText;
        Ui.Shields.Show(IsLimitTab);
        Ui.Shields.Active = Ui.FightPage.Active = !isAsleep;
        Ui.SignPage.Active = Ui.Snore.Active = isAsleep;
        Ui.When.Text = !IsLimitTab ? UnionBossInfoTable.DayName(boss.DayByWeek)
            : isAsleep ? Localization.Format(boss.Name) : TimeHelper.GeneralTimeFormat_3Parts(Bosses.LimitSecondsLeft);
        Ui.Queue.Show(IsLimitTab ? [] : UnionBossInfoTable.OfDay(boss.DayByWeek), (place, other) =>
        {
            place.Face.Figure = other.Mod;
            place.Beaten.Active = other.BossType < boss.BossType || Bosses.ShieldOf(limitBoss: false) < 1;
        });
        Ui.Attack.Interactable = Bosses.CouldAttack(IsLimitTab);
        Ui.AttackWords.Text =
            $"{Localization.Format("工会Bosskey11")} ({Bosses.AttacksLeft(IsLimitTab)}/{UnionBossProxy.MaxAttacks(IsLimitTab)})";
        ShowSignIn(Bosses.UnionBossData ?? new UnionBossInfo());
    }

    private void ShowSignIn(UnionBossInfo data)
    {
        var doubleFor = data.VipSignUpExpEndTime - TimeHelper.GetTimeStamp_UTC();
        var sponsors = string.Join(", ", data.VipSignUpPlayerNames.Take(NamedSponsors).Select(NickName.Literal));
        Ui.Noise.Value = (float)data.SignExp / UnionBossProxy.LimitBossNeedExp;
        Ui.NoiseText.Text = $"{data.SignExp}/{UnionBossProxy.LimitBossNeedExp}";
        Ui.SignNote.Text = doubleFor > 0
            ? Localization.Format("工会Bosskey13", sponsors, TimeHelper.GeneralTimeFormat_3Parts(doubleFor))
            : Localization.Format("工会Bosskey04");
        Ui.Wake.Active = Bosses.IsLimitBossCalled;
        Ui.Sign.Active = Ui.VipSign.Active = !Ui.Wake.Active;
        Ui.Sign.Interactable = Bosses.CouldSign(isVip: false);
        Ui.VipSign.Interactable = Bosses.CouldSign(isVip: true);
        Ui.VipSign.Show(UnionBossProxy.VipSignCostID, UnionBossProxy.VipSignCostNum);
        Ui.Wake.Key = Bosses.SlefCouldOpenBoss() ? "工会Bosskey08" : "工会Bosskey09";
        Ui.Wake.Interactable = Bosses.SlefCouldOpenBoss() || data.SendLeaderTimes < 1;
    }

    private void Reload()
    {
        var isLimitTab = IsLimitTab;
        RefreshLocalizationFunction();
        ShowRanks(new UnionReply { Result = ApiResult.Success });
        Bosses.ReqRank(isLimitTab, ranks =>
        {
            if (IsOpen && isLimitTab == IsLimitTab)
            {
                ShowRanks(ranks);
            }
        });
    }

    private void ShowRanks(UnionReply ranks)
    {
        Ui.NoRank.Active = ranks is { IsSuccess: true, RankList.Count: 0 };
        Ui.Ranks.Show([.. ranks.RankList.Index()], static (UIUnionBossComponents.Line line, (int Index, UnionRank Item) rank) =>
            line.Info.Refresh(rank.Index, RankType.STAGE, rank.Item));
        var own = ranks.RankList.ElementAtOrDefault(ranks.selfRank);
        Ui.Own.Active = own != null;
        if (own != null)
        {
            Ui.Own.Refresh(ranks.selfRank, RankType.STAGE, own);
        }
    }

    private void OnClickChooseHeroButton()
    {
        var isLimitTab = IsLimitTab;
        Bosses.ReqAttackBoss(isLimitTab, () => Views.Open<UIUnionBossChooseRoleView>(new UIUnionBossChooseRoleModel(
            Bosses.BossOf(isLimitTab), team => UnionBossBattle.GetInstance().SetRoles(team, isLimitTab))));
    }
}
