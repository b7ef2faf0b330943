namespace Game.Meta;

/// <summary>Judges and describes the tasks of one type.</summary>
public interface ITaskCheckFunctionStrategy
{
    const string FormatWithColor = "<color=#00FF6A>{0}</color>";

    bool Check(TaskTableData task);

    string GetDesc(TaskTableData task);

    string GetDescWithTarget(TaskTableData task);

    string GetDescWithProgress(TaskTableData task);

    /// <summary>How far the task has come; 1 at its target.</summary>
    float GetShare(TaskTableData task);

    string GetLabel(TaskTableData task);
}
