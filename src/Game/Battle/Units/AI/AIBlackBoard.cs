/// <summary>What the level and other units' skills leave for a unit's tree to find.</summary>
public sealed class AIBlackBoard
{
    private float? _stunTime;

    /// <summary>Whether the unit may walk during the fight; null until the level has said.</summary>
    public bool? CanMove { get; set; }

    /// <summary>Asks for a stun; of several that are waiting, the longest counts.</summary>
    public void AddStun(float time) => _stunTime = Math.Max(time, _stunTime ?? time);

    /// <summary>The seconds of the stun that is waiting, if one is; it is then gone.</summary>
    public float? TakeStun()
    {
        var time = _stunTime;
        _stunTime = null;
        return time;
    }
}
