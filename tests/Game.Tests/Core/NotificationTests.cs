/*
 * Checks which reminders are scheduled when the game pauses and when they fall due. The first test
 * feeds a message by hand through a handler into a controller, and the others boot a game and use
 * the PauseNotifications instance with its builders. All start from a fixed UTC time, so due times
 * can be worked out by hand.
 */
namespace Game.Tests;

public sealed class NotificationTests
{
    private static readonly DateTimeOffset NoonUtc = new(2026, 3, 4, 12, 0, 0, TimeSpan.Zero);

    /// <summary>
    /// At noon UTC the next ten o'clock in zone 0 is 22 hours away. In zone -5 it is 07:00, so ten
    /// is 3 hours away.
    /// </summary>
    [Theory]
    [InlineData(0, 22)]
    [InlineData(-5, 3)]
    public void AFullIdleStoreRemindsEveryDayAtTenInThePlayersZone(int zone, int hoursAhead)
    {
        using var game = TestGame.Light(NoonUtc);
        ServerTimeManager.Instance.UserTimeZone = zone;
        var message = PauseNotifications.OnHookAward_Notification(1, 60, 1500)!;
        var controller = new NotificationController();
        var handler = new NativeNotificationHandler();
        handler.SetHandler(controller);
        // The empty message beside the real one must be dropped, as a single entry is expected in
        // the schedule.
        handler.AddListener(_ => new NotificationBody { Msgs = { message, new NotificationMessage() } });

        controller.DispatchNotification();
        Assert.Equal(NoonUtc.AddHours(hoursAhead).DateTime, Assert.Single(controller.Scheduled).DueUtc);

        // This lands exactly on the second daily reminder, so the next one due is another 24 hours
        // later, at hoursAhead + 48.
        game.Host.Clock.Advance(TimeSpan.FromHours(hoursAhead + 24));
        controller.Update();
        Assert.Equal(NoonUtc.AddHours(hoursAhead + 48).DateTime, Assert.Single(controller.Scheduled).DueUtc);
    }

    [Fact]
    public void TheNextSeasonsOfTheStarMapAndTheManorAreAnnounced()
    {
        var betweenSeasons = new DateTimeOffset(2026, 3, 8, 23, 0, 0, TimeSpan.Zero);
        using var game = TestGame.Boot(betweenSeasons);
        game.Play(1);
        SystemManagement.GetInstance().OpenSystemByGM(SystemIds.Contests);

        var ahead = PauseNotifications.GetInstance().AddNotification(new NotificationBody()).Msgs
            .Where(message => message.title == Localization.Format("pvp推送tit"))
            .Select(message => Math.Round(message.timeSpan.TotalHours));

        // From 23:00 on 8 March, 1 hour leads to midnight and 73 hours to midnight three days
        // later. Rounding absorbs small differences.
        Assert.Equal([1, 73], ahead);
    }

    [Fact]
    public void APauseSchedulesTheUnlockedRemindersSoonestFirstAndAResumeCancelsThem()
    {
        using var game = TestGame.Boot(NoonUtc);
        var notifications = PauseNotifications.GetInstance();
        SystemManagement.GetInstance().OpenSystemByGM(SystemIds.DiamondDungeon);
        game.Expect("Broken[");
        // A builder that throws must not keep the others from being scheduled.
        notifications.AddBuilder("Broken", () => throw new InvalidOperationException());
        notifications.AddBuilder("Locked", () => PauseNotifications.PvpSeason_Open(long.MaxValue));
        notifications.AddBuilder("Soon", () => new NotificationMessage { title = "Soon", timeSpan = TimeSpan.FromSeconds(1) });
        // The list is fetched once and read after both the pause and the resume, so it has to be
        // the controller's live list.
        var scheduled = GameControl.GetInstance().Notifications.Scheduled;

        Stage.SetHidden(true);
        Assert.Equal("Soon", scheduled[0].Message.title);
        Assert.DoesNotContain(scheduled, entry => entry.Message.title == Localization.Format("pvp推送tit"));
        var keys = Assert.Single(scheduled, entry => entry.Message.title == Localization.Format("副本钥匙推送tit"));
        Assert.Equal(NoonUtc.AddHours(20).DateTime, keys.DueUtc, TimeSpan.FromSeconds(2));

        Stage.SetHidden(false);
        Assert.Empty(scheduled);
    }
}
