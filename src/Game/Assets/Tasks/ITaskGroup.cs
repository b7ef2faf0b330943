namespace Game.Assets;

/// <summary>A task made of others, which nobody else may step.</summary>
public interface ITaskGroup : ITask;
