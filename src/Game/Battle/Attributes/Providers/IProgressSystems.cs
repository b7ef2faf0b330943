namespace Game.Battle;

/// <summary>The systems that exist once per copy of the player's progress: for the main game and for the themed activity.</summary>
public partial interface IProgressSystems
{
    ProviderRegistry Registry { get; }

    PropGrowthSystem PropGrowthSystem { get; }

    AttributeGrowthSystem AttributeGrowthSystem { get; }

    PartnerSystem Partner { get; }

    SkillmentSystem skillmentSystem { get; }

    SkillBuffSystem skillBuffSystem { get; }

    RoleSystem roleSystem { get; }

    /// <summary>None until the property manager has built it.</summary>
    RoleProperty? MainRoleProperty { get; }

    FightingCapacity FightingCapacity { get; }

    void SetMainRoleProperty(RoleProperty roleProperty);
}
