/// <summary>A new player on the main screen, with fake features on its left side, in the castle and on the big map.</summary>
public abstract class HomeTest : IDisposable
{
    protected HomeTest()
    {
        var features = HomeFeatures.GetInstance();
        features.Replace<EntranceEntry>(
            [.. HomeFakes.LeftEntries, typeof(UIRankEntryView), typeof(UISettingEntryView), typeof(UISleepModeView)]);
        features.Replace<CastleFloor>(HomeFakes.Floors);
        features.Replace<BigMapEntry>(HomeFakes.Banners);
        Game.LogIn();
        MSG_EPISODE_PAUSE.Post(true);
        MSG_UI_TIPSBAR_SHOW.Listen(SingletonManager.GameScope, Toasts.Add);
        Game.Play(1);
    }

    protected TestGame Game { get; } = TestGame.Launch();

    protected List<string> Toasts { get; } = [];

    protected static UIManager Views => UIManager.GetInstance();

    protected static UIMainView Main => Views.GetPanelView<UIMainView>();

    public void Dispose() => Game.Dispose();

    protected static string UnlockTip(string systemId) => Localization.Format(TableDatas.GetSystemUnlockTipsKey(systemId));

    protected void Unlock(params string[] systemIds)
    {
        Array.ForEach(systemIds, SystemManagement.GetInstance().ActiveOpenSystem);
        Game.Play(1);
    }

    protected void Tap(string widget)
    {
        Game.Tap(widget);
        Game.Play(0.6);
    }

    protected void PressEscape()
    {
        Game.Host.Press(Key.Escape);
        Game.Play(0.5);
    }
}
