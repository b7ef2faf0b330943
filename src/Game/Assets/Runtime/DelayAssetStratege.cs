namespace Game.Assets;

/// <summary>Lets assets that nobody holds wait for some seconds before they are forgotten.</summary>
public sealed class DelayAssetStratege(float delayTime)
{
    private readonly List<(AssetOperation Operation, float Waited)> _waiting = [];
    private readonly List<AssetOperation> _aligibles = [];

    public void Enter(AssetOperation operation) => _waiting.Add((operation, 0));

    public void Cancel(AssetOperation operation)
    {
        var index = _waiting.FindIndex(entry => entry.Operation == operation);
        if (index >= 0)
        {
            _waiting.RemoveAt(index);
        }
    }

    public void Update()
    {
        for (var i = 0; i < _waiting.Count; i++)
        {
            _waiting[i] = _waiting[i] with { Waited = _waiting[i].Waited + Time.Delta };
        }
    }

    /// <summary>Takes out those whose wait is over; the list is only good until the next call.</summary>
    public List<AssetOperation> ExtractAligible()
    {
        _aligibles.Clear();
        for (var i = 0; i < _waiting.Count; i++)
        {
            if (_waiting[i].Waited >= delayTime)
            {
                _aligibles.Add(_waiting[i].Operation);
                _waiting.RemoveAt(i--);
            }
        }

        return _aligibles;
    }
}
