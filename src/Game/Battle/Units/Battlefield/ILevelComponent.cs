namespace Game.Battle;

/// <summary>Logic over all units that lives as long as one run of a level.</summary>
public interface ILevelComponent
{
    void Update()
    {
    }

    /// <summary>Called when the level starts over.</summary>
    void Reset()
    {
    }

    void Release();
}
