/*
 * Sells attribute levels and publishes their values as formula parameters. The saved levels must
 * be passed in before InitParameters, which publishes the attributes that have a table. A purchase
 * asks the table for a target and a price, spends the currency, adds the levels, publishes the new
 * value and posts a message, in that order. Values and the maximum go by the full level, prices by
 * the level less its error levels.
 */
namespace Game.Roles;

/// <summary>Sells attribute levels for gold and provides what they are worth.</summary>
public sealed class AttributeGrowthSystem(bool isMainLevel, int currencyType)
    : BaseSystem(SystemType_AttributeRelated.AttributeGrowthSystem)
{
    public AttributeGrowthTableDatas tableDatas => AttributeGrowthTableDatas.GetInstance();

    public AttributeGrowthProxyLogic ProxyLogic { get; } = new();

    public int CurrencyType { get; } = currencyType;

    public bool IsMainLevel { get; } = isMainLevel;

    public IReadOnlyList<int> AttributeIDs => tableDatas.GetAttributeIDs(IsMainLevel);

    public OperationData Funds => CoinProxy.GetInstance().GetOperationCount(CurrencyType);

    public void PassInStorageData(RTSAttributeGrowthData model) => ProxyLogic.PassInStorageData(model, IsMainLevel);

    public override void InitParameters()
    {
        foreach (var table in AttributeIDs.Select(TableOf).OfType<AttributeGrowthTableData>())
        {
            Provide(table);
        }
    }

    public override AttributeFormulaParameters? GetAttributeFormulaParameters(int roleType, int attributeID, object? flexibleArgs) =>
        roleType == GameConstants.SPRITE_TYPE_BIOLOGY_ROLE ? base.GetAttributeFormulaParameters(roleType, attributeID, flexibleArgs) : null;

    public AttributeGrowthTableData? TableOf(int attributeID) => tableDatas.GetTableData(attributeID, IsMainLevel);

    /// <summary>
    /// Without a table the maximum is 0, so an attribute at its starting level of 1 counts as
    /// maxed.
    /// </summary>
    public bool IsMaxLv(int attributeID) => GetCurrentLv(attributeID) >= (TableOf(attributeID)?.LevelMax ?? 0);

    /// <summary>Whether the attribute's row is still covered, waiting for a level of another attribute.</summary>
    public bool IsLocked(int attributeID)
    {
        var related = AttributeMsgTableData.GetUnlockRelatedAttributeID(attributeID);
        var level = AttributeMsgTableData.GetUnlockRelatedAttributeLv(attributeID);
        // A related id below 1 means no lock, and a negative level asks for the related
        // attribute's maximum. With a required level of 10, level 9 keeps the row locked and 10
        // opens it.
        return related >= 1 && (level < 0 ? !IsMaxLv(related) : GetCurrentLv(related) < level);
    }

    public int GetCurrentLv(int attributeID) => ProxyLogic.GetLevel(attributeID);

    public int GetCurrentErrorLv(int attributeID) => ProxyLogic.GetErrorLevel(attributeID);

    public OperationData GetCurrentAttributeValue(int attributeID) =>
        TableOf(attributeID)?.GetAttributeValue(GetCurrentLv(attributeID)) ?? OperationData.Zero;

    public OperationData GetCurrentIntensifyPrice(int attributeID) =>
        TableOf(attributeID)?.GetPriceValue(PriceLevel(attributeID)) ?? OperationData.Zero;

    /// <summary>The price level a purchase leads to and what it costs.</summary>
    public (int Target, OperationData Price) GetCurrentIntensifyPriceWithScale(
        int attributeID, int scale, OperationData gold, int repeat) =>
        TableOf(attributeID)?.GetPriceWithScale(PriceLevel(attributeID), scale, repeat, gold) ?? (0, OperationData.Zero);

    /// <summary>
    /// Buys <paramref name="scale"/> levels (0 for as many as the funds reach), up to <paramref name="stepLevel"/> times.
    /// </summary>
    public bool IntifyAttribute(int attributeID, int stepLevel = 1, int scale = 1)
    {
        if (TableOf(attributeID) is not { } table)
        {
            return false;
        }

        if (IsMaxLv(attributeID))
        {
            UICommonTools.ShowTips("tips文字key20");
            return false;
        }

        var (target, price) = GetCurrentIntensifyPriceWithScale(attributeID, scale, Funds, stepLevel);
        // The target is a price level, so the gain is counted from the price level: at level 50
        // with 49 error levels, a target of 2 adds 1 level and gives 51.
        var added = target - PriceLevel(attributeID);
        // The target lies at least one level up even when the funds reach none, so it is this
        // spend that turns the purchase down.
        if (!CoinProxy.GetInstance().TrySpend(CurrencyType, price, CurrencyObtainPass.主屏成长))
        {
            UICommonTools.ShowNotEnoughGold();
            return false;
        }

        ProxyLogic.AddAttributeLVOriginalData(attributeID, added);
        // Provide reads the stored level, so it must follow the addition; it precedes the message
        // so that listeners find the new value.
        Provide(table);
        MSG_ATTRIBUTE_GROWTH_LV_MODIFY.Post();
        return true;
    }

    private int PriceLevel(int attributeID) => GetCurrentLv(attributeID) - GetCurrentErrorLv(attributeID);

    private void Provide(AttributeGrowthTableData table)
    {
        Record(table.Mark.Key)[table.Mark.parameterType] = GetCurrentAttributeValue(table.attributeID);
        Report(table.Mark.affectedRoleType, table.attributeID);
    }
}
