/// <summary>Judges and describes the tasks of one type.</summary>
public interface ITaskCheckFunctionStrategy
{
    const string FormatWithColor = "<color=#00FF6A>{0}</color>";

    bool Check(TaskTableData task);

    string GetDesc(TaskTableData task);

    string GetDescWithTarget(TaskTableData task);

    string GetDescWithProgress(TaskTableData task);

    float GetProgress(TaskTableData task, out string progressString);
}
