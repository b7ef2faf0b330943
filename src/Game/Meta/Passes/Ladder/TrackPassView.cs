namespace Game.Meta;

/// <summary>The screen of a pass whose progress is made elsewhere. A subclass supplies the header and the ladder.</summary>
public abstract class TrackPassView : UIBaseView<TrackPassPageComponents>
{
    protected abstract PassLadder Ladder { get; }

    protected abstract string ProgressText { get; }

    /// <summary>The tabs of a pass that is sold in parts.</summary>
    protected virtual IReadOnlyList<(string TitleKey, bool IsOpen, bool HasRedpoint)> Sheets => [];

    /// <summary>The sheet to open on when no prize waits.</summary>
    protected virtual int RestingSheet => Math.Max(0, Sheets.ToList().FindLastIndex(sheet => sheet.IsOpen));

    protected int Sheet => Math.Max(0, Ui.Sheets.Selected);

    protected abstract void ShowHeader(EventHeader header);

    protected override void OnLoadedFunction()
    {
        Ui.Tabs.Show(Sheets, (tab, sheet) => tab.Title.Key = sheet.TitleKey);
        Ui.Sheets.Collect();
        Ui.Board.Changed.Add(Refresh);
        Ui.Sheets.Changed.Add(_ => Present());
    }

    protected override void OnOpenFunction()
    {
        MSG_RECHARGE_SUCCESS.Listen(OpenScope, _ => Refresh());
        var sheets = Sheets.ToList();
        if (sheets.Count > 0)
        {
            var waiting = sheets.FindIndex(sheet => sheet.IsOpen && sheet.HasRedpoint);
            Ui.Sheets.Select(waiting >= 0 ? waiting : RestingSheet);
        }

        Present();
    }

    protected override void RefreshLocalizationFunction() => Refresh();

    private void Present()
    {
        Refresh();
        Ui.Board.Present();
    }

    private void Refresh()
    {
        ShowHeader(Ui.Header);
        Ui.Progress.Text = ProgressText;
        Ui.Board.Show(() => Ladder);
        Ui.Tabs.Show(Sheets, static (tab, sheet) =>
        {
            tab.Root.Interactable = sheet.IsOpen;
            tab.Padlock.Active = !sheet.IsOpen;
            tab.Dot.ActiveValue = sheet.HasRedpoint;
        });
    }
}
