namespace Game.Growth;

/// <summary>Rolls the trait slots, and provides their bonuses and the attributes and skills of their combos.</summary>
public sealed class TraitSystem() : BaseSystem(SystemType_AttributeRelated.Trait)
{
    private const int PriceConfig = 26;
    private const int AttributeColumns = 3;

    /// <summary>Every locked slot adds the price once more.</summary>
    public static int Cost => BaseConfig.Int(PriceConfig) * (Store.GetLockedCount() + 1);

    private static TraitProxy Store => TraitProxy.GetInstance();

    public override void InitParameters()
    {
        base.InitParameters();
        Refill();
    }

    public bool Roll()
    {
        if (Store.GetLockedCount() == TraitProxy.SlotCount
            || !CoinProxy.GetInstance().TrySpend(GameConstants.CURRENCY_TYPE_PECULIARITY, Cost, CurrencyObtainPass.特性))
        {
            return false;
        }

        while (Store.Slots.Count() < TraitProxy.SlotCount)
        {
            Store.Slots.Add(new RTSTraitItem());
        }

        foreach (var slot in Store.Slots.Where(slot => !slot.IsLock))
        {
            (slot.TraitID, slot.ComboID) = (TraitTableData.GetRandomTrait().ID, Rng.Pick(Rows<TraitCombo>.All).ID);
        }

        RefreshValue();
        Report();
        return true;
    }

    public void RefreshValue()
    {
        Refill();
        foreach (var combo in Rows<TraitCombo>.All.Where(combo => combo.SkillID > 0))
        {
            SystemsManager.GetInstance().skillmentSystem.SetBySystem(combo.SkillID, combo.LevelIn(Store.Slots) > 0);
        }
    }

    [GameStep(GamePhase.Start, 18)]
    internal static void Join() => SkillLevels.GetInstance().Register(
        SystemEnum.TRAIT, skillId => Rows<TraitCombo>.All.FirstOrDefault(combo => combo.SkillID == skillId)?.LevelIn(Store.Slots) ?? 1);

    private static void Report()
    {
        var levels = Rows<TraitCombo>.All
            .Select(combo => $"{combo.ID},{(combo.CountIn(Store.Slots) > 0 ? combo.LevelIn(Store.Slots) : -1)}");
        BIEventHelper.SendEvent(
            "Characteristic",
            ("characteristic_have", string.Join('&', Store.Slots.Select(slot => slot.TraitID))),
            ("characteristic_group", string.Join('&', levels)));
    }

    private void Refill()
    {
        ClearContributions();
        foreach (var slot in Store.Slots)
        {
            ContributeRow("characteristic", slot.TraitID);
        }

        foreach (var combo in Rows<TraitCombo>.All)
        {
            if (combo.SkillID == 0 && combo.LevelIn(Store.Slots) is > 0 and var level)
            {
                ContributeRow("characteristic_combo", combo.Levels[level - 1].ID);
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

        for (var column = 1; column <= AttributeColumns; column++)
        {
            Contribute(AttributeParametersMark.First(row.Text($"AttributeParameters{column}")), row.Float($"AttributeValue{column}"));
        }
    }
}
