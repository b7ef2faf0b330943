/// <summary>The constellation tower of the selected type.</summary>
public interface IConstellationMode
{
    int SelectedType { get; }

    int RoleCount { get; }

    /// <summary>The lineup's damage multiplier.</summary>
    OperationData CurrentIncreased { get; }

    /// <summary>The constellation's name with its level; null while no type is selected.</summary>
    string? LevelText { get; }

    void ChangeCurrentLevelId(int levelID);

    int GetDropId(int levelID);

    /// <summary>Shows the outcome; without contents it is a defeat.</summary>
    void ShowResult(DropResult? contents, Action onClose);
}
