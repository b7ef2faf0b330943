namespace Game.Modes.StarryBase;

/// <summary>What an occupation has brought so far, by the same reckoning as the server's.</summary>
public static class StarryBasePlayerInfoModelHelper
{
    public const string Coin = "<sprite name=icon-cur-stargold>";

    extension(StarryBasePlayerInfoModel entry)
    {
        public PlayerLook Look => PlayerLook.Of(entry.UserId, entry);

        /// <summary>The star of the occupation, held or lost; null without one.</summary>
        public StarryStar? Star => Rows<StarryStar>.Find(entry.FindEviction()?.StarID ?? entry.StarID);

        public IEnumerable<int> Defenders => entry.RoleDatas_protect.Select(hero => (int)hero.ItemId);

        public int OccupyTime => (int)entry.SecondsHeld(TimeHelper.GetTimeStamp_UTC(), entry.Star?.Kind.occupationTime_Max ?? 0);

        public int SecondsLeft => (entry.Star?.Kind.occupationTime_Max ?? 0) - entry.OccupyTime;

        public bool IsComplete => entry.StarID > 0 && entry.SecondsLeft <= 0;

        /// <summary>Ending the occupation now would yield nothing.</summary>
        public bool IsTooFresh => entry.HoldEndTime == 0 && entry.OccupyTime <= StarryBaseSystem.ObtainProfitMinTime;

        public int ProfitRate => entry.Star?.Kind is { } kind
            ? (int)Math.Round(kind.Rate_Output_SpeicalTier(entry.Tier) * (1 + kind.GetConstellationBonus(entry.Defenders)))
            : 0;

        public int Output => StarryBasePlayerInfoModel.Produced(entry.OccupyTime, entry.ProfitRate);

        public int StealProfit => (int)(entry.Output * (entry.Star?.Kind.profitRatio_Theft ?? 0));

        public int SeizeProfit => (int)(entry.Output * (entry.Star?.Kind.profitRatio_Seize ?? 0));

        public int FinalSettlement => Math.Max(0, entry.Output - entry.GetLost());

        public string IncomeText =>
            $"{Coin}{entry.FinalSettlement}" + (entry.GetLost() is > 0 and var lost ? $" (<color=#EA4848>-{lost}</color>)" : "");
    }
}
