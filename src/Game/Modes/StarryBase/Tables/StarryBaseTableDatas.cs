namespace Game.Modes.StarryBase;

/// <summary>Looks up the types of star.</summary>
public static class StarryBaseTableDatas
{
    public const int StarType_common = 99;

    public static StarryBaseTableData? GetStarTableData(int starType) => Rows<StarryBaseTableData>.Find(starType);

    /// <summary>Counts the constellations that a type favours, and writes their icons as rich text.</summary>
    public static int GetConstellationMsg(int starType, out string text)
    {
        var favoured = (GetStarTableData(starType)?.constellationIDs_Bonus ?? []).Where(id => id > 0).ToList();
        text = string.Concat(favoured.Select(id => $"<sprite name={Rows<CollectionGroupTableData>.Get(id).Icon}> "));
        return favoured.Count;
    }
}
