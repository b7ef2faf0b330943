/*
 * Buys the luxury track of the sheep event's pass in a light game and checks that it opens without
 * the gold track and is announced once.
 */
using Game.Events.PurchaseEvents;
using Game.Events.Sheep;

namespace Game.Tests;

public sealed class EventPassTests
{
    [Fact]
    public void TheLuxuryTrackIsBoughtApartFromTheGoldTrack()
    {
        using var game = TestGame.Light();
        var pass = SheepEvent.Current.Pass;
        var bought = new List<MS_VIP_TYPE>();
        pass.GotVip.Listen(SingletonManager.GameScope, bought.Add);
        // Just enough points for the first reward, so tracks 0 and 2 each have one due and track 1
        // stays shut.
        Wallet.Gain(SheepEvent.Current.Terms.Points, pass.Rewards[0].Exp, CurrencyObtainPass.Default);

        pass.OnGetVipSuccess(pass.Ladder.Tracks[2].Product, MS_VIP_TYPE.VIP2_REWORD);

        Assert.Equal([0, 2], pass.Ladder.Claimable().Select(due => due.Track));
        Assert.Equal([MS_VIP_TYPE.VIP2_REWORD], bought);
        Assert.Equal(9999, game.Events.Single(sent => sent.Name == "TreadBuy").Parameters["buytype"]);
        pass.Ladder.ClaimAll();
        Assert.False(pass.GetPassRedpoint());
    }
}
