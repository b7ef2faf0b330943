namespace Game.Events.Fair;

/// <summary>What an analytics event of a theme reports.</summary>
public enum eActivityThemeCommonEventType
{
    PassLevel = 1,
    BuyPassSuccessed,
    BuyRolePackageSuccessed,
    BuyCoinPackageSuccessed,
    BuyRoleRisingStarPackageSuccessed,
    BuyHolyPackageSuccessed,
}
