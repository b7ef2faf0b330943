/*
 * Runs relics from digging up to break-through, charging through CoinProxy and saving through
 * RemainMember and RemainProxyLogic. PassInStorageData has to come before InitParameters, whose
 * Refill reads the saved levels. Refill rebuilds the attribute contributions from scratch, so the
 * methods here that change a level or a lock call it afterwards. Skills take another path: Equip
 * swaps them in the SkillmentSystem when a place gets a relic. The _ActivityTheme methods charge
 * nothing.
 */
using static Game.Config.GameConstants;

namespace Game.Growth;

/// <summary>Digs up, levels and equips relics. Every relic owned adds attributes; the one equipped in each cell adds its skills.</summary>
public sealed class RemainSystem(SkillmentSystem skillmentSystem, int enableEquipRemainCount)
    : BaseSystem(SystemType_AttributeRelated.RemainSystem)
{
    /// <summary>The third attribute of a relic counts, but is not listed.</summary>
    public const int ListedAttributes = 2;

    public const string RangeTable = "remains_attribute";

    private const int RemainsPerCell = 4;
    private const CurrencyObtainPass Pass = CurrencyObtainPass.遗物;

    public int EnableEquipRemainCount => enableEquipRemainCount;

    public RemainProxyLogic ProxyLogic { get; } = new();

    /// <summary>
    /// Built at first use and then kept. IsEquipped compares members by reference and depends on
    /// that. They read their state from ProxyLogic at each access, so new storage needs no new
    /// list.
    /// </summary>
    public List<RemainMember> remains => field ??= [.. Rows<RemainRow>.All.Select(row => new RemainMember(row, ProxyLogic))];

    public IEnumerable<int> Places => Enumerable.Range(1, EnableEquipRemainCount);

    private static CoinProxy Wallet => CoinProxy.GetInstance();

    /// <summary>The row that holds the values of a level: the first whose id is above it, or the last.</summary>
    public static int GetLevelRangeTableId(int level)
    {
        var last = 0;
        foreach (var row in TableDatas.GetRows(RangeTable))
        {
            last = row.IntID;
            // With ids 10, 20 and 30, level 9 gives 10, level 10 already gives 20, and level 35
            // keeps the last, 30. This needs rows in ascending order; an empty table gives 0.
            if (last > level)
            {
                break;
            }
        }

        return last;
    }

    public void PassInStorageData(RTSRemain model) => ProxyLogic.PassInStorageData(model);

    public override void InitParameters()
    {
        base.InitParameters();
        Refill();
    }

    public RemainMember? FindRemainMember(int id) => remains.Find(remain => remain.id == id);

    public List<RemainMember> GetCellRemains(int cell) => remains.FindAll(remain => remain.Row.Cell == cell);

    public List<RemainMember> GetUnlockedRemains() => remains.FindAll(remain => !remain.locked);

    public int GetUnlockedRemainsCount() => remains.Count(static remain => !remain.locked);

    public int GetTotalRemainsCount() => remains.Count;

    public bool IsAllRemainsObtained() => GetUnlockedRemainsCount() == remains.Count;

    public int GetMaxRemainLevel()
    {
        var highest = 0;
        foreach (var remain in remains)
        {
            highest = Math.Max(highest, remain.level);
        }

        return highest;
    }

    // Running auras ask for their levels in every frame.
    public int GetRemainLevel(int skillId)
    {
        foreach (var remain in remains)
        {
            if (remain.Row.SkillID == skillId)
            {
                return remain.level;
            }
        }

        // An id that is no relic's SkillID counts as level 1, whereas a relic still buried has
        // answered 0 above.
        return 1;
    }

    /// <summary>
    /// A system that is not open counts as complete. Full means at the cap of the present
    /// break-through, not of the last one.
    /// </summary>
    public bool HasAllAndMaxLevel() => !SystemManagement.IsSystemOpen(SystemIds.Remains) || remains.TrueForAll(remain => remain.fullLevel);

    /// <summary>
    /// An empty place is saved as 0, which finds no relic as long as no row has the id 0, and so
    /// gives null.
    /// </summary>
    public RemainMember? EquippedAt(int place) => FindRemainMember(ProxyLogic.GetEquipped(place));

    public bool IsEquipped(RemainMember remain) => Places.Any(place => EquippedAt(place) == remain);

    public bool IsCellActivated(int cell) => remains.Exists(remain => remain.Row.Cell == cell && !remain.locked);

    public List<RemainCell> GetAllCellInfo() => [.. Places.Select(GetCellInfo)];

    /// <summary>The listed attributes of a relic, by id; one that is still buried shows those of its first level.</summary>
    public List<(int AttributeID, float Value)> GetRemainAttributes(int id, int levelsAhead = 0) =>
        FindRemainMember(id) is not { } remain
            ? []
            :
            [
                .. remain.Row.Marks.Take(ListedAttributes).Select((mark, index) =>
                    (mark.affectedAttributeID, remain.GetAttrValue(index, Math.Max(1, remain.level) + levelsAhead))),
            ];

    /// <summary>
    /// Values for the same attribute are added across relics: 5 from one and 7 from another are
    /// listed as 12.
    /// </summary>
    public List<(int AttributeID, float Value)> GetSumOfUnlockedRemainsAttributes() =>
    [
        .. from remain in GetUnlockedRemains()
           from attribute in GetRemainAttributes(remain.id)
           group attribute.Value by attribute.AttributeID into same
           select (same.Key, same.Sum()),
    ];

    /// <summary>
    /// The row is that of the next relic: with 3 found, row 4 sets the price. Zero means that there
    /// is no such row, so callers ask IsAllRemainsObtained first.
    /// </summary>
    public OperationData GetDrawPrice() => TableDatas.TryGetRow("remains_acquire", GetUnlockedRemainsCount() + 1, out var row)
        ? OperationData.Create(row.Float("Gain"), row.Int("Gain_Power"))
        : OperationData.Zero;

    public bool CanDrawRemain() => !IsAllRemainsObtained() && Wallet.CanAfford(CURRENCY_TYPE_REMAINS, GetDrawPrice());

    /// <summary>The cells fill one after the other.</summary>
    public RemainMember? DrawRemain()
    {
        // Nothing is spent once all are found, and past this point at least one relic is still
        // buried.
        if (IsAllRemainsObtained() || !Wallet.TrySpend(CURRENCY_TYPE_REMAINS, GetDrawPrice(), Pass))
        {
            return null;
        }

        var buried = remains.FindAll(remain => remain.locked);
        // Whole division: 0 to 3 relics found give cell 1, and the fourth moves on to cell 2.
        var cell = GetUnlockedRemainsCount() / RemainsPerCell + 1;
        // The count can point to a cell with nothing left in it, for instance when the activity
        // has handed out relics of other cells. Then any buried relic may come up, so Pick does
        // not get an empty list.
        var found = Rng.Pick(buried.FindAll(remain => remain.Row.Cell == cell) is { Count: > 0 } inCell ? inCell : buried);
        found.Unlock();
        // The first relic of a cell goes on show by itself; a later one leaves the player's choice
        // alone.
        if (EquippedAt(found.Row.Cell) == null)
        {
            Equip(found, found.Row.Cell);
        }

        Refill();
        return found;
    }

    public bool EquipRemain(int remainId)
    {
        if (FindRemainMember(remainId) is not { locked: false } remain)
        {
            return false;
        }

        Equip(remain, remain.Row.Cell);
        return true;
    }

    /// <summary>Nothing at the level cap.</summary>
    public OperationData GetUpgradePrice(int id) =>
        FindRemainMember(id) is { fullLevel: false } remain && TableDatas.TryGetRow("remains_lv", remain.level + 1, out var prices)
            ? OperationData.Create(prices.Float($"Cell{remain.Row.Cell}Consume"), prices.Int($"Cell{remain.Row.Cell}Consume_Power"))
            : OperationData.Zero;

    public bool UpgradeRemain(int id)
    {
        // The cap is checked before paying because GetUpgradePrice answers Zero there. The price
        // is that of the level to come, so it has to be taken before the level rises: a relic at
        // level 4 pays row 5.
        if (FindRemainMember(id) is not { locked: false, fullLevel: false } remain
            || !Wallet.TrySpend(CURRENCY_TYPE_REMAINS, GetUpgradePrice(id), Pass))
        {
            return false;
        }

        remain.level++;
        Refill();
        BIEventHelper.SendRemain(GetUnlockedRemains());
        return true;
    }

    public long GetBreakThroughPrice(int id) => FindRemainMember(id) is { locked: false } remain ? remain.breakthroughPrice : 0;

    public bool CanBreakThroughRemain(int id) =>
        FindRemainMember(id) is { locked: false, fullLevel: true, fullBreakthrough: false };

    public bool BreakThroughRemain(int id)
    {
        if (FindRemainMember(id) is not { locked: false, fullBreakthrough: false } remain
            || !Wallet.TrySpend(CURRENCY_TYPE_BREAK_THROUGH_CRYSTAL, GetBreakThroughPrice(id), Pass))
        {
            return false;
        }

        // No Refill follows: this moves the level cap, while attribute values depend on the level
        // alone.
        remain.breakthroughLevel++;
        BIEventHelper.SendRemain(GetUnlockedRemains());
        return true;
    }

    /// <summary>The themed activity hands relics out, and fills its places in order whatever their cell.</summary>
    public void AddRemain_ActivityTheme(int id)
    {
        // A relic already owned is left as it is, since Unlock would put its level back to 1.
        if (FindRemainMember(id) is not { locked: true } remain)
        {
            return;
        }

        remain.Unlock();
        // Comes after Unlock because a locked relic is refused. If no place is free the relic is
        // still owned, and Refill counts it.
        EquipRemain_ActivityTheme(id);
        Refill();
    }

    /// <summary>Shows the relic at the first free place; false when there is none.</summary>
    public bool EquipRemain_ActivityTheme(int remainId)
    {
        // Places start at 1, so the 0 that FirstOrDefault gives can only mean that none is free.
        if (FindRemainMember(remainId) is not { locked: false } remain
            || Places.FirstOrDefault(place => EquippedAt(place) == null) is not (> 0 and var free))
        {
            return false;
        }

        Equip(remain, free);
        return true;
    }

    public bool SetRemainLevel_ActivityTheme(int id, int level)
    {
        if (FindRemainMember(id) is not { locked: false } remain)
        {
            return false;
        }

        remain.level = level;
        Refill();
        return true;
    }

    private RemainCell GetCellInfo(int place)
    {
        // The cell's first relic lends its name and the picture for an empty place. Each place
        // needs at least one relic with that cell number, or the index fails.
        var (first, shown) = (GetCellRemains(place)[0].Row, EquippedAt(place));
        return new RemainCell(place, first.CellName, shown?.Row.Icon ?? first.CellIcon, shown, !IsCellActivated(place));
    }

    private void Equip(RemainMember remain, int place)
    {
        // The old skills go before the new id is saved, because EquippedAt reads the saved id and
        // would afterwards name the new relic. An empty place has none to take off.
        foreach (var skill in EquippedAt(place)?.Row.SkillIds ?? [])
        {
            skillmentSystem.UnequipBySystem(skill);
        }

        ProxyLogic.SaveEquipped(place, remain.id);
        foreach (var skill in remain.Row.SkillIds)
        {
            skillmentSystem.EquipBySystem(skill);
        }
    }

    private void Refill()
    {
        // Without this, a second run would count each relic again on top of the first.
        ClearContributions();
        foreach (var remain in GetUnlockedRemains())
        {
            // Takes all marks, including the third, which GetRemainAttributes leaves out.
            foreach (var (index, mark) in remain.Row.Marks.Index())
            {
                Contribute(mark, remain.GetAttrValue(index, remain.level));
            }
        }

        ReportAll();
    }
}
