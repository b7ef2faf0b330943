using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using ProtoBuf;
using Protocol;

namespace com.archive.pb;

/// <summary>What every message of the archive service can do. Fields that this version does not know survive a read and a write.</summary>
public abstract class ArchiveMessage<T> : Extensible, IEquatable<T>
    where T : ArchiveMessage<T>
{
    private static readonly JsonSerializerOptions Readable = new()
    {
        Converters = { new JsonStringEnumConverter() },
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    public byte[] ToByteArray() => ProtoCodec.Encode(this);

    public T Clone() => Serializer.Deserialize<T>(ToByteArray().AsSpan());

    /// <summary>Takes over every scalar that the other has set, and appends its rows.</summary>
    public void MergeFrom(T other) => Serializer.Merge(new MemoryStream(other.ToByteArray()), (T)this);

    public bool Equals(T? other) => other is not null && ToByteArray().AsSpan().SequenceEqual(other.ToByteArray());

    public override bool Equals(object? other) => Equals(other as T);

    public override int GetHashCode()
    {
        var hash = new HashCode();
        hash.AddBytes(ToByteArray());
        return hash.ToHashCode();
    }

    /// <summary>JSON for people; it holds the archived values.</summary>
    public override string ToString() => JsonSerializer.Serialize((T)this, Readable);
}
