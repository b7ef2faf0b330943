/*
 * Pins the exact bytes and signatures exchanged with the client, so that a change to the codec or
 * the message classes shows up as a different hex string. Messages go through ProtoCodec and are
 * compared with what protobuf's wire format prescribes.
 */
using System.Security.Cryptography;
using System.Text;
using System.Web;
using com.archive.pb;
using Protocol.account;
using Protocol.@struct;
using ArchiveRequest = com.archive.pb.Request;
using ArchiveResponse = com.archive.pb.Response;

namespace Server.Tests;

public sealed class WireFormatTests
{
    [Fact]
    public void SignatureOrdersNamesIgnoringCaseAndEncodesLowerCasedValues()
    {
        // Eleven UTF-16 units repeated 3000 times give a value of 33,000, with characters outside
        // ASCII and a surrogate pair.
        var large = string.Concat(Enumerable.Repeat("Ab+/=É😀 ~'", 3000));
        var fields = new Dictionary<string, string>
        {
            ["RoomId"] = "A b&c",
            ["os"] = "-_.!*()",
            ["Count"] = "True",
            ["count"] = large,
            ["config"] = "",
            ["sign"] = "left out",
        };

        // Names that differ only in case put the lower-case one first. Values are lower-cased
        // before encoding, so "A b&c" becomes "a+b%26c"; names keep their case. An empty value
        // stays, "sign" is dropped, and the secret follows without a separator.
        var signed = $"config=&count={HttpUtility.UrlEncode(large.ToLowerInvariant())}&Count=true&os=-_.!*()&RoomId=a+b%26cSECRET";

        Assert.Equal(Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(signed))), RequestSignature.Compute(fields, "SECRET"));
    }

    [Fact]
    public void RequiredFieldsAreAlwaysWrittenAndOptionalDefaultsNever()
    {
        Assert.Equal("", Hex(new ChatMessageInfo()));
        Assert.Equal("0a001000", Hex(new AC_LoginAccountReq()));
        // A negative integer takes ten bytes after its tag 08; 35 is field 6 with four bytes, here
        // the float 1.
        Assert.Equal("08ffffffffffffffffff01350000803f", Hex(new ServerList { serverId = -1, cVersion = 1 }));
    }

    [Fact]
    public void UnknownFieldsSurviveAReadAndAWrite()
    {
        // 120141 is field 2 with the text "A", and 0807 is field 1 with 7, which the class does
        // not know but must write back.
        Assert.True(ProtoCodec.TryDecode<PlayerHeadInfo>(Convert.FromHexString("1201410807"), out var head));

        Assert.Equal(("A", "1201410807"), (head.nickName, Hex(head)));
    }

    [Fact]
    public void AnArchiveReplyThatNamesNoTypeIsOneToASave()
    {
        Assert.Equal("", Hex(new ArchiveResponse()));
        // NIL is zero but not the default, so it has to be written; leaving it out would read as
        // SAVE.
        Assert.Equal("1000", Hex(new ArchiveResponse { type = OperateType.NIL }));
        Assert.True(ProtoCodec.TryDecode<ArchiveResponse>([], out var empty));
        Assert.True(ProtoCodec.TryDecode<ArchiveResponse>([0x10, 0], out var nil));
        Assert.Equal((OperateType.SAVE, OperateType.NIL), (empty.type, nil.type));
    }

    [Fact]
    public void ArchiveMessagesMergeCopyAndCompareByField()
    {
        var deletion = new Row { key = "a", type = OperateType.DELETE, dataType = DataType.Object };
        var request = new ArchiveRequest { id = "1", row = { deletion } };
        // The row takes seven bytes: three for the key and two for each enum.
        Assert.Equal("0a0131" + "12070a016118032001", Hex(request));

        var copy = request.Clone();
        // Merging overwrites only fields that are set, so the id stays "1", while rows are
        // appended. The original must remain untouched.
        copy.MergeFrom(new ArchiveRequest { failCount = 2, row = { new Row { key = "b" } } });

        Assert.Equal(("1", 2, "a b"), (copy.id, copy.failCount, string.Join(' ', copy.row.Select(row => row.key))));
        Assert.NotEqual(request, copy);
        Assert.Equal(request, request.Clone());
        Assert.Contains("\"type\":\"DELETE\"", $"{request}");
    }

    private static string Hex(object message) => Convert.ToHexStringLower(ProtoCodec.Encode(message));
}
