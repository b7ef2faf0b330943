namespace Game.Flow;

/// <summary>What a feature does while its <see cref="ModeState"/> is current: its field, its screens and its rules.</summary>
public interface IModeScene
{
    /// <summary>Starts a stay with the state's entry parameter, and lifts the cut scene, if one is down, once it is ready.</summary>
    void Open(object? parameter);

    /// <summary>Runs in every frame of the stay, for a scene that does not tick by itself.</summary>
    void Update()
    {
    }

    /// <summary>Ends what the stay holds besides screens, which close by themselves.</summary>
    void Close()
    {
    }
}
