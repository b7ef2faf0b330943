using Protocol.chat;
using Protocol.@enum;
using Server.Accounts;
using Server.Messages;
using Server.Unions;

namespace Server.Chat;

/// <summary>Hands out the new messages of the asked channels; that of the asker's own union is the only one with any.</summary>
public sealed class FetchChatHandler(ChatStore chat, Sessions sessions, UnionHall unions) : MessageHandler<CT_ChatMessageReq>
{
    private const int MaxChannels = 8;

    protected override object Handle(CT_ChatMessageReq message, Sender sender)
    {
        sessions.RequirePlayer(sender);
        if (message.chatReq.Count > MaxChannels)
        {
            throw new MessageException(ProtoErrorCode.PARAMETER_ERROR);
        }

        var union = unions.OwnUnion(long.Parse(sender.Uid));
        var readable = message.chatReq.Where(held => union != null && held.channelId == $"{union.Id}");
        var reply = new CT_ChatMessageResp();
        reply.chatMessage.AddRange(readable.SelectMany(chat.After));
        return reply;
    }
}
