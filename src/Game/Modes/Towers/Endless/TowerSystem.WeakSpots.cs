namespace Game.Modes.Towers;

/// <summary>
/// The four weak spots of a layer. Each asks for a constellation and works while enough of the team's heroes belong to it: the first such
/// hero serves the first slot that asks, the second the second.
/// </summary>
public sealed partial class TowerSystem
{
    public const int AdID = 125;
    public const int NoSlot = -1;

    private const int PriceConfig = 408;
    private const int NoBuff = 99;

    private readonly List<int> _equipped = [];

    public enum WeightType
    {
        Free = 1,
        Pay = 2,
    }

    public static int[] Slots { get; } = [0, 1, 2, 3];

    /// <summary>What an empty slot costs, in blue diamonds.</summary>
    public static int FillPrice => BaseConfig.Int(PriceConfig);

    /// <summary>In blue diamonds.</summary>
    public static int RerollPrice => BaseConfig.Int(PriceConfig, 2);

    private static SkillmentSystem Skills => SystemsManager.GetInstance().skillmentSystem;

    public static TowerBuffTableData? GetBuffConfig(int towerBuffId) => Rows<TowerBuffTableData>.Find(towerBuffId);

    /// <summary>The skill of the weak spot in a slot; null while the slot is empty.</summary>
    public static SkillData? GetSkill(int slot) =>
        GetBuffConfig(Store.Buffs.GetValueOrDefault(slot)) is { } buff ? SkillConfig.GetSkillData(buff.GetSkillId(slot)) : null;

    /// <summary>A constellation that has left the table counts as none.</summary>
    public static bool IsFilled(int slot) => Rows<CollectionGroupTableData>.Find(Store.Constellations.GetValueOrDefault(slot)) != null;

    public bool ActiveSkill(int slot)
    {
        if (!Store.Constellations.TryGetValue(slot, out var constellation))
        {
            return false;
        }

        var have = Store.GetRoleIds().Count(roleID => ConstellationOf(roleID) == constellation);
        return have > 0 && have >= Slots.Count(other => other <= slot && Store.Constellations.GetValueOrDefault(other) == constellation);
    }

    /// <summary>The slot that the hero at a place of the team switches on.</summary>
    public int SlotOf(int place)
    {
        var team = Store.GetRoleIds().ConvertAll(ConstellationOf);
        var earlier = team.Take(place).Count(constellation => constellation == team[place]);
        return Slots.Where(slot => Store.Constellations.GetValueOrDefault(slot) == team[place]).Skip(earlier).FirstOrDefault(NoSlot);
    }

    public string DescribePlace(int place) =>
        SlotOf(place) is not NoSlot and var slot ? Localization.Format("爬塔弱点本地化08", slot + 1) : Localization.Format("爬塔弱点本地化09");

    /// <summary>By what share the weak spots at work change an attribute of the defenders.</summary>
    public float GetAllActiveSkillValue(int attributeID) =>
        ActiveSkills().Where(skill => skill.GetGetAttributeType() == attributeID).Sum(skill => skill.GetBuffValue(1));

    public void EquipSkill() => _equipped.AddRange(ActiveSkills().Select(skill => skill.id).Where(Skills.EquipByTemporary));

    /// <summary>Takes the weak spots back out of the fight, and reports how it ended if it has.</summary>
    public void UnEquipSkill(TowerResult type)
    {
        if (type != TowerResult.HeroFell)
        {
            BIEventHelper.SendTowerResult(type);
        }

        _equipped.ForEach(skillID => Skills.UnequipByTemporary(skillID));
        _equipped.Clear();
    }

    public void FillEmptySlots()
    {
        foreach (var slot in Slots.Where(slot => !IsFilled(slot)))
        {
            GetRandomTowerFoible(WeightType.Free, slot, quality: 0);
        }
    }

    /// <summary>Fills an empty slot for blue diamonds; false if the player is short of them.</summary>
    public bool BuyFoible(int slot)
    {
        if (IsFilled(slot))
        {
            return true;
        }

        if (!TryPay(FillPrice))
        {
            return false;
        }

        GetRandomTowerFoible(WeightType.Pay, slot, quality: 0);
        BIEventHelper.SendTowerWake(slot, isReroll: false, FillPrice, NoBuff);
        return true;
    }

    /// <summary>Fills an empty slot for a video.</summary>
    public void WatchForFoible(int slot, Action onFilled) => AdSystem.GetInstance().PlayAd(AdID, () =>
    {
        if (!IsFilled(slot))
        {
            GetRandomTowerFoible(WeightType.Free, slot, quality: 0);
            BIEventHelper.SendTowerWake(slot, isReroll: false, price: 0, NoBuff);
            onFilled();
        }
    });

    /// <summary>Buys another weak spot, at least as good, for another constellation.</summary>
    public bool Reroll(int slot)
    {
        if (!TryPay(RerollPrice))
        {
            return false;
        }

        var before = Store.Buffs.GetValueOrDefault(slot);
        GetRandomTowerFoible(WeightType.Pay, slot, GetBuffConfig(before)?.quality ?? 0);
        BIEventHelper.SendTowerWake(slot, isReroll: true, RerollPrice, before);
        return true;
    }

    public void GetRandomTowerFoible(WeightType type, int slot, int quality)
    {
        GetRandomTowerBuff(type, quality, slot);
        GetRandomConstellation(type, slot);
    }

    private static bool TryPay(int price) =>
        CoinProxy.GetInstance().TrySpend(GameConstants.CURRENCY_TYPE_BLUE_DIAMOND, price, CurrencyObtainPass.刷新爬塔Buff);

    private static void GetRandomTowerBuff(WeightType type, int quality, int slot)
    {
        var current = Store.Buffs.GetValueOrDefault(slot);
        var buffs = Rows<TowerBuffTableData>.All.Where(buff => buff.ID != current && buff.quality >= quality).ToList();
        if (buffs.Count == 0)
        {
            Log.Error($"TowerSystem:   quality{quality}只有一个  ");
            return;
        }

        if (WeightedDraw.Index(buffs, buff => type == WeightType.Pay ? buff.payProbability : buff.freeProbability) is >= 0 and var drawn)
        {
            Store.Buffs[slot] = buffs[drawn].ID;
        }
    }

    // Constellations lean towards the heroes that the player has; a paid roll counts nothing else.
    private static void GetRandomConstellation(WeightType type, int slot)
    {
        var owned = RoleTableDatas.GetInstance().roleTableDatas.Keys.Where(RoleProxy.GetInstance().IsOwnThisRole)
            .Select(ConstellationOf).ToList();
        var others = TowerTableDatas.constellationAdd.FindAll(group => group.ID != Store.Constellations.GetValueOrDefault(slot));
        Store.Constellations[slot] = WeightedDraw.Pick(
            others, group => owned.Count(id => id == group.ID) + (type == WeightType.Free ? group.FreeWeight : 0)).ID;
    }

    // Only a hero of the star map has a constellation.
    private static string ConstellationOf(int roleID) =>
        Rows<CollectionTableData>.Find(roleID) is null ? "" : RoleTableDatas.GetInstance().GetRoleTableData(roleID)?.collectionID ?? "";

    private IEnumerable<SkillData> ActiveSkills() => Slots.Where(ActiveSkill).Select(GetSkill).OfType<SkillData>();
}
