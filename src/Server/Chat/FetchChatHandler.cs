using Protocol.chat;
using Protocol.@enum;
using Server.Accounts;
using Server.Messages;

namespace Server.Chat;

/// <summary>Hands out the new messages of the asked channels.</summary>
public sealed class FetchChatHandler(ChatStore chat, Sessions sessions) : MessageHandler<CT_ChatMessageReq>
{
    private const int MaxChannels = 8;

    protected override object Handle(CT_ChatMessageReq message, Sender sender)
    {
        sessions.RequirePlayer(sender);
        if (message.chatReq.Count > MaxChannels)
        {
            throw new MessageException(ProtoErrorCode.PARAMETER_ERROR);
        }

        var reply = new CT_ChatMessageResp();
        reply.chatMessage.AddRange(message.chatReq.SelectMany(chat.After));
        return reply;
    }
}
