namespace Game.Roles;

/// <summary>What a new level or star of a hero has unlocked.</summary>
public sealed class UIRoleUpgradeModel(int roleID, RoleSystem roleSystem) : UIModel
{
    public int RoleID { get; } = roleID;

    public RoleSystem RoleSystem { get; } = roleSystem;

    public int PromotionLv { get; init; }

    public RoleCellTableData? CellTableData { get; init; }

    /// <summary>0 when no skill rose.</summary>
    public int PassiveSkillID { get; init; }

    public string PassiveSkillIcon { get; init; } = "";

    public int PassiveSkillLv { get; init; }

    /// <summary>Runs when the level-up pop-up closes.</summary>
    public Action? OnCloseCallBack { get; init; }
}
