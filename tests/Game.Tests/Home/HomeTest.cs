using Game.Debug;

namespace Game.Tests;

/// <summary>A new player on the main screen, with the fight paused.</summary>
public abstract class HomeTest : PlayTest
{
    protected HomeTest()
    {
        TestGame.PauseFight();

        // A reward box that drifts by may cover what a test taps.
        FloatageSystem.GetInstance().Data.RewardCount = int.MaxValue;
        Game.Play(1);
    }

    protected static UIMainView Main => Views.GetPanelView<UIMainView>();

    protected static UISystemEntrancesView Bar => Views.GetPanelView<UISystemEntrancesView>();

    protected static T Entry<T>() => Bar.Entries.OfType<T>().Single();

    /// <summary>Makes the player a seasoned one, who stands on a clear, paused street.</summary>
    protected void PassLevels(int count)
    {
        FastForward.PastLevel(count);
        Game.Play(2);
        TestGame.PauseFight();
        ClearTheStreet();
    }

    protected void ClearTheStreet()
    {
        Views.ClearPopupCache();
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        Game.Play(1.1);
    }

    /// <summary>Taps an entry, unfolding its side first if need be.</summary>
    protected void Tap(EntranceEntry entry)
    {
        if (!entry.Button.ActiveInTree)
        {
            Tap(entry.Row.Column == EntranceColumn.Menu ? "MenuButton" : $"{entry.Row.Column}Side/Fold");
        }

        Tap($"{entry.Row.ID}/Face");
    }

    /// <summary>Scrolls the open page of the dock until a floor or banner is in its middle.</summary>
    protected void ScrollTo(string widget)
    {
        var list = Views.GetPanelView(Main.Dock.Current!.Row.View)!.Root!.GetBelow<ScrollView>()!;
        list.Offset = list.OffsetCentering(Game.Host.Require<Widget>(widget));
        Game.Play(0.5);
    }

    /// <summary>Takes the steps in turn and compares the entry's red point after each.</summary>
    protected void AssertDots<T>(params (Action Step, bool IsLit)[] steps) where T : EntranceEntry => Assert.Equal(
        steps.Select(step => step.IsLit).ToList(),
        steps.Select(step =>
        {
            step.Step();
            ClearTheStreet();
            return Entry<T>().Button.Redpoint.ActiveValue;
        }).ToList());

    protected void PressEscape()
    {
        Game.Host.Press(Key.Escape);
        Game.Play(0.5);
    }
}
