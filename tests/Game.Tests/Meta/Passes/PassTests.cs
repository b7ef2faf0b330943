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

    private static void Complete(IEnumerable<TaskTableData> tasks)
    {
        foreach (var task in tasks)
        {
            AllTaskProxy.GetInstance().ExchangeTaskStatus(task.taskModuleEnum, task.taskID, TaskStatusEnum.Completed);
        }
    }
}
