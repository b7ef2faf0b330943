/*
 * Draws the union's bosses from the state that UnionBossProxy holds, and starts drumming, waking
 * and attacking through it. RefreshLocalizationFunction repaints everything from that state, while
 * Refresh also asks for the ranks. ShowWhatTimeChanges runs every second for the clocks and calls
 * for a full refresh when the limited boss wakes or falls asleep. An attack goes from the server's
 * permission to the choice of a team, and from there to the fight.
 */
namespace Game.Union;

/// <summary>Today's bosses on one tab; on the other the limited boss, or the drums that wake it.</summary>
public sealed class UIUnionBossView : UnionView<UIUnionBossComponents>
{
    private const int NamedSponsors = 3;

    private static UnionBossProxy Bosses => UnionBossProxy.GetInstance();

    /// <summary>
    /// The tabs count from 0, the model's constants from 1.
    /// </summary>
    private bool IsLimitTab => Ui.Tabs.Selected == UIUnionBossModel.LimitTab - 1;

    /// <summary>
    /// A limited boss whose shields are gone or whose time is up counts as asleep again, so the
    /// drums come back.
    /// </summary>
    private bool ShowsSleeper => IsLimitTab && !Bosses.IsEnterBossState();

    public static void Show(bool limitBoss, bool needReqBossInfo = false) => Views.Open<UIUnionBossView>(
        new UIUnionBossModel(limitBoss ? UIUnionBossModel.LimitTab : UIUnionBossModel.DailyTab, needReqBossInfo));

    protected override void OnLoadedFunction()
    {
        Ui.Attack.Clicked.Add(OnClickChooseHeroButton);
        Ui.Help.Clicked.Add(() => Ui.HelpPanel.Active = true);
        Ui.HelpClose.Clicked.Add(() => Ui.HelpPanel.Active = false);
        Ui.Sign.Clicked.Add(() => Sign(isVipSign: false));
        Ui.VipSign.Buys(() => Sign(isVipSign: true));
        // The callback runs after a refusal as well. The button is disabled last, because the
        // refresh sets its state too.
        Ui.Wake.Clicked.Add(() => Bosses.OpenLimitBoss(_ =>
        {
            RefreshLocalizationFunction();
            Ui.Wake.Interactable = false;
        }));
        Ui.DailyDot.Watch(Bosses.HasDailyNews);
        Ui.LimitDot.Watch(Bosses.HasLimitBossNews);
    }

    protected override void OnOpened()
    {
        var model = Args as UIUnionBossModel ?? new UIUnionBossModel(UIUnionBossModel.DailyTab);
        Ui.HelpPanel.Active = false;
        // The tab is picked before the handler is added, so that this choice does not set off a
        // refresh of its own.
        Ui.Tabs.Select(model.openTab - 1);
        Ui.Tabs.Changed.Add(OpenScope, _ => Refresh());
        MSG_ACTIVITY_UNION_LimitBossState.Listen(OpenScope, Refresh);
        MSG_ACTIVITY_UNION_LimitBossSign.Listen(OpenScope, () => Ui.Drum.Bump(1.3f));
        OpenScope.EverySecond(ShowWhatTimeChanges);
        // What is already known is used as it is, unless the opener wants it asked anew.
        if (Union.IsInUnion && (model.needReqBossInfo || Bosses.UnionBossData == null))
        {
            ReqViewInfo();
        }

        RefreshRank();
    }

    protected override void RefreshLocalizationFunction()
    {
        // Without a known daily boss, the last one of the day stands in with 0 shields, and so
        // appears dormant.
        var (boss, left) = IsLimitTab
            ? (UnionTableDatas.LimitBossInfoTable, Bosses.UnionBossData?.LimitShield ?? 0)
            : (Bosses.GetCurrentBossInfoTable() ?? Bosses.TodayBossList[^1], Bosses.UnionBossData?.Shield ?? 0);
        var isAsleep = ShowsSleeper;
        Ui.Figure.Figure = boss.Mod;
        Ui.Figure.Color = isAsleep || left < 1 ? Theme.ColorOf("dormant") : Color.White;
        Ui.WeakIcon.Show(boss.WeakIcon);
        Ui.Weakness.Text = boss.WeakText;
        Ui.Shields.Show(boss, left);
        Ui.Shields.Active = Ui.FightPage.Active = !isAsleep;
        // Must be set before ShowWhatTimeChanges below, which compares SignPage with the present
        // state and would otherwise call for a refresh again and again.
        Ui.SignPage.Active = Ui.Snore.Active = Ui.Sleeper.Active = isAsleep;
        Ui.SleeperName.Key = boss.Name;
        Ui.When.Active = !IsLimitTab;
        Ui.Weekday.Text = UnionBossInfoTable.DayName(Bosses.GetWeek());
        ShowQueue(IsLimitTab ? [] : Bosses.TodayBossList, boss, left);
        // Both checks also ask the server for the bosses when nothing is known yet.
        ShowAttack(IsLimitTab ? Bosses.CouldAttackLimitBoss() : Bosses.CouldAttack());
        ShowSignIn(Bosses.UnionBossData ?? new UnionBossInfo());
        ShowWhatTimeChanges();
        ShowRank(IsLimitTab ? Bosses.LimitBossRank : Bosses.DayBossRank);
    }

