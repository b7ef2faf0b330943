namespace Game.Meta;

/// <summary>The screen of a pass whose progress is made elsewhere. A subclass supplies the header and the ladder.</summary>
public abstract class TrackPassView : UIBaseView<TrackPassPageComponents>
{
    private const float OfferHeight = 126;

    protected abstract PassLadder Ladder { get; }

    protected abstract string ProgressText { get; }

    /// <summary>See <see cref="PassBoard.CollectAllFrom"/>.</summary>
    protected virtual int CollectAllFrom => int.MaxValue;

    /// <summary>The tabs of a pass that comes in parts.</summary>
    protected virtual IReadOnlyList<PassSheet> Sheets => [];

    /// <summary>The sheet that an opening shows.</summary>
    protected virtual int FirstSheet => Sheets.ToList().FindLastIndex(sheet => sheet.IsOpen);

    protected int Sheet => Math.Max(0, Ui.Sheets.Selected);

    protected abstract void ShowHeader(EventHeader header);

    /// <summary>Fills the bar below the ladder; false when there is nothing to offer.</summary>
    protected virtual bool ShowOffer(PassOffer offer) => false;

    protected override void OnLoadedFunction()
    {
        Ui.Tabs.Show(Sheets, static (tab, sheet) =>
        {
            tab.Root.Name = tab.Title.Key = sheet.TitleKey;
            tab.Root.Refused.Add(() => UICommonTools.ShowTips(sheet.UnlockKey));
        });
        Ui.Sheets.Collect();
        Ui.Board.CollectAllFrom = CollectAllFrom;
        Ui.Board.Changed.Add(Refresh);
        Ui.Sheets.Changed.Add(_ => Present());
    }

    protected override void OnOpenFunction()
    {
        Ui.Sheets.Select(FirstSheet);
        Present();
    }

    protected override void RefreshLocalizationFunction() => Refresh();

    protected void RefreshSheets() => Ui.Tabs.Show(Sheets, static (tab, sheet) =>
    {
        tab.Root.Interactable = sheet.IsOpen;
        tab.Padlock.Active = !sheet.IsOpen;
        tab.Dot.ActiveValue = sheet.HasRedpoint;
    });

    /// <summary>For the message that a track has been bought; the first, free one stands for any whose order outlived its seller.</summary>
    protected void ShowUnlock(int track)
    {
        Refresh();
        if (track > 0)
        {
            Ui.Board.PlayUnlock(track);
        }
    }

    private void Present()
    {
        Refresh();
        Ui.Board.Present();
    }

    private void Refresh()
    {
        ShowHeader(Ui.Header);
        Ui.Progress.Text = ProgressText;
        Ui.Offer.Active = ShowOffer(Ui.Offer);
        Ui.Board.Bottom = Ui.Offer.Active ? OfferHeight : 0;
        Ui.Board.Show(() => Ladder);
        RefreshSheets();
    }
}
