namespace Game.Modes.StarryBase;

/// <summary>A theft that the server has answered.</summary>
/// <param name="onViewCloseCB">Goes on when the thief has left the screen.</param>
public sealed class UIStarryBaseStealModel(eStarryBaseResultType result, Action? onViewCloseCB) : UIModel
{
    public eStarryBaseResultType result { get; } = result;

    public Action? OnViewCloseCB { get; } = onViewCloseCB;
}
