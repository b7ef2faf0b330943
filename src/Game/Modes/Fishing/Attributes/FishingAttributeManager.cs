using Game.Events.Activities;

namespace Game.Modes.Fishing;

/// <summary>Adds up the fishing attributes. They are read from their sources at each use, so nothing can go stale.</summary>
public static class FishingAttributeManager
{
    private static IEnumerable<FishingBonus> Bonuses =>
    [
        .. FishBaitProxy.GetInstance().Current.Bonuses,
        .. TackleEntity.All.SelectMany(piece => piece.Bonuses),
        .. FishingFoodProxy.GetInstance().Bonuses,
        .. ActivityFishPartyProxy.GetInstance().AttributeList.Select(bonus => new FishingBonus((FishingAttribute)bonus.Key, bonus.Value)),
    ];

    public static float GetValue(FishingAttribute key) =>
        FishAttributeTableData.Of(key).InitialValue + Bonuses.Where(bonus => bonus.Key == key).Sum(bonus => bonus.Value);
}
