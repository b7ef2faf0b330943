namespace Game.Meta;

/// <summary>The hero of a season, and the way to its offers while the player does not have the hero.</summary>
public sealed class UIPassBuyModel(ISeasonPass pass, int roleID, bool isObtained, Action openOffers) : UIModel
{
    public ISeasonPass Pass { get; } = pass;

    public int RoleID { get; } = roleID;

    public bool IsObtained { get; } = isObtained;

    public Action OpenOffers { get; } = openOffers;
}
