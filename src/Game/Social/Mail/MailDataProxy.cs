namespace Game.Social;

/// <summary>The mail box. The server is the record of every mail; this polls it, and changes a mail only on its word.</summary>
public sealed class MailDataProxy : SingletonObject<MailDataProxy>, IChangeUser
{
    private const int Interval = 30;

    // A letter can be read while the server notes it.
    private static readonly GameRequest Reading = GameRequest.Report with { FailureTip = UICommonTools.NoAnswerTip };

    private double _nextLook;
    private int _dayOfLook;
    private long _lastMailTime;
    private bool _isInit;
    private bool _hasUploaded;
    private bool _hasLooked;

    public MailList MailData { get; } = new();

    private static string LanguageCode => Localization.GetLanguageType() switch
    {
        LanguageType.JA => "2",
        LanguageType.TC => "3",
        LanguageType.KR => "4",
        _ => "1",
    };

    [GameStep(GamePhase.StartUp, 13)]
    public void Init()
    {
        (_nextLook, _isInit) = (0, true);
        DealBook.TakeOver(Player.GetInstance().PlayerData.PaidMails, DealOf);
        MSG_GAMESTATE_TRANS_2_SAVERECORD.Listen(SingletonManager.UserScope, OnSaveUploaded);
    }

    public void ChangeUser()
    {
        MailData.Clear();
        (_nextLook, _lastMailTime, _isInit, _hasUploaded, _hasLooked) = (0, 0, false, false, false);
    }

    public bool HasMail(string id) => GetMail(id) != null;

    public MailModel? GetMail(string id) => MailData.Find(id);

    public int GetMailCount() => MailData.SortedList.Count;

    public MailModel GetMailIDBySortedIndex(int index) => MailData.SortedList[index];

    /// <summary>In seconds; -1 for a mail that never expires.</summary>
    public long GetLeftTime(string id) =>
        GetMail(id) is { EndTimeStamp: >= 0 and var end } ? Math.Max(0, end - TimeHelper.GetTimeStamp_UTC()) : -1;

    public bool HasAttachment(string id) => GetMail(id) is { Items.Count: > 0 };

    /// <summary>Brings the next look into the box forward to the next frame.</summary>
    public void RequestMailDataStep() => _nextLook = 0;

    public void RequestMailData()
    {
        (_nextLook, _dayOfLook) = (Time.RealTime + Interval, TimeHelper.Today);
        GameRequest.Poll.Get<MailListRecvModel>(
            MailRequestHelper.RequestListKey, OnRecvList, ("type", LanguageCode), ("time", _lastMailTime));
    }

    public void TryReadMails(IEnumerable<string> ids) => RequestMailOperation(RequestMailOperationType.Read, [.. ids]);

    public void TryReceiveMails(IEnumerable<string> ids) => RequestMailOperation(RequestMailOperationType.Receive, [.. ids]);

    public void TryRemoveMails(IEnumerable<string> ids) => RequestMailOperation(RequestMailOperationType.Remove, [.. ids]);

    [GameStep(GamePhase.Frame, 40)]
    internal void Update()
    {
        if (_isInit && User.IsLoggedIn && (Time.RealTime > _nextLook || TimeHelper.Today != _dayOfLook))
        {
            RequestMailData();
        }
    }

    private static string DealOf(string mailID) => $"mail {mailID}";

    private static void Drop(List<MailModel> received)
    {
        if (PaidLetters.Pay(received, mail => DealOf(mail.ID), mail => mail.Items, CurrencyObtainPass.邮件))
        {
            RTSManager.GetInstance().SaveToServer();
        }
    }

    // The first upload tells the server who the player is, and with that may come mail.
    private void OnSaveUploaded()
    {
        if (!_hasUploaded)
        {
            _hasUploaded = true;
            RequestMailDataStep();
        }
    }

    private void RequestMailOperation(RequestMailOperationType type, List<string> ids)
    {
        if (ids.Count > 0)
        {
            var how = type == RequestMailOperationType.Read ? Reading : GameRequest.Deed;
            how.Get<MailOperationRecvModel>(
                MailRequestHelper.RequestMailOperationKey, OnRecvOperation, RequestMailDataStep, MailRequestHelper.FieldsOf(type, ids));
        }
    }

    // The server keeps listing such a mail until it hears that the goods have been paid.
    private void ThrowAwayReceived(List<MailModel> received)
    {
        var spent = received.FindAll(mail => mail.IsRemoveAfterReceive);
        spent.ForEach(MailData.Remove);
        if (spent.Count > 0)
        {
            var fields = MailRequestHelper.FieldsOf(RequestMailOperationType.Remove, spent.ConvertAll(mail => mail.ID));
            GameRequest.Report.Get<object>(MailRequestHelper.RequestMailOperationKey, static _ => { }, fields);
        }
    }

    private void TakeIn(List<MailRecvModel> arrived)
    {
        foreach (var sent in arrived)
        {
            MailData.Add(new MailModel(sent));
            _lastMailTime = Math.Max(_lastMailTime, sent.GenerateTime);
        }

        // What a login finds in the box has not just come.
        if (_hasLooked && arrived.Exists(sent => sent.IsRead == 0))
        {
            SoundManager.GetInstance().PlayOneshotSound("mail");
        }

        _hasLooked = true;
    }

    private void OnRecvList(MailListRecvModel reply)
    {
        var listed = reply.Mail.OfType<MailRecvModel>().ToList();
        TakeIn(listed.FindAll(sent => !HasMail(sent.MailId)));

        // A receipt whose answer never came, or whose goods were not saved before a crash, is paid now.
        var received = listed.Where(sent => sent.IsReward > 0).Select(sent => GetMail(sent.MailId)!).ToList();
        received.ForEach(mail => (mail.HasRead, mail.HasReceivedReward) = (true, true));
        Drop(received);
        ThrowAwayReceived(received);

        // The server no longer hands out the goods of an expired mail, so its red point could never be put out. One that lies open stays,
        // as the film may be running that pays it.
        MailData.SortedList.FindAll(mail => GetLeftTime(mail.ID) == 0 && !UIMailDetailView.Shows(mail)).ForEach(MailData.Remove);
        MailData.Sort();
        MSG_MAIL_REFRESH.Post();
    }

    private void OnRecvOperation(MailOperationRecvModel reply)
    {
        var mails = reply.MailIds.Select(GetMail).OfType<MailModel>().ToList();
        var isReceipt = reply.Type == RequestMailOperationType.Receive;
        if (isReceipt)
        {
            Drop(mails);
        }

        foreach (var mail in mails)
        {
            mail.HasRead |= isReceipt || reply.Type == RequestMailOperationType.Read;
            mail.HasReceivedReward |= isReceipt;
            if (reply.Type == RequestMailOperationType.Remove)
            {
                MailData.Remove(mail);
            }
        }

        if (isReceipt)
        {
            ThrowAwayReceived(mails);
        }

        BIEventHelper.SendMail(reply.MailIds, (int)reply.Type);
        MSG_MAIL_OPERATION.Post(reply.Type, reply.MailIds);
    }
}
