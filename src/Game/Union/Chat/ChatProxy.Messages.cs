/*
 * Sends messages to the union's channel, takes in what the server returns, and keeps track of
 * requests for help and the reward for answering them. A message goes through SendUnionMsg, Post
 * and Send, and the server's stored copy enters the model through ReceiveUnionMessage. Polled
 * messages enter through Receive, which then asks for the standing of the open requests. A
 * helper's reward is a deal in the DealBook: OnHelp opens it, and PayHelp books it, either on the
 * direct answer or when SettleHelp finds at a later poll that the help has counted.
 */
using System.Net;
using Protocol.chat;
using Protocol.@enum;
using Protocol.@struct;

namespace Game.Union;

// The messages of the union's channel, and the requests for help among them.
public sealed partial class ChatProxy
{
    /// <summary>
    /// Stands before the help id in the name of each deal. RequestUnionTechUpdateMsgInfo finds the
    /// open deals by it and cuts it off by its length to get the ids back, so deals opened under
    /// another prefix would not be found.
    /// </summary>
    private const string HelpDeal = "union's help ";

    /// <summary>The callback hears whether the message has arrived.</summary>
    public void SendUnionMsgText(string text, Action<bool> callBack) =>
        SendUnionMsg(ChatMsgType.Text, ServerRank.GetMyInfo(), text, callBack);

    public void SendUnionMsgNewMemberJoined(ServerRank member) => SendUnionMsg(ChatMsgType.NewMemberJoined, member, "", null);

    /// <summary>
    /// Nothing is added to the record here; the new request shows up through the poll that follows
    /// the server's answer.
    /// </summary>
    public void SendUnionMsgHelp(int unionTechId, long endTime, Action onSent) => UnionApi.Ask("askforhelp", _ =>
    {
        onSent();
        RequestChatRecord();
    }, ("techId", unionTechId), ("endTime", endTime));

    public void UpdateUnionTechEndTime(UnionTechUpgradeInfo request, long endTime) =>
        UnionApi.Ask("accHelpTime", _ => request.endTime = endTime, ("helpId", request.msgText), ("endTime", endTime));

    /// <summary>Helps with a research; the helper's reward flies from a point of the screen.</summary>
    public void OnHelp(UnionTechUpgradeInfo request, Vector2 from)
    {
        // Noted until it is paid: if the answer gets lost, the standing of the request tells whether the help has counted.
        if (!DealBook.IsBooked(DealOf(request.msgText)))
        {
            DealBook.Open(DealOf(request.msgText));
        }

        UnionApi.Ask("answerhelp", _ =>
        {
            // Counts the player's help at once, so the row's bar moves without waiting for the
            // next poll to bring the new standing.
            request.helpedPlayerList.Add(User.UserID);
            PayHelp(request.msgText, from);
            Changed.Raise();
        }, ("helpId", request.msgText));
    }

    private static string DealOf(string helpId) => HelpDeal + helpId;

    /// <summary>
    /// Hands the callback the reply, or null when there is none, when the server answers
    /// PARAMETER_ERROR, or when the player's union has changed since the request went out. Callers
    /// therefore treat null as not delivered.
    /// </summary>
    private static void Send<TReply>(object message, Action<TReply?> callBack)
        where TReply : class
    {
        // Remembered before sending and compared when the reply comes: a reply asked for in union
        // A that arrives when the player is in union B is dropped, so that A's messages do not
        // enter B's record.
        var channel = Union.baseInfo.Id;
        ProtoRequest.Send<TReply>(message, reply =>
        {
            if (reply.Message == null)
            {
                // Only a server that has answered has an error code.
                var respCode = reply.ResultCode == (long)HttpStatusCode.OK ? $"{reply.RespCode}" : "";
                Log.Error($"{message.GetType().Name} error: {reply.ResultCode} {respCode}");
            }

            if (reply.RespCode == ProtoErrorCode.PARAMETER_ERROR)
            {
                // The union is looked up before the callback runs, so a caller that checks
                // IsInUnion on failure sees the renewed state.
                LookForUnion(() => callBack(null));
                return;
            }

            callBack(channel == Union.baseInfo.Id ? reply.Message : null);
        }, ChatUrl);
    }

    // The chat does not say that it refuses somebody because they have been sent away.
    private static void LookForUnion(Action then) => Union.ReqUnionInfo(GameRequest.Poll, _ =>
    {
        if (!Union.IsInUnion)
        {
            UnionApi.ShowRefusal((int)UnionResult.NoUnion);
        }

        then();
    });

    private void SendUnionMsg(ChatMsgType kind, ServerRank sender, string text, Action<bool>? callBack)
    {
        if (Union is { IsInUnion: true, self: null })
        {
            // The message carries the sender's job, which only the list of members tells.
            Union.ReqUnionPlayerList(GameRequest.Poll, _ =>
            {
                // Goes ahead even if the list has still not given the player's own entry; Post
                // then uses the job Member.
                Post(kind, sender, text, callBack);
                MSG_ACTIVITY_UNION_UPDATE_INFO.Post();
            });
        }
        else
        {
            Post(kind, sender, text, callBack);
        }
    }

