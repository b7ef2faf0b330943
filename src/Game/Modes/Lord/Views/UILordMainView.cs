/*
 * Draws the player, the stands, the lord and the slaves from LordProxy.LordSlaveInfo, and sends
 * each button to the proxy or to another screen. Messages about the relation and judged episodes
 * lead to Refresh, which redraws it all; the help cooldown message redraws only the call for help.
 * The view keeps no state of the relation, so a change has to reach the proxy first and come back
 * as a message.
 */
namespace Game.Modes.Lord;

/// <summary>The lord feature's home: the player on the throne among their slaves, their own lord, and the way to every fight.</summary>
public sealed class UILordMainView : UIBaseView<UILordMainComponents>
{
    /// <summary>
    /// This many stands are drawn whatever the limit is; those beyond it appear locked.
    /// </summary>
    private const int Places = 5;

    private static LordProxy Lord => LordProxy.GetInstance();

    private static UIManager Views => UIManager.GetInstance();

    /// <summary>
    /// Opens the lord system for the preview, as the screen reads the proxy and has no model to
    /// take a sample from.
    /// </summary>
    public override UIModel? CreateSample()
    {
        SystemManagement.GetInstance().ActiveOpenSystem(SystemIds.Lord);
        return null;
    }

    protected override void OnLoadedFunction()
    {
        Ui.Conquer.Clicked.Add(Lord.OnGetSlave);
        Ui.GetSlave.Clicked.Add(Lord.OnGetSlave);
        Ui.Rescue.Clicked.Add(Lord.OnClickHelp);
        Ui.AskHelp.Clicked.Add(() => Views.Open<UILordHelpView>());
        Ui.Mail.Clicked.Add(() => Views.Open<UILordMailView>());
        Ui.Team.Clicked.Add(() => Lord.OpenRolesSelectView(Refresh));
        Ui.Bonus.Clicked.Add(() => Ui.TipsClose.Active = true);
        Ui.TipsClose.Clicked.Add(() => Ui.TipsClose.Active = false);
        Ui.Ranks.Clicked.Add(() => Views.Open<UIRankDetailView>(new UIRankModel(RankType.Lord) { source = UIRankModel.OpenSource.Lord }));
        Ui.Rules.Clicked.Add(() => UIManorInfoView.Show("侍从系统名称", "奴隶界面key31"));
        Ui.MailDot.Watch(() => Lord.MailRed());
    }

    protected override void OnOpenFunction()
    {
        MSG_LORD_REFRESH_ALL.Listen(OpenScope, Refresh);
        MSG_LORD_REFRESH_SLAVELIST.Listen(OpenScope, Refresh);
        MSG_LORD_HELP_SUCCEED.Listen(OpenScope, Refresh);
        MSG_EPISODE_JUDGE.Listen(OpenScope, (_, _) => Refresh());
        // Expects the relation to be loaded by the time this message comes, unlike Refresh, which
        // copes without it.
        MSG_LORD_REFRESH_HELPCD.Listen(OpenScope, _ => ShowHelp(Lord.LordSlaveInfo!));
        Ui.TipsClose.Active = false;
        Ui.List.Offset = Vector2.Zero;
        Ui.Ruler.PopIn(from: 0.4f);
    }

    protected override void RefreshLocalizationFunction() => Refresh();

    private void Refresh()
    {
        // Until a relation is loaded, an empty one is drawn: no lord and no slaves.
        var relation = Lord.LordSlaveInfo ?? new() { Result = ApiResult.Success };
        var (power, limit) = (Lord.TeamPower, LordProxy.GetMaxSlaveCount());
        Ui.Ruler.ShowRole(Lord.UIRoleIDs[0]);
        Ui.Own.RefreshUI(PlayerLook.Own, power);
        Ui.Love.Text = $"{relation.SelfInfo.Love}";
        var bonus = UIHelper.FormatPercent(Lord.GetSlaveAddItemPercent());
        Ui.BonusText.Text = $"{Localization.Format("奴隶系统标题2")} <color=#00FF00>{bonus}</color>";
        Ui.SlaveCount.Text = $"{Localization.Format("奴隶系统标题3")} {relation.SlaveInfo.Count}/{limit}";
        ShowStands(relation.SlaveInfo, limit);
        ShowLord(relation, power);
        ShowSlaves(relation.SlaveInfo, power);
    }

