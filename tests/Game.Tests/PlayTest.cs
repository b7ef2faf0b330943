namespace Game.Tests;

/// <summary>The whole game, played by tapping.</summary>
public abstract class PlayTest(DateTimeOffset? now = null) : IDisposable
{
    protected TestGame Game { get; } = TestGame.Boot(now);

    protected static UIManager Views => UIManager.GetInstance();

    protected List<string> Toasts => Game.Toasts;

    public void Dispose() => Game.Dispose();

    protected static string UnlockTip(string systemId) => Localization.Format(TableDatas.GetSystemUnlockTipsKey(systemId));

    protected void Unlock(params string[] systemIds) => Game.Unlock(systemIds);

    /// <summary>Taps widgets in turn by their names, which in a list are ids.</summary>
    protected void Tap(params object[] widgets) => Game.TapInTurn(widgets.Select(widget => $"{widget}"));
}
