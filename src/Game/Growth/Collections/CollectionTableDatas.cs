namespace Game.Growth;

/// <summary>Looks up constellations, their levels and spirits, and what owning a hero gives.</summary>
public static class CollectionTableDatas
{
    /// <summary>What a constellation gives with so many stars lit.</summary>
    public static CollectionLvTableData? GetCollectionLvTableData(int group, int lv) =>
        Rows<CollectionLvTableData>.All.FirstOrDefault(row => row.GroupID == group && row.lv == lv);

    public static CollectionMagicelfTableData? GetMysticConfigData(int spiritId) => Rows<CollectionMagicelfTableData>.Find(spiritId);

    /// <summary>The two bonuses for owning a hero of this level; an empty mark gives nothing.</summary>
    public static TableAttributeValue[] GetHavingBonus(int roleId, int level)
    {
        var hero = Rows<CollectionTableData>.Get(roleId);
        return
        [
            new(AttributeParametersMark.First(hero.AttributeParameters), hero.Have_Nitial + hero.Have_Increase * (level - 1)),
            new(AttributeParametersMark.First(hero.AttributeParameters1), hero.Have_Nitial1 + hero.Have_Increase1 * (level - 1)),
        ];
    }
}
