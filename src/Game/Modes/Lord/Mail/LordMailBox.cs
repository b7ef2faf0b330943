/*
 * Keeps the lord feature's reports in step with the server and pays out what is attached.
 * CheckReqLordMail can be called often, as it fetches only once _dueAt has passed; AddToMail then
 * puts new reports in front and hands those already received to Pay. Receiving and deleting go
 * through Operate, which changes the list only after the server has accepted, while ReadMail marks
 * at once. The record of paid mails lives in LordProxy's data, not here.
 */
using static Protocol.LordMailOperation;

namespace Game.Modes.Lord;

/// <summary>The lord feature's reports, fetched anew after every start and then every half minute.</summary>
public sealed class LordMailBox
{
    private const int REQ_LORD_MAIL_TIME = 30;
    private const int LongestBackOff = 8;

    private long _maxMailTime;
    private long _dueAt;
    private int _failures;

    /// <summary>Newest first.</summary>
    public List<LordMailData> LordMailList { get; } = [];

    private static KwdDictionary<string, bool> Paid => LordProxy.GetInstance().Data.PaidMails;

    /// <summary>
    /// Gold keeps its OperationData amount; other currencies become whole numbers, with halves
    /// going to the even side: 2.5 gives 2, 3.5 gives 4.
    /// </summary>
    public static DropResultItem Attachment(LordMailData mail) => mail.CurrencyID == GameConstants.CURRENCY_TYPE_GOLD
        ? new(DropContentItemType.Currency, mail.CurrencyID, (OperationData)mail.CurrencyCount)
        : new(DropContentItemType.Currency, mail.CurrencyID, (long)Math.Round(((OperationData)mail.CurrencyCount).ToDouble()));

    public bool MailRed() => LordMailList.Exists(mail => !mail.Read || mail.CouldReceive());

    /// <summary>
    /// With 0 the next CheckReqLordMail fetches, even in the middle of a back-off.
    /// </summary>
    public void ResetReqLordMailTime() => _dueAt = 0;

    /// <param name="onNews">Runs after the first fetch and whenever one brings a new report, as the relation has then changed.</param>
    public void CheckReqLordMail(Action onNews)
    {
        if (TimeHelper.GetTimeStamp() > _dueAt)
        {
            Fetch(onNews);
        }
    }

    public void ReadMail(LordMailData mail)
    {
        if (!mail.Read)
        {
            mail.Read = true;
            GameRequest.Silent.Post<LordHelp>("lordoperaterecord", _ => { }, Fields(Read, [mail]));
            MSG_LORD_MAIL_REFRESH.Post();
        }
    }

    /// <summary>Marks them read, and grants and shows what is attached.</summary>
    public void ReceiveMail(List<LordMailData> mails) => Operate(Receive, mails, () =>
    {
        // Marked before Pay, which passes over mails that are not Received; one without a currency
        // is only marked read.
        mails.ForEach(mail => (mail.Read, mail.Received) = (true, mail.CurrencyID >= 1));
        Pay(mails);
    });

    public void DeleteMail(List<LordMailData> mails) => Operate(Delete, mails, () =>
    {
        LordMailList.RemoveAll(mails.Contains);
        mails.ForEach(mail => Paid.TryRemove(mail.MailId));
    });

    private static void Pay(List<LordMailData> mails) =>
        PaidLetters.Pay(Paid, mails.Where(mail => mail.Received), mail => mail.MailId, mail => [Attachment(mail)], CurrencyObtainPass.领主);

    private static (string, object)[] Fields(LordMailOperation operation, List<LordMailData> mails) =>
        [("mailId", new { MailIds = mails.Select(mail => mail.MailId) }), ("type", (int)operation)];

    private static void Operate(LordMailOperation operation, List<LordMailData> mails, Action onDone) => LordProxy.Masked.Post<LordHelp>(
        "lordoperaterecord",
        reply =>
        {
            if (LordProxy.IsAccepted(reply.Result))
            {
                onDone();
                MSG_LORD_MAIL_REFRESH.Post();
            }
        },
        Fields(operation, mails));

    // A known report is left as it is: a fetch that crossed a receipt would otherwise offer the attachment again.
    private bool AddToMail(List<LordMailData> records)
    {
        var news = records.FindAll(record => !LordMailList.Exists(known => known.MailId == record.MailId));
        // Reversing first matters for equal times, as the sort is stable: a and b at 5, then c at
        // 7, become c, b, a.
        LordMailList.InsertRange(0, news.AsEnumerable().Reverse().OrderByDescending(mail => mail.Time));
        // This goes out with the next fetch. Appending the old value keeps it from falling, and
        // Max from throwing on an empty reply.
        _maxMailTime = records.Select(mail => mail.Time).Append(_maxMailTime).Max();
        Pay(news);
        MSG_LORD_MAIL_REFRESH.Post();
        return news.Count > 0;
    }

    /// <summary>
    /// Each failure in a row doubles the wait: 1, 2, 4 seconds and so on, up to 256 from the ninth
    /// on. A reply sets it back to 30.
    /// </summary>
    private void Fetch(Action onNews) => GameRequest.Poll.Post<LordMailList>(
        "lordfightrecord",
        reply =>
        {
            (_failures, _dueAt) = (0, TimeHelper.GetTimeStamp() + REQ_LORD_MAIL_TIME);
            // AddToMail stands first so that it runs even while the relation is missing.
            if (AddToMail(reply.Record) || LordProxy.GetInstance().LordSlaveInfo == null)
            {
                onNews();
            }
        },
        () => _dueAt = TimeHelper.GetTimeStamp() + (1 << Math.Min(_failures++, LongestBackOff)),
        ("time", _maxMailTime));
}
