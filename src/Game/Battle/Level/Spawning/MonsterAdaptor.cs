namespace SpawnRuntime;

/// <summary>Picks a nest at random, but never the same one more than three times in a row.</summary>
public sealed class MonsterAdaptor : IAdaptorController
{
    public const int HitIndex_MaxCount = 3;

    private int _preHitIndex = -1;
    private int _curHitCount;

    public Nest Matching(IReadOnlyList<Nest> nests) => nests[nests.Count == 1 ? 0 : Roll(nests.Count)];

    private int Roll(int count)
    {
        var index = Rng.Range(0, count);
        while (index == _preHitIndex && _curHitCount >= HitIndex_MaxCount)
        {
            index = Rng.Range(0, count);
        }

        _curHitCount = index == _preHitIndex ? _curHitCount + 1 : 1;
        _preHitIndex = index;
        return index;
    }
}
