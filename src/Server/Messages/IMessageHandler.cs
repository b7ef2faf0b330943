using Protocol.common;

namespace Server.Messages;

/// <summary>Answers one kind of protocol message; derive from <see cref="MessageHandler{TMessage}"/>.</summary>
internal interface IMessageHandler
{
    object Handle(Request envelope, string origin);
}
