/*
 * Keeps the attribute containers of the progress being played and hands each provider report to
 * the containers it concerns. Init selects the system set, builds a producer on its registry and
 * uses it to fill the main role's and the player-wide container. Unit containers join in
 * CreateRoleProterty and leave when their sprite is dying or removed. Reports enter at
 * ModifyPropertyParameters, which drops them unless Init has run and otherwise splits them by role
 * type. ChangeUser closes that gate again until the next Init.
 */
using static Game.Config.GameConstants;

namespace Game.Battle;

/// <summary>Knows which attribute containers are current and routes every provider's change to those it concerns.</summary>
public sealed class PropertyManager : SingletonObject<PropertyManager>, IChangeUser
{
    private const int NoRole = -1;

    /// <summary>The containers of the running units that take provider updates, by sprite id.</summary>
    public Dictionary<int, RoleProperty> RolePropertiesDic { get; } = [];

    /// <summary>
    /// The same object that SystemsManager.Current holds, and null until Init and after ChangeUser.
    /// It stays out of RolePropertiesDic, so its updates come through ModifyMainRole alone.
    /// </summary>
    public RoleProperty? CurrentMainRoleProperty { get; private set; }

    public PropertiesProducer CurrentPropertiesProducer { get; private set; } = new(SystemsManager.GetInstance().Registry);

    public int CurrentRoleID { get; private set; } = NoRole;

    public FightingCapacity? CurrentFightingCapacity { get; private set; }

    /// <summary>None inside the themed activity.</summary>
    public NonRoleProperty? NonCombatProperty { get; private set; }

    public bool AlreadyInit { get; private set; }

    public int GameStateID { get; private set; }

    public bool IsInTheme => GameStateID == GAME_STATE_ACTIVITY_THEME;

    /// <summary>Makes the containers of the game state's progress current and rebuilds the main role's.</summary>
    public void Init(int gameStateID)
    {
        // Later calls that only change the game state must not listen a second time. ChangeUser
        // clears the flag, so the next user's first Init listens again.
        if (!AlreadyInit)
        {
            AlreadyInit = true;
            MSG_SPRITE_ENTER_DYING.Listen(SingletonManager.UserScope, Forget);
            MSG_SPRITE_REMOVED.Listen(SingletonManager.UserScope, (spriteID, _) => Forget(spriteID));
            MSG_ROLE_SWITCH.Listen(SingletonManager.UserScope, BuildMainRole);
        }

        GameStateID = gameStateID;
        SwitchSystemManager(gameStateID);
        // Must come before the two container steps below, as both build or reset through this
        // producer. IsInTheme likewise relies on GameStateID being set already.
        CurrentPropertiesProducer = new PropertiesProducer(SystemsManager.Current.Registry);
        CurrentFightingCapacity = SystemsManager.Current.FightingCapacity;
        BuildMainRole();
        NonCombatProperty = IsInTheme ? null : PlayerWideProperty();
    }

    /// <summary>The container for a new unit. The current main role gets the player's own, fully healed.</summary>
    public RoleProperty CreateRoleProterty(int spriteTableID, int spriteID_runing, object? args = null)
    {
        // Hands out the shared container, not a copy, so later reports for the main role reach the
        // unit on the field.
        if (spriteTableID == CurrentRoleID && CurrentMainRoleProperty is { } mainRole)
        {
            mainRole.ResetHP();
            return mainRole;
        }

        var container = CurrentPropertiesProducer.CreateRoleProperty(spriteTableID, CurrentMainRoleProperty, args);
        // A container without a positive sprite id, or of the role type, is still returned but
        // gets no updates through ModifyUnits.
        if (spriteID_runing > 0 && container.RoleType != SPRITE_TYPE_BIOLOGY_ROLE)
        {
            RolePropertiesDic[spriteID_runing] = container;
        }

        return container;
    }

    public void ModifyPropertyParameters(
        int roleType, int attributeID, AttributeFormulaParameters parameters, AttributeFormulaParameters? capacity)
    {
        // Also drops reports that arrive between ChangeUser and the next Init, when the containers
        // are gone.
        if (!AlreadyInit)
        {
            return;
        }

        switch (roleType)
        {
            case PropertiesProducer.PlayerRoleType:
                ModifyPlayer(attributeID, parameters, capacity);
                break;
            case SPRITE_TYPE_BIOLOGY_ROLE:
                ModifyMainRole(attributeID, parameters, capacity);
                break;
            default:
                ModifyUnits(roleType, attributeID, parameters, capacity);
                break;
        }
    }

    /// <summary>
    /// GameStateID and the producer keep their values here; the next Init overwrites both.
    /// </summary>
    public void ChangeUser()
    {
        AlreadyInit = false;
        CurrentMainRoleProperty = null;
        CurrentRoleID = NoRole;
        CurrentFightingCapacity = null;
        NonCombatProperty = null;
        RolePropertiesDic.Clear();
    }

