namespace Game.Battle;

/// <summary>What the level and other units' skills leave for a unit's tree to find.</summary>
public sealed class AIBlackBoard
{
    private (float Seconds, StunLook Look)? _stun;

    /// <summary>Whether the unit may walk during the fight; null until the level has said.</summary>
    public bool? CanMove { get; set; }

    /// <summary>Asks for a stun; of several that are waiting, the longest counts.</summary>
    public void AddStun(float time, StunLook? look = null)
    {
        if (_stun == null || time > _stun.Value.Seconds)
        {
            _stun = (time, look ?? StunLook.Stars);
        }
    }

    /// <summary>The stun that is waiting, if one is; it is then gone.</summary>
    public (float Seconds, StunLook Look)? TakeStun()
    {
        var stun = _stun;
        _stun = null;
        return stun;
    }
}