    private void Post(ChatMsgType kind, ServerRank sender, string text, Action<bool>? callBack)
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
        // Only a text carries the sender's real job; a joining notice is about a newcomer and goes
        // out as Member.
        var job = kind == ChatMsgType.Text ? Union.self?.Job ?? UnionJob.Member : UnionJob.Member;
        var message = new CT_SendChatMessageReq
        {
            sendPlayerInfo = new ChatPlayerInfo { uid = sender.Uid ?? "", headInfo = look, job = (int)job },
            chatType = UnionChannel,
            channelId = Union.baseInfo.Id,
            messageType = (int)kind,
            content = text,
            chatTime = TimeHelper.GetTimeStamp_UTC(toMilliseconds: true),
        };
        Send<CT_SendChatMessageResp>(message, reply =>
        {
            // Records the server's copy with its id, so the message shows before the next poll,
            // and the model recognises it by that id if the poll brings it again. Without a stored
            // message the batch is empty and nothing changes.
            ReceiveUnionMessage(reply?.chatMessage is { } stored ? [new UnionChatMsgInfo(stored)] : []);
            // Any reply counts as arrival, even one without a stored message.
            callBack?.Invoke(reply != null);
        });
    }

    // The boss's notice has a row only as long as its boss, so that is asked about first.
    private void Receive(List<ChatMessageInfo> sent)
    {
        var batch = sent.ConvertAll(message => new UnionChatMsgInfo(message));
        // Moves the point from which the next poll asks on to the highest index of the batch: 41,
        // 43 and 42 give 43. An empty batch, which is also what a failed poll gives, leaves it
        // where it was.
        _unionChatMaxIndex = sent.Count > 0 ? sent.Max(message => message.chatIndex) : _unionChatMaxIndex;
        if (batch.Exists(message => message.chatMsgType == ChatMsgType.LimitedTimeBossUnlocked))
        {
            UnionBossProxy.GetInstance().ReqBossInfo(_ => Take());
        }
        else
        {
            Take();
        }

        void Take()
        {
            ReceiveUnionMessage(batch);
            // Runs after empty polls too, since the standing of older requests changes without any
            // new message.
            RequestUnionTechUpdateMsgInfo();
        }
    }

    private void ReceiveUnionMessage(List<UnionChatMsgInfo> batch)
    {
        // A reply can come in after the player has left the union; its messages are then ignored.
        if (Union.IsInUnion && batch.Count > 0)
        {
            Model.UpdateUnionChatRecord(batch);
            Changed.Raise();
        }
    }

    // A request whose standing could not be fetched stays in the record, and is asked about again at the next poll.
    private void RequestUnionTechUpdateMsgInfo()
    {
        // A request without a help id cannot be asked about, so it is disabled and drops out of
        // the list read below.
        foreach (var request in Model.UnionTechHelpUpdateList.Where(request => request.msgText.Length == 0))
        {
            Log.Warning($"联盟科技帮助消息不存在 消息ID：{request.id} 帮助ID：{request.msgText}");
            request.enabled = false;
        }

        // Fixed as a list, because UnionTechHelpUpdateList is worked out anew at each reading and
        // the reply below changes the record behind it.
        var open = Model.UnionTechHelpUpdateList.ToList();
        var unanswered = DealBook.FindAllOpen(HelpDeal).ConvertAll(deal => deal[HelpDeal.Length..]);
        // Asks for each id once, including helps whose reward is unsettled but whose message is no
        // longer among the open ones: open 5 and 6 with unanswered 6 and 9 gives 5, 6, 9.
        var asked = open.Select(request => request.msgText).Union(unanswered).ToList();
        if (asked.Count == 0)
        {
            return;
        }

        UnionApi.Send<ChatMsgUnionTechUpgradeData>(GameRequest.Poll, "uniontechhelp", reply =>
        {
            unanswered.ForEach(id => SettleHelp(id, reply.Help.Find(help => help.Id == id)));
            // A request that the server no longer lists is over, so it stops counting and is not
            // asked about again.
            foreach (var request in open.Where(request => !reply.Help.Exists(help => help.Id == request.msgText)))
            {
                request.enabled = false;
            }

            // Pairs each open request with its standing. The new objects keep the message's id, so
            // the model puts them in the place of the old ones where CanUpdate allows it.
            ReceiveUnionMessage([.. from request in open
                                    join help in reply.Help on request.msgText equals help.Id
                                    select new UnionTechUpgradeInfo(request, help)]);
            Changed.Raise();
        }, null, ("helpId", string.Join(',', asked)));
    }

    /// <summary>
    /// Settles a deal whose answer got lost. It is paid if the player is among the helpers, and
    /// dropped if the request is gone or closed; while the request is still open the deal stays,
    /// and the player can try again.
    /// </summary>
    private void SettleHelp(string id, UnionHelpItem? standing)
    {
        if (standing?.HelpTimes.Contains(User.UserID) == true)
        {
            PayHelp(id, Screen.Size / 2);
        }
        else if (standing?.IsOpen(TimeHelper.GetTimeStamp_UTC(), UnionTechProxy.HelpSkipTime, UnionTechProxy.MaxHelpCount) != true)
        {
            DealBook.Drop(DealOf(id));
        }
    }

    private void PayHelp(string id, Vector2 from)
    {
        // Both the direct answer and a later poll can lead here for the same help; the coins are
        // added only when TryBook succeeds.
        if (DealBook.TryBook(DealOf(id)))
        {
            CoinProxy.GetInstance().AddCoinWithAnimation(
                UnionTechProxy.COST_ITEM_ID, UnionTechProxy.HelpRewardCoinCount, from, true, true, CurrencyObtainPass.联盟);
            RTSManager.GetInstance().SaveToServer();
        }
    }
}
