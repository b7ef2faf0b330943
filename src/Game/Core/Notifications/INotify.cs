namespace Game.Core;

/// <summary>Holds the combined content listener that is asked for notifications.</summary>
public interface INotify
{
    Delegate? Handler { get; set; }
}
