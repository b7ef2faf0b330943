using Protocol.@enum;

namespace Server.Messages;

/// <summary>Ends a protocol message with a reply code instead of a reply.</summary>
public sealed class MessageException(ProtoErrorCode code) : Exception(code.ToString())
{
    public ProtoErrorCode Code { get; } = code;
}
