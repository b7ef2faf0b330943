/*
 * Keeps provider and parameter pairs in a small array, of which only the first _count entries are
 * valid. Each provider appears once, since Set overwrites the entry that IndexOf finds.
 */
namespace Game.Battle;

/// <summary>What each provider gives to one attribute. Most attributes of a street's units have one giver or none.</summary>
public sealed class Contributions
{
    private (SystemType_AttributeRelated Provider, AttributeFormulaParameters Parameters)[] _givers = [];
    private int _count;

    /// <summary>
    /// The span looks at the present array, so do not hold it across a Set, which may replace the
    /// array, or a Clear.
    /// </summary>
    public ReadOnlySpan<(SystemType_AttributeRelated Provider, AttributeFormulaParameters Parameters)> Givers => _givers.AsSpan(0, _count);

    public AttributeFormulaParameters? Find(SystemType_AttributeRelated provider) =>
        IndexOf(provider) is var index and >= 0 ? _givers[index].Parameters : null;

    public void Set(SystemType_AttributeRelated provider, AttributeFormulaParameters parameters)
    {
        var index = IndexOf(provider);
        if (index < 0)
        {
            index = _count++;
            // The length runs 1, 2, 4, 8: a third giver makes it 4, and a fourth needs no new
            // array.
            Array.Resize(ref _givers, Math.Max(_givers.Length, index == 0 ? 1 : (int)BitOperations.RoundUpToPowerOf2((uint)_count)));
        }

        _givers[index] = (provider, parameters);
    }

    public void Clear()
    {
        Array.Clear(_givers);
        _count = 0;
    }

    private int IndexOf(SystemType_AttributeRelated provider)
    {
        for (var i = 0; i < _count; i++)
        {
            if (_givers[i].Provider == provider)
            {
                return i;
            }
        }

        return -1;
    }
}
