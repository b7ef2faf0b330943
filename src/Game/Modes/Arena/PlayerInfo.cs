/// <summary>A player's PvP snapshot, with the lists ordered like RoleIds and SkillIds. So far it holds only what is sent.</summary>
public sealed class PlayerInfo : HeadInfo
{
    public string? Uid { get; set; }
    public List<int> RoleIds { get; set; } = [];
    public List<int> RoleExps { get; set; } = [];
    public List<int>? RoleLevelList { get; set; }
    public List<int> RolePromotionLevels { get; set; } = [];
    public List<int> PartnerIds { get; set; } = [];
    public List<int> SkillIds { get; set; } = [];
    public List<int> SkillLevels { get; set; } = [];
    public int AvatarID { get; set; }
    public FightData FightData { get; set; } = new();
    public List<RoleInfo> RoleInfo { get; set; } = [];
    public FightInfo FightInfo { get; set; } = new();
    public int GodWeaponAvatarId { get; set; }
    public Dictionary<string, FightData> Property { get; set; } = [];
}
