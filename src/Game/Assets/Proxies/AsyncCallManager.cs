namespace Game.Assets;

/// <summary>Calls that wait for a node to arrive.</summary>
public sealed class AsyncCallManager
{
    private readonly List<Action> _calls = [];

    public void AddCall(Action call) => _calls.Add(call);

    /// <summary>Makes the calls in their order, also those that are added meanwhile. One that fails does not stop the others.</summary>
    public void Setup()
    {
        for (var i = 0; i < _calls.Count; i++)
        {
            Guard.Run(_calls[i]);
        }

        Dispose();
    }

    public void Dispose() => _calls.Clear();
}
