namespace BehaviorTree;

/// <summary>A draw pool of child positions: each comes once before any comes again.</summary>
public sealed class BehaviorRandom(int count)
{
    private readonly int[] _idArr = new int[count];
    private int _remaining;

    /// <summary>The positions not drawn yet; a used-up pool is refilled first.</summary>
    public ReadOnlySpan<int> GetRemainder()
    {
        if (_remaining == 0)
        {
            Init();
        }

        return _idArr.AsSpan(0, _remaining);
    }

    public void Init()
    {
        for (var i = 0; i < _idArr.Length; i++)
        {
            _idArr[i] = i;
        }

        _remaining = _idArr.Length;
    }

    public int GetRandom() => Remove(Rng.Range(0, GetRemainder().Length));

    /// <summary>Takes the element at that place of the remainder out of the pool and answers it.</summary>
    public int Remove(int position)
    {
        var drawn = _idArr[position];
        _idArr[position] = _idArr[--_remaining];
        return drawn;
    }
}
