/*
 * Returns three lists beside the account and its token; protobuf-net adds received items to the
 * existing lists, which therefore need no setter.
 */
using ProtoBuf;
using Protocol.@struct;

namespace Protocol.account;

/// <summary>The account, its credential, its game servers and its bindings.</summary>
[ProtoContract]
public sealed class AC_ServerListResp : Extensible
{
    [ProtoMember(1)]
    public List<ServerList> serverList { get; } = [];

    [ProtoMember(2)]
    public List<NoticeInfo> noticeInfo { get; } = [];

    [ProtoMember(3, IsRequired = true)]
    public string accountID { get; set; } = "";

    [ProtoMember(4, IsRequired = true)]
    public string accountToken { get; set; } = "";

    [ProtoMember(5)]
    public List<BindSDKInfo> bindSDKInfoList { get; } = [];

    /// <summary>
    /// Not required, so 0 is not sent and reads the same as a missing value.
    /// </summary>
    [ProtoMember(6)]
    public int lastLoginServer { get; set; }
}
