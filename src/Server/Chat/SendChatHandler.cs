/*
 * Checks a chat line from a player with a session and appends it to the channel of their union.
 * Author settles whose name the line carries, and Describe builds the sender shown from the
 * union's own member entry and the look sent by the client. ChatStore.Append then gives the
 * message its index and key, so the reply carries the stored message rather than the one received.
 */
using Protocol.chat;
using Protocol.@enum;
using Protocol.@struct;
using Server.Accounts;
using Server.Messages;
using Server.Players;
using Server.Unions;

namespace Server.Chat;

/// <summary>Stores a member's message in their union's channel.</summary>
public sealed class SendChatHandler(ChatStore chat, Sessions sessions, UnionHall unions, TimeProvider clock)
    : MessageHandler<CT_SendChatMessageReq>
{
    private const int MaxContentLength = 2000;

    protected override object Handle(CT_SendChatMessageReq message, Sender sender)
    {
        sessions.RequirePlayer(sender);
        if (message.content.Length > MaxContentLength)
        {
            throw new MessageException(ProtoErrorCode.CHAT_LENGTH_LIMIT);
        }

        var union = unions.OwnUnion(long.Parse(sender.Uid));
        // The channel id must equal the caller's own union id as text; no union, another channel
        // and a refused author all end in the same error.
        if (union == null || message.channelId != $"{union.Id}" || Author(message, union, long.Parse(sender.Uid)) is not { } author)
        {
            throw new MessageException(ProtoErrorCode.PARAMETER_ERROR);
        }

        var stored = chat.Append(new ChatMessageInfo
        {
            chatType = UnionChannel.ChatType,
            channelId = message.channelId,
            senderPlayer = Describe(author, message.sendPlayerInfo?.headInfo ?? new PlayerHeadInfo()),
            messageType = message.messageType,
            content = message.content,
            chatTime = clock.GetUtcNow().ToUnixTimeMilliseconds(),
        });
        return new CT_SendChatMessageResp { chatMessage = stored };
    }

    /// <summary>
    /// The uid and job come from the union's entry, not from the request, while names and ids of
    /// the look pass through ShownTexts first.
    /// </summary>
    private static ChatPlayerInfo Describe(UnionMember author, PlayerHeadInfo look) => new()
    {
        uid = $"{author.UserId}",
        job = (int)author.Job,
        headInfo = new PlayerHeadInfo
        {
            nickName = ShownTexts.Name(look.nickName),
            headIconId = ShownTexts.Id(look.headIconId),
            headFrameId = ShownTexts.Id(look.headFrameId),
            titleFrameId = ShownTexts.Id(look.titleFrameId),
            nickNameColorId = ShownTexts.Id(look.nickNameColorId),
            vipLevel = look.vipLevel,
        },
    };

    // Only the wordless "member joined" line is posted in somebody else's name: by an officer, who let them in.
    private static UnionMember? Author(CT_SendChatMessageReq message, Union union, long senderId)
    {
        var author = union.Members.Find(member => $"{member.UserId}" == message.sendPlayerInfo?.uid);
        // A text needs the sender as its author. An officer who names a uid outside the union
        // passes the second case, but author is null then, so the result is still null.
        var mayPost = (ChatMsgType)message.messageType switch
        {
            ChatMsgType.Text => author?.UserId == senderId,
            ChatMsgType.NewMemberJoined =>
                message.content == "" && (author?.UserId == senderId || union.Member(senderId)!.Job != UnionJob.Member),
            _ => false,
        };
        return mayPost ? author : null;
    }
}
