using System.Security.Cryptography;
using System.Text;
using System.Web;
using Protocol;
using Protocol.account;
using Protocol.@struct;

namespace Server.Tests;

public sealed class WireFormatTests
{
    [Fact]
    public void SignatureOrdersNamesIgnoringCaseAndEncodesLowerCasedValues()
    {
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

        var signed = $"config=&count={HttpUtility.UrlEncode(large.ToLowerInvariant())}&Count=true&os=-_.!*()&RoomId=a+b%26cSECRET";

        Assert.Equal(Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(signed))), RequestSignature.Compute(fields, "SECRET"));
    }

    [Fact]
    public void RequiredFieldsAreAlwaysWrittenAndOptionalDefaultsNever()
    {
        Assert.Equal("", Hex(new ChatMessageInfo()));
        Assert.Equal("0a001000", Hex(new AC_LoginAccountReq()));
        Assert.Equal("08ffffffffffffffffff01350000803f", Hex(new ServerList { serverId = -1, cVersion = 1 }));
    }

    [Fact]
    public void UnknownFieldsSurviveAReadAndAWrite()
    {
        Assert.True(ProtoCodec.TryDecode<PlayerHeadInfo>(Convert.FromHexString("1201410807"), out var head));

        Assert.Equal(("A", "1201410807"), (head.nickName, Hex(head)));
    }

    private static string Hex(object message) => Convert.ToHexStringLower(ProtoCodec.Encode(message));
}
