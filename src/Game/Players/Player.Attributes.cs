using System.Globalization;
using static Game.Config.GameConstants;

namespace Game.Players;

// The live attributes of the main game, and the stored copy of them that other players see.
public sealed partial class Player
{
    private readonly Scope _levelStay = new();

    // A hero who is on the way there, or fights elsewhere, lacks the auras that count for its power.
    private bool _isHeroInStreet;
    private bool _isPvpPowerDue;

    /// <summary>Null until the attribute system has built it.</summary>
    public RoleProperty? MainRoleProperty { get; private set; }

    public NonRoleProperty? NonCombatProperty { get; private set; }

    public FightingCapacity FightingCapacity { get; } = new();

    public static int Default_RoleID => RoleTableDatas.GetInstance().DefaultRoleID;

    public int CurrentRoleID => RoleProxy.GetInstance().CurrentRoleID;

    /// <summary>The fighting capacity as of the last <see cref="GetNowPVPFightingCapacity"/>.</summary>
    public OperationData PVPFightingCapacity =>
        Data.PvpFightingCapacity.IsZero ? GetNowPVPFightingCapacity() : (OperationData)Data.PvpFightingCapacity;

    /// <summary>The present value of a combat or a player-wide attribute; null until the attribute system has built it.</summary>
    public OperationData? FindAttribute(int attributeID) =>
        MainRoleProperty?.ValueOrNull(attributeID) ?? NonCombatProperty?.ValueOrNull(attributeID);

    public void SetMainRoleProperty(RoleProperty roleProperty)
    {
        MainRoleProperty = roleProperty;
        FightingCapacity.Init(roleProperty, isActivityTheme: false);
    }

    public void SetNonRoleProperty(NonRoleProperty nonRoleProperty) => NonCombatProperty = nonRoleProperty;

    /// <summary>Inside a themed activity this and the two capacities are the theme's.</summary>
    public RoleProperty? GetCurrentRoleProperty() => SystemsManager.Current.MainRoleProperty;

    public OperationData GetCurrentFCV() => SystemsManager.Current.FightingCapacity.GetFCV();

    /// <summary>Stores the power that other players see, at the latest when the hero stands in the street.</summary>
    public OperationData GetNowPVPFightingCapacity()
    {
        var capacity = FightingCapacity.GetFCV();
        _isPvpPowerDue = !_isHeroInStreet;
        if (_isHeroInStreet || Data.PvpFightingCapacity.IsZero)
        {
            Data.PvpFightingCapacity = capacity.ToFightData();
        }

        return capacity;
    }

    /// <summary>Copies the live values into the record; equal ones are left alone, so that they cause no save.</summary>
    public void StorePropertyData()
    {
        if (MainRoleProperty != null && FightingCapacity.GetFCV() is var capacity && Differs(Data.CombatEffectiveness, capacity))
        {
            Data.CombatEffectiveness = capacity.ToRTSOperationData();
        }

        Store(MainRoleProperty, COMBAT_ATTRIBUTE_MIN, COMBAT_ATTRIBUTE_MAX, Data.CombatPropertyDictionary);
        Store(NonCombatProperty, NON_COMBAT_ATTRIUTE_MIN, NON_COMBAT_ATTRIUTE_MAX, Data.NonCombatPropertyDictionary);
    }

    /// <summary>The stored combat attributes by id, as server requests carry them.</summary>
    public Dictionary<string, FightData> GetPropertyData() => Data.CombatPropertyDictionary.ToDictionary(
        entry => entry.Key.ToString(CultureInfo.InvariantCulture),
        entry => new FightData { Number = entry.Value.Number, Power = entry.Value.Power });

    // The hero's auras are missing at the entrance: they act from its first step in the street on.
    [GameStep(GamePhase.LevelEntered, 15)]
    private void KeepPropertyData()
    {
        StorePropertyData();
        MSG_SPRITE_CREATED.Listen(_levelStay, (_, spriteType) =>
        {
            if (spriteType == SPRITE_TYPE_BIOLOGY_ROLE)
            {
                _isHeroInStreet = false;
                _levelStay.After(TimeHelper.MillisecondsPerSecond, OnHeroArrived);
            }
        });
    }

    private void OnHeroArrived()
    {
        if (Battlefield.Level is not { LevelType: LEVEL_TYPE_MAIN })
        {
            return;
        }

        _isHeroInStreet = true;
        StorePropertyData();
        if (_isPvpPowerDue)
        {
            GetNowPVPFightingCapacity();
        }
    }

    [GameStep(GamePhase.LevelExited, 15)]
    private void StopKeeping()
    {
        _isHeroInStreet = false;
        _levelStay.Dispose();
    }

    private static bool Differs(RTSOperationData? stored, OperationData live) =>
        stored?.Number != live.number || stored.Power != live.exponent;

    private static void Store(PropertiesBase? live, int firstId, int lastId, KwdDictionary<int, RTSOperationData> stored)
    {
        for (var id = firstId; id <= lastId; id++)
        {
            if (live?.ContainsProperty(id) == true && Differs(stored.GetValueOrDefault(id), live[id]))
            {
                stored[id] = live[id].ToRTSOperationData();
            }
        }
    }
}
