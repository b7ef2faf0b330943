namespace Game.Modes.Towers;

/// <summary>
/// The four weak spots of a layer. Each asks for a constellation and works while a hero of it is in the team:
/// the first such hero serves the first slot that asks, the second the second.
/// </summary>
public sealed class TowerBuffs
{
    public const int NoSlot = -1;

    private const int FreeWeightsConfig = 407;
    private const int PriceConfig = 408;

    private readonly List<int> _equipped = [];

    public static int[] Slots { get; } = [0, 1, 2, 3];

    /// <summary>In blue diamonds.</summary>
    public static int RerollPrice => BaseConfig.Int(PriceConfig, 2);

    private static TowerProxy Store => TowerProxy.GetInstance();

    private static SkillmentSystem Skills => SystemsManager.GetInstance().skillmentSystem;

    public TowerBuffTableData? GetBuff(int slot) => Rows<TowerBuffTableData>.Find(Store.Buffs.GetValueOrDefault(slot));

    public SkillData? GetSkill(int slot) => GetBuff(slot) is { } buff ? SkillConfig.GetSkillData(buff.GetSkillId(slot)) : null;

    /// <summary>The slot that the hero at a place of the team switches on.</summary>
    public int SlotOf(int place)
    {
        var team = Store.GetRoleIds().ConvertAll(ConstellationOf);
        var earlier = team.Take(place).Count(constellation => constellation == team[place]);
        return Slots.Where(slot => Store.Constellations.GetValueOrDefault(slot) == team[place]).Skip(earlier).FirstOrDefault(NoSlot);
    }

    public string DescribePlace(int place) =>
        SlotOf(place) is not NoSlot and var slot ? Localization.Format("爬塔弱点本地化08", slot + 1) : Localization.Format("爬塔弱点本地化09");

    public bool ActiveSkill(int slot) => Enumerable.Range(0, Store.GetRoleIds().Count).Any(place => SlotOf(place) == slot);

    /// <summary>By what share the weak spots at work change an attribute of the defenders.</summary>
    public float GetAllActiveSkillValue(int attributeID) =>
        ActiveSkills().Where(skill => skill.GetGetAttributeType() == attributeID).Sum(skill => skill.GetBuffValue(1));

    public void FillEmptySlots()
    {
        foreach (var slot in Slots.Where(slot => GetBuff(slot) is null))
        {
            Roll(slot, isPaid: false);
        }
    }

    /// <summary>Buys another weak spot, at least as good, for another constellation.</summary>
    public bool Reroll(int slot)
    {
        if (!CoinProxy.GetInstance().TrySpend(GameConstants.CURRENCY_TYPE_BLUE_DIAMOND, RerollPrice, CurrencyObtainPass.刷新爬塔Buff))
        {
            return false;
        }

        var before = Store.Buffs.GetValueOrDefault(slot);
        Roll(slot, isPaid: true);
        BIEventHelper.SendTowerWake(slot, RerollPrice, before);
        return true;
    }

    public void EquipSkill() => _equipped.AddRange(ActiveSkills().Select(skill => skill.id).Where(Skills.EquipByTemporary));

    public void UnEquipSkill()
    {
        _equipped.ForEach(skillID => Skills.UnequipByTemporary(skillID));
        _equipped.Clear();
    }

    private static string ConstellationOf(int roleID) => RoleTableDatas.GetInstance().GetRoleTableData(roleID)?.collectionID ?? "";

    private static T? Draw<T>(IEnumerable<T> candidates, Func<T, int> weight) where T : class
    {
        var list = candidates.ToList();
        return list.ElementAtOrDefault(Math.Max(0, WeightedDraw.Index(list, weight)));
    }

    private IEnumerable<SkillData> ActiveSkills() => Slots.Where(ActiveSkill).Select(GetSkill).OfType<SkillData>();

    // Constellations lean towards the heroes that the player has; a paid roll counts nothing else.
    private void Roll(int slot, bool isPaid)
    {
        var old = GetBuff(slot);
        var buffs = Rows<TowerBuffTableData>.All.Where(buff => buff != old && buff.quality >= (old?.quality ?? 0));
        Store.Buffs[slot] = (Draw(buffs, buff => isPaid ? buff.payProbability : buff.freeProbability) ?? old)?.ID ?? 0;

        var groups = Rows<ConstellationRow>.All.ToList();
        var others = groups.Where(group => $"{group.ID}" != Store.Constellations.GetValueOrDefault(slot));
        var drawn = Draw(others, group => group.RoleIDs.Count(RoleProxy.GetInstance().IsOwnThisRole)
            + (isPaid ? 0 : BaseConfig.Int(FreeWeightsConfig, groups.IndexOf(group) + 1)));
        Store.Constellations[slot] = $"{drawn?.ID}";
    }
}
