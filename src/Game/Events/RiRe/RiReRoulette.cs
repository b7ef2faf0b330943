namespace Game.Events.RiRe;

/// <summary>The roulette of the RiRe event, whose jackpot and last rewards are the wing pattern that the player wishes for.</summary>
public sealed class RiReRoulette()
    : PityRoulette("spin_reward", "spin_TimeReward", "spin_Group", GameConstants.CURRENTY_TYPE_RIRE_Point, CurrencyObtainPass.RiRe)
{
    private const int FollowsTheWish = 2;

    public override IPityRouletteRecord Record => RiReRouletteProxy.GetInstance().Data;

    private static int Wish => RiReProxy.GetInstance().Data.WishPoolID;

    public override int DropOf(RouletteData item) => WishedDrop(item.reward_mark == RouletteData.Jackpot ? Wish : 0, item.excelAwardDropID);

    public override int DropOf(SpinTimeReward award) => WishedDrop(award.spid == FollowsTheWish ? Wish : 0, award.exceldropID);

    protected override void OnSpun(int itemID, int spinNumber) =>
        BIEventHelper.SentBinGoSpinEvent(itemID, spinNumber);
}
