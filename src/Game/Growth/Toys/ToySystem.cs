/*
 * Changes the player's toys and turns the carried ones into attribute bonuses and a skill. The
 * toys lie in ToyProxy, prices and limits in the tables. A purchase of levels ends in Refill,
 * which rebuilds the bonuses; equipping, unequipping and merging end in ToySkillChanged, which
 * swaps the skill and then refills. New code that changes a toy's carrier or quality has to end
 * there too, or skill and bonuses stay as they were. The static methods are the formulas, sort
 * orders and analytics events that the toy views share.
 */
using static Game.Config.GameConstants;

namespace Game.Growth;

/// <summary>
/// Levels, merges and hands out toys. Every carried toy helps the team; that of the hero in front also gives its quirks and its skill.
/// </summary>
public sealed class ToySystem() : BaseSystem(SystemType_AttributeRelated.ToySystem)
{
    /// <summary>The quality from which a toy's first, second and third quirk works.</summary>
    public static readonly int[] QualityLimit = [1, 4, 6];

    private const int CapacityConfig = 1002001;
    private const int MergeBackConfig = 1002002;
    private const int GrowthConfig = 412;
    private const CurrencyObtainPass Pass = CurrencyObtainPass.强化玩具;

    public static int BagCapacity => BaseConfig.Int(CapacityConfig);

    /// <summary>The share of the keys wound into merged toys that comes back.</summary>
    public static float MergeBack => BaseConfig.Float(MergeBackConfig);

    private static ToyProxy Store => ToyProxy.GetInstance();

    private static int CurrentRole => Player.GetInstance().CurrentRoleID;

    public static RewardLook LookOf(RTSToyItemData toy) => RewardLook.OfToy(toy.Id, toy.Quality) with
    {
        Count = LevelText(toy.Lv),
        Badge = TableDatas.TryGetRow("lead", toy.RoleId, out var carrier) ? carrier.Text("LeadIconSmall") : "",
    };

    public static string LevelText(int level) => Localization.Format("玩具系统界面文字key23", level);

    /// <summary>A bonus for the whole team, which grows by a factor or by a step as the configuration says.</summary>
    public static float CalculateAttribute(int lv, float baseValue, float increaseValue) => BaseConfig.Int(GrowthConfig) == 1
        ? baseValue * MathF.Pow(increaseValue, lv - 1)
        : CalculateAttributeOld(lv, baseValue, increaseValue);

    /// <summary>A quirk's bonus, which always grows by a step.</summary>
    public static float CalculateAttributeOld(int lv, float baseValue, float increaseValue) => baseValue + lv * increaseValue;

    /// <summary>
    /// The price of leaving level lv, so the first step already holds one increase: with base 10
    /// and increase 5, level 1 costs 15, level 2 costs 20 and level 3 costs 25.
    /// </summary>
    public static int CalculateCost(int lv, int baseValue, int increaseValue) => baseValue + lv * increaseValue;

    /// <summary>What a toy of this level has cost since its first.</summary>
    public static int CalculateTotalCost(int lv, int baseValue, int increaseValue) =>
        lv < 2 ? 0 : (lv - 1) * baseValue + increaseValue * lv * (lv - 1) / 2;

    /// <summary>
    /// Negated keys put high values first, and ties fall through to the next key. At equal level,
    /// qualities 4 and 2 give -4 and -2, so quality 4 leads.
    /// </summary>
    public static void SortByLevel(List<RTSToyItemData> toys) => Sort(toys, toy => (-toy.Lv, -toy.Quality, toy.Id));

    public static void SortByQuality(List<RTSToyItemData> toys) => Sort(toys, toy => (-toy.Quality, -toy.Lv, toy.Id));

    public static void SortById(List<RTSToyItemData> toys) => Sort(toys, toy => (toy.Id, -toy.Quality, -toy.Lv));

    /// <summary>
    /// The event carries the enum's number as text, so OpenMerge goes out as 5; renumbering
    /// ToyOperation would change what is counted.
    /// </summary>
    public static void SendToBI_Operate(ToyOperation type) => BIEventHelper.SendEvent("Toy", ("toy_type", $"{(int)type}"));

