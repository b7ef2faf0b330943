/*
 * Decodes the body as a Request envelope, finds the handler by the message name in reqProto and
 * wraps its reply, stamped with the server's time. Failures leave in two ways. A body that is no
 * envelope throws a RefusedException, while an unknown message name or a handler's
 * MessageException becomes a respCode inside an ordinary reply.
 */
using Microsoft.Extensions.DependencyInjection;
using Protocol.common;
using Protocol.@enum;
using Protocol.@struct;
using Server.Http;

namespace Server.Messages;

/// <summary>Opens the envelopes of the account and chat protocol and hands each message to its handler.</summary>
[Service]
public sealed class MessageEndpoint(TimeProvider clock, IServiceProvider services)
{
    private const int MaxMessageBytes = 64 * 1024;

    /// <summary>
    /// The key is the name of the base class's first type argument, so a handler has to derive
    /// directly from MessageHandler. Two handlers whose message types share a name would make
    /// ToDictionary throw and leave this class unusable.
    /// </summary>
    internal static readonly Dictionary<string, Type> Handlers = typeof(MessageEndpoint).Assembly.GetTypes()
        .Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(IMessageHandler)))
        .ToDictionary(type => type.BaseType!.GenericTypeArguments[0].Name);

    public ServerReply Handle(ServerRequest request)
    {
        // Comes before ToArray, so an oversized body is neither copied nor decoded.
        if (request.Body.Length > MaxMessageBytes)
        {
            return ServerReply.TooLarge;
        }

        if (!ProtoCodec.TryDecode<Request>(request.Body.ToArray(), out var envelope) || envelope.reqProto.Length == 0)
        {
            throw new RefusedException("The body is not a request envelope.");
        }

        var record = Answer(envelope, request.Origin);
        record.serverTime = clock.UnixSeconds();
        return ServerReply.Bytes(ProtoCodec.WrapResponse(record));
    }

    private ResponseData Answer(Request envelope, string origin)
    {
        if (!Handlers.TryGetValue(envelope.reqProto, out var type))
        {
            return new ResponseData { respCode = (int)ProtoErrorCode.PARAMETER_ERROR };
        }

        try
        {
            var reply = ((IMessageHandler)services.GetRequiredService(type)).Handle(envelope, origin);
            // The class name of the reply goes over the wire, so renaming a reply class changes
            // the protocol.
            return new ResponseData { respProto = reply.GetType().Name, respData = ProtoCodec.Encode(reply) };
        }
        catch (MessageException refusal)
        {
            return new ResponseData { respCode = (int)refusal.Code };
        }
    }
}
