namespace Game.Events.Stomp;

/// <summary>Holds the saved state that a mini game plays on.</summary>
public interface ISaveContainer<out T>
{
    T StoragedSave { get; }
}
