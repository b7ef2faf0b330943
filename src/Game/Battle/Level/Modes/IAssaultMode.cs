/// <summary>The assault dungeon: a run of fights with a tag to choose after each.</summary>
public interface IAssaultMode
{
    int CurrentLevel { get; }

    int CompletedProgress { get; }

    bool IsProgressAllCompleted { get; }

    void AddCompletedProgress();

    void ShowTagChooser(Action onChosen);
}
