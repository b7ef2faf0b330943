/*
 * Gathers a player's public profile into one flat object: look, power, equipment, collections and
 * attributes. It does not derive from HeadInfo, so TakeLook cannot fill it and the look fields
 * must be set one by one.
 */
namespace Protocol;

/// <summary>The reply of "showplayer": what everybody may see of a player.</summary>
public sealed class PvpPlayerInfoModel
{
    /// <summary>In characters, as the game lets a player choose it.</summary>
    public const int LongestNickName = 15;

    public string Uid { get; set; } = "";
    public string NickName { get; set; } = "";
    public string HeadIconId { get; set; } = "";
    public string HeadIconUrl { get; set; } = "";
    public string HeadFrameId { get; set; } = "";
    public int VipLevel { get; set; }
    public string TitleFrameId { get; set; } = "";
    public string NickNameColorId { get; set; } = "";
    public FightData FightPower { get; set; } = new();
    /// <summary>
    /// Null until set, like the other single slots below, whereas the arrays start empty and can be
    /// looped over unchecked.
    /// </summary>
    public ItemData? CurrentRole { get; set; }
    public PropData? Weapon { get; set; }
    public PropData? Shield { get; set; }
    public PropData? Ring { get; set; }
    public ItemData? Toy { get; set; }
    public long AvatarID { get; set; }
    public int AvatarUnLock { get; set; }
    public int GodWeaponId { get; set; }
    public int GodWeaponUnLock { get; set; }
    public ItemData[] Roles { get; set; } = [];
    public PropData[] Skills { get; set; } = [];
    public PropData[] Partners { get; set; } = [];
    public ItemData[] Remains { get; set; } = [];
    public PropData[] Gems { get; set; } = [];
    public ItemData[] Holy { get; set; } = [];
    public KwdRealDic Property { get; set; } = new();
    /// <summary>
    /// Stars lie three levels down: Constellation.Data.Data[5].Data[2] == 1 means that collection 5
    /// has promotion level 2 lit; either key may be absent.
    /// </summary>
    public Constellation Constellation { get; set; } = new();
    public int GodWeaponStoneStage { get; set; }
    public PropData[] GodWeaponStones { get; set; } = [];
    public PropData[] GodWeaponAvatars { get; set; } = [];
}
