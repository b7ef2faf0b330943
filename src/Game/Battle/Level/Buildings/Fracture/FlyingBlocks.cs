namespace Game.Battle;

/// <summary>Lets only so many blocks of fallen houses fly at a time, so that a row that falls at once does not bury the fight.</summary>
public sealed class FlyingBlocks : SingletonObject<FlyingBlocks>
{
    private const int Most = 9;

    private readonly List<BuildingElement> _blocks = [];

    public bool TryAdd(BuildingElement block)
    {
        _blocks.RemoveAll(static other => !other.IsFlying);
        if (_blocks.Count >= Most)
        {
            return false;
        }

        _blocks.Add(block);
        return true;
    }
}
