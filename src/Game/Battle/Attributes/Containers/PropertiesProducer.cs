using static Game.Config.GameConstants;

namespace Game.Battle;

/// <summary>Builds attribute containers by asking every provider of a registry what it contributes.</summary>
public sealed class PropertiesProducer(ProviderRegistry registry)
{
    /// <summary>The role type of the player-wide attributes.</summary>
    public const int PlayerRoleType = 0;

    /// <summary>The sprite type of a unit row; -1 when it has none.</summary>
    public static int GetRoleType(int roleTableID) => Rows<SpriteRow>.Find(roleTableID)?.Type ?? -1;

    /// <param name="roleTableID">The unit's row in "sprite_new".</param>
    /// <param name="mainRoleProperty">Partners and role copies share some of its values.</param>
    /// <param name="args">The (factor, stage) of a dungeon difficulty.</param>
    public RoleProperty CreateRoleProperty(int roleTableID, RoleProperty? mainRoleProperty, object? args = null)
    {
        var spriteType = GetRoleType(roleTableID);
        var container = new RoleProperty(withCapacity: spriteType == SPRITE_TYPE_BIOLOGY_ROLE)
        {
            RoleTableID = roleTableID,
            RoleType = PropertyHelper.ConvertType(spriteType, roleTableID),
        };
        for (var id = COMBAT_ATTRIBUTE_MIN; id <= COMBAT_ATTRIBUTE_MAX; id++)
        {
            var shared = IsShared(spriteType, id);
            container.AddProperty((shared ? mainRoleProperty?.FindProperty(id) : null) ?? new Property(id));

            // A report for this unit must never overwrite a value that belongs to the main role.
            container.ModifyPropertyAutoRefresh(id, !shared);
        }

        InitRoleProperty(container, spriteType, args);
        return container;
    }

    /// <summary>Fills a main role's container anew, so that whatever is no longer provided drops out.</summary>
    public void ResetRoleProperty(RoleProperty roleProperty, object? args = null)
    {
        roleProperty.ResetParametersList();
        InitRoleProperty(roleProperty, roleProperty.RoleType, args);
    }

    public NonRoleProperty CreateNonRoleProperty()
    {
        var container = new NonRoleProperty();
        for (var id = NON_COMBAT_ATTRIUTE_MIN; id <= NON_COMBAT_ATTRIUTE_MAX; id++)
        {
            container.AddProperty(new Property(id));
        }

        ResetNonRoleProperty(container);
        container.AutoRefreshValue = true;
        return container;
    }

    /// <summary>Fills the player-wide container anew.</summary>
    public void ResetNonRoleProperty(NonRoleProperty container)
    {
        container.ResetParametersList();
        for (var id = NON_COMBAT_ATTRIUTE_MIN; id <= NON_COMBAT_ATTRIUTE_MAX; id++)
        {
            foreach (var (key, provider) in registry.SystemsDic)
            {
                Ask(provider, key, container, (PlayerRoleType, id), null);
            }

            container.CalculatePropertyValue(id);
        }
    }

    /// <summary>Asks every provider for one attribute again, because what it is a share of has changed.</summary>
    public void Refresh(RoleProperty container, int attributeID)
    {
        object tableID = container.RoleTableID;
        Fill(container, attributeID, GetRoleType(container.RoleTableID), tableID, tableID);
    }

    private static bool IsShared(int spriteType, int attributeID) =>
        spriteType is SPRITE_TYPE_BIOLOGY_PARTNER or SPRITE_TYPE_BIOLOGY_ROLE_COPY && Partner_Use_Role_Properties.Contains(attributeID);

    private static void Ask(
        ICalculationAttribute provider,
        SystemType_AttributeRelated key,
        PropertiesBase container,
        (int RoleType, int ID) target,
        object? args)
    {
        if (provider.GetAttributeFormulaParameters(target.RoleType, target.ID, args) is { } parameters)
        {
            var capacity = container.WithCapacity ? provider.GetAttributeCapacityParameters(target.RoleType, target.ID, args) : null;
            container.SetParameters(target.ID, key, parameters, capacity);
        }
    }

    private void InitRoleProperty(RoleProperty container, int spriteType, object? args)
    {
        object tableID = container.RoleTableID;
        var initialArgs = args is null ? tableID : (container.RoleTableID, args);

        // The current HP is not computed: it starts full.
        for (var id = COMBAT_ATTRIBUTE_HP + 1; id <= COMBAT_ATTRIBUTE_MAX; id++)
        {
            if (!IsShared(spriteType, id))
            {
                Fill(container, id, spriteType, tableID, initialArgs);
            }
        }

        container.ResetHP();
        container.AutoRefreshValue = true;
    }

    private void Fill(RoleProperty container, int id, int spriteType, object tableID, object initialArgs)
    {
        var providers = registry.SystemsDic;
        for (var i = 0; i < providers.Count; i++)
        {
            var (key, provider) = (providers.GetKeyAtIndex(i), providers.GetValueAtIndex(i));
            var args = key == SystemType_AttributeRelated.SpriteIntialSystem ? initialArgs : tableID;
            Ask(provider, key, container, (container.RoleType, id), args);

            // What a provider gives to all partners takes the place of what it gives to the tag.
            if (spriteType == SPRITE_TYPE_BIOLOGY_PARTNER && provider.GetAttributeFormulaParameters(spriteType, id, tableID) is { } forAll)
            {
                container.SetParameters(id, key, forAll, null);
            }
        }

        container.CalculatePropertyValue(id);
    }
}