    public static void SendToBI_ToyLead() => BIEventHelper.SendEvent(
        "Toy",
        ("toy_lead", string.Concat(
            Store.Toys.Where(toy => toy.RoleId > 0).Select(toy => $"{toy.RoleId},{toy.Id},{toy.Quality},{toy.Lv}&"))));

    public static void SendToBI_ToyHave() =>
        BIEventHelper.SendEvent("Toy", ("toy_have", string.Concat(Store.Toys.Select(toy => $"{toy.Id},{toy.Quality},{toy.Lv}&"))));

    /// <summary>The price of all the levels that the wallet can pay, or of the next one if it can pay none.</summary>
    public static long PriceOfAffordableLevels(RTSToyItemData toy, ToyQuality quality)
    {
        var (funds, total) = (CoinProxy.GetInstance().GetNumber(CURRENCY_TYPE_TOY_WINDING), (long)quality.CostOf(toy.Lv));
        // The next level's price is in the total unchecked, so there is a price to show even for
        // an empty wallet. With base 10, increase 5, level 1, a distant limit and 50 in the
        // wallet, 15 and 20 make 35; another 25 would make 60, so 35 is returned.
        for (var level = toy.Lv + 1; level < quality.LevelUp_Limit && total + quality.CostOf(level) <= funds; level++)
        {
            total += quality.CostOf(level);
        }

        return total;
    }

    public override void InitParameters()
    {
        base.InitParameters();
        Refill();
    }

    public LvUpResultCode ToyLvUp(int instanceId) => BuyLevels(instanceId, most: 1);

    public LvUpResultCode ToyLvUpMax(int instanceId) => BuyLevels(instanceId, int.MaxValue);

    public void EquipToy(int instanceId, int roleId)
    {
        if (Store.GetToy(instanceId) is { } toy)
        {
            // The role's former toy is freed first: lookups by role stop at the first match, so a
            // second toy with the same RoleId would go unseen there. If it is the same toy, the
            // next line restores it.
            Store.GetToy(Store.EquipToyInstanceId(roleId))?.RoleId = -1;
            toy.RoleId = roleId;
            ToySkillChanged();
        }
    }

    public void UnequipToy(int instanceId, int roleId)
    {
        if (Store.GetToy(instanceId) is not { } toy)
        {
            return;
        }

        if (toy.RoleId == roleId)
        {
            toy.RoleId = -1;
        }
        else
        {
            Log.Error($"UnequipToy error {instanceId} {roleId}");
        }

        ToySkillChanged();
    }

    /// <summary>Makes three different toys of one quality into the first, one quality up.</summary>
    public MergeResult MergeToy(int outInstanceId, int inInstanceId1, int inInstanceId2)
    {
        int[] ids = [outInstanceId, inInstanceId1, inInstanceId2];
        // Repeated ids and ids without a toy drop out here, so the pattern below, which wants
        // exactly three, refuses them. Distinct keeps the order, so the kept toy is that of
        // outInstanceId.
        var toys = ids.Distinct().Select(id => Store.GetToy(id)).OfType<RTSToyItemData>().ToList();
        if (toys is not [{ Quality: < ToyQuality.Highest } kept, _, _] || toys.Exists(toy => toy.Quality != kept.Quality))
        {
            return new MergeResult();
        }

        // Worked out before level and quality change, since both decide the sum. With base 10 and
        // increase 5, a toy at level 4 has cost 15 + 20 + 25 = 60, and one at level 1 adds 0.
        var spent = ToyTableDatas.GetToyQuality(kept.Quality) is { } price
            ? toys.Sum(toy => CalculateTotalCost(toy.Lv, price.LevelUp_Value, price.LevelUp_Increase))
            : 0;
        var refund = (int)(MergeBack * spent);
        (kept.Lv, kept.Quality) = (1, kept.Quality + 1);
        Store.DeleteToy(inInstanceId1);
        Store.DeleteToy(inInstanceId2);
        if (refund > 0)
        {
            CoinProxy.GetInstance().Gain(CURRENCY_TYPE_TOY_WINDING, refund, Pass);
        }

        ToySkillChanged();
        return new MergeResult(result: true, refund, kept);
    }

