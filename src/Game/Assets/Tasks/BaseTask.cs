using System.Collections;

namespace Game.Assets;

/// <summary>A task that tells how far it has come and how it ended.</summary>
public abstract class BaseTask(float total = 1) : ITask
{
    public bool isDone { get; private set; }

    public bool isError { get; protected set; }

    public string error { get; protected set; } = "";

    /// <summary>In the task's own units, from 0 to <see cref="totalProgress"/>.</summary>
    public float progress { get; protected set; }

    public float totalProgress { get; } = total;

    public float normalProgress => totalProgress == 0 ? 0 : progress / totalProgress;

    public virtual IEnumerator Execude()
    {
        isDone = false;
        for (var work = OnExecude(); work.MoveNext();)
        {
            yield return null;
        }

        isDone = true;
    }

    protected abstract IEnumerator OnExecude();
}
