/*
 * Keeps the union's messages in UnionChatRecord and brings them up to date by polling. Replies to
 * polls and to sent messages both pass through Send, which turns failures and answers for a former
 * union into null, and then through Merge, which skips what is already held and inserts by time.
 * After a poll, RefreshHelpRequests asks how the open requests for help stand, and TakeStanding
 * swaps in the newer copies. Changed tells the views to redraw.
 */
using Game.Union;
using Protocol.chat;
using Protocol.@struct;

namespace Game.Social;

/// <summary>The union's chat. It is polled while the union's square is open; the server keeps its recent history.</summary>
public sealed class ChatProxy : SingletonObject<ChatProxy>, IChangeUser
{
    public const int REQUEST_INTERVAL = 5;

    private const int UnionChannel = 4;
    private const int KeptMessages = 200;

    /// <summary>
    /// The highest index that polls have brought, sent along with the next poll. Sent messages do
    /// not raise it, so a poll may bring them again, and Merge then skips them by id.
    /// </summary>
    private int _unionChatMaxIndex;

    public ChatProxy() => MSG_UNION_QUIT.Listen(SingletonManager.GameScope, ChangeUser);

    /// <summary>Oldest first, each message once.</summary>
    public List<UnionChatMsgInfo> UnionChatRecord { get; } = [];

    public Signal Changed { get; } = new();

    private static UnionProxy Union => UnionProxy.GetInstance();

    private static string ChatUrl => AccountSDKProxy.GetInstance().GetGameUserInfo()?.chatUrl ?? "";

    public void ChangeUser()
    {
        // The index and the record are reset together, so the next poll starts from 0 with nothing
        // held.
        _unionChatMaxIndex = 0;
        UnionChatRecord.Clear();
    }

    public void OpenChatView() => UIManager.GetInstance().Open<UIChatView>();

    /// <summary>
    /// Merge adds requests for help as plain messages; they count here only once TakeStanding has
    /// swapped in a UnionTechUpgradeInfo.
    /// </summary>
    public bool CheckShowRed() => UnionChatRecord.Exists(static message => message is UnionTechUpgradeInfo { CanHelp: true });

    /// <summary>Polls now, and again and again for as long as the scope lasts.</summary>
    public void Follow(Scope scope)
    {
        RequestChatRecord();
        scope.Every(REQUEST_INTERVAL * TimeHelper.MillisecondsPerSecond, RequestChatRecord);
    }

    public void RequestChatRecord()
    {
        var held = new ChatReqInfo { chatType = UnionChannel, chatIndex = _unionChatMaxIndex, channelId = Union.baseInfo.Id };
        Send<CT_ChatMessageResp>(new CT_ChatMessageReq { chatReq = { held } }, reply =>
        {
            foreach (var message in reply?.chatMessage ?? [])
            {
                _unionChatMaxIndex = Math.Max(_unionChatMaxIndex, message.chatIndex);
            }

            Merge(reply?.chatMessage ?? []);
            RefreshHelpRequests();
        });
    }

    /// <summary>The callback hears whether the message has arrived.</summary>
    public void SendUnionMsgText(string text, Action<bool> callBack) =>
        SendUnionMsg(ChatMsgType.Text, ServerRank.GetMyInfo(), text, callBack);

    public void SendUnionMsgNewMemberJoined(ServerRank member) => SendUnionMsg(ChatMsgType.NewMemberJoined, member, "", null);

    public void SendUnionMsgHelp(int unionTechId, long endTime, Action onSent) => UnionApi.Ask("askforhelp", _ =>
    {
        onSent();
        RequestChatRecord();
    }, ("techId", unionTechId), ("endTime", endTime));

    public void UpdateUnionTechEndTime(UnionTechUpgradeInfo request, long endTime) =>
        UnionApi.Ask("accHelpTime", _ => request.endTime = endTime, ("helpId", request.msgText), ("endTime", endTime));

    /// <summary>Helps with a research; the helper's reward flies from a point of the screen.</summary>
    public void OnHelp(UnionTechUpgradeInfo request, Vector2 from) => UnionApi.Ask("answerhelp", _ =>
    {
        // The mark and the coins wait for the server's answer, and the save comes after them so
        // that it holds the reward.
        request.helpedPlayerList.Add(User.UserID);
        CoinProxy.GetInstance().AddCoinWithAnimation(
            UnionTechProxy.COST_ITEM_ID, UnionTechProxy.HelpRewardCoinCount, from, true, true, CurrencyObtainPass.联盟);
        RTSManager.GetInstance().SaveToServer();
        Changed.Raise();
    }, ("helpId", request.msgText));

