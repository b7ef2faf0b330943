using static Game.Config.GameConstants;

namespace Game.Meta;

/// <summary>How many summons of each prop type leave a summon level.</summary>
[Table(SummonSystemTableDatas.TableName2)]
public sealed record SummonLevelTableData(int ID, int EquipmentPrice, int SkillPrice = 0, int PartnerPrice = 0, int ToyPrice = 0)
{
    public int CountOf(int propType) => propType switch
    {
        PROP_TYPE_EQUIPMENT => EquipmentPrice,
        PROP_TYPE_SKILL => SkillPrice,
        PROP_TYPE_PARTNER => PartnerPrice,
        _ => ToyPrice,
    };
}
