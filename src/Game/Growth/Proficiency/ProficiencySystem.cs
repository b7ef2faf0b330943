namespace Game.Growth;

/// <summary>One page of the mastery tree: raises its items, takes them back, and provides their bonuses.</summary>
public sealed class ProficiencySystem(int configIndex) : BaseSystem(SystemType_AttributeRelated.ProficiencySystem + configIndex)
{
    private const int ResetPriceConfig = 25;
    private const CurrencyObtainPass Pass = CurrencyObtainPass.精通;

    public static int ResetPrice => BaseConfig.Int(ResetPriceConfig);

    public ProficiencyConfig Config => ProficiencyConfig.Configs[configIndex];

    public List<ProficiencyItem> Items => field ??= Config.ReadItems();

    public int Spent => Items.Sum(item => item.SpentOn(GetLevel(item)));

    private static CoinProxy Wallet => CoinProxy.GetInstance();

    private static IReadOnlyList<ProficiencySystem> Pages => SystemsManager.GetInstance().Proficiencies;

    public override void InitParameters()
    {
        base.InitParameters();
        Refill();
    }

    public int GetLevel(ProficiencyItem item) => Config.Levels().GetValueOrDefault(item.ID);

    public bool IsMaxLevel(ProficiencyItem item) => item.MaxLevel > 0 && GetLevel(item) >= item.MaxLevel;

    public bool IsItemLock(ProficiencyItem item)
    {
        foreach (var other in Items)
        {
            if (Array.IndexOf(item.Parents, other.ID) >= 0 && !IsMaxLevel(other))
            {
                return true;
            }
        }

        return false;
    }

    public int NextCost(ProficiencyItem item) => item.CostOf(GetLevel(item) + 1);

    public bool CanLvUp(ProficiencyItem item) => !IsMaxLevel(item) && Wallet.CanAfford(Config.KeyID, NextCost(item)) && !IsItemLock(item);

    public bool HasItemCanLvUp()
    {
        foreach (var item in Items)
        {
            if (CanLvUp(item))
            {
                return true;
            }
        }

        return false;
    }

    public bool LvUp(ProficiencyItem item)
    {
        if (!CanLvUp(item) || !Wallet.TrySpend(Config.KeyID, NextCost(item), Pass))
        {
            return false;
        }

        Config.Levels()[item.ID] = GetLevel(item) + 1;
        RefreshValue();
        BIEventHelper.SendEvent("Proficient", ("proficient_id", item.ID), ("proficient_lv", GetLevel(item)));
        return true;
    }

    /// <summary>Gives back all that the page has cost, for diamonds. An untouched page is not charged.</summary>
    public bool Reset()
    {
        var refund = Spent;
        if (refund <= 0 || !Wallet.TrySpend(GameConstants.CURRENCY_TYPE_DIAMOND, ResetPrice, Pass))
        {
            return false;
        }

        Config.Levels().Clear();
        Wallet.Gain(Config.KeyID, refund, Pass);
        RefreshValue();
        return true;
    }

    [GameStep(GamePhase.Start, 18)]
    internal static void Join()
    {
        RoleFeatures.GetInstance().Proficiency.HasNews = () => Pages[0].HasItemCanLvUp() || Pages[1].HasItemCanLvUp();
        SkillLevels.GetInstance().Register(SystemEnum.PROFICIENCY, skillId => Pages.Max(page => page.GetSkillLv(skillId)));
    }

    private int GetSkillLv(int skillId) => Items.Find(item => item.SkillID == skillId) is { } item ? GetLevel(item) : 0;

    private void RefreshValue()
    {
        Refill();
        foreach (var item in Items.Where(item => item.SkillID > 0))
        {
            SystemsManager.GetInstance().skillmentSystem.SetBySystem(item.SkillID, GetLevel(item) > 0);
        }
    }

    private void Refill()
    {
        ClearContributions();
        foreach (var item in Items.Where(item => item.SkillID == 0))
        {
            Array.ForEach(item.Marks, mark => Contribute(mark, item.GetValue(GetLevel(item))));
        }

        ReportAll();
    }
}
