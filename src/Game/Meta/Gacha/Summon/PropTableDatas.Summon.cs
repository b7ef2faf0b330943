using System.Runtime.InteropServices;

namespace Game.Rewards;

public sealed partial class PropTableDatas
{
    /// <summary>Times drawn by prop id, by the odds of the player's summon levels; a type that cannot be summoned yields nothing.</summary>
    public Dictionary<int, int> GetShopRandomPropIDs(IReadOnlyList<int> propTypes, int count, bool addTimes)
    {
        Dictionary<int, int> drawn = [];
        if (propTypes.Count == 0 || count <= 0)
        {
            return drawn;
        }

        var summons = SummonSystem.GetInstance();
        var types = Enumerable.Range(0, count).Select(_ => Rng.Pick(propTypes));
        foreach (var type in types.Where(GameConstants.SummonPropType_Common.Contains))
        {
            var quality = summons.GetRandomQuality(type);
            CollectionsMarshal.GetValueRefOrAddDefault(drawn, GetRandomProp(type, quality), out _)++;
            if (addTimes)
            {
                SummonProxy.GetInstance().AddSummonTimes(type, 1);
            }
        }

        if (addTimes)
        {
            summons.CheckSummonUpgrade();
        }

        return drawn;
    }
}
