namespace VURUD.Util;

/// <summary>Draws candidates by weight, each with a value and a callback if wanted. One batch of draws empties it.</summary>
public sealed class WeightRandom
{
    private readonly List<Candidate> _candidates = [];
    private int _totalWeight;

    public WeightRandom AddWeight(int weight, Action<object?>? weightAction = null, object? data = null)
    {
        _totalWeight += weight;
        _candidates.Add(new Candidate(weight, weightAction, data));
        return this;
    }

    /// <summary>Draws an index and runs its callback; -1 when nothing has any weight.</summary>
    public int RandomOnce()
    {
        if (_totalWeight <= 0)
        {
            return -1;
        }

        var index = WeightedDraw.IndexAt(_candidates, static candidate => candidate.Weight, RandomUtil.RandomInt(_totalWeight) + 1);
        if (index >= 0)
        {
            _candidates[index].Action?.Invoke(_candidates[index].Data);
        }

        return index;
    }

    public int[] StartWeightRandom(int count, out object?[] datas)
    {
        var indices = new int[count];
        datas = new object?[count];
        for (var i = 0; i < count; i++)
        {
            indices[i] = RandomOnce();
            datas[i] = GetData(indices[i]);
        }

        _candidates.Clear();
        _totalWeight = 0;
        return indices;
    }

    public int[] StartWeightRandom(int count) => StartWeightRandom(count, out _);

    public int StartWeightRandom() => StartWeightRandom(1)[0];

    /// <summary>The values of so many draws.</summary>
    public T?[] StartWeightRandom<T>(int count)
    {
        StartWeightRandom(count, out var datas);
        return Array.ConvertAll(datas, static data => data is null ? default : (T)data);
    }

    public T? StartWeightRandom<T>() => StartWeightRandom<T>(1)[0];

    /// <summary>The value of a candidate, or null when there is none at that index.</summary>
    public object? GetData(int index) => index >= 0 && index < _candidates.Count ? _candidates[index].Data : null;

    private readonly record struct Candidate(int Weight, Action<object?>? Action, object? Data);
}
