/*
 * Finds its mail in the box by the model's id each time, so it copes with a mail that has gone.
 * The buttons only ask MailDataProxy; the box changes when the server answers, and
 * MSG_MAIL_OPERATION then closes the view if its mail is no longer there.
 * RefreshLocalizationFunction fills in the texts and picks the button.
 */
using static Game.Config.GameConstants;

namespace Game.Social;

/// <summary>One mail with its goods. Opening it marks it read.</summary>
public sealed class UIMailDetailView : UIBaseView<UIMailDetailComponents, UIMailDetailModel>
{
    private const int MailAd = 101;

    private static MailDataProxy Box => MailDataProxy.GetInstance();

    /// <summary>
    /// MailDataProxy asks this before it drops expired mails, so that one lying open can still be
    /// paid. The view is fetched only after PanelIsOpen has agreed.
    /// </summary>
    public static bool Shows(MailModel mail) =>
        UIManager.GetInstance() is var views && views.PanelIsOpen<UIMailDetailView>()
        && views.GetPanelView<UIMailDetailView>().Model.MailID == mail.ID;

    public override UIModel CreateSample()
    {
        Box.MailData.Add(new MailModel(new MailRecvModel
        {
            MailId = "sample",
            Title = "mail_welcome_title",
            Content = "mail_welcome_text",
            SenderName = "mail_sender",
            Reward = FastJsonSerializer.Serialize(new MailAttachment
            {
                Items = [.. CURRENCY_TYPE_LONG_COUNT_GROUP.Take(8).Select(currency => MailGoods.Currency(currency, 12_000))],
            }),
            ValidTime = -1,
        }));
        return new UIMailDetailModel("sample");
    }

    protected override void OnLoadedFunction()
    {
        Ui.Receive.Clicked.Add(() => Receive(Model.MailID));
        Ui.Watch.Clicked.Add(() =>
        {
            // Noted before the film, since the model may hold another mail by the time it ends.
            var id = Model.MailID;
            UIVideoPopupModel.Offer(MailAd, Localization.Format("邮件二次确认文字内容"), () => Receive(id));
        });
        Ui.Remove.Clicked.Add(() =>
        {
            Box.TryRemoveMails([Model.MailID]);
            CloseSelf();
        });
    }

    protected override void OnOpenFunction()
    {
        MSG_MAIL_OPERATION.Listen(OpenScope, (_, _) =>
        {
            if (!Box.HasMail(Model.MailID))
            {
                CloseSelf();
            }
        });
        if (Box.GetMail(Model.MailID) is { HasRead: false })
        {
            Box.TryReadMails([Model.MailID]);
        }
    }

    protected override void RefreshLocalizationFunction()
    {
        if (Box.GetMail(Model.MailID) is not { } mail)
        {
            return;
        }

        Ui.Title.Text = mail.Title;
        Ui.Words.Text = mail.Content;
        Ui.Sender.Text = mail.Sender;
        var left = Box.GetLeftTime(mail.ID);
        Ui.Validity.Text = Localization.Format("邮件有效期文字")
            + (left < 0 ? Localization.Format("邮件永久文字") : TimeHelper.GeneralTimeFormat_3Parts(left));
        Ui.Well.Active = Box.HasAttachment(mail.ID);
        Ui.Well.Alpha = mail.HasReceivedReward ? 0.5f : 1;
        Ui.Goods.Show(mail.Items);
        // Exactly one of the three buttons is active: goods already paid, or none at all, give
        // Remove; goods still held give Watch for a video mail and Receive for any other.
        Ui.Remove.Active = !mail.HoldsReward;
        Ui.Receive.Active = mail.HoldsReward && !mail.IsAd;
        Ui.Watch.Active = mail.HoldsReward && mail.IsAd;
        Ui.Watch.Show(MailAd, Localization.Format("按钮 领取"));
    }

    private void Receive(string id)
    {
        // The mail may have gone or been paid while the film ran, so both are checked again here.
        if (Box.GetMail(id) is not { } mail)
        {
            UICommonTools.ShowTips("邮件看完广告之后不存在");
        }
        else if (mail.HoldsReward)
        {
            Box.TryReceiveMails([id]);
        }

        CloseSelf();
    }
}
