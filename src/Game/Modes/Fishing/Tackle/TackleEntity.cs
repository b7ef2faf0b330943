/*
 * Applies the rules for upgrading, breaking through and reforging tackle to the data saved in
 * FisheryProxy. All holds one shared entity per type, which reads its tier, level and reforges
 * from that data on each access, so a change shows at once. Upgrade, BreakThrough and Reforge
 * check their condition, then pay, and only then write. Reforge leaves a pending roll that does
 * not count in Bonuses until ReplaceReforge makes it effective.
 */
namespace Game.Modes.Fishing;

/// <summary>The player's one piece of a type of tackle. It keeps nothing itself, and every operation checks and pays.</summary>
public sealed class TackleEntity(TackleType type)
{
    private const int Pearl = GameConstants.CURRENCY_TYPE_FISH_PEARL;
    private const int FirstRodID = 11602101;
    private const int IDsPerType = 100;

    private readonly string _idKey = $"fish_tackle_{(int)type}";
    private readonly string _levelKey = $"fish_tackle_level_{(int)type}";

    public static IReadOnlyList<TackleEntity> All { get; } = [.. Enum.GetValues<TackleType>().Select(type => new TackleEntity(type))];

    public TackleType Type => type;

    /// <summary>
    /// Without a saved ID that has a row, the piece falls back to the first tier of its type:
    /// 11602101 for the rod, 11602201 for the hook, 11602501 for the boat.
    /// </summary>
    public TackleTable Table => Rows<TackleTable>.Find(Data.Dict.IntDict.GetValueOrDefault(_idKey))
        ?? Rows<TackleTable>.Get(FirstRodID + ((type - TackleType.Rod) * IDsPerType));

    /// <summary>
    /// A missing level reads as 0 and is raised to 1; one above the tier's maximum is lowered to
    /// it.
    /// </summary>
    public int Level => Math.Clamp(Data.Dict.IntDict.GetValueOrDefault(_levelKey), 1, Table.MaxLevel);

    public bool IsFullLevel => Level >= Table.MaxLevel;

    public List<FishingBonus> PendingReforges => Read(Data.Tackle.PendingReforgeAttr);

    public List<FishingBonus> EffectiveReforges => Read(Data.Tackle.EffectiveReforgeAttr);

    public IEnumerable<FishingBonus> Bonuses => Table.BonusesAt(Level).Concat(EffectiveReforges);

    /// <summary>
    /// Tuples compare the tier first and the level only on a tie. With an unlock at tier 2, level
    /// 10, tier 3 at level 1 is open, but tier 2 at level 9 is not.
    /// </summary>
    public bool IsReforgeOpen => (Table.Quality, Level)
        .CompareTo((FishBaseConfig.Int(FishParameter.ReforgeUnlock), FishBaseConfig.Int(FishParameter.ReforgeUnlock, 2))) >= 0;

    /// <summary>
    /// Leaves the price out, so a piece can be ready while the player lacks the pearls;
    /// CanBreakThrough adds that check.
    /// </summary>
    public bool IsReadyToBreakThrough => IsFullLevel && Table.Next != null
        && Table.Tasks.All(task => TaskSystem.GetInstance().TaskCheckFunction.Check(task, TaskModuleEnum.FishTackleTask));

    public bool CanBreakThrough => IsReadyToBreakThrough && Wallet.CanAfford(Pearl, Table.BreakCost);

    private static RTSFishery Data => FisheryProxy.GetInstance().Data;

    private static CoinProxy Wallet => CoinProxy.GetInstance();

    /// <summary>
    /// Indexes by position, which works only while the TackleType values run from Rod without gaps.
    /// </summary>
    public static TackleEntity Of(TackleType type) => All[type - TackleType.Rod];

    public static bool ShowTackleRedpoint() => All.Exists(static piece => piece.CanBreakThrough);

    /// <summary>The bonuses of this level, each beside that of the next one.</summary>
    public List<TackleProperty> GetFormatedProperties() => IsFullLevel
        ? Compare(null, Table.Next == null ? null : Localization.Format("渔具界面文字key12"))
        : Compare(Table.BonusesAt(Level + 1));

