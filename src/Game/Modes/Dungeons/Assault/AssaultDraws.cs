/*
 * Builds the tags of one assault step straight from the table rows. CreateTags chooses the stage's
 * library, draws different tags by weight, and lets CreateEntry draw an entry and its value for
 * each. It keeps no state, and the caller stores the result.
 */
namespace Game.Modes.Dungeons;

/// <summary>The weighted draws of an assault: the tags of a step, the entry of a tag, and its value.</summary>
public static class AssaultDraws
{
    public static KwdList<RTSAssaultTag> CreateTags(int step, int level, bool isRefresh)
    {
        var stage = TableDatas.GetRow("legion_stage", step);
        var library = Library("legion_level_lib", "TagLvLibID", stage.Int(isRefresh ? "TagLvLibAd" : "TagLvLibInit"));
        var tags = new KwdList<RTSAssaultTag>();
        // Ends early when the library runs out: a TagNum of 3 with only two different tags gives
        // 2.
        while (tags.Count() < stage.Int("TagNum") && library.Count > 0)
        {
            var tag = Rows<AssaultTag>.Get(Draw(library).Int("TagLvID"));
            // Removes all rows of the drawn tag, so one listed several times still comes up once.
            library.RemoveAll(row => row.Int("TagLvID") == tag.ID);
            tags.Add(new RTSAssaultTag { ID = tag.ID, Entry = CreateEntry(tag, level) });
        }

        return tags;
    }

    /// <summary>
    /// A buff gets a BuffValue and a ring entry a RingValue. One that raises quality gets neither,
    /// as its presence alone counts.
    /// </summary>
    private static RTSEntry CreateEntry(AssaultTag tag, int level)
    {
        var row = Rows<AssaultEntry>.Get(Draw(Library("legion_entry_lib", "TagEntryLibID", tag.TagEntryLibID)).Int("TagEntryID"));
        var entry = new RTSEntry { ID = row.ID };
        if (row.IsBuff)
        {
            var (values, weights) = tag.IsBoss ? (row.TagBossNums, row.TagBossWeights) : (row.TagCommonNums, row.TagCommonWeights);
            entry.BuffValue = values[WeightedDraw.Index(weights)];
        }
        else if (!row.RaisesQuality)
        {
            var grade = WeightedDraw.Index(row.StageWeights) + 1;
            // The value is linear in the level: with 2 and 5 as the grade's arguments, level 10
            // gives 2 * 10 + 5 = 25.
            entry.RingValue = (BaseConfig.Float(row.RingExtraArg1, grade) * level) + BaseConfig.Float(row.RingExtraArg2, grade);
        }

        return entry;
    }

    /// <summary>
    /// Rows without a positive weight are left out, so a count above 0 means that something can be
    /// drawn.
    /// </summary>
    private static List<TableDatas.RowHandle> Library(string table, string column, int id) =>
        [.. TableDatas.GetRows(table).Where(row => row.Int(column) == id && row.Int("Weight") > 0)];

    private static TableDatas.RowHandle Draw(List<TableDatas.RowHandle> library) =>
        WeightedDraw.Pick(library, row => row.Int("Weight"));
}
