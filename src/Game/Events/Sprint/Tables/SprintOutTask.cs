namespace Game.Events.Sprint;

/// <summary>A stage of the ladder as one type of sprint sees it.</summary>
/// <param name="Task">The target: a score, or a level id.</param>
public sealed record SprintOutTask(int ID, int Round, int Level, int DropID, long Task, string Name);
