using Protocol.chat;
using Protocol.@enum;
using Protocol.@struct;
using Server.Accounts;
using Server.Messages;

namespace Server.Chat;

/// <summary>Stores a chat message in its channel.</summary>
public sealed class SendChatHandler(ChatStore chat, Sessions sessions) : MessageHandler<CT_SendChatMessageReq>
{
    private const int MaxContentLength = 2000;
    private const int MaxChannelLength = 64;
    private const int MemberJoined = 5;

    protected override object Handle(CT_SendChatMessageReq message, Sender sender)
    {
        sessions.RequirePlayer(sender);
        if (message.content.Length > MaxContentLength)
        {
            throw new MessageException(ProtoErrorCode.CHAT_LENGTH_LIMIT);
        }

        // Only the wordless "member joined" line is posted in somebody else's name: by the officer who let them in.
        var mayPost = message.sendPlayerInfo?.uid == sender.Uid || message is { messageType: MemberJoined, content: "" };
        if (!mayPost || message.channelId.Length is 0 or > MaxChannelLength)
        {
            throw new MessageException(ProtoErrorCode.PARAMETER_ERROR);
        }

        var stored = chat.Append(new ChatMessageInfo
        {
            chatType = message.chatType,
            channelId = message.channelId,
            senderPlayer = message.sendPlayerInfo,
            messageType = message.messageType,
            content = message.content,
            chatTime = message.chatTime,
        });
        return new CT_SendChatMessageResp { chatMessage = stored };
    }
}
