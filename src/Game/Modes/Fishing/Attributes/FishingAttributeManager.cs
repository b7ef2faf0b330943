/*
 * Sums an attribute over bait, tackle, initial values, food and the party activity. GetValue walks
 * the sources and GetValueBySystem asks one of them, so a caller can also see a single source's
 * share.
 */
using Game.Events.Activities;

namespace Game.Modes.Fishing;

/// <summary>Adds up the fishing attributes. They are read from their sources at each use, so nothing can go stale.</summary>
public static class FishingAttributeManager
{
    /// <summary>
    /// Kept once, because Enum.GetValues builds a new array at each call.
    /// </summary>
    private static readonly FishingAttributeSystem[] Systems = Enum.GetValues<FishingAttributeSystem>();

    public static float GetValue(FishingAttribute key)
    {
        var sum = 0f;
        foreach (var system in Systems)
        {
            sum += GetValueBySystem(system, key);
        }

        return sum;
    }

    /// <summary>
    /// A tested initial value replaces the table's instead of adding to it. Party has no arm of its
    /// own but falls to the last one, so a new source without an arm would count the party's bonus
    /// again.
    /// </summary>
    public static float GetValueBySystem(FishingAttributeSystem system, FishingAttribute key) => system switch
    {
        FishingAttributeSystem.Bait => Sum(FishBaitProxy.GetInstance().Current.Bonuses, key),
        FishingAttributeSystem.Tackle => TackleEntity.All.Sum(piece => Sum(piece.Bonuses, key)),
        FishingAttributeSystem.Init => FisheryProxy.GetInstance().TestedInitialValues.TryGetValue(key, out var tested)
            ? tested
            : FishAttributeTableDatas.GetIntialValue(key),
        FishingAttributeSystem.Food => Sum(FishingFoodProxy.GetInstance().Bonuses, key),
        _ => SumOfParty(key),
    };

    /// <summary>
    /// Bonuses with the same key add up: 2 and 3 for one key give 5, and no match gives 0.
    /// </summary>
    private static float Sum(IEnumerable<FishingBonus> bonuses, FishingAttribute key)
    {
        var sum = 0f;
        foreach (var bonus in bonuses)
        {
            sum += bonus.Key == key ? bonus.Value : 0;
        }

        return sum;
    }

    private static float SumOfParty(FishingAttribute key)
    {
        var sum = 0f;
        foreach (var (attribute, value) in ActivityFishPartyProxy.GetInstance().AttributeList)
        {
            sum += attribute == (int)key ? value : 0;
        }

        return sum;
    }
}
