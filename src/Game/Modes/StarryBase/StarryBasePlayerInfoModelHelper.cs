namespace Game.Modes.StarryBase;

/// <summary>
/// What a star yields, by the same reckoning as the server's. Where no type is given, it follows from the star's id.
/// </summary>
public static class StarryBasePlayerInfoModelHelper
{
    public const string Coin = "<sprite name=icon-cur-stargold>";

    public const string GainColor = "21E738";
    public const string LossColor = "EA4848";

    public static PlayerLook Look(this StarryBasePlayerInfoModel model) => PlayerLook.Of(model.UserId, model);

    public static int GetOccupyTime(StarryBasePlayerInfoModel model, bool activeOut, int starType = -1) =>
        GetOccupyTime(model, activeOut, out _, starType);

    /// <summary>The seconds that count. An occupation that is ended by hand counts only after the least time.</summary>
    public static int GetOccupyTime(StarryBasePlayerInfoModel model, bool activeOut, out int realTime, int starType = -1)
    {
        realTime = 0;
        if (model.HoldStartTime < 1)
        {
            return 0;
        }

        // The clock may have been set back since then.
        var elapsed = (int)Math.Max(0, TimeHelper.GetTimeStamp_UTC() - model.HoldStartTime);
        if (activeOut)
        {
            realTime = elapsed;
            return elapsed > StarryBaseSystem.ObtainProfitMinTime ? elapsed : 0;
        }

        if (model.HoldEndTime > 0)
        {
            return realTime = (int)Math.Max(0, model.HoldEndTime - model.HoldStartTime);
        }

        return FindKind(model.StarID, starType) is { } kind ? realTime = Math.Min(elapsed, kind.occupationTime_Max) : 0;
    }

    public static float GetConstellationBonus(int starID, StarryBasePlayerInfoModel model, out string displayStr, int starType = -1)
    {
        displayStr = "";
        if (model.RoleDatas_protect.Length == 0 || FindKind(starID, starType) is not { } kind)
        {
            return 0;
        }

        var bonus = kind.GetConstellationBonus(model.RoleDatas_protect.Select(hero => (int)hero.ItemId));
        displayStr = BonusText(bonus);
        return bonus;
    }

    public static int GetProfitRate(int starID, StarryBasePlayerInfoModel model, int starType = -1) =>
        FindKind(starID, starType) is { } kind
            ? (int)(kind.Rate_Output_SpeicalTier(model.Tier) * (1 + GetConstellationBonus(starID, model, out _, starType)))
            : 0;

    /// <summary>The player's own rate without the bonus, which a lineup would add as the text says.</summary>
    public static int GetProfitRateStr_roleIDList(int starType, IEnumerable<int> roleIDList, out string bonusStr)
    {
        bonusStr = "";
        if (StarryBaseTableDatas.GetStarTableData(starType) is not { } kind)
        {
            return 0;
        }

        bonusStr = BonusText(kind.GetConstellationBonus(roleIDList));
        return (int)kind.Rate_Output_Slef_CurrentTier;
    }

    public static int StealProfit(int starID, StarryBasePlayerInfoModel model) =>
        (int)(Produced(starID, model, activeOut: false) * (FindKind(starID)?.profitRatio_Theft ?? 0));

    public static int SeizeProfit(int starID, StarryBasePlayerInfoModel model) =>
        (int)(Produced(starID, model, activeOut: false) * (FindKind(starID)?.profitRatio_Seize ?? 0));

    /// <summary>0 or less.</summary>
    public static int FinalLost(int starID, StarryBasePlayerInfoModel model) => starID < 1 ? 0 : -model.GetLost();

    public static int FinalSettlement(int starID, StarryBasePlayerInfoModel model, bool activeOut, int starType = -1) =>
        FinalSettlement(starID, model, activeOut, out _, starType);

    /// <summary>What the occupation yields, which is less than nothing after heavy thefts; the text tells them apart.</summary>
    public static int FinalSettlement(
        int starID, StarryBasePlayerInfoModel model, bool activeOut, out string displayStr, int starType = -1)
    {
        displayStr = "0";
        if (starID < 1)
        {
            return 0;
        }

        var lost = model.GetLost();
        var amount = (int)(Produced(starID, model, activeOut, starType) - lost);
        displayStr = lost > 0 ? $"{amount}(<color=#{LossColor}>-{lost}</color>)" : $"{amount}";
        return amount;
    }

    // A star that is full earns no more, however long it is held.
    private static float Produced(int starID, StarryBasePlayerInfoModel model, bool activeOut, int starType = -1) =>
        Math.Min(GetOccupyTime(model, activeOut, starType), FindKind(starID, starType)?.occupationTime_Max ?? 0)
            / (float)TimeHelper.SecondsPerHour * GetProfitRate(starID, model, starType);

    private static StarryBaseTableData? FindKind(int starID, int starType = -1) =>
        starType > 0 ? StarryBaseTableDatas.GetStarTableData(starType) : StarryBaseSystem.GetInstance().GetStarTableData(starID);

    private static string BonusText(float bonus) => $"<color=#{GainColor}>+{(int)(bonus * 100)}%</color>";
}
