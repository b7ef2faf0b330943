/// <summary>The player's tasks. So far there are none, so the current main task is 0.</summary>
public sealed class TaskSystem : SingletonObject<TaskSystem>
{
    public int CurrentID_mainTask { get; private set; }
}
