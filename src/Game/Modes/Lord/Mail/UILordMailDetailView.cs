/*
 * Shows one report and lets the player take its attachment, delete it or look up the other
 * fighter. The buttons only ask LordProxy; its answer changes the box and posts
 * MSG_LORD_MAIL_REFRESH, on which the view redraws, or closes if the report is gone.
 */
namespace Game.Modes.Lord;

/// <summary>One report, with its attachment or with the other side of its fight.</summary>
public sealed class UILordMailDetailView : UIBaseView<UILordMailDetailComponents, UILordMailDetailModel>
{
    private static LordProxy Lord => LordProxy.GetInstance();

    /// <summary>
    /// A fetch puts new objects into the box, so the report is looked up by id on each use. The
    /// model's copy serves once it is deleted.
    /// </summary>
    private LordMailData Mail => Lord.GetMailData(Model.mailData.MailId) ?? Model.mailData;

    public override UIModel CreateSample() => new UILordMailDetailModel(new LordMailData
    {
        LordOperateType = LordOperation.Conquest,
        AttackName = Longest.NickName,
        RoleInfo = SampleFight.Create().P2.RoleInfo,
        Time = TimeHelper.GetTimeStamp_UTC(),
        Read = true,
    });

    protected override void OnLoadedFunction()
    {
        Ui.Receive.Clicked.Add(() => Lord.ReceiveMail(Mail.MailId));
        Ui.Delete.Clicked.Add(() => Lord.DeleteReadMail(Mail.MailId));
        // The head is active only while BattleOtherInfo is set, which the null-forgiving access
        // relies on.
        Ui.Other.HeadButton.Clicked.Add(() => PvpPlayerInfo.Request(Mail.BattleOtherInfo!.Uid, RankType.STAGE));
    }

    protected override void OnOpenFunction() => MSG_LORD_MAIL_REFRESH.Listen(OpenScope, () =>
    {
        RefreshLocalizationFunction();
        if (Lord.GetMailData(Mail.MailId) == null)
        {
            CloseSelf();
        }
    });

    protected override void RefreshLocalizationFunction()
    {
        (Ui.Panel.Title.Text, Ui.Text.Text) = (Mail.GetTitle(), Mail.GetContent());
        // The stamp is in UTC; adding the difference of the two clocks moves it to the other one.
        // If that runs 3600 seconds ahead, the date shown is an hour later.
        Ui.Date.Text = TimeHelper.FormatTime2String(Mail.Time + TimeHelper.GetTimeStamp() - TimeHelper.GetTimeStamp_UTC());
        Ui.Receive.Active = Mail.CouldReceive();
        Ui.Delete.Active = Mail.CouldDelete();
        // A report with a currency shows its gift instead of a team.
        Ui.Team.Active = Mail is { RoleInfo: not null, CurrencyID: 0 };
        Ui.Team.Show(Mail.RoleInfo ?? []);
        Ui.Other.Active = Mail.BattleOtherInfo != null;
        if (Mail.BattleOtherInfo is { } other)
        {
            Ui.Other.RefreshUI(PlayerLook.Of(other.Uid, other), (OperationData)other.FightPower);
        }

        Ui.Gift.Active = Mail.CurrencyID > 0;
        if (Mail.CurrencyID > 0)
        {
            Ui.Attachment.Show(LordProxy.Attachment(Mail));
            Ui.Attachment.IsClaimed = Mail.Received;
        }
    }
}
