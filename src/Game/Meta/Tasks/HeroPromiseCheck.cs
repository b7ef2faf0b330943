namespace Game.Meta;

/// <summary>
/// The main line brings every hero sooner or later. So whatever lasts promises pieces, the first week promises heroes who come after it,
/// an offer that sells a hero ends with his arrival, and a guest whom the first days give away comes after them.
/// </summary>
public sealed class HeroPromiseCheck : ITableCheck
{
    /// <summary>No steady player is further after a week, as tools/Economy finds.</summary>
    public const int LevelAfterFirstWeek = 10230;

    // The Welcome Week ends ten days after its start.
    private const int DayAfterGifts = 12;

    private const string CapsuleMachine = "pvp_gashaponlead";

    private static StageRewards MainLine => TableCache.Get<StageRewards>();

    public IEnumerable<string> FindProblems() =>
    [
        .. FindLasting("reward", LooseDrops(), drop => drop.DropID, drop => drop.Hero),
        .. FindLasting("battlepassaward", Rows<PassPoint.Item>.All, row => row.Id, row => row.Prize.Goods),
        .. FindLasting("checkin", Rows<CheckInRow>.All, row => row.Day, row => row.Reward, LevelAfterFirstWeek),
        .. FindLasting(
            "task_7daysaward", Rows<SevenDaysTaskProgressAwardTableData>.All, row => row.ID, row => row.Contents.FirstOrDefault(),
            LevelAfterFirstWeek),
        .. FindGuestsWhoAreGifts(),
    ];

    /// <summary>One line for each row that may still promise a hero after the main line has brought him.</summary>
    public static IEnumerable<string> FindLasting<TRow, TId>(
        string table, IEnumerable<TRow> rows, Func<TRow, TId> id, Func<TRow, DropResultItem?> prize, int lastLevel = int.MaxValue) =>
        from row in rows
        let hero = prize(row)
        where hero?.Type == DropContentItemType.Role && MainLine.LevelOfHero(hero.ID)?.levelID <= lastLevel
        select $"{table}, row {id(row)}: promises hero {hero.ID} as new, whom the main line brings at level "
            + $"{MainLine.LevelOfHero(hero.ID)!.levelID}";

    private static IEnumerable<string> FindGuestsWhoAreGifts()
    {
        var gifts = Rows<CheckInRow>.All.Select(row => row.Reward)
            .Concat(Rows<SevenDaysTaskProgressAwardTableData>.All.SelectMany(row => row.Contents))
            .Where(gift => gift?.Type == DropContentItemType.Role)
            .Select(gift => gift!.ID)
            .ToHashSet();
        return from guest in Rows<LimitedRolesPackageTableData>.All
               where guest.GroupCapacity > 0 && gifts.Contains(guest.roleID) && !WaitsForGifts(guest.systemOpenID)
               select $"limited_roles, row {guest.id}: sells hero {guest.roleID}, who is given away, before day {DayAfterGifts}";
    }

    // Only days with a visit count, as at the check-in, so that whoever misses some is not sold what is still to come.
    private static bool WaitsForGifts(string systemID) =>
        SystemCsv.Create(TableDatas.GetRow(SystemCsv.TableName, systemID)).openConditions
            .Any(condition => condition is { Type: SystemConditionType.BIRTHDAY, Target: >= DayAfterGifts });

    // But for the main line's own, for offers that end with the hero's arrival, and for the machine that draws nobody twice.
    private static IEnumerable<(int DropID, DropResultItem Hero)> LooseDrops()
    {
        var draws = TableDatas.GetRows(CapsuleMachine).SelectMany(row => new[] { row.Int("DropID1"), row.Int("DropID2") }).ToHashSet();
        var offers = Rows<ShopPackage>.All.Select(package => (package.goodsID, package.OffRoleOwned)).ToHashSet();
        return from it in DataCenter.DropConfigData.Options
               where it.Option.ItemType == DropContentItemType.Role && !MainLine.Gives(it.DropID) && !draws.Contains(it.DropID)
                   && !offers.Contains((it.DropID, it.Option.ItemID))
               select (it.DropID, new DropResultItem(DropContentItemType.Role, it.Option.ItemID, 1));
    }
}
