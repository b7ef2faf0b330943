/*
 * Holds the chat's state for the current user: the model with the messages, and the index up to
 * which the union's channel has been read. Follow starts the polling, and each poll asks from that
 * index and passes the reply to Receive. News broadcasts are turned into local messages of the
 * world channel. The union's record and index are kept on the device under the user's id, loaded
 * by Init, and saved on quitting and on a change of user. Record and index belong together: Forget
 * clears both when the messages turn out to be another union's.
 */
using Newtonsoft.Json;
using Protocol.chat;
using Protocol.@struct;

namespace Game.Union;

/// <summary>The chat. The union's channel is polled while its square is open; the world's repeats the news.</summary>
public sealed partial class ChatProxy : ArchiveStore<ChatProxy, RTSChatRecordData>
{
    /// <summary>
    /// In seconds.
    /// </summary>
    public const int REQUEST_INTERVAL = 5;

    private const string UNION_CHAT_MAX_INDEX_KEY = "UNION_CHAT_MAX_INDEX";
    private const string UNION_CHAT_RECORD_KEY = "UNION_CHAT_RECORD";
    private const int UnionChannel = 4;

    /// <summary>
    /// The user whose history is loaded, or null when there is nothing to save. Saving goes by this
    /// id and not by User.UserID, so the record lands under the user it was loaded for.
    /// </summary>
    private string? _userId;
    private int _unionChatMaxIndex;
    private int _worldChatId;

    public UIChatModel Model { get; private set; } = new();

    public List<UnionChatMsgInfo> UnionChatRecord => Model.UnionChatRecord;

    /// <summary>Raised when there is anything new to show.</summary>
    public Signal Changed { get; } = new();

    private static UnionProxy Union => UnionProxy.GetInstance();

    private static string ChatUrl => AccountSDKProxy.GetInstance().GetGameUserInfo()?.chatUrl ?? "";

    /// <summary>
    /// Shows the two largest units, or seconds alone, with the first padded to two places: 3725
    /// seconds give " 1H02M". Negative time counts as zero and gives " 0S".
    /// </summary>
    public static string GetRemainTimeStr(long seconds) => TimeSpan.FromSeconds(Math.Max(0, seconds)) switch
    {
        { Days: > 0 } left => $"{left.Days,2}D{left.Hours:D2}H",
        { Hours: > 0 } left => $"{left.Hours,2}H{left.Minutes:D2}M",
        { Minutes: > 0 } left => $"{left.Minutes,2}M{left.Seconds:D2}S",
        var left => $"{left.Seconds,2}S",
    };

    [GameStep(GamePhase.StartUp, 48, 1)]
    public void Init()
    {
        var user = SingletonManager.UserScope;
        MSG_NEWS_SHOW.Listen(user, OnReceiveBroadcastNews);
        MSG_SYSTEM_QUIT.Listen(user, SaveChatHistory);
        // NoUnion is the id to spare, so the messages of any real union are cleared.
        MSG_UNION_QUIT.Listen(user, () => Forget(UnionBaseInfo.NoUnion));
        LoadUserChatRecord();
    }

    public override void ChangeUser()
    {
        // Must come before the reset: once _userId is null, saving does nothing and the history
        // would be lost.
        SaveChatHistory();
        (Model, _userId, _unionChatMaxIndex) = (new UIChatModel(), null, 0);
        Changed.Raise();
    }

    public void OpenChatView() => UIManager.GetInstance().Open<UIChatView>();

    public bool CheckShowRed() =>
        User.IsLoggedIn && UnionChatRecord.Exists(static message => message is UnionTechUpgradeInfo { CanHelp: true });

    /// <summary>Polls now, and again and again for as long as the scope lasts.</summary>
    public void Follow(Scope scope)
    {
        // Comes before the first poll, because it may set the index back to 0, and the poll must
        // then ask from the start.
        CheckUnionChange();
        RequestChatRecord();
        scope.Every(REQUEST_INTERVAL * TimeHelper.MillisecondsPerSecond, RequestChatRecord);
    }

    public void RequestChatRecord()
    {
        var held = new ChatReqInfo { chatType = UnionChannel, chatIndex = _unionChatMaxIndex, channelId = Union.baseInfo.Id };
        // A failed poll is passed on as an empty list, so the standings of the requests for help
        // are still asked for.
        Send<CT_ChatMessageResp>(new CT_ChatMessageReq { chatReq = { held } }, reply => Receive(reply?.chatMessage ?? []));
    }

    /// <summary>Forgets the messages of a union that the player is no longer in.</summary>
    public void CheckUnionChange()
    {
        // Before the server has named the union, the kept messages may well be its own.
        if (Union.unionInfo != null)
        {
            Forget(Union.baseInfo.Id);
        }
    }

    private void OnReceiveBroadcastNews(BroadcastNewsData news) => SendWorldMsg(news.playerInfo, news.GetStr());

    private void SendWorldMsg(ServerRank sender, string text)
    {
        Model.AddWorldChatMsg(new ChatMsgInfo
        {
            id = $"{_worldChatId++}",
            uid = sender.Uid ?? "",
            sentPlayerInfo = sender,
            createdTime = TimeHelper.GetTimeStamp_UTC(toMilliseconds: true),
            msgText = text,
        });
        Changed.Raise();
    }

    private void LoadUserChatRecord()
    {
        _userId = User.UserID;
        var index = Preferences.GetInt($"{_userId}_{UNION_CHAT_MAX_INDEX_KEY}", -1);
        var kept = RankSystem.JsonToObj<List<UnionChatMsgInfo>>(Preferences.GetString($"{_userId}_{UNION_CHAT_RECORD_KEY}", "[]"));
        // Record and index are taken over only together. If either is missing, both start empty
        // and the first poll asks from index 0.
        if (index > 0 && kept != null)
        {
            _unionChatMaxIndex = index;
            Model.UpdateUnionChatRecord(kept);
        }
    }

    private void SaveChatHistory()
    {
        if (_userId != null)
        {
            Preferences.SetString($"{_userId}_{UNION_CHAT_RECORD_KEY}", JsonConvert.SerializeObject(UnionChatRecord));
            Preferences.SetInt($"{_userId}_{UNION_CHAT_MAX_INDEX_KEY}", _unionChatMaxIndex);
        }
    }

    private void Forget(string exceptUnionId)
    {
        // One message of another union is enough to clear the whole record.
        if (UnionChatRecord.Exists(message => message.unionId != exceptUnionId))
        {
            Model.ClearUnion();
            // The index counted in the other union's channel; kept, it could make the next poll
            // skip messages of the new one.
            _unionChatMaxIndex = 0;
            Changed.Raise();
        }
    }
}
