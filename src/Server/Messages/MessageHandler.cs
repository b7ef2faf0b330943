using Protocol.common;
using Protocol.@enum;

namespace Server.Messages;

/// <summary>Answers the protocol message named after <typeparamref name="TMessage"/>. Deriving from this is all it takes.</summary>
public abstract class MessageHandler<TMessage> : IMessageHandler
    where TMessage : class
{
    object IMessageHandler.Handle(Request envelope, string origin) =>
        ProtoCodec.TryDecode<TMessage>(envelope.reqData, out var message)
            ? Handle(message, new Sender(envelope.uid, envelope.token, origin))
            : throw new MessageException(ProtoErrorCode.DATA_ERROR);

    /// <summary>Gives the reply message or throws a <see cref="MessageException"/>. The sender is not checked yet.</summary>
    protected abstract object Handle(TMessage message, Sender sender);
}
