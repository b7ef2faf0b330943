/*
 * Boots the game, unlocks the reward screen and one rewarded system, then collects the reward
 * through the interface. It checks the list order, the wallet and the pending-reward flags before
 * and after.
 */
namespace Game.Tests;

public sealed class UnlockRewardTests
{
    [Fact]
    public void AnUnlockedRewardComesFirstIsPaidOnceAndLeavesTheList()
    {
        using var game = TestGame.Boot();
        var unlocks = SystemManagement.GetInstance();
        // The last task is chosen so that its place at the top of the list must come from having a
        // reward to collect, not from table order.
        var task = SystemManagement.Tasks[^1];
        var prize = DropSystem.GetInstance().GetDropResult(task.DropId).Items[0];
        Assert.False(unlocks.HasSystemRewardGet());
        unlocks.ActiveOpenSystem(SystemIds.UnlockRewards);
        unlocks.ActiveOpenSystem(task.SystemId);
        Assert.True(unlocks.HasSystemRewardGet());
        game.Play(2);
        game.Tap("UISystemEntryView");
        game.Play(1);
        var before = Wallet.GetBalance(prize.ID);
        Assert.Equal(task.NameKey, FirstTitle());

        // The position is kept because the list changes after the first tap; the second tap hits
        // the same spot and must not pay again.
        var get = game.Host.Require<Widget>("UISystemOpenView/Get").Position;
        game.Host.Tap(get);
        game.Host.Tap(get);

        Assert.Equal(before + prize.Amount, Wallet.GetBalance(prize.ID));
        Assert.Equal(SystemManagement.Tasks[0].NameKey, FirstTitle());
        Assert.Equal((false, false), (unlocks.HasSystemRewardGet(), unlocks.HasComplete()));

        string? FirstTitle() => game.Host.Require<Widget>("UISystemOpenView/List").GetAllBelow<Label>()
            .Where(label => label.Name == "Title").MinBy(label => label.Position.Y)?.Key;
    }
}
