/*
 * Reports each value in Parameter1 of a news row that names no existing row in the table its news
 * type refers to.
 */
namespace Game.Social;

/// <summary>What news can be about exists; robots pick from the heroes that are listed.</summary>
public sealed class NewsTableCheck : ITableCheck
{
    /// <summary>
    /// Types not listed here are skipped; Prop and RoleStar, for instance, match on a quality or
    /// star count, which is no row ID.
    /// </summary>
    private static readonly Dictionary<NewsType, string> Subjects = new()
    {
        [NewsType.WorldMap] = "worldmap",
        [NewsType.Role] = "lead",
        [NewsType.CommonItem] = "common_item",
        [NewsType.ShopPackage] = "shop_package",
    };

    public IEnumerable<string> FindProblems() =>
        from news in Rows<BroadcaseNewsDataTables>.All
        where Subjects.ContainsKey(news.Type)
        from subject in news.Parameter1
        where !TableDatas.HasId(Subjects[news.Type], subject)
        select $"broadcastnews {news.ID}: there is no {subject} in {Subjects[news.Type]}";
}