    /// <summary>
    /// With 2 slaves and a limit of 3, stands 0 and 1 show the slave's info, stand 2 leads to the
    /// list of players to conquer, and stands 3 and 4 name the stage that unlocks them.
    /// </summary>
    private static void OnClickStand(int index, int limit)
    {
        // The slave is looked up at the time of the tap, so it is the one now in that place; the
        // limit is that of the last drawing.
        if (Lord.LordSlaveInfo?.SlaveInfo.ElementAtOrDefault(index) is { } slave)
        {
            PvpPlayerInfo.Request(slave.Uid, RankType.STAGE);
        }
        else if (index < limit)
        {
            Lord.OnGetSlave();
        }
        else
        {
            // Stands count from 0 and the threshold from 1, so stand 3 asks for the stage that
            // allows a fourth slave.
            UICommonTools.ShowTips("lord_place_locked", new StageRank { StageId = LordProxy.SlaveThreshold(index + 1) }.GetInfo());
        }
    }

    private void ShowStands(List<SlavePlayerInfo> slaves, int limit) => Ui.Stands.Show([.. Enumerable.Range(0, Places)], (place, index) =>
    {
        if (slaves.ElementAtOrDefault(index) is { } slave)
        {
            // A slave without a leader gets the default role, and a role without a table row gets
            // an empty figure name.
            var leader = slave.LeaderId > 0 ? slave.LeaderId : Player.Default_RoleID;
            place.Stand.ShowFigure(RoleTableDatas.GetInstance().GetRoleTableData(leader)?.spineAsset ?? "");
        }
        else if (index < limit)
        {
            // Only the first free stand is marked as next: with 2 slaves and a limit of 4 that is
            // stand 2, not stand 3.
            place.Stand.ShowFree(isNext: index == slaves.Count);
        }
        else
        {
            place.Stand.ShowLocked("");
        }

        place.Stand.Clicked.Set(() => OnClickStand(index, limit));
    });

    private void ShowLord(LordSlaveInfo relation, OperationData power)
    {
        // Runs with or without a lord, since it also hides the call for help when there is none.
        ShowHelp(relation);
        Ui.LordRow.Active = relation.LordInfo != null;
        Ui.NoLord.Active = relation.LordInfo == null;
        if (relation.LordInfo is { } lord)
        {
            Ui.LordRow.ShowPlayer(lord, power);
            // Here the player is the one who pays, so the total comes from SelfInfo and not from
            // the lord; ShowSlaves reads it from each slave.
            Ui.LordRow.ShowTribute("奴隶系统标题5", relation.SelfInfo);
            Ui.LordRow.ShowAction("奴隶系统按钮文本4", RivalRow.Hostile, () => Lord.Attack(lord, AttackType.revolt), RivalRow.RevoltIcon);
        }
    }

    // The server takes the next call for help once a whole day has passed.
    private void ShowHelp(LordSlaveInfo relation)
    {
        var asked = relation.SelfInfo.SendHelpTime;
        // No call yet gives -1, which means no wait. A call made 3600 seconds ago leaves 86400 -
        // 3600 = 82800. The button stays at rest at exactly 0 and wakes below it.
        var secondsLeft = asked < 1 ? -1 : asked + TimeHelper.SecondsPerDay - TimeHelper.GetTimeStamp_UTC();
        Ui.AskHelp.Active = relation.LordInfo != null;
        Ui.AskHelp.RestsFor(secondsLeft < 0 ? null : "rest_wait", TimeHelper.FormatDuration(secondsLeft));
        Ui.HelpLock.Active = secondsLeft >= 0;
        // The lock follows the time alone, but the countdown also needs a lord, as the button
        // beside it is hidden without one.
        Ui.HelpCooldown.Active = relation.LordInfo != null && secondsLeft >= 0;
        Ui.HelpCooldown.Text = TimeHelper.FormatDuration(secondsLeft, "");
    }

    private void ShowSlaves(List<SlavePlayerInfo> slaves, OperationData power)
    {
        Ui.NoSlaves.Active = slaves.Count == 0;
        Ui.List.Show([.. slaves], (UILordMainComponents.Line line, SlavePlayerInfo slave) =>
        {
            line.Row.ShowPlayer(slave, power);
            line.Row.ShowTribute("奴隶系统标题6", slave);
            // Freeing goes through a confirmation, and only the uid is kept for it, so a redraw of
            // the list meanwhile does not matter.
            line.Row.ShowAction("奴隶系统按钮文本9", RivalRow.Peaceful, () => AskToFree(slave.Uid));
        });
    }

    /// <summary>
    /// Nothing is sent until the player confirms; the row itself changes when the proxy posts the
    /// new relation.
    /// </summary>
    private static void AskToFree(string uid) => Views.Open<UIInfoConfirmView>(new UIInfoConfirmModel
    {
        TitleKey = "奴隶界面key12",
        ContentKey = "奴隶界面key29",
        BtnConfirmKey = "奴隶界面key13",
        BtnCancelKey = "奴隶界面key17",
        IsDangerous = true,
        OnClickConfirm = () => Lord.ReqFree(uid),
    });
}
