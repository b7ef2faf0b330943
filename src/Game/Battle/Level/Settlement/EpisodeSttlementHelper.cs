namespace Game.Battle;

/// <summary>Picks the settlement of a level type.</summary>
public static class EpisodeSttlementHelper
{
    private static readonly Lazy<Dictionary<int, Type>> Settlements = new(() =>
        (from found in AssemblyIndex.ClassesWith<SettlesAttribute>()
         from levelType in found.Mark.LevelTypes
         select (levelType, found.Class)).ToDictionary());

    /// <summary>A type that nothing settles is logged and gets the plain settlement, which leads back to the main line.</summary>
    public static BaseSettlement CreateSttlement(int levelType)
    {
        if (Settlements.Value.TryGetValue(levelType, out var settlement))
        {
            return (BaseSettlement)Activator.CreateInstance(settlement)!;
        }

        Log.Error($"策划配置出现严重问题: nothing settles level type {levelType}.");
        return new EpisodeSettlementCommon();
    }
}
