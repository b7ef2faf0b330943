/// <summary>Makes a new player into a seasoned one, so that late features can be looked at and tested as they are met in play.</summary>
public static class FastForward
{
    // Enough for the level to be won without the partners, gear and skills that a real player would have put on.
    private const int KillsOfGold = 200_000;

    /// <summary>Passes the levels up to and including this number, with their prizes and unlocks, and starts the next.</summary>
    public static void PastLevel(int number)
    {
        var level = LevelCatalogue.FirstMainLevel!;
        for (var passed = 0; passed < number && LevelCatalogue.Find(level.nextLevelID) is { } next; passed++, level = next)
        {
            Pass(level.levelID);
        }

        Grow(level.levelID);
        LevelData.GetInstance().AdvanceTo(level.levelID);
        SystemManagement.GetInstance().Check();
        MSG_LEVEL_GOTO_EPISODE_SINGLE.Post(level.levelID);
        UIManager.GetInstance().ClearPopupCache();
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
    }

    private static void Pass(int levelID)
    {
        if (LevelReminder.GetInstance().PassCount(levelID) == 0)
        {
            LevelReminder.GetInstance().AddExperience(levelID);
            DropSystem.GetInstance().Drop(TableDatas.GetRow("level", levelID).Int("FirstClearDrop"), CurrencyObtainPass.GM);
        }
    }

    private static void Grow(int levelID)
    {
        var difficulty = TableDatas.GetRow("level_difficulty", TableDatas.GetRow("level", levelID).Int("level_difficulty"));
        var (mantissa, power) = new LevelDiffPropertyTableData(difficulty).DropList[0];
        var gold = OperationData.Create(mantissa * KillsOfGold, power);
        CoinProxy.GetInstance().Gain(GameConstants.CURRENCY_TYPE_GOLD, gold, CurrencyObtainPass.GM);
        BuyGrowth();
    }

    /// <summary>Buys the cheapest growth level until the gold runs out, and answers how many.</summary>
    public static int BuyGrowth()
    {
        var growth = SystemsManager.GetInstance().AttributeGrowthSystem;
        var bought = 0;
        while (Cheapest(growth) is var id && growth.Funds >= growth.GetCurrentIntensifyPrice(id) && growth.IntifyAttribute(id))
        {
            bought++;
        }

        return bought;
    }

    private static int Cheapest(AttributeGrowthSystem growth) =>
        growth.AttributeIDs.Where(id => !growth.IsLocked(id) && !growth.IsMaxLv(id)).MinBy(growth.GetCurrentIntensifyPrice);
}
