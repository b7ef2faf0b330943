/*
 * Checks the roulette's pity against written-out sequences of winning items.
 */
using Game.Events.RiRe;

namespace Game.Tests;

public sealed class PityRouletteTests : IDisposable
{
    private readonly TestGame _game = TestGame.Light();

    public void Dispose() => _game.Dispose();

    // Item 1 takes every ordinary spin. A rule is "cap, spins needed, pity, wins with pity, priority" of items 2 and 3.
    [Theory]
    [InlineData("-1,0,3,-1,0", "-1,0,0,0,0", "112112112")]
    [InlineData("-1,0,3,-1,5", "-1,0,3,-1,2", "113213213")]
    [InlineData("-1,0,3,-1,-1", "-1,0,3,-1,-1", "112312312")]
    [InlineData("-1,0,2,2,0", "-1,0,1,0,0", "121211111")]
    [InlineData("1,0,2,-1,0", "-1,5,2,-1,0", "121113131")]
    public void PityFollowsItsCapsItsUnlockAndItsPriority(string second, string third, string wins)
    {
        // Items 2 and 3 have weight 0, so pity alone can bring them and the sequence is certain.
        // In the last row item 2 wins once on spin 2 and is capped, while item 3 waits for five
        // spins and then wins on 6 and 8.
        TableDatas.LoadCsv("spin_reward", $"""
            ID,GroupId,Weight,Reward,Pot_num,Need_spin,Max_time,Max_time_num,Max_time_priority,Show_pos,Reward_mark
            1,1,1,60001,-1,0,0,0,0,1,0
            2,1,0,60001,{second},2,0
            3,1,0,60001,{third},3,0
            """);
        var roulette = RiReRouletteProxy.GetInstance().Roulette;
        // One coin per spin, so the extra turn below has to fail.
        Wallet.Gain(roulette.Currency, wins.Length, CurrencyObtainPass.Default);

        Assert.Equal(wins, string.Concat(roulette.Turn(wins.Length)!.Value.ItemIDs));
        Assert.Null(roulette.Turn(1));
    }
}
