/*
 * Spends a prop's copies in two ways: below the max level they buy levels, and at the max level
 * they turn into copies of the merge target, if there is one. BatchIntensifyProp runs the whole
 * sequence of merges, levels, bonuses, views and messages, while IntensifyProp and
 * CheckAndMakeNewProps each do one part. Levels and copies are read from and written to
 * ProxyLogic, and one price lookup serves both ways.
 */
using static Game.Config.GameConstants;

namespace Game.Rewards;

// Spending copies: levels, and merges at the max level.
public sealed partial class PropGrowthSystem
{
    /// <summary>Stands for every prop of a type, or for both kinds of equipment.</summary>
    public const int Any = -1;

    /// <summary>
    /// Caps one call: a prop at level 10 stops at 116 even if copies are left.
    /// </summary>
    private const int MostLevelsPerUpgrade = 106;
    private const string TopLevelKey = "tips文字key20";

    private static readonly Dictionary<int, (string Event, string Parameter)> UpgradeAnalytics = new()
    {
        [PROP_TYPE_EQUIPMENT] = ("Equipment", "equipment_up"),
        [PROP_TYPE_SKILL] = ("Skill", "skill_up"),
        [PROP_TYPE_PARTNER] = ("Partner", "partner_up"),
    };

    public bool EnableUpgrade(int propID)
    {
        if (tableDatas.GetPropTableData(propID) is not { } prop)
        {
            return false;
        }

        var (level, copies) = ProxyLogic.GetPropLevel_CountItem(propID);
        // At the max level the price is that of a merge, so a prop that can merge also counts as
        // upgradable.
        return !IsFullyGrown(prop) && copies >= Price(prop.type, level);
    }

    /// <summary>Says why the upgrade button of one prop, or of all of a type, rests.</summary>
    public void ExplainNoUpgrade(int propType, int propID = Any, int equipmentType = Any) => UICommonTools.ShowTips(
        Candidates(propType, propID, equipmentType).All(IsFullyGrown) ? TopLevelKey : "prop_needs_copies");