    private static void ShowRow(UIRankInfo row, int place, UnionBossDamageRank rank)
    {
        row.Refresh(place, RankType.STAGE, rank);
        // A row is scored by shields, not by damage.
        row.RefreshScore($"{rank.Shield}", "icon-shield");
    }

    private void Refresh()
    {
        RefreshLocalizationFunction();
        RefreshRank();
    }

    private void ShowQueue(List<UnionBossInfoTable> bosses, UnionBossInfoTable current, long left) => Ui.Queue.Show(bosses, (place, boss) =>
    {
        place.Face.Show(boss.Icon);
        // The day's bosses fall in the order of their type. With type 2 up, type 1 is marked
        // beaten and type 3 is not; once the present one has no shields left, the whole queue is
        // marked.
        place.Beaten.Active = boss.BossType < current.BossType || left < 1;
        place.Root.Clicked.Set(() => Views.Open<UIUnionBossHelperView>());
    });

    private void ShowAttack(bool isAllowed)
    {
        var (most, used) = IsLimitTab
            ? (UnionBossProxy.AttactkLimit_Max_Count, Bosses.UnionBossData?.AttackLimitTimes ?? 0)
            : (UnionBossProxy.Attactk_Max_Count, Bosses.UnionBossData?.AttackTimes ?? 0);
        // The reason depends on the attacks left: at 1 of 2 used the boss is the obstacle, at 2 of
        // 2 the count is.
        Ui.Attack.RestsFor(isAllowed ? null : used < most ? "union_boss_beaten" : "奴隶界面key33");
        Ui.AttackWords.Text = $"{Localization.Format("工会Bosskey11")} ({most - used}/{most})";
    }

    private void ShowSignIn(UnionBossInfo data)
    {
        var (isComplete, today) = (data.SignExp >= UnionBossProxy.LimitBossNeedExp, TimeHelper.GetTimeStamp_UTC_Zero());
        // The cast keeps the fraction: 300 of 400 fills 0.75. Noise beyond the need stays at 1.
        Ui.Noise.Value = Math.Clamp((float)data.SignExp / UnionBossProxy.LimitBossNeedExp, 0, 1);
        Ui.NoiseText.Text = $"{data.SignExp}/{UnionBossProxy.LimitBossNeedExp}";
        // A full meter comes before the daily limit. A time stamp before today's UTC midnight
        // means that this drum is still free today.
        Ui.Sign.RestsFor(isComplete ? "union_drums_done" : data.SignTime < today ? null : "rest_today");
        Ui.VipSign.RestsFor(isComplete ? "union_drums_done" : data.VipSignTime < today ? null : "rest_today");
        Ui.VipSign.Show(UnionBossProxy.VipSignCostID, UnionBossProxy.VipSignCostNum, $"X{UnionBossProxy.VipSignCostNum}");
        Ui.Wake.Active = isComplete;
        Ui.Wake.Key = Bosses.SlefCouldOpenBoss() ? "工会Bosskey08" : "工会Bosskey09";
        // An officer can always press it; anybody else only until the leaders have been told.
        Ui.Wake.RestsFor(Bosses.SlefCouldOpenBoss() || data.SendLeaderTimes < 1 ? null : "union_leaders_told");
    }

    private void ShowWhatTimeChanges()
    {
        // The page shown no longer fits the boss's state. The refresh swaps the pages and runs
        // this method again, so the rest is left to that call.
        if (Ui.SignPage.Active != ShowsSleeper)
        {
            Refresh();
            return;
        }

        // Negative once the time is up, or when the boss has not been started.
        var left = Math.Max(0, Bosses.LimitSecondsLeft);
        Ui.TimeLeft.Active = IsLimitTab && Ui.FightPage.Active;
        // Runs from 1 down to 0: 900 seconds left of 3600 give 0.25.
        Ui.TimeLeft.Value = (float)left / UnionBossProxy.LimitBossLiveTime;
        Ui.TimeLeftWords.Text = Localization.Format("工会Bosskey07") + TimeHelper.GeneralTimeFormat_3Parts(left);
        var doubleFor = (Bosses.UnionBossData?.VipSignUpExpEndTime ?? 0) - TimeHelper.GetTimeStamp_UTC();
        var sponsors = Bosses.UnionBossData?.VipSignUpPlayerNames ?? [];
        // The note needs both time left and somebody to name.
        var isDoubled = doubleFor > 0 && sponsors.Count > 0;
        Ui.SignNote.Key = isDoubled ? "工会Bosskey12" : "工会Bosskey04";
        Ui.SponsorNote.Text = isDoubled
            ? Localization.Format(
                "工会Bosskey13",
                string.Join(", ", sponsors.Take(NamedSponsors).Select(NickName.Literal)),
                TimeHelper.GeneralTimeFormat_3Parts(doubleFor))
            : "";
    }

