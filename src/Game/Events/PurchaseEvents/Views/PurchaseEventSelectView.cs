namespace Game.Events.PurchaseEvents;

/// <summary>The level map of a purchase event's mini game.</summary>
public abstract class PurchaseEventSelectView : PurchaseEventView<PurchaseEventSelectComponents>
{
    protected abstract bool CanPlay { get; }

    protected override void OnLoadedFunction()
    {
        Ui.Title.Key = Event.Terms.TitleKey;
        Ui.Start.Clicked.Add(Start);
        Ui.Help.Clicked.Add(ShowHelp);
    }

    protected override void OnOpenFunction()
    {
        ShowTimeLeft(Ui.Timer);
        KeepShowing(ShowLevels);
        Ui.Trail.StandOn(Event.Levels.CurrentLevelID, Args is UILevelPathModel { IsOpenBySuccessed: true });
    }

    /// <summary>Adds what only this game knows of a level.</summary>
    protected abstract LevelStop Describe(LevelStop stop);

    protected abstract void Start();

    protected abstract void ShowHelp();

    private void ShowLevels()
    {
        var ladder = Event.Levels;
        var stops = Enumerable.Range(1, ladder.MaxLevel).Select(level =>
            Describe(new LevelStop(level, ladder.IsCompleted(level)) { DropID = ladder.IsCompleted(level) ? 0 : ladder.DropOf(level) }));
        Ui.Trail.Show([.. stops], ladder.CurrentLevelID);
        Ui.Start.Show(CanPlay ? "ui-btn-primary" : "ui-btn-disabled");
    }
}
