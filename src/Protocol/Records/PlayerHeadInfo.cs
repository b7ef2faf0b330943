/*
 * Holds the name, icon, frames, name colour and VIP level shown for a participant; the ids are
 * strings, and an empty one is not written.
 */
using System.ComponentModel;
using ProtoBuf;

namespace Protocol.@struct;

/// <summary>A chat participant's look.</summary>
[ProtoContract]
public sealed class PlayerHeadInfo : Extensible
{
    /// <summary>
    /// The numbers start at 2; a field 1 in incoming bytes would be kept by Extensible as unknown
    /// data and written back.
    /// </summary>
    [ProtoMember(2), DefaultValue("")]
    public string nickName { get; set; } = "";

    [ProtoMember(3), DefaultValue("")]
    public string headIconId { get; set; } = "";

    [ProtoMember(4), DefaultValue("")]
    public string headIconUrl { get; set; } = "";

    [ProtoMember(5), DefaultValue("")]
    public string headFrameId { get; set; } = "";

    [ProtoMember(6), DefaultValue("")]
    public string titleFrameId { get; set; } = "";

    [ProtoMember(7), DefaultValue("")]
    public string nickNameColorId { get; set; } = "";

    [ProtoMember(8)]
    public int vipLevel { get; set; }
}
