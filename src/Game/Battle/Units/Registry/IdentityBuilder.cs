namespace Game.Battle;

/// <summary>Hands out running numbers, one series for each of the GAME_ID kinds.</summary>
public sealed class IdentityBuilder : SingletonObject<IdentityBuilder>, IChangeUser
{
    private readonly Dictionary<int, int> _ids = [];

    /// <summary>The next id; the very first of a kind is 0.</summary>
    public int AllocID(int type) => _ids[type] = _ids.GetValueOrDefault(type, -1) + 1;

    /// <summary>Makes a kind that is in use go on with 1.</summary>
    public void Reset(int type)
    {
        if (_ids.ContainsKey(type))
        {
            _ids[type] = 0;
        }
    }

    public void SetStartID(int type, int startID) => _ids[type] = startID;

    public void ChangeUser() => _ids.Clear();
}
