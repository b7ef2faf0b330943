using static Protocol.LordMailOperation;

namespace Game.Modes.Lord;

// The feature's reports. They are kept in memory only: fetched anew after every start, and then every half minute.
public sealed partial class LordProxy
{
    private const int REQ_LORD_MAIL_TIME = 30;

    // Amounts arrive as broken numbers that may lie just below a whole one.
    private const float CountTolerance = 0.0001f;

    private readonly BackOff _mailBackOff = new();
    private long _maxMailTime;
    private double _nextMailTime;

    /// <summary>Newest first.</summary>
    public List<LordMailData> LordMailList { get; private set; } = [];

    public static DropResultItem Attachment(LordMailData mail) => mail.CurrencyID == GameConstants.CURRENCY_TYPE_GOLD
        ? new(DropContentItemType.Currency, mail.CurrencyID, (OperationData)mail.CurrencyCount)
        : new(DropContentItemType.Currency, mail.CurrencyID, (long)((float)(mail.CurrencyCount?.Number ?? 0) + CountTolerance));

    public LordMailData? GetMailData(string mailId) => LordMailList.Find(mail => mail.MailId == mailId);

    public bool MailRed() => LordMailList.Exists(mail => !mail.Read || mail.CouldReceive());

    /// <summary>Brings the next fetch forward, as a report must have come.</summary>
    public void ResetReqLordMailTime() => _nextMailTime = 0;

    public void ReqLordMailList()
    {
        _nextMailTime = Time.RealTime + REQ_LORD_MAIL_TIME;
        GameRequest.Poll.Post<LordMailList>(
            "lordfightrecord",
            reply =>
            {
                _mailBackOff.Reset();
                AddToMail(reply.Record);
            },
            () => _nextMailTime = Time.RealTime + _mailBackOff.Fail(),

            // Reports that are written after the clock was put back look older than those from before.
            ("time", _maxMailTime > Now ? 0 : _maxMailTime));
    }

    /// <summary>Marks a report read; the server is told only of one that was not.</summary>
    public void ReadMail(string mailId)
    {
        if (GetMailData(mailId) is { Read: false } mail)
        {
            mail.Read = true;
            GameRequest.Report.Post<object>("lordoperaterecord", static _ => { }, Fields(Read, [mailId]));
            MSG_LORD_MAIL_REFRESH.Post();
        }
    }

    public void ReceiveMail(string mailId) => Receive(LordMailList.FindAll(mail => mail.MailId == mailId));

    /// <summary>Grants and shows everything that is attached, and marks all the rest read.</summary>
    public void ReceiveAllMail() => Receive(LordMailList.FindAll(mail => !mail.Read || !mail.Received));

    public void DeleteReadMail(string mailId) => Delete(LordMailList.FindAll(mail => mail.MailId == mailId));

    public void DeleteAllReadMail() => Delete(LordMailList.FindAll(mail => mail.CouldDelete()));

    private static (string, object)[] Fields(LordMailOperation operation, List<string> mailIds) =>
        [("mailId", new MailOperationRequestIDsModel(mailIds)), ("type", (int)operation)];

    private static string DealOf(string mailId) => $"lord's report {mailId}";

    private static bool HoldsGoods(LordMailData mail) => mail is { CurrencyID: >= 1, CurrencyCount.IsZero: false };

    // A fetch may renew the reports until the answer comes, so it is applied to those that are in the box by then.
    private void Operate(LordMailOperation operation, List<LordMailData> mails, Action<List<LordMailData>> onDone)
    {
        if (mails.Count > 0)
        {
            var ids = mails.ConvertAll(mail => mail.MailId);
            Deed.Post<object>("lordoperaterecord", _ =>
            {
                onDone(LordMailList.FindAll(mail => ids.Contains(mail.MailId)));
                MSG_LORD_MAIL_REFRESH.Post();
            }, LookAtAll, Fields(operation, ids));
        }
    }

    // It may have been done all the same.
    private void LookAtAll() => (_maxMailTime, _nextMailTime) = (0, 0);

    private void Receive(List<LordMailData> mails) => Operate(LordMailOperation.Receive, mails, received =>
    {
        received.ForEach(mail => (mail.Read, mail.Received) = (true, mail.Received || HoldsGoods(mail)));
        Pay(received);
    });

    private void Delete(List<LordMailData> mails) =>
        Operate(LordMailOperation.Delete, mails, deleted => LordMailList.RemoveAll(deleted.Contains));

    // Also pays what was received while the answer got lost.
    private static void Pay(List<LordMailData> mails) => PaidLetters.Pay(
        mails.Where(static mail => mail.Received && HoldsGoods(mail)),
        static mail => DealOf(mail.MailId),
        static mail => [Attachment(mail)],
        CurrencyObtainPass.领主);

    private void CheckReqLordMail()
    {
        if (User.IsLoggedIn && _nextMailTime < Time.RealTime)
        {
            ReqLordMailList();
        }
    }

    private void AddToMail(List<LordMailData> records)
    {
        foreach (var record in records)
        {
            if (LordMailList.FindIndex(mail => mail.MailId == record.MailId) is >= 0 and var place)
            {
                // A fetch that crossed a receipt must not offer the attachment again.
                var known = LordMailList[place];
                (record.Read, record.Received) = (known.Read || record.Read, known.Received || record.Received);
                LordMailList[place] = record;
            }
            else
            {
                LordMailList.Insert(0, record);
            }
        }

        LordMailList = [.. LordMailList.OrderByDescending(static mail => mail.Time)];
        _maxMailTime = records.Select(mail => mail.Time).Append(_maxMailTime).Max();
        Pay(LordMailList);
        MSG_LORD_MAIL_REFRESH.Post();
    }

    private void ForgetMail()
    {
        LordMailList.Clear();
        _mailBackOff.Reset();
        (_maxMailTime, _nextMailTime) = (0, 0);
    }
}
