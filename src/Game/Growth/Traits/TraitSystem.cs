/*
 * Rerolls the unlocked trait slots for currency and turns the slots into attribute bonuses and
 * skills. Roll writes new traits and combos through TraitProxy, then RefreshValue rebuilds the
 * attributes and switches each skill combo on or off. The slots live in TraitProxy, so code that
 * changes them by another way, such as loading a saved set, has to call RefreshValue afterwards.
 */
namespace Game.Growth;

/// <summary>Rolls the trait slots, and provides their bonuses and the attributes and skills of their combos.</summary>
public sealed class TraitSystem() : BaseSystem(SystemType_AttributeRelated.Trait)
{
    private const int PriceConfig = 26;
    private const int AttributeColumns = 3;

    /// <summary>Every locked slot adds the price once more.</summary>
    public static int Cost => BaseConfig.Int(PriceConfig) * (Store.GetLockedCount() + 1);

    private static TraitProxy Store => TraitProxy.GetInstance();

    private static TableCache Tables => GameServer.GetInstance().TableCache;

    public override void InitParameters()
    {
        base.InitParameters();
        // Rebuilds the attributes only; the skill combos are switched in RefreshValue.
        Refill();
    }

    public bool Roll()
    {
        // The lock test comes first, so a full set of locks returns before TrySpend can take the
        // price.
        if (Store.GetLockedCount() == TraitProxy.SlotCount
            || !CoinProxy.GetInstance().TrySpend(GameConstants.CURRENCY_TYPE_PECULIARITY, Cost, CurrencyObtainPass.特性))
        {
            return false;
        }

        for (var index = 0; index < TraitProxy.SlotCount; index++)
        {
            if (!Store.IsLock(index))
            {
                RandomItem(index);
            }
        }

        RefreshValue();
        SendBIEvent();
        return true;
    }

    public void RefreshValue()
    {
        Refill();
        foreach (var comboID in Tables.TrcCacheData.GetComboIDList().Where(UITraitHelper.IsComboSkill))
        {
            // The row of level 1 names the skill, and a level of 0 or -1 switches it off.
            var skillID = Rows<TraitComboTableData>.Get(Tables.TrcCacheData.GetTableIDByLv(comboID, 1)).SkillID;
            SystemsManager.GetInstance().skillmentSystem.SetBySystem(skillID, UITraitHelper.GetComboLv(comboID) > 0);
        }
    }

    [GameStep(GamePhase.Start, 18)]
    internal static void Join()
    {
        RoleFeatures.GetInstance().Traits.ViewName = nameof(UITraitView);
        SkillLevels.GetInstance().Register(SystemEnum.TRAIT, skillID => Store.GetSkillLv(skillID));
    }

    private static void RandomItem(int index)
    {
        var (trait, combo) = (Tables.TrCacheData.GetRandomTrait(), Tables.TrcCacheData.GetRandomCombo());
        // A slot without data yet is appended. Roll walks the indexes upward from 0, so an empty
        // list fills in slot order.
        if (index < Store.GetData().Count())
        {
            Store.SetTrait(index, trait, combo);
        }
        else
        {
            Store.AddTrait(trait, combo);
        }
    }

    private static void SendBIEvent() => BIEventHelper.SendEvent(
        "Characteristic",
        ("characteristic_have", string.Join('&', Store.GetData().Select(slot => slot.TraitID))),
        ("characteristic_group", string.Join(
            '&', Tables.TrcCacheData.GetComboIDList().Select(comboID => $"{comboID},{UITraitHelper.GetComboLv(comboID)}"))));

    private void Refill()
    {
        // Starts from nothing, so the bonuses of replaced traits do not linger.
        ClearContributions();
        foreach (var slot in Store.GetData())
        {
            ContributeRow("characteristic", slot.TraitID);
        }

        foreach (var comboID in Tables.TrcCacheData.GetComboIDList())
        {
            // Skill combos are left to RefreshValue, and the levels 0 and -1 have no table row to
            // contribute.
            if (!UITraitHelper.IsComboSkill(comboID) && UITraitHelper.GetComboLv(comboID) is > 0 and var level)
            {
                ContributeRow("characteristic_combo", Tables.TrcCacheData.GetTableIDByLv(comboID, level));
            }
        }

        ReportAll();
    }

    private void ContributeRow(string table, int id)
    {
        if (!TableDatas.TryGetRow(table, id, out var row))
        {
            return;
        }

        // The columns are numbered from 1: AttributeParameters1 goes with AttributeValue1, and so
        // on up to 3.
        for (var column = 1; column <= AttributeColumns; column++)
        {
            Contribute(AttributeParametersMark.First(row.Text($"AttributeParameters{column}")), row.Float($"AttributeValue{column}"));
        }
    }
}
