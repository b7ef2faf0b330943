namespace Game.Assets;

/// <summary>A task that names the one to run after it.</summary>
public interface ILinkedTask : ITask
{
    ITask? next { get; set; }
}
