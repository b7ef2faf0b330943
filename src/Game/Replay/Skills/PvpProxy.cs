namespace Game.Replay;

/// <summary>Something that a replayed skill has put into the ring for a while.</summary>
public abstract class PvpProxy
{
    /// <summary>True when its life is over.</summary>
    public abstract bool Update(float delta);

    public abstract void Destroy();
}
