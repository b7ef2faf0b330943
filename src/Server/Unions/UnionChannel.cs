/*
 * Turns something that happened in a union into a chat message and appends it to the chat store.
 * The channel is the union's id, and the sender is shown with the member's job and their look from
 * the player directory.
 */
using Protocol.@struct;
using Server.Chat;
using Server.Players;

namespace Server.Unions;

/// <summary>Posts the server's own messages into a union's chat.</summary>
[Service]
public sealed class UnionChannel(ChatStore chat, PlayerDirectory players)
{
    public const int ChatType = 4;

    /// <summary>
    /// time is in seconds and goes out in milliseconds, so 1700 becomes 1700000. Some kinds use
    /// content: a help request puts its id there, by which helpers answer.
    /// </summary>
    public void Post(Union union, UnionMember sender, ChatMsgType kind, long time, string content = "")
    {
        var look = players.Entry(sender.UserId);
        var message = new ChatMessageInfo
        {
            chatType = ChatType,
            channelId = $"{union.Id}",
            messageType = (int)kind,
            content = content,
            chatTime = time * 1000,
            senderPlayer = new ChatPlayerInfo
            {
                uid = $"{sender.UserId}",
                job = (int)sender.Job,
                headInfo = new PlayerHeadInfo
                {
                    nickName = look.NickName,
                    headIconId = look.HeadIconId,
                    headFrameId = look.HeadFrameId,
                    titleFrameId = look.TitleFrameId,
                    nickNameColorId = look.NickNameColorId,
                    vipLevel = look.VipLevel,
                },
            },
        };
        // Only plain text carries this parameter.
        if (kind == ChatMsgType.Text)
        {
            message.parameter.Add(ChatParameters.TextKey);
        }

        chat.Append(message);
    }
}
