namespace Game.Growth;

/// <summary>Which promotion stars of each hero are lit. A star without an entry is dark, and none ever goes out.</summary>
public sealed class CollectionProxy : ArchiveStore<CollectionProxy, RTSCollection>
{
    public const int Lit = 1;

    public int GetLight(int roleId, int promotion) => Data.NewLightDic.GetValueOrDefault(roleId)?.GetValueOrDefault(promotion) ?? 0;

    public int CountLights(int roleId) => Data.NewLightDic.GetValueOrDefault(roleId)?.Values().Count(flag => flag == Lit) ?? 0;

    public void SetLightState(int roleId, int promotion)
    {
        if (!Data.NewLightDic.TryGetValue(roleId, out var stars))
        {
            Data.NewLightDic[roleId] = stars = new KwdDictionary<int, int>();
        }

        stars[promotion] = Lit;
    }

    public override void ChangeUser() => Unload();
}