    /// <summary>Brings skill and bonuses up to date after a toy or the hero in front has changed.</summary>
    public void ToySkillChanged()
    {
        var skills = SystemsManager.GetInstance().skillmentSystem;
        // The stored id still names the toy of the last call, so its skill is taken away before
        // the id is overwritten.
        if (ToyTableDatas.GetToyTemplate(Store.CurEquipedToyId) is { } before)
        {
            skills.UnequipBySystem(before.SkillId);
        }

        Store.CurEquipedToyId = Store.EquipToyId(CurrentRole);
        // A hero who carries a toy made for another Lead gets its bonuses but not its skill.
        if (ToyTableDatas.GetToyTemplate(Store.CurEquipedToyId) is { } now && now.Lead == CurrentRole)
        {
            skills.EquipBySystem(now.SkillId);
        }

        Refill();
    }

    /// <summary>
    /// Connects toys to the role screen and to the skill levels. The delegates ask the store when
    /// they are called, so they follow later changes without a new registration.
    /// </summary>
    [GameStep(GamePhase.Start, 18)]
    internal static void Join()
    {
        var slot = RoleFeatures.GetInstance().Toy;
        slot.ViewName = nameof(UIToyView);
        slot.Worn = roleId =>
            Store.EquipToyId(roleId) is > 0 and var toyId ? RewardLook.OfToy(toyId, Store.EquipToyQuality(roleId)) : null;
        slot.CreateModel = roleId => new UIToyModel(roleId);
        SkillLevels.GetInstance().Register(SystemEnum.TOY, skillId => Store.GetSkillLv(skillId));
    }

    private static void Sort(List<RTSToyItemData> toys, Func<RTSToyItemData, (int, int, int)> rank) =>
        toys.Sort((one, other) => rank(one).CompareTo(rank(other)));

    private LvUpResultCode BuyLevels(int instanceId, int most)
    {
        if (Store.GetToy(instanceId) is not { } toy || ToyTableDatas.GetToyQuality(toy.Quality) is not { } quality)
        {
            return LvUpResultCode.Other;
        }

        if (toy.Lv >= quality.LevelUp_Limit)
        {
            return toy.Quality == ToyQuality.Highest ? LvUpResultCode.LvLimitMax : LvUpResultCode.LvLimit;
        }

        var from = toy.Lv;
        // TrySpend stands last, so nothing is paid once the count or the limit is reached. Each
        // pass pays the price of the current level before raising it.
        while (toy.Lv - from < most && toy.Lv < quality.LevelUp_Limit
            && CoinProxy.GetInstance().TrySpend(CURRENCY_TYPE_TOY_WINDING, quality.CostOf(toy.Lv), Pass))
        {
            toy.Lv++;
        }

        Refill();
        return toy.Lv > from ? LvUpResultCode.Success : LvUpResultCode.NotEnough;
    }

    private void Refill()
    {
        ClearContributions();
        foreach (var toy in Store.Toys.Where(toy => toy.RoleId > 0))
        {
            foreach (var shared in ToyTableDatas.GetToyQuality(toy.Quality)?.SharedAttributes(toy.Lv) ?? [])
            {
                Contribute(shared.Mark, shared.Value);
            }
        }

        if (Store.GetToy(Store.EquipToyInstanceId(CurrentRole)) is { } inFront)
        {
            ContributeQuirks(inFront);
        }

        ReportAll();
    }

    private void ContributeQuirks(RTSToyItemData toy)
    {
        // Zip pairs quirks with limits by position and stops at the shorter list. A toy of quality
        // 5 passes limits 1 and 4 but not 6, so its third quirk adds nothing.
        foreach (var (id, limit) in toy.AttributeIds.Zip(QualityLimit))
        {
            if (toy.Quality >= limit && ToyTableDatas.GetToyAttribute(id) is { } quirk)
            {
                Array.ForEach(quirk.Marks, mark => Contribute(mark, quirk.ValueAt(toy.Lv)));
            }
        }
    }
}
