namespace Packer.Sounds;

/// <summary>Random numbers that always come in the same order.</summary>
internal sealed class SeededRandom(uint seed)
{
    private uint _state = seed * 2654435761u | 1;

    public double Next()
    {
        _state ^= _state << 13;
        _state ^= _state >> 17;
        return (_state ^= _state << 5) / 4294967296.0;
    }

    public double Signed() => Next() * 2 - 1;
}
