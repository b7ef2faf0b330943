/*
 * Gives the player's identity and token together with the addresses to use next. The tag numbers,
 * not the property names, identify the members in the message, so a renamed property stays
 * compatible but a renumbered one does not.
 */
using System.ComponentModel;
using ProtoBuf;

namespace Protocol.account;

/// <summary>The game login; the last letter of attrUrl is the configuration letter.</summary>
[ProtoContract]
public sealed class AC_LoginAccountResp : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string userId { get; set; } = "";

    [ProtoMember(2, IsRequired = true)]
    public string token { get; set; } = "";

    [ProtoMember(3, IsRequired = true)]
    public string serverUrl { get; set; } = "";

    [ProtoMember(4, IsRequired = true)]
    public string chatUrl { get; set; } = "";

    [ProtoMember(5, IsRequired = true)]
    public string attrUrl { get; set; } = "";

    [ProtoMember(6, IsRequired = true)]
    public int moveState { get; set; }

    /// <summary>
    /// Empty text is not sent, unlike in the members above.
    /// </summary>
    [ProtoMember(7), DefaultValue("")]
    public string code { get; set; } = "";

    [ProtoMember(8), DefaultValue("")]
    public string country { get; set; } = "";
}
