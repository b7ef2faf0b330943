/*
 * Holds one row of the prop table and works out what owning the prop gives at a level. The
 * constructor reads three bonuses through ReadBonus and keeps each in _owning beside its value at
 * the max level. HavingBonuses goes through them for a level and takes each value from
 * HavingBonus, which can also be asked for a single index.
 */
namespace Game.Rewards;

/// <summary>One prop: a row of "item".</summary>
public sealed class PropTableData
{
    /// <summary>
    /// The position is the index that HavingBonus takes: "1" is read from Have_Nitial1 and its
    /// siblings into index 1.
    /// </summary>
    private static readonly string[] BonusSuffixes = ["", "1", "2"];

    private readonly (PropBonus Bonus, float AtMaxLevel)[] _owning;

    public PropTableData(TableDatas.RowHandle row, PropQualityTableData qualityTableData, int maxLevel)
    {
        id = row.IntID;
        type = row.Int("Type");
        typeIcon = row.Text("TypeIcon");
        atlasName = row.Text("Atlas");
        iconName = row.Text("Icon");
        nameKey = row.Text("NameKey");
        syntheticTargetID = row.Int("SyntheticTarget");
        this.qualityTableData = qualityTableData;
        this.maxLevel = maxLevel;
        _owning = [.. BonusSuffixes.Select(suffix => (ReadBonus(row, suffix), row.Float("Complete_Nitial" + suffix)))];
    }

    public int id { get; }

    public int type { get; }

    public string typeIcon { get; }

    public int quality => qualityTableData.id;

    public string atlasName { get; }

    public string iconName { get; }

    public string nameKey { get; }

    /// <summary>The prop that spare copies turn into at the max level; negative for none.</summary>
    public int syntheticTargetID { get; }

    public PropQualityTableData qualityTableData { get; }

    public int maxLevel { get; }

    public AttributeParametersMark attributeParametersMark => _owning[0].Bonus.Mark;

    public AttributeParametersMark attributeParametersMark_1 => _owning[1].Bonus.Mark;

    public AttributeParametersMark attributeParametersMark_2 => _owning[2].Bonus.Mark;

    /// <summary>What owning the prop at a level gives. Only the first bonus can be a player-wide one.</summary>
    public IEnumerable<(AttributeParametersMark Mark, float Value)> HavingBonuses(int level)
    {
        for (var i = 0; i < _owning.Length; i++)
        {
            var mark = _owning[i].Bonus.Mark;
            // Role type 0 passes for the first bonus only; the others need 1 or more, and a
            // negative one is skipped at any index.
            if (mark.affectedRoleType >= (i == 0 ? 0 : 1))
            {
                yield return (mark, HavingBonus(i, level));
            }
        }
    }

    public float HavingBonus(int index, int level)
    {
        var (bonus, atMaxLevel) = _owning[index];
        if (!bonus.Mark.IsValid)
        {
            return 0;
        }

        // From the max level on, the table's own value replaces the curve: with maxLevel 10, level
        // 9 is calculated while 10 and 11 give atMaxLevel.
        if (level >= maxLevel)
        {
            return atMaxLevel;
        }

        return type == GameConstants.PROP_TYPE_SKILL ? bonus.Geometric(level) : bonus.Linear(level);
    }

    private static PropBonus ReadBonus(TableDatas.RowHandle row, string suffix) => new(
        AttributeParametersMark.First(row["AttributeParameters" + suffix]),
        row.Float("Have_Nitial" + suffix),
        row.Float("Have_Increase" + suffix),
        row.Float("Have_Correct" + suffix));
}
