namespace Game.Modes.Lord;

/// <summary>The lord feature's home: the player on the throne among their slaves, their own lord, and the way to every fight.</summary>
public sealed class UILordMainView : UIBaseView<UILordMainComponents>
{
    private const int Places = 5;

    private static LordProxy Lord => LordProxy.GetInstance();

    private static UIManager Views => UIManager.GetInstance();

    public override UIModel? CreateSample()
    {
        SystemManagement.GetInstance().ActiveOpenSystem(SystemIds.Lord);
        return null;
    }

    protected override void OnLoadedFunction()
    {
        Ui.Conquer.Clicked.Add(() => Views.Open<UILordPlayerListView>());
        Ui.Rescue.Clicked.Add(() => Views.Open<UILordHelpListView>());
        Ui.AskHelp.Clicked.Add(() => Views.Open<UILordHelpView>());
        Ui.Mail.Clicked.Add(() => Views.Open<UILordMailView>());
        Ui.Team.Clicked.Add(() => Lord.OpenRolesSelectView(Refresh));
        Ui.Bonus.Clicked.Add(() => UICommonTools.ShowTips("奴隶界面key30"));
        Ui.Ranks.Clicked.Add(() => Views.Open<UIRankDetailView>(new UIRankModel(RankType.Lord) { source = UIRankModel.OpenSource.Lord }));
        Ui.Rules.Clicked.Add(() => UIManorInfoView.Show("侍从系统名称", "奴隶界面key31"));
        Ui.MailDot.Watch(() => Lord.Mail.MailRed());
    }

    protected override void OnOpenFunction()
    {
        MSG_LORD_REFRESH_ALL.Listen(OpenScope, Refresh);
        MSG_LORD_REFRESH_SLAVELIST.Listen(OpenScope, Refresh);
        MSG_LORD_HELP_SUCCEED.Listen(OpenScope, ShowHelp);
        MSG_EPISODE_JUDGE.Listen(OpenScope, (_, _) => Refresh());
        OpenScope.EverySecond(ShowHelp);
        Player.GetInstance().SetPlayerFlag_Daily(Player.PLAYER_DAILY_LORD_KING_ATTACKCOUNT, true);
        Ui.Ruler.PopIn(from: 0.4f);
        if (Lord.LordSlaveInfo == null)
        {
            Lord.ReqLordInfo(User.UserID);
        }
    }

    protected override void RefreshLocalizationFunction() => Refresh();

    private void Refresh()
    {
        var relation = Lord.LordSlaveInfo ?? new() { Result = ApiResult.Success };
        var (power, limit) = (Lord.Lineup.Power, LordProxy.GetMaxSlaveCount());
        Ui.Ruler.ShowRole(Lord.Lineup.RoleIds[0]);
        Ui.Power.Text = UIHelper.FormatAmount(power);
        Ui.Love.Text = $"{relation.SelfInfo.Love}";
        Ui.BonusText.Text = $"{Localization.Format("奴隶系统标题2")} +{Lord.GetSlaveAddItemPercent() * 100:0}%";
        Ui.SlaveCount.Text = $"{Localization.Format("奴隶系统标题7")} {relation.SlaveInfo.Count}/{limit}";
        Ui.Stands.Show([.. Enumerable.Range(0, Places)], (place, index) =>
        {
            if (relation.SlaveInfo.ElementAtOrDefault(index) is { } slave)
            {
                place.Stand.ShowFigure(RoleTableDatas.GetInstance().GetRoleTableData(slave.LeaderId)?.spineAsset ?? "");
            }
            else if (index < limit)
            {
                place.Stand.ShowFree(isNext: index == relation.SlaveInfo.Count);
            }
            else
            {
                place.Stand.ShowLocked("");
            }

            place.Stand.Clicked.Clear();
            place.Stand.Clicked.Add(() => OnClickStand(index, limit));
        });
        ShowLord(relation, power);
        ShowSlaves(relation.SlaveInfo, power);
    }

    private static void OnClickStand(int index, int limit)
    {
        if (Lord.LordSlaveInfo?.SlaveInfo.ElementAtOrDefault(index) is { } slave)
        {
            PvpPlayerInfo.Request(slave.Uid, RankType.STAGE);
        }
        else if (index < limit)
        {
            Views.Open<UILordPlayerListView>();
        }
        else
        {
            UICommonTools.ShowTips("lord_place_locked", new StageRank { StageId = LordProxy.SlaveThreshold(index + 1) }.GetInfo());
        }
    }

    private void ShowLord(LordSlaveInfo relation, OperationData power)
    {
        Ui.LordRow.Active = Ui.AskHelp.Active = relation.LordInfo != null;
        Ui.NoLord.Active = relation.LordInfo == null;
        if (relation.LordInfo is { } lord)
        {
            Ui.LordRow.Show(lord, power);
            Ui.LordRow.ShowTribute("奴隶系统标题5", relation.SelfInfo);
            Ui.LordRow.ShowAction("奴隶系统按钮文本4", RivalRow.Hostile, () => Lord.Attack(lord, AttackType.revolt));
        }

        ShowHelp();
    }

    private void ShowHelp()
    {
        Ui.AskHelp.Interactable = Lord.HelpCooldown <= 0;
        Ui.AskHelp.Text = Lord.HelpCooldown > 0 ? TimeHelper.FormatDuration(Lord.HelpCooldown) : Localization.Format("奴隶系统按钮文本3");
    }

    private void ShowSlaves(List<SlavePlayerInfo> slaves, OperationData power)
    {
        Ui.NoSlaves.Active = slaves.Count == 0;
        Ui.List.Show([.. slaves], (UILordMainComponents.Line line, SlavePlayerInfo slave) =>
        {
            line.Row.Show(slave, power);
            line.Row.ShowTribute("奴隶系统标题6", slave);
            line.Row.ShowAction("奴隶系统按钮文本9", RivalRow.Peaceful, () =>
                UIInfoConfirmView.Ask("奴隶界面key12", "奴隶界面key29", () => Lord.ReqFree(slave.Uid)));
        });
    }
}
