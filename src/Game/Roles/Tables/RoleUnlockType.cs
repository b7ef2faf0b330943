namespace Game.Roles;

/// <summary>How a hero is obtained, apart from being put together from pieces.</summary>
public enum RoleUnlockType
{
    Start = 0,
    Diamonds = 1,
    OtherFeature = 2,
    NotOnDemand = 100,
}
