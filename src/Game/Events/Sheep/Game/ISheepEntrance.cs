namespace Game.Events.Sheep;

/// <summary>A ladder of levels that leads into the tile-matching game: the sheep event's or the scheduled activity's.</summary>
public interface ISheepEntrance
{
    /// <summary>The run whose levels these are; see <see cref="EventRun"/>.</summary>
    long CurrentRun { get; }

    int CurrentLevel { get; }

    /// <summary>The row of "sheep_level" that the current level plays.</summary>
    int CurrentHeap { get; }

    /// <summary>Pays for the current level and moves on.</summary>
    DropResult Win();

    void ShowResult(UISheepResultModel result);

    void AskToLeave();

    void ShowMap(bool isAfterWin);

    /// <summary>Runs when the player is back on the main screen.</summary>
    void Return();
}
