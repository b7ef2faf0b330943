using Game.Events.Activities;

namespace Game.Modes.Fishing;

/// <summary>Adds up the fishing attributes. They are read from their sources at each use, so nothing can go stale.</summary>
public static class FishingAttributeManager
{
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

    public static float GetValueBySystem(FishingAttributeSystem system, FishingAttribute key) => system switch
    {
        FishingAttributeSystem.Bait => Sum(FishBaitProxy.GetInstance().Current.Bonuses, key),
        FishingAttributeSystem.Tackle => TackleEntity.All.Sum(piece => Sum(piece.Bonuses, key)),
        FishingAttributeSystem.Init => FisheryProxy.GetInstance().TestedInitialValues.TryGetValue(key, out var tested)
            ? tested
            : FishAttributeTableDatas.GetIntialValue(key),
        FishingAttributeSystem.Food => Sum(FishingFoodProxy.GetInstance().Bonuses, key),
        _ => ActivityFishPartyProxy.GetInstance().AttributeList.Where(bonus => bonus.Key == (int)key).Sum(bonus => bonus.Value),
    };

    private static float Sum(IEnumerable<FishingBonus> bonuses, FishingAttribute key) =>
        bonuses.Where(bonus => bonus.Key == key).Sum(bonus => bonus.Value);
}
