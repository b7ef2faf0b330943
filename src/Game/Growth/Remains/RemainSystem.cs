using static Game.Config.GameConstants;

namespace Game.Growth;

/// <summary>Digs up, levels and equips relics. Every relic owned adds attributes; the one equipped in each cell adds its skills.</summary>
public sealed class RemainSystem(SkillmentSystem skillmentSystem, int enableEquipRemainCount)
    : BaseSystem(SystemType_AttributeRelated.RemainSystem)
{
    /// <summary>The third attribute of a relic counts, but is not listed.</summary>
    public const int ListedAttributes = 2;

    private const int RemainsPerCell = 4;
    private const CurrencyObtainPass Pass = CurrencyObtainPass.遗物;

    private readonly DictStorageHelper _keys = new(new RTSCommonDict());

    public int EnableEquipRemainCount => enableEquipRemainCount;

    public List<RemainMember> remains => field ??= [.. Rows<RemainRow>.All.Select(row => new RemainMember(row, _keys))];

    public IEnumerable<int> Places => Enumerable.Range(1, EnableEquipRemainCount);

    private static CoinProxy Wallet => CoinProxy.GetInstance();

    public void PassInStorageData(RTSRemain model) => _keys.SetStorage(model.Dict);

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

    public int GetRemainLevel(int skillId) => remains.Find(remain => remain.Row.SkillID == skillId)?.level ?? 1;

    public bool HasAllAndMaxLevel() => !SystemManagement.IsSystemOpen(SystemIds.Remains) || remains.TrueForAll(remain => remain.fullLevel);

    public RemainMember? EquippedAt(int place) => FindRemainMember(_keys.GetInt(PlaceKey(place)));

    public bool IsEquipped(RemainMember remain) => Places.Any(place => EquippedAt(place) == remain);

    public List<(int AttributeID, float Value)> GetSumOfUnlockedRemainsAttributes() =>
    [
        .. from remain in GetUnlockedRemains()
           from index in Enumerable.Range(0, ListedAttributes)
           group remain.GetAttrValue(index, remain.level) by remain.Row.Marks[index].affectedAttributeID into same
           select (same.Key, same.Sum()),
    ];

    public OperationData GetDrawPrice() => TableDatas.TryGetRow("remains_acquire", GetUnlockedRemainsCount() + 1, out var row)
        ? OperationData.Create(row.Float("Gain"), row.Int("Gain_Power"))
        : OperationData.Zero;

    public bool CanDrawRemain() => !IsAllRemainsObtained() && Wallet.CanAfford(CURRENCY_TYPE_REMAINS, GetDrawPrice());

    /// <summary>The cells fill one after the other.</summary>
    public RemainMember? DrawRemain()
    {
        if (IsAllRemainsObtained() || !Wallet.TrySpend(CURRENCY_TYPE_REMAINS, GetDrawPrice(), Pass))
        {
            return null;
        }

        var buried = remains.FindAll(remain => remain.locked);
        var cell = GetUnlockedRemainsCount() / RemainsPerCell + 1;
        var found = Rng.Pick(buried.FindAll(remain => remain.Row.Cell == cell) is { Count: > 0 } inCell ? inCell : buried);
        found.Unlock();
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

    public bool UpgradeRemain(int id)
    {
        if (FindRemainMember(id) is not { locked: false, fullLevel: false } remain
            || !Wallet.TrySpend(CURRENCY_TYPE_REMAINS, remain.UpgradePrice, Pass))
        {
            return false;
        }

        remain.level++;
        Refill();
        BIEventHelper.SendRemain(GetUnlockedRemains());
        return true;
    }

    public bool BreakThroughRemain(int id)
    {
        if (FindRemainMember(id) is not { locked: false, fullBreakthrough: false } remain
            || !Wallet.TrySpend(CURRENCY_TYPE_BREAK_THROUGH_CRYSTAL, remain.breakthroughPrice, Pass))
        {
            return false;
        }

        remain.breakthroughLevel++;
        BIEventHelper.SendRemain(GetUnlockedRemains());
        return true;
    }

    /// <summary>The themed activity hands relics out, and fills its places in order whatever their cell.</summary>
    public void AddRemain_ActivityTheme(int id)
    {
        if (FindRemainMember(id) is not { locked: true } remain)
        {
            return;
        }

        remain.Unlock();
        if (Places.FirstOrDefault(place => EquippedAt(place) == null) is > 0 and var free)
        {
            Equip(remain, free);
        }

        Refill();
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

    private static string PlaceKey(int place) => $"equippedRemain_{place}";

    private void Equip(RemainMember remain, int place)
    {
        foreach (var skill in EquippedAt(place)?.Row.SkillIds ?? [])
        {
            skillmentSystem.UnequipBySystem(skill);
        }

        _keys.SetInt(PlaceKey(place), remain.id);
        foreach (var skill in remain.Row.SkillIds)
        {
            skillmentSystem.EquipBySystem(skill);
        }
    }

    private void Refill()
    {
        ClearContributions();
        foreach (var remain in GetUnlockedRemains())
        {
            foreach (var (index, mark) in remain.Row.Marks.Index())
            {
                Contribute(mark, remain.GetAttrValue(index, remain.level));
            }
        }

        ReportAll();
    }
}