    /// <summary>Red points ask this several times a second, so it allocates nothing.</summary>
    public bool HasAnyEnableUpgrade(int propType)
    {
        var ids = tableDatas.GetPropIDsByPropType(propType);
        for (var i = 0; i < ids.Count; i++)
        {
            if (EnableUpgrade(ids[i]))
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>The upgrade button of the screens: merges, then raises one prop or all of a type, and shows what happened.</summary>
    public void BatchIntensifyProp(int propType, int propID = Any, int equipmentType = Any)
    {
        // Merges run first so that the copies they make can buy levels in the loop below, if the
        // target is among the candidates too.
        var merges = MergeProps(propType, propID, equipmentType);
        List<PropUpgrade> upgrades = [];
        foreach (var prop in Candidates(propType, propID, equipmentType))
        {
            // Read before IntensifyProp overwrites it, since the result view gets both the old and
            // the new level.
            var oldLevel = ProxyLogic.GetPropLevel(prop.id);
            if (IntensifyProp(propType, prop.id))
            {
                upgrades.Add(new PropUpgrade(prop, oldLevel, ProxyLogic.GetPropLevel(prop.id)));
            }
        }

        // IntensifyProp leaves the bonuses alone, so one pass here covers all raised props, before
        // MSG_PROP_UPGRADE goes out.
        Calculate_HavingBonus(propType);
        ShowResults(merges, upgrades);
        if (upgrades.Count > 0)
        {
            MSG_PROP_UPGRADE.Post(propType);
        }
        else if (merges.Count == 0 && Candidates(propType, propID, equipmentType).Any(IsFullyGrown))
        {
            // Reached when nothing merged or rose and at least one candidate is fully grown.
            // ExplainNoUpgrade gives this tip only when all of them are.
            UICommonTools.ShowTips(TopLevelKey);
        }

        if (UpgradeAnalytics.TryGetValue(propType, out var analytics))
        {
            BIEventHelper.SendEvent(analytics.Event, (analytics.Parameter, "1"));
        }
    }

    /// <summary>Raises a prop as far as its copies reach. The caller recomputes the owning bonuses.</summary>
    public bool IntensifyProp(int propType, int propID)
    {
        var (oldLevel, copies) = ProxyLogic.GetPropLevel_CountItem(propID);
        // The prop must have a table row; an unknown id throws here.
        var lastLevel = Math.Min(tableDatas.GetPropTableData(propID)!.maxLevel, oldLevel + MostLevelsPerUpgrade);
        var level = oldLevel;
        var spent = 0;
        // Buys one level at a time and stops at the first price that is not positive or not
        // covered. With 10 copies at level 1 and prices of 3, 4 and 5, it spends 7 and stops at
        // level 3, as the 3 left do not cover 5.
        while (level < lastLevel && Price(propType, level) is > 0 and var price && price <= copies - spent)
        {
            spent += price;
            level++;
        }

        if (level == oldLevel)
        {
            return false;
        }

        ProxyLogic.SetPropLevel(propID, level);
        ProxyLogic.AddPropCount(propID, -spent);
        MSG_PROP_UPGRADE_1_PROP.Post(propType, propID);
        return true;
    }

    /// <summary>Merges the spare copies of props at their max level and shows the result.</summary>
    public bool CheckAndMakeNewProps(int propType, int propID, int equipmentType)
    {
        var merges = MergeProps(propType, propID, equipmentType);
        ShowResults(merges, []);
        return merges.Count > 0;
    }

    /// <summary>
    /// After a press that both merged and upgraded, only the merge view opens now; the upgrade
    /// model waits in _heldBack.
    /// </summary>
    private void ShowResults(List<PropMerge> merges, List<PropUpgrade> upgrades)
    {
        var views = UIManager.GetInstance();
        if (merges.Count > 0)
        {
            views.Open<UIPropMergeView>(new UIPropMergeModel(merges));
        }

        if (upgrades.Count > 0 && merges.Count > 0)
        {
            _heldBack.Enqueue(new UIIntensifyModel(upgrades));
        }
        else if (upgrades.Count > 0)
        {
            views.Open<UIIntensifyView>(new UIIntensifyModel(upgrades));
        }
    }

    private List<PropMerge> MergeProps(int propType, int propID, int equipmentType)
    {
        List<PropMerge> merges = [];
        // Copies are read when a prop's turn comes, so those made by one merge can feed another in
        // the same pass if the target comes later and is at its own max level.
        foreach (var prop in Candidates(propType, propID, equipmentType).Where(HasMergeTarget))
        {
            var (level, copies) = ProxyLogic.GetPropLevel_CountItem(prop.id);
            var price = Price(propType, level);
            // The price check also keeps the divisions below from dividing by zero.
            if (level < prop.maxLevel || price <= 0 || copies < price)
            {
                continue;
            }

            // Integer division keeps the remainder with the source: 17 copies at a price of 5 make
            // 3, consume 15 and leave 2.
            var merge = new PropMerge(prop.id, copies / price * price, prop.syntheticTargetID, copies / price);
            ProxyLogic.AddPropCount(merge.SourceID, -merge.Consumed);
            ProxyLogic.AddPropCount(merge.TargetID, merge.Made);
            merges.Add(merge);
        }

        return merges;
    }

    /// <summary>
    /// A propID of zero or less selects the whole type, and equipmentType only filters equipment.
    /// </summary>
    private IEnumerable<PropTableData> Candidates(int propType, int propID, int equipmentType) => PropsOf(propType)
        .Where(prop => propID <= 0 || prop.id == propID)
        .Where(prop => propType != PROP_TYPE_EQUIPMENT || equipmentType == Any || EquipmentTypeOf(prop) == equipmentType);

    /// <summary>
    /// At the max level with nothing to merge into, a prop has no use for more copies here.
    /// </summary>
    private bool IsFullyGrown(PropTableData prop) => IsMaxLevel(prop.id) && !HasMergeTarget(prop);

    /// <summary>
    /// A target id without a table row counts as no target.
    /// </summary>
    private bool HasMergeTarget(PropTableData prop) => tableDatas.tableDatas.ContainsKey(prop.syntheticTargetID);

    private int Price(int propType, int level) => tableDatas.GetNeededCount_By_IntensifyProp(propType, level);
}
