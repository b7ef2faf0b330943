/*
 * Checks the pass whose prizes are reached by climbing the tower and whose groups are bought one
 * by one. The tests set the tower's floor directly, let the game play for a moment, and compare
 * the claimable prizes of each group's ladder with the red points.
 */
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

        UIManager.GetInstance().Open<UIPataPassView>();
        game.Play(1);
        // The third sheet is still locked and only answers with the toast checked below; the
        // purchase is then made on the first.
        game.TapInTurn("pass_sheet_3", "pass_sheet_1", "Offer", "Pay");
        game.Until(() => Pass.IsVipByGroup(1), "the purchase");
        game.Play(1.1);

        Assert.Equal(["Clear floor 100 of the tower to open this part."], game.Toasts);
        // The counts fit a prize every five floors and fifty floors to a group. At floor 56 the
        // bought first group has ten floors with two prizes each, and the second only the free one
        // of floor 55.
        Assert.Equal([20, 1, 0, 0], Pass.Groups.Select(group => Pass.LadderOf(group).Claimable().Count()));
        Assert.Equal((60, true), (Pass.NextLayer, Pass.RedPointGroup.SetEquals([1, 2])));
        game.Tap("Prize1_1");
        Assert.True(Pass.IsGetReward(true, 1));
        Assert.All(Pass.Groups, group => Pass.LadderOf(group).ClaimAll());
        game.Play(1.1);
        Assert.False(Pass.HasRedpoint);
    }

    [Theory]
    [InlineData("H", false)]
    [InlineData("a", true)]
    public void TwoConfigurationsGetNoRedPointsFromTheTower(string letter, bool expected)
    {
        using var game = TestGame.Boot();
        GameConstants.DEBUG_MODEL = true;
        AccountSDKProxy.GetInstance().GM_SelectConfig = letter;
        TowerProxy.GetInstance().CurrentTowerLayer = 6;

        game.Play(1.1);

        Assert.Equal(expected, Pass.HasRedpoint);
        // A prize can be claimed in both cases, so a missing red point comes from the
        // configuration alone.
        Assert.True(Pass.LadderOf(Pass.Groups[0]).HasClaimable);
    }
}
