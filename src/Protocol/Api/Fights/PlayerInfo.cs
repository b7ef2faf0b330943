namespace Protocol;

/// <summary>A player's fighting team. The lists about heroes are ordered like RoleIds, and SkillLevels like SkillIds.</summary>
public sealed class PlayerInfo : HeadInfo
{
    public string? Uid { get; set; }

    /// <summary>In fighting order.</summary>
    public List<int> RoleIds { get; set; } = [];

    public List<int> RoleExps { get; set; } = [];

    public List<int>? RoleLevelList { get; set; }

    public List<int> RolePromotionLevels { get; set; } = [];

    /// <summary>What fallen heroes have handed on during a replay; empty when sent.</summary>
    public Dictionary<int, DeathSkillInfo> DeathSkillInfos { get; set; } = [];

    /// <summary>By slot; 0 is an empty one.</summary>
    public List<int> PartnerIds { get; set; } = [];

    public List<int> SkillIds { get; set; } = [];

    public List<int> SkillLevels { get; set; } = [];

    /// <summary>The wings, if above 0.</summary>
    public int AvatarID { get; set; }

    /// <summary>The player's fighting capacity, of which each hero has a share.</summary>
    public FightData FightData { get; set; } = new();

    public List<RoleInfo> RoleInfo { get; set; } = [];

    public FightInfo FightInfo { get; set; } = new();

    public int GodWeaponAvatarId { get; set; }

    /// <summary>Part of the agreed form, but nobody fills it in.</summary>
    public object? LordSlaveInfo { get; set; }

    /// <summary>The combat attributes by id.</summary>
    public Dictionary<string, FightData> Property { get; set; } = [];

    /// <summary>The same player with other heroes.</summary>
    public PlayerInfo LeadingHeroes(IReadOnlyCollection<ItemData> heroes)
    {
        var team = (PlayerInfo)MemberwiseClone();
        team.RoleIds = [.. heroes.Select(hero => (int)hero.ItemId)];
        team.RoleLevelList = [.. heroes.Select(hero => (int)hero.PropLevel)];
        team.RolePromotionLevels = [.. heroes.Select(hero => (int)hero.StarLevel)];
        team.RoleExps = [];
        return team;
    }

    /// <summary>Makes a received snapshot safe to use: nothing is missing, and the lists are long enough to go by position.</summary>
    public void CheckNull()
    {
        RoleIds ??= [];
        PartnerIds ??= [];
        SkillIds ??= [];
        FightData ??= new();
        RoleInfo ??= [];
        FightInfo ??= new();
        Property ??= [];
        DeathSkillInfos ??= [];
        RoleExps = Padded(RoleExps, RoleIds.Count, 0);
        RolePromotionLevels = Padded(RolePromotionLevels, RoleIds.Count, 0);
        SkillLevels = Padded(SkillLevels, SkillIds.Count, 1);
    }

    private static List<int> Padded(List<int>? list, int length, int filler) =>
        [.. list ?? [], .. Enumerable.Repeat(filler, Math.Max(0, length - (list?.Count ?? 0)))];
}
