namespace Game.Roles;

/// <summary>The phrases that several hero screens share.</summary>
public static partial class RoleTexts
{
    public static string Name(int roleID) => Localization.Format(TableDatas.GetLeadNameKey(roleID));

    public static string LevelAndName(RoleSystem roles, int roleID) =>
        $"{UIHelper.FormatLevel(roles.GetRole_Level_Exp(roleID).Level)} {Name(roleID)}";

    /// <summary>A share as a percentage, rounded so that 0.53 reads 53 and not 52.999996.</summary>
    public static double Percent(float share) => Math.Round(share * 100d, 2);

    public static string SignedPercent(float share) => UIHelper.FormatPercent(share, "+0.##;-0.##;+0");

    /// <summary>Colours a gain that stands on paper.</summary>
    public static string Gain(string text) => $"<color=#2F9A4F>{text}</color>";

    /// <summary>What a cell gives, such as "Attack +12%".</summary>
    public static string Effect(RoleCellTableData cell, int stars) => cell.isPromotionCell
        ? $"{cell.mark.name} {Gain(SignedPercent(cell.ValueAt(stars)))}"
        : Localization.Format(cell.tipsKey, Percent(cell.value));

    public static string SkillName(int skillID) => Localization.Format(SkillConfig.GetSkillData(skillID)?.nameKey);
}