    private static void SwitchSystemManager(int gameStateID)
    {
        // The two conditions are opposites, so exactly one registry is frozen: this one in the
        // theme state, the theme's in every other state.
        SystemsManager.GetInstance().Registry.Freezed = gameStateID == GAME_STATE_ACTIVITY_THEME;
        Battlefield.Theme.Systems.Registry.Freezed = gameStateID != GAME_STATE_ACTIVITY_THEME;
    }

    /// <summary>
    /// Partner and enemy reports address a whole group, other types need an exact match. A
    /// partner's unit type is its tag, so a report for one tag reaches only partners with that tag.
    /// </summary>
    private static bool Concerns(int roleType, int unitType) => roleType switch
    {
        SPRITE_TYPE_BIOLOGY_PARTNER => SET_PARTNER_TAG.Contains(unitType),
        SPRITE_TYPE_CAMP_ENEMY => SET_CAMP_ENEMY_GROUP.Contains(unitType),
        _ => roleType == unitType,
    };

    [GameStep(GamePhase.StartUp, 9)]
    private void InitAfterLoad() => Init(GAME_STATE_STORAGE);

    // Also runs when the player changes heroes: the container passes to the new one, or upgrades would miss the hero on the field.
    private void BuildMainRole()
    {
        var systems = SystemsManager.Current;
        CurrentRoleID = systems.roleSystem.ProxyLogic.CurrentRoleID;
        if (systems.MainRoleProperty is { } container)
        {
            // The new id is stored first because ResetRoleProperty is given nothing but the
            // container to tell which hero it is for.
            container.RoleTableID = CurrentRoleID;
            CurrentPropertiesProducer.ResetRoleProperty(container);
        }
        else
        {
            // Null because no main role container exists yet that could be passed along, as
            // CreateRoleProterty does for units.
            systems.SetMainRoleProperty(CurrentPropertiesProducer.CreateRoleProperty(CurrentRoleID, null));
        }

        CurrentMainRoleProperty = systems.MainRoleProperty;
    }

    /// <summary>
    /// The container belongs to Player and is reused, so objects that hold it keep a valid
    /// reference across calls of Init.
    /// </summary>
    private NonRoleProperty? PlayerWideProperty()
    {
        var player = Player.GetInstance();
        if (player.NonCombatProperty is { } container)
        {
            // What ended while another progress was played has not been reported here.
            CurrentPropertiesProducer.ResetNonRoleProperty(container);
        }
        else
        {
            player.SetNonRoleProperty(CurrentPropertiesProducer.CreateNonRoleProperty());
        }

        return player.NonCombatProperty;
    }

    /// <summary>
    /// Remove ignores an absent id, so a sprite may report dying and then removal.
    /// </summary>
    private void Forget(int spriteID) => RolePropertiesDic.Remove(spriteID);

    private void ModifyPlayer(int attributeID, AttributeFormulaParameters parameters, AttributeFormulaParameters? capacity)
    {
        if (NonCombatProperty?.ContainsProperty(attributeID) == true)
        {
            NonCombatProperty.AddParameters(attributeID, parameters, capacity);
        }
        else if (OUTPUT_PRODEBUG && !IsInTheme)
        {
            // Inside the theme the container is null by design, so only a report dropped elsewhere
            // is worth logging.
            Log.Error($"@PropertyManager.ModifyPropertyParameters Error roleType=0, attributeID={attributeID}");
        }
    }

    private void ModifyMainRole(int attributeID, AttributeFormulaParameters parameters, AttributeFormulaParameters? capacity)
    {
        if (CurrentMainRoleProperty is not { } role)
        {
            return;
        }

        // Stays null for attributes outside FCV_Properties, which skips both capacity readings and
        // the message below.
        var fightingCapacity = FCV_Properties.Contains(attributeID) ? CurrentFightingCapacity : null;
        // Has to be read before the parameters are added, or there would be no old figure to
        // compare with.
        var before = fightingCapacity?.GetFCV() ?? OperationData.Zero;
        role.AddParametersKeepingHealth(attributeID, parameters, capacity);
        if (attributeID == COMBAT_ATTRIBUTE_ATTACK_POWER)
        {
            // Runs after the role's own update, so the partners are refreshed when the new attack
            // is in place.
            ShareAttackWithPartners();
        }

        if (fightingCapacity?.GetFCV() is { } after && after != before)
        {
            MSG_FCV_CHANGED.Post(new UIIntensifyFCItemModel(before, after));
        }
    }

    private void ShareAttackWithPartners()
    {
        foreach (var (_, container) in RolePropertiesDic)
        {
            if (SET_PARTNER_TAG.Contains(container.RoleType))
            {
                CurrentPropertiesProducer.Refresh(container, COMBAT_ATTRIBUTE_ATTACK_POWER);
            }
        }
    }

    private void ModifyUnits(int roleType, int attributeID, AttributeFormulaParameters parameters, AttributeFormulaParameters? capacity)
    {
        foreach (var (_, container) in RolePropertiesDic)
        {
            if (Concerns(roleType, container.RoleType))
            {
                // Keeps the HP share when the maximum changes: a unit at 50 of 100 whose maximum
                // becomes 200 ends at 100.
                container.AddParametersKeepingHealth(attributeID, parameters, capacity);
            }
        }
    }
}
