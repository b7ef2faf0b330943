using Protocol.@enum;

namespace Game.Net;

/// <summary>The outcome of a protocol request; <paramref name="Message"/> is null for every kind of failure.</summary>
/// <param name="ResultCode">The HTTP status, 0 without a reply and 400 for an unreadable one.</param>
public readonly record struct ProtoReply<T>(long ResultCode, ProtoErrorCode RespCode, T? Message)
    where T : class;
