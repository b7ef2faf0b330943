/*
 * Starts something on one day, carries the game over midnight in the middle of it, and checks to
 * which day the result is booked. PassMidnight is the step that all tests share; the two video
 * tests reach it through WatchOverMidnight, which taps an offer and passes midnight while the
 * video is still running. Afterwards the tests compare balances, task states and records, or, for
 * screens left open, their texts and scroll positions. What is to be compared has to be read
 * before midnight is passed.
 */
using Game.Modes.DestroyBuilding;
using Game.Modes.Fishing;
using Game.Modes.Towers;
using static Game.Config.GameConstants;

namespace Game.Tests;

/// <summary>What begins on one day and ends on the next counts for the day on which it began, and leaves the new one whole.</summary>
public sealed class MidnightTests : GrowthTest
{
    private const int VideoTask = 14;

    private static TaskSystem Tasks => TaskSystem.GetInstance();

    private static DestroyBuildingSystem Skyline => DestroyBuildingSystem.GetInstance();

    [Fact]
    public void AVideoPaysItsTaskAndLeavesTheNextDaysAlone()
    {
        Unlock(SystemIds.DailyTasks);
        // The task is set to Completed directly, so that collecting it is the only step that lies
        // across midnight.
        AllTaskProxy.GetInstance().ExchangeTaskStatus(TaskModuleEnum.DailyTask, VideoTask, TaskStatusEnum.Completed);
        var task = Tasks.GetTaskTableData(VideoTask, TaskModuleEnum.DailyTask)!;
        var before = Balance(task.taskAwardType);
        UIManagerExtension.InterfaceJumpFunction(SystemIds.DailyTasks);
        Game.Play(1);

        WatchOverMidnight($"Task{VideoTask}/Collect");

        Assert.Equal(before + task.taskAwardCount, Balance(task.taskAwardType));
        // Processing, not Collected or Completed, shows that the reward was booked on the old day
        // and that the new day's task is untouched.
        Assert.Equal(TaskStatusEnum.Processing, Tasks.GetDailyTaskStatus(VideoTask));
    }

    [Fact]
    public void AVideoOpensItsDaysBoxAndLeavesTheNextOne()
    {
        Unlock(SystemIds.EndlessTower);
        var before = Balance(CURRENCY_TYPE_DIAMOND);
        Views.Open<UITowerDailyBoxView>();
        Game.Play(1);

        WatchOverMidnight("Double");

        Assert.True(Balance(CURRENCY_TYPE_DIAMOND) > before);
        Assert.True(TowerSystem.GetInstance().EnableCollectDailyBox());
    }

    [Fact]
    public void ARunSetsTheBestOfItsDayAndBringsTheChestsThatNobodyCanOpenAnyMore()
    {
        Unlock(SystemIds.DestroyBuilding);
        Skyline.LoadFromRts();
        // Both are fetched before midnight: day goes on pointing at the old day's record, while
        // Skyline.GetHighestDamage reads the new day's after it.
        var (day, chests) = (Skyline.GetCurData(), SkyLineInfo.Today.Chests());
        // The damage of the first chest lets it be opened by hand now. The second chest is reached
        // only by the run that ends after midnight.
        day.highestDamage = chests[0].Damage;
        Assert.NotNull(Skyline.GetReword(chests[0]));
        Skyline.EnterBattle();
        PassMidnight();
        RocketInstanceAwardCalculate.GetInstance().UpdateTotleDamage(chests[1].Damage);

        // Books the run on the day on which it was entered and returns the items of the chest it
        // reached. The record then lists two chests: one opened by hand, one handed over here.
        var handedOver = Skyline.RefreshHighestDamage();

        Assert.Equal((chests[1].Damage, OperationData.Zero), ((OperationData)day.highestDamage, Skyline.GetHighestDamage()));
        Assert.Equal(chests.Take(2).Select(chest => chest.Id), day.getRewords);
        Assert.NotEmpty(handedOver!.Items);
    }

    [Fact]
    public void AFreeEggThatHatchesOverMidnightLeavesTheNextDaysAlone()
    {
        RolePieceLottery.GetInstance().Start(LotteryDraw.Once);
        Assert.False(RolePieceLottery.HasFree);
        PassMidnight();
        // The draw comes to its end on the new day. If it took its free egg only now, HasFree
        // would be false below.
        Game.Play(3);
        Assert.True(RolePieceLottery.HasFree);
    }

    [Theory]
    [InlineData("UIConstellationTowerMainView")]
    [InlineData("UIDestroyBuildingView")]
    [InlineData("UILimitedRolesPackageView")]
    public void AScreenLeftOpenShowsTheNewDay(string name)
    {
        Views.OpenSample(name);
        Game.Play(1);
        var yesterday = Texts();
        PassMidnight();
        var today = Texts();
        // The test uses this message to make the screen write its texts again. A label that
        // midnight had left stale would then differ between the two lists.
        MSG_LOCALIZATION_LANGUAGE.Post();

        Assert.Equal(Texts(), today);
        Assert.NotEqual(yesterday, today);

        List<string> Texts()
        {
            var labels = Views.GetPanelView(name)!.Root!.GetAllBelow<Label>();
            return [.. labels.Where(label => label.ActiveInTree).Select(label => label.Text)];
        }
    }

    [Theory]
    [InlineData("UIActivityWeeklyView")]
    [InlineData("UIFishPondView")]
    [InlineData("UIFishPondVipView")]
    [InlineData("UIFishShopView")]
    public void AScreenLeftOpenStaysWhereThePlayerHasTurnedIt(string name)
    {
        Game.OwnEverything();
        Views.OpenSample(name);
        Game.Play(1);
        var root = Views.GetPanelView(name)!.Root!;
        var pager = root.GetBelow<PondPager>();
        // Only a screen with a pager can be turned. Back is tapped where Forth isn't shown, so
        // that the pond changes in either case.
        if (pager != null)
        {
            Tap(Game.IsShown($"{name}/Forth") ? $"{name}/Forth" : $"{name}/Back");
        }

        var lists = root.GetAllBelow<ScrollView>().Where(list => list.ActiveInTree).ToList();
        // Halfway down, a jump to either end would change the offset.
        lists.ForEach(list => list.Progress = Vector2.One / 2);
        Game.Play(1);
        var before = Place();
        PassMidnight();
        Assert.Equal(before, Place());

        string Place() => $"{pager?.Pond.ID} {string.Join(' ', lists.Select(list => list.Offset))}";
    }

    private void WatchOverMidnight(string offer)
    {
        Game.Until(() => AdSystem.GetInstance().SDKProxy.IsLoaded(), "a video");
        Tap(offer, "UIVideoPopupView/Video");
        // The video must be running before midnight comes, or the test would prove nothing.
        Assert.True(Views.PanelIsOpen<UIToyTheatreView>());
        PassMidnight();
        Game.Until(() => !Views.PanelIsOpen<UIToyTheatreView>(), "the end of the video");
        Game.Play(1);
    }

    private void PassMidnight()
    {
        // One second beyond midnight, and then some play, so that the running game can notice the
        // new day.
        Game.Skip(TimeSpan.FromSeconds(TimeHelper.SecondsToNewDay + 1));
        Game.Play(1.5);
    }
}
