namespace Game.Save;

/// <summary>Tells the player, once for each time it happens, that progress does not end up in the data folder.</summary>
public sealed class DataFolderNotices : CSingleton<DataFolderNotices>
{
    // On a disk that is nearly full, saving fails and works by turns.
    private const double QuietSeconds = 600;

    private bool _hasToldOfFailure;
    private double _toldAt = double.NegativeInfinity;

    /// <summary>The player's own data folder when it cannot be used and another takes its place; the host sets it.</summary>
    public string? ReplacedFolder { get; set; }

    [GameStep(GamePhase.Logic, 30)]
    public void Update()
    {
        if (ReplacedFolder is { } folder)
        {
            ReplacedFolder = null;
            Show("save_elsewhere_title", Localization.Format("save_elsewhere", folder, Device.Current.DataFolder));
        }

        if (!Preferences.IsFailing)
        {
            _hasToldOfFailure = false;
        }
        else if (!_hasToldOfFailure && Time.RealTime - _toldAt > QuietSeconds)
        {
            (_hasToldOfFailure, _toldAt) = (true, Time.RealTime);
            Show("save_failing_title", Localization.Format("save_failing", Preferences.Folder));
        }
    }

    /// <summary>
    /// For a game that has ended with progress that is only in memory: once the player has heard of it, and may have made room, the disk
    /// is tried again.
    /// </summary>
    /// <param name="tell">Shows a title and a text, and returns when they have been read.</param>
    public static void OnEnded(Action<string, string> tell)
    {
        if (TimeProxy.GetInstance().IsLoaded && !Preferences.Flush())
        {
            // The little window knows no markup.
            var text = Localization.Format("save_failing_at_end", Preferences.Folder).Replace("<br>", "\n");
            tell(Localization.Format("save_failing_title"), text);
            Preferences.Flush();
        }
    }

    private static void Show(string titleKey, string text) =>
        UIManager.GetInstance().Open<UICommonPopupTipsView>(new UICommonPopupTipsModel(titleKey, text));
}
