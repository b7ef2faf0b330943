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
    private const CurrencyObtainPass Pass = CurrencyObtainPass.强化玩具;

    public static int BagCapacity => BaseConfig.Int(CapacityConfig);

    private static ToyProxy Store => ToyProxy.GetInstance();

    private static int CurrentRole => Player.GetInstance().CurrentRoleID;

    public static RewardLook LookOf(RTSToyItemData toy) => RewardLook.OfToy(toy.Id, toy.Quality) with
    {
        Count = RoleTexts.Level(toy.Lv),
        Badge = TableDatas.TryGetRow("lead", toy.RoleId, out var carrier) ? carrier.Text("LeadIconSmall") : "",
    };

    /// <summary>The price of all the levels that the wallet can pay, or of the next one if it can pay none.</summary>
    public static long PriceOfAffordableLevels(RTSToyItemData toy, ToyQuality quality)
    {
        var (funds, total) = (CoinProxy.GetInstance().GetNumber(CURRENCY_TYPE_TOY_WINDING), (long)quality.CalculateCost(toy.Lv));
        for (var level = toy.Lv + 1; level < quality.LevelUp_Limit && total + quality.CalculateCost(level) <= funds; level++)
        {
            total += quality.CalculateCost(level);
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
            Store.CarriedBy(roleId)?.RoleId = -1;
            toy.RoleId = roleId;
            ToySkillChanged();
        }
    }

    public void UnequipToy(int roleId)
    {
        Store.CarriedBy(roleId)?.RoleId = -1;
        ToySkillChanged();
    }

    /// <summary>
    /// Makes three toys of one quality into the first, one quality up. Answers the keys paid back, or null if it cannot be.
    /// </summary>
    public int? MergeToy(IReadOnlyList<int> instanceIds)
    {
        var toys = instanceIds.Distinct().Select(id => Store.GetToy(id)).OfType<RTSToyItemData>().ToList();
        if (toys is not [{ Quality: < ToyQuality.Highest } kept, var first, var second] || toys.Exists(toy => toy.Quality != kept.Quality))
        {
            return null;
        }

        var spent = toys.Sum(toy => Rows<ToyQuality>.Find(toy.Quality)?.CalculateTotalCost(toy.Lv) ?? 0);
        var refund = (int)(BaseConfig.Float(MergeBackConfig) * spent);
        (kept.Lv, kept.Quality) = (1, kept.Quality + 1);
        Store.DeleteToy(first.InstanceId);
        Store.DeleteToy(second.InstanceId);
        if (refund > 0)
        {
            CoinProxy.GetInstance().Gain(CURRENCY_TYPE_TOY_WINDING, refund, Pass);
        }

        ToySkillChanged();
        return refund;
    }

    /// <summary>Brings skill and bonuses up to date after a toy or the hero in front has changed.</summary>
    public void ToySkillChanged()
    {
        var skills = SystemsManager.GetInstance().skillmentSystem;
        if (Rows<ToyTemplate>.Find(Store.Data.EquipedToyId) is { } before)
        {
            skills.UnequipBySystem(before.SkillId);
        }

        Store.Data.EquipedToyId = Store.CarriedBy(CurrentRole)?.Id ?? -1;
        if (Rows<ToyTemplate>.Find(Store.Data.EquipedToyId) is { } now && now.Lead == CurrentRole)
        {
            skills.EquipBySystem(now.SkillId);
        }

        Refill();
    }

    [GameStep(GamePhase.Start, 18)]
    internal static void Join()
    {
        var slot = RoleFeatures.GetInstance().Toy;
        slot.Worn = roleId => Store.CarriedBy(roleId) is { } toy ? RewardLook.OfToy(toy.Id, toy.Quality) : null;
        slot.CreateModel = roleId => new UIToyModel(roleId);
        SkillLevels.GetInstance().Register(SystemEnum.TOY, skillId => Store.GetSkillLv(skillId));
    }

    private LvUpResultCode BuyLevels(int instanceId, int most)
    {
        if (Store.GetToy(instanceId) is not { } toy || Rows<ToyQuality>.Find(toy.Quality) is not { } quality)
        {
            return LvUpResultCode.Other;
        }

        if (toy.Lv >= quality.LevelUp_Limit)
        {
            return toy.Quality == ToyQuality.Highest ? LvUpResultCode.LvLimitMax : LvUpResultCode.LvLimit;
        }

        var from = toy.Lv;
        while (toy.Lv - from < most && toy.Lv < quality.LevelUp_Limit
            && CoinProxy.GetInstance().TrySpend(CURRENCY_TYPE_TOY_WINDING, quality.CalculateCost(toy.Lv), Pass))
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
            foreach (var shared in Rows<ToyQuality>.Find(toy.Quality)?.SharedAttributes(toy.Lv) ?? [])
            {
                Contribute(shared.Mark, shared.Value);
            }
        }

        if (Store.CarriedBy(CurrentRole) is { } inFront)
        {
            ContributeQuirks(inFront);
        }

        ReportAll();
    }

    private void ContributeQuirks(RTSToyItemData toy)
    {
        foreach (var (id, limit) in toy.AttributeIds.Zip(QualityLimit))
        {
            if (toy.Quality >= limit && Rows<ToyAttribute>.Find(id) is { } quirk)
            {
                Array.ForEach(quirk.Marks, mark => Contribute(mark, quirk.ValueAt(toy.Lv)));
            }
        }
    }
}
