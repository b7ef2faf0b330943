/*
 * Checks the prices of attribute levels and the purchases made with them. The price tests use
 * Ladder, a table of forty levels at 10 each, where a result is easily counted, and need no
 * started game. The others call Start and buy through AttributeGrowthSystem with real funds,
 * covering huge amounts, a reload and levels marked as errors.
 */
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class AttributeGrowthTests : ProgressTest
{
    private const int Max = AttributeGrowthTableData.ScaleMax;

    private static AttributeGrowthSystem Growth => Systems.AttributeGrowthSystem;

    [Fact]
    public void WholePricesAreNeverRoundedUp()
    {
        // Dividing by 100f is inexact: 7 / 100f lies slightly above 0.07, so a plain ceiling would
        // turn the price 7 into 8.
        Assert.All(
            Enumerable.Range(1, 999), price => Near(price, AttributeGrowthTableData.CeilPrice(OperationData.Create(price / 100f, 2))));
        Near(1000, AttributeGrowthTableData.CeilPrice(999.2f));
        // Above 1000 the fraction is kept; 999.2 was still rounded up.
        Near(1000.4, AttributeGrowthTableData.CeilPrice(1000.4f));
    }

    // Forty levels at 10 gold each.
    [Theory]
    [InlineData(1, 1, 1, 0, 2, 10)]
    [InlineData(37, 10, 1, 0, 40, 30)]
    [InlineData(40, 1, 1, 999, 40, 0)]
    [InlineData(1, Max, 1, 5, 2, 10)]
    [InlineData(1, Max, 1, 55, 6, 50)]
    [InlineData(1, Max, 1, 50, 5, 40)]
    [InlineData(1, Max, 1, 9999, 40, 390)]
    [InlineData(1, 10, 3, 255, 21, 200)]
    [InlineData(1, 10, 3, 75, 11, 100)]
    public void PurchasesInsideTheTable(int level, int scale, int repeat, int gold, int target, int price)
    {
        // A fixed scale ignores the gold and stops at level 40. Max stays below the funds, so 50
        // gold buys four levels for 40, but it quotes one level even when 5 gold can't pay for it.
        // With scale 10 and repeat 3 only whole tens count: 255 gold gives 20 levels for 200.
        var purchase = Ladder(null).GetPriceWithScale(level, scale, repeat, gold);

        Assert.Equal(target, purchase.Target);
        Near(price, purchase.Price);
    }

    // Beyond the table the steps cost 200, 400, 800, ...; the one off its end is free.
    [Theory]
    [InlineData(40, 1, 0, 41, 0)]
    [InlineData(41, 1, 0, 42, 200)]
    [InlineData(42, 3, 0, 45, 2800)]
    [InlineData(39, 4, 0, 43, 610)]
    [InlineData(41, Max, 3100, 44, 1400)]
    public void PurchasesBeyondTheTable(int level, int scale, int gold, int target, int price)
    {
        // From level 39, four steps cost 10 + 0 + 200 + 400 = 610.
        var purchase = Ladder(new UnlimitedGrowth(3, 100, 2)).GetPriceWithScale(level, scale, 1, gold);

        Assert.Equal(target, purchase.Target);
        Near(price, purchase.Price);
    }

    [Fact]
    public void HugeFundsAreSpentInClosedFormAndNeverOverdrawn()
    {
        Start();
        // 1e900 is far beyond the range of a double, so this relies on OperationData's separate
        // exponent.
        Give(CURRENCY_TYPE_GOLD, OperationData.Create(1, 900));

        Assert.True(Growth.IntifyAttribute(Attack, scale: Max));
        Assert.InRange(Growth.GetCurrentLv(Attack), 10000, AttributeGrowthTableData.LEVEL_MEX_UNLIMITED);
        // At least four fifths of the funds must be gone.
        Assert.True(Growth.Funds < OperationData.Create(2, 899));
    }

    [Fact]
    public void APurchaseIsPaidRaisesTheAttributeAndSurvivesAReload()
    {
        Start();
        var before = Hero[Attack];
        Assert.False(Growth.IntifyAttribute(Attack));
        // Exactly the price is given, so the funds must end at zero.
        Give(CURRENCY_TYPE_GOLD, Growth.GetCurrentIntensifyPrice(Attack));
        Assert.True(Growth.IntifyAttribute(Attack));
        var after = Hero[Attack];
        Reload(AttributeGrowthProxy.GetInstance());

        Assert.True(Growth.Funds.IsZero);
        Assert.Equal(2, Growth.GetCurrentLv(Attack));
        Assert.True(after > before);
        Assert.Equal(after, Hero[Attack]);
    }

    [Fact]
    public void ErrorLevelsRestartThePricesAndKeepTheLevel()
    {
        Start();
        var firstPrice = Growth.GetCurrentIntensifyPrice(Health);
        Growth.ProxyLogic.AddAttributeLVOriginalData(Health, 49);
        TableDatas.LoadCsv(BaseConfig.TableName, "ID,Parameter1\n474,1");
        Growth.PassInStorageData(AttributeGrowthProxy.GetInstance().Data);
        // The level is 50 here, but 49 of them count as errors, so the price of the first level is
        // enough to reach 51.
        Give(CURRENCY_TYPE_GOLD, firstPrice);

        Assert.True(Growth.IntifyAttribute(Health));
        Assert.Equal((51, 49), (Growth.GetCurrentLv(Health), Growth.GetCurrentErrorLv(Health)));
    }

    private static AttributeGrowthTableData Ladder(UnlimitedGrowth? unlimited) =>
        new(AttributeParametersMark.First("1&101&101"), Enumerable.Repeat((2f, (OperationData)10), 40), unlimited);
}