    /// <summary>The ranks known are shown already; the present ones follow.</summary>
    private void RefreshRank()
    {
        // The ranks belong to the fight page, which is hidden while the boss sleeps.
        if (ShowsSleeper)
        {
            return;
        }

        // Remembered for the callback, as the player may switch tabs before the answer comes. A
        // late answer is then kept by the proxy but not drawn over the other tab's ranks.
        var isLimitTab = IsLimitTab;
        Bosses.ReqRank(isLimitTab, isKnown =>
        {
            if (isKnown && IsOpen && isLimitTab == IsLimitTab)
            {
                ShowRank(isLimitTab ? Bosses.LimitBossRank : Bosses.DayBossRank);
            }
        });
    }

    private void ShowRank(UnionBossDamageRankNet? ranks)
    {
        var rows = ranks?.RankList ?? [];
        Ui.NoRank.Active = rows.Count == 0;
        Ui.Ranks.Show([.. rows.Index()], (UIUnionBossComponents.Line line, (int Index, UnionBossDamageRank Item) rank) =>
        {
            var isOwn = rank.Item.Uid == User.UserID;
            // The player's own line is built from their present look instead of the server's row.
            // A row exists only if ranks does, so ranks is not null here.
            ShowRow(line.Info, rank.Index, isOwn ? UnionBossDamageRank.GetMyInfo(rank.Item.Damage, ranks!.selfShield) : rank.Item);
        });
        // The own row below the list needs a place; 0 is the best, and a negative one hides it.
        Ui.Own.Active = ranks is { selfRank: >= 0 };
        if (ranks is { selfRank: >= 0 })
        {
            ShowRow(Ui.Own, ranks.selfRank, UnionBossDamageRank.GetMyInfo(ranks.selfDamage, ranks.selfShield));
        }
    }

    /// <summary>
    /// Repeats for as long as the player confirms the message; cancelling closes the view. For a
    /// player who is in no union this callback does not run at all.
    /// </summary>
    private void ReqViewInfo() => Bosses.ReqBossInfo(isKnown =>
    {
        // The view may have been closed while the answer was on its way.
        if (!IsOpen)
        {
            return;
        }

        if (isKnown)
        {
            Refresh();
            return;
        }

        Views.Open<UIInfoConfirmView>(new UIInfoConfirmModel
        {
            TitleKey = "提示Key",
            ContentKey = "网络连接失败提示信息",
            BtnConfirmKey = "按钮 OK",
            BtnCancelKey = "按钮取消",
            OnClickConfirm = ReqViewInfo,
            OnClickCancel = CloseSelf,
        });
    }, how: UnionApi.MaskedLook);

    /// <summary>
    /// Redrawn after success and failure alike, since either may have changed what can be pressed.
    /// </summary>
    private void Sign(bool isVipSign) => Bosses.ReqSign(isVipSign, _ => RefreshLocalizationFunction());

    private void OnClickChooseHeroButton()
    {
        if (Bosses.UnionBossData is not { } data)
        {
            return;
        }

        // Fixed at the click, so that the permission, the team and the fight all concern the same
        // boss even if the tab changes meanwhile.
        var limitBoss = IsLimitTab;
        Bosses.ReqAttackBoss(limitBoss ? UnionTableDatas.LimitBossInfoTable.ID : data.BossConfigID, limitBoss ? 1 : 0, isAllowed =>
        {
            if (!isAllowed)
            {
                // After a refusal the proxy has already fetched the bosses anew, so this shows the
                // state that explains it.
                Refresh();
                UICommonTools.ShowTips("工会Bosskey14");
                return;
            }

            Views.Close<UIChatView>();
            // Must come before the next view opens, which reads the attacked boss from the proxy
            // to mark the heroes it fears.
            Bosses.IsAttLimitBoss = limitBoss;
            // Starts with an empty team of up to four; confirming it passes the heroes to
            // SetRoles, which begins the fight.
            Views.Open<UIUnionBossChooseRoleView>(new UIUnionBossChooseRoleModel(
                eChooseRoleTAG.UnionBoss_Roles, UnionBossProxy.MaxRoleCount, [], (_, roles) => Bosses.SetRoles(roles, limitBoss))
            {
                ShowBattlePositionQuality = UnionBossProxy.MaxRoleCount,
            });
        });
    }
}
