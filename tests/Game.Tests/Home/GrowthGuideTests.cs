/*
 * Checks which pointing hand the home screen shows while a growth guide is running. Guide posts a
 * tutorial event and plays a second so that the screen can react. Hands then gives the visible
 * hands as one string, so a second hand showing by mistake fails a test as surely as a missing
 * one.
 */
namespace Game.Tests;

public sealed class GrowthGuideTests : HomeTest
{
    private static AttributeGrowthSystem Growth => SystemsManager.GetInstance().AttributeGrowthSystem;

    /// <summary>
    /// Names keep the order of the array, and the string is empty when no hand is shown.
    /// </summary>
    private string Hands => string.Join(' ', new[] { "Growth/Hand", "HandToDown", "HandToUp", "RoleStrip/GuideHand" }.Where(Game.IsShown));

    [Fact]
    public void TheGuideFollowsItsRowUntilTheLevelIsReached()
    {
        var first = Growth.AttributeIDs[0];
        Unlock(SystemIds.Team);
        Assert.Equal("RoleStrip/GuideHand", Hands);
        Guide("1", $"{first}", "5");
        Assert.Equal("Growth/Hand", Hands);
        // Neither an event with another code nor a target level of 0 displaces the guide that is
        // already running for level 5.
        Guide("2", $"{first}", "5");
        Guide("1", $"{first}", "0");
        Assert.Equal("Growth/Hand", Hands);

        // Scrolling the list to its end puts the first row above the visible part, so the hand has
        // to point up.
        Main.Ui.Growth.List.Progress = new(0, 1);
        Game.Play(1);
        Assert.Equal("HandToUp", Hands);

        Wallet.Gain(GameConstants.CURRENCY_TYPE_GOLD, 100_000, default);
        Growth.IntifyAttribute(first, 5);
        Game.Play(1);
        Assert.Equal("RoleStrip/GuideHand", Hands);
    }

    [Fact]
    public void ARowBelowTheListAsksForASwipe()
    {
        Guide("1", $"{Growth.AttributeIDs[^1]}", "5");
        Assert.Equal("HandToDown", Hands);
    }

    [Fact]
    public void AFlickTowardsTheRowStopsThereBeforeAnybodyTaps()
    {
        Guide("1", $"{Growth.AttributeIDs[3]}", "5");
        Assert.Equal("HandToDown", Hands);
        var (list, area) = (Main.Ui.Growth.List, Main.Ui.Growth.List.WorldRect);
        // Crossing almost the whole list in four frames leaves it gliding. Its offset is taken 0.3
        // seconds later and must be the same after two more.
        Game.Host.Drag(new Vector2(area.Center.X, area.MaxY - 20), new Vector2(area.Center.X, area.Y + 20), frames: 4);
        Game.Play(0.3);
        var stop = list.Offset;
        Game.Play(2);
        Assert.Equal(("Growth/Hand", stop), (Hands, list.Offset));
    }

    [Fact]
    public void OtherEventsUnknownRowsAndReachedLevelsShowNothing()
    {
        var first = $"{Growth.AttributeIDs[0]}";
        Guide("2", first, "5");
        Guide("1", "nonsense", "5");
        Guide("1", first);
        Assert.Equal("", Hands);
    }

    private void Guide(string information, params string[] arguments)
    {
        MSG_TUTORIAL_EVENT.Post(information, arguments);
        Game.Play(1);
    }
}
