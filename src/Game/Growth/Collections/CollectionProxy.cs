/*
 * Keeps a flag for each hero and promotion star in the saved data, either 0 or Lit. OnFinished
 * fills in missing heroes and stars as unlit, and SetLightState can only light. The readers take a
 * missing entry as unlit and create nothing, while writers go through StarsOf, which adds the
 * hero's dictionary when needed.
 */
namespace Game.Growth;

/// <summary>Which promotion stars of each hero are lit; none ever goes out.</summary>
public sealed class CollectionProxy : ArchiveStore<CollectionProxy, RTSCollection>
{
    public const int Lit = 1;

    public int GetLight(int roleId, int promotion) => Data.NewLightDic.GetValueOrDefault(roleId)?.GetValueOrDefault(promotion) ?? 0;

    /// <summary>
    /// Flags of 1, 1 and 0 give 2; a hero without an entry gives 0.
    /// </summary>
    public int CountLights(int roleId)
    {
        var count = 0;
        if (Data.NewLightDic.TryGetValue(roleId, out var stars))
        {
            foreach (var (_, flag) in stars)
            {
                count += flag == Lit ? 1 : 0;
            }
        }

        return count;
    }

    public void SetLightState(int roleId, int promotion) => StarsOf(roleId)[promotion] = Lit;

    /// <summary>Adds what the tables have gained since the last save. What they have lost stays as it was.</summary>
    public override void OnFinished()
    {
        var stars = TableDatas.GetRows("lead_promotion").Select(row => row.IntID).Where(star => star >= 1).ToList();
        foreach (var hero in Rows<CollectionTableData>.All)
        {
            if (!Data.LightDic.ContainsKey(hero.id))
            {
                Data.LightDic[hero.id] = 0;
            }

            var lights = StarsOf(hero.id);
            // Only missing stars are written, as setting the others to 0 would put out what the
            // player has lit.
            foreach (var star in stars.Where(star => !lights.ContainsKey(star)))
            {
                lights[star] = 0;
            }
        }
    }

    public override void ChangeUser() => Unload();

    private KwdDictionary<int, int> StarsOf(int roleId)
    {
        if (!Data.NewLightDic.TryGetValue(roleId, out var stars))
        {
            // The new dictionary is stored before it is returned, so what the caller writes into
            // it lands in the saved data.
            Data.NewLightDic[roleId] = stars = new KwdDictionary<int, int>();
        }

        return stars;
    }
}
