/*
 * Shows the player's mails as a list with two bulk buttons, one that receives rewards and one that
 * removes read mails. The buttons are wired once when the view loads, while the two mail messages
 * are listened to anew at each opening, within OpenScope. Either message leads to
 * RefreshLocalizationFunction, which redraws the whole panel through ShowRow. The view keeps no
 * copy of the mails: each list is queried afresh from MailDataProxy.
 */
namespace Game.Social;

/// <summary>The mail tab of the player's own screen.</summary>
public sealed class UISetting_MailPanelView : UIBaseView<UISetting_MailPanelComponents>
{
    private const int LongAgoDays = 30;
    private const int FewMails = 4;
    private const int MailPitch = 152;

    private static MailDataProxy Box => MailDataProxy.GetInstance();

    /// <summary>
    /// Evaluated lazily, so each enumeration walks the proxy again and sees the mails as they are
    /// at that moment.
    /// </summary>
    private static IEnumerable<MailModel> Mails => Enumerable.Range(0, Box.GetMailCount()).Select(Box.GetMailIDBySortedIndex);

    /// <summary>
    /// Ads are left out even when they hold a reward; ShowRow marks those with a corner instead.
    /// </summary>
    private static IEnumerable<string> Receivable =>
        Mails.Where(mail => mail.HoldsReward && !mail.IsAd).Select(mail => mail.ID);

    /// <summary>
    /// A read mail that still holds its reward is kept out, so removing in bulk cannot discard
    /// unclaimed goods.
    /// </summary>
    private static IEnumerable<string> Removable =>
        Mails.Where(mail => mail.HasRead && !mail.HoldsReward).Select(mail => mail.ID);

    /// <summary>
    /// Less than a day, negative ages included, gives the first text; 5 days gives the second with
    /// its number; from 30 days on the number is dropped.
    /// </summary>
    public static string AgeText(long seconds) => (seconds / TimeHelper.SecondsPerDay) switch
    {
        < 1 => Localization.Format("邮件时间文字101"),
        < LongAgoDays and var days => Localization.Format("邮件时间文字102", days),
        _ => Localization.Format("邮件时间文字103"),
    };

    protected override void OnLoadedFunction()
    {
        Ui.RemoveRead.Clicked.Add(() => Box.TryRemoveMails(Removable));
        Ui.ReceiveAll.Clicked.Add(() =>
        {
            if (!Receivable.Any())
            {
                UICommonTools.ShowTips("rest_nothing_yet");
            }

            Box.TryReceiveMails(Receivable);
            if (UIManager.GetInstance().PanelIsOpen<UISettingView>())
            {
                UIManager.GetInstance().GetPanelView<UISettingView>().ShowGuideClickHand(false);
            }
        });
    }

    protected override void OnOpenFunction()
    {
        MSG_MAIL_REFRESH.Listen(OpenScope, RefreshLocalizationFunction);
        MSG_MAIL_OPERATION.Listen(OpenScope, (_, _) => RefreshLocalizationFunction());
        Ui.Mails.Offset = Vector2.Zero;
    }

    protected override void RefreshLocalizationFunction()
    {
        var count = Box.GetMailCount();
        Ui.NoMail.Active = count == 0;
        Ui.Picture.Active = count is > 0 and <= FewMails;
        // The picture follows the last row: 3 mails put it at 3 * 152 = 456. With more than
        // FewMails it is hidden, so the larger offset does not matter.
        Ui.Picture.Top = count * MailPitch;
        Ui.ReceiveAll.Grey = !Receivable.Any();
        Ui.RemoveRead.RestsFor(Removable.Any() ? null : "mail_nothing_read");
        Ui.Mails.Show([.. Mails], (UISetting_MailPanelComponents.Line line, MailModel mail) => ShowRow(line, mail));
    }

    private static void ShowRow(UISetting_MailPanelComponents.Line line, MailModel mail)
    {
        line.Root.Clicked.Set(() => UIManager.GetInstance().Open<UIMailDetailView>(new UIMailDetailModel(mail.ID)));
        line.Root.Color = Theme.ColorOf(mail.IsAd ? "fine-light" : "white");
        line.Envelope.Show(mail.IsAd ? "icon-gift" : "icon-ft-mail");
        line.Envelope.Grey = mail.HasRead;
        line.Unread.Active = !mail.HasRead;
        line.Title.Text = mail.Title;
        line.Age.Text = AgeText(TimeHelper.GetTimeStamp_UTC() - mail.StartTimeStamp);
        // Only as many items as the row has columns are shown; an empty list clears the goods of a
        // row that held some before.
        line.Goods.Show(mail.HoldsReward ? [.. mail.Items.Take(line.Goods.Columns)] : []);
        line.AdCorner.Active = mail.IsAd && mail.HoldsReward;
    }
}
