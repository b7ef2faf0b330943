namespace Game.Modes.Lord;

/// <summary>The list of the lord feature's reports.</summary>
public sealed class UILordMailView : UIBaseView<UILordMailComponents>
{
    private const int DaysPerMonth = 30;

    private static LordMailBox Box => LordProxy.GetInstance().Mail;

    private static List<LordMailData> Waiting => Box.LordMailList.FindAll(mail => !mail.Read || mail.CouldReceive());

    private static List<LordMailData> Done => Box.LordMailList.FindAll(mail => mail.CouldDelete());

    protected override void OnLoadedFunction()
    {
        Ui.ReceiveAll.Clicked.Add(() => Box.ReceiveMail(Waiting));
        Ui.DeleteAll.Clicked.Add(() => Box.DeleteMail(Done));
    }

    protected override void OnOpenFunction() => MSG_LORD_MAIL_REFRESH.Listen(OpenScope, RefreshLocalizationFunction);

    protected override void RefreshLocalizationFunction()
    {
        Ui.Empty.Active = Box.LordMailList.Count == 0;
        Ui.ReceiveAll.Key = Waiting.Exists(mail => mail.CouldReceive()) ? "奴隶系统邮件文本1" : "奴隶系统邮件文本3";
        Ui.ReceiveAll.Interactable = Waiting.Count > 0;
        Ui.DeleteAll.Interactable = Done.Count > 0;
        Ui.List.Show<UILordMailComponents.Line, LordMailData>([.. Box.LordMailList], Fill);
    }

    private static void Fill(UILordMailComponents.Line line, LordMailData mail)
    {
        var days = (TimeHelper.GetTimeStamp_UTC() - mail.Time) / TimeHelper.SecondsPerDay;
        (line.Title.Text, line.Text.Text) = LordMailTable.Read(mail);
        line.Age.Format(days < 1 ? "邮件时间文字101" : days < DaysPerMonth ? "邮件时间文字102" : "邮件时间文字103", days);
        line.Icon.Show(mail.CouldReceive() ? "icon-gift" : "icon-ft-mail");
        line.Icon.Grey = mail.CouldDelete();
        line.Dot.ActiveValue = !mail.Read;
        line.Root.Clicked.Clear();
        line.Root.Clicked.Add(() =>
        {
            Box.ReadMail(mail);
            UIManager.GetInstance().Open<UILordMailDetailView>(new UILordMailDetailModel(mail));
        });
    }
}
