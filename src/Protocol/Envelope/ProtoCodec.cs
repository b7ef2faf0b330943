/*
 * Serializes protobuf messages and nests them in envelopes. A request holds the encoded message
 * beside its name, uid and token; a reply holds an encoded ResponseData, gzipped when it is large.
 * UnwrapResponse undoes WrapResponse and turns malformed bytes into null instead of an exception.
 */
using System.Diagnostics.CodeAnalysis;
using ProtoBuf;
using Protocol.common;
using Protocol.@struct;

namespace Protocol;

/// <summary>Turns protocol messages and their envelopes into bytes and back.</summary>
public static class ProtoCodec
{
    private const int CompressFromBytes = 1024;

    public static byte[] Encode(object message)
    {
        using var bytes = new MemoryStream();
        Serializer.NonGeneric.Serialize(bytes, message);
        return bytes.ToArray();
    }

    public static bool TryDecode<T>(byte[]? bytes, [NotNullWhen(true)] out T? message)
        where T : class
    {
        try
        {
            // Null bytes fail, but an empty array succeeds and gives a message with its default
            // values, since protobuf has no mark for an empty message.
            message = bytes is null ? null : Serializer.Deserialize<T>(bytes.AsSpan());
        }
        catch (Exception error) when (error is ProtoException or IOException or InvalidOperationException or OverflowException
            or ArgumentException)
        {
            message = null;
        }

        return message is not null;
    }

    public static byte[] WrapRequest(string protoName, object message, string uid, string token) =>
        Encode(new Request { reqProto = protoName, reqData = Encode(message), uid = uid, token = token });

    public static byte[] WrapResponse(ResponseData record)
    {
        var bytes = Encode(record);
        // The size is that of the encoded record: 1023 bytes go out plain, 1024 are packed. The
        // isGzip flag tells the reader which, so the threshold can change without breaking
        // readers.
        var compress = bytes.Length >= CompressFromBytes;
        return Encode(new Response { isGzip = compress, respData = compress ? Gzip.Pack(bytes) : bytes });
    }

    /// <summary>The reply record inside a reply body, or null when the body is not one.</summary>
    public static ResponseData? UnwrapResponse(byte[] body)
    {
        if (!TryDecode<Response>(body, out var envelope))
        {
            return null;
        }

        var bytes = envelope.isGzip ? Gunzip(envelope.respData) : envelope.respData;
        // The length check is needed because empty bytes would decode to a default record with
        // respCode 0; Gunzip also returns empty bytes for data that is not gzip.
        return bytes.Length > 0 && TryDecode<ResponseData>(bytes, out var record) ? record : null;
    }

    private static byte[] Gunzip(byte[] packed)
    {
        try
        {
            using var gzip = Gzip.Open(packed);
            using var bytes = new MemoryStream();
            gzip.CopyTo(bytes);
            return bytes.ToArray();
        }
        catch (InvalidDataException)
        {
            return [];
        }
    }
}
