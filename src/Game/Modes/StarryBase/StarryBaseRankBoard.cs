namespace Game.Modes.StarryBase;

/// <summary>The player's room by what each has earned this season.</summary>
public sealed class StarryBaseRankBoard() : RankBoard<ScoreRank>(RankType.STARRYBASE, "getseizerank"), IEventRankBoard
{
    public override bool IsPosted => true;

    protected override bool HasResult => true;

    public int RewardRankCount => StarryBaseProxy.GetInstance().GetRankRewardCount();

    public long SecondsLeft => StarryBaseProxy.GetInstance().SecondsLeft;

    public int ZoneId => StarryBaseProxy.GetInstance().Data.Id;

    public int Season => StarryBaseProxy.GetInstance().Data.Id;

    public string Subtitle => StarryBaseSystem.GetInstance().GetRoomMsgString();

    public RankTier Tier
    {
        get
        {
            var tier = StarryTier.Of(CurrentTier);
            var (above, below) = (StarryTier.Of(tier.ID + 1), StarryTier.Of(tier.ID - 1));

            // A room that real players have filled holds more than the table counts on, and all below those who stay go down.
            var down = Math.Max(tier.Down, StarryBaseSystem.GetInstance().roomData.PlayerList.Count - tier.Up - tier.Keep);
            return new RankTier(tier.NameKey, tier.Icon, above.Icon, below.Icon, tier.Up, tier.Keep, down);
        }
    }

    public Action ShowRules => () => UIManager.GetInstance().Open<UIStarryBaseTierHonorView>(new UIStarryBaseTierHonorModel(CurrentTier));

    private static int CurrentTier => StarryBaseProxy.GetInstance().CurrentTier;

    public int GetDropByRank(int rank) => StarryBaseProxy.GetInstance().GetDropByRank(rank);
}