    private static void Send<TReply>(object message, Action<TReply?> callBack)
        where TReply : class
    {
        // The union is noted at sending: if the player has changed union by the time of the reply,
        // the callback gets null, just as on failure. It is called either way, so a caller waiting
        // for it is released.
        var channel = Union.baseInfo.Id;
        ProtoRequest.Send<TReply>(message, reply =>
        {
            if (reply.Message == null)
            {
                Log.Error($"{message.GetType().Name} error: {reply.ResultCode} {reply.RespCode}");
            }

            callBack(channel == Union.baseInfo.Id ? reply.Message : null);
        }, ChatUrl);
    }

    private void SendUnionMsg(ChatMsgType kind, ServerRank sender, string text, Action<bool>? callBack)
    {
        var look = new PlayerHeadInfo
        {
            nickName = sender.NickName ?? "",
            headIconId = sender.HeadIconId ?? "",
            headIconUrl = sender.HeadIconUrl ?? "",
            headFrameId = sender.HeadFrameId ?? "",
            titleFrameId = sender.TitleFrameId ?? "",
            nickNameColorId = sender.NickNameColorId ?? "",
            vipLevel = sender.VipLevel,
        };
        var message = new CT_SendChatMessageReq
        {
            sendPlayerInfo = new ChatPlayerInfo { uid = sender.Uid ?? "", headInfo = look },
            chatType = UnionChannel,
            channelId = Union.baseInfo.Id,
            messageType = (int)kind,
            content = text,
        };
        Send<CT_SendChatMessageResp>(message, reply =>
        {
            // The server's stored copy goes in, with its own id and time, not the text as typed. A
            // reply without one still counts as arrived.
            Merge(reply?.chatMessage is { } stored ? [stored] : []);
            callBack?.Invoke(reply != null);
        });
    }

    private void Merge(IEnumerable<ChatMessageInfo> batch)
    {
        // Made into a list before anything is inserted: a lazy query would run again for the boss
        // check below and find these ids already held.
        var news = batch
            .Where(sent => !UnionChatRecord.Exists(held => held.id == sent.key))
            .Select(sent => new UnionChatMsgInfo(sent))
            .ToList();
        foreach (var message in news)
        {
            // With held times 10, 20 and 30, a message of time 20 goes to place 2, after its
            // equal; one of time 5 finds -1 and goes to place 0.
            var place = UnionChatRecord.FindLastIndex(held => held.createdTime <= message.createdTime) + 1;
            UnionChatRecord.Insert(place, message);
            // Messages can arrive out of order, so the check runs both ways: one that lands behind
            // its replacement starts disabled, and it disables the older ones that it replaces.
            // They stay in the record, where their ids still stop duplicates.
            message.enabled = !UnionChatRecord.Skip(place + 1).Any(newer => newer.Replaces(message));
            UnionChatRecord.Take(place).Where(message.Replaces).ToList().ForEach(older => older.enabled = false);
        }

        UnionChatRecord.RemoveRange(0, Math.Max(0, UnionChatRecord.Count - KeptMessages));
        if (news.Exists(message => message.chatMsgType == ChatMsgType.LimitedTimeBossUnlocked))
        {
            UnionBossProxy.GetInstance().ReqBossInfo();
        }

        Changed.Raise();
    }

    // A request whose standing could not be fetched stays in the record, and is asked about again at the next poll.
    private void RefreshHelpRequests()
    {
        // A plain request for help is never shown, so IsShown is asked only of those whose
        // standing is known; otherwise a new request would never be looked up.
        var open = UnionChatRecord.FindAll(message =>
            message is { chatMsgType: ChatMsgType.UnionTechUpgrade, enabled: true }
                && (message is not UnionTechUpgradeInfo || message.IsShown));
        if (open.Count == 0)
        {
            return;
        }

        UnionApi.Send<UnionHelpListInfo>(GameRequest.Silent, "uniontechhelp", reply =>
        {
            open.ForEach(request => TakeStanding(request, reply.Help.Find(help => help.Id == request.msgText)));
            Changed.Raise();
        }, null, ("helpId", string.Join(',', open.Select(request => request.msgText))));
    }

    private void TakeStanding(UnionChatMsgInfo request, UnionHelpItem? standing)
    {
        var place = UnionChatRecord.IndexOf(request);
        // A negative place means that the request left the record while the answer was on its way.
        // Disabling a request that has no standing keeps later polls from asking about it.
        if (standing == null || place < 0)
        {
            request.enabled = false;
            return;
        }

        var news = new UnionTechUpgradeInfo(request, standing);
        if (request.CanUpdate(news))
        {
            UnionChatRecord[place] = news;
            UnionTechProxy.GetInstance().OnHelpRequestUpdated(news);
        }
    }
}
