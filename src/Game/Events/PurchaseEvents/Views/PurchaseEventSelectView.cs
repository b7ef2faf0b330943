/*
 * Shows the levels of Event's ladder as stops on a trail and marks the current one. Loading wires
 * the buttons to the subclass's Start and ShowHelp. Opening starts the countdown and then redraws
 * the levels every second, so Describe and CanStart are asked again on each pass and must stay
 * cheap and repeatable.
 */
namespace Game.Events.PurchaseEvents;

/// <summary>The level map of a purchase event's mini game.</summary>
public abstract class PurchaseEventSelectView : PurchaseEventView<PurchaseEventSelectComponents>
{
    protected abstract string TitleKey { get; }

    protected abstract bool CanStart { get; }

    protected override void OnLoadedFunction()
    {
        Ui.Title.Key = TitleKey;
        Ui.Start.Clicked.Add(Start);
        Ui.Help.Clicked.Add(ShowHelp);
    }

    protected override void OnOpenFunction()
    {
        Ui.Trail.Meadow.IsSnowy = Event.IsSpeAct;
        Ui.Timer.CountDown(() => Event.SecondsLeft, FormatTimeLeft);
        // Draws once at once, so the trail has been given its stops before StandOn places the hero
        // on one.
        KeepShowing(ShowLevels);
        Ui.Trail.StandOn(Event.LevelProgressProxy.CurrentLevelID, Args is UILevelPathModel { IsOpenBySuccessed: true });
    }

    /// <summary>Adds what only this game shows of a level.</summary>
    protected abstract LevelStop Describe(LevelStop stop);

    protected abstract void Start();

    protected abstract void ShowHelp();

    /// <summary>The reward of a level that is still to be won.</summary>
    protected int DropOf(LevelStop stop) =>
        stop.IsCompleted || Event.LevelProgressProxy.IsMaxLevel() ? 0 : Event.LevelProgressProxy.LevelID2AwardID[stop.Level];

    private void ShowLevels()
    {
        var ladder = Event.LevelProgressProxy;
        var current = ladder.CurrentLevelID;
        Ui.Clock.Active = Event.Window != null;
        // Levels below the current one count as completed: with 4 as the current level, 1 to 3 are
        // and 4 is not.
        Ui.Trail.Show([.. ladder.LevelIDs.Select(level => Describe(new LevelStop(level, level < current)))], current);
        Ui.Start.Show(CanStart ? "ui-btn-primary" : "ui-btn-disabled");
    }
}
