using Game.Debug;

namespace Game.Tests;

/// <summary>A new player on the main screen, with the fight paused.</summary>
public abstract class HomeTest : IDisposable
{
    protected HomeTest()
    {
        MSG_EPISODE_PAUSE.Post(true);
        MSG_UI_TIPSBAR_SHOW.Listen(SingletonManager.GameScope, Toasts.Add);
        Game.Play(1);
    }

    protected TestGame Game { get; } = TestGame.Boot();

    protected List<string> Toasts { get; } = [];

    protected static UIManager Views => UIManager.GetInstance();

    protected static UIMainView Main => Views.GetPanelView<UIMainView>();

    protected static UISystemEntrancesView Bar => Views.GetPanelView<UISystemEntrancesView>();

    public void Dispose() => Game.Dispose();

    protected static string UnlockTip(string systemId) => Localization.Format(TableDatas.GetSystemUnlockTipsKey(systemId));

    protected static T Entry<T>() => Bar.Entries.OfType<T>().Single();

    protected void Unlock(params string[] systemIds)
    {
        Array.ForEach(systemIds, SystemManagement.GetInstance().ActiveOpenSystem);
        Game.Play(1);
    }

    /// <summary>Makes the player a seasoned one, who stands on a clear, paused street.</summary>
    protected void PassLevels(int count)
    {
        FastForward.PastLevel(count);
        Game.Play(2);
        MSG_EPISODE_PAUSE.Post(true);
        ClearTheStreet();
    }

    protected void ClearTheStreet()
    {
        Views.ClearPopupCache();
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        Game.Play(1.1);
    }

    protected void Tap(string widget)
    {
        Game.Tap(widget);
        Game.Play(0.6);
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
