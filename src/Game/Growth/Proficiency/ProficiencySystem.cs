/*
 * Runs one page of the mastery tree, chosen by configIndex, which also picks its table cache,
 * saved levels and currency. InitParameters rebuilds the bonuses from the saved levels; after that
 * LvUp adds just the level gained, and Reset clears them all. Prices, locks and sums come from
 * UIProficiencyHelper, which reads the same cache and store.
 */
using static Game.Config.GameConstants;

namespace Game.Growth;

/// <summary>One page of the mastery tree: raises its items, takes them back, and provides their bonuses.</summary>
public sealed class ProficiencySystem(int configIndex) : BaseSystem(SystemType_AttributeRelated.ProficiencySystem + configIndex)
{
    private const int ResetPriceConfig = 25;
    private const CurrencyObtainPass Pass = CurrencyObtainPass.精通;

    public static int ResetPrice => BaseConfig.Int(ResetPriceConfig);

    public IReadOnlyList<int> ItemIDs => Cache.GetProficiencyData();

    public bool HasLevels => ItemIDs.Any(id => Store.GetLevel(id) > 0);

    private static CoinProxy Wallet => CoinProxy.GetInstance();

    private ProficiencyCacheData Cache => GameServer.GetInstance().TableCache.PfCacheDatas[configIndex];

    private IProficiencyProxy Store => ProficiencyConfig.GetDataProxy(configIndex);

    private int Currency => ProficiencyConfig.Configs[configIndex].KeyID;

    public override void InitParameters()
    {
        base.InitParameters();
        foreach (var id in ItemIDs)
        {
            // The value is the Growth of levels 1 to the present one added up, so level 3 sums
            // three rows and level 0 gives 0. The first row's marks stand for all levels of the
            // item.
            var value = UIProficiencyHelper.GetValue(configIndex, id, Store.GetLevel(id));
            Cache.GetTableData(Cache.GetSubIDs(id)[0]).Attributes.ForEach(attribute => Contribute(attribute.Mark, value));
        }
    }

    /// <summary>Adds what one level gives.</summary>
    public void AddValue(int proficiencyID, int level)
    {
        foreach (var attribute in Cache.GetTableData(Cache.GetSubIDByLevel(proficiencyID, level)).Attributes)
        {
            Contribute(attribute.Mark, attribute.Value);
            Report(attribute.Mark.affectedRoleType, attribute.Mark.affectedAttributeID);
        }
    }

    public void ResetValue()
    {
        ClearContributions();
        ReportAll();
    }

    public bool LvUp(int id)
    {
        // CanLvUp comes first because it rules out a finished item, for which GetNextCost would
        // look up a row past the last level. Nothing is spent if it refuses.
        if (!UIProficiencyHelper.CanLvUp(configIndex, id)
            || !Wallet.TrySpend(Currency, UIProficiencyHelper.GetNextCost(configIndex, id), Pass))
        {
            return false;
        }

        Store.AddLevel(id, 1);
        // Read back after the saving, so AddValue gets the new level: going from 2 to 3 adds row 3
        // alone.
        var level = Store.GetLevel(id);
        AddValue(id, level);
        if (UIProficiencyHelper.IsSkill(configIndex, id))
        {
            Store.AddSkill(Cache.GetSkillID(id));
        }

        BIEventHelper.SendEvent("Proficient", ("proficient_id", id), ("proficient_lv", level));
        return true;
    }

    /// <summary>Gives back all that the page has cost, for diamonds. An untouched page is not charged.</summary>
    public bool Reset()
    {
        // ResetLevel wipes the levels while it adds up their cost, so the diamonds are checked
        // before it runs. Levels that cost 5 and 10 refund 15; a refund of 0 ends here, before the
        // charge.
        if (!Wallet.CanAfford(CURRENCY_TYPE_DIAMOND, ResetPrice) || UIProficiencyHelper.ResetLevel(configIndex) is not (> 0 and var refund))
        {
            return false;
        }

        Wallet.TrySpend(CURRENCY_TYPE_DIAMOND, ResetPrice, Pass);
        Wallet.Gain(Currency, refund, Pass);
        ResetValue();
        Store.ClearSkills();
        return true;
    }

    [GameStep(GamePhase.Start, 18)]
    internal static void Join()
    {
        var page = RoleFeatures.GetInstance().Proficiency;
        page.ViewName = nameof(UIProficiencyView);
        page.HasNews = () =>
            UIProficiencyHelper.HasItemCanLvUp(0) || UIProficiencyHelper.HasItemCanLvUp(1);
        // Both pages are asked for a skill and the higher level counts, so 0 and 3 give 3.
        SkillLevels.GetInstance().Register(SystemEnum.PROFICIENCY, skillID => Math.Max(
            ProficiencyConfig.GetDataProxy(0).GetSkillLv(skillID), ProficiencyConfig.GetDataProxy(1).GetSkillLv(skillID)));
    }
}