    /// <summary>The bonuses of this level, each beside that of the next tier once it is near.</summary>
    public List<TackleProperty> GetBreakthroughProperties() => Compare(IsFullLevel ? Table.Next?.BonusesAt(1) : null);

    public bool Upgrade()
    {
        // Both are read before paying: the price belongs to the level being left, and the event
        // reports the balance before the purchase.
        var (price, held) = (Table.GetUpgradePrice(Level), Wallet.GetNumber(Pearl));
        // The full-level test comes first, so that nothing is spent on a piece that cannot rise.
        if (IsFullLevel || !Wallet.TrySpend(Pearl, price, CurrencyObtainPass.钓鱼_渔具_升级))
        {
            return false;
        }

        Data.Dict.IntDict[_levelKey] = Level + 1;
        BIEventHelper.SendEvent("NewFishTackle",
            ("Tackle_id", (int)type), ("Rank", Table.Quality), ("LV", Level), ("Cost_coin", price), ("Hold_coin", held));
        Announce(FishGearStep.Strengthened);
        return true;
    }

    public bool BreakThrough()
    {
        if (!IsReadyToBreakThrough || !Wallet.TrySpend(Pearl, Table.BreakCost, CurrencyObtainPass.钓鱼_渔具_突破))
        {
            return false;
        }

        // Must run before the new ID is saved, because Table would then give the tasks of the next
        // tier.
        Array.ForEach(Table.Tasks, task => AllTaskProxy.GetInstance().DeactivateTask(TaskModuleEnum.FishTackleTask, task));
        (Data.Dict.IntDict[_idKey], Data.Dict.IntDict[_levelKey]) = (Table.ID + 1, 1);
        // Announced after the save, so that a listener reading the piece sees its new tier at
        // level 1.
        Announce(FishGearStep.BrokenThrough);
        return true;
    }

    /// <summary>Rolls bonuses that count only once they are accepted.</summary>
    public bool Reforge()
    {
        if (!IsReforgeOpen || !Wallet.TrySpend(Pearl, Table.GrindingPrice, CurrencyObtainPass.钓鱼_渔具_洗炼))
        {
            return false;
        }

        // Overwrites an earlier roll that was not accepted; the effective bonuses stay as they
        // are.
        Data.Tackle.PendingReforgeAttr[(int)type] = Rows<FishReforgeGroupTable>.Get(Table.GrindingID).RandomForgeIds();
        BIEventHelper.SendFishTackle(FishGearStep.Reforged, type);
        return true;
    }

    /// <summary>
    /// Moves the pending roll over the effective one, so a second call without a new Reforge
    /// returns false.
    /// </summary>
    public bool ReplaceReforge()
    {
        if (!Data.Tackle.PendingReforgeAttr.TryGetValue((int)type, out var pending))
        {
            return false;
        }

        Data.Tackle.PendingReforgeAttr.Remove((int)type);
        Data.Tackle.EffectiveReforgeAttr[(int)type] = pending;
        return true;
    }

    /// <summary>
    /// Matches bonuses by key, not position. One without a counterpart shows the fallback text, or
    /// null if there is none.
    /// </summary>
    private List<TackleProperty> Compare(FishingBonus[]? next, string? otherwise = null) => [.. Table.BonusesAt(Level).Select(bonus =>
        new TackleProperty(bonus, next?.Where(each => each.Key == bonus.Key).Select(each => each.Text).FirstOrDefault() ?? otherwise))];

    private void Announce(FishGearStep step)
    {
        MSG_FISHTACKLE_CHANCED.Post(type);
        BIEventHelper.SendFishTackle(step, type);
    }

    /// <summary>
    /// A type without saved reforges gives an empty list, and entries whose fish_forge row no
    /// longer exists are skipped.
    /// </summary>
    private List<FishingBonus> Read(KwdDictionary<int, KwdList<RTSIntFloat>> reforges) =>
        [.. from entry in reforges.GetValueOrDefault((int)type)?.AsEnumerable() ?? []
            let forge = Rows<FishReforgeTable>.Find(entry.IntValue)
            where forge != null
            select new FishingBonus(forge.ForgeAttributeID, entry.FloatValue)];
}
