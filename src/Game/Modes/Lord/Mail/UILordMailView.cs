/*
 * Lists the reports in the order that LordProxy keeps and sends the two collective buttons to it.
 * Each MSG_LORD_MAIL_REFRESH rebuilds the rows and the state of the buttons from the proxy's list,
 * so no state is held here.
 */
namespace Game.Modes.Lord;

/// <summary>The list of the lord feature's reports.</summary>
public sealed class UILordMailView : UIBaseView<UILordMailComponents>
{
    private const int DaysPerMonth = 30;

    private static LordProxy Lord => LordProxy.GetInstance();

    protected override void OnLoadedFunction()
    {
        Ui.ReceiveAll.Clicked.Add(Lord.ReceiveAllMail);
        Ui.DeleteAll.Clicked.Add(Lord.DeleteAllReadMail);
    }

    protected override void OnOpenFunction() => MSG_LORD_MAIL_REFRESH.Listen(OpenScope, RefreshLocalizationFunction);

    protected override void RefreshLocalizationFunction()
    {
        var mails = Lord.LordMailList;
        Ui.Empty.Active = mails.Count == 0;
        // Without an attachment to take, the button gets another label but keeps its action, as
        // ReceiveAllMail also marks reports read. It rests only when nothing is unread or
        // receivable.
        Ui.ReceiveAll.Key = mails.Exists(mail => mail.CouldReceive()) ? "奴隶系统邮件文本1" : "奴隶系统邮件文本3";
        Ui.ReceiveAll.RestsFor(Lord.MailRed() ? null : "mail_nothing_new");
        Ui.DeleteAll.RestsFor(mails.Exists(mail => mail.CouldDelete()) ? null : "mail_nothing_read");
        Ui.List.Show<UILordMailComponents.Line, LordMailData>([.. mails], Fill);
    }

    private static void Fill(UILordMailComponents.Line line, LordMailData mail)
    {
        var days = (TimeHelper.GetTimeStamp_UTC() - mail.Time) / TimeHelper.SecondsPerDay;
        (line.Title.Text, line.Text.Text) = (mail.GetTitle(), mail.GetContent());
        // Under 1 day takes the first text, 1 up to 29 days the second, and from 30 on the third;
        // each is given the count in days.
        line.Age.Format(days < 1 ? "邮件时间文字101" : days < DaysPerMonth ? "邮件时间文字102" : "邮件时间文字103", days);
        line.Icon.Show(mail.CouldReceive() ? "icon-gift" : "icon-ft-mail");
        line.Icon.Grey = mail.CouldDelete();
        line.Dot.ActiveValue = !mail.Read;
        line.Root.Clicked.Set(() =>
        {
            // Marking it read posts a refresh, so this list is redrawn before the detail view
            // opens.
            Lord.ReadMail(mail.MailId);
            UIManager.GetInstance().Open<UILordMailDetailView>(new UILordMailDetailModel(mail));
        });
    }
}
