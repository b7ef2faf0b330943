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
            return new RankTier(tier.NameKey, tier.Icon, above.Icon, below.Icon, tier.Up, tier.Keep, tier.Down);
        }
    }

    public Action ShowRules => () => UIManager.GetInstance().Open<UIStarryBaseTierHonorView>(new UIStarryBaseTierHonorModel(CurrentTier));

    private static int CurrentTier => StarryBaseProxy.GetInstance().CurrentTier;

    public int GetDropByRank(int rank) => StarryBaseProxy.GetInstance().GetDropByRank(rank);
}
