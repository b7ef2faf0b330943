/// <summary>What the player's stars produce. So far nothing.</summary>
public static class StarryBasePlayerInfoModelHelper
{
    public static (int Rate, string Bonus) GetProfitRateStr_roleIDList(int starType, IReadOnlyList<int> roleIds) => (0, "");
}
