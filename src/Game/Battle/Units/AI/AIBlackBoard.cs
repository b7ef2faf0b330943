namespace Game.Battle;

/// <summary>What the level and other units' skills leave for a unit's tree to find.</summary>
public sealed class AIBlackBoard
{
    private bool? _canMove;
    private (float Seconds, StunLook Look)? _stun;

    /// <summary>Says whether the unit may walk during the fight.</summary>
    public void AddCanMoveFlag(bool canMove) => _canMove = canMove;

    /// <summary>False when the level has not said.</summary>
    public bool TryGetCanMove(out bool canMove)
    {
        canMove = _canMove ?? false;
        return _canMove != null;
    }

    /// <summary>Asks for a stun; of several that are waiting, the longest counts.</summary>
    public void AddStun(float time, StunLook? look = null)
    {
        if (_stun == null || time > _stun.Value.Seconds)
        {
            _stun = (time, look ?? StunLook.Stars);
        }
    }

    /// <summary>The stun that is waiting, if one is.</summary>
    public bool TryGetStunTime(out float time, out StunLook look)
    {
        (time, look) = _stun ?? (0, StunLook.Stars);
        return _stun != null;
    }

    public void ClearStun() => _stun = null;
}
