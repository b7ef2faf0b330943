using Game.Modes.Towers;

namespace Game.Tests;

public sealed class PassTests
{
    private static LatestPassSystem Passes => LatestPassSystem.GetInstance();

    [Fact]
    public void ASeasonIsPlayedByTappingSurvivesARestartAndGivesWayToTheNext()
    {
        using var game = TestGame.Boot();
        Assert.Null(Passes.Current);
        game.Unlock(SystemIds.SeasonPass);
        var season = Passes.Current!;
        Complete(season.Tasks);
        Assert.All(season.Tasks.ToList(), task => Assert.Equal(!Season.IsWeekly(task), season.OnGetTask(task)));
        Assert.DoesNotContain(season.Tasks, season.OnGetTask);
        season.AddScore(100 - season.Data.passScore);
        var diamonds = Diamonds;

        game.Tap("UIPassEntryView");
        game.Play(1);
        game.Tap("Prize1_0");
        game.Restart();

        Assert.Equal(diamonds + 20, Diamonds);
        Assert.False(Passes.Current!.Ladder.HasClaimable);
        Passes.OnGetVipSuccess(Passes.Info!.AppleShopId_vip1);
        Assert.Single(Passes.Current.Ladder.Claimable());

        game.Skip(TimeSpan.FromDays(28));
        game.Play(2);
        Assert.Equal((2, 0, false), (Passes.Info.Id, Passes.Current.Data.passScore, Passes.Current.Data.isVip1));
        Assert.Contains(101, AlchemySystem.GetInstance().GetCouldMakeAlchemyIds());

        game.Restart(away: TimeSpan.FromDays(84));
        Assert.Equal((1, 0), (Passes.Info!.Id, Passes.Current!.Data.passScore));
    }

    [Fact]
    public void BothTracksBringTenLevelsAndScoreBeyondTheTopFillsChests()
    {
        using var game = TestGame.Boot();
        game.Unlock(SystemIds.SeasonPass);
        var season = Passes.Current!;
        Assert.False(Passes.AddLevel(1));

        Passes.OnGetVipSuccess(Passes.Info!.AppleShopId_vip2);
        Assert.Equal(30, season.Ladder.Claimable().Count());
        season.Ladder.ClaimAll();
        Assert.True(RoleProxy.GetInstance().IsOwnThisRole(season.Info.Host));
        Assert.False(season.HasReward);

        season.AddScore(2099);
        Assert.Null(season.OnGetExtra());
        season.AddScore(1);
        Assert.NotNull(season.OnGetExtra());
        Assert.Null(season.OnGetExtra());
    }

    [Fact]
    public void AGalaRunsBesideTheSeasonWithTasksOfItsOwn()
    {
        using var game = TestGame.Boot();
        game.Unlock(SystemIds.SeasonPass, SystemIds.ActivityPass, SystemIds.IdleReward, SystemIds.Summon);
        if (GalaPassSystem.GetInstance().Current == null)
        {
            game.Skip(TimeSpan.FromDays(7));
            game.Play(2);
        }

        var gala = GalaPassSystem.GetInstance().Current!;

        Assert.NotEmpty(gala.Tasks);
        Assert.Empty(gala.Data.taskIds.Intersect(Passes.Current!.Data.taskIds));
        Assert.True(game.IsShown("UIGalaPassEntryView"));
    }

    [Fact]
    public void AMilestoneGroupIsBoughtOnItsOwn()
    {
        using var game = TestGame.Boot();
        var pass = PataPassSystem.GetInstance().Pass with { CurLayer = 55 };

        pass.LadderOf(pass.Groups[0]).Tracks[1].Buy!();
        game.Play(1);
        PlayMoneyTill.GetInstance().Pay();
        game.Until(() => pass.LadderOf(pass.Groups[0]).Tracks[1].IsOwned, "the purchase");

        Assert.Equal([20, 1, 0, 0], pass.Groups.Select(group => pass.LadderOf(group).Claimable().Count()));
        Assert.True(MilestonePass.HasClaimable(pass.Groups, pass.Rewards, pass.Data, pass.CurLayer));
        Assert.All(pass.Groups, group => pass.LadderOf(group).ClaimAll());
        Assert.False(MilestonePass.HasClaimable(pass.Groups, pass.Rewards, pass.Data, pass.CurLayer));
    }

    [Fact]
    public void AnEventsLuxuryTrackDoesNotOpenItsGoldTrack()
    {
        using var game = TestGame.Light();
        var pass = EventPass.OfSheep(new RTSEventPassData());
        Wallet.Gain(pass.ExpCurrency, pass.Rewards[0].Exp, CurrencyObtainPass.Default);

        pass.OnGetVipSuccess(pass.Ladder.Tracks[2].Product);

        Assert.Equal([0, 2], pass.Ladder.Claimable().Select(due => due.Track));
    }

    [Fact]
    public void APaidRungOfTheRookiePassWaitsForThePurchase()
    {
        using var game = TestGame.Boot();
        var rookie = NewPassSystem.GetInstance();
        var rungs = rookie.Pass.Tasks.Take(2).ToList();
        Complete(rungs);

        Assert.Equal([true, false], rungs.Select(rung => rookie.Pass.OnGetReward(rung) != null));
        Assert.False(rookie.HasRedpoint);
        NewPassSystem.Grant(Rows<PaymentProductInfo>.Get(rookie.Pass.AppleShopId));
        Assert.Equal([false, true], rungs.Select(rung => rookie.Pass.OnGetReward(rung) != null));
    }

    private static void Complete(IEnumerable<TaskTableData> tasks)
    {
        foreach (var task in tasks)
        {
            AllTaskProxy.GetInstance().ExchangeTaskStatus(task.taskModuleEnum, task.taskID, TaskStatusEnum.Completed);
        }
    }
}
