namespace Game.Meta;

/// <summary>The hero among a pass's prizes.</summary>
/// <param name="roleID">The hero.</param>
/// <param name="scene">The picture behind the hero.</param>
/// <param name="isObtained">The prize has been claimed.</param>
/// <param name="product">What is sold with the hero.</param>
/// <param name="buy">Starts the purchase; null when there is none to make.</param>
public sealed class UIPassBuyModel(int roleID, string scene, bool isObtained, string product, Action? buy) : UIModel
{
    public int RoleID { get; } = roleID;

    public string Scene { get; } = scene;

    public bool IsObtained { get; } = isObtained;

    public string Product { get; } = product;

    public Action? Buy { get; } = buy;

    /// <summary>0 when the hero comes whole.</summary>
    public int Pieces { get; init; }
}
