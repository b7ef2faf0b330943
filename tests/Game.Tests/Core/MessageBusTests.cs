/*
 * Checks the message bus: how messages are numbered, how listeners are added and removed, and how
 * they end with the scope that owns them. Listeners write to the inherited Calls list, whose order
 * shows who was reached and when.
 */
namespace Game.Tests;

public sealed class MessageBusTests : StageTest
{
    private static GameNotifycation Bus => GameNotifycation.GetInstance();

    [Fact]
    public void MessageNumbersAreContiguous()
    {
        var ids = typeof(ENUM_MSG_TYPE).GetFields().Select(field => ((MessageId)field.GetValue(null)!).Id).ToList();
        // With fewer than 451 messages the expected range is longer than the list, so removing one
        // fails as surely as a gap or a duplicate number.
        Assert.Equal(Enumerable.Range(0, Math.Max(451, ids.Count)), ids);
    }

    [Fact]
    public void AListenerAddedTwiceIsRemovedOneAtATime()
    {
        Bus.AddEventListener(MSG_UI_REFRESH, Calls.Add);
        Bus.AddEventListener(MSG_UI_REFRESH, Calls.Add);
        MSG_UI_REFRESH.Post("twice");
        // Each mention of Calls.Add creates a new delegate, but delegates with the same target and
        // method are equal, so removal finds a match.
        Bus.RemoveEventListener(MSG_UI_REFRESH, Calls.Add);
        Bus.Notify(MSG_UI_REFRESH, "once");
        Bus.RemoveEventListener(MSG_UI_REFRESH, Calls.Add);
        MSG_UI_REFRESH.Post("never");

        Assert.Equal(["twice", "twice", "once"], Calls);
        Assert.False(Bus.HasEventListener(MSG_UI_REFRESH));
    }

    [Fact]
    public void ARunningPostKeepsItsListeners()
    {
        var owner = new Scope();
        MSG_PAST_DAYS.Listen(owner, _ =>
        {
            // The first listener ends both during the post, yet the second still receives 1, and
            // the one added meanwhile starts with 2.
            owner.Dispose();
            MSG_PAST_DAYS.Listen(owner, days => Calls.Add($"added {days}"));
        });
        MSG_PAST_DAYS.Listen(owner, days => Calls.Add($"removed {days}"));

        MSG_PAST_DAYS.Post(1);
        MSG_PAST_DAYS.Post(2);

        Assert.Equal(["removed 1", "added 2"], Calls);
    }

    [Fact]
    public void OnlyTheUsersListenersEndAtAnAccountSwitch()
    {
        MSG_LOGIN_GAME.Listen(SingletonManager.UserScope, () => Calls.Add("user"));
        MSG_LOGIN_GAME.Listen(SingletonManager.GameScope, () => Calls.Add("game"));
        SingletonManager.ChangeUser();
        MSG_LOGIN_GAME.Post();
        Assert.Equal(["game"], Calls);
    }
}
