using static Game.Config.GameConstants;

namespace Game.Growth;

/// <summary>Every owned gem gives a bonus; the one in each of the six sockets gives more, and its skills.</summary>
public sealed class SocketGemSystem(PropGrowthSystem propGrowthSystem) : PropBonusSystem(propGrowthSystem, PROP_TYPE_SOCKET_GEM)
{
    public const int SlotCount = 6;

    public SocketGemTableDatas tableDatas => TableCache.Get<SocketGemTableDatas>();

    public bool HasRedpoint => PropGrowthSystem.HasAnyEnableUpgrade(PROP_TYPE_SOCKET_GEM);

    private static SocketGemProxy Store => SocketGemProxy.GetInstance();

    public SocketGemTableData? GetEquippedGem(int label) => tableDatas.GetTableData(Store.GetEquippedGemID(label));

    /// <summary>The owned gem of a socket with the greatest first bonus, the lowest id among equals; 0 when there is none.</summary>
    public int GetMaxWearingBonus_GemID(int label) => tableDatas.OfLabel(label)
        .Where(gem => PropGrowthSystem.OwnOneProp(gem.id) && tableDatas.GetWearingBonus(gem.id, LevelOf(gem.id)) > 0)
        .MaxBy(gem => tableDatas.GetWearingBonus(gem.id, LevelOf(gem.id)))?.id ?? 0;

    /// <summary>Whether the socket changed.</summary>
    public bool EquipGem(int gemID)
    {
        if (tableDatas.GetTableData(gemID) is not { } gem || !PropGrowthSystem.OwnOneProp(gemID) || GetEquippedGem(gem.label) == gem)
        {
            return false;
        }

        var skills = SystemsManager.GetInstance().skillmentSystem;
        Array.ForEach(GetEquippedGem(gem.label)?.skillIDs ?? [], skillID => skills.UnequipBySystem(skillID));
        Store.SetEquippedGemID(gem.label, gemID);
        Array.ForEach(gem.skillIDs, skillID => skills.EquipBySystem(skillID));
        Recalculate();
        return true;
    }

    /// <summary>Whether any socket changed.</summary>
    public bool QuickWear()
    {
        var hasChanged = false;
        for (var label = 1; label <= SlotCount; label++)
        {
            hasChanged |= EquipGem(GetMaxWearingBonus_GemID(label));
        }

        return hasChanged;
    }

    public int GetGemLvBySkillID(int skillID) => tableDatas.GetGemIDBySkillID(skillID) is > 0 and var gemID ? LevelOf(gemID) : 1;

    /// <summary>Also true while the feature is locked, when there is nothing to gain either.</summary>
    public bool HasAllAndMaxLevel() =>
        !SystemManagement.IsSystemOpen(SystemIds.SocketGems) || PropGrowthSystem.HasAllPropAndMaxLevel(PROP_TYPE_SOCKET_GEM);

    /// <summary>Raises one gem, or all of them, as far as the copies reach.</summary>
    public void Intensify(int gemID = PropGrowthSystem.Any)
    {
        PropGrowthSystem.BatchIntensifyProp(PROP_TYPE_SOCKET_GEM, gemID);
        BIEventHelper.SendSocketGemEvent(BIEventEnum.eSocketGemOperation.Intensify);
    }

    protected override void ContributeOwnBonuses()
    {
        foreach (var gem in Enumerable.Range(1, SlotCount).Select(GetEquippedGem).OfType<SocketGemTableData>())
        {
            var level = LevelOf(gem.id);
            Contribute(gem.Wearing[0].Bonus.Mark, tableDatas.GetWearingBonus(gem.id, level));
            Contribute(gem.Wearing[1].Bonus.Mark, tableDatas.GetWearingBonus_1(gem.id, level));
            Contribute(gem.Wearing[2].Bonus.Mark, tableDatas.GetWearingBonus_2(gem.id, level));
        }
    }

    private int LevelOf(int gemID) => PropGrowthSystem.ProxyLogic.GetPropLevel(gemID);
}
