using static System.FormattableString;

namespace Game.Growth;

/// <summary>The levels of trait combos, and the texts of traits and combos.</summary>
public static class UITraitHelper
{
    private const int WholePercent = 2;
    private const float WeightPerPercent = 10000;

    private static TraitComboCacheData Combos => GameServer.GetInstance().TableCache.TrcCacheData;

    /// <summary>How many slots must carry the combo for the level of this row.</summary>
    public static int GetNeedLv(int tableID) => Rows<TraitComboTableData>.Get(tableID).ConditionNum;

    /// <summary>The level that the slots in use reach: 0 below the first, -1 when none carries the combo.</summary>
    public static int GetComboLv(int comboID) => LevelFor(comboID, TraitProxy.GetInstance().GetComboCount(comboID));

    /// <summary>The level that a saved set would reach.</summary>
    public static int GetSaveComboLv(int comboID, int saveID) =>
        LevelFor(comboID, TraitProxy.GetInstance().GetSaveComboCount(comboID, saveID));

    /// <summary>Whether the combo gives a skill instead of attributes.</summary>
    public static bool IsComboSkill(int comboID) =>
        Rows<TraitComboTableData>.Get(Combos.GetTableIDByLv(comboID, 1)).Type == TraitComboTableData.ComboAffectType.Skill;

    public static int GetGrade_type(int id) => Rows<TraitTableData>.Find(id)?.Grade_type ?? 0;

    public static string GetDescOfTrait(int id) => Rows<TraitTableData>.Get(id) is var trait && trait.ValueType == WholePercent
        ? Invariant($"{Math.Round(trait.AttributeValue1 * 100)}")
        : Invariant($"{trait.AttributeValue1:F2}");

    public static string GetDescOfPercentage(int id) => Invariant($"{Rows<TraitTableData>.Get(id).IntensityWeight / WeightPerPercent:F4}%");

    public static string GetDescOfCombo(int comboID, int comboLv, int needCount)
    {
        var level = Rows<TraitComboTableData>.Get(Combos.GetTableIDByLv(comboID, comboLv));
        return IsComboSkill(comboID)
            ? $"({needCount}) {SkillConfig.GetSkillData(level.SkillID)?.GetDescription(comboLv)}"
            : Localization.Format(Rows<TraitCombo>.Get(comboID).ComboDescribe, needCount, (int)Math.Round(level.AttributeValue1 * 100));
    }

    private static int LevelFor(int comboID, int count)
    {
        var levels = Combos.GetLevelInfo(comboID);
        for (var level = levels.Count; level > 0; level--)
        {
            if (count >= GetNeedLv(levels[level - 1]))
            {
                return level;
            }
        }

        return count < 1 ? -1 : 0;
    }
}
