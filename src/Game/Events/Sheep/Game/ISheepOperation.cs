namespace Game.Events.Sheep;

/// <summary>What the props do to the running level.</summary>
public interface ISheepOperation
{
    bool CanRevoke();

    /// <summary>False when the prop can do nothing now; it is not paid for then.</summary>
    bool UseProp(int coinType);
}
