/*
 * Cross-checks the shop tables and yields one message per contradiction, in three passes. The
 * first runs RulesOf over each package, turning sale conditions into main-line levels through
 * FirstLevel and LevelOf. The second tests the shelves that defeat windows name for small teams;
 * the third compares the prices HeroesIn finds for one hero. As an iterator, it checks nothing
 * until the caller enumerates it.
 */
namespace Game.Meta;

/// <summary>Every package can be on shelf at some moment, for a player who is there to see it, and a hero has one price.</summary>
public sealed class OfferTableCheck : ITableCheck
{
    private static StageRewards MainLine => TableCache.Get<StageRewards>();

    public IEnumerable<string> FindProblems()
    {
        foreach (var package in Rows<ShopPackage>.All)
        {
            foreach (var (_, problem) in RulesOf(package).Where(rule => !rule.IsSound))
            {
                yield return $"shop_package, row {package.id}: {problem}";
            }
        }

        var smallTeamShelves = Rows<DefeatWindowRow>.All.Select(row => row.ConditionShelves1).Distinct();
        foreach (var shelf in smallTeamShelves.Select(Rows<ShopShelf>.Find).OfType<ShopShelf>())
        {
            // Both the shelf's unlock and its earliest package are needed: an unlock at level 5
            // with packages from 8 and 12 gives 8.
            var opens = Math.Max(LevelOf(shelf.unlockSystemOpenID), shelf.Packages.Min(FirstLevel));
            if (opens >= MainLine.LevelOfTeam(UIChallengeFailedModel.SmallTeam))
            {
                yield return $"shop_shelves, row {shelf.id}: opens at level {opens}, when nobody's team is small any more";
            }
        }

        var sold = Rows<ShopPackage>.All.Where(package => package.IsSoldAtStore).SelectMany(HeroesIn);
        foreach (var hero in sold.ToLookup(it => it.Hero, it => it.Price))
        {
            if (hero.Distinct().Count() > 1)
            {
                yield return $"shop_package: hero {hero.Key} costs {string.Join(" or ", hero.Distinct())}";
            }
        }
    }

    /// <summary>
    /// A hero the main line does not give counts as int.MaxValue, so no real opening level comes
    /// too late for him.
    /// </summary>
    private static (bool IsSound, string Problem)[] RulesOf(ShopPackage package) =>
    [
        (package.OnRoleOwned == ShopPackage.Absent || package.OnRoleOwned != package.OffRoleOwned, "asks for the hero who ends it"),
        (!HeroesIn(package).Any(it => it.Hero == package.OnRoleOwned), "sells a hero only to who has him"),
        (FirstLevel(package) < (MainLine.LevelOfHero(package.OffRoleOwned)?.levelID ?? int.MaxValue), "opens after the hero who ends it"),
        (package.OnShelfDate is not { } on || package.OffShelfDate is not { } off || on < off, "ends before it begins"),
        (package.OffLiveTime == ShopPackage.Absent || package.OnLiveTime < package.OffLiveTime, "ends on a day before it begins"),
        (IsSoldOutOnce(package.OnPackageGone), "waits for the end of a package that is never sold out"),
    ];

    /// <summary>
    /// Selling out takes both a quota and an OffSoldOut condition; an id without a row fails the
    /// pattern.
    /// </summary>
    private static bool IsSoldOutOnce(int packageID) => packageID == ShopPackage.Absent
        || Rows<ShopPackage>.Find(packageID) is { limitType: not ShopPackageLimitType.NotLimit, OffSoldOut: not ShopPackage.Absent };

    /// <summary>
    /// The conditions hold together, so the latest decides: levels 4, 10 and 7 give 10. An absent
    /// one counts as -1 or 0.
    /// </summary>
    private static int FirstLevel(ShopPackage package) => Math.Max(
        Math.Max(LevelOf(package.OnSystemOpen), package.OnLevelReached),
        MainLine.LevelOfHero(package.OnRoleOwned)?.levelID ?? 0);

    private static int LevelOf(string system) =>
        TableDatas.TryGetRow(SystemCsv.TableName, system, out var rule) ? rule.Int("OpenPara0") : 0;

    private static IEnumerable<(int Hero, float Price)> HeroesIn(ShopPackage package) =>
        from it in DataCenter.DropConfigData.Options
        where it.DropID == package.goodsID && it.Option.ItemType == DropContentItemType.Role
        select (it.Option.ItemID, package.price);
}
