/*
 * Returns the result code along with the identity and account concerned. The Extensible base keeps
 * fields with unknown tags.
 */
using ProtoBuf;

namespace Protocol.account;

/// <summary>The outcome of a binding; see <see cref="BindResultCode"/>.</summary>
[ProtoContract]
public sealed class AC_BindAccountResp : Extensible
{
    /// <summary>
    /// Done is 0, the default of an int, and is written only because of IsRequired.
    /// </summary>
    [ProtoMember(1, IsRequired = true)]
    public int resultCode { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int channel { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public string sdkUid { get; set; } = "";

    [ProtoMember(4, IsRequired = true)]
    public string accountID { get; set; } = "";

    [ProtoMember(5, IsRequired = true)]
    public string token { get; set; } = "";

    [ProtoMember(6, IsRequired = true)]
    public bool unBind { get; set; }
}
