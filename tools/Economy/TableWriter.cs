/*
 * Turns the curves and formulas of Balance into CSV files, one per entry of Tables. The lines are
 * lazy and are worked out only while Write joins them. Big numbers take two cells, mantissa and
 * power of ten, so a title row needs a matching pair of columns for each.
 */
using static System.FormattableString;

namespace Economy;

/// <summary>Writes the tables that follow from <see cref="Balance"/>.</summary>
public static class TableWriter
{
    private const string GrowthTitles = "ID,AttributeParameters,level,AttributeGrowth,SpendDate01,SpendDate01_Power";
    /// <summary>
    /// Keeps the ids of different attributes apart: attribute 12 at level 34 gets 120034. A curve
    /// must therefore stay below 10000 levels.
    /// </summary>
    private const int IdsPerAttribute = 10000;

    // Up to five blocks, or four and the turn of the loop; only the first streets are shorter, and their bosses get no extra.
    private const int StagesBeforeBoss = 5;

    /// <summary>The lines of each table by file name.</summary>
    public static Dictionary<string, IEnumerable<string>> Tables() => new()
    {
        ["attribute.csv"] = Balance.Growth.SelectMany(GrowthRows).Prepend(GrowthTitles),
        ["activity_theme_char_attribute.csv"] = Balance.ThemeGrowth.SelectMany(GrowthRows).Prepend(GrowthTitles),
        ["baseconfig.csv"] = Balance.Growth.Where(curve => curve.ConfigID > 0).Select(BeyondTable)
            .Prepend("ID,Parameter1,Parameter2,Parameter3,Parameter4"),
        ["drop.csv"] = Enumerable.Range(1, Balance.MainLevels).Select(IdleGold).Prepend("ID,Gold,Gold_power"),
        ["level_difficulty.csv"] = Enumerable.Range(1, Balance.Difficulties).Select(Difficulty)
            .Prepend("ID,Attack_num,Attack_power,HP_num,HP_power,DropGold,DropGold_power"),
    };

    public static void Write(string folder)
    {
        Directory.CreateDirectory(folder);
        foreach (var (name, lines) in Tables())
        {
            // Lines end in \n on every platform, the last one too, so the files come out the same
            // everywhere.
            File.WriteAllText(Path.Combine(folder, name), string.Join('\n', lines) + '\n');
        }
    }

    private static IEnumerable<string> GrowthRows(GrowthCurve curve) =>
        from level in Enumerable.Range(1, curve.Levels)
        let id = curve.Attribute * IdsPerAttribute + level
        select $"{id},1&{curve.Attribute}&101,{level},{Plain(curve.GrowthAt(level))},{Big(curve.PriceAt(level))}";

    /// <summary>
    /// Starts from the values at the table's last level and adds the price ratio for the levels
    /// after it.
    /// </summary>
    private static string BeyondTable(GrowthCurve curve) =>
        Invariant($"{curve.ConfigID},{Plain(curve.GrowthAt(curve.Levels))},{Big(curve.PriceAt(curve.Levels))},{curve.PriceRatio}");

    private static string Difficulty(int level)
    {
        var hp = Balance.MonsterHp(level);
        // Six values, five equal stages and the boss. With 1200 and a boss factor of 5, Big gives
        // "1.2&1.2&1.2&1.2&1.2&6,3&3&3&3&3&3".
        double[] hpByStage = [.. Enumerable.Repeat(hp, StagesBeforeBoss), hp * Balance.BossHp(level)];
        return $"{level},{Big(Balance.MonsterAttack(level))},{Big(hpByStage)},{Big(Balance.Gold(level))}";
    }

    /// <summary>
    /// Level 1 gets DefaultDropID itself.
    /// </summary>
    private static string IdleGold(int level) => $"{OnHookSystemData.DefaultDropID + level - 1},{Big(Balance.IdleGoldPerMinute(level))}";

    /// <summary>
    /// Invariant keeps the decimal point, as a decimal comma would split the cell.
    /// </summary>
    private static string Plain(double value) => Invariant($"{value:0.###}");

    // Two cells: the mantissas and the powers of ten.
    private static string Big(params double[] values)
    {
        // 12345 becomes "1.23e4" and is split into 1.23 and 4, so at most three digits survive.
        var parts = values.Select(value => Invariant($"{value:0.##e0}").Split('e')).ToList();
        return $"{string.Join('&', parts.Select(part => part[0]))},{string.Join('&', parts.Select(part => part[1]))}";
    }
}
