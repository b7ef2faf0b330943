using Game.Modes.Towers;

namespace Game.Tests;

public sealed class MilestonePassTests
{
    private static PataPassSystem Pass => PataPassSystem.GetInstance();

    [Fact]
    public void AGroupIsBoughtOnItsOwnAndReachedFloorsWaitUntilTheyAreClaimed()
    {
        using var game = TestGame.Boot();
        Assert.Equal((5, false), (Pass.NextLayer, Pass.HasRedpoint));
        TowerProxy.GetInstance().CurrentTowerLayer = 56;

        Pass.OnGetVip(Pass.Groups[0].ProductId);
        game.Play(1);
        PlayMoneyTill.GetInstance().Pay();
        game.Until(() => Pass.IsVipByGroup(1), "the purchase");
        game.Play(1.1);

        Assert.Equal([20, 1, 0, 0], Pass.Groups.Select(group => Pass.LadderOf(group).Claimable().Count()));
        Assert.Equal((60, true), (Pass.NextLayer, Pass.RedPointGroup.SetEquals([1, 2])));
        Assert.All(Pass.Groups, group => Pass.LadderOf(group).ClaimAll());
        game.Play(1.1);
        Assert.False(Pass.HasRedpoint);
    }
}
